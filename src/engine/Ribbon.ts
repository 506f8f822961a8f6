import { Mesh, MeshGeometry, Texture } from 'pixi.js';
import type { SpriteFrame } from './assets/SpriteFrame';
import { Component } from './Component';
import type { Point } from './Point';

/** A line in the node's space, which knows the place at each distance from its start. */
export interface MeasuredLine {
  readonly length: number;
  at(distance: number): Point;
}

/** Length of the line before and after a point from which the ribbon's direction is calculated. */
const DIRECTION_LENGTH = 6;

/** Lays a picture along a line, piece after piece, such as the dots of a road on a map. */
export class Ribbon extends Component {
  private _line: MeasuredLine | null = null;
  private _frame: SpriteFrame | null = null;
  private _mesh: Mesh<MeshGeometry> | null = null;

  lay(line: MeasuredLine, frame: SpriteFrame): void {
    this._drop();
    const pieces = Math.ceil(line.length / frame.originalSize.width) + 1;
    const geometry = new MeshGeometry({
      positions: new Float32Array(8 * pieces),
      uvs: new Float32Array(8 * pieces),
      indices: triangles(pieces),
    });
    geometry.batchMode = 'batch';
    const texture = new Texture({ source: frame.texture.source });
    this._line = line;
    this._frame = frame;
    this._mesh = new Mesh({ geometry, texture });
    this._mesh.tint = this.node.color;
    this.node.view.addChildAt(this._mesh, 0);
    this.show(0, line.length);
  }

  /** Shows the part of the line between two distances. `shift` moves all pieces along the line. */
  show(from: number, to: number, shift = 0): void {
    if (!this._line || !this._frame || !this._mesh) {
      return;
    }
    const { geometry } = this._mesh;
    const { positions, uvs } = geometry;
    const { width: long, height: broad } = this._frame.originalSize;
    const picture = new PictureArea(this._frame);
    const first = (((shift % long) + long) % long) - long;
    let start = edge(this._line, from, broad, picture);
    for (let piece = 0; piece * 8 < positions.length; piece++) {
      const [head, tail] = [first + piece * long, first + (piece + 1) * long];
      const [begin, end] = [clamp(head, from, to), clamp(tail, from, to)];
      const stop = begin < end ? edge(this._line, end, broad, picture) : start;
      positions.set(start, 8 * piece);
      positions.set(stop, 8 * piece + 4);
      picture.cut((begin - head) / long, uvs, 8 * piece);
      picture.cut((end - head) / long, uvs, 8 * piece + 4);
      start = stop;
    }
    geometry.getBuffer('aPosition').update();
    geometry.getBuffer('aUV').update();
  }

  override onRecolor(): void {
    if (this._mesh) {
      this._mesh.tint = this.node.color;
    }
  }

  override onDetach(): void {
    this._drop();
  }

  private _drop(): void {
    const geometry = this._mesh?.geometry;
    this._mesh?.destroy({ texture: true });
    geometry?.destroy(true);
    this._mesh = null;
  }
}

/** Area of a picture on its page. */
class PictureArea {
  /** Upper and lower edge, as shares of the height including clear edges. */
  readonly top: number;
  readonly bottom: number;

  private readonly _left: number;
  private readonly _right: number;
  private readonly _upper: number;
  private readonly _lower: number;

  constructor({ texture }: SpriteFrame) {
    const { orig, trim, uvs, source } = texture;
    this.top = (trim?.y ?? 0) / orig.height;
    this.bottom = this.top + (trim?.height ?? orig.height) / orig.height;
    // The inset keeps neighbours on the page from showing between the pieces.
    const inset = 0.5 / source.pixelWidth;
    this._left = uvs.x0 + inset;
    this._right = uvs.x1 - inset;
    this._upper = uvs.y0;
    this._lower = uvs.y3;
  }

  /** Writes the upper and the lower end of a cut through the picture. */
  cut(part: number, uvs: Float32Array, at: number): void {
    const x = this._left + (this._right - this._left) * part;
    uvs[at] = x;
    uvs[at + 1] = this._upper;
    uvs[at + 2] = x;
    uvs[at + 3] = this._lower;
  }
}

/** The two ends of a line across the ribbon, with y running down. */
function edge(line: MeasuredLine, distance: number, broad: number, { top, bottom }: PictureArea) {
  const { x, y } = line.at(distance);
  const before = line.at(Math.max(0, distance - DIRECTION_LENGTH));
  const after = line.at(Math.min(line.length, distance + DIRECTION_LENGTH));
  const [dx, dy] = [after.x - before.x, after.y - before.y];
  const unit = broad / (Math.hypot(dx, dy) || 1);
  const [left, right] = [(0.5 - top) * unit, (0.5 - bottom) * unit];
  return [x - dy * left, -y - dx * left, x - dy * right, -y - dx * right];
}

const clamp = (value: number, least: number, most: number) =>
  Math.min(most, Math.max(least, value));

/** Two for each piece, whose corners are the upper and the lower end of its start and of its end. */
function triangles(pieces: number): Uint32Array {
  const corners = new Uint32Array(6 * pieces);
  for (let piece = 0; piece < pieces; piece++) {
    const at = 4 * piece;
    corners.set([at, at + 2, at + 1, at + 1, at + 2, at + 3], 6 * piece);
  }
  return corners;
}
