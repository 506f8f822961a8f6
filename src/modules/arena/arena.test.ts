/*
 * Plays the arena against a simulated server: a test opens a view, feeds it answers, taps nodes,
 * and then reads the texts, the toasts and the requests that were sent. The stage is opened once
 * for the whole file, so role and server live on from test to test. That is why generals,
 * formation and time are set anew before each test and the status of the arena is put back after
 * it. Most tests start from openArena, whose enter and tellTime send further answers later on.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { PeerList } from '@/cache/connection/PeerList';
import { AchievementStatus, ArenaChallengeResult, ArenaChallengeType } from '@/core/enum/ArenaEnum';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  Protocol_AthleticsBattleResult,
  Protocol_S2C_LoadAthleticsInfo,
  ProtocolAthleticsBattleInfo,
  ProtocolAthleticsPlayerInfo,
} from '@/network/protocol/ProtocolAthletics';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { MAX_CHALLENGE_TIMES } from '@/rules/arena';
import { getText } from '@/utils/getText';
import { ArenaBattleItemView } from './ArenaBattleItemView';
import { ArenaView } from './ArenaView';
import { relativeTime, timeSince } from './relativeTime';

/** 关羽 and 张飞. */
const [GUAN, ZHANG] = [502, 503];
/**
 * Months count from 0, so 4 is May. Expected times build on this moment: it is nine and a half
 * hours before the ranks are settled at 21:30.
 */
const NOON = new Date(2024, 4, 1, 12, 0, 0);

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  vi.setSystemTime(NOON);
  const generals = [GUAN, ZHANG].map((id) => Object.assign(new GeneralInfo(), { id }));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  // Both generals stand in the default formation, so choosing one of them for the duels raises the
  // question whether he may leave it. The places count from 1.
  const formationInfos = [GUAN, ZHANG].map((general_id, place) => {
    return { general_id, index: place + 1 };
  });
  const formation = { formation_id: 1, open_loc_info: 0, lvl: 1, general_nums: 2, formationInfos };
  server.answer(Protocol.S_2_C_ALL_FORMATION_INFOS, { default_id: 1, formations: [formation] });
});
afterEach(() => {
  // Some tests switch to a shared arena or to none at all; without this the status would carry
  // over into the next test.
  server.answer(Protocol.S_2_C_ATHLETICS_STATUS, { status: 1, is_local: 1, master_address: '' });
});

/**
 * The protocol counts whole seconds, Date counts milliseconds.
 */
const seconds = (time: Date) => Math.floor(time.getTime() / 1000);
/**
 * A text may be in a plain or a rich label. A path that leads nowhere gives undefined instead of
 * an error.
 */
const textOf = (root: Node, path: string) => {
  const node = root.find(path);
  return node?.getComponent(Label)?.text ?? node?.getComponent(RichText)?.text;
};
/**
 * These rivals share the number 7 and differ by name only; a test that needs other numbers sets
 * them itself.
 */
const rivalCalled = (acc_name: string) => {
  const rival = new ProtocolAthleticsPlayerInfo();
  rival.id = { ...rival.id, acc_id: 7, acc_name };
  return rival;
};

async function openArena(record: Partial<Answers['S_2_C_ENTER_ATHLETICS']> = {}) {
  const view = await openView(ViewModule.ARENA_VIEW);
  // The changes given here replace those of openArena and are not added to them: after an opening
  // with a cd_time, enter({ rank: 21 }) sends a record without that rest.
  const enter = (changes = record) =>
    server.answer(Protocol.S_2_C_ENTER_ATHLETICS, {
      ...new Protocol_S2C_LoadAthleticsInfo(),
      rank: 20,
      challangers: [rivalCalled('甲'), rivalCalled('乙'), rivalCalled('丙')],
      battles: [],
      ...changes,
    });
  const tellTime = (time: Date) =>
    server.answer(Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME, { server_time: seconds(time) });
  enter();
  tellTime(NOON);
  await settle();
  // Forgets what the opening itself has asked for, so that a test counts only the requests that it
  // causes.
  server.requests.length = 0;
  return { view, node: view.node, enter, tellTime };
}

