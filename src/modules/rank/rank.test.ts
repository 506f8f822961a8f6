/*
 * Drives the rank window and the list of ways to more power through taps and answers from a fake
 * server, then checks the visible rows and the requests sent. One stage is opened for the whole
 * file, so the tests share its role and server. Most tests open the window with openRanks, which
 * asks for the first page of the LEVEL list, then turn pages or choose lists and feed answers in a
 * chosen order. The expected places 9 and 17 as first rows mean that RANKS_ON_PAGE is 8, so a
 * default server page of 16 players fills two visible pages.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { RankTypeEnum } from '@/core/enum/RankEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_RankPowerProgress, RankInfo } from '@/network/protocol/ProtocolRank';
import { RANKS_ON_PAGE } from '@/rules/ranks';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { RankPowerList } from './RankPowerList';

const { ATTACK, LEVEL, POWER, LEGION, CONTRIBUTION } = RankTypeEnum;

const { role, server } = await openTestStage();

/**
 * Opens the window and hands back helpers that look up rows and labels anew on each call, so they
 * stay usable after a page turn or a change of list.
 */
async function openRanks() {
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_RANK);
  await settle();
  const node = window.node.find(`container/${MOUDLE_TYPE.MODULE_RANK}`)!;
  const rows = () => node.find('rows')!.children;
  const cell = (row: Node, column: number) => {
    const label = row.find(`key_${column}`)!;
    // A hidden label counts as empty, whatever text it still holds. A row without a player thus
    // becomes blanks only, which lines() filters out.
    return label.active ? label.getComponent(Label)!.text : '';
  };
  /** Place, name and value of each row that has somebody. */
  const lines = () =>
    rows()
      .map((row) => [0, 1, 3].map((column) => cell(row, column)).join(' '))
      .filter((line) => line.trim() !== '');
  const choose = (type: RankTypeEnum) => tap(node.find(`lists/btn_${type}`)!);
  const turn = (way: 'pre' | 'next') => tap(node.find(`pages/btn_${way}`)!);
  return { node, rows, lines, choose, turn };
}

/** A server page with players who are called by their places. */
function answerPage(
  rank_type: RankTypeEnum,
  page: number,
  player_total_num: number,
  size = 2 * RANKS_ON_PAGE,
): void {
  // With 17 players and a size of 16, page 1 starts at 0 and holds P1 to P16. Page 2 starts at 16
  // and holds min(16, 1) = 1 player, P17.
  const start = (page - 1) * size;
  const count = Math.min(size, player_total_num - start);
  // The first player of each server page gets the value -1, the next 0, then 1. Tests that expect
  // 0 for P1 or P17 therefore also check that a negative value is shown as 0.
  const rank_info_ary = Array.from({ length: count }, (_, index) =>
    Object.assign(new RankInfo(), {
      player_name: `P${start + index + 1}`,
      country_id: 1,
      attack_value: index - 1,
    }),
  );
  // The answer names the list but not the page, so the window has to match answers to its own
  // requests. Several tests below depend on this.
  server.answer(Protocol.S_2_C_LOAD_RANK_INFO, { rank_type, player_total_num, rank_info_ary });
}

test('pages are turned with half as many requests, and end with the list', async () => {
  const { lines, turn } = await openRanks();
  const pages = () =>
    server.sent(Protocol.C_2_S_LOAD_RANK_INFO).map((request) => Object.values(request!));
  const total = 2 * RANKS_ON_PAGE + 1;
  // Turning before the first answer must do nothing: the list still starts at P1 afterwards and no
  // further request has gone out.
  turn('next');
  answerPage(LEVEL, 1, total);
  expect(lines()[0]).toBe('1 P1 0');
  // Places 9 to 16 came with the first answer, so this turn shows them without a request. The next
  // turn needs place 17 and asks for server page 2.
  turn('next');
  expect(lines()[0]).toMatch(/^9 P9 /);
  turn('next');
  expect(pages()).toEqual([
    [LEVEL, 1],
    [LEVEL, 2],
  ]);
  answerPage(LEVEL, 2, total);
  expect(lines()).toEqual([`${total} P${total} 0`]);
  // Place 17 is the last one, so this turn is ignored. Going back then needs places 9 to 16, which
  // are asked for again as server page 1, the third request.
  turn('next');
  turn('pre');
  expect(pages()).toHaveLength(3);
  answerPage(LEVEL, 1, total);
  expect(lines()[0]).toMatch(/^9 P9 /);
  turn('pre');
  // A turn back from the first page is ignored, which keeps the count at three requests.
  turn('pre');
  expect([pages().length, lines()[0]]).toEqual([3, '1 P1 0']);
});

