/*
 * Plays the drill tab against a test server: buttons are tapped, answers are fed in, and the
 * labels, toasts and requests that follow are compared. The stage and its role are shared by all
 * tests, so beforeEach puts back the values they change and opens the tab again. Helpers find
 * nodes by name and bring the generals into a wanted state before a tap. The clock moves only
 * where a test moves it or waits for the stage to settle.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { GeneralUpdateEnum, RAPID_TYPE } from '@/core/enum/GeneralEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { getText } from '@/utils/getText';
import { GeneralListPanel } from '../com/GeneralListPanel';

const CHOSEN = 509;
const OTHER = 105;

const { role, server, toasts } = await openTestStage();
// This is the lord's level, the ceiling for his generals: one at level 100 can rise no further.
vi.spyOn(role, 'level', 'get').mockReturnValue(100);
let page: Node;

beforeEach(async () => {
  // The choice and the generals must be there before the window opens, since its panels show them
  // from the start.
  GeneralListPanel.selGeneralId = CHOSEN;
  Object.assign(role, { trainNums: 2, vipLevel: 3, geste: 1_000_000, gold: 5000 });
  // The role outlives a test, so whoever onStage has put here must be taken out again.
  role.general.inheritCellGenerals.clear();
  load(CommonConfig.DRILL_TIME);
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DRILL);
  await settle();
  // The tab adds its panels in separate frames, one after another; without these ticks they could
  // not be found yet.
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  page = window.node.find(`container/${MOUDLE_TYPE.MOUDLE_GENERAL_DRILL}`)!;
  // One of the two places is taken, which gives "1/2" and leaves room for one more.
  server.answer(Protocol.S_2_C_SCHOOL_FIELD_INFO, { amy_train_nums: 1 });
  // Cleared last, so that a test sees only what it has caused itself and not the traffic of
  // opening.
  toasts.length = 0;
  server.requests.length = 0;
});

/** The chosen general, at level 50, and another one who does not drill. */
function load(train_time: number, gold_sudden_nums = 0): void {
  const fields = { level: 50, battle_soldier_id: 1 };
  const generals = [
    Object.assign(new GeneralInfo(), { ...fields, id: CHOSEN, train_time }),
    Object.assign(new GeneralInfo(), { ...fields, id: OTHER }),
  ];
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, gold_sudden_nums, generals });
  clock.tick();
}

const find = (name: string, root = page): Node => {
  const nodes = [root];
  // The loop also reaches the children pushed while it runs, so the search goes level by level and
  // the node nearest to the root wins.
  for (const node of nodes) {
    if (node.name === name) {
      return node;
    }
    nodes.push(...node.children);
  }
  throw new Error(`no "${name}"`);
};
/**
 * Looked up anew at each use, because beforeEach replaces the page.
 */
const panel = () => find('GeneralDrillInfoUI');
const press = (name: string) => tap(find(name, panel()));
const textAt = (path: string) => panel().find(path)?.getComponentInChildren(Label)?.text;
async function confirm(): Promise<void> {
  await settle();
  question()!.onConfirm();
}

test('a drill ends without a question, begins where there is room, and is counted', () => {
  press('btnDrill');
  // The second press comes at once and must not send a second request.
  press('btnDrill');
  expect(server.requests).toEqual([
    [Protocol.C_2_S_OVER_TRAIN_GENERAL, { general_id: CHOSEN, style: 0 }],
  ]);
  server.answer(Protocol.S_2_C_OVER_GENERAL_RES, { res: 0, general_id: CHOSEN });
  expect([textAt('top/drillBg2/valLb'), textAt('top/btnDrill/lbTitle')]).toEqual([
    '0/2',
    '开始训练',
  ]);

  clock.run(0.5);
  press('btnDrill');
  // A result other than 0 is a refusal: the count stays at 0/2 and a toast tells of it.
  server.answer(Protocol.S_2_C_ADD_GENERAL_RES, { res: 1, general_id: CHOSEN });
  expect(textAt('top/drillBg2/valLb')).toBe('0/2');
  expect(toasts).toEqual([getText('activity.refused')]);
  server.answer(Protocol.S_2_C_ADD_GENERAL_RES, { res: 0, general_id: CHOSEN });
  expect([textAt('top/drillBg2/valLb'), textAt('top/btnDrill/lbTitle')]).toEqual([
    '1/2',
    '结束训练',
  ]);
});

