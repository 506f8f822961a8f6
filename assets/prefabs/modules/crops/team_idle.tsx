/*
 * Lays out a small army marker: a soldier picture with a name below and two coloured figures
 * above, over a ground mark named own that starts inactive.
 */
import { CorpBattleIdleArmyView } from '@/modules/crops/battle/CorpBattleIdleArmyView';
import { Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * own comes first so that the soldier is drawn over it.
 */
export default (
  <node name="team_idle">
    <CorpBattleIdleArmyView />
    <Pic name="own" path="ui/scenes/corps_battle/own" size={[96, 48]} y={-2} active={false} />
    <Pic name="soldier" path="" size={[64, 54]} y={19} />
    <node name="words">
      <Text name="player_name" size={18} outline={4} y={-14} />
      <node name="buff" y={46}>
        <Text name="atk" size={16} color={0xff9a6a} outline={4} x={-8} />
        <Text name="def" size={16} color={0x8fdcec} outline={4} x={8} />
      </node>
    </node>
  </node>
);
