/*
 * Lays the outcome of a knight tower fight over the fight: large brush letters at the top, the
 * strikers with their numbers on the left, the drops on the right and two buttons below. It is
 * inactive at first and exported as a ready tree, which the fight view inserts as its last child.
 * `KnightTowerFightResult` fills the rows by path, and `KnightTowerDropList` works with the drop
 * prefab. The box for the drops holds two lines of four cells: 4 * 66 + 3 * 22 = 330 of 340
 * across, and 2 * 66 + 22 = 154 down.
 */
import { BRUSH_FONT, Label, Layout } from '@/engine';
import { KnightTowerDropList } from '@/modules/knight_tower/KnightTowerDropList';
import { KnightTowerFightResult } from '@/modules/knight_tower/KnightTowerFightResult';
import { Dim, GOLD_LETTERS, GoldButton, GreenButton, Heading, Stripe, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import dropItem from './drop_item';

/**
 * Eight fixed rows, 31 apart from 94 down to -123, with a stripe of 30 behind every second one.
 * The numbers also make the paths, such as `strikers/row_0/name`.
 */
const ROWS = [0, 1, 2, 3, 4, 5, 6, 7];

/** Overlay for the fight with its result. */
export default (
  <node name="result_ui" size="full" active={false}>
    <KnightTowerFightResult
      _names={ROWS.map((row) => `strikers/row_${row}/name`)}
      _numbers={ROWS.map((row) => `strikers/row_${row}/number`)}
    />
    <Dim />
    <Pic name="band" path="ui/scenes/result/band" size={[1640, 330]} x={140} y={-40} />
    <Pic name="stroke" size={[860, 190]} x={20} y={230} />
    <node name="light" size={[300, 160]} y={230} />
    <node name="outcome" y={230}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={130}
        lineHeight={180}
        letterSpacing={15}
        gradient={GOLD_LETTERS}
        outlineWidth={6}
        outlineColor={0x1a0b07}
      />
    </node>
    <node name="strikers" x={-250} y={-40}>
      <Heading text="战功" width={420} y={130} />
      {ROWS.map((row) => (
        <node name={`row_${row}`} y={94 - row * 31}>
          {row % 2 === 0 && <Stripe size={[420, 30]} />}
          <Text name="name" size={19} align="left" x={-196} width={220} shrink />
          <Value name="number" size={19} align="right" x={196} />
        </node>
      ))}
    </node>
    <Text name="text" size={24} x={250} y={90} />
    <node name="reward_list" scale={1.25} x={250} y={-50}>
      <KnightTowerDropList _itemPrefab={dropItem} />
      <node name="items" size={[340, 154]}>
        <Layout type="rows" spacing={22} />
      </node>
    </node>
    <GreenButton name="leave" text="离开" size={[180, 64]} x={-120} y={-290} click="onLeave" />
    <GoldButton name="again" text="再战" size={[180, 64]} x={120} y={-290} click="onAgain" />
  </node>
);
