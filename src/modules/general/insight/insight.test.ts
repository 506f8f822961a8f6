/*
 * Drives the view GENERAL_INSIGHT_VIEW on a test stage, with the server's answers fed in by hand.
 * One stage, role and server serve the whole run, so what one test leaves in the roster is still
 * there in the next. `open` brings a general into the roster, opens the view for him, gives it his
 * food and then empties the records of requests, toasts and gates. A test therefore sees just what
 * its own taps have caused. The lord's level and the gates come from variables that the tests set
 * before they tap.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { InsightStyleEnum } from '@/core/enum/GeneralEnum';
import { SUPREMACY_FUNTION_TYPE as Gate } from '@/core/enum/SupremacyEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

/** 张苞, by quality: he eats 100 buns, 50 pieces of meat and 20 jars of wine on his way to the second. */
const ZHANG_BAO = { 1: 20, 2: 120, 3: 220, 5: 420, 6: 520 } as const;
/**
 * Exactly the price of the step from quality 1 to 2, so one piece less of a food is already too
 * little.
 */
const ENOUGH = { bun_num: 100, meat_num: 50, wine_num: 20 };

/**
 * `server.requests` and `toasts` are arrays that the stage fills; they are emptied through their
 * length, since a new array here would not be the one that is written to.
 */
const { role, server, toasts } = await openTestStage();
let lordLevel = 0;
let isGateOpen = true;
let gates: Gate[] = [];
let stage: Node;

// The spies are set once and read the variables at each call, so a test can change level and gate
// without a new spy.
beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => lordLevel);
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockImplementation((gate) => {
    gates.push(gate);
    return isGateOpen;
  });
});
// `purpleGeneralStatus` is set back because the last test raises it on the shared role.
beforeEach(() => {
  lordLevel = 320;
  isGateOpen = true;
  role.purpleGeneralStatus = 0;
});

/** Opens the way up from a quality of his. */
async function open(quality: keyof typeof ZHANG_BAO, food: object = ENOUGH): Promise<void> {
  const id = ZHANG_BAO[quality];
  const general = Object.assign(new GeneralInfo(), { id, quality_type: quality });
  // The roster must know the general before the view opens, since the next line looks him up there
  // and passes him on.
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  const view = await openView(ViewModule.GENERAL_INSIGHT_VIEW, role.general.getGeneralById(id)!);
  // The food comes only after the view has been opened; the counts on the stairs follow from this
  // answer.
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, { general_id: id, ...food });
  await settle();
  stage = view.node.find('stage')!;
  // What was sent while opening does not count, so that tests can compare the whole list of
  // requests.
  server.requests.length = 0;
  toasts.length = 0;
  gates = [];
}

const at = (path: string): Node => stage.find(path)!;
const textAt = (path: string, root = stage) => root.find(path)!.getComponent(Label)!.text;
/** Steps from the lowest up; lower ones are drawn in front. */
const stairs = () => [...at('material').children].reverse();
/**
 * The label breaks its line within the count; without the break it reads like `19/20`.
 */
const counts = () => stairs().map((stair) => textAt('plate/count', stair).replace('\n', ''));
/**
 * Looked up afresh at each call, so a tap hits the node that lies there now, even after an answer
 * has changed the stairs.
 */
const offering = (stair: number) => stairs()[stair].find('offering')!.children[0];
async function confirm(): Promise<void> {
  // The question is not up directly after the tap; without this wait `question()` could still be
  // null.
  await settle();
  question()!.onConfirm();
}

test('he eats what he needs, gives it back, and needs nothing twice', async () => {
  // One jar short: bun and meat are complete, wine stands at 19/20.
  await open(1, { ...ENOUGH, wine_num: 19 });
  expect(counts()).toEqual(['100/100', '50/50', '19/20']);
  const request = { general_id: 20, style: InsightStyleEnum.BUN };
  tap(offering(0));
  await confirm();
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_GENERAL_EAT_FOOD, request]);
  // The stock falls to 0 while `food_exp` says that 100 are eaten, so the count stays at 100/100.
  server.answer(Protocol.S_2_C_GENERAL_EAT_FOOD, { ...request, food_num: 0, food_exp: 100 });
  expect([counts()[0], role.material.resource[Kind.BUN]]).toEqual(['100/100', 0]);

  server.requests.length = 0;
  clock.run(0.4);
  tap(offering(0));
  // Giving back needs no confirmation: the request is there directly after the tap.
  expect(server.requests).toEqual([[Protocol.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD, request]]);
  // With nothing eaten any more the count follows the stock again, here 99 of 100.
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, { ...request, food_num: 99 });
  expect([counts()[0], role.material.resource[Kind.BUN]]).toEqual(['99/100', 99]);

  tap(offering(2));
  await settle();
  expect(question()?.contentStr).toBe(getText('dialog.epiphqny.text7'));
});

test('great generals eat only with great lords', async () => {
  // At level 229 a general of quality 5 may not eat: a toast appears and nothing is sent, however
  // much amber there is.
  lordLevel = 229;
  await open(5, { amber_num: 9999 });
  tap(offering(0));
  expect([toasts, server.requests]).toEqual([[getText('general.insight.tip.1')], []]);
});

