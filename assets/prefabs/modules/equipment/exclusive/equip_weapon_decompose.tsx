/*
 * Builds the dialog that asks how many pieces to sell, with a text, a number between minus and
 * plus, a button for the maximum, and cancel and confirm. No button has a `click` here, so
 * `EquipmentWeaponDecomposeUI` has to reach them by their node names.
 */
import { EquipmentWeaponDecomposeUI } from '@/modules/equipment/exclusive/EquipmentWeaponDecomposeUI';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Part,
  Rich,
  StepButton,
  Text,
} from '@/theme';

/**
 * `close` is null, so the frame is given no name for a close button and the dialog ends through
 * its own buttons. `Dim` comes first so that it lies behind the panel.
 */
export default (
  <node name="equip_weapon_decompose" size="full">
    <EquipmentWeaponDecomposeUI />
    <Dim />
    <DialogFrame name="panel" size={[560, 340]} title="#exWeapon.sell#" close={null}>
      <Rich name="info" size={23} width={480} lineHeight={34} y={82} />
      <StepButton name="minusBtn" part="stepMinus" x={-110} y={2} />
      <Part part="ui/kit/field" size={[130, 44]} y={2} />
      <Text name="num" size={24} color={INK.gold} y={2} />
      <StepButton name="addBtn" part="stepPlus" x={110} y={2} />
      <GreenButton small name="maxBtn" text="最大" size={[84, 44]} x={190} y={2} />
      <GreenButton name="cancelBtn" text="#9#" size={[170, 58]} x={-110} y={-96} />
      <GoldButton name="comformBtn" text="#8#" size={[170, 58]} x={110} y={-96} />
    </DialogFrame>
  </node>
);
