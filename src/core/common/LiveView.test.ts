/*
 * Checks on three tabs that news arriving after a request is not taken for a refusal at once, but
 * only when no answer has come for a while. Each case opens the tab, feeds it data, then presses
 * its button and compares the number of requests sent and the toasts shown.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_LoadCollectionInfo } from '@/network/protocol/ProtocolCollection';
import { Protocol_S2C_WorldAreaInfo } from '@/network/protocol/ProtocolWorld';
import { getText } from '@/utils/getText';

/**
 * The stage must be open before the role it returns can be given its levels and funds.
 */
const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(50);
vi.spyOn(role.mainCity, 'getBuildLevelById').mockReturnValue(50);
Object.assign(role, { gold: 1000, geste: 100_000, money: 0 });

const tellLevies = () => {
  const figures = { ...new Protocol_S2C_LoadCollectionInfo(), perDayCollectionTotalNum: 10 };
  server.answer(Protocol.S_2_C_LOAD_COLLECTION_INFO, { ...figures, eventId: [] });
};
const tellWorkshop = () => {
  const items = [{ item_type: 1, quality: 1, counts: 4, price: 100, current_exp: 0 }];
  server.answer(Protocol.S_2_C_LOAD_WORKSHOP, { produceNums: 3, selCrit: 0, items });
};
const tellStudies = () =>
  server.answer(Protocol.S_2_C_TECHNOLOGY_LOAD, { techs: [{ id: 1, level: 1 }] });

const { MOUDLE_LEVY, MODULE_WORK_SHOP, MOUDLE_TECHNOLOGY } = MOUDLE_TYPE;
// Each row holds the request, the tab, the button's path below that tab, the function that sends
// the news, and the key of the refusal text. The const assertion keeps the names literal, so that
// they can index Protocol.
test.each([
  ['C_2_S_COLLECTION', MOUDLE_LEVY, 'right_top_bg/btn_collect', tellLevies, 'levy.changed'],
  ['C_2_S_PRODUCT', MODULE_WORK_SHOP, 'right/production', tellWorkshop, 'workshop.changed'],
  [
    'C_2_S_TECHNOLOGY_INTERSIFY',
    MOUDLE_TECHNOLOGY,
    'left/up_level',
    tellStudies,
    'lk.tech.changed',
  ],
] as const)(
  '%s: news are a refusal when no answer follows them',
  async (wish, tab, button, tell, text) => {
    const { node } = await openView(ViewModule.COMMON_VIEW, tab);
    const area = { ...new Protocol_S2C_WorldAreaInfo(), dev_val: [0, 0, 0] };
    server.answer(Protocol.S_2_C_WORLD_AREA_INFO, area);
    tell();
    const wishes = () => server.sent(Protocol[wish]).length;
    const press = () => tap(node.find(`container/${tab}/${button}`)!);
    // Forgets what opening the tab has sent and shown, so that both counts start from zero.
    server.requests.length = 0;
    toasts.length = 0;

    press();
    tell();
    press();
    // The second press sends nothing while the first request is still open, and the news between
    // them brings no toast yet.
    expect([wishes(), toasts]).toEqual([1, []]);
    clock.run(1.1);
    press();
    // After 1.1 seconds the first request counts as refused: one toast appears, and the third
    // press goes out as the second request.
    expect([wishes(), toasts]).toEqual([2, [getText(text)]]);
  },
);
