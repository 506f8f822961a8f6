/*
 * Builds a small army from numbered soldier nodes, with two inactive labels for changes in its
 * numbers drawn over them. BattleGroupArmy sits on the root, Soldier on the single figures.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Label, Sprite } from '@/engine';
import { Army } from '@/modules/battle/Army';
import { HurtTxt } from '@/modules/battle/HurtTxt';
import { Soldier } from '@/modules/battle/Soldier';
import { BattleGroupArmy } from '@/modules/battle_group/BattleGroupArmy';

/**
 * The count comes from Army, so the nodes, beginning with soldier_1, follow a change made there.
 */
const SOLDIERS = Array.from({ length: Army.SOLDIER_NUM }, (_, index) => index + 1);

const Loss = ({ name }: { name: string }) => (
  <node name={name} active={false}>
    <Label fontSize={34} outlineWidth={6} outlineColor={0x3a0a06} />
    <HurtTxt />
  </node>
);

/** Nine soldiers, smaller than in a battle of two sides. */
export default (
  <node name="army_left_group" scale={0.68}>
    <BattleGroupArmy />
    {SOLDIERS.map((number) => (
      <node name={`soldier_${number}`} anchor={[0.5, 0.174]}>
        <Sprite />
        <MultipleEffect />
        <Soldier />
      </node>
    ))}
    <node name="numbers">
      <Loss name="hurt_add" />
      <Loss name="hurt_reduce" />
    </node>
  </node>
);
