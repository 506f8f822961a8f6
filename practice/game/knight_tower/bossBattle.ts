import { ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import type { Army } from '../../battle/Army';
import { armyOf, armyOfTroop } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Player } from '../Player';

/** The bosses among the generals, and the body with which each fights. */
const GUARDS = [
  { generalId: 1464, soldierId: 751 },
  { generalId: 1465, soldierId: 752 },
];
/** The front, in the middle. */
const LOCATION = 2;
/** So many strikes of lords whose level is the difficulty beat a boss ... */
const STRIKES = 19;
/** ... and so many soldiers would each of them beat without the tower's blessing, for each level. */
const PROWESS = 300;
/** How much the blessing has to raise an attack to double what it costs the enemy. */
const RAISE = 4 / 3;

export interface Strike {
  readonly reportId: string;
  /** The soldiers that it has cost the boss. */
  readonly loss: number;
}

/** A boss is far larger than any army: before the tower each army strikes many times as hard. */
function blessed(army: Army, total: number, difficulty: number): Army {
  const growth = Math.max(1, total / (STRIKES * PROWESS * difficulty));
  const effects = new Map(army.effects);
  const { ALL_ATTACK_PERCENT } = EFFECT_TYPE;
  const raise = (1 + (effects.get(ALL_ATTACK_PERCENT) ?? 0)) * growth ** RAISE - 1;
  effects.set(ALL_ATTACK_PERCENT, raise);
  // The fallen rise again before the next strike.
  const units = army.units.map((unit) => ({ ...unit, curSoldierNum: unit.maxSoldierNum }));
  return { ...army, units, effects };
}

/** Lets a lord strike a boss who has so many of his soldiers left. */
export function strikeBoss(
  knight: Player,
  boss: KnightBossRow,
  { difficulty, total, left }: { difficulty: number; total: number; left: number },
  battlefield: Battlefield,
): Strike {
  const [guard] = GUARDS.slice(boss.ident - 1);
  const troop = { ...guard, location: LOCATION, level: difficulty, soldierNum: left };
  const { reportId, defender } = battlefield.fight(
    blessed(armyOf(knight), total, difficulty),
    armyOfTroop({ name: boss.name, formationId: 1, Army: [troop] }),
    { kind: ReportFieldTypeEnum.PVE_KNIGHT_TOWER },
  );
  return { reportId, loss: defender.get(guard.generalId) ?? 0 };
}