test('each level for gold makes the next dearer, and merit never does', async () => {
  const price = () => textAt('down/btnGold/layout/val');
  const answer = (level: number) =>
    server.answer(Protocol.S_2_C_SUDDLEN_RES, { general_id: CHOSEN, level });
  // At level 50 the merit price is 50 × 50 = 2,500, and at level 52 it is 52 × 52 = 2,704: it
  // follows the level, not the number of purchases.
  expect([price(), textAt('down/btnLvlUp/layout/val')]).toEqual(['1', '2,500']);
  press('btnGold');
  await confirm();
  answer(51);
  press('btnLvlUp');
  answer(52);
  expect([price(), textAt('down/btnLvlUp/layout/val')]).toEqual(['2', '2,704']);
  // The gold button sends SILVER as its type, the merit button GESTE, each for a single level.
  expect(server.requests.map(([, values]) => values)).toEqual(
    [RAPID_TYPE.SILVER, RAPID_TYPE.GESTE].map((sfType) => {
      return { general_id: CHOSEN, style: 0, sfType, level: 1 };
    }),
  );

  // The gold price is one more than the purchases already made: 3 of them make it 4.
  load(CommonConfig.DRILL_TIME, 3);
  expect(price()).toBe('4');
  clock.run(0.4);
  press('btnGold');
  await confirm();
  // The window is gone before the answer arrives, yet the purchase must still be counted, from 3
  // to 4.
  UIManager.instance.hideAll();
  answer(53);
  expect(role.general.goldFlyTime).toBe(4);
});

test('who has reached his lord stops drilling by himself', () => {
  // The other general does not drill, so reaching level 100 gives him nothing to stop.
  server.answer(Protocol.S_2_C_SUDDLEN_RES, { general_id: OTHER, level: 100 });
  expect(server.requests).toEqual([]);
  server.answer(Protocol.S_2_C_SUDDLEN_RES, { general_id: CHOSEN, level: 100 });
  expect(server.requests).toEqual([
    [Protocol.C_2_S_OVER_TRAIN_GENERAL, { general_id: CHOSEN, style: 0 }],
  ]);
});

test('what the server tells of him is seen at once', () => {
  const values = [{ general_id: CHOSEN, type: GeneralUpdateEnum.EXP, value: 5000 }];
  server.answer(Protocol.S_2_C_UPDATE_GENARALINFO, { values });
  clock.tick();
  expect(textAt('top/titleBg2/valLb')).toBe('5,000/25,000');
  // Of 25,000 there are 20,000 left to learn, and a tenth of that is the price.
  expect(textAt('down/btnLvlUp/layout/val')).toBe('2,000');
});

test('who leaves while he is looked at costs nothing more, and makes room', () => {
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: CHOSEN });
  for (const button of ['btnLvlUp', 'btnGold', 'btnDrill', 'btnOneKey']) {
    press(button);
  }
  // The four presses send nothing; the one request asks for the state of the field, whose place
  // has become free.
  expect(server.requests).toEqual([[Protocol.C_2_S_SCHOOL_FIELD_INFO, undefined]]);
  // After some frames the choice has passed to the remaining general, and the button works for
  // him.
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  press('btnDrill');
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_ADD_TRAIN_GENERAL,
    { general_id: OTHER, style: 0 },
  ]);
});

test('another place is sold up to what the VIP level allows', async () => {
  press('btnAdd');
  await confirm();
  expect(server.requests).toEqual([[Protocol.C_2_S_ADD_TRAIN_SOLT, { nums: 1 }]]);
  // The request names how many places to add, the answer the new total: 2 become 3, where VIP
  // level 3 ends.
  server.answer(Protocol.S_2_C_ADD_TRAINSOLT_RES, { res: 0, nums: 3 });
  expect(textAt('top/drillBg2/valLb')).toBe('1/3');
  press('btnAdd');
  expect(toasts).toEqual([getText('general.drill.tip.1')]);
});

