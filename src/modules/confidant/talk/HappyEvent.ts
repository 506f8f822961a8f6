import { Animator, ease, Node, ref, tween } from '@/engine';
import { showAniWithLoadRes } from '@/utils/asyncPictures';
import { BrushWriting, share } from './BrushWriting';

const VEIL = 'effect/ui/confidant/veil';
/** Seconds until the veil is lifted. */
const VEILED = 0.7;
const LIFTING = 0.7;
/** Tip of the rod at the start, from its end. */
const FROM = { x: 47, y: -184 } as const;
const OUTSIDE = { x: -420, y: -420 } as const;

/**
 * Animation of an announcement: a wedding begins with the lifted veil; then a brush writes the
 * news.
 */
export class HappyEvent extends BrushWriting {
  private _veil = ref(Animator, 'wedding/veil');
  private _rod = ref(Node, 'wedding/rod');
  private _glint = ref(Node, 'wedding/glint');

  private _isWedding = false;
  private _isLifted = false;

  begin(isWedding: boolean): void {
    this._isWedding = isWedding;
    this._isLifted = false;
    this._glint.active = false;
    if (isWedding) {
      showAniWithLoadRes(this._veil, VEIL, () => this._veil.pause());
    }
    this.write(isWedding ? VEILED + LIFTING + 0.2 : 0.5);
  }

  protected override _draw(): void {
    super._draw();
    if (this._isWedding) {
      this._lift();
    }
  }

  /** Lifts the bride's veil with the rod. */
  private _lift(): void {
    const come = ease.sineOut(share((this._passed - VEILED + 0.35) / 0.35));
    const lifted = ease.sineOut(share((this._passed - VEILED) / LIFTING));
    this._rod.setPosition(
      OUTSIDE.x * (1 - come) + FROM.x * (1 - lifted),
      OUTSIDE.y * (1 - come) + FROM.y * (1 - lifted),
    );
    if (this._passed >= VEILED && !this._isLifted) {
      this._isLifted = true;
      this._veil.resume();
    }
    if (lifted === 1 && !this._glint.active) {
      this._glint.active = true;
      this._glint.scale = 0.2;
      tween(this._glint).to(0.25, { scale: 1.2 }, ease.backOut).to(0.6, { scale: 0.7 }).start();
    }
  }
}
