import { BattleGroupTroop } from '@/modules/battle_group/BattleGroupTroop';
import { onField } from '@/modules/battle_group/onField';
import { Plate, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import army from './army_left_group';

const SEATS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const STEP = 51;

/** Ranks of three, the first of them towards the enemy. */
export default (
  <node name="troop_group">
    <BattleGroupTroop _armyPrefab={army} />
    {SEATS.map((seat) => (
      <node
        name={`pos_${seat}`}
        {...onField(STEP * (1 - Math.floor((seat - 1) / 3)), STEP * (((seat - 1) % 3) - 1))}
      />
    ))}
    <node name="banner" z={100}>
      <Plate size={[90, 28]}>
        <FitAround around="player_name" room={24} />
      </Plate>
      <Text name="player_name" size={18} width={228} shrink />
    </node>
  </node>
);
