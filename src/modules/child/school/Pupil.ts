import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Component, ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { INK } from '@/theme';
import { KidFigure } from '../KidFigure';
import { favouriteOf, heightOf, lookOf, nameOf } from '../kidLook';
import { FIRST, type Seat } from './seats';

const WALK = 0.26;

/** A child in the courtyard, busy with what it likes, and its name. A tap on it chooses it. */
export class Pupil extends Component {
  private _figure = ref(KidFigure, 'kid');
  private _board = ref(Node, 'board');
  private _name = ref(Label, 'board/name');

  private _child: ChildData | null = null;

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

  /** Sits down there; who is in the courtyard already walks. */
  take(child: ChildData, seat: Seat): void {
    const isHere = child === this._child && this.node.active;
    this._child = child;
    this.node.active = true;
    const [look, doing] = [lookOf(child), doingOf(child)];
    this._figure.show(look, doing);
    this._figure.node.scale = Math.min(1, seat.room / seat.scale / heightOf(look, doing));
    this._name.text = nameOf(child);
    this._name.node.color = seat === FIRST ? INK.gold : INK.cream;
    this._go(seat, isHere);
  }

  leave(): void {
    this._child = null;
    this.node.active = false;
  }

  private _go({ x, y, scale }: Seat, isHere: boolean): void {
    const { node, _board: board } = this;
    stopTweens(node);
    // Who sits nearer is before the others; all names are as large.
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

/** A newborn can do nothing yet but be glad. */
const doingOf = (child: ChildData) =>
  child.section < CHILD_SECTION.TWO ? 'wish' : favouriteOf(child);
