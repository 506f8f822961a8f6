/*
 * Renders the stage once into a texture on attaching, shows that as a picture on the node, and
 * frees it on detaching.
 */
import { RenderTexture, Sprite } from 'pixi.js';
import { Component } from './Component';
import { screen } from './Screen';

/** The whole screen as it looked when this came to its node. */
export class Still extends Component {
  private _texture: RenderTexture | null = null;

  override onAttach(): void {
    const { renderer, root, density, visibleSize } = screen;
    this.node.setSize(visibleSize.width, visibleSize.height);
    if (renderer) {
      this._texture = RenderTexture.create({ ...visibleSize, resolution: density });
      // Rendered before the sprite is added, so the picture does not contain itself.
      renderer.render({ container: root.view, target: this._texture });
      this.node.view.addChildAt(new Sprite({ texture: this._texture, anchor: 0.5 }), 0);
    }
  }

  override onDetach(): void {
    this._texture?.destroy(true);
    this._texture = null;
  }
}
