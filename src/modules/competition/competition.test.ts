/*
 * Plays the competition views against a simulated server: a test sets the clock, answers with a
 * status, opens the window, and then checks what is shown and what was requested. The stage, the
 * role and the server are shared by the tests, while the competition model is replaced before each
 * one. Most helpers build on begin, which ties the system time to the start of a stage. Times are
 * seconds from that start, and negative ones lie in the sign-up or before the stage.
 */
import battleRecord from '@assets/prefabs/modules/competition/battle_record_item';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { Competition } from '@/cache/competition/Competition';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { CompetitionStatus as Status } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, instantiate, Label, type Node, RichText, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  BattleRecord,
  CompetitionZone,
  PlayerDetail,
  Protocol_S2C_Competition_Status,
  SimplePlayerData,
} from '@/network/protocol/ProtocolCompetition';
import { getText } from '@/utils/getText';
import { BattleRecordItem } from './BattleRecordItem';
import { DisplayNodeType } from './DisplayNodeType';

/**
 * Unix time in seconds; the system clock takes milliseconds, hence the factor 1000 wherever it is
 * set.
 */
const START = 1_800_000_000;
const OWN = { accid: 7, serverID: '1', serverIDLen: 1, name: '刘备', nameLen: 6 };
/**
 * The name begins with something that looks like a tag, to show that names appear letter for
 * letter. Its length in UTF-8 bytes is 3 + 2 * 3 = 9.
 */
const OTHER = { accid: 8, serverID: '1', serverIDLen: 1, name: '<c>曹操', nameLen: 9 };

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(300);
role.accId = OWN.accid;
role.accName = OWN.name;
PeerList.get();
server.answer(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id: '1', name: '', peer_name: '' });

// The role outlives the tests, so a new model keeps sign-ups, pairs and chosen zones of one test
// out of the next.
beforeEach(() => {
  Object.assign(role, { competition: new Competition() });
});

/** Sends the competition some seconds after the start of a stage. */
function begin(status: Status, passed = 0, more = {}): void {
  // The clock is set before the answer, so the status is handled at the time it is meant for.
  vi.setSystemTime((START + passed) * 1000);
  const record = { ...new Protocol_S2C_Competition_Status(), scheduleTime: START, openTime: START };
  // The extra fields come last and can override the others, such as hasSignedup.
  server.answer(Protocol.S_2_C_COMPETITION_STATUS, { ...record, status, isLocal: 1, ...more });
}

async function open(status: Status, passed = 0, more = {}): Promise<Node> {
  begin(status, passed, more);
  return (await openView(ViewModule.COMPETITION_VIEW)).node;
}

const asked = () => server.requests.map(([id]) => id);
/**
 * Names in the order of the children, so a test also sees which display lies on top.
 */
const shown = (window: Node) => window.find('displays')?.children.map(({ name }) => name);
const textAt = (node: Node | null | undefined, path: string) =>
  node?.find(path)?.getComponent(Label)?.text;

/** 32 players of whom nobody has lost yet. */
async function seat(more: Partial<SimplePlayerData> = {}): Promise<void> {
  const players = Array.from({ length: 32 }, (_, index) => {
    // The player sits at index 9, which is serial number 10. The others get ids from 100 upwards,
    // clear of 7 and 8.
    const id = index === 9 ? OWN : { ...OTHER, accid: 100 + index, name: `武${index + 1}` };
    const seated = { ...id, serialNO: index + 1, round: 4, cheerNum: -1, ...more };
    return { ...new SimplePlayerData(), ...seated };
  });
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS, { players });
  // The list is followed by an end message of its own, as the two answers belong together.
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END, {});
  await settle();
}

/**
 * The player comes first and the opponent second, both in round 4 with no cheers. A test passes
 * only what differs, for instance nameLen 0 for a missing player.
 */
function pair(first = {}, second = {}, battleReportId: string[] = []): void {
  server.answer(Protocol.S_2_C_COMPETITION_FIGHT_PAIR, {
    firstPlayer: { ...new PlayerDetail(), ...OWN, cheerNum: -1, round: 4, ...first },
    secondPlayer: { ...new PlayerDetail(), ...OTHER, cheerNum: -1, round: 4, ...second },
    count: battleReportId.length,
    battleReportId,
  });
}

