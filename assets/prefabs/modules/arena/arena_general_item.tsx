/*
 * Cell for one general in a choice grid, with frame, portrait, selection mark and formation seal.
 */
import { Button, Sprite } from '@/engine';
import { ArenaGeneralItemView } from '@/modules/arena/ArenaGeneralItemView';
import { CellSelection, Part, Seal, Text } from '@/theme';

/**
 * The 82 icon lies over the 92 frame, leaving a rim of 5. The button names no click handler here.
 */
export default (
  <node name="arena_general_item" size={[108, 128]}>
    <ArenaGeneralItemView />
    <Button pressScale={0.96} />
    <Part part="ui/kit/cellEmpty" size={[92, 92]} y={14} />
    <node name="spFrame" size={[92, 92]} y={14}>
      <Sprite sizing="custom" />
    </node>
    <node name="spIcon" size={[82, 82]} y={14}>
      <Sprite sizing="custom" />
    </node>
    <CellSelection name="selected" size={92} y={14} active={false} />
    <Seal name="formation" text="阵" x={32} y={46} />
    <Text name="name" width={104} shrink y={-48} />
  </node>
);
