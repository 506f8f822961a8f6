/*
 * Checks the rules of the raid outside the fight: when it is open, how the store follows the
 * server's messages about teams, members and progress, and what the lobby and the windows of flags
 * show of it. The first tests talk to the store directly through `raid()`, the later ones open
 * views and tap on them. In both the test server plays the other side with `answer`, and `sent`
 * tells what the client asked for. The player has account 1 throughout, so a team made by the
 * helpers is his own unless a test names another founder.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { CrossPlayerStatus as Change, RaidBattle } from '@/core/enum/CrossBattleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  CrossBattleFlagDroped,
  CrossBattlePlayer,
  CrossBattleTeam,
} from '@/network/protocol/ProtocolCrossBattle';

const { SHAN_YUE, NAN_MAN } = RaidBattle;
const HOME = '洛阳';
/** A Wednesday, in the time zone of the device. */
const at = (hour: number, minute = 0, second = 0, day = 15) =>
  new Date(2024, 4, day, hour, minute, second);

const { role, server, toasts } = await openTestStage();
const raid = () => CrossBattle.instance;

beforeAll(() => {
  role.accId = 1;
  PeerList.get();
  // The getter reads the variable at each call, so a test sets the level of the player by a plain
  // assignment.
  vi.spyOn(role, 'level', 'get').mockImplementation(() => level);
  server.answer(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id: '1', name: HOME, peer_name: HOME });
});
let level = 230;
beforeEach(() => {
  // A new store for each test, because teams, progress and the time of the last mark would
  // otherwise live on into the next one.
  Object.assign(role, { crossBattle: new CrossBattle() });
  level = 230;
});
/**
 * Index and account are the same number here, so a message about index 2 means the player with
 * account 2. Fields in `more` come last and win.
 */
const player = (accid: number, more: Partial<CrossBattlePlayer> = {}) =>
  Object.assign(new CrossBattlePlayer(), {
    accid,
    index: accid,
    name: `甲${accid}`,
    serverName: HOME,
    ...more,
  });
/**
 * Account 1 on the home server is the player himself, which makes him the leader. A test that
 * wants him as a plain member passes `accid: 2`.
 */
const team = (teamId: number, more: Partial<CrossBattleTeam> = {}) =>
  Object.assign(new CrossBattleTeam(), { teamId, accid: 1, serverName: HOME, ...more });

/**
 * `num` is the number of attacks left, and 0 makes the lobby refuse. `progress` holds one bit for
 * each object that the player has beaten himself.
 */
function tellProgress(num = 3, progress = 0, assistNum = 0): void {
  const npcAttackNum = [{ npcId: 1, num }];
  const battleProgress = [{ battleId: SHAN_YUE, progress, reset: 0, npcNum: 1, npcAttackNum }];
  server.answer(Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF, { assistNum, battleProgress });
}

/** Creates a team of the player with a number of members. */
function found(count = 5, more: Partial<CrossBattleTeam> = {}, ready = 1): void {
  // `i && ready` gives 0 for the first player, who is the founder, and `ready` for the others:
  // `found(3)` makes 0, 1, 1.
  const players = Array.from({ length: count }, (_, i) => player(i + 1, { ready: i && ready }));
  const answer = { err_code: 0, battleID: SHAN_YUE, team: team(77, more), players };
  server.answer(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, answer);
}

/**
 * Mark 3 stands for bit `1 << 3`, so this victory adds 8 to a progress.
 */
const result = { reportId: '', isWin: 1, mark: 3, nextMark: 4, npcId: 4, address: '' };

// The rows stand on both sides of each limit: 12:00:00 is open and 11:59:59 is not, 21:59:59 is
// open and 22:00:00 is not, and level 230 is enough where 229 is too low. Day 16 is the Thursday
// after the default Wednesday.
test.each([
  ['opens at noon', at(12), 230, true, []],
  ['not before', at(11, 59, 59), 230, false, ['副本每逢周一、周三、周六12时至22时开放']],
  ['closes at ten', at(22), 230, false, ['副本每逢周一、周三、周六12时至22时开放']],
  ['and not before', at(21, 59, 59), 230, true, []],
  ['rests on Thursdays', at(15, 0, 0, 16), 230, false, ['副本每逢周一、周三、周六12时至22时开放']],
  ['is for the strong', at(15), 229, false, ['主公等级达到230级方可参加']],
])('the raid %s', (_, now, own, isOpen, says) => {
  vi.setSystemTime(now);
  level = own;
  // The silent check comes first, so that the empty list of toasts proves that it says nothing.
  // The second call gives the same result and names the reason.
  expect(raid().canEnterBattle(SHAN_YUE, false)).toBe(isOpen);
  expect(toasts).toEqual([]);
  expect(raid().canEnterBattle(SHAN_YUE)).toBe(isOpen);
  expect(toasts).toEqual(says);
});