/**
 * Answers the open question and returns its texts, joined, so that a test can look for a part of
 * them. They are read before the tap, which closes the box.
 */
async function answerQuestion(button: 'confirm' | 'cancel'): Promise<string> {
  await settle();
  const { node } = question()!;
  const asked = node.getComponentsInChildren(RichText).map(({ text }) => text);
  tap(node.find(`spBg/bottomBar/layout/${button}`)!);
  await settle();
  return asked.join('');
}

// The count starts from the full minute: 20:00:17 leaves 1:30:00 and not 1:29:43. The minute of
// 21:30 itself already belongs to the next day's settlement and gives 24 hours, not zero.
test.each([
  [[20, 0, 17], '01:30:00'],
  [[21, 45, 5], '23:45:00'],
  [[21, 30, 40], '24:00:00'],
])('at %j the ranks are settled in %s', async ([hour, minute, second], left) => {
  const { node, tellTime } = await openArena();
  tellTime(new Date(2024, 4, 1, hour, minute, second));
  expect(textOf(node, 'nodeLeft/lblCountDown')).toBe(left);
});

test('the clock asks anew when it has run out, also of a shared arena the own server', async () => {
  server.answer(Protocol.S_2_C_ATHLETICS_STATUS, { status: 1, is_local: 0, master_address: 'a' });
  const { node, tellTime } = await openArena();
  // 21:29 counts as a whole minute, so 60 seconds are left. After 58 of them nothing has been
  // asked; after 59.5 the label is at its last second and one request has gone out.
  tellTime(new Date(2024, 4, 1, 21, 29, 3));
  clock.run(58, 0.5);
  expect(server.sent(Protocol.C_2_S_ATHLETICS_GET_SERVER_TIME)).toHaveLength(0);
  clock.run(1.5, 0.5);
  expect(textOf(node, 'nodeLeft/lblCountDown')).toBe('00:00:01');
  expect(server.sent(Protocol.C_2_S_ATHLETICS_GET_SERVER_TIME)).toHaveLength(1);
});

test('a rest is counted down to its end, and then rivals can be challenged', async () => {
  const { node } = await openArena({ cd_time: seconds(NOON) + 10 });
  const challenge = () => tap(node.find('enemy/arena_enemy_item/btnChallenge')!);
  // A rest of 10 seconds reads as 9 at first. So 0 still stands for a last second, in which the
  // player has to wait, and the label disappears only after that.
  expect(textOf(node, 'count_down/label')).toBe(getText('5356', 9));
  challenge();
  expect(server.sent(Protocol.C_2_S_ATHLETICS_CHALLENGE_PLAYER)).toEqual([]);
  clock.run(9.5, 0.5);
  expect(textOf(node, 'count_down/label')).toBe(getText('5356', 0));
  clock.run(1, 0.5);
  expect(node.find('count_down')!.active).toBe(false);
  challenge();
  expect(server.sent(Protocol.C_2_S_ATHLETICS_CHALLENGE_PLAYER)).toMatchObject([{ acc_id: 7 }]);
});

test('the clocks go on while the app is hidden', async () => {
  const { node } = await openArena({ cd_time: seconds(NOON) + 600 });
  // One single step of 300 seconds, as after a long pause. Of the 600 seconds 300 are left, which
  // read as 4:59, and the 9:30 hours until the settlement become 9:25.
  clock.tick(300);
  expect(textOf(node, 'count_down/label')).toBe(getText('athletics.rest.minutes', 4, 59));
  expect(textOf(node, 'nodeLeft/lblCountDown')).toBe('09:25:00');
});

test('somebody whose rank has changed is not fought, and the player hears why', async () => {
  const { node } = await openArena();
  tap(node.find('enemy/arena_enemy_item/btnChallenge')!);
  // Instead of an answer to the challenge comes a list in which the challenged rival is missing.
  const next = { challangers: [rivalCalled('丁')] };
  server.answer(Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER, next);
  expect(node.find('enemy')!.children).toHaveLength(1);
  // The message waits for a while, as the answer to the challenge might still follow.
  clock.run(1.5, 0.5);
  expect(toasts).toEqual([getText('athletics.rival.gone', '甲')]);
  // The same list without an open challenge is no reason for a second message.
  server.answer(Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER, next);
  clock.run(1.5, 0.5);
  expect(toasts).toHaveLength(1);
});

