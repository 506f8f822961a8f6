/*
 * Plays the server's part for the ranking, reward and season windows, and compares the texts and
 * states they show. All tests share one stage with its role, server and toasts, so what a test
 * counts has to be emptied first. The `tell` functions send answers, and the `open` functions
 * return helpers that read the window anew at each call. A test therefore opens a window, sends
 * data, taps, and looks again.
 */
import { findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { COUNTRY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarLegionRank,
  NationalWarPlayerRank,
} from '@/network/protocol/ProtocolNewWorldWar';
import { StaticData } from '@/static_data/StaticData';
import { RANK_TAB } from './NewWorldRankUI';

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  // Timers such as `setTimeout` stay real; only the time of day and `performance` are faked, so a
  // test can move the date itself.
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  Object.assign(role, { countryId: COUNTRY_TYPE.SHU });
  toasts.length = 0;
});

const textOf = (root: Node, path: string) => findDeep(root, path)!.getComponent(Label)!.text;
const inOrder = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

// The rankings

const OWN = { rank: 0, integral: 0, rank_max: 0, legion_id: 11, legion_name: '荆襄义军' };

/**
 * Better ranks have more points: 999 for the first, 998 for the second. The countries take turns,
 * with ids from 1 to 3, since 0 would mark a row for nobody.
 */
const player = (rank: number) => ({
  ...new NationalWarPlayerRank(),
  ...{ acc_id: rank, rank, country_id: 1 + (rank % 3), integral: 1000 - rank, legion_id: 11 },
  ...{ name: `主公${rank}`, server_id: 's1', legion_name: '荆襄义军' },
});

/** Sends the ranking in two parts. */
function tellPlayers(rows: ReturnType<typeof player>[], own: object = {}): void {
  // Of 7 rows, 4 go into the first part and 3 into the second; without rows, both parts are empty.
  const half = Math.ceil(rows.length / 2);
  for (const player_rank_ary of [rows.slice(0, half), rows.slice(half)]) {
    server.answer(Protocol.S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_BEGIN, { player_rank_ary });
  }
  // `own` comes last, so a test names only the fields that differ from `OWN`.
  const end = { ...OWN, integral_ary: [], ...own };
  server.answer(Protocol.S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END, end);
}

function tellLegions(count: number): void {
  const legion_rank_ary = inOrder(count).map((rank) => ({
    ...new NationalWarLegionRank(),
    ...{ rank, country_id: 1, integral: 9000 - rank, legion_id: 10 + rank },
    legion_name: `军团${rank}`,
  }));
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_BEGIN, { legion_rank_ary });
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_END, {});
}

/** Opens the window, and returns its visible ranks and page number. */
async function openRanks(tab?: RANK_TAB) {
  // Without a tab no argument is passed at all, and the window chooses the tab itself.
  const { node } = await openView(ViewModule.NEW_WORLD_RANK_VIEW, ...(tab ? [tab] : []));
  // Searched at each call, because the panel changes with the tab.
  const panel = () => findDeep(node, 'legion_panal') ?? findDeep(node, 'personal_panal')!;
  const look = () => {
    const rows = panel()
      .find('list')!
      .children.map((row) => textOf(row, 'lb_num'));
    // For example, '13 | 3/3' is a single row of rank 13 on the last of three pages.
    return `${rows} | ${textOf(panel(), 'page_num')}`;
  };
  const press = (name: string) => {
    // A button in the current panel goes before one elsewhere in the window.
    tap(findDeep(panel(), name) ?? findDeep(node, name)!);
    return look();
  };
  return { node, panel, look, press };
}

// A page holds six rows, and the number of pages is the count divided by six, rounded down, plus
// one: 5 players give 1, 6 give 2 with an empty last page, and 13 give 3.
test.each([
  [0, ' | 1/1', ' | 1/1'],
  [5, '1,2,3,4,5 | 1/1', '1,2,3,4,5 | 1/1'],
  [6, '1,2,3,4,5,6 | 1/2', ' | 2/2'],
  [13, '1,2,3,4,5,6 | 1/3', '13 | 3/3'],
])('%i players fill their pages', async (count, first, last) => {
  const { press, look } = await openRanks(RANK_TAB.PRESONAL);
  expect(look()).toBe(' | 1/1');
  tellPlayers(inOrder(count).map(player));
  expect(look()).toBe(first);
  press('btn_next');
  // Together with the press before, these are three; 13 players need only two to reach page 3, so
  // the last one must change nothing.
  expect([press('btn_next'), press('btn_next')]).toEqual([last, last]);
});