test('every bit counts, the highest too, and each raid has objects of its own', () => {
  // `1 << 31` is a negative number in JavaScript, -2147483648. It still has one bit set and must
  // count as one; a loop that runs while the bits are above 0 would find none.
  const counts = [0, 0b1011, 1 << 31].map((bits) => raid().calPassCount(bits, SHAN_YUE));
  expect(counts.map(({ passCount }) => passCount)).toEqual([0, 3, 1]);
  expect([counts[0].max, raid().calPassCount(0, NAN_MAN).max]).toEqual([10, 12]);
  // The lookup by index takes the map of the current raid, so that has to be chosen first. Index 9
  // gives the object numbered 10.
  raid().battleID = SHAN_YUE;
  expect(raid().getRaidObjectByIndex(9)?.ident).toBe(10);
  expect(raid().getRaidMap(3)).toBeUndefined();
});

test('a list of teams comes in pieces; those of another raid, or from before a cut link, are dropped', () => {
  // Status 1 announces more pieces and 0 ends the list. `teams` holds the details and normally
  // covers all ids; a shorter array leaves an id without them.
  const piece = (battleID: number, status: number, teamIds: number[], teams = teamIds) =>
    server.answer(Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF, {
      battleID,
      status,
      teamIds,
      teams: teams.map((id) => team(id)),
    });
  piece(NAN_MAN, 1, [9]);
  piece(SHAN_YUE, 1, [1, 2], [1]);
  piece(SHAN_YUE, 0, [3]);
  const listed = [0, 1, 2, 3].map((index) => raid().getTeamByIndex(index));
  expect(listed.map(({ id }) => id)).toEqual([1, 2, 3, undefined]);
  // Team 2 was named without details, so it keeps its position in the list with null in their
  // place. The list of the other raid, with team 9, has gone.
  expect([listed[1].team, raid().battleID]).toEqual([null, SHAN_YUE]);

  const change = (teamId: number, status: number) => ({ teamId, status, playerNum: 4 });
  // Status 0 keeps a team and updates its number of players, while status 1 takes it off the list:
  // of three teams two remain.
  const teamStatus = [change(1, 0), change(2, 0), change(3, 1)];
  server.answer(Protocol.S_2_C_CROSSBATTLE_TEAMSTATUS_NTF, { battleID: SHAN_YUE, teamStatus });
  expect([raid().getTeam(1)?.playerNum, raid().teamCount]).toEqual([4, 2]);
});

test('the members follow what the server tells of them, one change after the other', () => {
  found(3);
  const change = (index: number, status: Change, value = 0) => ({ index, status, value });
  const tell = (teamId: number, ...playerStatus: ReturnType<typeof change>[]) =>
    server.answer(Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, { teamId, playerStatus });
  // Team 78 is not the player's own, so this kick must not touch the members.
  tell(78, change(2, Change.KICK));
  // The order matters: the first change gives member 2 the index 5, and the second one already
  // speaks of index 5. Applied the other way round, nobody would lose his readiness.
  tell(77, change(2, Change.MOVE, 5), change(5, Change.READY, 0), change(3, Change.BE_LEADER));
  expect(raid().members.map(({ index, ready }) => [index, ready])).toEqual([
    [1, 0],
    [5, 0],
    [3, 1],
  ]);
  expect([raid().isTeamLeader(), raid().isTeamLeader(raid().members[2])]).toEqual([false, true]);

  // Account 2 is still in the list, under index 5. His new entry replaces the old one and goes to
  // the end, so the order becomes 1, 3, 2 and nobody appears twice.
  const back = { teamId: 77, players: [player(2, { level: 9 })] };
  server.answer(Protocol.S_2_C_CROSSBATTLE_NEWMEMBER_NTF, back);
  expect(raid().members.map(({ accid }) => accid)).toEqual([1, 3, 2]);
  server.answer(Protocol.S_2_C_CROSSBATTLE_DISMISS_NTF, { teamId: 78, teamStatus: 0 });
  expect(raid().hasTeam()).toBe(true);
  server.answer(Protocol.S_2_C_CROSSBATTLE_DISMISS_NTF, { teamId: 77, teamStatus: 0 });
  expect([raid().hasTeam(), raid().members]).toEqual([false, []]);
});

