/*
 * Switches a kit button to another colour at its present height, loading the matching normal
 * picture and recolouring its text if it has one; asking for the colour it already has does
 * nothing.
 */
import { ButtonText } from '@/theme/ButtonText';
import type { KitButton } from '@/theme/KitButton';
import type { ButtonColour } from '@/theme/kit';
import { loadKitFrame } from '@/theme/kitFrames';

/** Gives a button of the kit another colour. */
export function dyeButton(button: KitButton, colour: ButtonColour): void {
  const [former, height] = button.dress;
  if (colour === former) {
    return;
  }
  button.dress = [colour, height];
  loadKitFrame(`ui/kit/buttons/${colour}/${height}/normal`, (frame) => {
    button.normalPicture = frame;
  });
  const text = button.node.getComponentInChildren(ButtonText);
  if (text) {
    text.face = colour;
  }
}
