import { BattleResultEnum, BattleSideEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { bloodOf } from '@/rules/worldBoss';
import { GeneralJson } from '@/static_data/GeneralJson';
import type { WorldBossRow } from '@/static_data/WorldBossJson';
import { type Army, lossesOf } from '../../battle/Army';
import { armyOfTroop } from '../../battle/armies';
import { Battle } from '../../battle/Battle';
import type { Battlefield } from '../../battle/Battlefield';
import { arenaShareOf, armyInArena } from '../arena/arenaFights';
import type { Player } from '../Player';
import { table } from '../table';

/** Number of rounds in a fight against a demon. */
const ROUNDS = 6;
/** Generals, among whom the demons are. */
const generals = Object.values(table(GeneralJson).json);
const BODY = 752;
/** Place in the middle of the front row. */
const LOCATION = 2;
const LEVEL = 200;
/** Damage bonus of all armies against a demon. */
const DAMAGE_BONUS = 80;

/** Demon of a day. */
export interface Demon {
  readonly row: WorldBossRow;
  readonly level: number;
}

export interface Strike {
  readonly reportId: string;
  readonly hurt: number;
}

const generalIdOf = ({ row: { name } }: Demon): number =>
  generals.find((general) => general.name === name)?.ident ?? 0;

function armyOfDemon(demon: Demon): Army {
  const troop = { location: LOCATION, generalId: generalIdOf(demon), level: LEVEL };
  const body = { soldierId: BODY, soldierNum: bloodOf(demon.level) };
  const army = armyOfTroop({ name: demon.row.name, formationId: 1, Army: [{ ...troop, ...body }] });
  return { ...army, level: demon.level };
}

/**
 * Army at full strength, since these fights cost no soldiers. Simulated lords get bonuses as in the
 * arena.
 */
export function armyAgainstDemon(player: Player, isPlayed: boolean): Army {
  const arenaShare = isPlayed ? 0 : arenaShareOf(player);
  const army = armyInArena({ player, generalId: 0, arenaShare });
  const effects = new Map(army.effects);
  const { ALL_ATTACK_PERCENT } = EFFECT_TYPE;
  effects.set(ALL_ATTACK_PERCENT, (1 + (effects.get(ALL_ATTACK_PERCENT) ?? 0)) * DAMAGE_BONUS - 1);
  return { ...army, effects };
}

/** Share of the demon's health from which a fight counts as a victory. */
const VICTORY_SHARE = 0.01;

/** Damage to the demon in a battle. */
const hurtIn = (battle: Battle): number => {
  const [hurt = 0] = lossesOf(battle.defender, battle.armyAfter(BattleSideEnum.RIGHT)).values();
  return hurt;
};

/** Runs a fight against a demon; equal seeds give equal fights. */
export function strikeDemon(
  army: Army,
  demon: Demon,
  battlefield: Battlefield,
  seed?: number,
): Strike {
  const { WIN, FAIL } = BattleResultEnum;
  const { reportId, defender } = battlefield.fight(army, armyOfDemon(demon), {
    kind: ReportFieldTypeEnum.PVE_WORLD_BOSS,
    rounds: ROUNDS,
    seed,
    judge: (battle) => (hurtIn(battle) >= VICTORY_SHARE * bloodOf(demon.level) ? WIN : FAIL),
  });
  const [hurt = 0] = defender.values();
  return { reportId, hurt };
}

/** Damage of a fight that needs no report. */
export const hurtBy = (army: Army, demon: Demon, seed: number): number =>
  hurtIn(new Battle(army, armyOfDemon(demon), seed, ROUNDS));
