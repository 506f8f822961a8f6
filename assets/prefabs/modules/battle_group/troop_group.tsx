/*
 * Places a troop: nine empty seats for the army, a flag behind them and a plate with name and men.
 * BattleGroupTroop on the root gets the army prefab.
 */
import { BattleGroupTroop } from '@/modules/battle_group/BattleGroupTroop';
import { LordFlagNodes } from '@/modules/battle_group/LordFlagNodes';
import { LordPlateNodes } from '@/modules/battle_group/LordPlateNodes';
import { onField } from '@/modules/battle_group/onField';
import { INK, Text } from '@/theme';
import army from './army_left_group';

/**
 * Seat 1 lies at onField(50, -50), seat 5 at onField(0, 0), seat 9 at onField(-50, 50).
 */
const SEATS = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/**
 * Used both between ranks and between the seats of a rank.
 */
const STEP = 50;
/** Drawing order behind all soldiers. */
const BEHIND = -1000;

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
    <LordFlagNodes z={BEHIND} />
    <LordPlateNodes width={172}>
      <Text name="player_name" size={19} outline={3} align="left" width={88} shrink x={-76} y={5} />
      <Text
        name="men"
        size={18}
        color={INK.sand}
        outline={3}
        align="right"
        width={60}
        shrink
        x={76}
        y={5}
      />
    </LordPlateNodes>
    <node name="numbers" />
  </node>
);
