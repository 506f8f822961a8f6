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
    /** The shares behind those figures, as they were reported. */
    readonly reportedForceAttrs: Readonly<FightShares> | null;
    /** Shared bonuses, with the client's own changes to confidants and horses. */
    readonly fightForceAttrs: Readonly<FightShares> | null;
    readonly soulForceValue: number;
    getGeneralById(id: number): Attributes | undefined;
  };
  readonly medal: ForceAndRateModel;
  readonly militaryBook: ForceAndRateModel;
  readonly cityShape: ForceModel;
}

/**
 * The server's figure for a general, with the shares exchanged that have changed on this side since. Somebody whom it has
 * not rated is measured by the others.
 */
export function generalPower(role: FightRole, id: number, general?: Attributes): number {
  const { reportedForceAttrs: reported, fightForceAttrs, generalForceMap } = role.general;
  if (!reported) {
    return 0;
  }
  const before = sumShares(reported);
  const withoutShares = (power: number) => (power - before.amount) / (1 + before.rate);
  const power = generalForceMap.get(id);
  const own = power ? withoutShares(power) : estimate(role, withoutShares, general);
  if (own === 0) {
    return 0;
  }
  const now = sumShares(currentShares(role, fightForceAttrs ?? reported));
  return Math.round(own * (1 + now.rate) + now.amount);
}

/** What a general would have by himself if he were worth as much to the server as the rated ones. */
function estimate(
  { general: roster }: FightRole,
  withoutShares: (power: number) => number,
  general?: Attributes,
): number {
  let [powers, strengths] = [0, 0];
  for (const [id, power] of roster.generalForceMap) {
    const rated = roster.getGeneralById(id);
    if (rated) {
      powers += withoutShares(power);
      strengths += strengthOf(rated);
    }
  }
  return general && strengths > 0 ? (strengthOf(general) * powers) / strengths : 0;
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
