/*
 * Puts push_gift_info into a GiftWindow; boardX repeats the x of that page's board.
 */
import { GiftWindow } from '@/modules/push_gift/GiftWindow';
import { PushGiftUI } from '@/modules/push_gift/PushGiftUI';
import page from './push_gift_info';

export default (
  <GiftWindow name="push_gift_view" boardX={132}>
    <PushGiftUI _infoViewPfb={page} />
  </GiftWindow>
);
