/*
 * Checks that searching and attacking in the spy screen each send their request, starting from a
 * screen with one chosen spy.
 */
import { role, server, testButtons } from '@test/buttons';
import { openView, settle } from '@test/testStage';
import { ViewModule } from '@/core/enum/ViewModule';
import { Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { NationalWarCitySpyInfo } from '@/network/protocol/ProtocolNewWorld';

const CHENGDU = 101;

/** Opens a city with one found spy, who is selected. */
const openNotices = async () => {
  role.newWorld.spy.data.leftSeekNum = 1;
  const { node } = await openView(ViewModule.NEW_WORLD_SEARCH_SPY_VIEW, CHENGDU);
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN, {
    ...{ count: 1, spy_info_ary: [new NationalWarCitySpyInfo()] },
  });
  // With a find_spy_time of 0 the city is not resting, which would disable the search.
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END, { search: 1, find_spy_time: 0 });
  await settle();
  // Attacking needs a chosen spy, and the only notice holds the first toggle.
  node.getComponentsInChildren(Toggle)[0].isChecked = true;
  return node;
};

testButtons([
  ['search', openNotices, 'C_2_S_NEWWORLD_INVESTIGATE_SPY'],
  ['atk', openNotices, 'C_2_S_NEWWORLD_ATTACK_SPY'],
]);
