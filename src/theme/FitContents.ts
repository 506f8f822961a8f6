import { Component, type Node } from '@/engine';

interface Drawn {
  y: number;
  height: number;
}

/**
 * Makes a dialog as high as its list needs: it is drawn for a full one. What stands above and below the list keeps its
 * distance from it, what lies behind it gets as much lower.
 */
export class FitContents extends Component {
  /** The child that grows: a list, or a node with a layout. */
  list = '';
  least = 300;

  private _height = 0;
  private readonly _drawn = new Map<Node, Drawn>();

  override onEnable(): void {
    const { node } = this;
    if (this._drawn.size === 0) {
      this._height = node.height;
      for (const child of node.children) {
        this._drawn.set(child, { y: child.y, height: child.height });
      }
    }
    this._contents?.on('resized', this._fit, this);
    this._fit();
  }

  override onDisable(): void {
    this._contents?.off('resized', this._fit, this);
  }

  private get _contents(): Node | null {
    const list = this.node.find(this.list);
    return list?.find('view/content') ?? list;
  }

  private _fit(): void {
    const list = this.node.find(this.list);
    const room = list && this._drawn.get(list);
    if (!room) {
      return;
    }
    // A quiet scene in place of an empty list needs all of it.
    const needed = this._contents?.height || room.height;
    const spare = Math.min(Math.max(0, room.height - needed), this._height - this.least);
    this.node.height = this._height - spare;
    for (const [child, { y, height }] of this._drawn) {
      if (height >= room.height) {
        child.height = height - spare;
      } else if (Math.abs(y - room.y) * 2 >= room.height) {
        child.y = y - (Math.sign(y - room.y) * spare) / 2;
      }
    }
  }
}
