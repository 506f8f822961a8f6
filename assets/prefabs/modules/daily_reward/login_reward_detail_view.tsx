/*
 * Shows the contents of a login reward as a scrolling list in a small dialog, using the same row
 * prefab as the reward dialog.
 */
import { LoginRewardDetailUI } from '@/modules/daily_reward/LoginRewardDetailUI';
import { DialogFrame, Dim, ScrollArea } from '@/theme';
import item from './reward_dialog_item';

/**
 * The frame's "fits" names the scroll area, so both strings must stay equal.
 */
export default (
  <node name="login_reward_detail_view" size="full">
    <LoginRewardDetailUI _itemPfb={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[500, 440]}
      title="#login.reward.detail#"
      close="btnClose"
      fits="scrollItems"
    >
      <ScrollArea name="scrollItems" size={[440, 330]} spacing={8} y={-14} />
    </DialogFrame>
  </node>
);
