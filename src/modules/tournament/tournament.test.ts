/*
 * Plays the tournament's screens against a test server: a test sends answers, taps nodes, moves
 * the clock and then compares texts, toasts and requests. All tests share one stage, so each
 * begins with a new view, a fixed time and emptied records. The helpers send typical answers,
 * which a test changes only where it matters.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  ProtocolTournamentLoadRankPlayer,
  ProtocolTournamentLogs,
  ProtocolTournamentTournamentPlayer,
} from '@/network/protocol/ProtocolTournament';
import { creditCap, untilMonday } from '@/rules/tournament';
import { getText } from '@/utils/getText';
import { TournamentBattleItemView } from './TournamentBattleItemView';
import { TournamentDrawRewardItemView } from './TournamentDrawRewardItemView';
import { TournamentRankRowView } from './TournamentRankRowView';

const { DAY } = CommonConfig;
/** A Sunday, one minute before midnight. */
const NOW = new Date(2027, 0, 3, 23, 59, 0);
const SECONDS = NOW.getTime() / 1000;

const { role, server, toasts } = await openTestStage();
let view: Node;

beforeEach(async () => {
  vi.setSystemTime(NOW);
  vi.spyOn(role, 'level', 'get').mockReturnValue(60);
  // Makes the player the attacker in fight(), whose first side has account 1.
  role.accId = 1;
  view = (await openView(ViewModule.TOURNAMENT_VIEW)).node;
  // Emptied after the view has opened, so that requests sent on opening don't count. The arrays
  // are shortened in place because the stage goes on writing to the same ones.
  server.requests.length = 0;
  toasts.length = 0;
});

/**
 * By default the tournament starts exactly one day from now, the earliest start at which a match
 * is allowed. The clock then runs on for a second, because the view fills itself in steps.
 */
const load = (values = {}) => {
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD, {
    start_time: SECONDS + DAY,
    end_time: SECONDS + 60,
    rank: 12,
    cur_integral: 200,
    max_integral: 520,
    cur_credit: 30,
    battle_num: 0,
    win_num: 0,
    draw_index: [],
    ...values,
  });
  clock.run(1, 0.1);
};
const textAt = (path: string, node = view) => node.find(path)!.getComponent(Label)!.text;
const isReady = () => view.find('match/start')!.getComponent(Button)!.interactable;
const isLit = () =>
  view.find('buttons/reward')!.children.some(({ name, active }) => name === 'glow' && active);
const matches = () => server.sent(Protocol.C_2_S_TOURNAMENT_ENTER_MATCH).length;

/**
 * The rank equals the account number, so the rank on the screen tells whose side it was taken
 * from.
 */
const somebody = (acc_id: number, name: string) =>
  Object.assign(new ProtocolTournamentTournamentPlayer(), { acc_id, name, rank: acc_id });
const fight = (ret = 0) =>
  server.answer(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT, {
    ret,
    atk_player: somebody(1, '刘备'),
    def_player: somebody(9, '曹操'),
    report_id: 'report',
    report_address: 'there',
  });
const logOf = (name: string, timestamp: number) => {
  const battle_ret = BattleResultEnum.WIN;
  return Object.assign(new ProtocolTournamentLogs(), { name, timestamp, battle_ret });
};
const logs = () =>
  view
    .getComponentsInChildren(TournamentBattleItemView)
    .map(({ node }) => node.find('row_2')!.getComponent(RichText)!.text);

test('the state of a player fills the screen; credits are capped by grade and level', () => {
  expect(isReady()).toBe(false);
  // There is no state yet, so this tap must do nothing and must not throw.
  tap(view.find('buttons/reward')!);
  load();
  expect(isReady()).toBe(true);
  expect(textAt('left/integral')).toBe('200');
  expect(textAt('left/next_name')).toBe('校尉');
  expect(textAt('report/up_limit')).toBe(`30/${creditCap(3, 60)}`);
  // The end lies 60 seconds ahead, which is one minute and no hours or days.
  expect(textAt('left/grade_time')).toBe('0天0时1分');
  expect(creditCap(100, 60)).toBe(2000);
});

// The last minute of Sunday leaves 60 seconds. Half a minute into Monday nearly the whole week
// counts again, and from Friday noon it is half a day plus Saturday and Sunday.
test.each([
  [new Date(2027, 0, 3, 23, 59, 0), 60],
  [new Date(2027, 0, 4, 0, 0, 30), 7 * DAY - 30],
  [new Date(2027, 0, 8, 12, 0, 0), 2.5 * DAY],
])('from %s it is %i seconds to Monday', (moment, seconds) => {
  expect(untilMonday(moment)).toBe(seconds);
});

