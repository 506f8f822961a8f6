import { tour } from '@test/tour/Stop';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';

const ALTAR = 'COLORFUL_ACTIVITY_VIEW sacrifice';
const GIFT = 'scrollview/view/content/SacrificeRewardItem';

export default tour(
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'sacrifice', with: [ACTIVITY_TYPE.SACRIFICE] },
  { see: 'COLORFUL_ACTIVITY_VIEW', as: 'gift', from: ALTAR, tap: GIFT },
  { see: 'SACRIFICE_DESC_VIEW', from: ALTAR, tap: 'btnDesc' },
  { see: 'SACRIFICE_RANK_VIEW', from: ALTAR, tap: 'rankBtn' },
  { see: 'SACRIFICE_RANK_VIEW', as: 'lords', from: ALTAR, tap: ['rankBtn', 'btn_1'] },
  { see: 'SACRIFICE_EXCHANGE_VIEW', from: ALTAR, tap: 'exchangeBtn' },
);