test.each([5, 20])('all players are listed when the server puts %i on a page', async (size) => {
  const { lines, turn } = await openRanks();
  // 24 players fill three visible pages. With 5 on a server page, places 1 to 8 need two answers;
  // with 20, one answer reaches into the third visible page.
  const total = 3 * RANKS_ON_PAGE;
  const lastAsked = () => server.sent(Protocol.C_2_S_LOAD_RANK_INFO).at(-1);
  const seen: string[] = [];
  for (let page = 1; page <= 3; page++) {
    // Answers until the window asks for nothing more. The record is emptied before each answer, so
    // lastAsked() then finds only a request which that answer has caused.
    for (let asked = lastAsked(); asked; asked = lastAsked()) {
      server.requests.length = 0;
      answerPage(LEVEL, asked.page_id, total, size);
    }
    seen.push(...lines());
    turn('next');
  }
  // Compares place and name only, since the values start again at -1 on each server page. A gap, a
  // repeat or a wrong order at a page border would show up here.
  expect(seen.map((line) => line.split(' ').slice(0, 2).join(' '))).toEqual(
    Array.from({ length: total }, (_, index) => `${index + 1} P${index + 1}`),
  );
});

test('whoever reads a later page stays there when a new day has changed the list', async () => {
  const { lines, turn } = await openRanks();
  const total = 4 * RANKS_ON_PAGE;
  answerPage(LEVEL, 1, total);
  // Two turns lead to the third visible page, places 17 to 24, which lie on server page 2.
  for (const way of ['next', 'next'] as const) {
    turn(way);
  }
  answerPage(LEVEL, 2, total);
  // Forgets the earlier requests, so that the first one found below is the one caused by the new
  // day.
  server.requests.length = 0;
  EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
  clock.tick();
  const [request] = server.sent(Protocol.C_2_S_LOAD_RANK_INFO);
  expect(request).toMatchObject({ page_id: 2 });
  // The renewed list has 31 players instead of 32, yet the reader must still see place 17 first.
  answerPage(LEVEL, 2, total - 1);
  expect(lines()[0]).toMatch(/^17 P17 /);
});

test('of lists that are asked for quickly the last one stays', async () => {
  const { choose, node } = await openRanks();
  for (const type of [POWER, LEVEL]) {
    choose(type);
  }
  // Answers in the order of the requests, so an answer for POWER arrives although LEVEL was chosen
  // last. The heading must end up as that of LEVEL.
  for (const { rank_type } of server.sent(Protocol.C_2_S_LOAD_RANK_INFO)) {
    answerPage(rank_type, 1, 1);
  }
  expect(node.find('titles/value')!.getComponent(Label)!.text).toBe(getText('dialog.rank.lvl'));
});

test('a page that the player has left already is not taken for the one that he looks at', async () => {
  const { lines, turn } = await openRanks();
  const total = 2 * RANKS_ON_PAGE + 1;
  answerPage(LEVEL, 1, total);
  // The third visible page asks for server page 2, and the step back asks for server page 1 before
  // that has been answered.
  for (const way of ['next', 'next', 'pre'] as const) {
    turn(way);
  }
  // This answer belongs to the page already left. Taken for the current one, it would put P17 in
  // the rows where P9 to P16 belong.
  answerPage(LEVEL, 2, total);
  answerPage(LEVEL, 1, total);
  expect(lines()).toHaveLength(RANKS_ON_PAGE);
  expect(lines()[0]).toMatch(/^9 P9 /);
  expect(server.sent(Protocol.C_2_S_LOAD_RANK_INFO)).toHaveLength(3);
});

