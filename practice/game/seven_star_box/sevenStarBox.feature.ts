import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { StarBox } from './StarBox';
import { starActivity } from './starActivity';
import { starShop } from './starShop';

const { SEVENSTAR_BOX, SEVENSTAR_SPIN } = ACTIVITY_TYPE;

/** The box and the dial of the seven stars, each with keys of its own, and the shop for the points of the dial. */
export default feature((player, service) => {
  /** Draws and choices do not name their activity: they are for the one that was asked about last. */
  let present: number = SEVENSTAR_BOX;
  service.on(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, ({ activityType }) => {
    present = activityType;
  });
  const box = { box: new StarBox() };
  const dial = { box: new StarBox() };
  for (const play of [
    starActivity(SEVENSTAR_BOX, '七星宝盒', box, () => present === SEVENSTAR_BOX),
    starActivity(SEVENSTAR_SPIN, '七星转盘', dial, () => present === SEVENSTAR_SPIN),
    starShop(dial),
  ]) {
    play(player, service);
  }
});
