/*
 * Fills the shared frame for facts about the enemy with a troop's picture, to whose lower edge the
 * name is fixed.
 */
import { Sprite } from '@/engine';
import { ArmyInfoSoldierItem } from '@/modules/campaign/ArmyInfoSoldierItem';
import { EnemyFact } from '@/modules/campaign/EnemyFact';
import { Text } from '@/theme';
import { Pic } from '@/theme/Pic';

export default (
  <EnemyFact name="army_info_soldier_item" kind="army">
    <ArmyInfoSoldierItem />
    <Pic name="army_photo" path="ui/kit/cells/4" size={[140, 140]} x={-260}>
      <node name="icon">
        <Sprite />
      </node>
      <Text name="name_label" size={20} width={132} shrink outline={4} y={-54} />
    </Pic>
  </EnemyFact>
);
