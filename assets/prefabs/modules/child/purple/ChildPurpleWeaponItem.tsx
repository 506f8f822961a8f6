import { Button, Sprite } from '@/engine';
import { ChildPurpleWeaponItem } from '@/modules/child/purple/ChildPurpleWeaponItem';
import { GreenButton, Plate, QUALITY_INK, Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Weapon to choose from; the chosen one is highlighted. */
export default (
  <node name="ChildPurpleWeaponItem" size={[204, 300]}>
    <ChildPurpleWeaponItem />
    <Pic path="ui/scenes/boards/blaze" size={[190, 190]} opacity={110} y={50} />
    <Pic name="selectNode" path="ui/scenes/boards/blaze" size={[270, 270]} y={50} active={false} />
    <node name="sp" size={[136, 136]} y={50}>
      <Sprite sizing="custom" />
      <Wave of="y" />
    </node>
    <Plate size={[178, 34]} y={-46} />
    <Text name="name" color={QUALITY_INK[7]} width={160} shrink y={-46} />
    <Button pressScale={0.98} />
    <GreenButton name="btn" text="#7682#" size={[92, 42]} click="_weaponInfoClickEvent" y={-92} />
  </node>
);
