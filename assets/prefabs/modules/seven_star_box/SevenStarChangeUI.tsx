/*
 * Lays out the dialog in which the player picks a reward and confirms it. It reuses the reward
 * item prefab.
 */
import { Layout } from '@/engine';
import { SevenStarChangeUI } from '@/modules/seven_star_box/SevenStarChangeUI';
import { DialogFrame, Dim, GoldButton, Note } from '@/theme';
import item from './SevenStarRewardPanelItem';

/**
 * The row is as high as one item, 156. Three items of 170 with gaps of 16 take 542 of its 600; a
 * fourth would need 728.
 */
export default (
  <node name="SevenStarChangeUI" size="full">
    <SevenStarChangeUI _rewardItemPfb={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[660, 380]}
      title="#80086#"
      close="btnCancel"
      onClose="disposeSelf"
    >
      <Note text="#sevenstar.change#" y={124} />
      <node name="layout" size={[600, 156]} y={18}>
        <Layout type="horizontal" fits spacing={16} />
      </node>
      <GoldButton name="btnSure" text="#1317#" size={[200, 58]} click="onSure" y={-122} />
    </DialogFrame>
  </node>
);