// 15 legions fill three pages but 7 players only two, so page 3 becomes '3/2' without rows after
// the change of tab. From there the way on is closed, and the way back leads to page 2.
test('the tabs share their page, which may lie behind the end', async () => {
  const { press, look } = await openRanks();
  tellLegions(15);
  tellPlayers(inOrder(7).map(player));
  press('btn_next');
  expect(press('btn_next')).toBe('15 | 3/3');
  expect(press(RANK_TAB.PRESONAL)).toBe(' | 3/2');
  expect([press('btn_next'), press('btn_pre')]).toEqual([' | 3/2', '7 | 2/2']);
  // The first parts are lost, and the server sends all again.
  tellPlayers(inOrder(7).map(player));
  // Had the second ranking been added to the first, 14 rows would make three pages.
  expect(look()).toBe('7 | 2/2');
});

test('whoever asks for the other tab of an open window gets it', async () => {
  const { panel } = await openRanks();
  expect(panel().name).toBe('legion_panal');
  // The result is ignored on purpose: `panel` from the first call must see the new tab.
  await openRanks(RANK_TAB.PRESONAL);
  expect(panel().name).toBe('personal_panal');
});

// Ten rows are sent and nine remain. Rank 8 lacks only a legion and stays, while rank 10 has
// neither country nor name and is left out.
test('players without a legion are listed, rows for nobody are not, and medals are for the first three', async () => {
  const { panel, look, press } = await openRanks(RANK_TAB.PRESONAL);
  const alone = { ...player(8), legion_id: 0, legion_name: '' };
  const nobody = { ...player(10), country_id: 0, name: '' };
  tellPlayers([...inOrder(7).map(player), alone, player(9), nobody]);
  const medals = () =>
    panel()
      .find('list')!
      .children.map((row) => row.children.filter(({ name, active }) => /_63_/.test(name) && active))
      .map(([medal]) => medal?.name.at(-1) ?? '-');
  expect(medals()).toEqual(['1', '2', '3', '-', '-', '-']);
  expect(press('btn_next')).toBe('7,8,9 | 2/2');
  expect([look(), medals()]).toEqual(['7,8,9 | 2/2', ['-', '-', '-']]);
});

// In the last case, third place has 997 points and fourth 996, so 997 - 996 + 1 = 2 are needed to
// pass. The `integral` of 0 from `OWN` would leave 998.
test.each([
  [{ rank: 0 }, '-', '攻城杀敌皆有积分，上榜不迟'],
  [{ rank: 0, legion_id: 0, legion_name: '' }, '-', '加入军团，战功方能上榜'],
  [{ rank: 1 }, '1', '高居榜首，小心脚踝'],
  [{ rank: 4 }, '4', '再得2积分，可至第3名'],
])('whoever stands at %j reads what he needs', async (own, place, goal) => {
  const { panel } = await openRanks(RANK_TAB.PRESONAL);
  tellPlayers(inOrder(5).map(player), own);
  // Searched inside the player's own row, since the rows of the list have an `lb_num` too.
  expect(textOf(panel().find('my_rank_bg')!, 'lb_num')).toBe(place);
  expect(textOf(panel(), 'goal')).toBe(goal);
});

// Rewards

async function openRewards(own: object) {
  const { node } = await openView(ViewModule.NEW_WORLD_RANK_REWARD_VIEW);
  // No players are needed here; the end message alone carries the player's rank, points and
  // claimed rewards.
  tellPlayers([], own);
  clock.run(0.5);
  const rowsOf = (panel: string) => node.find(`board/${panel}/svg/view/content`)!.children;
  const look = () =>
    rowsOf('score_panal').map((row) => {
      // An active button means a reached reward, which waits for the server while the button is
      // disabled. Without the button, `d1102` tells an unreached reward from a claimed one.
      const { interactable, node: button } = row.find('btn_get_reward')!.getComponent(Button)!;
      if (button.active) {
        return interactable ? 'claim' : 'waits';
      }
      return row.find('d1102')!.active ? 'unreached' : 'claimed';
    });
  return { node, look, rowsOf };
}

test('scores are rewarded once they are exceeded, in any order, and each only once', async () => {
  const own = { rank: 30, rank_max: 60, integral: 1000 };
  const { node, look, rowsOf } = await openRewards({ ...own, integral_ary: [500] });
  tap(findDeep(node, 'btn_score')!);
  clock.run(0.5);
  // 1000 points exceed only the first two of the seven scores.
  const unreached = inOrder(5).map(() => 'unreached');
  expect(look()).toEqual(['claim', 'claimed', ...unreached]);

  const button = findDeep(rowsOf('score_panal')[0], 'btn_get_reward')!;
  tap(button);
  expect(look()[0]).toBe('waits');
  server.answer(Protocol.S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD, { result: 0, integral: 100 });
  const [{ Reward }] = StaticData.instance.redLandBattleRewards.getScores();
  const item = Reward.findIndex(({ costType }) => costType === Kind.EQUIPMENT);
  // Each good has a toast at its index in the table, and the message of success follows them;
  // equipment counts as one piece.
  expect(toasts[item]).toMatch(/\*1$/);
  expect(toasts.slice(Reward.length)).toEqual(['领取成功']);
  // The row turns to claimed with this message, whose list now contains 100.
  tellPlayers([], { ...own, integral_ary: [100, 500] });
  expect(look()).toEqual(['claimed', 'claimed', ...unreached]);
});

