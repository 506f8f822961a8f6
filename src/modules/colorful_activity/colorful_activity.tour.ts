/*
 * Names the stops of a tour through the event window, opened on six kinds of event, and on to the
 * description of the rebels.
 */
import { tour } from '@test/tour/Stop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

/**
 * The name given with `as` is repeated in the `from` of the last stop, so the two must change
 * together.
 */
export default tour(
  { see: 'COLORFUL_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.SUCCESSIVE_RECHARGE_NEW] },
  { see: 'COLORFUL_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.DAILYRECHARGE] },
  { see: 'COLORFUL_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.INVEST_MONEY] },
  { see: 'COLORFUL_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.KIT] },
  { see: 'COLORFUL_ACTIVITY_VIEW', with: [ACTIVITY_TYPE.REBATE_SHOP] },
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'rebels', with: [ACTIVITY_TYPE.SUPPRESS] },
  { see: 'SUPPRESS_REBEL_DESC_VIEW', from: 'COLORFUL_ACTIVITY_VIEW rebels', tap: 'infoBtn' },
);
