/*
 * Tests giving up a general, with a token or for gold, and inheritance, where one general leaves
 * and another takes over. The tests share one stage with a simulated server: they open a view,
 * send the messages about a general by hand, tap the confirm button and then look at rows, toasts,
 * open views and recorded requests. The views wait for messages before they show returns, so the
 * order in which a test tells, taps and settles is part of what it checks. The role outlives a
 * single test, so its state is put back before the next one.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo, Protocol_S2C_GeneralEpiphanyInfo } from '@/network/protocol/ProtocolGeneral';
import { getText } from '@/utils/getText';
import { DemotionTokenItemView } from './DemotionTokenItemView';
import { InheritType } from './InheritChooseGeneralView';
import { InheritReturnItem } from './InheritReturnItem';

/** 马岱 as a green general: 400 buns, 250 pieces of meat and 120 jars of wine have gone into him. */
const MA_DAI = 216;
/** Ids of 关平, and of 姜维, who has a weapon. The lord also has arena points. */
const [GUAN_PING, JIANG_WEI] = [14, 509];
/**
 * The value 90 is the share that comes back, in percent. The 400 buns and the 10 from the insight
 * message make 410, and 90 percent of 410 is the 369 expected below.
 */
const TOKEN = Object.assign(new EquipmentData(), { dbId: 7, name: '降阶令', effectJsonVal: 90 });

const { role, server, toasts } = await openTestStage();
let lordLevel = 0;

beforeAll(() => {
  // The getter reads the variable at the time of access, so a test can change the lord's level
  // halfway through.
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
});
// Two generals are owned at the start because `checkCanEducate` refuses as soon as just one is
// left.
beforeEach(() => {
  lordLevel = 100;
  role.equipment.equipWearList.clear();
  role.general.inheritCellGenerals.clear();
  own(MA_DAI, JIANG_WEI);
});

/**
 * The generals come through a server message rather than by writing to the cache. A later call has
 * to replace the earlier list: `own(MA_DAI)` must bring the number from two down to one.
 */
function own(...ids: number[]): void {
  const generals = ids.map((id) =>
    Object.assign(new GeneralInfo(), { id, level: 1, skill_level: 1 }),
  );
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
}

/** Messages about a general, except for his weapon. */
const answers = (general_id: number) => [
  () => server.answer(Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER, { general_id, soldier_id: [] }),
  () =>
    server.answer(
      Protocol.S_2_C_GENERAL_EPIPHANY_INFO,
      Object.assign(new Protocol_S2C_GeneralEpiphanyInfo(), { general_id, bun_exp: 10 }),
    ),
  () =>
    server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, { general_id, lvl: 0, current_exp: 0 }),
];
const tellAll = (id: number) => {
  for (const tell of answers(id)) {
    tell();
  }
};
/**
 * Kept apart from `tellAll` because the wait for weapons depends on the lord's level: at 100 the
 * returns appear without this message, at 200 they are held back until it comes.
 */
const tellWeapons = () => server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, { weapons: [] });
const textOf = (node: Node) => node.getComponent(Label)?.text ?? node.getComponent(RichText)?.text;

/**
 * Answers the question about paid gold if the view has asked it, then empties requests and toasts,
 * so that a test sees just what its own steps cause.
 */
async function openDemotion(token: EquipmentData | null, payNum = 0): Promise<Node> {
  const { node } = await openView(ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW, token, MA_DAI);
  if (server.sent(Protocol.C_2_S_REBUILD_GENERAL_INFO).length > 0) {
    server.answer(Protocol.S_2_C_REBUILD_GENERAL_INFO, { payNum });
  }
  server.requests.length = 0;
  toasts.length = 0;
  return node;
}
const rows = (view: Node) =>
  view
    .getComponentsInChildren(DemotionTokenItemView)
    .map(({ node }) => textOf(node.find('label')!));
const returned = (name: string, count: number) => getText('dialog.decompose.text25', name, count);

// Messages about another general must not fill the rows, and the order of the right ones must not
// matter. The insight message comes twice: counted twice it would make 420 buns and a return of
// 378 instead of 369. A tap before the last message raises no question.
test('the returns are shown once everything has come, each answer counted once', async () => {
  const view = await openDemotion(TOKEN);
  tellAll(JIANG_WEI);
  const [soldiers, insight, feast] = answers(MA_DAI);
  feast();
  insight();
  insight();
  expect(rows(view)).toEqual([]);
  tap(view.find('bottom/confirm')!);
  soldiers();
  await settle();
  expect(question()).toBeNull();
  expect(rows(view)).toContain(returned('包子', 369));

  UIManager.instance.hideAll();
  lordLevel = 200;
  const senior = await openDemotion(TOKEN);
  tellAll(MA_DAI);
  expect(rows(senior)).toEqual([]);
  tellWeapons();
  expect(rows(senior).length).toBeGreaterThan(0);
});

// Comparing the whole list of requests proves that nothing else went out and that the demotion was
// not sent twice.
test('a demotion with a token is asked for, sent once, and ends with what has come', async () => {
  const view = await openDemotion(TOKEN);
  tellAll(MA_DAI);
  tap(view.find('bottom/confirm')!);
  await settle();
  question()!.onConfirm();
  const request = { ep_db_id: TOKEN.dbId, general_id: MA_DAI };
  expect(server.requests).toEqual([[Protocol.C_2_S_REBUILD_GENERAL_BY_ITEM, request]]);
  const general = Object.assign(new GeneralInfo(), { id: 16 });
  const answer = { ep_db_id: TOKEN.dbId, remove_general_id: MA_DAI, general };
  server.answer(Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM, answer);
  await settle();
  expect(UIManager.instance.getView(ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW)).toBeNull();
  expect(UIManager.instance.getView(ViewModule.COMMON_REWARD_UI)).not.toBeNull();
});

