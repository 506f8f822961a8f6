/*
 * Shows one waiting rider above a plate with the player's name. The scale of 1.2 sits on the node
 * around the rider, so the plate beside it in the tree keeps its size.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Sprite } from '@/engine';
import { Soldier } from '@/modules/battle/Soldier';
import { BattleGroupIdleArmy } from '@/modules/battle_group/BattleGroupIdleArmy';
import { LordPlateNodes } from '@/modules/battle_group/LordPlateNodes';
import { Text } from '@/theme';

export default (
  <node name="idle_army_group">
    <BattleGroupIdleArmy />
    <node name="place" scale={1.2}>
      <node name="rider" anchor={[0.5, 0.174]}>
        <Sprite />
        <MultipleEffect />
        <Soldier />
      </node>
    </node>
    <LordPlateNodes width={116} y={-24}>
      <Text name="player_name" size={19} outline={3} width={104} shrink y={5} />
    </LordPlateNodes>
  </node>
);
