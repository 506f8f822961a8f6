import { type Attributes, strengthOf } from '@/rules/generalStrength';

/** Shares of the fight power that count for every general: amounts, and rates as fractions. */
interface FightShares {
  medalVal: number;
  confidantVal: number;
  generalSoulVal: number;
  horseEqAttr: number;
  horseExAttr: number;
  techValue: number;
  bookVal: number;
  medalRate: number;
  techRate: number;
  wifeRate: number;
  officialRate: number;
  horseRateAttr: number;
  houseRate: number;
  bookRate: number;
}

interface ForceModel {
  readonly forceValue: number;
}

interface ForceAndRateModel extends ForceModel {
  readonly forceRate: number;
}

/** Data of the player that decide on the fight power. */
export interface FightRole {
  readonly general: {
    /** Fight power of each general, as the server reported it. */
    readonly generalForceMap: ReadonlyMap<number, number>;
    /** What each of them had by himself then. */
    readonly reportedStrengths: ReadonlyMap<number, number>;
    /** The shares behind those figures, as they were reported. */
    readonly reportedForceAttrs: Readonly<FightShares> | null;
    /** Shared bonuses, with the client's own changes to confidants and horses. */
    readonly fightForceAttrs: Readonly<FightShares> | null;
    readonly soulForceValue: number;
  };
  readonly medal: ForceAndRateModel;
  readonly militaryBook: ForceAndRateModel;
  readonly cityShape: ForceModel;
}

/**
 * The server's figure for a general, carried on by his own growth and by the shares that have changed on this side
 * since. Somebody whom it has not named yet is measured by the others.
 */
export function generalPower(role: FightRole, id: number, general?: Attributes): number {
  const { general: roster } = role;
  const reported = roster.reportedForceAttrs;
  if (!reported) {
    return 0;
  }
  const before = sumShares(reported);
  const withoutShares = (power: number) => (power - before.amount) / (1 + before.rate);
  const strength = general ? strengthOf(general) : 0;
  const power = roster.generalForceMap.get(id);
  const then = roster.reportedStrengths.get(id);
  const growth = strength && then ? strength / then : 1;
  const own = power ? withoutShares(power) * growth : strength * scaleOf(roster, withoutShares);
  if (own === 0) {
    return 0;
  }
  const now = sumShares(currentShares(role, roster.fightForceAttrs ?? reported));
  return Math.round(own * (1 + now.rate) + now.amount);
}

/** How much fight power the server gives for a point of strength, equipment included. */
function scaleOf(
  { generalForceMap, reportedStrengths }: FightRole['general'],
  withoutShares: (power: number) => number,
): number {
  let [powers, strengths] = [0, 0];
  for (const [id, strength] of reportedStrengths) {
    powers += withoutShares(generalForceMap.get(id) ?? 0);
    strengths += strength;
  }
  return strengths > 0 ? powers / strengths : 0;
}

function currentShares(role: FightRole, attrs: Readonly<FightShares>): FightShares {
  const { medal, militaryBook, cityShape, general } = role;
  return {
    ...attrs,
    medalVal: medal.forceValue,
    medalRate: medal.forceRate,
    generalSoulVal: general.soulForceValue,
    houseRate: cityShape.forceValue,
    // The books reckon their share only once one of them has grown.
    bookVal: militaryBook.forceValue || attrs.bookVal,
    bookRate: militaryBook.forceRate || attrs.bookRate,
  };
}

function sumShares(shares: Readonly<FightShares>): { amount: number; rate: number } {
  return {
    amount:
      shares.medalVal +
      shares.confidantVal +
      shares.generalSoulVal +
      shares.horseEqAttr +
      shares.horseExAttr +
      shares.techValue +
      shares.bookVal,
    rate:
      shares.medalRate +
      shares.techRate +
      shares.wifeRate +
      shares.officialRate +
      shares.horseRateAttr +
      shares.houseRate +
      shares.bookRate,
  };
}
