import { BattleReportVersionEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { BattleChallengeAction as Blow, type DuelReport } from '@/utils/ChallengeBattleReport';
import { Dice } from './Dice';

export type Duelist = DuelReport['offense'] & {
  /** Loss that every blow adds to what his force does. */
  readonly edge?: number;
};

const COMMON = [Blow.AT_CI, Blow.AT_TIAO, Blow.AT_PI];
const GREAT = { rate: 0.15, power: 2 };
/** Probability that an attack ends the duel. */
const DEADLY_RATE = 0.02;
/** Smallest loss from an attack, as a share of the health, so that every duel ends. */
const LEAST_PART = 1 / 20;

/** Duel of two generals, who attack in turn. A missing one loses. */
export function duel(offense: Duelist, defence: Duelist, seed: number): DuelReport {
  const dice = new Dice(seed);
  const fighters = [offense, defence];
  const blood = fighters.map(({ generalId, bloodFlow }) => (generalId > 0 ? bloodFlow : 0));
  const rounds: DuelReport['rounds'] = [];
  while (blood.every((left) => left > 0)) {
    const striker = rounds.length % 2;
    const struck = 1 - striker;
    const { hurt, edge = 0 } = fighters[striker];
    const least = fighters[struck].bloodFlow * LEAST_PART;
    const blow = strike(Math.max(hurt + edge, least), blood[struck], dice);
    rounds.push(blow);
    blood[struck] -= blow.hurt;
  }
  return { version: BattleReportVersionEnum.V_110, offense, defence, rounds, result: judge(blood) };
}

function strike(force: number, left: number, dice: Dice): DuelReport['rounds'][number] {
  if (dice.chance(DEADLY_RATE)) return { action: Blow.AT_MIAOSHA, hurt: left };
  const isGreat = dice.chance(GREAT.rate);
  const hurt = force * dice.between(0.8, 1.2) * (isGreat ? GREAT.power : 1);
  const action = isGreat ? Blow.AT_BISHA : dice.choose(COMMON);
  return { action, hurt: Math.min(left, Math.ceil(hurt)) };
}

function judge([offense, defence]: number[]): BattleResultEnum {
  if (offense > 0) return BattleResultEnum.WIN;
  return defence > 0 ? BattleResultEnum.FAIL : BattleResultEnum.EVEN;
}
