import { ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import type { Army } from '../../battle/Army';
import { armyOf, armyOfTroop } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import type { Player } from '../Player';

/** Ids of the bosses among the generals, with their soldiers. */
const GUARDS = [
  { generalId: 1464, soldierId: 751 },
  { generalId: 1465, soldierId: 752 },
];
/** Place in the middle of the front row. */
const LOCATION = 2;
/** Number of strikes that beat a boss whose difficulty equals the lords' level. */
const STRIKES = 19;
/** Soldiers that one strike would cost without the tower's bonus, for each level. */
const LOSS_PER_LEVEL = 300;
/** Effect value that doubles the damage of an attack. */
const RAISE = 4 / 3;

export interface Strike {
  readonly reportId: string;
  /** Soldiers that the boss has lost. */
  readonly loss: number;
}

/** Army with the tower's bonus, since a boss is far stronger than any army. */
function blessed(army: Army, total: number, difficulty: number): Army {
  const growth = Math.max(1, total / (STRIKES * LOSS_PER_LEVEL * difficulty));
  const effects = new Map(army.effects);
  const { ALL_ATTACK_PERCENT } = EFFECT_TYPE;
  const raise = (1 + (effects.get(ALL_ATTACK_PERCENT) ?? 0)) * growth ** RAISE - 1;
  effects.set(ALL_ATTACK_PERCENT, raise);
  // Every strike begins with all soldiers.
  const units = army.units.map((unit) => ({ ...unit, curSoldierNum: unit.maxSoldierNum }));
  return { ...army, units, effects };
}

/** Strike of a lord against a boss with some soldiers left. */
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
