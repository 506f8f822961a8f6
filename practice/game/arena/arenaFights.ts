import { ArenaChallengeResult } from '@/core/enum/ArenaEnum';
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { Army, Unit } from '../../battle/Army';
import { armyOf, duelistOf } from '../../battle/armies';
import { Battle } from '../../battle/Battle';
import type { Battlefield } from '../../battle/Battlefield';
import type { Duelist } from '../../battle/duel';
import { roll } from '../dice';
import type { Player } from '../Player';
import { armyPowerOf } from '../rank/ranks';

/** Bonus in percent that a won duel gives to the army's attack: more for a single blow. */
const BONUS = { ofOneBlow: 10, usual: 6 };

/** Bonuses of a simulated lord at the top, as shares of his generals' own values. */
const SEASONED = {
  level: 300,
  power: 6.8,
  attributes: 3,
  soldiers: 0.6,
  skill: 16,
  attack: 1,
  defense: 0.6,
} as const;

/** Strength of the weakest lords as a share of the full one, and its growth with each level. */
const [LEAST_STRENGTH, STRENGTH_OF_LEVEL] = [0.12, 1 / 40];

/** Participant of an arena fight. */
export interface Contender {
  readonly player: Player;
  /** General who fights the duel; 0 for none. */
  readonly generalId: number;
  /** Share of the simulated bonuses, from 0 to 1; players have none. */
  readonly arenaShare: number;
  /** Formation of the army; undefined for the usual one. */
  readonly formationId?: number;
}

/** Share of the simulated bonuses by level, since simulated lords own nothing but generals. */
export const arenaShareOf = ({ level }: Player): number =>
  Math.min(1, level / SEASONED.level) ** 1.2;

/** Factor of the strength; 1 for players. */
const strengthOf = ({ player, arenaShare }: Contender): number =>
  arenaShare === 0 ? 1 : Math.min(1, LEAST_STRENGTH + player.level * STRENGTH_OF_LEVEL);

export const powerInArena = (contender: Contender): number => {
  const { player, arenaShare } = contender;
  return Math.round(
    armyPowerOf(player) * (1 + SEASONED.power * arenaShare) * strengthOf(contender),
  );
};

/** Fight power of a lord as others see it; simulated lords get that of their level. */
export const powerOfLord = (player: Player, isSimulated: boolean): number =>
  powerInArena({ player, generalId: 0, arenaShare: isSimulated ? arenaShareOf(player) : 0 });

/** Result of a fight for the attacker. */
export interface ArenaFight {
  readonly isWon: boolean;
  readonly duel: ArenaChallengeResult;
  /** Bonus in percent from the duel for its winner's attack. */
  readonly bonus: number;
  readonly battleReport: string;
  readonly duelReport: string;
}

const DUELS = {
  [BattleResultEnum.WIN]: ArenaChallengeResult.GENERAL_WIN,
  [BattleResultEnum.FAIL]: ArenaChallengeResult.GENERAL_LOSE,
  [BattleResultEnum.EVEN]: ArenaChallengeResult.GENERAL_DRAW,
};

/** Army at full strength; arena fights cost no soldiers. */
export function armyInArena(contender: Contender, bonus = 0): Army {
  const { player, arenaShare, formationId } = contender;
  const army = armyOf(player, formationId);
  const { ALL_ATTACK_PERCENT, ALL_DEFENSE_PERCENT } = EFFECT_TYPE;
  const effects = new Map(army.effects);
  const raise = (effect: EFFECT_TYPE, rate: number) =>
    effects.set(effect, (effects.get(effect) ?? 0) + rate);
  raise(ALL_ATTACK_PERCENT, bonus / 100 + SEASONED.attack * arenaShare);
  raise(ALL_DEFENSE_PERCENT, SEASONED.defense * arenaShare);
  return {
    ...army,
    units: army.units.map((unit) => seasoned(unit, arenaShare, strengthOf(contender))),
    effects,
  };
}

function seasoned(unit: Unit, arenaShare: number, strength: number): Unit {
  const growth = 1 + SEASONED.attributes * arenaShare;
  const soldiers = Math.round(unit.maxSoldierNum * (1 + SEASONED.soldiers * arenaShare) * strength);
  return {
    ...unit,
    maxSoldierNum: soldiers,
    curSoldierNum: soldiers,
    skillLevel: unit.skillLevel + Math.round(SEASONED.skill * arenaShare),
    leader: unit.leader * growth,
    attack: unit.attack * growth,
    mental: unit.mental * growth,
  };
}

function duelistInArena(contender: Contender): Duelist {
  const { player, generalId, arenaShare } = contender;
  const duelist = duelistOf(player, generalId);
  const growth = 1 + SEASONED.attributes * arenaShare;
  return {
    ...duelist,
    hurt: Math.round(duelist.hurt * growth * strengthOf(contender)),
    bloodFlow: Math.round(duelist.bloodFlow * growth * strengthOf(contender)),
  };
}

/** General for the duel of a lord who has not chosen one: the strongest. */
export const championOf = ({ generals }: Player): number =>
  generals.reduce((best, one) => (one.attack > best.attack ? one : best)).id;

/** Runs a duel of two generals, followed by a fight of the armies. */
export function fightInArena(
  attacker: Contender,
  defender: Contender,
  battlefield: Battlefield,
): ArenaFight {
  const duel = battlefield.duel(duelistInArena(attacker), duelistInArena(defender));
  const { WIN, FAIL, EVEN } = BattleResultEnum;
  const gain = duel.blows === 1 ? BONUS.ofOneBlow : BONUS.usual;
  const bonus = duel.result === EVEN ? 0 : gain;
  const battle = battlefield.fight(
    armyInArena(attacker, duel.result === WIN ? bonus : 0),
    armyInArena(defender, duel.result === FAIL ? bonus : 0),
    { kind: ReportFieldTypeEnum.PVP_ATHLETICS },
  );
  return {
    isWon: battle.result === WIN,
    duel: DUELS[duel.result],
    bonus,
    battleReport: battle.reportId,
    duelReport: duel.reportId,
  };
}

/** Simplified result for fights that nobody watches. */
export const wouldWin = (attacker: Contender, defender: Contender): boolean =>
  new Battle(armyInArena(attacker), armyInArena(defender), roll(2 ** 31)).result ===
  BattleResultEnum.WIN;
