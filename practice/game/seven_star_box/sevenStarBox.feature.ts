import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { StarBox } from './StarBox';
import { starActivity } from './starActivity';
import { starShop } from './starShop';

const { SEVENSTAR_BOX, SEVENSTAR_SPIN } = ACTIVITY_TYPE;

/** Box and dial of the seven stars, and the shop for the dial's points. */
export default feature((player, service) => {
  /**
   * Activity that the client has asked about last; draws and choices, which name none, are for it.
   */
  let present: number = SEVENSTAR_BOX;
  service.on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, ({ activityType }) => {
    present = activityType;
  });
  const box = { box: new StarBox() };
  const dial = { box: new StarBox() };
  for (const play of [
    starActivity(SEVENSTAR_BOX, '七星宝匣', box, () => present === SEVENSTAR_BOX),
    starActivity(SEVENSTAR_SPIN, '七星转盘', dial, () => present === SEVENSTAR_SPIN),
    starShop(dial),
  ]) {
    play(player, service);
  }
});
