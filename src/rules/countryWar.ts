/** Score from which the reward of a war is free. */
export const FREE_REWARD = 100;
/** Gold that it costs below. */
export const PRICE_OF_REWARD = 100;
/** The item that great deeds of a country bring to all its lords. */
export const CHEST = 775;

/** Prizes by the country's rank. */
const PRIZES = [
  { exploit: 1400, armySoul: 8000, gold: 100 },
  { exploit: 1000, armySoul: 6500, gold: 80 },
  { exploit: 800, armySoul: 5000, gold: 70 },
];
const NOTHING = { exploit: 0, armySoul: 0, gold: 0 };
/** Largest additional rewards for the country's score, and the score for all of them. */
const MORE = { exploit: 7000, armySoul: 15_000, chests: 5 };
const WHOLE = 4_500_000;

/** Rewards of each lord of a country for a war, by the country's place and score. */
export function rewardOfCountry(place: number, score: number) {
  const { exploit, armySoul, gold } = PRIZES[place - 1] ?? NOTHING;
  const share = Math.floor((100 * score) / WHOLE);
  const part = (whole: number) => Math.floor((share / 100) * whole);
  return {
    exploit: exploit + part(MORE.exploit),
    armySoul: armySoul + part(MORE.armySoul),
    gold,
    chests: part(MORE.chests),
  };
}

/** Places up to here have rewards of their own; later ones go by their percentage. */
const FIRST = 10;
/** Counts for a place that nobody knows. */
const LAST = 100;

/** The range in which a lord's place lies among all: which kind of range, and where in it. */
export function rangeOf(place: number, last: number): { type: 0 | 1; value: number } {
  const isKnown = place > 0 && last > 0;
  const [own, all] = isKnown ? [place, last] : [place || LAST, last || LAST];
  if (own <= FIRST) {
    return { type: 0, value: own };
  }
  const percent = Math.ceil((100 * (own - FIRST)) / (all - FIRST) + 0.5);
  return { type: 1, value: percent <= 0 ? LAST : Math.min(percent, LAST) };
}
