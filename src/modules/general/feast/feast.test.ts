/*
 * Plays through the feast tab against a test server: answers are fed in, buttons tapped, and then
 * labels, toasts and outgoing requests compared. `open` puts two generals of the same army level
 * into the roster and leaves the tab's feast node in `page`, from which the path helpers read.
 * What a general has eaten is not part of that; a test sends it with `tell` when it wants feasting
 * to be possible. The lord's level, his silver and the silenced questions are reset before each
 * test.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { showGeneral } from '@/cache/general/showGeneral';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { FEAST_COST_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { getText } from '@/utils/getText';
import { GeneralListPanel } from '../com/GeneralListPanel';

const CHOSEN = 509;
const OTHER = 105;
/**
 * No wine is listed, so its stock counts as 0. The four lesser treasures stand at 14, 7 and 5 here
 * and at 4 for the books, which `open` sends separately.
 */
const STOCKS = { bun_num: 2, meat_num: 1, pearl: 14, jade: 7, censer: 5, amber: 10 };

const { role, server, toasts } = await openTestStage();
/**
 * Read by the mocked getter on every access, so a test can change it even after the page has been
 * opened.
 */
let lordLevel = 0;
let page: Node;

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
});

/** Opens the tab on a general of that army level, beside another one. */
async function open(countrol_level: number): Promise<void> {
  // Set before the view opens, so that the list starts with this general chosen.
  GeneralListPanel.selGeneralId = CHOSEN;
  const generals = [CHOSEN, OTHER].map((id) =>
    Object.assign(new GeneralInfo(), { id, countrol_level, level: 50, battle_soldier_id: 1 }),
  );
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  // Sends a copy, so that `STOCKS` stays the same for the next test whatever the receiver does
  // with its message.
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, { ...STOCKS });
  // Books and `jiuXi` are counted among the general resources and not among the feast items, hence
  // a message of their own.
  server.answer(Protocol.S_2_C_RESOURCES_INFO, { rewardBook: 4, jiuXi: 10 });
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_FEAST);
  await settle();
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  page = window.node.find(`container/${MOUDLE_TYPE.MOUDLE_GENERAL_FEAST}/feastNode`)!;
  // Emptied last, so that `toasts[0]` is the first one a test itself has caused.
  toasts.length = 0;
}

beforeEach(() => {
  lordLevel = 320;
  role.money = 1000;
  // Both questions are switched on again, since one of the tests silences the one about treasures.
  for (const tip of [ConsumeTipEnum.ONE_KEY_REWARD, ConsumeTipEnum.ONE_KEY_REWARD_NEW]) {
    role.tipSetting.setResult(tip, false);
  }
});

const at = (path: string): Node => {
  const node = page.find(path);
  if (!node) {
    throw new Error(`no "${path}"`);
  }
  return node;
};
const textAt = (path: string) => at(path).getComponent(Label)!.text;
const textsAt = (...paths: string[]) => paths.map(textAt);
/**
 * Tells how much a general has eaten towards his next level. Until this arrives for the general on
 * show, the ordinary feast has no price and its button does nothing.
 */
const tell = (general_id: number, lvl: number, current_exp: number) =>
  server.answer(Protocol.S_2_C_LOAD_REWARD_GENERAL_INFO, { general_id, lvl, current_exp });
async function confirm(): Promise<void> {
  await settle();
  question()!.onConfirm();
}
/** The requests that cost something. */
const COSTLY: readonly number[] = [
  Protocol.C_2_S_REWARD_GENERAL,
  Protocol.C_2_S_SENIOR_REWARD_GENERAL,
];
/**
 * Leaves out requests that merely load something, so that tests can compare the whole list.
 */
const feasts = () => server.requests.filter(([id]) => COSTLY.includes(id));

test('one feast buys the whole rest of a level with the chosen food', async () => {
  await open(1);
  server.requests.length = 0;
  // Nothing is known of his experience yet, so this tap must pass without a request.
  tap(at('feastNode1/feastBtn'));
  expect(textAt('feastNode1/costBtn0/lb')).toBe('');
  tell(OTHER, 1, 20);
  expect(textAt('feastNode1/costBtn0/lb')).toBe('');

  // 9 of 24 leaves 15 to make up, which comes to 2 buns or 1,500 silver. The 2 buns in stock are
  // just enough, so the light stays on them.
  tell(CHOSEN, 1, 9);
  expect(textsAt('feastNode1/pbLb', 'feastNode1/attrsNode/attrLb2')).toEqual(['9/24', '+40']);
  const units = [0, 1, 2, 3, 4].map((food) => textAt(`feastNode1/costBtn${food}/lb`));
  expect(units).toEqual(['×2', '×1', '×1', '×1,500', '×1']);
  tap(at('feastNode1/feastBtn'));
  await confirm();
  expect(feasts()).toEqual([
    [Protocol.C_2_S_REWARD_GENERAL, { general_id: CHOSEN, type: FEAST_COST_TYPE.BUN }],
  ]);

  // The answer lifts him to level 2, where the bar begins again at 0 of 33 and the buns are used
  // up.
  const answer = { general_id: CHOSEN, lvl: 2, current_exp: 0, style: 0, food_num: 0 };
  server.answer(Protocol.S_2_C_REWARD_GENERAL, answer);
  clock.run(1, 0.1);
  expect(textsAt('feastNode1/attrsNode/lvlLb', 'feastNode1/pbLb')).toEqual(['2', '0/33']);
  expect(textAt('feastNode1/costBtn0/costNode0/lb')).toBe('0');
  // Other foods are not spent unasked.
  tap(at('feastNode1/feastBtn'));
  expect(toasts[0]).toContain(getText('dialog.awardNew.text5'));
});