test('the sign-up is there once, however often its state is told, and goes when it is over', async () => {
  const window = await open(Status.First, -60);
  server.answer(Protocol.S_2_C_COMPETITION_CONFIGJSON, { config: '{}' });
  // The second status, one second later, must not add a second sign-up view.
  begin(Status.First, -59);
  await settle();
  expect(shown(window)).toEqual(['competition_sign_up_view']);
  const [signUp] = window.find('displays')!.children;
  server.answer(Protocol.S_2_C_COMPETITION_SIGNUP_NUM, { lowNum: 12, midNum: 0, highNum: 7 });
  const zones = signUp.find('zones')!.children;
  // The counts follow the zones from low to high, and 0 is written out.
  expect(zones.map((zone) => textAt(zone, 'board/num'))).toEqual(['12', '0', '7']);
  tap(signUp.find('sign_up')!);
  expect(asked()).toContain(Protocol.C_2_S_COMPETITION_SIGNUP);
  server.answer(Protocol.S_2_C_COMPETITION_SIGNUP_RES, { res: 0 });
  expect(Competition.instance.hasSignedup).toBe(true);
  // Only the clock moves here; no new status is sent. The window has to notice by itself that the
  // sign-up is over.
  vi.setSystemTime(START * 1000);
  // The city asks for the time as well, and may do so first.
  expect(Competition.instance.isCalling).toBe(false);
  clock.run(1, 0.25);
  await settle();
  expect(shown(window)).toEqual(['schedule_ui']);
  expect(UIManager.instance.getView(ViewModule.COMPETITION_SELF_RECORD_VIEW)).not.toBeNull();
});

test('whatever a server calls a sign-up that it has taken, the player sees how he stands', async () => {
  const window = await open(Status.First, -60);
  await settle();
  const button = () => window.find('displays/competition_sign_up_view/sign_up')!;
  tap(button());
  // Drops the requests made so far, so that the next check sees the reaction to the answer alone.
  server.requests.length = 0;
  // Even with a result other than 0 the client asks for the numbers again, and the button then
  // follows hasSignedup of the next status.
  server.answer(Protocol.S_2_C_COMPETITION_SIGNUP_RES, { res: 1 });
  expect(asked()).toContain(Protocol.C_2_S_COMPETITION_GET_SIGNUP_NUM);
  begin(Status.First, -59, { hasSignedup: 1 });
  expect(button().getComponent(Button)!.interactable).toBe(false);
});

test('a player finds himself among those who have fought', () => {
  // The record names both sides by name and server. As the servers are equal, the name alone tells
  // the player from his opponent.
  const names = { winnerName: OTHER.name, loserName: OWN.name };
  const ids = { winnerServerId: OTHER.serverID, loserServerId: OWN.serverID };
  const row = instantiate(battleRecord);
  row.getComponent(BattleRecordItem)?.init({ ...new BattleRecord(), ...names, ...ids });
  const colours = ['win', 'lose'].map((who) => row.find(`line_2/${who}_player`)?.color);
  // The winner keeps the plain colour, and the loser, who is the player, gets the one that marks
  // him.
  expect(colours).toEqual([0xf7e9c6, 0xffe9a8]);
});

test('the bracket opens with the group of the player, whose seat is gold', async () => {
  const window = await open(Status.Top32, 130);
  await seat();
  const [bracket] = window.find('displays')!.children;
  expect(textAt(bracket, 'zone_bg/zone')).toBe('白虎组');
  // The group holds serial numbers 9 to 16, so the player with number 10 takes the second seat,
  // 8_1.
  const names = Array.from({ length: 8 }, (_, index) => textAt(bracket, `8_${index}/label`));
  expect(names).toEqual(['武9', '刘备', '武11', '武12', '武13', '武14', '武15', '武16']);
  expect(bracket.find('8_1/selected')?.active).toBe(true);
  expect(textAt(bracket, 'stage/right_name/name')).toBe('刘备');
  server.requests.length = 0;
  // 4_0 joins seats 8_0 and 8_1 and is the player's own match; 4_1 joins 8_2 and 8_3, a match of
  // others, which is asked for with another request.
  tap(bracket.find('4_0/fight')!);
  tap(bracket.find('4_1/fight')!);
  expect(asked()).toEqual([
    Protocol.C_2_S_COMPETITION_GET_FIGHT_PAIR,
    Protocol.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR,
  ]);
});

