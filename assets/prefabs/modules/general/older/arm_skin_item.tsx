/*
 * Builds two cells for a skin from one template that branches on isOwn. The owned cell can be
 * tapped and shows its icon at full opacity; the other is not interactable, dims the icon to 110
 * and adds a padlock. The active seal and the selection start hidden in both.
 */
import { Button, Sprite } from '@/engine';
import { ArmSkinItemLogic } from '@/modules/general/older/ArmSkinItemLogic';
import { CellSelection, INK, Part, Seal, Text } from '@/theme';

/** A skin that the general's soldiers own, or lack. */
const SkinCell = ({ name, isOwn }: { name: string; isOwn: boolean }) => (
  <node name={name} size={[112, 126]}>
    <ArmSkinItemLogic />
    <Button click="onTap" interactable={isOwn} />
    <Part part={isOwn ? 'ui/kit/cells/6' : 'ui/kit/cells/0'} size={[90, 90]} y={16} />
    <node name="icon" size={[80, 80]} y={16} opacity={isOwn ? 255 : 110}>
      <Sprite sizing="custom" />
    </node>
    {!isOwn && <Part part="ui/kit/padlock" y={16} />}
    <Seal name="active" text="着" x={32} y={46} active={false} />
    <CellSelection name="selected" size={90} y={16} active={false} />
    <Text name="name" size={18} color={isOwn ? INK.gold : INK.dim} width={108} shrink y={-46} />
  </node>
);

export const ownSkin = <SkinCell name="arm_skin_item_own" isOwn />;
export const otherSkin = <SkinCell name="arm_skin_item_un_own" isOwn={false} />;

/**
 * The default export is the owned cell; arm_skin_group takes both cells by name instead.
 */
export default ownSkin;
