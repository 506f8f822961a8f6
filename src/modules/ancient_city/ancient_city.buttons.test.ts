/*
 * Checks for each button of the ancient city windows which request it sends. Each row gives
 * testButtons the name of a button, a function that opens its screen in a fitting state, and the
 * name of the expected request. openAncient builds these functions: it fills the purse, lets an
 * earlier event happen, opens the window and only then sends the day's data.
 */
import { role, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** A screen of an exploration that has just begun. */
const openAncient =
  (view: ViewModule, happen = () => {}) =>
  async (): Promise<Node> => {
    const citys = [{ id: 1, layer: 6, first_pass: 1 }];
    const day = { used_times: 0, extra_times: 0, merchantNum: 0, citys };
    // Plenty of gold and jade, so that no price keeps a button from sending its request.
    Object.assign(role, { gold: 1e6 });
    role.jade.orangeJade = 1e6;
    // Runs before the window opens, so that the window finds the defeat or the merchant already in
    // the model.
    happen();
    const { node } = await openView(view);
    server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, day);
    return node;
  };

const meetGoldMerchant = () => server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, {});

/** The troop of a floor has beaten the player. */
function loseFight(): void {
  // Floor 3, because a troop on floor 1 takes no bribe and its btn_2 would be hidden after the
  // defeat.
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE, { detour_times: 0, cur_layer: 3 });
  server.answer(Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES, { battle_type: 0, res: 0 });
}
/**
 * The same window opened after a lost fight: btn_2 then pays the bribe, where before the fight it
 * makes a detour.
 */
const openDefeat = openAncient(ViewModule.ANCIENT_CITY_MEET_NPC, loseFight);

testButtons([
  ['add', openAncient(ViewModule.ANCIENT_CITY), 'C_2_S_ANCIENT_CITY_BUY_TIMES'],
  ['btn_2', openAncient(ViewModule.ANCIENT_CITY_MEET_NPC), 'C_2_S_ANCIENT_CITY_DETOUR'],
  ['btn_1', openDefeat, 'C_2_S_ANCIENT_CITY_QUIT_SCENE'],
  ['btn_2', openDefeat, 'C_2_S_ANCIENT_CITY_FIND_REWARD'],
  ['explore', openAncient(ViewModule.ANCIENT_CITY), 'C_2_S_ANCIENT_CITY_ENTER_SCENE'],
  ['claim', openAncient(ViewModule.ANCIENT_CITY), 'C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD'],
  ['go', openAncient(ViewModule.ANCIENT_CITY_EXPLORE), 'C_2_S_ANCIENT_CITY_MOVE'],
  ['escape', openAncient(ViewModule.ANCIENT_CITY_EXPLORE), 'C_2_S_ANCIENT_CITY_ESCAPE'],
  ['btn_3', openAncient(ViewModule.ANCIENT_CITY_MEET_NPC), 'C_2_S_ANCIENT_CITY_ATTACK'],
  ['isp_btn', openAncient(ViewModule.ANCIENT_CITY_MEET_NPC), 'C_2_S_ANCIENT_CITY_INSPIRE'],
  ['fight', openAncient(ViewModule.ANCIENT_CITY_MEET_PLAYER), 'C_2_S_ANCIENT_CITY_CHALLENGE'],
  ['buy', openAncient(ViewModule.ANCIENT_CITY_MERCHANT), 'C_2_S_ANCIENT_CITY_EXCHANGE'],
  ['take', openAncient(ViewModule.ANCIENT_CITY_FINAL_REWARD), 'C_2_S_ANCIENT_CITY_GET_REWARD'],
  [
    'large_pouch',
    openAncient(ViewModule.ANCIENT_CITY_FINAL_REWARD),
    'C_2_S_ANCIENT_CITY_CHANGE_REWARD',
  ],
  ['start_sweep', openAncient(ViewModule.ANCIENT_CITY_SWEEP), 'C_2_S_ANCIENT_CITY_SWEEP'],
  [
    'exchange_all',
    openAncient(ViewModule.ANCIENT_CITY_GOLD_MERCHANT, meetGoldMerchant),
    'C_2_S_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL',
  ],
  [
    'repair',
    openAncient(ViewModule.ANCIENT_CITY_SECRET_ROOM),
    'C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM',
  ],
]);
