/*
 * Puts supremacy_push_gift_info into a GiftWindow; boardX repeats the x of its board, -20.
 */
import { GiftWindow } from '@/modules/push_gift/GiftWindow';
import { SupremacyPushGiftUI } from '@/modules/push_gift/SupremacyPushGiftUI';
import page from './supremacy_push_gift_info';

export default (
  <GiftWindow name="supremacy_push_gift_view" boardX={-20}>
    <SupremacyPushGiftUI _infoViewPfb={page} />
  </GiftWindow>
);
