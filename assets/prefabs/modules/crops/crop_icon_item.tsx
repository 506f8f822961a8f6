/*
 * Corps emblem: a picture with a large brush letter on it and a selection border that starts
 * inactive.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { CropIconItem } from '@/modules/crops/CropIconItem';
import { CellSelection } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Keeps node, picture and border equal in size, so the border stays on the edge.
 */
const SIZE = 240;

export default (
  <node name="Icon" size={[SIZE, SIZE]} y={-96}>
    <CropIconItem />
    <Pic name="icon" path="" size={[SIZE, SIZE]} />
    <node name="letter" y={4}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={64}
        gradient={[0xfff7d2, 0xf6d78d, 0xd09a48]}
        outlineWidth={6}
        outlineColor={0x2d0806}
      />
    </node>
    <CellSelection name="border_line" size={SIZE} active={false} />
  </node>
);
