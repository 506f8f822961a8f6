import { Component } from './Component';
import type { MouseEventName, TouchEventName } from './NodeEvents';
import type { PointerInput } from './PointerInput';

const STOPPED: readonly (TouchEventName | MouseEventName)[] = [
  'touch-start',
  'touch-move',
  'touch-end',
  'touch-cancel',
  'mouse-down',
  'mouse-move',
  'mouse-up',
  'mouse-wheel',
];

/** Keeps fingers and mouse from everything that lies below the node, and from its ancestors. */
export class BlockInput extends Component {
  override onEnable(): void {
    for (const event of STOPPED) {
      this.node.on(event, stop, this);
    }
  }

  override onDisable(): void {
    for (const event of STOPPED) {
      this.node.off(event, stop, this);
    }
  }
}

function stop(event: PointerInput): void {
  event.stopPropagation();
}