test('new rivals may come before the answer to a challenge', async () => {
  const { node } = await openArena();
  tap(node.find('enemy/arena_enemy_item/btnChallenge')!);
  server.answer(Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER, { challangers: [rivalCalled('丁')] });
  // The answer arrives before the wait is over, so the rival's absence from the new list means
  // nothing.
  server.answer(Protocol.S_2_C_ATHLETICS_CHALLENGE_PLAYER, { challenge_times: 1 });
  clock.run(1.5, 0.5);
  expect(toasts).toEqual([]);
});

test.each([
  [0, 1],
  [3, 3],
  [6, 6],
  [7, 10],
])('VIP %i can buy %i challenges a day', async (vipLevel, most) => {
  // The getter is replaced, so the limit can be checked without an answer that raises the level.
  vi.spyOn(role, 'vipLevel', 'get').mockReturnValue(vipLevel);
  const { node, enter } = await openArena();
  const buy = node.find('nodeLayout/btnBuyChallengeTimes')!;
  expect(buy.active).toBe(false);
  // One purchase is left. For VIP 3 two of three are used up.
  enter({ challenge_times: MAX_CHALLENGE_TIMES, buy_times: most - 1 });
  await settle();
  tap(buy);
  // The price rises by 10 with each purchase and stops at 50: the third costs 30, the sixth 50
  // instead of 60, and the tenth 50 as well.
  const price = Math.min(most * 10, 50);
  expect(await answerQuestion('confirm')).toContain(
    getText('athletics.res.text33', price, most - 1),
  );
  expect(server.sent(Protocol.C_2_S_ATHLETICS_BUY_TIMES)).toHaveLength(1);
  server.answer(Protocol.S_2_C_ATHLETICS_BUY_TIMES, { challenge_times: 5, cd_time: 0 });
  clock.run(0.4);
  // The day's purchases are used up now, so this tap brings a message and no question.
  tap(buy);
  expect(toasts).toEqual([getText('athletics.res.text31')]);
});

test('a challenge by somebody else is told once, and a rank that the server tells for other reasons is no news', async () => {
  const { enter } = await openArena();
  const looks = () => server.sent(Protocol.C_2_S_ENTER_ATHLETICS).length;
  const tellRank = (rank: number) => server.answer(Protocol.S_2_C_ATHLETICS_SELF_RANK, { rank });
  // Leaves the two seconds in which a told rank counts as a part of the last answer. The first
  // rank then causes a look; the second and the one after the record fall into the new span, which
  // makes one look in all.
  clock.run(3, 0.5);
  for (const rank of [20, 20]) {
    tellRank(rank);
  }
  enter();
  tellRank(20);
  expect([looks(), toasts]).toEqual([1, []]);

  const attack = (time: number) => {
    const is_atk = ArenaChallengeType.BE_ATTACK;
    return Object.assign(new ProtocolAthleticsBattleInfo(), { time, is_atk });
  };
  // The record of openArena had no attacks, so the one at 5 is news, and with the rank still 20 it
  // was held. Its repetition is silent. The attack at 6 comes with rank 21 and is told as a loss.
  enter({ battles: [attack(5)] });
  enter({ battles: [attack(5)] });
  enter({ rank: 21, battles: [attack(5), attack(6)] });
  expect(toasts).toEqual([
    getText('athletics.attacked.held'),
    getText('athletics.attacked.lost', 21),
  ]);
});

test('an office that a duel has brought is told after the duel', async () => {
  server.answer(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, { exp: 4, point: 0, recruits: [] });
  const { node } = await openArena();
  tap(node.find('enemy/arena_enemy_item/btnChallenge')!);
  // The step from 4 to 5 brings a new office, but the toast has to wait until role.battle stops
  // waiting and the clock has moved on.
  server.answer(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE, { exp: 5 });
  await settle();
  expect(toasts).toEqual([]);
  role.battle.stopWaiting();
  clock.tick();
  expect(toasts).toEqual(['官职晋升！']);
});

