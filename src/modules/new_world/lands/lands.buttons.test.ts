/*
 * Checks that each button of the land screens sends its request. Every row of the table names a
 * button, a function that opens the screen in the right state, and the expected message. openLand
 * plays the server's part: it reports the player's record, the valley and the workers in the order
 * in which the screens ask for them.
 */
import { open, opened, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarResOccupier,
  NationalWarResOccupyInfo,
} from '@/network/protocol/ProtocolNewWorld';
import { NewWorldLandItem } from './NewWorldLandItem';

const { NEUTRAL, SHU, WU } = COUNTRY_TYPE;
const { NEW_WORLD_PAGE_VIEW, NEW_WORLD_RESOURCE_VIEW } = ViewModule;

/** Opens the first land of a valley, with a worker of the given country or none. */
const openLand =
  (panel: ViewModule, country_id: COUNTRY_TYPE, page = 1) =>
  async () => {
    role.countryId = SHU;
    // He holds no land and has actions left, so the panel has no reason to refuse him on that
    // account.
    const own = { occupy_num: 2, plunder_num: 3, index: 0, ident: 0, end_time: 0 };
    server.answer(Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE, own);
    const valley = await open(NEW_WORLD_RESOURCE_VIEW)();
    const pages = await opened(NEW_WORLD_PAGE_VIEW);
    // The control starts on page 1, so page 5 takes four taps.
    for (let turn = 1; turn < page; turn++) {
      tapAndWait(pages.find('right')!);
    }
    const occupy_info_ary = [Object.assign(new NationalWarResOccupyInfo(), { ident: 1 })];
    server.answer(Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, { index: page, occupy_info_ary });
    tapAndWait(valley.getComponentsInChildren(NewWorldLandItem)[0].node);
    const node = await opened(panel);
    const occupier_ary = country_id
      ? [Object.assign(new NationalWarResOccupier(), { res_pos: 1 })]
      : [];
    // With 10,000 seconds left both deeds are possible: a lord can be followed from 7,200 seconds
    // on, and driven away up to 12,600.
    const end_time = KeepAlive.instance.serverUTCTime + 10_000;
    const owners = { index: page, ident: 1, end_time, country_id, count: occupier_ary.length };
    server.answer(Protocol.S_2_C_NEWWORLD_MINE_OWNER_INFO, { ...owners, occupier_ary });
    return node;
  };

function tapAndWait(node: Node): void {
  tap(node);
  // Half a second is more than the 0.12 seconds of a page's transition.
  clock.run(0.5, 0.1);
}

function openTired(): Promise<Node> {
  // The button to shorten the wait is active only while some of it is left.
  role.newWorld.resAttackTime = KeepAlive.instance.serverUTCTime + 900;
  return open(NEW_WORLD_RESOURCE_VIEW)();
}

const { NEW_WORLD_LAND_INFO_VIEW: GREAT, NEW_WORLD_SINGLE_LAND_INFO_VIEW: SMALL } = ViewModule;

testButtons([
  ['occupy', openLand(GREAT, NEUTRAL), 'C_2_S_NEWWORLD_OCCUPY_MINE'],
  ['state_2', openLand(GREAT, SHU), 'C_2_S_NEWWORLD_OCCUPY_MINE'],
  ['occupy', openLand(GREAT, WU), 'C_2_S_NEWWORLD_FORCE_OCCUPY_MINE'],
  ['plunder', openLand(GREAT, WU), 'C_2_S_NEWWORLD_PLUNDER_MINE'],
  ['occupy', openLand(SMALL, NEUTRAL, 5), 'C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE'],
  ['hasten', openTired, 'C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD'],
]);
