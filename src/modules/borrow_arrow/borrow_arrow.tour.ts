/*
 * Lists the stops of a tour through the river's views: the river is opened first as 'arrows', and
 * the others are reached from it by taps, the prizes by two in turn.
 */
import { tour } from '@test/tour/Stop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

export default tour(
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'arrows', with: [ACTIVITY_TYPE.CHEATING_BOAT] },
  { see: 'BORROW_ARROW_EXCHANGE_VIEW', from: 'COLORFUL_ACTIVITY_VIEW arrows', tap: 'shop' },
  { see: 'BORROW_ARROW_RANK_VIEW', from: 'COLORFUL_ACTIVITY_VIEW arrows', tap: 'rank' },
  { see: 'BORROW_ARROW_NOTICE_VIEW', from: 'COLORFUL_ACTIVITY_VIEW arrows', tap: 'notice' },
  {
    see: 'BORROW_ARROW_NOTICE_VIEW',
    as: 'prizes',
    from: 'COLORFUL_ACTIVITY_VIEW arrows',
    tap: ['notice', 'btn_1'],
  },
);