test('matches begin a day before the tournament', () => {
  // Two seconds more than a day ahead is too early: a toast appears and no request is sent.
  load({ start_time: SECONDS + DAY + 2 });
  tap(view.find('match/start')!);
  expect([matches(), toasts]).toEqual([0, ['比武大会尚未开始']]);
  load({ start_time: SECONDS + DAY });
  tap(view.find('match/start')!);
  // The first tap has disabled the button, so the second must not send another request.
  tap(view.find('match/start')!);
  expect([matches(), isReady()]).toEqual([1, false]);
});

test('a match is announced, then fought; how it has ended is told afterwards', async () => {
  // Replaced by an empty function, so only the call and its arguments are checked and no battle
  // opens.
  const showBattle = vi.spyOn(role.battle, 'showBattle').mockImplementation(() => {});
  load();
  tap(view.find('match/start')!);
  fight();
  const battles = [logOf('曹操', 5), logOf('', 0), logOf('孙权', 9)];
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_LOG, { battles, report_address: '' });
  // The logs have arrived but would give away the result, so they must not be listed yet.
  expect(logs()).toEqual([]);
  await settle();
  // Steps of 0.02 seconds are shorter than one frame of the announcing effects, which run at 40
  // frames a second. The two seconds take both effects to their end, but not the panel that
  // follows.
  clock.run(2, 0.02);
  expect(view.find('match_success_ui')!.active).toBe(true);
  expect(textAt('match_success_ui/container/bg/right_name')).toBe('曹操');
  expect(showBattle).not.toHaveBeenCalled();
  clock.run(4, 0.02);
  expect(showBattle).toHaveBeenCalledWith('report', 'there');
  expect([isReady(), view.find('match_success_ui')!.active]).toEqual([true, false]);
  // Sorted by time, the log stamped 9 stands before the one stamped 5.
  expect(logs().map((text) => text.slice(0, 2))).toEqual(['孙权', '曹操']);
  // The state said 12 and the opponent has 9, so 1 can only come from the player's own side of the
  // result.
  expect(textAt('left/rank')).toBe('1');
});

test('former matches are listed also when the server tells them before all else', () => {
  const battles = [logOf('曹操', 5)];
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_LOG, { battles, report_address: '' });
  // The button is enabled only here, which releases the logs that came before.
  load();
  expect(logs()).toHaveLength(1);
});

test.each([
  ['of the match', () => fight(2)],
  ['by calling it off', () => server.answer(Protocol.S_2_C_TOURNAMENT_CANCEL_MATCH, { ret: 0 })],
  [
    'before it',
    () => server.answer(Protocol.S_2_C_TOURNAMENT_ENTER_MATCH, { ret: 1, formation_id: 0 }),
  ],
])('a refusal %s lets the player try again', (_when, refuse) => {
  load();
  tap(view.find('match/start')!);
  refuse();
  // Exactly one toast is expected, whichever way the refusal came.
  expect([isReady(), toasts]).toEqual([true, [getText('tournament.match.refused')]]);
});

test('what a match has brought counts at once, also before the state is known', () => {
  const notice = { cur_integral: 210, cur_credit: 70, battle_num: 1, win_num: 0 };
  // Sent before any state: the credit must reach the role and the logs must be asked for all the
  // same.
  server.answer(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, notice);
  expect([role.credit, server.sent(Protocol.C_2_S_TOURNAMENT_LOAD_LOG).length]).toEqual([70, 1]);
  // With 199 points and no match fought there is nothing to draw.
  load({ cur_integral: 199 });
  expect(isLit()).toBe(false);
  // No match counts here either, so the light comes from the 210 points alone.
  server.answer(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, { ...notice, battle_num: 0 });
  expect(isLit()).toBe(true);
  // The reward for the points is now marked as drawn, and the light goes out.
  server.answer(Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO, { draw_index: [199] });
  expect(isLit()).toBe(false);
  // This notice counts one match, so now a reward for matches lights the button.
  server.answer(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, notice);
  expect(isLit()).toBe(true);
});

test('a new day brings new rewards for matches', () => {
  server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season: 1 });
  clock.tick();
  // The records were emptied after opening, so the single request stems from the new day.
  expect(server.sent(Protocol.C_2_S_TOURNAMENT_LOAD)).toHaveLength(1);
});

