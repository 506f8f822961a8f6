/*
 * Says which goods feasts consume and how many of each the player has. Foods and treasures name
 * their stock by a key, and `stockOf` turns that key into an amount, whichever part of the role
 * holds it. Position carries meaning in these lists: foods are addressed by their type number,
 * treasures by their place among a level's costs.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import type { Answers } from '@/network/protocol/Protocol';
import { FEAST_TYPE_3_LVL } from '@/rules/feast';

type CostItems = Answers['S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO'];
type Stock = keyof CostItems | 'money' | 'book' | 'jiuxi';

interface Treasure {
  readonly stock: Stock;
  readonly icon: string;
}

/** The foods in the order of `FEAST_COST_TYPE`. */
export const FOODS: readonly { readonly name: string; readonly stock: Stock }[] = [
  { name: 'dialog.epiphqny.text1', stock: 'bun_num' },
  { name: 'dialog.epiphqny.text2', stock: 'meat_num' },
  { name: 'dialog.epiphqny.text3', stock: 'wine_num' },
  { name: 'seatrade.money', stock: 'money' },
  { name: 'dialog.award.reward', stock: 'reward_order' },
];

/**
 * The number completes the picture's name: `treasure('pearl', 6)` gives an icon ending in
 * `d784_6`.
 */
const treasure = (stock: Stock, icon: number): Treasure => ({
  stock,
  icon: `${VexaPath.ICON_UI}d784_${icon}`,
});
const TREASURES = [
  treasure('pearl', 6),
  treasure('jade', 7),
  treasure('censer', 8),
  treasure('book', 15),
];
const GREAT_TREASURES = [
  treasure('amber', 9),
  treasure('sapphire', 10),
  treasure('langyaJade', 11),
  treasure('jiuxi', 16),
];

/** Treasures for a feast on the way to an army level, in the order of that level's costs. */
export const treasuresFor = (level: number): readonly Treasure[] =>
  level > FEAST_TYPE_3_LVL ? GREAT_TREASURES : TREASURES;

/** Player's amount of something served at feasts. */
export function stockOf(stock: Stock): number {
  const { general, resourcesInfo, money } = Account.get().role;
  switch (stock) {
    case 'money':
      return money;
    case 'book':
      return resourcesInfo?.rewardBook ?? 0;
    case 'jiuxi':
      return resourcesInfo?.jiuXi ?? 0;
    default:
      // 0 as long as the feast items have not been loaded, and also for one that the answer left
      // out.
      return general.costItemsData?.[stock] ?? 0;
  }
}
