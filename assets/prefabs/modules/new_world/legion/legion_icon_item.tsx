/*
 * Builds one square cell of the icon picker: the picture, a selection border, a plate saying it is
 * in use, and a button on the root that sends the tap to onTap.
 */
import { Button } from '@/engine';
import { LegionIconItem } from '@/modules/new_world/legion/LegionIconItem';
import { CellSelection, INK, Plate, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

const SIZE = 104;

/**
 * The 88 picture leaves 8 on either side of the 104 cell; border and plate come after it so that
 * they draw on top.
 */
export default (
  <node name="legion_icon_item" size={[SIZE, SIZE]}>
    <LegionIconItem />
    <Pic name="icon" path="" size={[88, 88]} />
    <CellSelection name="sp_border" size={SIZE} active={false} />
    <Plate name="sp_in_use" size={[70, 28]} y={-36} active={false}>
      <Text text="#legion.icon.used#" size={19} color={INK.gain} />
    </Plate>
    <Button click="onTap" pressScale={1} />
  </node>
);
