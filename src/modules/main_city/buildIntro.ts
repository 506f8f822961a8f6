/*
 * Composes the lines that tell what a level of the drill ground, the market or the camp is worth.
 * The level comes from the caller, while the market and the camp add figures of the present role.
 */
import { Account } from '@/cache/account/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { withCommas } from '@/engine';
import { marketLimit } from '@/rules/market';
import { getText } from '@/utils/getText';

const DRILL_RATE = 60 * 1.1;
const DRAFT_RATE = 1500;
/** Numbers about a building's effects at a level; empty for most buildings. */
export function buildIntro(ident: number, level: number): string {
  switch (ident) {
    case BuildEnum.GROUND:
      // Level 10 gives 660; rounding removes what floating point may leave behind.
      return getText('intro.drillGround.text1') + withCommas(Math.round(DRILL_RATE * level));
    case BuildEnum.MARKET:
      return marketIntro(level);
    case BuildEnum.CAMP:
      return campIntro(level);
    default:
      return '';
  }
}

function marketIntro(level: number): string {
  const { marketInfo } = Account.get().role;
  // What is left to trade cannot be told without the sum already traded.
  if (!marketInfo) {
    return '';
  }
  const limit = marketLimit(level);
  return [
    getText('intro.market.text1'),
    getText('intro.market.text2') + withCommas(limit),
    `${getText('intro.market.text3')}${withCommas(limit - marketInfo.cumulate_trade_num)}\n`,
  ].join('\n');
}

/**
 * At level 3 this names 4,500, then 6,000 for the next level.
 */
function campIntro(level: number): string {
  const { freeNum } = Account.get().role.draft;
  return [
    getText('intro.barracks.text1') + withCommas(DRAFT_RATE * level),
    `${getText('bug.other19')}<color = #00FF6C>${freeNum}</color>`,
    `${getText('intro.barracks.text2')}${withCommas(DRAFT_RATE * (level + 1))}\n`,
  ].join('\n');
}
