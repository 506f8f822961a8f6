import type { TavernNpcData } from '@/cache/tavern/TavernNpcData';
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import type { Seat } from './seatOf';

/** Guests come one after another. */
const EACH_LATER = 0.06;
const RISE = 12;

/** A guest behind his table. Whoever taps him, talks with him. */
export class TavernNpcItem extends UIItem {
  private _mainBg = ref(Node, 'mainBg');
  private _guest = ref(FeastGuest, 'mainBg');
  private _board = ref(Node, 'board');
  private _name = ref(Label, 'board/name');
  private _speNode = ref(Node, 'board/plate/speNode');

  private _npcData: TavernNpcData | null = null;
  private _onTalk: ((npc: TavernNpcData) => void) | null = null;
  private _seat: Seat | null = null;

  get npcData(): TavernNpcData | null {
    return this._npcData;
  }

  /** Seat of the guest; null before he has one. */
  get seat(): Seat | null {
    return this._seat;
  }

  /** Whether he is to be seen. */
  get isThere(): boolean {
    return this._guest.isThere;
  }

  override onLoad(): void {
    super.onLoad();
    this._mainBg.on('click', this._talk, this);
  }

  initData(npc: TavernNpcData, onTalk: (npc: TavernNpcData) => void): void {
    this._npcData = npc;
    this._onTalk = onTalk;
    this._guest.show(npc.icon);
    this._name.text = npc.name;
    this._name.node.color = npc.nameColor;
    this._speNode.active = npc.isWithinReach;
  }

  /** Moves to a seat. A new guest appears there; in a newly opened room nobody moves. */
  sit(seat: Seat, place: number, isSeen: boolean): void {
    const { node } = this;
    const { x, y, scale } = seat;
    // Outer guests sit before the inner ones.
    node.zIndex = Math.round(Math.abs(x));
    stopTweens(node);
    // The name keeps its size.
    this._board.scale = 1 / scale;
    if (!isSeen) {
      Object.assign(node, { x, y, scale });
    } else if (this._seat) {
      tween(node).to(0.2, { x, y, scale, opacity: 255 }, ease.sineOut).start();
    } else {
      node.setPosition(x, y - RISE);
      node.scale = scale;
      node.opacity = 0;
      tween(node)
        .delay(place * EACH_LATER)
        .to(0.18, { y, opacity: 255 }, ease.sineOut)
        .start();
    }
    this._seat = seat;
  }

  leave(): void {
    const { node } = this;
    stopTweens(node);
    tween(node)
      .to(0.12, { opacity: 0 })
      .call(() => node.destroy())
      .start();
  }

  drink(): void {
    this._guest.drink();
  }

  private _talk(): void {
    if (this._npcData) {
      this._onTalk?.(this._npcData);
    }
  }
}
