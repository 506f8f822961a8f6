/*
 * Runs the levy tab on a test stage against a server whose answers are given by hand. Before each
 * test the tab is opened and supplied with an area and the figures below, then the recorded
 * requests and toasts are emptied. The tests press buttons or send answers and compare texts,
 * requests and toasts. Stage and role are shared by all tests, so money and gold are set anew each
 * time.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LoadCollectionInfo } from '@/network/protocol/ProtocolCollection';
import { Protocol_S2C_WorldAreaInfo } from '@/network/protocol/ProtocolWorld';
import { silverOfLevy } from '@/rules/levy';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';

/** A levy of 2203 silver, and a bribe of silver and gold among the events. */
const FIGURES = {
  ...new Protocol_S2C_LoadCollectionInfo(),
  popularity: 100,
  residentLevelNum: 20,
  collectionTechLevel: 10,
  accountLevel: 10,
  development: 100,
  prosperity: 700,
  perDayCollectionTotalNum: 10,
  perDayCollectionNum: 3,
  forceCollectionNeedCoin: 20,
  eventId: [2, 1],
};
const SILVER = 2203;

const { role, server, toasts } = await openTestStage();
// The yield and the silver of events depend on the level, so it is fixed for the expected numbers.
vi.spyOn(role, 'level', 'get').mockReturnValue(50);
let page: Node;

beforeEach(async () => {
  // The gold is exactly the price of a forced levy.
  Object.assign(role, { money: 0, gold: 20 });
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_LEVY);
  const area = { ...new Protocol_S2C_WorldAreaInfo(), dev_val: [0, 0, 0] };
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, area);
  tell();
  page = node.find(`container/${MOUDLE_TYPE.MOUDLE_LEVY}`)!;
  // Opening the tab sends requests of its own; the tests count only what follows.
  server.requests.length = 0;
  toasts.length = 0;
});

/**
 * Sends a full set of figures, with single ones replaced where a test needs it.
 */
const tell = (figures: Partial<typeof FIGURES> = {}) =>
  server.answer(Protocol.S_2_C_LOAD_COLLECTION_INFO, { ...FIGURES, ...figures });
const textAt = (path: string) => page.find(path)?.getComponent(Label)?.text;
const press = (button: string) => tap(page.find(button)!);
const COLLECT = 'right_top_bg/btn_collect';
const FORCE = 'right_top_bg/btn_force_collect';
/**
 * The request for fresh figures, as it is recorded without a body.
 */
const reload = [Protocol.C_2_S_LOAD_COLLECTION_INFO, undefined];

test.each([
  ['a levy', {}, 0, SILVER],
  ['a week of growth', {}, 3000, 2206],
  ['a bonus of the lord', { collectMasterAdd: 0.5 }, 0, 2204],
])('%s brings its silver', (_, figures, weekProsperity, silver) => {
  expect(silverOfLevy(50, { ...FIGURES, ...figures }, weekProsperity)).toBe(silver);
});

test('the city shows what it has, what it yields, and who has come', () => {
  const rows = page.find('left_bg/info_list')!.children;
  // In the order of the view's rows; the 0 is the coinage level, which FIGURES leaves at its
  // default.
  expect(rows.map((row) => row.find('value')!.getComponent(Label)!.text).join()).toBe(
    '100,20,100,10,10,0,700',
  );
  expect(textAt('right_top_bg/collect_money/value')).toBe(withCommas(SILVER));
  expect(textAt('right_top_bg/collect_num/value')).toBe('7/10');
  // The prosperity of another area must not count. The figures are sent again because only then is
  // the yield recomputed and a wrongly stored value would show.
  const elsewhere = { ...new Protocol_S2C_WorldAreaInfo(), dev_val: [0, 0, 0], world_area_id: 33 };
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { ...elsewhere, week_prosperity: 30_000 });
  tell();
  expect(textAt('right_top_bg/collect_money/value')).toBe(withCommas(SILVER));
  expect(textAt('event_box/board/event_title')).toBe('<富商行贿>');

  // The list is [2, 1], so the second entry is event 1.
  tap(page.find('svg_event_list/view/content')!.children[1]);
  expect(textAt('event_box/board/event_title')).toBe('<灾民过境>');
  // With 10 of 10 levies made the button is off, and without events the box is hidden.
  tell({ perDayCollectionNum: 10, eventId: [] });
  expect(page.find(COLLECT)!.getComponent(Button)!.interactable).toBe(false);
  expect(page.find('event_box')!.active).toBe(false);
});

test.each([
  ['room for all of it', COLLECT, SILVER, 20, Protocol.C_2_S_COLLECTION],
  ['no room for the last coin', COLLECT, SILVER - 1, 20, '银库已满，先花掉一些银两吧'],
  ['enough gold', FORCE, SILVER, 20, Protocol.C_2_S_FORCE_COLLECTION],
  ['too little gold', FORCE, SILVER, 19, '黄金不足'],
])('with %s', (_, button, room, gold, result) => {
  // Leaves just the given room: 2203 is still enough for the whole levy, 2202 is one too few.
  Object.assign(role, { money: Formula.getMaxCoin() - room, gold });
  press(button);
  // The second press must not send a second request. Requests are compared one by one, while
  // repeated toasts are merged by the Set.
  press(button);
  expect([...server.requests.map(([id]) => id), ...new Set(toasts)]).toEqual([result]);
});

test('a levy tells its silver, and asks for what has changed', () => {
  // Flags of 1 mean that nothing came besides the silver, hence the plain text.
  const answer = { collectionEventId: 0, money: 0, isHaveContribute: 1, isHaveGoldenCoins: 1 };
  const rest = { popularity: 0, collectionTechLevel: 0, coolRefreshTime: 0 };
  server.answer(Protocol.S_2_C_COLLECTION, { ...answer, ...rest });
  expect([toasts, server.requests]).toEqual([['征收获得2,203银两'], [reload]]);
});

test('of two quick taps one decides; what it has brought is told, whatever is shown by then', async () => {
  press('event_box/board/select_b');
  press('event_box/board/select_a');
  // Only the first tap counts: option 2 of the event at index 0.
  expect(server.requests).toEqual([[Protocol.C_2_S_EVENT_SELECT, { selectEventId: 2, index: 0 }]]);
  // Event 2 vanishes from the list before its answer, yet its rewards have to be told.
  tell({ eventId: [1] });
  server.answer(Protocol.S_2_C_EVENT_SELECT, { ret: 0 });
  const [silver, gold] = StaticData.instance.collectionEventConfig.json[2].Option[1].Reward;
  // Silver is multiplied by the level of 50, gold is not; the second toast repeats the first line.
  const first = `获得${withCommas(silver.value * 50)}银两`;
  expect(toasts).toEqual([first, `${first}${gold.value}黄金`]);
  expect(server.requests.at(-1)).toEqual(reload);

  clock.run(0.4);
  press('event_box/board/select_a');
  // A refusal adds no toast but frees the choice for the next press.
  server.answer(Protocol.S_2_C_EVENT_SELECT, { ret: 1 });
  expect(toasts).toHaveLength(2);
  clock.run(0.4);
  press('event_box/board/select_a');
  // Longer than the 5 seconds for which an unanswered choice blocks, so the last press goes out as
  // the fourth request.
  clock.run(6);
  press('event_box/board/select_b');
  await settle();
  expect(server.sent(Protocol.C_2_S_EVENT_SELECT)).toHaveLength(4);
});
