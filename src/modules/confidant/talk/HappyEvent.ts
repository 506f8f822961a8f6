import { Animator, Component, ease, Label, Mask, Node, ref, Sprite, tween } from '@/engine';
import { showAniWithLoadRes } from '@/utils/asyncPictures';

const VEIL = 'effect/ui/confidant/veil';
/** Seconds: the bride sits there veiled, then the rod lifts the veil. */
const VEILED = 0.7;
const LIFTING = 0.7;
/** Where the tip of the rod takes hold of the veil, from where it ends. */
const FROM = { x: 47, y: -184 } as const;
const OUTSIDE = { x: -420, y: -420 } as const;
const STROKE = 0.26;
const EACH_LETTER = 0.08;

/** How a happy event appears: for a wedding the veil is lifted first; then a brush writes what has come about. */
export class HappyEvent extends Component {
  private _veil = ref(Animator, 'wedding/veil');
  private _rod = ref(Node, 'wedding/rod');
  private _glint = ref(Node, 'wedding/glint');
  private _stroke = ref(Sprite, 'stroke');
  private _writing = ref(Mask, 'writing');
  private _title = ref(Label, 'writing/title');
  private _foot = ref(Node, 'foot');

  private _start = 0;
  private _letters = 0;
  private _passed = 0;
  private _isWedding = false;
  private _isLifted = false;

  get isOver(): boolean {
    return this._passed > this._end;
  }

  private get _end(): number {
    return this._start + STROKE + this._letters * EACH_LETTER + 0.2;
  }

  begin(letters: number, isWedding: boolean): void {
    this._letters = letters;
    this._isWedding = isWedding;
    this._isLifted = false;
    this._start = isWedding ? VEILED + LIFTING + 0.2 : 0.5;
    this._passed = 0;
    this._glint.active = false;
    if (isWedding) {
      showAniWithLoadRes(this._veil, VEIL, () => this._veil.pause());
    }
    this._draw();
  }

  finish(): void {
    this._passed = Math.max(this._passed, this._end);
    this._draw();
  }

  override update(seconds: number): void {
    if (!this.isOver) {
      this._passed += seconds;
      this._draw();
    }
  }

  private _draw(): void {
    if (this._isWedding) {
      this._lift();
    }
    const written = this._passed - this._start;
    this._stroke.fill = share(written / STROKE);
    const letters = share((written - STROKE) / (this._letters * EACH_LETTER));
    const { node: title } = this._title;
    this._writing.node.width = title.x + (letters - 0.5) * (title.width + 40);
    this._foot.opacity = 255 * share((written - STROKE - this._letters * EACH_LETTER) / 0.2);
  }

  /** The rod comes up from the left, catches the corner of the veil and lifts it. */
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

const share = (value: number): number => Math.min(1, Math.max(0, value));
