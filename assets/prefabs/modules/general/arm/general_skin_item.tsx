/*
 * One skin cell, tapped through onTap, whose states are separate overlays: a shade with a padlock,
 * a seal for the skin being worn and a selection frame. All three start hidden and can be switched
 * independently of each other.
 */
import { Button, Sprite } from '@/engine';
import { GeneralSkinItem } from '@/modules/general/arm/GeneralSkinItem';
import { CellSelection, INK, Part, Seal, Text } from '@/theme';

/**
 * Order matters, since later nodes are drawn over earlier ones: the shade of 84 has to follow the
 * icon of 82 to cover it, and the seal and frame come after the shade to stay bright.
 */
export default (
  <node name="general_skin_item" size={[106, 128]}>
    <GeneralSkinItem />
    <Button click="onTap" />
    <Part part="ui/kit/cells/6" size={[92, 92]} y={16} />
    <node name="icon" size={[82, 82]} y={16}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/dim" name="locked" size={[84, 84]} y={16} active={false}>
      <Part part="ui/kit/padlock" />
    </Part>
    <Seal name="active" text="着" x={34} y={48} active={false} />
    <CellSelection name="selected" size={92} y={16} active={false} />
    <Text name="name" size={18} color={INK.gold} width={104} shrink y={-46} />
  </node>
);