/**
 * The keys run from 1 to `count`, so one item more than the storehouse has room for is enough for
 * a refusal.
 */
const wear = (count: number) => {
  const items = Array.from(
    { length: count },
    (_, type) => [type + 1, new EquipmentData()] as const,
  );
  role.equipment.equipWearList.set(MA_DAI, new Map(items));
};
// The obstacle is arranged after the view has opened and has its answers, so the refusal must come
// from a check made at the tap. The view closes even though nothing is sent.
test.each<[string, () => void, string]>([
  ['he is the last one', () => own(MA_DAI), 'inherit.text16'],
  ['his items find no room', () => wear(role.remainWareHouse + 1), 'inherit.text17'],
  [
    'he stands on the stage',
    () => role.general.inheritCellGenerals.set(MA_DAI, MA_DAI),
    'generalAppoint.error.demote',
  ],
])('nobody is demoted when %s', async (_case, arrange, refusal) => {
  const view = await openDemotion(TOKEN);
  tellAll(MA_DAI);
  arrange();
  server.requests.length = 0;
  tap(view.find('bottom/confirm')!);
  await settle();
  expect(toasts).toEqual([getText(refusal)]);
  expect([question(), UIManager.instance.getView(ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW)]).toEqual([
    null,
    null,
  ]);
  expect(server.requests).toEqual([]);
});

// The question is confirmed in all three cases, so the refusals come after it. The limit counts as
// reached when it is met exactly: 59 paid of 60 is refused, 60 is enough. A share of 50 percent
// turns 410 buns into 205.
test.each([
  ['too little gold', 10 ** 9, 0, 0, 'seatrade.nogold'],
  ['too little paid', 5, 60, 59, 'decompose.hint.text4'],
  ['all that it takes', 5, 60, 60, null],
])('a demotion for gold with %s', async (_case, gold, paygold, payNum, refusal) => {
  const offer = { generallist: [{ [MA_DAI]: [gold, 50] }], paygold, costgold: 0 };
  beginActivity(server, ACTIVITY_TYPE.GENERAL_DECOMPOSE_DISCOUNT, offer);
  server.requests.length = 0;
  const view = await openDemotion(null, payNum);
  tellAll(MA_DAI);
  expect(rows(view)).toContain(returned('包子', 205));
  tap(view.find('bottom/confirm')!);
  await settle();
  question()!.onConfirm();
  expect(toasts).toEqual(refusal ? [getText(refusal)] : []);
  expect(server.sent(Protocol.C_2_S_REBUILD_GENERAL)).toHaveLength(refusal ? 0 : 1);
});

// Inheritance

const choose = (type: InheritType, generalId: number) =>
  EventCenter.instance.emit(EventEnum.INHERIT_GENERAL_SELECT, { type, generalId });
const shown = (view: Node) =>
  view.getComponentsInChildren(InheritReturnItem).map(({ node }) => textOf(node.find('num')!));

// No request goes out until both generals are chosen. Late answers about the first choice must not
// show up under the second one. Here the buns come back in full, 410, with no share taken off.
test('an inheritance shows the returns of who leaves now, not of who was chosen before', async () => {
  const { node } = await openView(ViewModule.USE_INHERIT_TOKEN_VIEW, TOKEN);
  server.requests.length = 0;
  choose(InheritType.DEMOTION, JIANG_WEI);
  expect(server.requests).toEqual([]);
  choose(InheritType.INHERIT, GUAN_PING);
  expect(server.sent(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST)).toHaveLength(1);
  choose(InheritType.DEMOTION, MA_DAI);
  expect(server.sent(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST)).toHaveLength(1);
  tellAll(JIANG_WEI);
  expect(shown(node)).toEqual([]);
  tellAll(MA_DAI);
  await settle();
  // Skill cards, points of the arena, and all that he has eaten
  expect(shown(node)).toEqual(['1', '300', '410', '250', '120', '20', '10', '5']);

  tap(node.find('container/confirm')!);
  await settle();
  question()!.onConfirm();
  expect(server.sent(Protocol.C_2_S_Inherit)).toEqual([
    { ep_db_id: TOKEN.dbId, demotion_general_id: MA_DAI, inherit_general_id: GUAN_PING },
  ]);
});

// The refusal for lack of room does not wait for the returns, as no message about the general is
// sent here. One flag object under fifty ids is enough to fill the bag.
test('an inheritance needs both generals, and room for what the one who leaves wears', async () => {
  const { node } = await openView(ViewModule.USE_INHERIT_TOKEN_VIEW, TOKEN);
  toasts.length = 0;
  tap(node.find('container/confirm')!);
  expect(toasts).toEqual([getText('inherit.text6')]);
  choose(InheritType.INHERIT, GUAN_PING);
  choose(InheritType.DEMOTION, MA_DAI);
  const flag = Object.assign(new EquipmentData(), { type: ITEM_TYPE.ITEM_FLAG });
  role.equipment.equipWearList.set(MA_DAI, new Map([[ITEM_TYPE.ITEM_FLAG, flag]]));
  for (let id = 1; id <= 50; id++) {
    role.equipment.flagsBagList.set(id, flag);
  }
  tap(node.find('container/confirm')!);
  await settle();
  // The earlier toast about the missing choice is still in the list, so just the last one is
  // compared.
  expect(toasts.at(-1)).toBe(getText('inherit.text17'));
  expect([question(), UIManager.instance.getView(ViewModule.USE_INHERIT_TOKEN_VIEW)]).toEqual([
    null,
    null,
  ]);
  // `beforeEach` leaves this bag alone, so it is emptied here for later tests.
  role.equipment.flagsBagList.clear();
});
