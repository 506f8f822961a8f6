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

/** What a duel that is won adds to the attack of the winner's army, in percent: more for a single blow. */
const BONUS = { ofOneBlow: 10, usual: 6 };

/** What somebody at the top has gained on his way, as parts of what his generals bring themselves. */
const SEASONED = {
  level: 300,
  power: 6.8,
  attributes: 3,
  soldiers: 0.6,
  skill: 16,
  attack: 1,
  defense: 0.6,
} as const;

/** The weakest lords bring so little of their strength, and a level adds so much: who plays finds somebody to beat. */
const [LEAST_STRENGTH, STRENGTH_OF_LEVEL] = [0.12, 1 / 40];

/** Somebody in the arena. */
export interface Contender {
  readonly player: Player;
  /** Who of his generals fights alone for him; 0 for nobody. */
  readonly generalId: number;
  /** How far he has come on that way, from 0 to 1. Those who play bring what they really have. */
  readonly seasoning: number;
  /** The one of his formations that fights; his usual one without it. */
  readonly formationId?: number;
}

/** Lords whom nobody plays own nothing but generals: in the arena they are as strong as others of their level. */
export const seasoningOf = ({ level }: Player): number =>
  Math.min(1, level / SEASONED.level) ** 1.2;

/** Those who play are as strong as they are. */
const strengthOf = ({ player, seasoning }: Contender): number =>
  seasoning === 0 ? 1 : Math.min(1, LEAST_STRENGTH + player.level * STRENGTH_OF_LEVEL);

export const powerInArena = (contender: Contender): number => {
  const { player, seasoning } = contender;
  return Math.round(armyPowerOf(player) * (1 + SEASONED.power * seasoning) * strengthOf(contender));
};

/** What came of a fight, for the attacker. */
export interface ArenaFight {
  readonly isWon: boolean;
  readonly duel: ArenaChallengeResult;
  /** What the duel has added to the attack of its winner's army, in percent. */
  readonly bonus: number;
  readonly battleReport: string;
  readonly duelReport: string;
}

const DUELS = {
  [BattleResultEnum.WIN]: ArenaChallengeResult.GENERAL_WIN,
  [BattleResultEnum.FAIL]: ArenaChallengeResult.GENERAL_LOSE,
  [BattleResultEnum.EVEN]: ArenaChallengeResult.GENERAL_DRAW,
};

/** Nobody dies in the arena: everybody comes with all his men, and takes them home again. */
export function armyInArena(contender: Contender, bonus = 0): Army {
  const { player, seasoning, formationId } = contender;
  const army = armyOf(player, formationId);
  const { ALL_ATTACK_PERCENT, ALL_DEFENSE_PERCENT } = EFFECT_TYPE;
  const effects = new Map(army.effects);
  const raise = (effect: EFFECT_TYPE, rate: number) =>
    effects.set(effect, (effects.get(effect) ?? 0) + rate);
  raise(ALL_ATTACK_PERCENT, bonus / 100 + SEASONED.attack * seasoning);
  raise(ALL_DEFENSE_PERCENT, SEASONED.defense * seasoning);
  return {
    ...army,
    units: army.units.map((unit) => seasoned(unit, seasoning, strengthOf(contender))),
    effects,
  };
}

function seasoned(unit: Unit, seasoning: number, strength: number): Unit {
  const growth = 1 + SEASONED.attributes * seasoning;
  const soldiers = Math.round(unit.maxSoldierNum * (1 + SEASONED.soldiers * seasoning) * strength);
  return {
    ...unit,
    maxSoldierNum: soldiers,
    curSoldierNum: soldiers,
    skillLevel: unit.skillLevel + Math.round(SEASONED.skill * seasoning),
    leader: unit.leader * growth,
    attack: unit.attack * growth,
    mental: unit.mental * growth,
  };
}

function duelistInArena(contender: Contender): Duelist {
  const { player, generalId, seasoning } = contender;
  const duelist = duelistOf(player, generalId);
  const growth = 1 + SEASONED.attributes * seasoning;
  return {
    ...duelist,
    hurt: Math.round(duelist.hurt * growth * strengthOf(contender)),
    bloodFlow: Math.round(duelist.bloodFlow * growth * strengthOf(contender)),
  };
}

/** Who fights alone for somebody who has not chosen: the strongest. */
export const championOf = ({ generals }: Player): number =>
  generals.reduce((best, one) => (one.attack > best.attack ? one : best)).id;

/** First their generals fight alone, then the armies. */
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

/** The outcome among those whom nobody watches. */
export const wouldWin = (attacker: Contender, defender: Contender): boolean =>
  new Battle(armyInArena(attacker), armyInArena(defender), roll(2 ** 31)).result ===
  BattleResultEnum.WIN;