test('a player is ready, and out of his team, also where only the others hear of it', () => {
  found(3);
  raid().msg.readyReq(1);
  // The answer does not say what was asked for, so the new value 1 has to come from the request
  // before it.
  server.answer(Protocol.S_2_C_CROSSBATTLE_READY_ACK, { err_code: 0 });
  expect(raid().selfMember()?.ready).toBe(1);
  // Index 1 is the player himself. The notice is written for the whole team, but for him it means
  // the end of it, and he is told so.
  const playerStatus = [{ index: 1, status: Change.KICK, value: 0 }];
  server.answer(Protocol.S_2_C_CROSSBATTLE_MEMBERSTATUSCHANGE_NTF, { teamId: 77, playerStatus });
  expect([raid().hasTeam(), toasts]).toEqual([false, ['您已离开队伍']]);
});

test('a victory counts for all, and as help for whoever had won there before', () => {
  found(2);
  // The player's own progress 8 already has the bit of mark 3, so a further victory there is help
  // for others. The count starts at 3.
  tellProgress(3, 8, 3);
  const win = () =>
    server.answer(Protocol.S_2_C_CROSSBATTLE_BATTLERESULT_NTF, { ...result, rewardItems: [] });
  win();
  // The same result a second time changes nothing more: the help stays at 4, because the team has
  // the bit of this object since the first one.
  win();
  expect(raid().progress?.assistNum).toBe(4);
  expect(raid().team).toMatchObject({ progress: 8, mark: 4 });
  expect(raid().members.map(({ progress }) => progress)).toEqual([8, 8]);
  // The team may be gone before its last battle is told.
  Object.assign(role, { crossBattle: new CrossBattle() });
  // Without a team the result must neither throw nor create one.
  win();
  expect(raid().team).toBeNull();
});

test('a mark has to wait until more than twenty seconds have passed since the last one', () => {
  // The second serves as the index of the target too, so the requests below show which of the
  // calls went through.
  const mark = (second: number) => {
    vi.setSystemTime(at(15, 0, second));
    raid().msg.markReq(second);
  };
  mark(0);
  mark(5);
  mark(20);
  mark(21);
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_MARK_REQ)).toEqual([
    { npcIndex: 0 },
    { npcIndex: 21 },
  ]);
  // The seconds left are 20 minus those passed: 15 after 5 seconds. At exactly 20 it says 0 and
  // still refuses, and 21 is the first that passes.
  expect(toasts).toEqual(['军令刚下，15秒后方可另选目标', '军令刚下，0秒后方可另选目标']);
});

test('an invitation says where the team stands, and brings others into it', async () => {
  found(3, { mark: 2, countryId: 1, cropsId: 5 });
  raid().msg.sendInvite();
  const [line] = server.sent(Protocol.C_2_S_CHAT_MSG);
  // The label divides the line into the text for readers and the comma-separated fields of the
  // link. Mark 2 is read as the third of ten objects, as people count from 1.
  const [text, fields] = (line as { content: string }).content.split(
    'multibattle.label.attackLink',
  );
  expect(line).toMatchObject({ msg_type: 2, type: 1 });
  expect([text, fields]).toEqual([
    '山越势力，正攻打第3/10处，已有3人，同往者请！',
    `24,1,${HOME},77,0,2,10,1`,
  ]);

  // Fields 1 to 3 are the raid, the server and the team, all as strings; the request carries raid
  // and team as numbers. In a team the player only gets a toast, which `splice` takes out before
  // the second try.
  raid().joinFromChat(['', '1', HOME, '80']);
  expect(toasts.splice(0)).toEqual(['您已在一支队伍中']);
  Object.assign(role, { crossBattle: new CrossBattle() });
  raid().joinFromChat(['', '1', HOME, '80']);
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_INVITE_REQ)).toEqual([{ battleID: 1, teamId: 80 }]);
  const answer = { err_code: 0, battleID: SHAN_YUE, team: team(80), players: [player(2)] };
  await openView(ViewModule.WORLD_MAP_VIEW);
  server.answer(Protocol.S_2_C_CROSSBATTLE_INVITE_ACK, answer);
  await settle();
  expect(UIManager.instance.getView(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW)).not.toBeNull();
});

// The lobby

const openLobby = async () => (await openView(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW)).node;
const button = (lobby: Node, path: string) => lobby.find(`modes/${path}`)!;
const CREATE = 'no_team/checkmark/create';
const JOIN = 'has_team_scroll/view/content/team_item/join';

