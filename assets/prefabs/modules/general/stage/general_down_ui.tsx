/*
 * Builds the confirmation for replacing one general on the stage by another: two persons with an
 * arrow between them, a tip, and two buttons. Cancelling and closing both run `disposeSelf`, so
 * only `onConfirm` leads to a change.
 */
import { Picture, Sprite } from '@/engine';
import { GeneralAppointStageDownGeneralView } from '@/modules/general/stage/GeneralAppointStageDownGeneralView';
import { StagePerson } from '@/modules/general/stage/StagePerson';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  Note,
  Plate,
  Rich,
  Text,
  Well,
} from '@/theme';

/**
 * Both sides use the same child names, so a child must be looked up beneath `left` or `right`,
 * never by its own name alone. Each side has its own `StagePerson` to work on its part. The level
 * reads "Lv0" until it is set.
 */
const Person = ({ name, x }: { name: 'left' | 'right'; x: number }) => (
  <node name={name} x={x} y={44}>
    <StagePerson />
    <Well name="border" size={[190, 214]} />
    <node name="quality" size={[116, 116]} y={32}>
      <Sprite sizing="custom" />
    </node>
    <node name="avatar" size={[104, 104]} y={32}>
      <Sprite sizing="custom" />
    </node>
    <Plate name="nameBg" size={[130, 32]} y={-48} />
    <Text name="name" size={22} width={120} shrink y={-48} />
    <Text name="level" text="Lv0" size={22} color={INK.gold} y={-82} />
  </node>
);

/**
 * The persons stand at -172 and 172, which keeps the arrow at the exact middle.
 */
export default (
  <node name="general_down_ui" size="full">
    <GeneralAppointStageDownGeneralView />
    <Dim />
    <DialogFrame
      name="container"
      size={[620, 440]}
      title="#7465#"
      close="close"
      onClose="disposeSelf"
    >
      <Person name="left" x={-172} />
      <node name="arrow" size={[66, 48]} y={44}>
        <Picture sizing="custom" path="ui/scenes/insight/next" />
      </node>
      <Note name="arrow_text" text="#7466#" size={20} y={92} />
      <Person name="right" x={172} />
      <Rich name="tips" width={540} lineHeight={30} y={-100} />
      <GreenButton name="cancel" text="#9#" x={-110} y={-170} click="disposeSelf" />
      <GoldButton name="confirm" text="#7465#" x={110} y={-170} click="onConfirm" />
    </DialogFrame>
  </node>
);
