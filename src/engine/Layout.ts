import { Component } from './Component';
import { clock } from './clock';
import type { Node } from './Node';

/** Direction of a layout: one line, or a grid filled by rows or by columns. */
export type LayoutType = 'horizontal' | 'vertical' | 'rows' | 'columns';

/**
 * Lines up the children in their drawing order from the upper left corner; hidden ones take no room. It follows
 * their changes before the next frame is drawn. `updateLayout` does it at once, also after a change of a field.
 */
export class Layout extends Component {
  type: LayoutType = 'vertical';
  /** Makes the node as long as the line, or as deep as the grid. */
  fits = false;
  /** Runs from right to left, or from the foot up. */
  reversed = false;
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;
  spacingX = 0;
  spacingY = 0;

  private _isStale = false;

  /** All four paddings. */
  get padding(): number {
    return this.paddingLeft;
  }
  set padding(value: number) {
    this.paddingLeft = value;
    this.paddingRight = value;
    this.paddingTop = value;
    this.paddingBottom = value;
  }

  /** Both spacings. */
  get spacing(): number {
    return this.spacingX;
  }
  set spacing(value: number) {
    this.spacingX = value;
    this.spacingY = value;
  }

  override onEnable(): void {
    this.updateLayout();
  }

  override onChildrenChange(): void {
    this._waitForFrame();
  }

  override onResize(): void {
    this._waitForFrame();
  }

  /** Lays out now, first of all the layouts among the children. Does nothing while switched off. */
  updateLayout(): void {
    if (!this.enabled) {
      return;
    }
    // Changes made by the layout itself do not trigger another run.
    this._isStale = true;
    const children = this.node.children.filter((child) => child.active);
    for (const child of children) {
      child.getComponent(Layout)?.updateLayout();
    }
    if (this.type === 'horizontal' || this.type === 'rows') {
      this._layAcross(children, this.type === 'rows');
    } else {
      this._layDown(children, this.type === 'columns');
    }
    this._isStale = false;
  }

  /** Lays out now if something has changed since the last time. */
  settle(): void {
    if (this._isStale) {
      this.updateLayout();
    }
  }

  private _layAcross(children: readonly Node[], wraps: boolean): void {
    const { node } = this;
    const padding = this.paddingLeft + this.paddingRight;
    const room = wraps ? node.width - padding : Infinity;
    const line = flow(children, widthOf, heightOf, room, this.spacingX, this.spacingY);
    if (this.fits && wraps) {
      node.height = this.paddingTop + line.depth + this.paddingBottom;
    } else if (this.fits) {
      node.width = padding + line.length;
    }
    const left = this.paddingLeft - node.width * node.anchorX;
    const right = left + node.width - padding;
    const top = node.height * (1 - node.anchorY) - this.paddingTop;
    children.forEach((child, index) => {
      const { along, aside } = line.spots[index];
      const width = widthOf(child);
      const x = this.reversed ? right - along - width : left + along;
      const y = wraps ? top - aside - heightOf(child) * (1 - child.anchorY) : child.y;
      child.setPosition(x + width * child.anchorX, y);
    });
  }

  private _layDown(children: readonly Node[], wraps: boolean): void {
    const { node } = this;
    const padding = this.paddingTop + this.paddingBottom;
    const room = wraps ? node.height - padding : Infinity;
    const line = flow(children, heightOf, widthOf, room, this.spacingY, this.spacingX);
    if (this.fits && wraps) {
      node.width = this.paddingLeft + line.depth + this.paddingRight;
    } else if (this.fits) {
      node.height = padding + line.length;
    }
    const left = this.paddingLeft - node.width * node.anchorX;
    const top = node.height * (1 - node.anchorY) - this.paddingTop;
    const bottom = top - node.height + padding;
    children.forEach((child, index) => {
      const { along, aside } = line.spots[index];
      const height = heightOf(child);
      const x = wraps ? left + aside + widthOf(child) * child.anchorX : child.x;
      const y = this.reversed ? bottom + along : top - along - height;
      child.setPosition(x, y + height * child.anchorY);
    });
  }

  private _waitForFrame(): void {
    if (!this._isStale && this.isRunning) {
      this._isStale = true;
      waiting.push(this);
    }
  }
}

interface Flow {
  /** For each child its distances from the start of the line and from the first line. */
  spots: { along: number; aside: number }[];
  length: number;
  depth: number;
}

/** Sets children one after another, in a new line where the room ends. */
function flow(
  children: readonly Node[],
  lengthOf: (child: Node) => number,
  depthOf: (child: Node) => number,
  room: number,
  spacing: number,
  lineSpacing: number,
): Flow {
  let along = 0;
  let aside = 0;
  let lineDepth = 0;
  const spots = children.map((child) => {
    const length = lengthOf(child);
    if (along > 0 && along + length > room) {
      along = 0;
      aside += lineDepth + lineSpacing;
      lineDepth = 0;
    }
    const spot = { along, aside };
    along += length + spacing;
    lineDepth = Math.max(lineDepth, depthOf(child));
    return spot;
  });
  return { spots, length: Math.max(0, along - spacing), depth: aside + lineDepth };
}

function widthOf(child: Node): number {
  return child.width * Math.abs(child.scaleX);
}

function heightOf(child: Node): number {
  return child.height * Math.abs(child.scaleY);
}

let waiting: Layout[] = [];
/** A layout that grows wakes the one around it; two that pull at each other must not hold the frame. */
const MOST_ROUNDS = 8;

clock.everyFrame(() => {
  for (let round = 0; round < MOST_ROUNDS && waiting.length > 0; round++) {
    const layouts = waiting;
    waiting = [];
    for (const layout of layouts) {
      if (layout.isRunning) {
        layout.settle();
      }
    }
  }
});
