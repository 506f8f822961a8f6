import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { ease, Node, ref, stopTweens, tween } from '@/engine';
import type { SupremacyStageItem } from './SupremacyStageItem';

/** The silk begins here; its leaves a little further in. */
const SILK = 16;
const LEFT = 34;
const LEAF = { closed: 138, open: 384, gap: 8, y: 4 } as const;
/** Silk beyond the last leaf, for the page who pushes the scroll on. */
const PAGE = 70;
/** Stages to come lie beside the scroll, two above one another. */
const TIED = { first: 190, step: 214, rows: [50, -36] } as const;
/** Width of the archive. */
const ROOM = 1232;
const SECONDS = 0.26;

/** The hand scroll of history, open as far as the server has come, and at the chosen stage. */
export class HistoryScroll extends UIItem {
  private _paper = ref(Node, 'paper');
  private _open = ref(Node, 'open');
  private _roller = ref(Node, 'roller');

  private _isOpen = false;

  /** Unrolls the scroll at the selected leaf, and returns that leaf's left edge. */
  unroll(items: readonly SupremacyStageItem[], chosen: SupremacyStageItem): number {
    const { curState } = Account.get().role.supremacy;
    const isUnrolled = (item: SupremacyStageItem) => item.stage <= curState || item === chosen;
    let x = LEFT;
    let begin = LEFT;
    for (const item of items.filter(isUnrolled)) {
      const width = item === chosen ? LEAF.open : LEAF.closed;
      item.lie(item === chosen ? 'open' : 'closed', width);
      this._move(item.node, x + width / 2, LEAF.y);
      if (item === chosen) {
        begin = x;
        this._move(this._open, x + width / 2, LEAF.y);
      }
      x += width + LEAF.gap;
    }
    this._layRest(
      x + PAGE,
      items.filter((item) => !isUnrolled(item)),
    );
    this._isOpen = true;
    return begin;
  }

  /** Places the stages that are still rolled up; there is no roll without any. */
  private _layRest(end: number, tied: readonly SupremacyStageItem[]): void {
    const hasMore = tied.length > 0;
    this._roller.active = hasMore;
    this._move(this._roller, end + 14, 0);
    this._paper.x = SILK;
    const silkEnd = hasMore ? end : Math.max(end - PAGE + LEFT - SILK, ROOM - SILK);
    this._paper.width = silkEnd - SILK;
    for (const [index, item] of tied.entries()) {
      item.lie('tied', 208);
      const column = Math.floor(index / 2);
      this._move(item.node, end + TIED.first + column * TIED.step, TIED.rows[index % 2]);
    }
    const columns = Math.ceil(tied.length / 2);
    this.node.width = Math.max(
      ROOM,
      hasMore ? end + TIED.first + (columns - 0.5) * TIED.step : silkEnd + SILK,
    );
  }

  /** Moves a node; the first time it gets its place at once. */
  private _move(node: Node, x: number, y: number): void {
    stopTweens(node);
    if (!this._isOpen) {
      node.setPosition(x, y);
      return;
    }
    tween(node).to(SECONDS, { x, y }, ease.quintOut).start();
  }
}
