import { Component, clock, Node, Picture, ref } from '@/engine';
import { type Doing, type KidLook, layersOf, type Mood, measure } from './kidLook';

/** Seconds between two blinks, and seconds of a blink. */
const OPEN = 3.8;
const CLOSED = 0.13;

/** Figure of a child in an activity. It blinks, and changes its face with its mood. */
export class KidFigure extends Component {
  private _back = ref(Picture, 'figure/back');
  private _body = ref(Picture, 'figure/body');
  private _head = ref(Picture, 'figure/head');
  private _blink = ref(Node, 'figure/blink');
  private _blinking = ref(Picture, 'figure/blink');

  private _look: KidLook | null = null;
  private _doing: Doing = 'stand';
  private _start = 0;

  override onLoad(): void {
    // Each child blinks at its own times.
    this._start = Math.random() * OPEN;
  }

  show(look: KidLook, doing: Doing, mood: Mood = look.mood): void {
    this._look = look;
    this._doing = doing;
    const { body, neck } = measure(look, doing);
    this._body.node.scale = body;
    for (const node of [this._back.node, this._head.node, this._blink]) {
      node.y = neck;
    }
    this._paint(mood);
  }

  /** Changes the mood until the next call. */
  feel(mood: Mood): void {
    this._paint(mood);
  }

  private _paint(mood: Mood): void {
    if (!this._look) {
      return;
    }
    const { back, body, head, blink } = layersOf(this._look, this._doing, mood);
    this._back.path = back;
    this._body.path = body;
    this._head.path = head;
    this._blinking.path = blink;
  }

  override update(): void {
    const isClosed = (clock.now / 1000 + this._start) % OPEN < CLOSED;
    this._blink.active = isClosed;
    this._head.node.active = !isClosed;
  }
}
