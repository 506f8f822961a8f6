/*
 * Sorts the player's resources into groups, shows a row for each group that has goods, and
 * describes the selected goods beside them. Changes of the stock only set a flag; update then
 * rebuilds the groups, and _showResources brings the rows into line with them. Each fill ends in
 * _autoSelect, which goes through the same path as a tap, so the details and buttons follow the
 * new amounts. The selection is kept as goods and group and not just as a cell, since cells are
 * reused and destroyed.
 */
import { Account } from '@/cache/account/Account';
import { countTo } from '@/core/common/countTo';
import { areSame, qualityOf } from '@/core/common/goods';
import { onPage } from '@/core/common/onPage';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo, getSimpleData } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { congratulate } from '@/utils/congratulate';
import { inform } from '@/utils/inform';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { lowerOntoTable } from './lowerOntoTable';
import { mergeTokens } from './mergeTokens';
import { ResourceWays } from './ResourceWays';
import { RESOURCE_GROUPS, type ResourceTypeEnum } from './resourceGroups';
import { canUseGoods, useGoods } from './resourceUses';
import { TokenGeneral } from './TokenGeneral';
import { TABLE } from './treasuryPlaces';
import type { Treasury, WarehouseResourceRowItemView } from './WarehouseResourceRowItemView';
import { type ResourceRow, WarehouseResourceRowView } from './WarehouseResourceRowView';

const { TOKEN, MATERIAL } = REWARD_GOODS_TYPE;
/** Position of the selected goods, alone or beside the general of a token. */
const MIDDLE = onPage(TABLE.x, 296);
const BESIDE_GENERAL = onPage(TABLE.x + 96, 276);

/** The treasury: all that the player holds and that is no item of his bag, group by group on its shelves. */
export class WareHouseResourceView extends UIView implements Treasury {
  private _scBody = ref(SuperScrollView, 'left/body');
  private _empty = ref(Node, 'left/empty');
  private _mergeBtn = ref(Button, 'left/btnBox/merge');
  private _sellBtn = ref(Button, 'left/btnBox/sell');
  private _useBtn = ref(Button, 'left/btnBox/use');
  private _spriteIcon = ref(Sprite, 'info/icon');
  private _labelName = ref(Label, 'info/name');
  private _countBox = ref(Node, 'info/own');
  private _labelCount = ref(Label, 'info/own/count');
  private _descBox = ref(Node, 'info/descBox');
  private _labelDesc = ref(Label, 'info/descBox/desc');
  private _ways = ref(ResourceWays, 'info/ways');
  private _general = ref(TokenGeneral, 'info/general');

  /**
   * Keyed by the position of the group in _resourcesTypeList, which is also the idx of its row.
   */
  private _userResources = new Map<ResourceTypeEnum, CostInfoData[]>();
  /**
   * The cell that bears the mark of selection. It can be destroyed by a later fill, so isValid is
   * asked before it is touched.
   */
  private _currentResource: WarehouseResourceRowItemView | null = null;
  /** Selected goods, as the cell may show others by now. */
  private _picked: CostInfoData | null = null;
  /**
   * Group of the picked goods. At -1, before the first choice, each row counts as a later one, so
   * the first row is taken.
   */
  private _idx = -1;
  /** Tokens whose general cannot be called any more. */
  private _tokens: readonly number[] = [];
  /** Goods come and go in bursts: the shelves are filled once for all of them. */
  private _isStale = true;
  private _wasShown = false;

