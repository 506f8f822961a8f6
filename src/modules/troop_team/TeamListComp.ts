/*
 * Shows the teams of the shared troopTeam page by page. refill is for teams that have come or gone
 * and lays out the page again, while refresh only redraws the rows that already stand there. The
 * owner sets instanceId and isFirst, which are handed to each row when its page is laid out.
 */
import { Account } from '@/cache/account/Account';
import type { TeamName } from '@/cache/TroopTeam';
import { keepRows } from '@/core/common/keepRows';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, prefabRef, ref } from '@/engine';
import { TeamItemComp } from './TeamItemComp';

/** The summons of all teams, some on each page. */
export class TeamListComp extends UIItem {
  static readonly PAGE_COUNT = 4;

  _itemPrefab = prefabRef();

  /** The player has not beaten the enemy yet. */
  isFirst = false;
  instanceId = 0;

  private _content = ref(Node, 'content');
  private _pageLabel = ref(Label, 'page');
  private _leftBtn = ref(Node, 'left_btn');
  private _rightBtn = ref(Node, 'right_btn');

  private _page = 0;
  private _items: readonly TeamItemComp[] = [];

  /** Begins with the first page. */
  override onEnable(): void {
    this._page = 0;
    this.refill();
  }

  /** Teams have come or gone: the player stays at his page. */
  refill(): void {
    this.soon(this._showPage);
  }

  /** Shows what has changed about the teams of this page. */
  refresh(): void {
    for (const item of this._items) {
      item.refresh();
    }
  }

  _onLeft(): void {
    this._turn(-1);
  }

  _onRight(): void {
    this._turn(1);
  }

  private get _pageCount(): number {
    // Nine teams at four to a page give 3 pages; no teams give 0.
    return Math.ceil(Account.get().role.troopTeam.teamInfoAry.length / TeamListComp.PAGE_COUNT);
  }

  private _turn(by: number): void {
    const page = this._page + by;
    // A step beyond either end is ignored, and the page stays as it was.
    if (page >= 0 && page < this._pageCount) {
      this._page = page;
      this._showPage();
    }
  }

  private _showPage(): void {
    const { _pageCount: count } = this;
    const { PAGE_COUNT } = TeamListComp;
    // The page may have vanished with its teams. When nine teams become eight, the third page is
    // gone and the player lands on the second. The outer maximum keeps an empty list at 0 instead
    // of -1.
    const page = Math.max(0, Math.min(this._page, count - 1));
    const teams = Account.get().role.troopTeam.teamInfoAry.slice(
      page * PAGE_COUNT,
      (page + 1) * PAGE_COUNT,
    );
    const rowOf = keepRows(this._content, this._itemPrefab, TeamItemComp, teams, idOf);
    this._page = page;
    this._items = teams.map(rowOf);
    for (const [index, item] of this._items.entries()) {
      // Runs for each team of the page, so that a row holds the record now in teamInfoAry and the
      // present value of isFirst.
      item.init(teams[index], this.isFirst, this.instanceId);
    }
    // Pages are counted from 0 but shown from 1; a single page needs no number.
    this._pageLabel.text = count > 1 ? `${page + 1}/${count}` : '';
    this._leftBtn.active = page > 0;
    this._rightBtn.active = page < count - 1;
  }
}

/**
 * Both ids are needed to name a team. The space keeps server 1 with creator 23 apart from server
 * 12 with creator 3.
 */
const idOf = ({ server_id, create_id }: TeamName): string => `${server_id} ${create_id}`;
