import type { PatFaceInfo } from '@/cache/activity/ActivityInfos';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { daysPassed } from '../date';
import { feature } from '../feature';
import { makeRun, tellOffer } from './festivals';

/** Who is new has other things to look at. */
const LEVEL = 5;
const LENGTH = 1;
const plat = Object.values(ChannelEnum);

/** The pictures lie beside the game; a tap on one leads to what it tells of. */
const PICTURES: Readonly<Record<number, PatFaceInfo>> = {
  1: { imgId: 'assets/ui/scenes/poster/tavern.webp', plat, id: 8 },
  2: { imgId: 'assets/ui/scenes/poster/war.webp', plat, id: 1 },
};

/** Pictures that greet the player in his city. */
export default feature((player, { on, send, atLogin }) => {
  const activityType = ACTIVITY_TYPE.PATFACE;
  const run = () => makeRun(0, daysPassed() % 1, LENGTH);

  atLogin(() => {
    if (player.level < LEVEL) return;
    const { startTime, endTime } = run();
    const record = { activityType, activityName: '今日快讯', startTime, endTime, value: 0 };
    send(Protocol.S_2_C_ACTIVITY_DAY, record);
  });
  on(Protocol.C_2_S_ACTIVITY_INFO, (request) => {
    if (request.activityType === activityType) tellOffer(send, activityType, run(), PICTURES);
  });
});
