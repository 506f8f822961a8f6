import { Button, Component, clock, EditBox, type Node, type PointerInput, Sprite } from '@/engine';
import { CloseTap } from './CloseTap';

/** The second of two quick taps on what has opened the dialog is not meant. */
const JUST_OPENED = 350;

/** A tap beside a dialog is one on its close button, unless the player has written something there. */
export class TapBeside extends Component {
  private _openedAt = 0;

  override onEnable(): void {
    this._openedAt = clock.now;
    // Whatever has a button of its own knows what to do.
    if (!this.getComponent(Button)) {
      this.node.on('touch-end', this._onTap, this);
    }
  }

  override onDisable(): void {
    this.node.off('touch-end', this._onTap, this);
  }

  private _onTap(event: PointerInput): void {
    if (clock.now - this._openedAt < JUST_OPENED) {
      return;
    }
    const { node } = this;
    const screen = node.parent;
    const above = screen?.children.slice(screen.children.indexOf(node) + 1) ?? [];
    if (above.some((one) => isDrawnAt(one, event) || hasText(one))) {
      return;
    }
    const buttons = above.flatMap((one) => one.getComponentsInChildren(CloseTap));
    buttons.findLast((button) => button.node.activeInScene && button.interactable)?.tap(event);
  }
}

function isDrawnAt(node: Node, event: PointerInput): boolean {
  const isHere = node.getComponent(Sprite) && node.contains(node.toLocal(event.location));
  return node.active && (Boolean(isHere) || node.children.some((child) => isDrawnAt(child, event)));
}

function hasText(node: Node): boolean {
  return node
    .getComponentsInChildren(EditBox)
    .some(({ kind, text }) => kind !== 'number' && text !== '');
}
