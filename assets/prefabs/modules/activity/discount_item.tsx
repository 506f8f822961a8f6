/*
 * One discount row with a rich label on the left and the discount in large letters on the right.
 */
import { DiscountItem } from '@/modules/activity/com/DiscountItem';
import { OfferRow, OfferTitle, Rich } from '@/theme';

export default (
  <OfferRow name="discount_item" state="got">
    <DiscountItem />
    <Rich name="label" size={22} align="left" width={500} x={-276} />
    <OfferTitle name="off" size={40} x={250} />
  </OfferRow>
);
