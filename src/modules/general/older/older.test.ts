/*
 * Drives the general overview and the views for skills, insight and soldier reset against a test
 * server: taps go in, and the tests check requests, node states and toasts. Stage, role and server
 * are opened once and shared, so `beforeEach` sends the roster afresh, opens the overview and then
 * empties the recorded requests and toasts. The tests give the answers by hand through
 * `server.answer`, so the order of tap, answer and check matters. `settle` is awaited where a view
 * or its content must have arrived before it is looked up.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { ArmReinforcedPropertyLogic } from './ArmReinforcedPropertyLogic';
import { ArmSkinItemLogic } from './ArmSkinItemLogic';
import { GeneralLogic } from './GeneralLogic';

/** 赵云, and 张苞, who has not come far. */
const [ZHAO_YUN, ZHANG_BAO] = [504, 20];

const { role, server, toasts } = await openTestStage();
let overview: Node;
/** Soldiers that can be reinforced twice, in the order of their steps, and others of the second level. */
let chain: number[];
let young: number;

beforeAll(() => {
  const { reinforceSoldier, soldier } = StaticData.instance;
  const steps = [...reinforceSoldier.reinforceSoldierIds.keys()];
  // The first key starts the chain. The tests read its indexes 0, 1 and 2, so it needs at least
  // three soldiers, which makes two steps.
  chain = reinforceSoldier.getAllSoldierId(steps[0]);
  young = Object.values(soldier.json).find(({ level, isSkin }) => level === 2 && !isSkin)!.ident;
});
beforeEach(async () => {
  // The first general fights with a soldier from the start of the chain, so he has something to
  // reinforce. The second has `young` in both places, and his button for reinforcement is expected
  // to be dark.
  const soldiers = { soldier_id_1: chain[0], soldier_id_2: young, battle_soldier_id: chain[0] };
  const recruits = { soldier_id_1: young, soldier_id_2: young, battle_soldier_id: young };
  const generals = [
    { id: ZHAO_YUN, quality_type: 6, skill_id: 51, skill_level: 15, level: 80, ...soldiers },
    { id: ZHANG_BAO, quality_type: 1, level: 3, ...recruits },
  ].map((one) => Object.assign(new GeneralInfo(), one));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  overview = (await openView(ViewModule.GENERAL_VIEW)).node;
  await settle();
  // Whatever the opening has sent is dropped, so that a test can compare the whole list of
  // requests and not just its end.
  server.requests.length = 0;
  toasts.length = 0;
});

const avatars = () => overview.getComponentsInChildren(GeneralLogic);
/**
 * Each row becomes the list of its label texts, a caption followed by its value.
 */
const infoRows = () =>
  overview
    .find('general_info/scroll/view/content/info')!
    .children.map((row) => row.getComponentsInChildren(Label).map(({ text }) => text));
const insight = () => overview.find('general_info/scroll/view/content/avatar_border/dun_wu')!;
const tab = () => overview.find('current_arm')!;
const arm = (path: string) => tab().find(path)!;
const isLit = (node: Node) => node.getComponent(Button)!.interactable;

test('the first general is shown at once, and whoever is tapped takes his place', () => {
  expect(avatars().map(({ isSelected }) => isSelected)).toEqual([true, false]);
  expect(infoRows().slice(0, 2)).toEqual([
    ['武将', '赵云80级'],
    ['功勋', '0'],
  ]);
  // Insight is hidden for the general of quality 6 and level 80, and appears below for the one of
  // quality 1 and level 3.
  expect(insight().active).toBe(false);

  tap(avatars()[1].node);
  expect(avatars().map(({ isSelected }) => isSelected)).toEqual([false, true]);
  expect(infoRows()[0]).toEqual(['武将', '张苞3级']);
  expect(insight().active).toBe(true);
  // Turning to another general asks for his reinforcements and for nothing else.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_REINFORCED_SOLDIER_INFO, { general_id: ZHANG_BAO }],
  ]);
  expect(isLit(arm('general_arm_info/intensify'))).toBe(false);
});

