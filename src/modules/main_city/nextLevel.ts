import { Account } from '@/cache/account/Account';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { marketLimit } from '@/rules/market';
import { capacityForFood, foodOfHarvest } from '@/rules/stores';
import type { LevelFunctionRow } from '@/static_data/LevelFunctionObj';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { isWayBuilt } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';

const { MAIN_CITY, COIN_STORE, BARN, SHOP, MARKET, FIELD, MILITARY, CAMP, GROUND } = BuildEnum;

/** What a building's next level brings, in a line; empty for buildings that only open the way to others. */
export function describeNextLevel(ident: number, level: number): string {
  const next = level + 1;
  const write = (amount: number) => inShort(amount);
  switch (ident) {
    case MAIN_CITY:
      return nextFunctions(level);
    case COIN_STORE:
      return getText('build.next.coin', write(Formula._getMaxCoin(next)));
    case BARN:
      return getText('build.next.food', write(foodAt(next)));
    case SHOP:
      return getText('build.next.shop', next);
    case MARKET:
      return getText('build.next.market', write(marketLimit(next)));
    case FIELD:
      return getText('build.next.field', write(foodOfHarvest(next)));
    case MILITARY:
      return getText('build.next.military', next);
    case CAMP:
      return getText('build.next.camp', write(Formula.maxSoldierNum(next)));
    case GROUND:
      return nextPlace(level);
    default:
      return '';
  }
}

/** The level that opens something new next, and what that is. */
function nextFunctions(level: number): string {
  const groups = StaticData.instance.levelFunction.getLevelFunctions();
  const next = groups.find((group) => group.level > level && functionsOpenedAt(group.level).length);
  const names = next && functionsOpenedAt(next.level).map(({ name }) => name);
  return next && names ? getText('build.next.functions', next.level, names.join('、')) : '';
}

/** What the main hall opens with a level, without what has no screen yet. */
export function functionsOpenedAt(level: number): LevelFunctionRow[] {
  return StaticData.instance.levelFunction
    .getOpenedAt(level)
    .filter(({ forwardId }) => forwardId === undefined || isWayBuilt(forwardId));
}

/** The level of the drill ground that opens one more place in every formation. */
function nextPlace(level: number): string {
  const [{ Location: places }] = Object.values(StaticData.instance.formation.json);
  const next = places.find((place) => place.level > level);
  return next ? getText('build.next.ground', next.level) : getText('build.next.ground.full');
}

function foodAt(level: number): number {
  const { mainCity } = Account.get().role;
  return capacityForFood(level, mainCity.getBuildLevelById(BuildEnum.HAVEN));
}