test('who has what it takes rises, climbs the stairs and leaves', async () => {
  await open(1);
  tap(at('insight_btn'));
  await confirm();
  // The gate asked for belongs to the quality he rises to, not to the one he has.
  expect(gates).toEqual([Gate.INSIGHT_BLUE]);
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_GENERAL_EPIPHANY, { general_id: 20 }]);
  const info = Object.assign(new GeneralInfo(), { id: 120, quality_type: 2 });
  // The answer removes general 20 and brings 120 in his place, so the roster must hold 120 alone.
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY, { rm_general_id: 20, main_general_id: 120, info });
  expect([...role.general.generalList.keys()]).toEqual([120]);
  // The hops and the fading at the end run on this clock; the view has to be closed when they are
  // over.
  clock.run(3, 0.05);
  expect(UIManager.instance.getView(ViewModule.GENERAL_INSIGHT_VIEW)).toBeNull();
});

// Columns: quality, lord's level, whether gates are open, expected toasts and expected gates
// asked. The first two rows mark the border: at 129 a toast appears and no gate is asked, at 130
// the level is enough and the gate decides. A closed gate adds no toast of the view's own.
test.each([
  ['his lord is too low', 2, 129, true, ['general.insight.tip.2'], []],
  ['the way to green is closed', 2, 130, false, [], [Gate.INSIGHT_GREEN]],
  ['the way to red is closed', 3, 320, false, [], [Gate.INSIGHT_RED]],
  ['the way to purple is closed', 5, 320, false, [], [Gate.INSIGHT_PURPLE]],
] as const)('nobody rises when %s', async (_case, quality, lord, isOpen, words, asked) => {
  lordLevel = lord;
  isGateOpen = isOpen;
  await open(quality);
  tap(at('insight_btn'));
  await settle();
  // Compared in one go, so that a refusal also proves that no question came up and nothing was
  // sent.
  expect([toasts, gates, question(), server.requests]).toEqual([
    words.map((key) => getText(key)),
    asked,
    null,
    [],
  ]);
});

test('nobody rises to where a general of his name serves already', async () => {
  await open(1);
  const generals = ([1, 2] as const).map((quality_type) =>
    Object.assign(new GeneralInfo(), { id: ZHANG_BAO[quality_type], quality_type }),
  );
  // Sent after the view is open, so the roster now holds both 20 and the general 120 he would
  // become.
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  tap(at('insight_btn'));
  await settle();
  const words = getText('general.insight.served', '张苞', '蓝色');
  expect([toasts, question()]).toEqual([[words], null]);

  // On the appointment stage the other one has risen further.
  const { general } = role;
  // Now 220 is in the roster, and the map leads from 220 back to 120. Rising to 120 must still be
  // refused with the same words.
  general.changeGeneral(ZHANG_BAO[2], ZHANG_BAO[3]);
  general.inheritCellGenerals.set(ZHANG_BAO[3], ZHANG_BAO[2]);
  toasts.length = 0;
  clock.run(1);
  tap(at('insight_btn'));
  await settle();
  // Cleared before the comparison, so that a failure leaves no entry behind for the tests that
  // share this role.
  general.inheritCellGenerals.clear();
  expect([toasts, question()]).toEqual([[words], null]);
});

test('where the last food that is short is found', async () => {
  // Bun and meat are both one short and wine is complete, so the later of the two, meat, has to be
  // offered.
  await open(1, { bun_num: 99, meat_num: 49, wine_num: 20 });
  // The spy lets the call through, so RES_WAY_VIEW really opens and has to be hidden below.
  const show = vi.spyOn(UIManager.instance, 'open');
  tap(at('insight_btn'));
  expect(show).toHaveBeenCalledWith(ViewModule.RES_WAY_VIEW, Kind.MEAT);
  show.mockRestore();
  await settle();
  UIManager.instance.hide(ViewModule.RES_WAY_VIEW);
  // The food is asked for once more around the visit to the other view, as the stock may have
  // changed there.
  expect(server.requests).toEqual([[Protocol.C_2_S_GENERAL_EPIPHANY_INFO, { general_id: 20 }]]);
});

test('later steps can be looked at, but for those that are closed', async () => {
  await open(2);
  const shown = () => ['preBtn', 'nextBtn', 'insight_btn'].map((name) => at(name).active);
  const now = () => textAt('attrsNode/old_soldierNum');
  const soldiers = (quality: keyof typeof ZHANG_BAO) =>
    withCommas(StaticData.instance.general.json[ZHANG_BAO[quality]].soldierNum);
  // The order is back, forward, rise. The present step has nothing before it, and only there can
  // he rise.
  expect([shown(), now()]).toEqual([[false, true, true], soldiers(2)]);
  tap(at('nextBtn'));
  expect([shown(), now()]).toEqual([[true, true, false], soldiers(3)]);
  tap(at('nextBtn'));
  // No quality 4 exists in his row, so 5 follows 3, and the step from 5 to 6 is the last.
  expect([shown(), now()]).toEqual([[true, false, false], soldiers(5)]);
  tap(at('preBtn'));
  expect(now()).toBe(soldiers(3));
  role.purpleGeneralStatus = 1;
  tap(at('nextBtn'));
  // With status 1 the step from 5 is closed, so going forward from 3 leads round to the present
  // step.
  expect(now()).toBe(soldiers(2));

  UIManager.instance.hideAll();
  await open(5);
  // For a general of quality 5 that step is his present one: it is shown despite the status,
  // without neighbours.
  expect([shown(), now()]).toEqual([[false, false, true], soldiers(5)]);
});
