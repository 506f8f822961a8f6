/*
 * Builds a confirmation dialog with a framed picture, a text, and cancel and confirm. The picture
 * and text are left blank here for `EquipmentWeaponReplaceUI` to fill, and the buttons carry names
 * but no handlers, so the taps are wired by name too.
 */
import { Sprite } from '@/engine';
import { EquipmentWeaponReplaceUI } from '@/modules/equipment/exclusive/EquipmentWeaponReplaceUI';
import { DialogFrame, Dim, GoldButton, GreenButton, Part, Rich } from '@/theme';

export default (
  <node name="equip_weapon_replace" size="full">
    <EquipmentWeaponReplaceUI />
    <Dim />
    <DialogFrame name="panel" size={[560, 360]} title="#exWeapon.text49#" close={null}>
      <Part part="ui/kit/cells/5" name="picBox" size={[96, 96]} y={86}>
        <node name="icon" size={[84, 84]}>
          <Sprite sizing="custom" />
        </node>
      </Part>
      <Rich name="info" size={23} width={480} lineHeight={34} y={-6} />
      <GreenButton name="cancelBtn" text="#9#" size={[170, 58]} x={-110} y={-108} />
      <GoldButton name="comformBtn" text="#8#" size={[170, 58]} x={110} y={-108} />
    </DialogFrame>
  </node>
);