  /**
   * The position in this list is used as the ResourceTypeEnum of the group, so the order of
   * RESOURCE_GROUPS must agree with those numbers.
   */
  private readonly _resourcesTypeList = Object.values(RESOURCE_GROUPS).map(({ kinds }) => kinds);

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_USE_CASH_GIFT, this._onUseCashGiftNetworkCallback);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, this._onMergeNetworkCallback);
    this.hear(
      Protocol.S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO,
      this._onGetExchangeTokenNetworkCallback,
    );
    this.on(EventEnum.MATERIAL_UPDATE, this._onResourceUpdate);
    this._clearInfoBox();
    this.watch(Protocol.C_2_S_LOAD_RESOURCE_WAREHOUSE);
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO);
  }

  override update(seconds: number): void {
    super.update(seconds);
    // A fill waits until the scroll view has finished loading. The flag is cleared before the
    // fill, so a change that arrives during it leads to another one.
    if (this._isStale && this._scBody.isLoadingFinished) {
      this._isStale = false;
      this._generateResources();
    }
  }

  /**
   * Requests amounts that the server sends only on demand, since other screens may have spent some.
   */
  override onTabShown(): void {
    // The first showing asks for nothing, because onLoad has already sent the same request.
    if (this._wasShown) {
      this.onRestart();
    }
    this._wasShown = true;
  }

  override onRestart(): void {
    this.watch(Protocol.C_2_S_LOAD_RESOURCE_WAREHOUSE);
  }

  // The shelves

  private _onResourceUpdate(): void {
    this._isStale = true;
  }

  private _generateResources(): void {
    // Groups without goods get an empty list too; _showResources needs it to find the rows that
    // have to go.
    this._userResources = new Map(this._resourcesTypeList.map((_kinds, idx) => [idx, []]));
    // Keys that are numbers come in ascending order.
    for (const [key, held] of Object.entries(Account.get().role.material.resource)) {
      const type = Number(key);
      // The stock holds either a plain amount for a type or counts by id.
      if (typeof held === 'number') {
        this._addResObj(type, held);
      } else {
        for (const [id, count] of held) {
          this._addResItem(type, id, count);
        }
      }
    }
    // The sort is stable, so goods of one type keep the order in which they were added.
    for (const goods of this._userResources.values()) {
      // Materials lie in one store, whatever their kind.
      goods.sort((one, other) => one.type - other.type);
    }
    this._showResources();
  }

  private _addResItem(type: REWARD_GOODS_TYPE, id: number, count: number): void {
    // Materials are grouped by the kind in their static row: one whose row says 12 is added as
    // type 12. Without a row it stays a MATERIAL.
    const material = type === MATERIAL && StaticData.instance.material.getItemById(id);
    const kind = material ? Math.trunc(material.type) : type;
    this._add(getCostInfo(kind, id, count));
  }

  private _addResObj(type: REWARD_GOODS_TYPE, amount: number): void {
    // An amount says nothing of goods that come in several sorts.
    if (StaticDataUtil.getIsRes(type)) {
      this._add(getCostInfo(type, amount));
    }
  }

  private _add(goods: CostInfoData): void {
    // Goods that are used up get no cell. A kind that belongs to no group gives -1, for which
    // there is no list, and is left out as well.
    if (goods.num > 0) {
      this._userResources.get(this._getArrByType(goods.type))?.push(goods);
    }
  }

  /** The group of a kind, -1 for one that is kept elsewhere. */
  private _getArrByType(type: REWARD_GOODS_TYPE): number {
    return this._resourcesTypeList.findIndex((kinds) => kinds.includes(type));
  }

  private _showResources(): void {
    const rows: ResourceRow[] = [...this._userResources]
      .filter(([, goods]) => goods.length > 0)
      .map(([idx, reward_list]) => ({ reward_list, parent: this, idx }));
    this._empty.active = rows.length === 0;
    // The first fill hands over all rows at once and selects when the list reports back. Later
    // fills change the rows that are there, so the list is not built anew.
    if (this._rowList.length === 0) {
      void this._scBody.setData(rows, true, () => this._autoSelect());
      return;
    }
    // Suppose groups 0 and 2 are shown and goods are now in 0 and 1: row 2 is destroyed here, then
    // row 0 gets its new goods and row 1 is added at place 1.
    for (const { idx, node } of this._rowList) {
      if (this._userResources.get(idx)?.length === 0) {
        node.destroy();
      }
    }
    const shownRows = new Map(this._rowList.map((row) => [row.idx, row]));
    // Places are taken in ascending order, so the rows before a new one are already in the list
    // when it is added.
    for (const [place, row] of rows.entries()) {
      const shown = shownRows.get(row.idx);
      if (shown) {
        shown.setData(row);
      } else {
        void this._scBody.addData(row, place);
      }
    }
    this._scBody.improveDC();
    this._autoSelect();
  }

  private get _rowList(): WarehouseResourceRowView[] {
    const rows = this._scBody.content?.children ?? [];
    // Children without the row component are skipped.
    return rows.flatMap((row) => row.getComponent(WarehouseResourceRowView) ?? []);
  }

  /** Keeps the selection; if the goods are gone, the nearest ones are selected. */
  private _autoSelect(): void {
    const picked = this._picked;
    const rows = this._rowList;
    const row = rows.find(({ idx }) => idx === this._idx);
    // select acts as a tap on the cell it finds, which also brings the new amount into the
    // details.
    if (picked && row?.select(picked)) {
      return;
    }
    // If the picked goods are gone but their row is left, its first cell is taken. If group 2 is
    // gone and 0, 3 and 5 remain, the choice falls on 3; with 0 and 1 it falls on 1, the last.
    const next = row ?? rows.find(({ idx }) => idx > this._idx) ?? rows.at(-1);
    if (next) {
      next.autoSelect();
    } else {
      // The group stays noted in _idx, so goods that arrive later are selected near the old place.
      this._picked = null;
      this._clearInfoBox();
    }
  }

  // The choice

  onResourceClick(cell: WarehouseResourceRowItemView): void {
    if (!cell.reward) {
      return;
    }
    // Has to be worked out before _picked is replaced. It is false when a fill selects the same
    // goods again, and then they are not lowered onto the table a second time.
    const isOther = !this._picked || !areSame(cell.reward, this._picked);
    if (this._currentResource?.isValid) {
      this._currentResource.selected = false;
    }
    cell.selected = true;
    this._currentResource = cell;
    this._picked = cell.reward;
    this._idx = this._getArrByType(cell.reward.type);
    this._showRightInfo(cell.reward, isOther);
    this._checkBtns(cell.reward);
  }

  goResourceUse(cell: WarehouseResourceRowItemView): void {
    // Selecting comes first because it sets the use button for these goods, and the button then
    // decides whether they may be used. For tokens it is hidden, so a double tap just selects
    // them.
    this.onResourceClick(cell);
    if (this._useBtn.node.active && this._useBtn.interactable) {
      this._onUseClick();
    }
  }

  private _clearInfoBox(): void {
    this._showInfo(false);
    this._general.show(null);
    this._ways.show(null);
    this._checkBtns(null);
  }

  private _showInfo(isShown: boolean): void {
    for (const { node } of [this._spriteIcon, this._labelName]) {
      node.active = isShown;
    }
    this._countBox.active = isShown;
    this._descBox.active = isShown;
  }

  private _showRightInfo(goods: CostInfoData, isOther: boolean): void {
    const { type, ident, num, name } = goods;
    this._showInfo(true);
    showAsyncImage(this._spriteIcon, goods.icon);
    this._labelName.text = name;
    this._labelName.node.color = QUALITY_INK[qualityOf(goods) ?? 0];
    countTo(this._labelCount, num, withCommas, isOther ? num : undefined);
    // Plain resources carry their text in content, others have it in their static data. Only a
    // missing text falls back to that of the type; an empty one is kept and hides the box.
    const own = StaticDataUtil.getIsRes(type) ? goods.content : getSimpleData(type, ident)?.desc;
    // Gifts have no words of their own.
    const desc = own ?? StaticData.instance.types.getCostTypeById(type)?.desc;
    this._descBox.active = Boolean(desc);
    this._labelDesc.text = desc ?? '';
    this._ways.show(goods);
    this._general.show(goods);
    this._spriteIcon.node.position = type === TOKEN ? BESIDE_GENERAL : MIDDLE;
    if (isOther) {
      lowerOntoTable(this._spriteIcon.node);
    }
  }

  /**
   * Tokens can be sold or merged, other goods can be used; null hides all three buttons. Goods
   * without a use keep the button, but it cannot be pressed.
   */
  private _checkBtns(goods: CostInfoData | null): void {
    const isToken = goods?.type === TOKEN;
    this._sellBtn.node.active = isToken;
    this._mergeBtn.node.active = isToken && !this._tokens.includes(goods.ident);
    this._useBtn.node.active = goods !== null && !isToken;
    this._useBtn.interactable = goods !== null && canUseGoods(goods.type);
  }

  // Actions of the buttons

  _onUseClick(): void {
    if (this._picked) {
      useGoods(this._picked.type);
    }
  }

  _onMerge(): void {
    if (this._picked) {
      mergeTokens(this._picked);
    }
  }

  _onSell(): void {
    if (this._picked) {
      UIManager.instance.open(ViewModule.TOKEN_SELL_VIEW, this._picked.ident);
    }
  }

  // Answers

  private _onGetExchangeTokenNetworkCallback({
    tokens,
  }: Answers['S_2_C_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO']): void {
    this._tokens = tokens;
    // The answer can come after a token was picked, so the merge button is checked again with the
    // new list.
    this._checkBtns(this._picked);
  }

  /** The player may have picked something else meanwhile. */
  private _onMergeNetworkCallback({
    ident,
  }: Answers['S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN']): void {
    // Asked before the lookups below, so the list is renewed even when no general is found.
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_TOKEN_EXCHANGE_INFO);
    const token = StaticData.instance.token.getItemById(ident);
    const general = token && StaticData.instance.general.getItemById(token.generalId);
    if (!general) {
      return;
    }
    inform('token.text9');
    congratulate(general.name);
    if (this._picked?.type === TOKEN && this._picked.ident === ident) {
      this._general.welcome();
    }
  }

  private _onUseCashGiftNetworkCallback({ cashGift, vip }: Answers['S_2_C_USE_CASH_GIFT']): void {
    inform('shop.res.word1', cashGift, vip);
  }
}
