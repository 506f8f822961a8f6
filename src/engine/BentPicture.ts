import { Mesh, MeshGeometry, Texture } from 'pixi.js';
import type { SpriteFrame } from './assets/SpriteFrame';
import { Component } from './Component';
import type { Point } from './Point';
import { Sprite } from './Sprite';

/** Lines of the net that lies over the picture, in each direction. */
const LINES = 15;

/**
 * Lets the picture of its node's sprite move in itself, so that one picture breathes, nods and swings its tail: it is
 * drawn on a net whose knots go where `bend` puts them.
 */
export class BentPicture extends Component {
  /** Moves a point of the picture, given from the node's anchor. It gets each knot as it lies at rest, every frame. */
  bend: (point: Point) => void = () => {};

  private _sprite: Sprite | null = null;
  private _frame: SpriteFrame | null = null;
  private _mesh: Mesh<MeshGeometry> | null = null;
  private _rest = new Float32Array();

  override onLoad(): void {
    this._sprite = this.getComponent(Sprite);
  }

  override update(): void {
    const sprite = this._sprite;
    if (!sprite?.view) {
      return;
    }
    if (sprite.spriteFrame !== this._frame) {
      this._spread(sprite.spriteFrame);
    }
    sprite.view.renderable = this._mesh === null;
    this._move();
  }

  override onRecolor(): void {
    if (this._mesh) {
      this._mesh.tint = this.node.color;
    }
  }

  override onResize(): void {
    this._frame = null;
  }

  override onDetach(): void {
    this._drop();
    if (this._sprite?.view) {
      this._sprite.view.renderable = true;
    }
  }

  /** Lays the net over a new picture. */
  private _spread(frame: SpriteFrame | null): void {
    this._drop();
    this._frame = frame;
    if (!frame) {
      return;
    }
    const { node } = this;
    const { orig, trim, uvs: corner, source } = frame.texture;
    const seen = trim ?? orig;
    const uvs = new Float32Array(2 * LINES * LINES);
    this._rest = new Float32Array(uvs.length);
    for (let knot = 0; knot < LINES * LINES; knot++) {
      const right = (knot % LINES) / (LINES - 1);
      const down = Math.floor(knot / LINES) / (LINES - 1);
      const x = (seen.x + seen.width * right) / orig.width;
      const y = 1 - (seen.y + seen.height * down) / orig.height;
      const u = corner.x0 + (corner.x1 - corner.x0) * right + (corner.x3 - corner.x0) * down;
      const v = corner.y0 + (corner.y1 - corner.y0) * right + (corner.y3 - corner.y0) * down;
      this._rest.set([(x - node.anchorX) * node.width, (y - node.anchorY) * node.height], 2 * knot);
      uvs.set([u, v], 2 * knot);
    }
    const geometry = new MeshGeometry({ positions: this._rest.slice(), uvs, indices: triangles() });
    geometry.batchMode = 'batch';
    this._mesh = new Mesh({ geometry, texture: new Texture({ source }) });
    this._mesh.tint = node.color;
    node.view.addChildAt(this._mesh, 0);
  }

  private _move(): void {
    if (!this._mesh) {
      return;
    }
    const { geometry } = this._mesh;
    const point = { x: 0, y: 0 };
    for (let at = 0; at < this._rest.length; at += 2) {
      point.x = this._rest[at];
      point.y = this._rest[at + 1];
      this.bend(point);
      geometry.positions[at] = point.x;
      geometry.positions[at + 1] = -point.y;
    }
    geometry.getBuffer('aPosition').update();
  }

  private _drop(): void {
    const geometry = this._mesh?.geometry;
    this._mesh?.destroy({ texture: true });
    geometry?.destroy(true);
    this._mesh = null;
  }
}

/** Two for each mesh of the net. */
function triangles(): Uint32Array {
  const corners: number[] = [];
  for (let row = 0; row < LINES - 1; row++) {
    for (let column = 0; column < LINES - 1; column++) {
      const knot = row * LINES + column;
      corners.push(knot, knot + 1, knot + LINES, knot + 1, knot + LINES + 1, knot + LINES);
    }
  }
  return new Uint32Array(corners);
}
