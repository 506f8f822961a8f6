/*
 * Gives testButtons four buttons of the MOUDLE_UNDERLINGS page, with the request that belongs to
 * each. openHall prepares the page: it opens the tab first and then plays the server's answers,
 * one follower and one majesty record.
 */
import { openTab, server, testButtons } from '@test/buttons';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { FollowerInfo, Protocol_S2C_MajestyInfo } from '@/network/protocol/ProtocolOfficer';

async function openHall(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_UNDERLINGS);
  const follower = { ...new FollowerInfo(), followerId: 7, followerName: '马超' };
  server.answer(Protocol.S_2_C_LOAD_FOLLOWER_INFO_BY_ID, {
    leftNum: 1,
    count: 1,
    followerInfo: [follower],
  });
  // Order 60 and vitality 100 with one draw left each meet the conditions of both reward buttons.
  server.answer(Protocol.S_2_C_MAJESTY_INFO, {
    ...new Protocol_S2C_MajestyInfo(),
    majestyId: 8,
    useOrder: 60,
    vitality: 100,
    leftOrderNum: 1,
    leftVitalityNum: 1,
  });
  return window;
}

testButtons([
  ['get_reward', openHall, 'C_2_S_SUB_CITY_REWARD_DRAW'],
  ['get_military', openHall, 'C_2_S_MAJESTY_REWARD_DRAW'],
  ['get_active', openHall, 'C_2_S_MAJESTY_REWARD_DRAW'],
  ['release', openHall, 'C_2_S_GIVE_UP_FOLLOWER'],
]);
