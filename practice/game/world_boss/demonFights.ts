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

/** A demon bears with an army for so long. */
const ROUNDS = 6;
/** The demons among the generals, by whose hands and with what body they fight. */
const generals = Object.values(table(GeneralJson).json);
const BODY = 752;
/** The front, in the middle. */
const LOCATION = 2;
const LEVEL = 200;
/** Men fight a demon with a rage that they have against nobody else. */
const RAGE = 80;

/** The demon of a day. */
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

/** Nobody dies there: everybody comes with all his men. Lords whom nobody plays are as strong as others. */
export function armyAgainstDemon(player: Player, isPlayed: boolean): Army {
  const arenaShare = isPlayed ? 0 : arenaShareOf(player);
  const army = armyInArena({ player, generalId: 0, arenaShare });
  const effects = new Map(army.effects);
  const { ALL_ATTACK_PERCENT } = EFFECT_TYPE;
  effects.set(ALL_ATTACK_PERCENT, (1 + (effects.get(ALL_ATTACK_PERCENT) ?? 0)) * RAGE - 1);
  return { ...army, effects };
}

/** Whoever brings down so much of his blood goes home as a victor, though the demon stands. */
const TRIUMPH = 0.01;

/** What a battle has cost the demon, who stands alone. */
const hurtIn = (battle: Battle): number => {
  const [hurt = 0] = lossesOf(battle.defender, battle.armyAfter(BattleSideEnum.RIGHT)).values();
  return hurt;
};

/** Lets an army strike a demon; the same seed gives the same fight. */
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
    judge: (battle) => (hurtIn(battle) >= TRIUMPH * bloodOf(demon.level) ? WIN : FAIL),
  });
  const [hurt = 0] = defender.values();
  return { reportId, hurt };
}

/** What such a strike costs the demon when nobody will ever watch it. */
export const hurtBy = (army: Army, demon: Demon, seed: number): number =>
  hurtIn(new Battle(army, armyOfDemon(demon), seed, ROUNDS));
