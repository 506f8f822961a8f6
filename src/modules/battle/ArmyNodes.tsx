import hurtTxt from '@assets/prefabs/modules/battle/hurt_txt';
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { BRUSH_FONT, Label, Picture, type PrefabContent, Sprite } from '@/engine';
import { INK, Text } from '@/theme';
import { Army } from './Army';
import { Soldier } from './Soldier';

const FLAGS = ['left/0', 'left/1', 'left/2', 'right/0', 'right/1', 'right/2'];
/** What is shown on an army, from below. */
const BELOW = ['moralefullIcon', 'buffIcon'];
const ABOVE = [
  'onBuffIcon',
  'onDebuffIcon',
  'onOtherBuffIcon',
  'moraleIcon',
  'demoraleIcon',
  'effectIcon',
  'launchIcon',
];

const holders = (names: readonly string[]): PrefabContent =>
  names.map((name) => <node name={name} />);

/** An army with its back to the left or to the right. */
export function ArmyNodes({ name, back }: { name: string; back: -1 | 1 }) {
  return (
    <node name={name} size={[150, 120]} anchor={[0.5, 0.35]}>
      <Army
        _flagIconAry={FLAGS.map((flag) => `ui/scenes/battle/flag/${flag}`)}
        _hurtTxtPrefab={hurtTxt}
      />
      {holders(BELOW)}
      <node name="flag" x={62 * back} y={34}>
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
      <node name="plate" y={-50} size={[116, 30]}>
        <Picture path="ui/scenes/battle/plate" />
        <node name="rim">
          <Picture path="ui/scenes/battle/plateRim" />
        </node>
        <node name="blood" x={-49} y={-9.2} size={[98, 4.4]} anchor={[0, 0.5]} color={INK.gain}>
          <Picture sizing="custom" path="ui/scenes/battle/plain" />
        </node>
        <Text name="name" size={17} width={104} shrink y={4} />
      </node>
      <node name="skill_name" y={74}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={30}
          gradient={[0xfff7d2, 0xf6d78d, 0xd09a48]}
          outlineWidth={5}
          outlineColor={0x2d0806}
        />
      </node>
    </node>
  );
}
