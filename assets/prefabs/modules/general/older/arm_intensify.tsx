/*
 * Lays out the upgrade screen for soldiers: a list at the left, and beside it two soldiers with an
 * arrow between them, their rates and a row of materials. Two components divide the work: the root
 * one receives the prefab for list rows, and the one on the property node receives the prefab for
 * materials.
 */
import { Sprite } from '@/engine';
import { RateRows } from '@/modules/general/arm/RateRows';
import { ArmIntensifyLogic } from '@/modules/general/older/ArmIntensifyLogic';
import { ArmReinforcedPropertyLogic } from '@/modules/general/older/ArmReinforcedPropertyLogic';
import { ArrowButton, GoldButton, GreenButton, Panel, Part, ScrollArea, Text } from '@/theme';
import row from './arm_reinforced_item';
import material from './arm_up_material_item';

/** Distance of both sides from the middle. */
const SIDE = 204;

/**
 * Picture and name of one side. The callers pass -204 and 204, so the arrow, at the same height of
 * 222, lies midway between the two.
 */
const Soldier = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={222}>
    <Part part="ui/kit/cells/5" size={[120, 120]} />
    <node name="soldier_icon" size={[108, 108]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="soldier_name" size={24} outline={4} width={200} shrink y={-84} />
  </node>
);

/**
 * Rates of one side in a single column of 280. The two centres are 408 apart, so 128 remains
 * between the columns.
 */
const Rates = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={100}>
    <RateRows columns={1} width={280} step={33} number="value" grade="score" />
  </node>
);

/** Upgrade of soldiers, which covers everything except the column of generals. */
export default (
  <node name="arm_intensify" x={66} y={-30}>
    <ArmIntensifyLogic _preItem={row} />
    <Panel size={[1020, 636]} />
    <ScrollArea name="list" size={[210, 500]} x={-384} y={36} />
    <node name="property" x={116}>
      <ArmReinforcedPropertyLogic _preMaterialItem={material} />
      <Soldier name="left" x={-SIDE} />
      <Soldier name="right" x={SIDE} />
      <Rates name="left_info" x={-SIDE} />
      <Rates name="right_info" x={SIDE} />
      <Part part="ui/kit/arrow" y={222} />
      <ArrowButton name="left_arrow" left x={-370} y={30} />
      <ArrowButton name="right_arrow" x={370} y={30} />
      <ScrollArea horizontal name="materials" size={[620, 134]} y={-166} />
    </node>
    <GoldButton name="do_up" text="#1362#" size={[220, 58]} x={116} y={-270} />
    <GreenButton name="back" text="返回" size={[180, 54]} x={-384} y={-266} click="onBack" />
  </node>
);
