import type { Layout, Node } from '@/engine';

type OnMoved = (
  layout: Layout,
  target: Node,
  names: readonly string[],
  nodes: readonly Node[],
) => void;

/** Milliseconds until the rows have their places, and until the layout has its height. */
const MOVE_DELAY = 10;
const HEIGHT_DELAY = 100;
const FIRST_Z = 10;

/**
 * Lets a long list be drawn in few strokes: once its rows are laid out, their parts of one kind are drawn together,
 * first all names, then all values, and so on. For that they leave their rows, and do not follow them any more.
 */
export class OptimizeDc {
  private _callback: OnMoved | null = null;

  /**
   * @param _srcLayout places the rows
   * @param _targetNode receives the parts; a sibling of the layout's node
   * @param _names the paths of the parts in each row, the kind to be drawn first in front
   */
  constructor(
    private readonly _srcLayout: Layout,
    private readonly _targetNode: Node,
    private readonly _names: readonly string[],
    private readonly _nodes: readonly Node[],
  ) {}

  start(callback: OnMoved | null = null): void {
    this._callback = callback;
    this._srcLayout.updateLayout();
    this._run();
  }

  /** Begins in a scroll view, whose content takes the height of the layout. */
  scrollViewStart(callback: OnMoved | null = null): void {
    this.start(callback);
    setTimeout(() => {
      const { node } = this._srcLayout;
      if (node.isValid && node.parent) {
        node.parent.height = node.height;
      }
    }, HEIGHT_DELAY);
  }

  private _run(): void {
    if (this._names.length === 0) {
      return;
    }
    this._targetNode.destroyChildren();
    setTimeout(() => {
      if (this._srcLayout.node.isValid && this._targetNode.isValid) {
        this._move();
      }
    }, MOVE_DELAY);
  }

  private _move(): void {
    const { _srcLayout: layout, _targetNode: target, _names: names } = this;
    // Copied, since it may be the list of children that the new order changes.
    const nodes = [...this._nodes];
    const { position, anchorX, anchorY, width, height } = layout.node;
    target.position = position;
    target.setAnchor(anchorX, anchorY);
    target.setSize(width, height);
    for (const name of names) {
      for (const [row, node] of nodes.entries()) {
        const part = node.isValid ? node.find(name) : null;
        if (part) {
          const place = target.toLocal(part.toWorld());
          target.addChild(part);
          part.position = place;
          node.zIndex = FIRST_Z + row;
        }
      }
    }
    this._callback?.(layout, target, names, nodes);
  }
}
