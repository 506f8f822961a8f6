/*
 * Lists the stops of a tour: first a tab, then one dialog after another, most of them filled with
 * a chest from the bag. The chest helper turns a dialog and an item name into the settings of a
 * stop, and given passes the outer values on to a callback that looks the item up in the game's
 * own data.
 */
import { given, tour } from '@test/tour/Stop';
import type { ViewModule } from '@/core/enum/ViewModule';
import { CostInfoData } from '@/static_data/CostInfoData';

type Content = keyof typeof ViewModule;

/**
 * Shows a dialog for a chest of the bag. Some screens know the chest by its number, and its
 * contents.
 */
const chest = (content: Content, chest: string, isById = false) => ({
  as: content,
  with: given(
    [content, chest, isById],
    ({ equipment }, game, content, chest, isById): [ViewModule, null, ...unknown[]] => {
      // Takes the first item with exactly this name, so the bag must hold one; the ! only silences
      // the type check.
      const item = [...equipment.storeItemsList.values()].find(({ name }) => name === chest)!;
      const params = isById ? [item.dbId, item.rewards[0]?.value] : [item];
      // ViewModule is imported as a type only, so its value has to come from the game object.
      return [game.ViewModule[content], null, ...params];
    },
  ),
});

const GOODS = ['res_2', 'res_15', 'res_16'].map((name) => {
  const icon = `images/common/icon/${name}`;
  return Object.assign(new CostInfoData(), { icon, name: '珍宝', num: 100 });
});

export default tour(
  { tab: 'MOUDLE_EQUIP_WAREHOUSE' },
  { see: 'COMMON_DIALOG_VIEW', ...chest('ONE_USE_OR_OPEN_VIEW', '黄金宝箱') },
  { see: 'COMMON_DIALOG_VIEW', ...chest('OPEN_GIFT_BOX', '50级成长宝箱') },
  { see: 'COMMON_DIALOG_VIEW', ...chest('STONE_BOX_VIEW', '属性石匣', true) },
  { see: 'COMMON_DIALOG_VIEW', ...chest('SOLDIER_SKIN_BOX_VIEW', '士兵战装匣', true) },
  { see: 'COMMON_DIALOG_VIEW', ...chest('MASTER_AVATAR_BOX_VIEW', '主公头像匣') },
  { see: 'COMMON_DIALOG_VIEW', ...chest('CITY_SKIN_BOX_VIEW', '城池图样匣') },
  { see: 'COMMON_DIALOG_VIEW', ...chest('BOOK_BOX_VIEW', '兵书残卷匣', true) },
  {
    see: 'CHEST_OPEN_VIEW',
    with: given([GOODS], ({ equipment }, _game, goods) => {
      return [[...equipment.storeItemsList.values()].find(({ type }) => type === 101)!, goods];
    }),
  },
  { see: 'WAREHOUSE_DIALOG_VIEW', ...chest('TOKEN_BOX_VIEW', '将令匣') },
  { see: 'WAREHOUSE_DIALOG_VIEW', ...chest('COLLECTED_GENERAL_VIEW', '名将招贤匣', true) },
);
