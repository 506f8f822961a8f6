/*
 * Checks a single army on a test stage: its figures, flag, buffs, morale, numbers and moves, and
 * the tip that tells of it. makeArmy builds it from a sample unit and hangs it under screen.root;
 * from then on time passes through clock.run and clock.tick. The nodes made are kept in one shared
 * list and destroyed after each test, so that no army stands in the way of the next.
 */
import army from '@assets/prefabs/modules/battle/army';
import armyLeft from '@assets/prefabs/modules/battle/army_left';
import armyTips from '@assets/prefabs/modules/battle/army_tips_ui';
import { sampleBattle } from '@test/battleReports';
import { middleOf } from '@test/scene';
import { openTestStage, settle } from '@test/testStage';
import { afterEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleAtkEffectEnum, BattleSideEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { clock, instantiate, Label, type Node, Sprite, screen } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import type { BattleUnit } from '@/utils/BattleReport';
import { Army } from './Army';
import { ArmyTipsBuffItem } from './ArmyTipsBuffItem';
import { ArmyTipsView } from './ArmyTipsView';
import { HurtTxt } from './HurtTxt';
import { Soldier } from './Soldier';

const { LEFT, RIGHT } = BattleSideEnum;
const nodes: Node[] = [];

await openTestStage();
afterEach(() => {
  // splice(0) empties the list while handing over its nodes, so none of them is destroyed again
  // after the next test.
  for (const node of nodes.splice(0)) {
    node.destroy();
  }
});

const LIU_BEI = 401;

/** An army of 900 soldiers, unless told otherwise. */
async function makeArmy(changes: Partial<BattleUnit> = {}, side = RIGHT): Promise<Army> {
  const node = instantiate(side === LEFT ? armyLeft : army);
  const made = node.getComponent(Army)!;
  nodes.push(node);
  screen.root.addChild(node);
  // The changes come last and win over the sample and the fixed general. Unit and side are set
  // before initArmy, in the same order as in Troops.initTroop.
  made.battleUnit = { ...sampleBattle.atker.units[0]!, generalId: LIU_BEI, idx: 0, ...changes };
  made.side = side;
  made.initArmy();
  await settle();
  return made;
}

/**
 * Fallen figures are told by their inactive nodes, so the count goes by that and not by the number
 * of Soldier components.
 */
const standing = ({ node }: Army) =>
  node.getComponentsInChildren(Soldier).filter((soldier) => soldier.node.active).length;
const effectsOn = ({ node }: Army, holder: string) =>
  node.find(holder)!.children.map(({ name }) => name);

// One figure stands for 100 soldiers, rounded up: 750 left give 8, 199 give 2, and a single man
// still gives 1. A blow of 5000 leaves 0 and no negative number.
test.each([
  [150, 750, 8],
  [701, 199, 2],
  [899, 1, 1],
  [900, 0, 0],
  [5000, 0, 0],
])('of 900 soldiers %d fall: %d are left, and %d figures stand', async (hurt, left, figures) => {
  const hit = await makeArmy();
  hit.hurt(hurt);
  // The figures and the flag are looked at after three seconds, when the falling is over.
  clock.run(3);
  const { active } = hit.node.find('flag')!;
  expect([hit.armyData.curSoldierNum, standing(hit), hit.isDie(), active]).toEqual([
    left,
    figures,
    left === 0,
    left > 0,
  ]);
});

test('nobody comes back but those who were there, and the dead rise again at once', async () => {
  // 800 and 500 healed would make 1300, but the army stops at its full 900 and nine figures.
  const healed = await makeArmy({ curSoldierNum: 800 });
  const [lost, left] = ['lost', 'blood'].map((bar) => healed.node.find(`over/plate/${bar}`)!);
  expect(lost.width).toBe(left.width);
  healed.hurt(-500);
  expect([healed.armyData.curSoldierNum, standing(healed)]).toEqual([900, 9]);
  healed.hurt(900);
  // Right after the blow the bar of lost soldiers is still wider than that of the living, which it
  // matched before.
  expect(lost.width).toBeGreaterThan(left.width);
  // Only 0.2 seconds pass, so the army is revived while its figures are still falling. The three
  // seconds after that show that the broken-off fall hides nobody later: 450 soldiers keep 5
  // figures and the flag.
  clock.run(0.2);
  healed.relive(450);
  clock.run(3);
  expect([standing(healed), healed.node.find('flag')!.active]).toEqual([5, true]);
});

test.each([
  [RIGHT, 6, 'right/2', [-12, 31]],
  [RIGHT, 5, 'right/1', [-9, 37]],
  [LEFT, 6, 'left/2', [12, 31]],
  [LEFT, 1, 'left/0', [4, 19]],
])('side %d, quality %d: the flag %s', async (side, quality, flag, place) => {
  const { json } = StaticData.instance.general;
  // Takes the first general of the wanted quality, so the test names no general itself; the table
  // must hold one for each quality listed.
  const general = Object.values(json).find(({ qualityType }) => qualityType === quality)!;
  const { node } = await makeArmy({ generalId: general.ident, name: general.name }, side);
  const initial = node.find('flag/name_txt')!;
  // The frame's name is compared with the last character of the path alone, such as "2" of
  // "right/2". The side shows in the place of the letter, whose x is negative on the right and
  // positive on the left.
  expect(node.find('flag')!.getComponent(Sprite)!.spriteFrame?.name).toBe(flag.slice(-1));
  expect([initial.getComponent(Label)!.text, [initial.x, initial.y]]).toEqual([
    general.name[0],
    place,
  ]);
});

test('buffs show their effect once, until they end themselves or with the army', async () => {
  const held = await makeArmy();
  // Value 0 for a buff that the army does not have adds nothing. The next two calls set the same
  // kind to 1 and then 2, which leaves one entry and one effect.
  held.setBuff(1, 0);
  held.setBuff(1, 1);
  held.setBuff(1, 2);
  held.setBuff2(2, 1, 4);
  expect([[...held.armyData.buffMap], effectsOn(held, 'buffIcon')]).toEqual([
    [
      [1, 2],
      [2, 1],
    ],
    ['AURA_RAISE', 'AURA_GUARD'],
  ]);
  // -1 is the answer for a buff that was set without an overlay.
  expect([1, 2].map((type) => held.armyData.getBuff2Overlay(type))).toEqual([-1, 4]);
  // Five seconds on, both effects must still be visible, since they last as long as their buffs.
  clock.run(5);
  const lights = held.node.find('buffIcon')!.children;
  expect(lights.map((light) => light.active && light.opacity > 0)).toEqual([true, true]);
  held.setBuff(1, 0);
  expect(effectsOn(held, 'buffIcon')).toEqual(['AURA_GUARD']);
  held.hurt(900);
  // A fallen army has lost its buffs and takes no new one.
  held.setBuff(3, 1);
  expect([held.armyData.buffMap.size, effectsOn(held, 'buffIcon')]).toEqual([0, []]);
});

test('full morale burns as long as it is full', async () => {
  const brave = await makeArmy();
  const fire = brave.node.find('moralefullIcon')!;
  // Counted from 0, the changes lead to 60, 100, 90 and 120, and full is 100. The fire therefore
  // goes on, off and on again.
  const seen = [60, 40, -10, 30].map((change) => {
    brave.playMorale(change);
    return fire.active;
  });
  // One TX026 after two times of full morale: the effect is used again and not added a second
  // time.
  expect([seen, effectsOn(brave, 'moralefullIcon')]).toEqual([
    [false, true, false, true],
    ['TX026'],
  ]);
});

// A blow that is both kinds gets both marks, the second raised by 30 so that they do not cover
// each other.
test.each([
  [BattleAtkEffectEnum.CRITICAL, [['TX024', 0]]],
  [BattleAtkEffectEnum.BACK, [['TX023', 0]]],
  [
    BattleAtkEffectEnum.CRITICAL_BACK,
    [
      ['TX023', 0],
      ['TX024', 30],
    ],
  ],
  [0, []],
])('blow %d is marked', async (effect, marks) => {
  const fighter = await makeArmy();
  fighter.playExtraEffect(effect);
  // The holder has other children too, such as the plate, so the marks are picked by the start of
  // their names.
  const shown = fighter.node.find('over')!.children.filter(({ name }) => name.startsWith('TX'));
  expect(shown.map(({ name, y }) => [name, y])).toEqual(marks);
});

test('a number makes room for the next one, and each is used again', async () => {
  const hit = await makeArmy();
  const numbers = () =>
    hit.node.getComponentsInChildren(HurtTxt).map(({ node }) => {
      return [node.active, node.getComponent(Label)!.text];
    });
  hit.hurt(10);
  clock.tick();
  hit.hurt(-5);
  clock.tick();
  expect(numbers()).toEqual([
    [true, '-10'],
    [true, '5'],
  ]);
  // The older number has gone while the newer one still shows; its text stays in the hidden label.
  clock.run(0.2);
  expect(numbers()).toEqual([
    [false, '-10'],
    [true, '5'],
  ]);
  clock.run(2);
  // Both labels are free by now, so the third number takes the first one and the list does not
  // grow.
  hit.hurt(20);
  expect(numbers()).toEqual([
    [true, '-20'],
    [false, '5'],
  ]);
});

test('what waits for a move goes on, also when nobody is left to move', async () => {
  const beaten = await makeArmy();
  const goOn = vi.fn();
  beaten.play(ActionEnum.ATTACK, goOn);
  // The army falls in the middle of its attack. The waiting callback must run at once, as the
  // battle would otherwise stand still.
  beaten.hurt(900);
  expect(goOn).toHaveBeenCalledTimes(1);
  // A dead army still answers a new move. Two calls in the end also prove that the broken-off
  // attack did not report again.
  beaten.play(ActionEnum.HIT, goOn);
  clock.run(3);
  expect(goOn).toHaveBeenCalledTimes(2);
});

test('the tip tells of the army under the finger, and follows it', async () => {
  const { armyData, node } = await makeArmy({ name: '', soldierId: 0, skillLevel: 3 });
  const tipNode = instantiate(armyTips);
  nodes.push(tipNode);
  screen.root.addChild(tipNode);
  // The stubbed emit keeps the events from their listeners, so that just the calls are examined.
  const emit = vi.spyOn(EventCenter.instance, 'emit').mockReturnValue();
  screen.input.touchStart(0, middleOf(node));
  const pos = middleOf(node);
  expect(emit).toHaveBeenLastCalledWith(EventEnum.BATTLE_TIPS_SHOW, { data: armyData, pos });
  screen.input.touchEnd(0, pos);
  expect(emit).toHaveBeenLastCalledWith(EventEnum.BATTLE_TIPS_HIDE);
  emit.mockRestore();

  const tip = tipNode.getComponent(ArmyTipsView)!;
  // Morale above 100 is told as it is, while its bar ends at the width of the full soldiers' bar.
  armyData.morale = 150;
  tip.init(armyData);
  const text = (name: string) => tipNode.find(`army_info_ui/${name}`)!.getComponent(Label)!.text;
  const bars = ['blood_bar', 'morale_bar'].map((bar) => tipNode.find(`army_info_ui/${bar}`)!.width);
  expect([text('blood'), text('morale'), bars[0] === bars[1]]).toEqual([
    '900/900',
    '150/100',
    true,
  ]);
  const buffs = tipNode.find('army_buff_ui')!;
  expect(buffs.active).toBe(false);

  // One known row stands in for every kind of buff, so the test does not depend on which of the
  // kinds 1 to 12 the table has.
  const buff = StaticData.instance.types.getTypeInfoById(1, TypeXmlEnum.BUFF);
  vi.spyOn(StaticData.instance.types, 'getTypeInfoById').mockReturnValue(buff);
  for (let type = 12; type > 0; type--) {
    armyData.buffMap.set(type, 2);
  }
  // Nobody tells the tip of the new buffs: it reads armyData again as time passes. Of the twelve
  // it shows ten.
  clock.run(0.3);
  const items = buffs.getComponentsInChildren(ArmyTipsBuffItem).map(({ node: { x, y } }) => [x, y]);
  expect([items.length, items.at(-1), buffs.height]).toEqual([10, [313, -132], 180]);
  // Kinds 1 to 5 remain, and the panel shrinks with them.
  for (let type = 12; type > 5; type--) {
    armyData.buffMap.delete(type);
  }
  clock.run(0.3);
  expect(buffs.height).toBeLessThan(100);

  // The tip closes by itself once its army has nobody left.
  armyData.curSoldierNum = 0;
  clock.run(0.3);
  expect(tipNode.active).toBe(false);
});