test('a team lets in whom its founder wants; without attacks left there is none', async () => {
  const lobby = await openLobby();
  const create = () => {
    tap(button(lobby, CREATE));
    // A refusal answers the request, so that the next creation does not meet one that is still
    // open. The first two calls send nothing and need no answer.
    if (server.sent(Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ).length > 0) {
      server.answer(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, refused);
    }
    clock.run(0.4);
  };
  const refused = { err_code: 1, battleID: 0, team: team(0), players: [] };
  const panel = lobby.find('mid_parent/right_parent')!.children[0];
  create();
  // Before this the progress is unknown, and the tap is ignored without a word. With 0 attacks
  // left the player learns the reason.
  tellProgress(0);
  raid().battleID = SHAN_YUE;
  create();
  expect([server.sent(Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ), toasts]).toEqual([
    [],
    ['今日攻打次数已用尽'],
  ]);
  tellProgress();
  create();
  tap(panel.find('team_limit')!);
  create();
  tap(panel.find('same_server')!);
  create();
  tap(panel.find('team_limit')!);
  create();
  // The limit is 0 at first, 2 after the tap on `team_limit`, and 4 once `same_server` is chosen,
  // which replaces the 2 and is not added to it. Another tap on `team_limit` takes it back to 0.
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ)).toEqual(
    [0, 2, 4, 0].map((limit) => ({ limit })),
  );
  expect(toasts.at(-1)).toBe('未能办成，请稍后再试');
});

test('where nobody has a team yet, and so none is listed, the player can create the first one', async () => {
  const lobby = await openLobby();
  tellProgress();
  // The answer to the entry alone sets the raid. No list of teams is sent, and the button has to
  // work nevertheless.
  server.answer(Protocol.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK, { err_code: 0, battleID: SHAN_YUE });
  tap(button(lobby, CREATE));
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ)).toEqual([{ limit: 0 }]);
});

// Each row gives the size of the team, whether the others are ready, the toasts, whether a
// question appears and how many requests to march go out.
test.each([
  ['asks those who are late', 5, 0, [], true, 0],
  ['waits for five', 3, 1, ['队伍未满五人，不能开战'], false, 0],
  ['leads them to war', 5, 1, [], false, 1],
])('the leader %s', async (_, count, ready, says, asks, marches) => {
  const lobby = await openLobby();
  found(count, {}, ready);
  const close = lobby.find('bg')!.children[0].find('bg/close_btn')!;
  // In a team neither the way out nor the creation of another team is offered. Both return with
  // the answer to leaving, checked at the end.
  expect([close.active, button(lobby, CREATE).activeInScene]).toEqual([false, false]);
  tap(button(lobby, 'leader/checkmark/fight'));
  await settle();
  expect(toasts).toEqual(says);
  expect(question() !== null).toBe(asks);
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_FIGHTUI_REQ)).toHaveLength(marches);
  server.answer(Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, {
    err_code: 0,
    teamId: 77,
    teamStatus: 0,
  });
  expect([close.active, button(lobby, CREATE).activeInScene]).toEqual([true, true]);
});

