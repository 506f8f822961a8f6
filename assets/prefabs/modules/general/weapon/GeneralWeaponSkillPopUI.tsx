/*
 * Builds the popup for a weapon's skill: an icon, a switch in the corner, and a scroll area for
 * the steps, whose item prefab is handed to the view. The switch holds a green and a red face of
 * equal size, both active here, so script has to show one and hide the other.
 */
import { Button, Sprite } from '@/engine';
import { GeneralWeaponSkillPopView } from '@/modules/general/weapon/GeneralWeaponSkillPopView';
import { DialogFrame, Dim, INK, Part, ScrollArea, Text } from '@/theme';
import item from './GeneralWeaponSkillItem';

/**
 * Shared by the switch and the inactive text, which take the same place; showing one calls for
 * hiding the other.
 */
const CORNER = { x: 170, y: 158 } as const;

export default (
  <node name="GeneralWeaponSkillPopUI" size="full">
    <GeneralWeaponSkillPopView _itemPrefab={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[560, 520]}
      title="#70047#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <Part part="ui/kit/cells/6" name="skillIcon" size={[84, 84]} x={-196} y={160}>
        <node name="icon" size={[74, 74]}>
          <Sprite sizing="custom" />
        </node>
      </Part>
      <node name="switch" size={[120, 48]} {...CORNER}>
        <Button click="onSwitch" />
        <node name="on">
          <Part part="ui/kit/buttons/green/main/normal" size={[120, 48]} />
          <Text text="#exWeapon.on#" size={22} outline={3} />
        </node>
        <node name="off">
          <Part part="ui/kit/buttons/red/main/normal" size={[120, 48]} />
          <Text text="#exWeapon.off#" size={22} outline={3} />
        </node>
      </node>
      <Text
        name="inactive"
        text="#exWeapon.inactive#"
        size={22}
        color={INK.dim}
        active={false}
        {...CORNER}
      />
      <ScrollArea name="steps" size={[492, 338]} y={-70} spacing={12} />
    </DialogFrame>
  </node>
);