test('a purchase that a new day has overtaken spends nothing', async () => {
  const { node, enter } = await openArena({ challenge_times: MAX_CHALLENGE_TIMES });
  tap(node.find('nodeLayout/btnBuyChallengeTimes')!);
  await settle();
  // The day changes while the question is still open, which makes the arena ask for a new record.
  server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season: 1 });
  clock.tick();
  expect(server.sent(Protocol.C_2_S_ENTER_ATHLETICS)).toHaveLength(1);
  enter({ challenge_times: 0 });
  // The player confirms a question that is out of date: the new record has all challenges unused,
  // so nothing may be bought.
  await answerQuestion('confirm');
  expect(server.sent(Protocol.C_2_S_ATHLETICS_BUY_TIMES)).toEqual([]);
});

test('rewards are taken one by one, from the first', async () => {
  const { node } = await openArena();
  const wait = [20, 30].map((rank) => ({ rank, integral: rank, reward: [[1, 5, 1]] }));
  server.answer(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, { reward: JSON.stringify(wait) });
  const button = node.find('nodeLeft/btnReward')!;
  const isLit = () => button.find('glow') !== null;
  for (const [index, { rank }] of wait.entries()) {
    expect(isLit()).toBe(true);
    tap(button);
    expect(await answerQuestion('confirm')).toContain(String(rank));
    // A refused draw leaves the list as it was: two rewards in the first round, one in the second.
    // The accepted draw after it removes exactly one.
    server.answer(Protocol.S_2_C_ATHLETICS_DRAW_REWARD, { res: 0 });
    expect(role.arena.arenaReward).toHaveLength(2 - index);
    server.answer(Protocol.S_2_C_ATHLETICS_DRAW_REWARD, { res: 1 });
    expect(role.arena.arenaReward).toHaveLength(1 - index);
    clock.run(1);
  }
  expect(isLit()).toBe(false);
  server.answer(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, { reward: '' });
  // With nothing left to take, the same button opens the panel of the prizes.
  tap(button);
  expect(node.find('arena_show_reward_ui')!.active).toBe(true);

  // The waiting rewards belong to the role and not to the view, so a draw has to shorten the list
  // while no arena is open, too.
  UIManager.instance.hideAll();
  server.answer(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, { reward: JSON.stringify(wait) });
  server.answer(Protocol.S_2_C_ATHLETICS_DRAW_REWARD, { res: 1 });
  expect(role.arena.arenaReward).toHaveLength(1);
});

test('the prizes of the ranks are read, and what waits is told by name and number', async () => {
  const { node } = await openArena({ rank: 2 });
  // The config arrives as JSON text. Its prizes are listed by rank and are to reach the view
  // unchanged.
  const config = { integral: { 2: 50 }, rewards: { 2: [[Kind.GOLD, 7]] } };
  server.answer(Protocol.S_2_C_GET_ATHLETICS_CONFIG, { config: JSON.stringify(config) });
  expect(node.getComponent(ArenaView)?.configRewards).toEqual(config.rewards);
  // The amount stands in a different place for each kind: gold has it second, hence the 40, while
  // equipment has its id there and the amount third, hence the 3.
  const reward = [
    [Kind.GOLD, 40, 1],
    [Kind.EQUIPMENT, 101, 3],
  ];
  const wait = JSON.stringify([{ rank: 2, integral: 9, reward }]);
  server.answer(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, { reward: wait });
  const [gold, souls] = role.arena.arenaReward[0].reward.map(({ desc }) => desc);
  expect(gold).toMatch(/\*40$/);
  expect(souls).toMatch(/\*3$/);
});

