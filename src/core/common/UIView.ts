/*
 * Puts one handler on the screen's own node for the listed mouse events, which ends their way
 * there.
 */
import { ViewEnum } from '@/core/enum/ViewEnum';
import type { MouseEventName, PointerInput } from '@/engine';
import { View } from './View';

const MOUSE_EVENTS: readonly MouseEventName[] = [
  'mouse-down',
  'mouse-enter',
  'mouse-leave',
  'mouse-move',
  'mouse-up',
  'mouse-wheel',
];

/** A screen that keeps the mouse from the screens below it. */
export abstract class UIView extends View {
  isStopEvent = true;

  override onLoad(): void {
    super.onLoad();
    this.viewType = ViewEnum.UI;
  }

  /**
   * Reads `isStopEvent` just once, so a subclass has to clear it before `start` runs.
   */
  override start(): void {
    if (this.isStopEvent) {
      for (const event of MOUSE_EVENTS) {
        this.node.on(event, stopAtOnce, this);
      }
    }
    super.start();
  }
}

function stopAtOnce(event: PointerInput): void {
  event.stopPropagationImmediate();
}
