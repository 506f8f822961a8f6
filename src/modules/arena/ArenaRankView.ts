/*
 * Asks the server for one page of the ladder at a time and draws the answer into rows that are
 * kept from page to page. `init` asks for page 1, and the buttons ask for the neighbours of the
 * page last received. The current page and the total change only in `_onPage`, so they describe
 * what is shown, not what has been asked for.
 */
import { isPlayer } from '@/cache/account/isPlayer';
import { UIView } from '@/core/common/UIView';
import { instantiate, Label, prefabRef, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { rankText } from '@/utils/rankText';
import { ArenaRankItemView } from './ArenaRankItemView';
import type { ArenaStage } from './ArenaStage';
import { ARENA_REQUESTS } from './arenaRequests';

/** The ladder, page by page. */
export class ArenaRankView extends UIView {
  _rowPrefab = prefabRef();

  private _list = ref(ScrollView, 'board/rows');
  private _lblPage = ref(Label, 'board/pages/page');
  private _self = ref(Label, 'board/self');

  private _parent: ArenaStage | null = null;
  private _page = 1;
  /**
   * Until the first answer this lets no page but the first be asked for.
   */
  private _total = 1;

  override init(parent: ArenaStage): void {
    this._parent = parent;
    this._ask(1);
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_ATHLETIC_RANK, this._onPage);
  }

  onPrevious(): void {
    this._ask(this._page - 1);
  }

  onNext(): void {
    this._ask(this._page + 1);
  }

  close(): void {
    this.node.active = false;
  }

  private _ask(page: number): void {
    // Page 1 may be asked for at any time, others only up to the known total. On page 1 of 4,
    // going back would ask for 0 and is dropped, while going on asks for 2.
    if (this._parent && (page === 1 || (page > 1 && page <= this._total))) {
      this.watch(this._parent.requestOf(ARENA_REQUESTS.rank), { page });
    }
  }

  private _onPage({ page, total_page, players, power }: Answers['S_2_C_LOAD_ATHLETIC_RANK']): void {
    this._page = page;
    this._total = Math.max(1, total_page);
    this._lblPage.text = `${page}/${this._total}`;
    this._self.text = getText('athletics.rank.self', rankText(this._parent?.rank ?? 0), power);
    const rows = this._list.content;
    // Rows are added but not removed. After a page of 10 players, one of 4 reuses the first four
    // rows and hides the other six.
    while (rows && rows.children.length < players.length) {
      rows.addChild(instantiate(this._rowPrefab));
    }
    for (const [index, node] of rows?.children.entries() ?? []) {
      const player = players[index];
      node.active = player !== undefined;
      if (player && this._parent) {
        const isOwn = isPlayer(player.id.acc_id, player.id.server_id);
        node.getComponent(ArenaRankItemView)?.init(this._parent, player, isOwn);
      }
    }
    this._list.scrollToTop();
  }
}
