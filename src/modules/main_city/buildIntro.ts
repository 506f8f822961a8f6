import { Account } from '@/cache/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { getText } from '@/utils/getText';

const DRILL_RATE = 60 * 1.1;
const DRAFT_RATE = 1500;
/** From each level on, what a further level adds to the market's daily limit. */
const MARKET_STEPS = [
  [0, 4_000],
  [100, 20_000],
  [200, 200_000],
] as const;
const MARKET_MAX_LEVEL = 250;

/** What a building of a level does for the player in numbers; empty for most. */
export function buildIntro(ident: number, level: number): string {
  switch (ident) {
    case BuildEnum.GROUND:
      return getText('intro.drillGround.text1') + Math.round(DRILL_RATE * level);
    case BuildEnum.MARKET:
      return marketIntro(level);
    case BuildEnum.CAMP:
      return campIntro(level);
    default:
      return '';
  }
}

/** The food and silver that may be traded in a day. */
export function marketLimit(level: number): number {
  const counted = Math.min(level, MARKET_MAX_LEVEL);
  return MARKET_STEPS.reduce((limit, [from, rate], index) => {
    const to = MARKET_STEPS[index + 1]?.[0] ?? MARKET_MAX_LEVEL;
    return limit + Math.max(0, Math.min(counted, to) - from) * rate;
  }, 0);
}

function marketIntro(level: number): string {
  const { marketInfo } = Account.get().role;
  if (!marketInfo) {
    return '';
  }
  const limit = marketLimit(level);
  return [
    getText('intro.market.text1'),
    getText('intro.market.text2') + limit,
    `${getText('intro.market.text3')}${limit - marketInfo.cumulate_trade_num}\n`,
  ].join('\n');
}

function campIntro(level: number): string {
  const { freeNum } = Account.get().role.draft;
  return [
    getText('intro.barracks.text1') + DRAFT_RATE * level,
    `${getText('bug.other19')}<color = #00FF6C>${freeNum}</color>`,
    `${getText('intro.barracks.text2')}${DRAFT_RATE * (level + 1)}\n`,
  ].join('\n');
}
