import { BlockInput } from '@/engine';
import { NewWorldOccupancyUI } from '@/modules/new_world/city/NewWorldOccupancyUI';
import { DialogFrame, Dim, Quiet, ScrollArea } from '@/theme';
import item from './new_world_occupancy_item';

export default (
  <node name="new_world_occupancy_ui" size="full">
    <NewWorldOccupancyUI _infoItemPfb={item} />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="panel"
      size={[560, 460]}
      title="#newWorld.city.shares#"
      close="btnClose"
      onClose="disposeSelf"
      fits="scrollview"
    >
      <ScrollArea name="scrollview" size={[506, 360]} y={-14} spacing={2} />
      <Quiet name="nobody" text="#newWorld.city.shares.none#" scale={0.56} active={false} />
    </DialogFrame>
  </node>
);
