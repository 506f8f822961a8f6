import { Account } from '@/cache/account/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { SHARE_OF_OFFICE } from '@/rules/dispatch';
import { marketLimit } from '@/rules/market';
import { SHARE_OF_CENTRE, SHARE_OF_MINT } from '@/rules/smelting';
import { capacityForFood, foodOfHarvest } from '@/rules/stores';
import type { LevelFunctionRow } from '@/static_data/LevelFunctionObj';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { levelText } from '@/utils/levelText';

const { COIN_STORE, CARGO_WHARF, BARN, SHOP, MARKET, FIELD, CAMP, GROUND } = BuildEnum;
const { MILITARY, ARMY_OFFICE, MINT, NAVY_HALL, MALL_CENTER } = BuildEnum;

/** Ability of a building, now and after its next level. */
export interface Gain {
  readonly name: string;
  readonly now: string;
  readonly next: string;
}

/** Gain of a building's next level; undefined for buildings that only unlock others. */
export function gainOf(ident: number, level: number): Gain | undefined {
  const gain = (name: string, write: (level: number) => string): Gain => ({
    name: getText(`build.next.${name}`),
    now: write(level),
    next: write(level + 1),
  });
  switch (ident) {
    case COIN_STORE:
    case CARGO_WHARF:
      return gain('coin', (at) => inShort(Formula._getMaxCoin(at)));
    case BARN:
      return gain('food', (at) => inShort(foodAt(at)));
    case SHOP:
      return gain('shop', levelText);
    case FIELD:
      return gain('field', (at) => inShort(foodOfHarvest(at)));
    case MILITARY:
      return gain('military', levelText);
    case ARMY_OFFICE:
      return gain('dispatch', (at) => percent(SHARE_OF_OFFICE * at));
    case MINT:
    case NAVY_HALL:
      return gain('smelting', (at) => percent(SHARE_OF_MINT * at));
    case MALL_CENTER:
      return gain('smelting', (at) => percent(SHARE_OF_CENTRE * at));
    default:
      return undefined;
  }
}

const percent = (share: number): string => `+${(share * 100).toFixed(1)}%`;

/** Gain of the next level in one sentence, for buildings with daily news of their own. */
export function newsOf(ident: number, level: number): string {
  const next = level + 1;
  switch (ident) {
    case MARKET:
      return marketLimit(next) > marketLimit(level)
        ? getText('build.next.market', inShort(marketLimit(next)))
        : getText('build.next.market.full');
    case CAMP:
      return getText('build.next.camp', inShort(Formula.maxSoldierNum(next)));
    case GROUND:
      return nextPlace(level);
    default:
      return '';
  }
}

/** Next level of the main hall that opens a function, with the names of these functions. */
export function nextFunctions(
  level: number,
): readonly [level: number, readonly LevelFunctionRow[]] | null {
  const { levelFunction } = StaticData.instance;
  for (const group of levelFunction.getLevelFunctions()) {
    const functions = group.level > level ? levelFunction.getOpenedAt(group.level) : [];
    if (functions.length > 0) {
      return [group.level, functions];
    }
  }
  return null;
}

/** Next level of the drill ground that opens a place in every formation. */
function nextPlace(level: number): string {
  const [{ Location: places }] = Object.values(StaticData.instance.formation.json);
  const next = places.find((place) => place.level > level);
  return next ? getText('build.next.ground', next.level) : getText('build.next.ground.full');
}

function foodAt(level: number): number {
  const { mainCity } = Account.get().role;
  return capacityForFood(level, mainCity.getBuildLevelById(BuildEnum.HAVEN));
}