test('a reward that has been claimed elsewhere is refused, and its row tells so', async () => {
  const { node, look, rowsOf } = await openRewards({ integral: 101 });
  tap(findDeep(node, 'btn_score')!);
  clock.run(0.5);
  tap(findDeep(rowsOf('score_panal')[0], 'btn_get_reward')!);
  // Drops the claim itself, so that only requests caused by the refusal are compared.
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD, { result: 1, integral: 100 });
  expect(toasts).toEqual(['未能领取，请稍后再试']);
  expect(server.requests.map(([id]) => id)).toEqual([
    Number(Protocol.C_2_S_NEWWORLD_PERSONAL_INTEGRAL_RANK),
  ]);
  tellPlayers([], { integral: 101, integral_ary: [100] });
  expect(look()[0]).toBe('claimed');
});

// Rank 12 of 110 has to climb to 10 for a better reward, hence 2 places. The first has nothing
// above him, and rank 0 is marked in the last row without a hint.
test.each([
  [0, 60, 'last', ''],
  [1, 60, '1', ''],
  [2, 60, '2', '再进1名'],
  [8, 60, '8', '再进1名'],
  [12, 110, '0%-5%', '再进2名'],
])(
  'place %i of %i is marked, and the way to the next rewards',
  async (rank, rank_max, range, ahead) => {
    const { rowsOf } = await openRewards({ rank, rank_max });
    const rows = rowsOf('rank_panal');
    const own = rows.findIndex((row) => row.find('a1410')!.active);
    expect(rows.filter((row) => row.find('a1410')!.active).length).toBe(1);
    expect(own === rows.length - 1 ? 'last' : textOf(rows[own], 'lb_num')).toBe(range);
    // Joining all rows also proves that no second row shows a hint.
    expect(rows.map((row) => textOf(row, 'ahead')).join('')).toBe(ahead);
  },
);

// The season

const BELL = new Date(2027, 0, 5, 21, 0).getTime() / 1000;
/**
 * Whole seconds, the unit of the times in the messages.
 */
const now = () => Math.floor(KeepAlive.instance.serverUTCTime);
const tellTimes = (season_end_time: number, war_start_time: number) =>
  server.answer(Protocol.S_2_C_NEWWORLD_TIME_REFRESH, {
    ...{ season_start_time: 0, season_end_time, war_start_time, season_name: '赤壁东风' },
  });
const tellCities = (info: object) =>
  server.answer(Protocol.S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, {
    ...{ l_num: 3, s_num: 8, p_num: 2, is_draw: 0, war_end_time: BELL, ...info },
  });

test('the season tells its wars and pays its taxes, until it ends while one looks', async () => {
  // The war has begun a second ago, and the season lasts another minute.
  tellTimes(now() + 60, now() - 1);
  const { node } = await openView(ViewModule.NEW_WORLD_REWARD_POP_VIEW);
  const button = findDeep(node, 'btnSure')!.getComponent(Button)!;
  const season = findDeep(node, 'rt')!.getComponent(RichText)!;
  tellCities({});
  expect(
    ['count0', 'count1', 'count2', 'time0', 'time1'].map((name) => textOf(node, name)),
  ).toEqual(['x 3', 'x 8', 'x 2', '01月05日9:05~21:00', '待定']);
  expect(season.text).toMatch(/\d日\d+时\d+分/);

  // With `is_draw` 0 the payment has failed and the button stays usable; with 1 it is done, and
  // the button is disabled for good measure of a single payment.
  tap(button.node);
  server.answer(Protocol.S_2_C_NEWWORLD_GET_CITY_REWARD, { is_draw: 0, gold: 0 });
  expect(button.interactable).toBe(true);
  server.answer(Protocol.S_2_C_NEWWORLD_GET_CITY_REWARD, { is_draw: 1, gold: 42 });
  expect([toasts, button.interactable, textOf(button.node, 'label')]).toEqual([
    ['未能领取，请稍后再试', '已领取黄金×42'],
    false,
    '已领取',
  ]);

  toasts.length = 0;
  // 61 seconds lead past the end that was set 60 seconds ahead.
  vi.setSystemTime(Date.now() + 61_000);
  tellTimes(now(), now());
  expect(season.text).toContain('待定');
  // An end time of 0 means that there is no war, so its report cannot be opened. `is_draw` is 0
  // again, so the tap below is not stopped by the earlier payment.
  tellCities({ war_end_time: 0 });
  expect([node.find('board/btnCheck')!.active, textOf(node, 'time0')]).toEqual([false, '无']);
  await settle();
  clock.run(0.5);
  server.requests.length = 0;
  tap(button.node);
  expect([toasts, server.requests]).toEqual([['本赛季已经落幕，且待来年春风'], []]);
});
