/*
 * One corps in a list of corps: pennant with letter, name, seal, level, members, leader and rank.
 * A tap anywhere on the row goes to onTap.
 */
import { BRUSH_FONT, Button, Label } from '@/engine';
import { CropWorldItem } from '@/modules/crops/CropWorldItem';
import { INK, ListRow, Note, Seal, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

const SIZE = [612, 54] as const;

/**
 * The letter comes after the pennant at the same x and is drawn on it, so both have to move
 * together. The press scale of 1 keeps the row's size when it is tapped.
 */
export default (
  <ListRow name="crop_world_item" size={SIZE}>
    <ListRow name="selected" kind="selected" size={SIZE} active={false} />
    <Pic name="pennant" path="" size={[52, 50]} x={-276} />
    <node name="letter" color={INK.gold} x={-276} y={4}>
      <Label fontFamily={BRUSH_FONT} fontSize={28} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
    <Text name="name" align="left" width={130} shrink x={-244} />
    <Seal name="seal" size={[30, 30]} x={-94} />
    <Text name="level" x={-32} />
    <Text name="members" x={44} />
    <Note name="leader" size={19} width={120} shrink x={154} />
    <Text name="rank" x={264} />
    <CropWorldItem />
    <Button click="onTap" pressScale={1} />
  </ListRow>
);
