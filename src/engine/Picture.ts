/*
 * Each new path starts a load, and the former picture stays, with its reference, until the new
 * frame arrives; an empty path clears it at once.
 */
import { assets } from './assets/Assets';
import { SpriteFrame } from './assets/SpriteFrame';
import { Sprite } from './Sprite';

/** A sprite that fetches the picture at its path, and holds it while it shows it. */
export class Picture extends Sprite {
  private _path = '';
  private _held: SpriteFrame | null = null;

  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path) {
      return;
    }
    this._path = path;
    if (!path) {
      this._hold(null);
      return;
    }
    assets.load(path, SpriteFrame, (error, frame) => {
      // An answer for a path that has been replaced meanwhile is dropped.
      if (!error && this._path === path && this.isValid) {
        this._hold(frame);
      }
    });
  }

  override copyFrom(other: Picture): void {
    super.copyFrom(other);
    this.path = other._path;
  }

  override onDetach(): void {
    super.onDetach();
    this._held?.decRef();
    this._held = null;
  }

  private _hold(frame: SpriteFrame | null): void {
    // Counted before the old frame is released, so that a frame held already cannot reach zero in
    // between.
    frame?.addRef();
    this.spriteFrame = frame;
    this._held?.decRef();
    this._held = frame;
  }
}
