import type { PatFaceInfo } from '@/cache/activity/ActivityInfos';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { daysPassed } from '../date';
import { feature } from '../feature';
import { makeRun, tellOffer } from './festivals';

/** Lowest level for the posters, which is that of the tavern. */
const LEVEL = CommonConfig.TAVERN_SHOW_LV;
const LENGTH = 1;
const KEY = 'greeting';
const plat = Object.values(ChannelEnum);

/** Posters with the places that they lead to. */
const PICTURES: readonly PatFaceInfo[] = [
  { imgId: 'assets/ui/scenes/poster/tavern.webp', plat, id: 8 },
  { imgId: 'assets/ui/scenes/poster/war.webp', plat, id: 1 },
];

/** Poster at the player's first arrival in his city each day. */
export default feature((player, { on, send, atLogin }) => {
  const activityType = ACTIVITY_TYPE.PATFACE;
  const run = () => makeRun(0, daysPassed() % 1, LENGTH);

  atLogin(() => {
    if (player.level < LEVEL || player.today.get(KEY) > 0) return;
    player.today.add(KEY);
    const { startTime, endTime } = run();
    const record = { activityType, activityName: '今日快讯', startTime, endTime, value: 0 };
    send(Protocol.S_2_C_ACTIVITY_DAY, record);
  });
  on(Protocol.C_2_S_ACTIVITY_INFO, (request) => {
    if (request.activityType !== activityType) return;
    const picture = PICTURES[Math.floor(daysPassed()) % PICTURES.length];
    tellOffer(send, activityType, run(), { 1: picture });
  });
});