test('who fights duels leaves the ranks, and asks before he comes back', async () => {
  const { view, node } = await openArena({ fight_general_id: 0 });
  const name = () => textOf(node, 'nodeLeft/fighter/plate/name');
  view.onChooseGeneralConfirm({ id: GUAN, name: '' });
  // After a refusal the choice is gone and no general has been taken out of the formation.
  await answerQuestion('cancel');
  expect([view.isChanged, server.sent(Protocol.C_2_S_FORMATION_REMOVEGENARAL)]).toEqual([
    false,
    [],
  ]);
  view.onChooseGeneralConfirm({ id: GUAN, name: '' });
  await answerQuestion('confirm');
  expect(server.sent(Protocol.C_2_S_FORMATION_REMOVEGENARAL)).toMatchObject([
    { genaral_battle_id: GUAN },
  ]);
  // The removal has been sent, but the choice still counts as unsaved although the fighter on the
  // stage is the new one already.
  expect([view.isChanged, name()]).toEqual([true, '关羽']);

  // The power of another general does not change this place.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS, { general_id: ZHANG, attr: [] });
  expect(name()).toBe('关羽');

  // With an unsaved choice this tap only raises the question. The same tap after the save closes
  // the view at once.
  tap(node.find('common_head_ui/close_btn')!);
  await answerQuestion('cancel');
  server.answer(Protocol.S_2_C_ATHLETICS_SAVE, { general_id: GUAN });
  expect(view.isChanged).toBe(false);
  tap(node.find('common_head_ui/close_btn')!);
  expect(UIManager.instance.getView(ViewModule.ARENA_VIEW)).toBeNull();
});

test('a shared arena is asked by its own requests, and only while it runs', () => {
  const { arena } = role;
  // A status of 0 means that no arena runs, and then it is neither local nor shared, whatever
  // is_local says.
  for (const [status, is_local, isLocal, isCross] of [
    [1, 0, false, true],
    [1, 1, true, false],
    [0, 1, false, false],
  ] as const) {
    server.answer(Protocol.S_2_C_ATHLETICS_STATUS, { status, is_local, master_address: 'a' });
    expect([arena.isLocalAthletics, arena.isCrossAthletics]).toEqual([isLocal, isCross]);
    server.requests.length = 0;
    arena.getIntegral();
    // One request if the arena is shared, none otherwise; the number is made from the flag.
    expect(server.sent(Protocol.C_2_S_CROSS_SERVER_ATHLETICS_GET_INTEGRAL)).toHaveLength(
      Number(isCross),
    );
  }
});

test('the mark of the achievements goes out with the last reward', async () => {
  const { node } = await openArena();
  const mark = node.find('button/btn_achievement/spRedPoint')!;
  const achievement = {
    type: 1,
    ach_id: 1,
    value: 1,
    score: 20,
    state: AchievementStatus.FINISHED,
  };
  server.answer(Protocol.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO, {
    battle_count: 1,
    best_rank: 0,
    achievement_list: [achievement],
  });
  expect(mark.active).toBe(true);
  tap(node.find('button/btn_achievement')!);
  await settle();
  tap(node.find('arena_achievement_ui/nodeDlg/body/view/content/arena_achievement_row/btnTake')!);
  expect(server.sent(Protocol.C_2_S_REWARD_ATHLETICS_ACHIEVEMEN)).toEqual([{ type: 1, id: 1 }]);
  // The mark has to go out on this answer alone, as no new list of achievements follows it.
  server.answer(Protocol.S_2_C_REWARD_ATHLETICS_ACHIEVEMEN, { type: 1, id: 1, score: 20 });
  expect(mark.active).toBe(false);
});

test('a page of the ladder that is longer than the board scrolls', async () => {
  const { node } = await openArena();
  tap(node.find('btnLT/btnRank')!);
  await settle();
  // Ten rows are higher than the board, so there is something to scroll; the eight of the second
  // page fit, and the list must not keep the range of the longer one.
  const players = Array.from({ length: 10 }, (_, index) => rivalCalled(`${index}`));
  const page = { power: 1, total_page: 1, page: 1, players };
  server.answer(Protocol.S_2_C_LOAD_ATHLETIC_RANK, page);
  const list = node.find('arena_rank_ui/board/rows')!.getComponent(ScrollView)!;
  // Only the active rows count as players of the page.
  expect(list.content?.children.filter(({ active }) => active)).toHaveLength(players.length);
  expect(list.maxOffset.y).toBeGreaterThan(0);
  server.answer(Protocol.S_2_C_LOAD_ATHLETIC_RANK, { ...page, players: players.slice(2) });
  expect(list.maxOffset.y).toBe(0);
});

