/*
 * Puts the AppointTenItem script inside a PrizeCardFace, which supplies the card's visuals.
 */
import { AppointTenItem } from '@/modules/appoint/AppointTenItem';
import { PrizeCardFace } from '@/modules/appoint/com/PrizeTable';

export default (
  <PrizeCardFace name="appoint_ten_item">
    <AppointTenItem />
  </PrizeCardFace>
);