test('who is invited into a team while he is in the lobby finds all of it there', async () => {
  const lobby = await openLobby();
  const teams = { battleID: SHAN_YUE, status: 0, teamIds: [80], teams: [team(80, { accid: 2 })] };
  server.answer(Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF, teams);
  await settle();
  const join = lobby.find('mid_parent/mid_parent')!.children[0].find(JOIN)!;
  expect(join.active).toBe(true);
  // Without a team nothing changes.
  UIManager.instance.open(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
  // Opening the lobby again while it is open must not disturb it when there is no team to show.
  expect(button(lobby, CREATE).activeInScene).toBe(true);
  const players = [player(2), player(1)];
  // The founder has account 2, so the player joins as a member: he gets the button for being
  // ready, and the list no longer offers to join.
  const answer = { err_code: 0, battleID: SHAN_YUE, team: team(80, { accid: 2 }), players };
  server.answer(Protocol.S_2_C_CROSSBATTLE_INVITE_ACK, answer);
  await settle();
  expect([join.active, button(lobby, 'member/checkmark/ready').activeInScene]).toEqual([
    false,
    true,
  ]);
});

test.each([
  ['in peace', true],
  ['in war, when the usual one stays away', false],
])('the lobby stays above the bars of the new world that open later, %s', async (_, isPeace) => {
  const { instance: screens } = UIManager;
  const { RIGHT_TOP_BAR_VIEW, NEW_WORLD_MENU_VIEW } = ViewModule;
  // The original method is bound before the spy replaces it. Called through `screens` inside the
  // spy, it would call the spy again without end.
  const show = screens.showByLoadingInfo.bind(screens);
  const spy = vi.spyOn(screens, 'showByLoadingInfo').mockImplementation((info) => {
    if (isPeace || info.viewModule !== RIGHT_TOP_BAR_VIEW) {
      show(info);
    }
  });
  // Restores the method even if an expectation fails, so that the next test gets all bars again.
  onTestFinished(() => spy.mockRestore());
  const { node: lobby } = await openView(ViewModule.CROSSBATTLE_CREATE_TEAM_VIEW);
  await openView(NEW_WORLD_MENU_VIEW);
  await settle();
  // A bar that is not open gives an empty array, which `flatMap` drops. In war one height remains
  // and not an undefined one, which would turn the maximum into NaN.
  const bars = [NEW_WORLD_MENU_VIEW, RIGHT_TOP_BAR_VIEW].flatMap(
    (bar) => screens.getView(bar)?.node.zIndex ?? [],
  );
  expect(bars).toHaveLength(isPeace ? 2 : 1);
  expect(lobby.zIndex).toBeGreaterThan(Math.max(...bars));
});

test('attacks are sold to whoever has used some, and once', async () => {
  const lobby = await openLobby();
  const buy = lobby.find('mid_parent/left_parent')!.children[0].find('buy_times')!;
  const isSold = () => buy.getComponent(Button)?.interactable;
  tellProgress(3);
  // All three attacks are left, so there is nothing to sell. With 2 left the button works.
  const seen = [isSold()];
  tellProgress(2);
  seen.push(isSold());
  const npcAttackNum = [{ npcId: 1, num: 3 }];
  const bought = { err_code: 0, battleID: SHAN_YUE, npcAttackNum };
  server.answer(Protocol.S_2_C_CROSSBATTLE_BUY_ACK, bought);
  // Two attacks have been used again after the purchase, which would normally open the sale. It
  // stays closed because the player has bought once.
  server.answer(Protocol.S_2_C_CROSSBATTLE_ATTACKNUM_NTF, { npc: [{ npcId: 1, num: 1 }] });
  expect([...seen, isSold()]).toEqual([false, true, false]);
});

// Flags

const drop = (name: string, serverName = HOME) =>
  Object.assign(new CrossBattleFlagDroped(), { eqid: 1101, name, serverName });
const textsOf = (node: Node): string[] =>
  node.getComponentsInChildren(Label).map(({ text }) => text);

test('each window shows the flags that it has asked for, and the own ones by name and server', async () => {
  found(2);
  // Three flags for each target: one of the player, one of a namesake on another server and one of
  // a team mate. Only the first may appear in the window of own flags.
  const tell = (mark: number) =>
    server.answer(Protocol.S_2_C_CROSSBATTLE_DROP_ACK, {
      err_code: 0,
      mark,
      drops: [drop('甲1'), drop('甲1', '长安'), drop('甲2')],
    });
  const all = (await openView(ViewModule.CROSSBATTLE_DROP_FLAG_ALL_VIEW)).node;
  await settle();
  expect(server.sent(Protocol.C_2_S_CROSSBATTLE_DROP_REQ)).toHaveLength(10);
  const own = (await openView(ViewModule.CROSSBATTLE_SELF_DROP_FLAG_VIEW, 2)).node;
  await settle();
  for (let mark = 0; mark < 10; mark++) {
    tell(mark);
    // Each answer is told twice, as both windows have asked. The repeated one must not add rows,
    // so there are still ten.
    tell(mark);
  }
  expect(all.find('scroll/view/content')!.children).toHaveLength(10);
  expect(textsOf(own.find('drops')!)).toEqual(['刀盾战旗', `[${HOME}]`, '甲1']);
});

test('a refused question about flags, which names no target, counts as one without flags', async () => {
  found(2);
  const all = (await openView(ViewModule.CROSSBATTLE_DROP_FLAG_ALL_VIEW)).node;
  for (let mark = 0; mark < 10; mark++) {
    // A refusal carries mark 0 whatever was asked, so it cannot be assigned by its mark. The loop
    // answers in the order of the targets, and only the second one has a flag.
    const answer =
      mark === 1 ? { err_code: 0, mark, drops: [drop('甲2')] } : { err_code: 5, mark: 0 };
    server.answer(Protocol.S_2_C_CROSSBATTLE_DROP_ACK, { drops: [], ...answer });
  }
  const rows = all.find('scroll/view/content')!.children;
  const names = raid()
    .getRaidObjects()
    .map(({ name }) => name);
  expect(rows.map((row) => textsOf(row.find('title')!)[0])).toEqual(names);
  // Exactly the row at index 1 must hide its note about missing flags, and the rows above follow
  // the order of the objects on the map.
  expect(rows.map((row) => row.find('no_drop')!.active).indexOf(false)).toBe(1);
});