test('before the last 32 are known the zones lead nowhere, and take nothing away', async () => {
  const window = await open(Status.Top64, 10);
  expect(shown(window)).toEqual(['schedule_ui']);
  server.requests.length = 0;
  const low = window.find('zones/low')!;
  tap(low);
  // The refused tap sends nothing, leaves the display as it was and does not check the toggle. The
  // toast is the one visible effect.
  expect([asked(), shown(window), low.getComponent(Toggle)?.isChecked]).toEqual([
    [],
    ['schedule_ui'],
    false,
  ]);
  expect(toasts).toEqual([expect.stringContaining('32强')]);
});

test('a pair takes the place of the last one; without players there is none', async () => {
  const window = await open(Status.Top16, 10);
  await seat();
  Competition.instance.msg.cheerPairReq();
  pair();
  // A second answer replaces the first, so the list below holds one pair, lying over the bracket.
  pair({}, { setCount: 2, roundStatus: 2 }, ['24010203040506']);
  expect(shown(window)).toEqual(['player8_view', 'fight_pair_ui']);
  const item = window.find('displays/fight_pair_ui/right')!.children[0];
  // The server id stands in brackets before the name, whose tag-like beginning stays visible.
  expect(textAt(item, 'name')).toBe('[1]<c>曹操');
  // Heading, three numbers, stage and two results.
  expect(item.find('round_bg/round_layout')?.children).toHaveLength(7);
  // With both names missing the pair is taken away, the bracket below it remains, and a toast says
  // that there is no match.
  pair({ nameLen: 0 }, { nameLen: 0 });
  expect([shown(window), toasts]).toEqual([['player8_view'], ['暂无对阵']]);
});

test('whose first opponent is not known yet sees when the stages begin', async () => {
  const window = await open(Status.Top128, -60, { hasSignedup: 1 });
  // The same empty answer as in the test before, but ahead of the first stage it brings the text
  // about when the stages begin, and the schedule stays.
  pair({ nameLen: 0 }, { nameLen: 0 });
  expect([toasts, shown(window)]).toEqual([
    [getText('dialog.competition.text170')],
    ['schedule_ui'],
  ]);
});

// The close button needs something to go back to: at Top32 there is a bracket below the pair, at
// Top128 there is not.
test.each([
  [Status.Top128, false],
  [Status.Top32, true],
])('a pair at stage %i leads back to something: %s', async (status, isThere) => {
  const window = await open(status, 10, { hasSignedup: 1 });
  pair({ round: 3 }, { round: 3 });
  expect(window.find('displays/fight_pair_ui/mid_bg/close')?.active).toBe(isThere);
});

test('a new phase renews the bracket below a pair as well', async () => {
  await open(Status.Top16, 10);
  await seat();
  Competition.instance.msg.cheerPairReq();
  pair();
  server.requests.length = 0;
  // At 910 seconds the stage is in another phase than at 10, so both layers are requested again,
  // the bracket first.
  begin(Status.Top16, 910);
  expect(asked()).toEqual([
    Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR,
    Protocol.C_2_S_COMPETITION_GET_CHEER_PAIR,
  ]);
});

test('a match of an earlier stage stays open in a new phase, though its winner fights again', async () => {
  await open(Status.Top16, 10);
  await seat();
  Competition.instance.msg.changePairReq(OTHER);
  // The opponent is already in round 5, past the match shown. The repeated request must still name
  // the same player and server as the one that opened it.
  pair({ round: 4 }, { round: 5 });
  server.requests.length = 0;
  begin(Status.Top16, 910);
  expect(server.sent(Protocol.C_2_S_COMPETITION_CHANGE_FIGHT_PAIR)).toEqual([
    { accid: OTHER.accid, serverID: OTHER.serverID },
  ]);
});

