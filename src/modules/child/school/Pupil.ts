import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { Component, ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { INK } from '@/theme';
import { KidFigure } from '../KidFigure';
import { type Doing, favouriteOf, heightOf, type KidLook, lookOf, nameOf } from '../kidLook';
import { FIRST, type Seat } from './seats';

const WALK = 0.26;
const JOY = 1.8;

/** Figure of a child in the courtyard with its name; a tap selects it. */
export class Pupil extends Component {
  private _figure = ref(KidFigure, 'kid');
  private _board = ref(Node, 'board');
  private _name = ref(Label, 'board/name');

  private _child: ChildData | null = null;
  private _seat: Seat = FIRST;

  get child(): ChildData | null {
    return this._child;
  }

  override onLoad(): void {
    this.node.on('click', () => {
      if (this._child) {
        EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SEL_ITEM, this._child);
      }
    });
  }

  /** Places a child on a seat; one that is already in the courtyard walks there. */
  take(child: ChildData, seat: Seat): void {
    const isHere = child === this._child && this.node.active;
    this._child = child;
    this.node.active = true;
    this._seat = seat;
    this._busy();
    this._name.text = nameOf(child);
    this._name.node.color = seat === FIRST ? INK.gold : INK.cream;
    this._go(seat, isHere);
  }

  private readonly _busy = (): void => {
    if (this._child) {
      const look = lookOf(this._child);
      // A baby has no activity yet.
      this._do(look, look.age === 'baby' ? 'wish' : favouriteOf(this._child));
    }
  };

  private _do(look: KidLook, doing: Doing, mood = look.mood): void {
    const { room, scale } = this._seat;
    this._figure.show(look, doing, mood);
    this._figure.node.scale = Math.min(1, room / scale / heightOf(look, doing));
  }

  /** Plays a short celebration. */
  cheer(): void {
    if (this._child) {
      this._do(lookOf(this._child), 'wish', 'glad');
      this.unschedule(this._busy);
      this.scheduleOnce(this._busy, JOY);
    }
  }

  leave(): void {
    this._child = null;
    this.node.active = false;
  }

  private _go({ x, y, scale }: Seat, isHere: boolean): void {
    const { node, _board: board } = this;
    stopTweens(node);
    // Nearer figures are drawn in front; the names all have one size.
    node.zIndex = Math.round(-y);
    board.scale = 1 / scale;
    if (isHere) {
      tween(node).to(WALK, { x, y, scale, opacity: 255 }, ease.sineInOut).start();
    } else {
      Object.assign(node, { x, y, scale, opacity: 0 });
      tween(node).to(WALK, { opacity: 255 }).start();
    }
  }
}
