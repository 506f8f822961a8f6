import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Sprite } from '@/engine';
import { Soldier } from '@/modules/battle/Soldier';
import { BattleGroupIdleArmy } from '@/modules/battle_group/BattleGroupIdleArmy';
import { Text } from '@/theme';

export default (
  <node name="idle_army_group">
    <BattleGroupIdleArmy />
    <node name="rider" anchor={[0.5, 0.174]}>
      <Sprite />
      <MultipleEffect />
      <Soldier />
    </node>
    <Text name="player_name" size={18} outline={4} width={236} shrink y={-20} />
  </node>
);
