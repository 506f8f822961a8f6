/*
 * Opens each view of a place in a state where its buttons may act, and pairs every button with the
 * request that its tap should send. The openers return functions or promises of the view's node,
 * after the answers the view waits for have been given.
 */
import { role, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_WorldAreaInfo } from '@/network/protocol/ProtocolWorld';
import { StaticData } from '@/static_data/StaticData';

/** A place of the world that the player's corps, which he leads, holds or wants. */
const openWorld =
  (
    view: ViewModule.WORLD_AREA_CITY | ViewModule.WORLD_AREA_RES,
    place: number,
    legion_id: number,
  ) =>
  async (): Promise<Node> => {
    // Differs from the places opened below, since a city that is already home refuses the move.
    role.worldAreaId = 11;
    // Corps 7 matches a legion_id of 7, so the player holds that place; with 0 he can attack it.
    Object.assign(role.crops, { cropsState: 2, cropsId: 7, positionId: 0 });
    // Otherwise an unpassed chapter could stop the move with a message.
    vi.spyOn(role.campaign, 'isPassInstance').mockReturnValue(true);
    const { node } = await openView(view, StaticData.instance.worldMap.getItemById(place)!);
    const info = { ...new Protocol_S2C_WorldAreaInfo(), legion_id, dev_val: [0, 0, 0] };
    server.answer(Protocol.S_2_C_WORLD_AREA_INFO, info);
    // Nothing gained yet, so the harvest is still allowed.
    server.answer(Protocol.S_2_C_LOAD_RES_BENEFIT_INFO, { cur_gain_nums: 0 });
    return node;
  };

async function openDevelopment(): Promise<Node> {
  const info = { ...new Protocol_S2C_WorldAreaInfo(), dev_val: [0, 0, 0] };
  return (await openView(ViewModule.WORLD_DEV, info)).node;
}

testButtons([
  ['btn_2', openWorld(ViewModule.WORLD_AREA_CITY, 32, 0), 'C_2_S_AREA_MOVECITY'],
  ['btn_4', openWorld(ViewModule.WORLD_AREA_CITY, 32, 0), 'C_2_S_REQUEST_MUTI_BATTLE_PVP'],
  ['btn_5', openWorld(ViewModule.WORLD_AREA_CITY, 32, 7), 'C_2_S_CITY_DOOR'],
  ['btn_1', openWorld(ViewModule.WORLD_AREA_RES, 63, 7), 'C_2_S_GAIN_WORLD_RES_BENEFIT'],
  ['btn_2', openWorld(ViewModule.WORLD_AREA_RES, 63, 7), 'C_2_S_GIVEUP_WORLD_RES'],
  ['btn_3', openWorld(ViewModule.WORLD_AREA_RES, 63, 0), 'C_2_S_REQUEST_MUTI_BATTLE_PVP'],
  ['btn_develop', openDevelopment, 'C_2_S_WORLD_INVEST'],
]);
