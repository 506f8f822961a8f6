/*
 * Builds an army for the formation screen, with a flag, its soldiers and a name plate. The number
 * of soldiers comes from Army.SOLDIER_NUM, so it follows the battle code, and their nodes count
 * from soldier_1.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { BRUSH_FONT, Label, Sprite } from '@/engine';
import { Army } from '@/modules/battle/Army';
import { Soldier } from '@/modules/battle/Soldier';
import { FormationArmy } from '@/modules/pre_fight/FormationArmy';
import { Plate, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';

/**
 * Three flags of the left side come first, then three of the right, so right/1 has index 4.
 */
const FLAGS = ['left/0', 'left/1', 'left/2', 'right/0', 'right/1', 'right/2'];

/**
 * The plate follows the width of nameLb with 26 to spare and is at least 84 wide.
 */
export default (
  <node name="formation_army" size={[150, 120]} anchor={[0.5, 0.4]}>
    <FormationArmy _flagIconAry={FLAGS.map((flag) => `ui/scenes/battle/flag/${flag}`)} />
    <node name="troop" scale={0.82}>
      <node name="flag" y={16}>
        <Sprite />
        <node name="name_txt">
          <Label fontFamily={BRUSH_FONT} fontSize={28} outlineWidth={2} outlineColor={0x2d0806} />
        </node>
      </node>
      {Array.from({ length: Army.SOLDIER_NUM }, (_, index) => (
        <node name={`soldier_${index + 1}`} anchor={[0.5, 0.174]}>
          <Sprite />
          <MultipleEffect />
          <Soldier />
        </node>
      ))}
    </node>
    <Plate name="plate" size={[84, 28]} y={-42}>
      <FitAround around="nameLb" room={26} minWidth={84} />
    </Plate>
    <Text name="nameLb" size={19} y={-42} />
  </node>
);
