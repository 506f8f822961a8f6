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
  };
  readonly medal: ForceAndRateModel;
  readonly militaryBook: ForceAndRateModel;
  readonly cityShape: ForceModel;
}

/** The server's figure for a general, with the shares exchanged that have changed on this side since. */
export function generalPower(role: FightRole, id: number): number {
  const reported = role.general.reportedForceAttrs;
  const power = role.general.generalForceMap.get(id);
  if (!reported || !power) {
    return 0;
  }
  const before = sumShares(reported);
  const now = sumShares(currentShares(role, role.general.fightForceAttrs ?? reported));
  const own = (power - before.amount) / (1 + before.rate);
  return Math.round(own * (1 + now.rate) + now.amount);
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