test('the server is asked once for what a general has eaten, and again after a lost link', async () => {
  const questions = () => server.sent(Protocol.C_2_S_LOAD_REWARD_GENERAL_INFO).length;
  // Cleared before opening, because opening the tab already asks the first question.
  server.requests.length = 0;
  await open(1);
  // A long list chooses him before it is complete, and once more then.
  const chooseAgain = () =>
    showGeneral(role.general.getGeneralById(CHOSEN)!, HEAD_MODULE_TYPE.GENERAL_FEAST);
  chooseAgain();
  // The page remembers whom it has asked about, so choosing the same general again sends nothing
  // while the answer is due.
  expect(questions()).toBe(1);
  // The event makes the page forget whom it asked, and as the experience is still missing, the
  // next choice asks again.
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  chooseAgain();
  expect(questions()).toBe(2);
});

test('another general is never feasted at the price of the first', async () => {
  await open(1);
  // Leaves 1 of 24 missing, a price that must not be carried over to the other general, of whom
  // nothing has been told.
  tell(CHOSEN, 1, 23);
  const choice = { select_node: { general_data: role.general.getGeneralById(OTHER)! } };
  const { GENERAL_FEAST } = HEAD_MODULE_TYPE;
  EventCenter.instance.emit(EventEnum.GENERAL_LIST_SELECT_HEAD, choice, GENERAL_FEAST);
  server.requests.length = 0;
  tap(at('feastNode1/feastBtn'));
  expect([textAt('feastNode1/costBtn0/lb'), feasts()]).toEqual(['', []]);
});

test.each([
  ['the lord is no higher', 1, 0, 1, 'general.feast.tip'],
  ['food is short', 1, 3, 320, 'dialog.awardNew.text5'],
  ['silver is short', 1, 0, 320, 'dialog.awardNew.text5'],
] as const)('nobody is feasted when %s', async (_case, level, food, lord, text) => {
  await open(level);
  tell(CHOSEN, level, 0);
  // Changed after opening; the page compares with the lord's level when the button is tapped.
  lordLevel = lord;
  server.requests.length = 0;
  tap(at(`feastNode1/costBtn${food}`));
  // News of other goods do not turn him to another food.
  EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE);
  tap(at('feastNode1/feastBtn'));
  expect(toasts[0]).toContain(getText(text));
  expect(feasts()).toEqual([]);
});

test('treasures are asked for until the player has had enough of the question', async () => {
  await open(203);
  expect(textsAt('feastNode2/attrsNode0/attrLb0', 'feastNode2/attrsNode1/attrLb5')).toEqual([
    '+4,090',
    '+4',
  ]);
  tap(at('feastNode2/feastBtn'));
  await settle();
  // Hides the imported `question` for the rest of this test; here it is the view with the
  // treasures.
  const question = UIManager.instance.getView(ViewModule.GENERAL_FEAST_TIPS)!;
  const counts = [0, 1, 2, 3].map(
    (cost) => question.node.find(`panel/layout/node${cost}/num`)!.getComponent(Label)!.text,
  );
  // These costs equal the stocks exactly: 14, 7, 5 and 4. An amount is lacking only when the cost
  // exceeds the stock, so the feast goes through.
  expect(counts).toEqual(['×14', '×7', '×5', '×4']);
  server.requests.length = 0;
  tap(question.node.find('panel/tip_toggle')!);
  tap(question.node.find('panel/confirm')!);
  // Tapped before any answer has come: after the confirmation this must not add a second request.
  tap(at('feastNode2/feastBtn'));
  const request = [Protocol.C_2_S_SENIOR_REWARD_GENERAL, { general_id: CHOSEN, upLevel: 1 }];
  expect(feasts()).toEqual([request]);

  const answer = { general_id: CHOSEN, lvl: 204, current_exp: 0, style: 3, food_num: 0 };
  server.answer(Protocol.S_2_C_REWARD_GENERAL, answer);
  clock.run(1, 0.1);
  expect(textAt('feastNode2/attrsNode0/lvlLb')).toBe('204');
  tap(at('feastNode2/feastBtn'));
  // With the question silenced the tap leads straight to the check of the stocks, which ends in
  // one toast and no further request.
  expect([toasts, feasts()]).toEqual([[getText('dialog.awardNew.text5')], [request]]);
});

// At 300 the lord's level decides between waiting and feasting; at 320 there is no next level, so
// the note about the top replaces the button.
test.each([
  ['waits for his lord', 300, 299, { needLvLb: true, fullNode: false, feastBtn: false }],
  [
    'is feasted with greater treasures',
    300,
    300,
    { needLvLb: false, fullNode: false, feastBtn: true },
  ],
  ['has reached the top', 320, 320, { needLvLb: false, fullNode: true, feastBtn: false }],
])('a great general %s', async (_case, level, lord, visible) => {
  lordLevel = lord;
  await open(level);
  for (const [name, isVisible] of Object.entries(visible)) {
    expect([name, at(`feastNode2/${name}`).active]).toEqual([name, isVisible]);
  }
  expect(at('feastNode2/layoutIcons').active).toBe(visible.feastBtn);
  // Filled in even while the treasures are hidden. None of the lesser ones stands at 10, so this
  // label proves that the great ones are shown.
  expect(textAt('feastNode2/treasures/costNode4/lb')).toBe('10');
});

test('who leaves while he is looked at costs nothing more', async () => {
  await open(1);
  tell(CHOSEN, 1, 9);
  // The roster no longer has him, and nothing has been told about what the other one has eaten, so
  // neither can be feasted.
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: CHOSEN });
  server.requests.length = 0;
  tap(at('feastNode1/feastBtn'));
  expect(feasts()).toEqual([]);
});