test('a match that the schedule has covered is shown as it is now', async () => {
  const window = await open(Status.Top128, 10, { hasSignedup: 1 });
  pair({ round: 6 }, { round: 6 });
  tap(window.find('buttons/schedule')!);
  // The phase changes while the schedule lies over the match. Closing the schedule has to ask for
  // the pair again, or the old state would reappear.
  begin(Status.Top128, 1210, { hasSignedup: 1 });
  server.requests.length = 0;
  tap(window.find('displays/schedule_ui/board/close')!);
  expect(asked()).toEqual([Protocol.C_2_S_COMPETITION_GET_FIGHT_PAIR]);
});

test('who takes the attack in the match that all cheer for sees it there', async () => {
  await open(Status.Top16, 10);
  Competition.instance.msg.cheerPairReq();
  pair({ cheerNum: 3 }, { cheerNum: 4 });
  server.requests.length = 0;
  // The pair was opened as the match to cheer for, so the notice must repeat that request and not
  // the one for the player's own match.
  server.answer(Protocol.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE, OWN);
  expect(asked()).toEqual([Protocol.C_2_S_COMPETITION_GET_CHEER_PAIR]);
});

test.each([
  [0, 5],
  [1, 10],
  [5, 15],
  [7, 20],
])(
  'whoever robs the attack of level %i has the %i percent that he was promised',
  async (attackLevel, percent) => {
    const window = await open(Status.Top16, 10);
    const words = (node: Node) =>
      node
        .getComponentsInChildren(RichText)
        .map(({ text }) => text)
        .join();
    Competition.instance.msg.fightPairReq();
    // The opponent holds the attack at the given level, and the player on the left can rob it.
    pair({ round: 3 }, { round: 3, attackLevel, isAttacker: 1 });
    const panel = () => window.find('displays/fight_pair_ui')!;
    tap(panel().find('left')!.children[0].find('round_bg/rob')!);
    await settle();
    // The character before the number keeps 5% from matching inside 15%. The plus sign below does
    // the same.
    expect(words(question()!.node)).toContain(`>${percent}%`);
    // After the robbery the level is one higher and the attack is on the player's side. From level
    // 1 the question promises 10 percent, and at level 2 the panel must show those same 10.
    pair({ round: 3, attackLevel: attackLevel + 1, isAttacker: 1 }, { round: 3 });
    expect(words(panel())).toContain(`攻方攻击+${percent}%`);
  },
);

test('who has no opponent passes the present stage, and there is nothing to rob or to cheer for', async () => {
  const window = await open(Status.Top16, 10);
  Competition.instance.msg.cheerPairReq();
  // One missing player leaves the pair open, unlike two. His round 0 must not decide the heading,
  // which names the current stage.
  pair({ round: 3 }, { nameLen: 0, round: 0 });
  const panel = window.find('displays/fight_pair_ui')!;
  const nobody = panel.find('right')!.children[0];
  const parts = ['round_bg/rob', 'round_bg/round_layout', 'cheer'];
  expect(parts.map((path) => nobody.find(path)?.active)).toEqual([false, false, false]);
  expect(textAt(panel, 'mid_bg/status_bg/label')).toBe('16强赛');
});

/**
 * A moment in the second round of a stage, when a cheer has its price in points.
 */
const IN_ROUND_2 = 1210;
const CONFIRM = 'spBg/bottomBar/layout/confirm';

// In the first round 0 points are enough. In the second the limit is 75, so 74 is refused and 75
// accepted. During a battle, or once the rounds of the two players differ, even 999 points do not
// help.
test.each<[passed: number, integral: number, first: object, said: string]>([
  [10, 0, {}, ''],
  [IN_ROUND_2, 74, {}, '赛点不足'],
  [IN_ROUND_2, 75, {}, ''],
  [1000, 999, {}, '两军交战之时不能助威'],
  [10, 999, { round: 5 }, '胜负已分，不必再助威'],
])(
  '%i seconds into the stage a cheer with %i points and %j: "%s"',
  async (passed, integral, first, said) => {
    const window = await open(Status.Top16, passed);
    Competition.instance.msg.cheerPairReq();
    server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral, point: 0 });
    pair({ cheerNum: 3, ...first }, { cheerNum: 4 });
    tap(window.find('displays/fight_pair_ui/right')!.children[0].find('cheer/cheer_disc')!);
    await settle();
    const box = question();
    // Either a toast explains the refusal or the question appears, but not both.
    expect([toasts, box !== null]).toEqual([said ? [said] : [], said === '']);
  },
);

