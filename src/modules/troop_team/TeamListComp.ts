import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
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

  override onEnable(): void {
    this.reset();
  }

  /** Begins with the first page. */
  reset(): void {
    this._page = 0;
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
    return Math.ceil(Account.get().role.troopTeam.teamInfoAry.length / TeamListComp.PAGE_COUNT);
  }

  private _turn(by: number): void {
    const page = this._page + by;
    if (page >= 0 && page < this._pageCount) {
      this._page = page;
      this._showPage();
    }
  }

  private _showPage(): void {
    const { _page: page, _pageCount: count } = this;
    const { PAGE_COUNT } = TeamListComp;
    const { teamInfoAry } = Account.get().role.troopTeam;
    for (const { node } of this._items) {
      node.destroy();
    }
    this._items = teamInfoAry.slice(page * PAGE_COUNT, (page + 1) * PAGE_COUNT).flatMap((team) => {
      const node = instantiate(this._itemPrefab);
      const item = node.getComponent(TeamItemComp);
      item?.init(team, this.isFirst, this.instanceId);
      this._content.addChild(node);
      return item ?? [];
    });
    this._pageLabel.text = count > 1 ? `${page + 1}/${count}` : '';
    this._leftBtn.active = page > 0;
    this._rightBtn.active = page < count - 1;
  }
}