test('the open reward window counts a match that ends', () => {
  load();
  tap(view.find('buttons/reward')!);
  // Looks the rows up afresh each time, as the window may have rearranged them after the notice.
  const first = () => {
    clock.run(0.5, 0.1);
    const [row] = view.getComponentsInChildren(TournamentDrawRewardItemView);
    return row.node.find('btns/get')!.active;
  };
  expect(first()).toBe(false);
  const notice = { cur_integral: 210, cur_credit: 70, battle_num: 1, win_num: 0 };
  server.answer(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, notice);
  expect(first()).toBe(true);
});

test('rewards are drawn once: what is drawn goes to the end, and the light goes out', async () => {
  load({ battle_num: 1, draw_index: [2] });
  tap(view.find('buttons/reward')!);
  clock.run(0.5, 0.1);
  const window = view.find('tournament_reward_ui')!;
  const rows = () => window.getComponentsInChildren(TournamentDrawRewardItemView);
  const stateOf = (index: number) =>
    ['get', 'got', 'uncompleted'].filter((name) => rows()[index].node.find(`btns/${name}`)!.active);
  // One match has been fought: reward 1 can be drawn, the next is not reached, and reward 2,
  // already drawn, stands last.
  expect([stateOf(0), stateOf(1), stateOf(rows().length - 1)]).toEqual([
    ['get'],
    ['uncompleted'],
    ['got'],
  ]);
  const where = rows()[1];
  tap(rows()[0].node.find('btns/get')!);
  expect(server.sent(Protocol.C_2_S_TOURNAMENT_DRAW_REWARD)).toEqual([{ ident: 1 }]);
  // Ident 0 stands for a refusal: the row can still be drawn, and a toast says so.
  server.answer(Protocol.S_2_C_TOURNAMENT_DRAW_REWARD, { ident: 0 });
  clock.run(0.5, 0.1);
  const refused = '未能领取，请再看一眼战绩';
  expect([stateOf(0), toasts]).toEqual([['get'], [refused]]);
  tap(rows()[0].node.find('btns/get')!);
  // The whole state comes instead of an answer and still lacks reward 1, which counts as a second
  // refusal.
  load({ battle_num: 1, draw_index: [2] });
  clock.run(0.5, 0.1);
  expect(toasts).toEqual([refused, refused]);
  server.answer(Protocol.S_2_C_TOURNAMENT_DRAW_REWARD, { ident: 1 });
  clock.run(0.5, 0.1);
  // Reward 1 is now drawn too and is sorted before reward 2, so it is the last row but one.
  expect(stateOf(rows().length - 2)).toEqual(['got']);
  // The player goes on reading where he was.
  expect(rows()[0]).toBe(where);

  tap(window.find('container/buttons/integral')!);
  clock.run(0.5, 0.1);
  tap(rows()[2].node.find('btns/get')!);
  expect(server.sent(Protocol.C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD)).toEqual([{ integral: 899 }]);

  tap(window.find('container/buttons/rank')!);
  clock.run(1.2, 0.1);
  expect(rows()[0].node.find('title_2/num')!.getComponent(Label)!.text).toBe('1');
  expect(window.find('container/body/time')!.getComponent(RichText)!.text).toContain('后结算');
});

test('a ranking marks the player, and nobody of another server who has the same number', async () => {
  vi.spyOn(PeerList.get(), 'serverId', 'get').mockReturnValue('1');
  const { node } = await openView(ViewModule.TOURNAMENT_RANK_VIEW);
  // Both entries have the player's number, but only the second has his server, so only the second
  // row may be marked.
  const players = ['2', '1'].map((server_id) => ({
    ...new ProtocolTournamentLoadRankPlayer(),
    id: role.accId,
    server_id,
  }));
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_RANK, { count: 2, players });
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_RANK_END, { my_rank: 2, my_force: 5 });
  clock.run(1, 0.02);
  const rows = node.getComponentsInChildren(TournamentRankRowView);
  expect(rows.map((row) => row.node.find('own')?.active)).toEqual([false, true]);
});

test('a ranking in pages counts only who is in them', async () => {
  const { node } = await openView(ViewModule.TOURNAMENT_RANK_VIEW);
  const players = Array.from({ length: 10 }, () => new ProtocolTournamentLoadRankPlayer());
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_RANK_BEGIN, {});
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_RANK, { count: 10, players });
  // The page carries ten entries but a count of 3, so only three of them count: 10 + 3 = 13 rows.
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_RANK, { count: 3, players });
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD_RANK_END, { my_rank: 4, my_force: 5 });
  clock.run(1, 0.02);
  expect(node.getComponentsInChildren(TournamentRankRowView)).toHaveLength(13);
});
