import { findDeep, opened, openTab, role, server, testButtons } from '@test/buttons';
import { giveItem, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';

/** The bag, with nothing else in it. */
const openBag = (ep_id: number, level: number) => async () => {
  Object.assign(role, { warehouseNum: 9, gold: 5000 });
  takeItems(server, role);
  giveItem(server, ep_id, { level });
  const window = await openTab(MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE);
  await settle();
  return window;
};

/** Opens the bag with a number of cells and of seconds online, which decide on the next cell. */
const openCells = (warehouseNum: number, onlineSecond: number) => async () => {
  const window = await openBag(101, 1)();
  const warehouseCellInfo = { id: 2, online_second: 0, cost: 0 };
  Object.assign(role, { warehouseNum, onlineSecond, warehouseCellInfo });
  return window;
};

/** The question how a chest of the bag is to be opened. */
const openBagChest = (id: number) => async () => {
  tap(findDeep(await openBag(id, 1)(), 'useBtn')!);
  return opened(ViewModule.COMMON_DIALOG_VIEW);
};

testButtons([
  ['saleBtn', openBag(101, 1), 'C_2_S_SALE_EQUIPMENT_FROM_WAREHOUSE'],
  ['oneKeyDownLevel', openBag(101, 2), 'C_2_S_EQUIPMENT_ACTION'],
  ['buy', openBag(101, 1), 'C_2_S_ACCELERATE_WAREHOUSE_CELL'],
  ['buy', openCells(9, 99_999), 'C_2_S_UNBIND_WAREHOUSE_CELL'],
  ['buy', openCells(60, 0), 'C_2_S_ADD_WAREHOUSE_NUM'],
  ['confirm', openBagChest(1221), 'C_2_S_USE_CHEST'],
  ['confirm', openBagChest(1201), 'C_2_S_USE_CHEST'],
  ['useBtn', openBag(1441, 1), 'C_2_S_PASS_PORT_SENIOR_UNLOCK'],
]);
