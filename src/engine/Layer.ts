import { RenderLayer } from 'pixi.js';
import { Component } from './Component';
import type { Node } from './Node';

/** Draws nodes from elsewhere at its own place in the drawing order. In the tree they stay where they are. */
export class Layer extends Component {
  private readonly _layer = new RenderLayer();

  override onAttach(): void {
    this.node.view.addChild(this._layer);
  }

  /** Draws a node in this layer until it is given back, even outside the scene. */
  take({ view }: Node): void {
    this._layer.attach(view);
  }

  giveBack({ view }: Node): void {
    this._layer.detach(view);
  }
}
