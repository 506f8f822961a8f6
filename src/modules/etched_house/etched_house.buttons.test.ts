/*
 * Drives the buttons of the etched house tabs through testButtons. Each row of the table holds a
 * button's name, a function that opens its page and the name of a request to the server. The
 * openers build on openHouse, which makes the player rich, gives him an item and a bag with one
 * sort of stamp, and hands back the tab's node.
 */
import { openTab, role, server, testButtons } from '@test/buttons';
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** A tab of the etched house, with a stamp and an item that takes it. */
const openHouse =
  (type: MOUDLE_TYPE, level = 5) =>
  async () => {
    vi.spyOn(role, 'level', 'get').mockReturnValue(250);
    Object.assign(role, { money: 9_999_999, orangeJade: 9999, gold: 9999 });
    giveItem(server, 111);
    const page = (await openTab(type)).find(`container/${type}`)!;
    const etchedInfo = [{ type: REWARD_GOODS_TYPE.ATTACK, level, num: 9 }];
    server.answer(Protocol.S_2_C_ETCHED_HOUSE_MIX, { etchedInfo });
    clock.tick();
    return page;
  };

async function openBrandedItem(): Promise<Node> {
  const page = await openHouse(MOUDLE_TYPE.MOUDLE_ETCH_INLAY)();
  // Choosing a slot is what puts btnUnbrand in the place of btnBrand.
  tap(page.find('nodeAttr0/spIcon')!);
  return page;
}

/** Opens the caravan after a number of journeys. */
const openCaravan = (dispatchNum: number) => async () => {
  const page = await openHouse(MOUDLE_TYPE.MOUDLE_ETCH_CARAVAN)();
  const men = { caravanInfo: 1, refreshNum: 1, buyNum: 0 };
  // With 0 journeys made, btnDispatch uses a free one; at 5 those are used up and it buys.
  server.answer(Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO, { ...men, dispatchNum });
  return page;
};

// btnResolve depends on the level: 5 is a plain stamp and gets decomposed, 20 is engraved level 10
// and gets degraded.
testButtons([
  ['btnBrand', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_INLAY), 'C_2_S_ETCHED_HOUSE_BRAND'],
  ['btnUnbrand', openBrandedItem, 'C_2_S_ETCHED_HOUSE_UNBRAND'],
  ['btnUpgrade', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_UPGRADE), 'C_2_S_ETCHED_HOUSE_STAMP_UPGRADE'],
  ['btnResolve', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_BAG), 'C_2_S_ETCHED_HOUSE_DECOMPOSE'],
  ['btnResolve', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_BAG, 20), 'C_2_S_ETCHED_HOUSE_STAMP_DEGRADE'],
  ['btnStamp', openHouse(MOUDLE_TYPE.MOUDLE_ETCH_BAG), 'C_2_S_ETCHED_HOUSE_AUTO_UPGRADE'],
  ['btnRefresh', openCaravan(0), 'C_2_S_ETCHED_HOUSE_CARAVAN_REFRESH'],
  ['btnDispatch', openCaravan(0), 'C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH'],
  ['btnDispatch', openCaravan(5), 'C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_BUY'],
]);
