/*
 * Builds the row of an enemy who can be attacked, with the fighter, the names, level, power and
 * life. The attack button calls onAttack.
 */
import { Fighter } from '@/core/common/Fighter';
import { EnemyInfoItem } from '@/modules/new_world/war/EnemyInfoItem';
import { ListRow, Note, RedButton, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Long names shrink instead of running into the next column: the name starts at -350 and may take
 * 300, so it ends at -50, before the level at -10.
 */
export default (
  <ListRow name="enemy_info_item" size={[952, 96]}>
    <EnemyInfoItem />
    <Fighter name="fighter" x={-420} />
    <Text name="name" size={22} outline={4} align="left" width={300} shrink x={-350} y={18} />
    <Note name="legion" outline={4} align="left" width={200} shrink x={-350} y={-18} />
    <Text name="level" size={21} x={-10} />
    <Note text="战力" x={92} y={18} />
    <Value name="power" size={21} width={150} shrink x={92} y={-16} />
    <Pic path="ui/scenes/country_war/sign/life" size={[30, 30]} x={206} />
    <Text name="life" size={21} align="left" x={228} />
    <RedButton name="attack_btn" text="攻打" size={[130, 56]} click="onAttack" x={388} />
  </ListRow>
);
