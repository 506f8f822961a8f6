import { ease, type Tween } from '@/engine';
import { SidePanel, sideOfWindow } from './SidePanel';

/** The panel with the generals who can be placed, along the lower left edge of the pre-fight board. */
export class CopyGeneralList extends SidePanel {
  closeListUI(): void {
    if (this.isOpen) {
      this._onArrowBtn();
    }
  }

  protected override slide(movement: Tween, isOpen: boolean): Tween {
    const x = -sideOfWindow();
    return isOpen
      ? movement.to(0.3, { x: x + this.node.width }, ease.elasticOut)
      : movement.to(0.2, { x });
  }
}
