/*
 * Hands testButtons a table of button name, opener and the request that belongs to the button. An
 * opener brings a view into the state that its button needs: it sets up the shared role, opens the
 * view and plays the server's answers. The panel of a resource point serves several rows, because
 * the owner's name decides which of its buttons matters.
 */
import { findDeep, open, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { AreaInfo } from '@/network/protocol/ProtocolArea';
import { StaticData } from '@/static_data/StaticData';

/** Opens a foreign lord's city in the player's area, where attacks are allowed. */
async function openLordCity(): Promise<Node> {
  const area = 40;
  role.worldAreaId = area;
  const lord = Object.assign(new AreaInfo(), { playerName: '邻人', country_type: 9 });
  return (await openView(ViewModule.AREA_CITY_VIEW, lord, area, 1)).node;
}

/** A city in a land of the corps that the player leads. */
async function openNeighbour(): Promise<Node> {
  const [area, cropsId] = [40, 7];
  // The corps must be the one that holds the area: cropsId 7 comes back as legion_id in the answer
  // below, which the open map receives before the city panel is opened.
  Object.assign(role.crops, {
    cropsId,
    cropsState: CropsStateEnum.CROPS,
    positionId: CropsPositionEnum.LEADER,
  });
  // The lord below has country_type 1 as well, which makes him a countryman; openLordCity takes 9
  // for a foreigner.
  vi.spyOn(role, 'countryId', 'get').mockReturnValue(1);
  await openView(ViewModule.AREA_MAP_VIEW, area, 1);
  server.answer(Protocol.S_2_C_WORLD_AREA_INFO, { world_area_id: area, legion_id: cropsId });
  const lord = Object.assign(new AreaInfo(), { playerName: '邻人', country_type: 1 });
  return (await openView(ViewModule.AREA_CITY_VIEW, lord, area, 1)).node;
}

/** A field of the resource list, by who holds it. */
const openPoint = (owner_name: string) => async () => {
  // The owner's name is set against this one: '' is a free point, '邻人' belongs to another lord and
  // '本人' to the player.
  role.accName = '本人';
  const { node } = await openView(ViewModule.AREA_RESOURCE_VIEW, 40);
  tap(findDeep(node, 'item')!);
  await settle();
  const times = { keep_time: 60, plunderCdTime: 0, plunderFlag: 0 };
  server.answer(Protocol.S_2_C_RES_OWNER_INFO, { owner_name, lvl: 90, ...times });
  return UIManager.instance.getView(ViewModule.RESOURCE_ITEM_VIEW)!.node;
};

async function openLooks(): Promise<Node> {
  const looks = await open(ViewModule.AREA_CITY_CHANGE_SKIN)();
  // Every look in the table counts as owned, its id joined to the others by commas, as in '2,4'.
  const owned = Object.keys(StaticData.instance.cityFacade.json).join();
  server.answer(Protocol.S_2_C_CITY_SKIN_INFO, { default_id: 0, skin_infos: owned });
  return looks;
}

async function openFlag(): Promise<Node> {
  const flag = await open(ViewModule.AREA_CITY_CHANGE_FLAG)();
  // The text has to be in the box before the button is tapped.
  flag.getComponentInChildren(EditBox)!.text = '赵';
  return flag;
}

// openPoint is called here only to fix the owner; what it returns is the opener, which does its
// work when the test runs it.
testButtons([
  ['useBtn', openLooks, 'C_2_S_CITY_SKIN_SELECT'],
  ['sure', openFlag, 'C_2_S_CHANGE_PALYER_FLAG'],
  ['btn_2', openNeighbour, 'C_2_S_KICK_PLAYER'],
  ['btn_3', openLordCity, 'C_2_S_REQUEST_BATLE_PVP'],
  ['btn_1', openPoint(''), 'C_2_S_RES_OCCUPANCY_INFO'],
  ['btn_5', openPoint('邻人'), 'C_2_S_PLUNDER_RES'],
  ['btn_3', openPoint('本人'), 'C_2_S_DOUBLE_RES_PRODUCT'],
  ['btn_4', openPoint('本人'), 'C_2_S_PATROL_RES'],
  ['add_time', openPoint('本人'), 'C_2_S_PLUNDER_RES_TIME_ADD'],
]);