test('the ladder marks the player, and neither a namesake nor somebody with his number elsewhere', async () => {
  const { node } = await openArena();
  tap(node.find('btnLT/btnRank')!);
  await settle();
  vi.spyOn(PeerList.get(), 'serverName', 'get').mockReturnValue('桃园');
  // The three share the player's name. Only the first has his number and his server as well; the
  // second differs in both, the third in the server alone.
  const players = [
    [role.accId, '桃园'],
    [role.accId + 1, '虎牢'],
    [role.accId, '虎牢'],
  ].map(([acc_id, server_id]) => {
    const player = rivalCalled(role.accName);
    return Object.assign(player, { id: { ...player.id, acc_id, server_id } });
  });
  server.answer(Protocol.S_2_C_LOAD_ATHLETIC_RANK, { power: 1, total_page: 1, page: 1, players });
  const rows = node.find('arena_rank_ui/board/rows')!.getComponent(ScrollView)!.content!.children;
  expect(rows.map((row) => row.find('own')?.active)).toEqual([true, false, false]);
});

test('a row of the history tells only of its own fight', async () => {
  // Lies 30 seconds ahead unless a time is given. Such a fight is expected to read as 0 seconds
  // ago and not as a negative number.
  const fight = (changes: Partial<ProtocolAthleticsBattleInfo>) =>
    Object.assign(new ProtocolAthleticsBattleInfo(), { time: seconds(NOON) + 30 }, changes);
  const lost = fight({ general_result: ArenaChallengeResult.GENERAL_LOSE, country_id: 4 });
  // Differs from the other fight in every text of the row: it was 61 seconds ago, which reads as
  // one minute, with a bonus of 6 and a gain of 3 ranks.
  const won = fight({
    time: seconds(NOON) - 61,
    player_result: 2,
    rank_flow: 3,
    general_result: ArenaChallengeResult.GENERAL_WIN,
    extra_atk: 6,
    is_atk: ArenaChallengeType.ATTACK,
    country_id: 1,
  });
  const battles = [won, lost];
  const { node } = await openView(ViewModule.ARENA_HISTORY_VIEW, battles);
  // The view sorts the very array it was given, the latest fight first.
  expect(battles).toEqual([lost, won]);
  const read = () =>
    node
      .find('board/table/view/content')!
      .children.map((row) =>
        ['lblResult1', 'lblBuff', 'lblResult2', 'lblRank', 'lblTimeAnchor'].map((path) =>
          textOf(row, path),
        ),
      );
  const first = ['20013', '20008', '20013', '20016'].map((id) => getText(id));
  expect(read()).toEqual([
    [...first, getText('athletics.history.text2', 0)],
    [
      getText('20012'),
      getText('20015', 6),
      getText('20012'),
      getText('20006', 3),
      getText('athletics.history.text3', 1),
    ],
  ]);
});

test('the board beside the stage names what was fought for, and links no markup of players', async () => {
  const { node } = await openArena({
    battles: [
      Object.assign(new ProtocolAthleticsBattleInfo(), {
        general_result: ArenaChallengeResult.GENERAL_DRAW,
        opponent: rivalCalled('<b>甲').id,
      }),
    ],
  });
  const battles = [0, 2].map((rank_index) =>
    Object.assign(new Protocol_AthleticsBattleResult(), { rank_index, atk_acc_id: 5 }),
  );
  server.answer(Protocol.S_2_C_ATHLETICS_BATTLE_SAVE_LIST, { battles });
  tap(node.find('btnRB/arrow')!);
  await settle();
  clock.run(1);
  const board = node.find('battle_ui/container')!;
  const prizes = board
    .find('noontide/content/view/content')!
    .children.map((row) => textOf(row, 'result'));
  expect(prizes).toEqual([4, 3].map((text) => getText(`athletics.topthree.text${text}`)));
  const line = textOf(board, 'normal/content/view/content/arena_battle_item/line');
  // The opponent's name contains a tag, which a rich text would take for markup if it were
  // inserted as it is.
  expect(line).not.toContain('<b>');
  expect(line).toMatch(new RegExp(`${getText('5407')}${getText('5409')}${getText('5412')}$`));
});