/**
 * isDrilling takes this value, like 0, for no drill.
 */
const idle = () => load(CommonConfig.GENERAL_MAX_VALUE_ID);
const onStage = () => role.general.inheritCellGenerals.set(CHOSEN, CHOSEN);
const poor = () => Object.assign(role, { geste: 10, gold: 0 });
const fullGrown = () => role.general.amendGeneralData(CHOSEN, 100, 'level');
const full = () => {
  // He must be idle first, or the button would end his drill instead of asking for a place.
  idle();
  server.answer(Protocol.S_2_C_SCHOOL_FIELD_INFO, { amy_train_nums: 2 });
};

test.each([
  ['btnDrill', full, 'train.auto.train.text3'],
  ['btnDrill', () => [idle(), onStage()], 'generalAppoint.error.train'],
  ['btnDrill', () => [idle(), fullGrown()], 'error.train.error1'],
  ['btnLvlUp', idle, 'error.train.error4'],
  ['btnLvlUp', () => [idle(), fullGrown()], 'error.train.error1'],
  ['btnGold', onStage, 'generalAppoint.error.train'],
  ['btnOneKey', fullGrown, 'error.train.error1'],
  ['btnLvlUp', poor, 'general.drill.tip.2'],
  ['btnGold', poor, 'goldNotEnough'],
  ['btnAdd', poor, 'train.auto.train.text4'],
] as const)('"%s" refuses and says why (%#)', (button, prepare, text) => {
  // Reset for each case, so that calls from the one before are not counted; the return value keeps
  // the real view closed.
  const lead = vi.spyOn(role.mainCity, 'showBuildLevelView').mockReset().mockReturnValue();
  prepare();
  clock.run(0.1);
  // Cleared after the preparation, which may send requests of its own.
  server.requests.length = 0;
  press(button);
  expect(toasts).toEqual([getText(text)]);
  expect(server.requests).toEqual([]);
  // Only the refusal for having reached the lord's level also leads to the main city, where that
  // level can rise.
  expect(lead.mock.calls).toEqual(text === 'error.train.error1' ? [[BuildEnum.MAIN_CITY]] : []);
});

test('many levels and rebirths are asked for at once, and the answer closes the question', async () => {
  press('btnOneKey');
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.GENERAL_RAPID_DRILL_VIEW)!;
  const at = (path: string) => node.find(`container/${path}`)!;
  const shown = () =>
    ['node2/lbVal', 'node3/lbVal', 'node4/lbVal'].map((path) => at(path).getComponent(Label)!.text);
  expect(shown()[1]).toBe('8');
  // The view opens at the maximum of 8, so one more tap on the plus changes nothing.
  tap(at('spAdd'));
  expect(shown()[1]).toBe('8');
  for (let times = 0; times < 7; times++) {
    tap(at('spDel'));
  }
  // Levels 50 to 59 cost the sum of their squares, 29,785; after the rebirth, levels 1 to 64 add
  // 89,440, together 119,225.
  expect(shown()).toEqual(['65', '1', '/119,225']);
  // The first tap leads to 0, the second is ignored.
  for (let times = 0; times < 2; times++) {
    tap(at('spDel'));
  }
  expect(shown()).toEqual(['60', '0', '/29,785']);

  // One merit short is refused, the exact price is accepted, so two taps give one toast and one
  // request.
  role.geste = 29_784;
  tap(at('btnSure'));
  role.geste = 29_785;
  tap(at('btnSure'));
  expect(toasts).toEqual([getText('general.drill.tip.2')]);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_SUDDEN_FLIGHT, { general_id: CHOSEN, style: 0, sfType: 0, level: 10 }],
  ]);
  server.answer(Protocol.S_2_C_SUDDLEN_RES, { general_id: CHOSEN, level: 60 });
  expect(UIManager.instance.getView(ViewModule.GENERAL_RAPID_DRILL_VIEW)).toBeNull();
  // A flight paid with merit leaves the count of gold purchases alone.
  expect(role.general.goldFlyTime).toBe(0);
});