test('a cheer that was agreed to for one round is not sent in the next, which has another price', async () => {
  // At 890 seconds the first round still runs, so the question is asked under its price.
  const window = await open(Status.Top16, 890);
  Competition.instance.msg.cheerPairReq();
  server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral: 500, point: 0 });
  pair({ cheerNum: 3 }, { cheerNum: 4 });
  const cheer = async () => {
    tap(window.find('displays/fight_pair_ui/right')!.children[0].find('cheer/cheer_disc')!);
    await settle();
    return question()!.node;
  };
  const late = await cheer();
  // The second round begins while the question is open, and no status announces it. The
  // confirmation itself has to find out that the round has changed.
  vi.setSystemTime((START + IN_ROUND_2) * 1000);
  server.requests.length = 0;
  tap(late.find(CONFIRM)!);
  expect(asked()).not.toContain(Protocol.C_2_S_COMPETITION_CHEER);
  expect(toasts).toEqual(['赛况已变，请再作决定']);
  await settle();
  // Asked anew in the second round, the cheer goes through, as 500 points cover the 75.
  tap((await cheer()).find(CONFIRM)!);
  expect(server.requests).toContainEqual([
    Protocol.C_2_S_COMPETITION_CHEER,
    { accid: OTHER.accid, serverID: '1' },
  ]);
});

test('what the player has done is out of the way when a link comes back', async () => {
  const window = await open(Status.Top32, 130);
  await seat();
  server.requests.length = 0;
  // After the link is back the bracket is requested again, without the window being opened anew.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(asked()).toContain(Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR);
  EventCenter.instance.emit(EventEnum.COMPETITION_REMOVE_DISPLAY, DisplayNodeType.FIGHT_PAIR);
  expect(shown(window)).toEqual(['player8_view']);
});

test('the zone and the group that the player has chosen stay when a link comes back', async () => {
  const window = await open(Status.Top32, 130);
  await seat();
  // Leaves the zone that was opened first, and the tap below moves one group on from the player's
  // own. Both choices must survive the status and the new login.
  tap(window.find('zones/low')!);
  await seat();
  const [bracket] = window.find('displays')!.children;
  tap(bracket.find('right_zone')!);
  server.requests.length = 0;
  begin(Status.Top32, 131);
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  // type1 carries the zone of the request, so it shows that the chosen one is asked for again.
  const [{ type1 }] = server.sent(Protocol.C_2_S_COMPETITION_GET_32FIGHT_PAIR);
  await seat();
  expect([type1, textAt(bracket, 'zone_bg/zone')]).toEqual([CompetitionZone.LOW, '朱雀组']);
  // One more step leads to the next group, which shows that the position was kept and not just the
  // label.
  tap(bracket.find('right_zone')!);
  expect(textAt(bracket, 'zone_bg/zone')).toBe('玄武组');
});

test('the page of the battles stays when they are told again, and another list begins anew', async () => {
  const { node } = await openView(ViewModule.COMPETITION_BATTLE_RECORD_VIEW);
  const records = Array.from({ length: 12 }, () => new BattleRecord());
  // The records come from the mocked getter, so the end message merely tells the view to read
  // them.
  vi.spyOn(Competition.instance.msg, 'battleRecords', 'get').mockReturnValue(records);
  const tell = () => server.answer(Protocol.S_2_C_COMPETITION_BATTLE_RECORD_END, {});
  tell();
  tap(node.find('bg/right_page')!);
  // The same list told again keeps page 2 of the 3 that twelve records fill.
  tell();
  expect(textAt(node, 'bg/page')).toBe('2/3');
  // Another list starts at page 1. The mock returns the same records for it, so the number of
  // pages stays 3.
  tap(node.find('bg/toggleContainer/round')!);
  tell();
  expect(textAt(node, 'bg/page')).toBe('1/3');
});