test('who fights is asked for once, and soldiers rise after a question', async () => {
  const [first, second] = arm('general_arm/arm_selected').children;
  tap(second);
  const wish = { general_id: ZHAO_YUN, soldier_id: young };
  expect(server.requests).toEqual([[Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER, wish]]);
  // No answer has come yet, so the same wish must not be sent a second time.
  tap(second);
  expect(server.requests).toHaveLength(1);

  tap(arm('general_arm/change_arm'));
  await settle();
  // The question is made of four texts, 2 to 5, one to a line.
  const lines = [2, 3, 4, 5].map((line) => getText(`dialog.general.text${line}`));
  expect(question()?.contentStr).toBe(lines.join('\n'));
  question()!.onConfirm();
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_TRANSFER_SOLDIER,
    { general_id: ZHAO_YUN },
  ]);

  // A `ret` other than 0 is a refusal, here told to the player as a toast picked by `failed_type`.
  const refusal = { ret: 1, failed_type: 2, general_id: ZHAO_YUN };
  server.answer(Protocol.S_2_C_TRANSFER_SOLDIER_RES, refusal);
  expect(toasts).toEqual(['将魂不足，无法转职']);

  const risen = { ret: 0, general_id: ZHAO_YUN, soldier_id_1: chain[1], soldier_id_2: chain[0] };
  // Puts a rebuilt soldier in place first, so that the check below can show that rising sets
  // `rebuild_soldier_id_1` back to 0.
  role.general.amendGeneralData(ZHAO_YUN, chain[0], 'rebuild_soldier_id_1');
  server.answer(Protocol.S_2_C_TRANSFER_SOLDIER_RES, risen);
  await settle();
  const { soldier_id_1, rebuild_soldier_id_1 } = role.general.getGeneralById(ZHAO_YUN)!;
  expect([soldier_id_1, rebuild_soldier_id_1]).toEqual([chain[1], 0]);
  // The soldier who fought before, `chain[0]`, stands in the second place now, yet the mark is
  // expected on the first.
  expect(first.find('checkmark')!.active).toBe(true);

  // The server says nothing of who fights now.
  clock.run(6);
  // The button that led to a question before now gives a toast at once.
  tap(arm('general_arm/change_arm'));
  expect(toasts).toContain(getText('dialog.general.error16'));
});

test('reinforcement goes step by step along its chain', async () => {
  tap(arm('general_arm_info/intensify'));
  await settle();
  const panel = overview.find('arm_intensify')!;
  const step = panel.getComponentInChildren(ArmReinforcedPropertyLogic)!;
  // Reads as: can go left, can go right, can reinforce this step.
  const shown = () => [step.isHaveLeft, step.isHaveRight, isLit(panel.find('do_up')!)];
  // The panel opens at the first step, with nothing to its left, and the tab of soldiers is hidden
  // as long as it is open.
  expect([shown(), tab().active]).toEqual([[false, true, true], false]);

  tap(panel.find('property/right_arrow')!);
  // The second step can be looked at in advance, but not taken before the first.
  expect(shown()).toEqual([true, false, false]);
  tap(panel.find('property/left_arrow')!);
  tap(panel.find('do_up')!);
  await settle();
  question()!.onConfirm();
  const request = { general_id: ZHAO_YUN, soldier_id: chain[0] };
  expect(server.requests).toEqual([[Protocol.C_2_S_REINFORCED_SOLDIER, request]]);
  server.answer(Protocol.S_2_C_REINFORCED_SOLDIER, {
    general_id: ZHAO_YUN,
    origin_soldier_id: chain[0],
    current_soldier_id: chain[1],
  });
  // The answer leaves the panel at the first step. That one is done, so its button is dark, and
  // the second step has become possible instead.
  expect(shown()).toEqual([false, true, false]);
  tap(panel.find('property/right_arrow')!);
  expect(shown()).toEqual([true, false, true]);
  tap(panel.find('back')!);
  expect([panel.active, tab().active]).toEqual([false, true]);

  // Both steps are told as one.
  server.answer(Protocol.S_2_C_REINFORCED_SOLDIER_INFO, {
    general_id: ZHAO_YUN,
    reinforced_soldiers: `${chain[0]},${chain[2]}`,
  });
  tap(arm('general_arm_info/intensify'));
  await settle();
  // The told pair runs from `chain[0]` straight to `chain[2]` and leaves out `chain[1]`. Both
  // steps must count as done: the panel opens at the last one, and neither can be taken again.
  expect(shown()).toEqual([true, false, false]);
  tap(panel.find('property/left_arrow')!);
  expect(shown()).toEqual([false, true, false]);
});

