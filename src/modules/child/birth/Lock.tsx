import { BRUSH_FONT, EditBox } from '@/engine';
import { GoldButton, INK, Part, RoundButton } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { NameLock } from './NameLock';

/** Node of a `NameLock`: the golden lock that newborn children wear, with the name on it. */
export const Lock = ({ caption, ...place }: Place & { caption: string }) => (
  <node {...place}>
    <NameLock />
    <Pic name="lock" path="ui/scenes/child_birth/lock" size={[440, 200]}>
      <Part part="ui/kit/field" name="field" size={[238, 70]} y={-24}>
        <EditBox
          align="center"
          fontFamily={BRUSH_FONT}
          fontSize={42}
          maxLength={5}
          textColor={INK.gold}
          placeholder="#child.name.hint#"
          placeholderColor={INK.dim}
          changed="onChanged"
        />
      </Part>
    </Pic>
    <RoundButton
      name="btnRandom"
      colour="bronze"
      radius={27}
      icon="dice"
      caption="#child.name.random#"
      click="onRandom"
      x={244}
      y={-16}
    />
    <GoldButton name="confirm" text={caption} size={[220, 60]} click="onConfirm" y={-124} />
  </node>
);
