/*
 * Shows six scrolls side by side as toggles of one group, which also allows that none is chosen.
 * Pictures and names start empty.
 */
import { Sprite, Toggle, ToggleGroup } from '@/engine';
import { SCROLL } from '@/modules/confidant/places';
import { ConfidantWelcomeSetUI } from '@/modules/confidant/welcome/ConfidantWelcomeSetUI';
import { DialogFrame, Dim, Note, Part, Text } from '@/theme';

/**
 * Gives the node names toggle1 to toggle6. The 2.5 in the position is the middle index of six, so
 * another count needs another middle.
 */
const LADIES = [1, 2, 3, 4, 5, 6];
/**
 * Puts the toggles at x from -375 to 375; each is 10 narrower, which leaves a gap.
 */
const STEP = 150;
/**
 * One factor for both sides keeps the scroll's proportions.
 */
const SIZE = [SCROLL[0] * 0.76, SCROLL[1] * 0.76] as const;

/** Choice of the lady who greets the player in his city. */
export default (
  <node name="confidant_welcome_set_view" size="full">
    <ConfidantWelcomeSetUI />
    <Dim />
    <DialogFrame
      name="frame"
      size={[960, 540]}
      y={-14}
      title="#confidant.welcome#"
      close="btnClose"
    >
      <Note text="#3639#" size={22} y={202} />
      <node name="toggleContainer" y={-26}>
        <ToggleGroup allowNone />
        {LADIES.map((number, index) => (
          <node name={`toggle${number}`} size={[STEP - 10, 400]} x={(index - 2.5) * STEP}>
            <node name="picture" size={SIZE} y={14}>
              <Sprite sizing="custom" />
            </node>
            <Text name="name" size={22} outline={4} y={-184} />
            <Part part="ui/kit/cellSelected" name="checkmark" size={[STEP - 8, 396]} y={-4} />
            <Toggle pressScale={0.98} />
          </node>
        ))}
      </node>
    </DialogFrame>
  </node>
);
