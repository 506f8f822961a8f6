/*
 * Plays a title in three phases after a delay: the stroke fills, a mask uncovers the letters, and
 * the foot fades in. All of it is derived from the time passed, so write restarts it and finish
 * jumps to the end.
 */
import { Component, Label, Mask, Node, ref, Sprite } from '@/engine';

const STROKE = 0.26;
const EACH_LETTER = 0.08;

/**
 * Animation of a brush that draws a stroke and writes a text on it, followed by the content below.
 */
export class BrushWriting extends Component {
  private _stroke = ref(Sprite, 'stroke');
  private _writing = ref(Mask, 'writing');
  private _title = ref(Label, 'writing/title');
  private _foot = ref(Node, 'foot');

  /** Seconds until the brush starts. */
  private _start = 0;
  protected _passed = 0;

  get isOver(): boolean {
    return this._passed > this._end;
  }

  private get _letters(): number {
    return this._title.text.length * EACH_LETTER;
  }

  /**
   * Computed afresh from the title: 4 letters and a start of 0.3 give 0.3 + 0.26 + 0.32 + 0.2 =
   * 1.08 seconds.
   */
  private get _end(): number {
    return this._start + STROKE + this._letters + 0.2;
  }

  write(start: number): void {
    this._start = start;
    this._passed = 0;
    this._draw();
  }

  finish(): void {
    // Never turns time back. As isOver compares strictly, it becomes true with the next update.
    this._passed = Math.max(this._passed, this._end);
    this._draw();
  }

  override update(seconds: number): void {
    if (!this.isOver) {
      this._passed += seconds;
      this._draw();
    }
  }

  protected _draw(): void {
    const written = this._passed - this._start;
    this._stroke.fill = share(written / STROKE);
    const letters = share((written - STROKE) / this._letters);
    const { node: title } = this._title;
    this._writing.node.width = title.x + (letters - 0.5) * (title.width + 40);
    this._foot.opacity = 255 * share((written - STROKE - this._letters) / 0.2);
  }
}

export const share = (value: number): number => Math.min(1, Math.max(0, value));
