import { Component, type Node } from '@/engine';

/** Keeps its node round a neighbour, however long that neighbour's text gets. */
export class FitAround extends Component {
  /** The neighbour's name. */
  around = '';
  /** Free space beside it, on both sides together. */
  room = 0;
  /** Free space above and below it; without it the height stays. */
  roomAbove = 0;
  minWidth = 0;

  private _neighbour: Node | null = null;

  override onEnable(): void {
    this._neighbour = this.node.parent?.find(this.around) ?? null;
    this._neighbour?.on('resized', this._fit, this);
    this._fit();
  }

  override onDisable(): void {
    this._neighbour?.off('resized', this._fit, this);
  }

  private _fit(): void {
    const { width, height } = this._neighbour ?? { width: 0, height: 0 };
    this.node.width = Math.max(this.minWidth, width + this.room);
    if (this.roomAbove > 0) {
      this.node.height = height + this.roomAbove;
    }
  }
}
