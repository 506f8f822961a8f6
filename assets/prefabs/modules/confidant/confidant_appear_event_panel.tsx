/*
 * Stacks the layers of a full-screen announcement for ConfidantAppearEventPanel and HappyEvent.
 * Chamber and lady start without a picture, and the title without text. Later nodes are drawn over
 * earlier ones, so the wedding decorations cover the lady, and the dusk and the red stroke lie
 * behind the title. The button comes last and belongs to the full-size root, not to the lines that
 * invite a tap.
 */
import { onScreen } from '@/core/common/onScreen';
import { Animator, BRUSH_FONT, Button, Label, Mask, Sprite } from '@/engine';
import { Birth } from '@/modules/child/birth/Birth';
import { FallingField } from '@/modules/confidant/search/FallingField';
import { SITTER } from '@/modules/confidant/sitter';
import { ConfidantAppearEventPanel } from '@/modules/confidant/talk/ConfidantAppearEventPanel';
import { HappyEvent } from '@/modules/confidant/talk/HappyEvent';
import { TapToGoOn, Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

const WEDDING = 'ui/scenes/wedding';
/**
 * The dusk band takes its width from here too, so it reaches as far sideways as the chamber.
 */
const SCREEN = [1600, 900] as const;
/**
 * Shared by the lady and her veil, which also have the same size; move one without the other and
 * the veil no longer lies over her.
 */
const HER_PLACE = onScreen(698, 302);
/**
 * Places across the screen of two hangings, anchored at their upper end on the screen's top edge.
 */
const JOYS = [320, 1016];
/**
 * Size of the mask around the title. It is anchored at its left edge, at 640 - 360 = 280, so a
 * change of width moves the right edge alone. The title sits 360 inside, which is the middle of
 * the full width.
 */
const WRITING = [720, 130] as const;

/** Announcement of a wedding, a pregnancy or a birth. */
export default (
  <node name="confidant_appear_event_panel" size="full">
    <ConfidantAppearEventPanel />
    <HappyEvent />
    <Pic name="chamber" path="" size={SCREEN} />
    <Pic name="lady" path="" size={SITTER} {...HER_PLACE} />
    <node name="wedding">
      <node name="veil" size={SITTER} {...HER_PLACE}>
        <Sprite sizing="custom" />
        <Animator />
      </node>
      <node name="rod">
        <Pic path={`${WEDDING}/rod`} size={[480, 700]} {...onScreen(303, 472)} />
      </node>
      <Pic name="glint" path={`${WEDDING}/glint`} size={[80, 80]} {...onScreen(523, 182)} />
      {JOYS.map((x) => (
        <Pic path={`${WEDDING}/joy`} size={[150, 260]} anchor={[0.5, 1]} {...onScreen(x, 0)}>
          <Wave by={6} every={4} />
        </Pic>
      ))}
      <FallingField name="petals" what="petals" />
    </node>
    <Pic path="ui/scenes/won/dusk" size={[SCREEN[0], 380]} {...onScreen(640, 620)} />
    <Pic name="stroke" path="ui/scenes/won/stroke/red" size={[760, 132]} {...onScreen(660, 590)} />
    <node name="writing" size={WRITING} anchor={[0, 0.5]} {...onScreen(640 - WRITING[0] / 2, 586)}>
      <Mask />
      <node name="title" x={WRITING[0] / 2}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={80}
          letterSpacing={14}
          gradient={[0xfffbe0, 0xffdf8a, 0xe89a3c]}
          outlineWidth={12}
          outlineColor={0x5a120d}
        />
      </node>
    </node>
    <node name="foot">
      <Text name="sentence" size={24} outline={4} {...onScreen(640, 664)} />
      <TapToGoOn y={-340} />
    </node>
    <Birth foot={<TapToGoOn y={-330} />} />
    <Button pressScale={1} />
  </node>
);
