/*
 * Swaps a tab's picture and label colour with its checked state, on enabling and after a silent
 * change; a new side shows only at the next of these.
 */
import { Label } from '@/engine';
import { Toggle } from '@/engine/Toggle';
import { KitSprite } from './KitSprite';

const CHOSEN = 0xffffcc;
const RESTING = 0x78a3a1;

/** Tab of a group; the selected one is red with a golden rim. */
export class KitTab extends Toggle {
  side: 'top' | 'side' = 'top';

  override onEnable(): void {
    super.onEnable();
    this._dress();
  }

  override setSilently(value: boolean): void {
    super.setSilently(value);
    // Comes after the base class has taken the value, since _dress reads isChecked.
    this._dress();
  }

  private _dress(): void {
    const { node, side, isChecked } = this;
    const sprite = node.getComponent(KitSprite);
    const label = node.getComponentInChildren(Label);
    if (sprite) {
      sprite.part = isChecked ? `ui/kit/tabs/${side}Selected` : `ui/kit/tabs/${side}`;
    }
    if (label) {
      label.node.color = isChecked ? CHOSEN : RESTING;
    }
  }
}
