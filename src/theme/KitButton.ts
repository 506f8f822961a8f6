/*
 * Couples a button's look to its state. Setting the dress loads the pressed and disabled pictures,
 * while the normal one belongs to a KitSprite on the same node, which only a change of colour
 * touches here. The lettering is a ButtonText below the node, dyed anew whenever interactable is
 * set or the button is enabled.
 */
import { Button } from '@/engine';
import { ButtonText } from './ButtonText';
import { KitSprite } from './KitSprite';
import type { ButtonColour, ButtonHeight } from './kit';
import { loadKitFrame } from './kitFrames';

/** A button of the kit, whose pictures and lettering follow its state by themselves. */
export class KitButton extends Button {
  private _dress: readonly [ButtonColour, ButtonHeight] = ['gold', 'main'];

  get dress(): readonly [ButtonColour, ButtonHeight] {
    return this._dress;
  }
  set dress(dress: readonly [ButtonColour, ButtonHeight]) {
    this._dress = dress;
    const [colour, height] = dress;
    loadKitFrame(`ui/kit/buttons/${colour}/${height}/pressed`, (frame) => {
      this.pressedPicture = frame;
    });
    loadKitFrame(`ui/kit/buttons/${colour}/${height}/off`, (frame) => {
      this.disabledPicture = frame;
    });
  }

  /** For buttons of one kind of which some cost gold. */
  set colour(colour: ButtonColour) {
    // The height stays: from ['gold', 'main'], red gives ['red', 'main'] and the picture
    // ui/kit/buttons/red/main/normal.
    const [, height] = this._dress;
    this.dress = [colour, height];
    const sprite = this.getComponent(KitSprite);
    const text = this.node.getComponentInChildren(ButtonText);
    if (sprite && text) {
      sprite.part = `ui/kit/buttons/${colour}/${height}/normal`;
      text.face = colour;
    }
  }

  override get interactable(): boolean {
    return super.interactable;
  }
  override set interactable(value: boolean) {
    super.interactable = value;
    this._dyeText();
  }

  override onEnable(): void {
    super.onEnable();
    // Lettering that was not yet below the node when interactable was set gets its colours here.
    this._dyeText();
  }

  private _dyeText(): void {
    const text = this.node.getComponentInChildren(ButtonText);
    if (text) {
      text.isOff = !this.interactable;
    }
  }
}
