/*
 * Shows a dialog of rewards to collect, with a title, a note and a scrolling list beside the host.
 * OfflineRewardUI gets the row prefab for the list and handles the collect button.
 */
import { GiftGround } from '@/modules/daily_reward/com/GiftGround';
import { OfflineRewardUI } from '@/modules/daily_reward/OfflineRewardUI';
import { CloseButton, Dim, GoldButton, OfferNote, OfferTitle, ScrollArea } from '@/theme';
import item from './reward_dialog_item';

/**
 * Three rows of 66 with gaps of 8 take 214 of the list's 226; from the fourth on it has to scroll.
 */
export default (
  <node name="RewardDialogUI" size="full">
    <OfflineRewardUI _itemPfb={item} />
    <Dim />
    <GiftGround name="spBg" place="street" host="mizhu" gifts="fortune" />
    <OfferTitle name="lbTitle" size={56} x={-412} y={168} />
    <OfferNote name="note" label="lbNote" width={430} x={-197} y={112} />
    <ScrollArea name="scrollItems" size={[440, 226]} spacing={8} x={-197} y={-32} />
    <GoldButton
      name="btnGet"
      text="#885#"
      size={[220, 62]}
      {...{ x: -197, y: -192 }}
      click="_onClickBtnGet"
    />
    <CloseButton name="btnClose" x={430} y={234} click="disposeSelf" />
  </node>
);