test('a page that a busy server does not send can be asked for again', async () => {
  const { lines, turn } = await openRanks();
  const total = 2 * RANKS_ON_PAGE + 1;
  answerPage(LEVEL, 1, total);
  for (const way of ['next', 'next'] as const) {
    turn(way);
  }
  // Lets enough time pass for the window to give up waiting for server page 2. Otherwise the next
  // answer could be counted as the lost one.
  clock.run(11);
  for (const way of ['pre', 'next'] as const) {
    turn(way);
  }
  // Both turns have asked anew, first for server page 1 and then for 2, and the answers come in
  // that order. The last visible page holds only place 17.
  answerPage(LEVEL, 1, total);
  answerPage(LEVEL, 2, total);
  expect(lines()).toEqual([`${total} P${total} 0`]);
});

test('each list has its own words, also when answers come late', async () => {
  const { node, lines, choose } = await openRanks();
  const head = () => node.find('titles/value')!.getComponent(Label)!.text;
  choose(POWER);
  // A second tap on the list already chosen sends nothing, so the two requests are the one from
  // opening and one for POWER.
  choose(POWER);
  expect(server.sent(Protocol.C_2_S_LOAD_RANK_INFO)).toHaveLength(2);
  // The late LEVEL answer must not fill the POWER list, which is empty because its own answer has
  // a total of 0.
  answerPage(LEVEL, 1, 1);
  answerPage(POWER, 1, 0);
  // Place 4 has no icon, and the player's own negative value is shown as 0, as in the rows.
  server.answer(Protocol.S_2_C_RANK_SELF_INFO, { value: -5, rank: 4 });
  expect([lines(), head()]).toEqual([[], getText('dialog.rank.zhanli')]);
  expect(node.find('self/rank_item/rank_icon')!.active).toBe(false);
  expect(node.find('self/type_value')!.getComponent(Label)!.text).toBe('0');
  // No request is open any more, so this answer is shown, and it must bring the heading of its own
  // list along.
  answerPage(LEVEL, 1, 1);
  expect(head()).toBe(getText('dialog.rank.lvl'));

  choose(LEGION);
  const legion = { rank: 1, country_id: 2, value: 70, legion_name_len: 9, legion_name: '解烦军' };
  // Rows of the new world lists come in one message and the player's own place in a closing one.
  // The name length counts UTF-8 bytes, 3 for each of the three characters.
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO, { rank_ary: [legion] });
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO_END, { rank: 0, value: 0 });
  expect([lines(), head()]).toEqual([['1 解烦军 70'], getText('newworld.rank.info2')]);
});

test.each<[RankTypeEnum, string | null]>([
  [ATTACK, null],
  [LEVEL, 'A_B'],
  [POWER, 'A_B'],
])('in list %i a tap on a row asks for %s', async (type, player_name) => {
  const { node, rows, choose } = await openRanks();
  choose(type);
  // Country 9 makes the country column fall back to the text for no country, which is checked
  // before the tap.
  const player = Object.assign(new RankInfo(), { player_name: 'A_B', country_id: 9 });
  server.answer(Protocol.S_2_C_LOAD_RANK_INFO, {
    rank_type: type,
    player_total_num: 1,
    rank_info_ary: [player],
  });
  await settle();
  expect(rows()[0].find('key_2')!.getComponent(Label)!.text).toBe(getText('world.nocityfeature'));
  tap(rows()[0]);
  // The ATTACK list must send nothing on a tap, while the others send the name unchanged,
  // underscore included.
  expect(server.sent(Protocol.C_2_S_FOLLOWER_INFO)).toEqual(player_name ? [{ player_name }] : []);
  const card = { lvl: 9, honor: 0, corpsName: '', world_area_id: 29, img_type: 0, img_id: 0 };
  const pop = node.find('pop/rank_pop_ui')!;
  // A card for another name must not open the popup. The card for A_B opens it only where the tap
  // has asked for it.
  server.answer(Protocol.S_2_C_FOLLOWER_INFO, { ...card, player_name: 'somebody else' });
  expect(pop.active).toBe(false);
  server.answer(Protocol.S_2_C_FOLLOWER_INFO, { ...card, player_name: 'A_B' });
  expect(pop.active).toBe(player_name !== null);
});

