/*
 * Lists the payment windows that a tour visits, with the button or the values that open them where
 * these are needed, and gives the reason for the one left out.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'PAY_VIEW', tap: 'vip_btn' },
  { see: 'PAY_CONFIRM_VIEW', from: 'EIGHT_MATRIX_VIEW', tap: 'gold_btn' },
  { see: 'RECHARGE_VIEW', with: [null] },
  { see: 'RECHARGE_APPSTORE_VIEW', with: [null] },
  { see: 'RECHARGE_GIFT_VIEW' },
  {
    see: 'VIP_MANAGEMENT',
    with: () => ['../../assets/ui/scenes/poster/butler.webp', 'Browser'],
  },
  { miss: 'PAY_WEB_VIEW', why: 'shows a page of whoever takes the money' },
);
