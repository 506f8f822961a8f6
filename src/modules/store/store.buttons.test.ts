import { findDeep, openTab, role, server, testButtons } from '@test/buttons';
import { giveItem, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';

/** The bag, with nothing else in it. */
const openBag = (ep_id: number, level: number) => async () => {
  Object.assign(role, { warehouseNum: 9, gold: 5000 });
  takeItems(server, role);
  giveItem(server, ep_id, { level });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE);
  await settle();
  return window;
};

/** The question how a chest of the bag is to be opened. */
const openBagChest = (id: number) => async () => {
  tap(findDeep(await openBag(id, 1)(), 'useBtn')!);
  await settle();
  return UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!.node;
};

testButtons([
  ['saleBtn', openBag(101, 1), 'C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE'],
  ['oneKeyDownLevel', openBag(101, 2), 'C_2_S_EQUIPMENT_ACTION'],
  ['buy', openBag(101, 1), 'C_2_S_ACCELERATE_WAREHOUSE_CELL'],
  ['confirm', openBagChest(1221), 'C_2_S_USE_CHEST'],
  ['confirm', openBagChest(1201), 'C_2_S_USE_CHEST'],
]);
