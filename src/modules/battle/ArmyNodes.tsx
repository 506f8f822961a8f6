/*
 * Lays out the nodes of one army, mirrored by the side its back is on. The components on these
 * nodes find their parts by name: ArmyPlate looks for "name", "blood" and "lost", so renaming a
 * node here breaks its lookup there. The two bars have the same place, size and left anchor, and
 * "lost" comes first, so whatever it still shows beyond "blood" is the recent loss. Their width of
 * 100 is what ArmyPlate reads as full strength.
 */
import buffMark from '@assets/prefabs/modules/battle/buff_mark';
import hurtTxt from '@assets/prefabs/modules/battle/hurt_txt';
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { BRUSH_FONT, Label, Picture, type PrefabContent, Sprite } from '@/engine';
import { INK, Text } from '@/theme';
import { Army } from './Army';
import { ArmyPlate } from './ArmyPlate';
import { BuffMarks } from './BuffMarks';
import { Soldier } from './Soldier';

/**
 * An army gets the pictures of both sides whatever its back, so the order counts: indices 0 to 2
 * are the left ones, 3 to 5 the right ones.
 */
const FLAGS = ['left/0', 'left/1', 'left/2', 'right/0', 'right/1', 'right/2'];
/** Signs below an army. */
const BELOW = ['moralefullIcon', 'buffIcon'];
/**
 * Signs above an army: their holders follow the soldiers among the children, while those of BELOW
 * precede the flag and the soldiers.
 */
const ABOVE = [
  'onBuffIcon',
  'onDebuffIcon',
  'onOtherBuffIcon',
  'moraleIcon',
  'demoraleIcon',
  'effectIcon',
  'launchIcon',
];

/**
 * The holders are bare nodes with nothing but a name; no picture is given to them here.
 */
const holders = (names: readonly string[]): PrefabContent =>
  names.map((name) => <node name={name} />);

/** An army with its back to the left or to the right. */
export function ArmyNodes({ name, back }: { name: string; back: -1 | 1 }) {
  // A back of -1 picks the left pictures and puts the marks at x -60 with a step of 24; 1 gives 60
  // and -24. The row thus starts at the army's back and runs inwards.
  const side = back < 0 ? 'left' : 'right';
  return (
    <node name={name} size={[150, 120]} anchor={[0.5, 0.35]}>
      <Army
        _flagIconAry={FLAGS.map((flag) => `ui/scenes/battle/flag/${flag}`)}
        _hurtTxtPrefab={hurtTxt}
      />
      <node name="ring" y={4} active={false}>
        <Picture path={`ui/scenes/battle/ring/${side}`} />
      </node>
      {holders(BELOW)}
      <node name="flag" y={30} scale={0.88}>
        <Sprite />
        <node name="name_txt">
          <Label fontFamily={BRUSH_FONT} fontSize={23} outlineWidth={2.4} outlineColor={0x2d0806} />
        </node>
      </node>
      {Array.from({ length: Army.SOLDIER_NUM }, (_, index) => (
        <node name={`soldier_${index + 1}`} anchor={[0.5, 0.174]}>
          <Sprite />
          <MultipleEffect />
          <Soldier />
        </node>
      ))}
      {holders(ABOVE)}
      <node name="over">
        <node name="plate" y={-54} size={[124, 36]}>
          <Picture path={`ui/scenes/battle/plate/${side}`} />
          <ArmyPlate />
          <node name="lost" x={-50} y={-10} size={[100, 4]} anchor={[0, 0.5]}>
            <Picture sizing="custom" path="ui/scenes/battle/plain" />
          </node>
          <node name="blood" x={-50} y={-10} size={[100, 4]} anchor={[0, 0.5]} color={INK.gain}>
            <Picture sizing="custom" path="ui/scenes/battle/plain" />
          </node>
          <Text name="name" size={19} width={108} shrink outline={3} y={5} />
          <node name="marks" x={60 * back} y={27}>
            <BuffMarks _markPrefab={buffMark} _step={-24 * back} />
          </node>
        </node>
        <node name="skill_name" y={74}>
          <Label
            fontFamily={BRUSH_FONT}
            fontSize={34}
            gradient={[0xfff7d2, 0xf6d78d, 0xd09a48]}
            outlineWidth={5}
            outlineColor={0x2d0806}
          />
        </node>
      </node>
    </node>
  );
}