test('players of the new world are asked for by their exact account', async () => {
  const { rows, choose } = await openRanks();
  choose(CONTRIBUTION);
  // The largest integer that a number holds exactly. An account cut to 32 bits on its way through
  // the row would fail the comparison.
  const acc_id = 2 ** 53 - 1;
  const player = { acc_id, rank: 1, country_id: 1, value: 5, name: '甲', server_id: 's_7' };
  const lengths = { name_len: 3, server_id_len: 3, server_name_len: 0, server_name: '' };
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO, {
    rank_ary: [{ ...player, ...lengths }],
  });
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END, { rank: 1, value: 5 });
  await settle();
  tap(rows()[0]);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO)).toEqual([
    { acc_id, server_id: 's_7' },
  ]);
});

test.each([
  [19, { trans_soldier_total: 0, medal_level_total: 0, general_eq_attr_ex_total: 0 }],
  [39, { trans_soldier_total: 1, medal_level_total: 0, general_eq_attr_ex_total: 0 }],
  [40, { trans_soldier_total: 2, medal_level_total: 6, general_eq_attr_ex_total: 0 }],
  [110, { trans_soldier_total: 3, medal_level_total: 6, general_eq_attr_ex_total: 1000 }],
  [240, { trans_soldier_total: 4, medal_level_total: 8, general_eq_attr_ex_total: 7500 }],
])('at level %i nobody can have done more than this', (level, most) => {
  // The maxima depend on the role's level, so the getter is replaced before they are read.
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  const { MAX_TRANS_TIMES, SINGLE_MEDAL_MAX_LEVEL } = CommonConfig;
  // The table gives counts, which are multiplied here by the limits from CommonConfig. At level 40
  // that is 2 * MAX_TRANS_TIMES and 6 * SINGLE_MEDAL_MAX_LEVEL, while the equipment total is
  // compared as it stands.
  expect(RankPowerList.instance().getMaxValue()).toMatchObject({
    ...most,
    trans_soldier_total: most.trans_soldier_total * MAX_TRANS_TIMES,
    medal_level_total: most.medal_level_total * SINGLE_MEDAL_MAX_LEVEL,
  });
});

test('each way to more power is open at its level', () => {
  const { mainCityDialogConfig } = StaticData.instance;
  const closed = RankPowerList.instance()
    .getRankList()
    .filter(({ module, openLevel }) => {
      // Entries whose module is not a number are passed over. Comparing the leftovers with an
      // empty list makes a failure show the entries concerned.
      return typeof module === 'number' && !mainCityDialogConfig.checkLevel(module, openLevel);
    });
  expect(closed).toEqual([]);
});

test('the most neglected way to more power comes first', async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(20);
  const { node } = await openView(ViewModule.RANK_POWER_VIEW);
  // Starts from the defaults of the message and sets several totals far beyond reach, so that the
  // general levels, at 29, are the way furthest behind.
  server.answer(Protocol.S_2_C_RANK_POWER_PROGRESS, {
    ...new Protocol_S2C_RankPowerProgress(),
    general_num_total: 5,
    general_level_total: 29,
    equip_level_total: 1e6,
    tech_level_total: 1e6,
    control_soldier_total: 1e6,
    trans_soldier_total: 5,
  });
  await settle();
  const rows = node.find('board/list/view/content')!.children;
  expect(rows[0].find('title')!.getComponent(Label)!.text).toBe(getText('power.up.text1'));
  expect(rows[0].find('rate')!.getComponent(Label)!.text).toBe(getText('power.up.rate', 29));
  expect(rows.length).toBeGreaterThan(3);
});
