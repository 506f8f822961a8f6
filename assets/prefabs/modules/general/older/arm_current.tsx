/*
 * Lays out the tab with a general's soldiers: two toggles at the top, a description and rates
 * below them, and buttons for transfer, reset, intensify and skins. The root component receives
 * the prefabs for the last three. The buttons refer to their handlers by name, so renaming a
 * method such as onReset has to be matched here.
 */
import { Sprite, Toggle, ToggleGroup } from '@/engine';
import { RateRows } from '@/modules/general/arm/RateRows';
import { ArmCurrentLogic } from '@/modules/general/older/ArmCurrentLogic';
import { GoldButton, GreenButton, Heading, INK, ListRow, Note, Panel, Part, Text } from '@/theme';
import intensify from './arm_intensify';
import reset from './arm_reset';
import skins from './arm_skin';

/**
 * The two rows stand at -120 and 120, so a width of 228 leaves a gap of 12 between them.
 */
const ROW = [228, 84] as const;
/**
 * Three buttons stand 160 apart, which leaves 18 between neighbours at this width.
 */
const BUTTON = [142, 54] as const;

/**
 * Builds one choice of the toggle group. The checkmark node holds the selected look and its
 * caption together, so both show and hide as one. The icon starts inactive, which leaves an empty
 * frame until it is switched on.
 */
const Soldier = ({ name, x }: { name: string; x: number }) => (
  <ListRow name={name} size={ROW} x={x}>
    <Toggle pressScale={1} />
    <node name="checkmark">
      <ListRow kind="selected" size={ROW} />
      <Note text="出战" align="left" x={-22} y={-18} />
    </node>
    <Part part="ui/kit/cells/4" size={[70, 70]} x={-70} />
    <node name="soldier_icon" size={[62, 62]} x={-70} active={false}>
      <Sprite sizing="custom" />
    </node>
    <Text
      name="soldier_name"
      size={22}
      width={130}
      shrink
      align="left"
      color={INK.gold}
      x={-22}
      y={12}
    />
  </ListRow>
);

/** Soldiers of the general. */
export default (
  <node name="current_arm" x={330} y={-30}>
    <ArmCurrentLogic _preArmReset={reset} _preArmIntensify={intensify} _preArmSkin={skins} />
    <Panel size={[520, 636]} />
    <node name="general_arm" y={190}>
      <Heading text="兵种" width={476} y={84} />
      <node name="arm_selected">
        <ToggleGroup check="onArmToggle" />
        <Soldier name="soldier1" x={-120} />
        <Soldier name="soldier2" x={120} />
      </node>
      <GoldButton name="change_arm" text="转职" size={[220, 58]} y={-446} click="onTransfer" />
    </node>
    <node name="general_arm_info" y={60}>
      <Text name="soldier_desc" width={460} lineHeight={30} y={26} />
      <node name="info" y={-64}>
        <RateRows width={158} step={46} number="value" grade="score" />
      </node>
      <GreenButton name="reset" text="重置" size={BUTTON} x={-160} y={-230} click="onReset" />
      <GreenButton name="intensify" text="强化" size={BUTTON} y={-230} click="onIntensify" />
      <GreenButton name="skin" text="战装" size={BUTTON} x={160} y={-230} click="onSkin" />
    </node>
  </node>
);
