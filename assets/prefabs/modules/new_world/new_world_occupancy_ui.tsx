/*
 * Shows how a city is shared out, with a banner on the left and the ranking on the right. The
 * component on the root receives the row prefab, and the list starts empty.
 */
import { NewWorldOccupancyUI } from '@/modules/new_world/city/NewWorldOccupancyUI';
import { Banner } from '@/modules/new_world/legion/Banner';
import { DialogFrame, Dim, Quiet, ScrollArea } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './new_world_occupancy_item';

/**
 * The scroll area is 526 wide to hold rows of 520. The nobody text starts hidden, and the banner's
 * first medal is fixed.
 */
export default (
  <node name="new_world_occupancy_ui" size="full">
    <NewWorldOccupancyUI _infoItemPfb={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[780, 430]}
      title="#newWorld.city.shares#"
      close="btnClose"
      onClose="disposeSelf"
    >
      <Banner name="banner" x={-276} y={-12}>
        <Pic path="ui/scenes/rank/medal/1" size={[76, 88]} y={68} />
      </Banner>
      <ScrollArea name="scrollview" size={[526, 352]} x={102} y={-14} spacing={8} />
      <Quiet name="nobody" text="#newWorld.city.shares.none#" scale={0.56} active={false} />
    </DialogFrame>
  </node>
);