test('a challenge without a duel, whose report is empty, shows the battle at once', async () => {
  await openArena();
  const battles = vi.spyOn(role.battle, 'showBattle').mockReturnValue();
  const battle = Object.assign(new ProtocolAthleticsBattleInfo(), {
    general_report_id: '0000000000000',
    player_report_id: '270101155227823',
  });
  server.answer(Protocol.S_2_C_ATHLETICS_BATTLE_DATA, { rank: 19, battle });
  await settle();
  // The battle is started exactly once, by the id of its own report and not by that of the duel.
  expect(battles.mock.calls).toEqual([['270101155227823', role.arena.reportAddress]]);
  // The screen of the duel must not open when there is no duel to show.
  expect(UIManager.instance.getView(ViewModule.ARENA_CHALLENGE_UI)).toBeNull();
  // The role is shared by the tests, so the replaced method has to be given back.
  battles.mockRestore();
});

test.each([
  ['duel', '270101155227823', ChatShowType.MATCH_REPORT],
  ['battle, for want of a duel,', '0000000000000', ChatShowType.PERSONAL_REPORT],
])(
  'a %s is shared in the channel that is tapped, and the player reads when nobody sees it',
  async (_, duel, type) => {
    const { node } = await openArena({
      battles: [
        Object.assign(new ProtocolAthleticsBattleInfo(), {
          general_report_id: duel,
          player_report_id: '270101155227824',
          is_atk: ArenaChallengeType.BE_ATTACK,
          opponent: rivalCalled('甲').id,
        }),
      ],
    });
    tap(node.find('btnRB/arrow')!);
    await settle();
    clock.run(1);
    const row = node.find('battle_ui/container/normal/content/view/content/arena_battle_item')!;
    row.getComponent(ArenaBattleItemView)?.onShare();
    tap(node.find('battle_ui/nodeShare/btnCorps')!);
    // A duel is shared by its own id; without one, the id of the battle takes its place, and the
    // type of the message changes with it.
    const id = type === ChatShowType.MATCH_REPORT ? duel : '270101155227824';
    // The player was attacked in this fight, so the opponent is named first.
    const content = `/BattleReport/${id},甲,${role.accName}`;
    expect(server.sent(Protocol.C_2_S_CHAT_MSG).at(-1)).toMatchObject({
      msg_type: ChatMsgType.CHAT_CROPS,
      type,
      content,
    });
    expect(node.find('battle_ui/nodeShare')!.active).toBe(false);
    // The message is sent all the same; the toast only tells the player that he has no corps to
    // read it.
    expect(toasts).toEqual([getText('chat.notin.crops')]);
  },
);

// A limit still belongs to the smaller unit: 60 seconds stay seconds and 61 are one minute, 3600
// are 60 minutes, and 86400 are 24 hours, while one second more makes a day.
test.each([
  [60, 'text2', 60],
  [61, 'text3', 1],
  [3600, 'text3', 60],
  [86_400, 'text4', 24],
  [86_401, 'text5', 1],
])('%i seconds ago reads as %s with %i', (passed, text, count) => {
  expect(relativeTime(passed)).toBe(getText(`athletics.history.${text}`, count));
});

test('a device whose clock is behind tells rightly how long ago a fight was', () => {
  const now = vi.spyOn(KeepAlive.instance, 'serverUTCTime', 'get');
  // The server is two hours ahead of the device, whose clock stands at noon. Counted by the device
  // the fight would be 0 seconds old; counted by the server, 7200 seconds make 2 hours.
  now.mockReturnValueOnce(seconds(NOON) + 7200);
  expect(timeSince(seconds(NOON))).toBe(getText('athletics.history.text4', 2));
});