test('skins are listed once both answers for this general are there', async () => {
  tap(arm('general_arm_info/skin'));
  await settle();
  const { soldier } = StaticData.instance;
  // The skins of the same type as the soldier who fights. The test needs two of them, one worn and
  // one to change to.
  const skins = [...soldier.soldierSkins.values()]
    .filter(({ type }) => type === soldier.getSoldierById(chain[0])?.type)
    .map(({ ident }) => ident);
  const items = () => overview.find('arm_skin')!.getComponentsInChildren(ArmSkinItemLogic);
  const button = overview.find('arm_skin/container/btn_active')!;
  // The ids of the active items only; the empty array makes `flatMap` drop the others.
  const worn = () => items().flatMap(({ isActive, skinId }) => (isActive ? skinId : []));
  const [one, other] = skins;
  // Sends both answers for one general: the skins he has, and the one among them that is active.
  const answer = (general_id: number) => {
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { general_id, skins });
    server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO, {
      general_id,
      skins: [one],
    });
  };
  // Both answers are there now, but for the general who is not shown, so the list has to stay
  // empty.
  answer(ZHANG_BAO);
  expect(items()).toHaveLength(0);
  answer(ZHAO_YUN);
  await settle();
  // With the worn skin in place there is nothing to activate, so the button stays dark until
  // another skin is tapped.
  expect([worn(), isLit(button)]).toEqual([[one], false]);

  server.requests.length = 0;
  tap(items().find(({ skinId }) => skinId === other)!.node);
  tap(button);
  expect(server.requests).toEqual([
    [
      Protocol.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION,
      { general_id: ZHAO_YUN, skin_id: other },
    ],
  ]);
  const update = { skin_id: other, origin_skin_id: one, b_action: 1 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, {
    general_id: ZHANG_BAO,
    ...update,
  });
  // The update named the other general and must not touch what is shown. The same update for the
  // right one follows.
  expect(worn()).toEqual([one]);
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, {
    general_id: ZHAO_YUN,
    ...update,
  });
  expect([worn(), isLit(button)]).toEqual([[other], false]);
});

test('the reset of soldiers leads away from the overview, and back to it', async () => {
  tap(arm('general_arm_info/reset'));
  await settle();
  const reset = UIManager.instance.getView(ViewModule.GENERAL_SOLDIER_RESET_VIEW);
  // The overview is only hidden, not closed: the same node is expected to be active again further
  // down.
  expect(overview.active).toBe(false);
  // The soldier changes without an answer from the server, so the new name can appear only if the
  // overview reads the data again on its return.
  Object.assign(role.general.getGeneralById(ZHAO_YUN)!, { soldier_id_1: chain[1] });
  reset?.disposeSelf();
  await settle();
  expect(overview.active).toBe(true);
  const name = arm('general_arm/arm_selected/soldier1/soldier_name');
  const risen = StaticData.instance.soldier.getSoldierById(chain[1])?.name;
  expect(name.getComponent(Label)?.text).toBe(risen);
});

test('a skill rises by the cards that the player has chosen', async () => {
  const row = StaticData.instance.skill.getSkillById(51)!;
  const { type } = StaticData.instance.skillUpgrade.getItemById(51)!;
  // Seven cards of the type that this skill needs. The label sets them against the price of the
  // next level, hence 7/2.
  role.material.updateResourceById(Kind.SKILL_CARD, [[type, 7]]);
  const skill = { ...row, skill_level: 15 };
  const { node } = await openView(ViewModule.SKILL_VIEW, ZHAO_YUN, skill);
  const textAt = (name: string) => node.find(`container/${name}`)!.getComponent(Label)!.text;
  expect([textAt('current_level'), textAt('normal_book_text')]).toEqual(['当前15级', '7/2']);
  server.requests.length = 0;
  tap(node.find('container/btnDoUpSkill')!);
  const request = { general_id: ZHAO_YUN, is_spec: 0 };
  expect(server.requests).toEqual([[Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP, request]]);
  server.answer(Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP, { general_id: ZHAO_YUN, skill_level: 16 });
  // The open view follows the answer from level 15 to 16 without being opened again.
  expect(textAt('current_level')).toBe('当前16级');
});

test('insight waits until every food is exactly enough, then loads the roster anew', async () => {
  const { node } = await openView(ViewModule.INSIGHT_VIEW, ZHANG_BAO);
  const button = node.find('panel/btnDoGeneralDuWu')!;
  // This tap comes before the amounts of food are known and must send nothing.
  tap(button);
  const food = { general_id: ZHANG_BAO, bun_exp: 100, meat_exp: 50 };
  const requests = () => server.requests.map(([id]) => id);
  expect(requests()).not.toContain(Protocol.C_2_S_GENERAL_EPIPHANY);
  // Buns and meat stay at 100 and 50 throughout, so the wine decides: 0 is too little, 21 is too
  // much, and only 20 lights the button.
  for (const wine_exp of [0, 21]) {
    server.answer(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, { ...food, wine_exp });
    expect(isLit(button)).toBe(false);
  }
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, { ...food, wine_exp: 20 });
  expect(node.find('panel/materials')!.size).toEqual({ width: 210, height: 150 });
  clock.run(1);
  tap(button);
  expect(requests()).toContain(Protocol.C_2_S_GENERAL_EPIPHANY);
  const info = Object.assign(new GeneralInfo(), { id: 120, quality_type: 2 });
  // The answer takes the old general away and brings a new one under another id. The roster is
  // then asked for as a whole, and the view closes by itself.
  server.answer(Protocol.S_2_C_GENERAL_EPIPHANY, { rm_general_id: ZHANG_BAO, info });
  expect(requests().at(-1)).toBe(Protocol.C_2_S_ALLGENERAL_INFO);
  expect(UIManager.instance.getView(ViewModule.INSIGHT_VIEW)).toBeNull();
});
