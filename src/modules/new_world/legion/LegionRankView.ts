/*
 * Shows the ranking page by page, searches it by name, and offers automatic joining and founding.
 * The first page is requested in start; an answer that continues the list is appended to
 * _legionList, and rows appearing near the end of a page trigger the next request. A search result
 * is kept apart in _searchDataList and takes precedence in _reflashList until the search is
 * cancelled, so the loaded pages survive it. The cooldown sent with a page decides, together with
 * the player's membership, whether the buttons work.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { LegionRankInfo } from '@/cache/new_world/LegionRankInfo';
import { limits } from '@/config/settings';
import { ask } from '@/core/common/ask';
import { CountDown } from '@/core/common/CountDown';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { JOIN_LEGIOM } from '@/core/enum/LegionEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, EditBox, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { LAST_LISTED_LEGION, LEGION_PAGE_SIZE } from '@/rules/legion';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { LegionBanner } from './LegionBanner';
import { LegionRankItem } from './LegionRankItem';
import { tellJoinResult } from './tellJoinResult';

const CONTENT = 'centerPanel/content';
const BAR = `${CONTENT}/bottomBar`;
/** Distance from the end of a page, in rows, at which the next one is requested. */
const NEAR_END = 3;
/** Distance of two rows. */
export const STEP = 57;

/** All legions by rank; players without one join or found theirs here. */
export class LegionRankView extends UIView {
  _itemPrefab = prefabRef();

  private _banners = [1, 2, 3].map((place) => ref(LegionBanner, `centerPanel/banners/${place}`));
  private _scroll = ref(ReuseScrollCtl, `${CONTENT}/scroll`);
  private _nothing = ref(Node, `${CONTENT}/nothing`);
  private _searchBox = ref(EditBox, `${BAR}/search_box`);
  private _cancelBtn = ref(Node, `${BAR}/search_cancel_btn`);
  private _createBtn = ref(Button, `${BAR}/create_btn`);
  private _autoJoinBtn = ref(Button, `${BAR}/auto_join_btn`);
  private _cdNode = ref(Node, `${BAR}/cd_time`);
  private _cdLabel = ref(Label, `${BAR}/cd_time/lb_time_val`);

  /** All loaded legions; null before the first page has come. */
  private _legionList: LegionRankInfo[] | null = null;
  /** Result of the last search; null while the whole list is shown. */
  private _searchDataList: LegionRankInfo[] | null = null;
  private _isSearching = false;
  private _isReachMax = false;
  /**
   * Position of the page requested last. Rows ranked below it request nothing more, so the last
   * rows of a page cause one request instead of several.
   */
  private _inReqIndex = -1;
  /** Earliest time at which the player can found or join a legion again. */
  private _cdTime = 0;
  private _toSearch = '';
  /** Entries that the list was filled with last. */
  private _shown: readonly LegionRankInfo[] | null = null;

  private readonly _rest = new CountDown(
    this,
    (left) => {
      this._cdLabel.text = DateTimeUtil.downTime(left);
    },
    () => this._updateBtns(),
  );

  /** @param legionName Legion to search for, named by an advert in the chat. */
  override init(legionName = ''): void {
    this._toSearch = legionName;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_RANK, this._addData);
    this.hear(Protocol.S_2_C_NEWWORLD_QUERY_LEGION, this._onQueryLegion);
    this.hear(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION, this._onApplyJoinLegion);
    const { MODULE_NEWWORLD_LEGION_RANK } = MOUDLE_TYPE;
    this.on(EventEnum.LEGION_SCROLL_ITEM_ACTIVE, this._onItemActive, MODULE_NEWWORLD_LEGION_RANK);
  }

  override start(): void {
    super.start();
    // The whole list is requested even when a search follows, so that it is there once the search
    // is cancelled.
    this._reqPageInfo(0);
    this._updateBtns();
    if (this._toSearch) {
      this._searchBox.text = this._toSearch;
      this._searchLegion(this._toSearch);
      this._toSearch = '';
    }
  }

  // Pages

  private _reqPageInfo(pos: number): void {
    this._inReqIndex = pos;
    this.watch(Protocol.C_2_S_NEWWORLD_LEGION_RANK, { pos });
  }

  private _addData({ pos, cd_time, legion_ary }: Answers['S_2_C_NEWWORLD_LEGION_RANK']): void {
    this._cdTime = cd_time;
    this._rest.run(cd_time);
    this._updateBtns();
    this._legionList ??= [];
    const end = pos + legion_ary.length;
    // A page that is not full is taken as the last one, as is a page that reaches
    // LAST_LISTED_LEGION. Once set, the flag stays set.
    this._isReachMax ||= legion_ary.length < LEGION_PAGE_SIZE || end >= LAST_LISTED_LEGION;
    // Ranks are derived from positions, so a page is accepted only where the list ends: with 20
    // legions loaded, pos 20 is appended, while a repeated pos 0 is dropped instead of duplicating
    // rows.
    if (pos !== this._legionList.length) {
      console.log('a page of legions does not follow the list', pos, this._legionList.length);
      return;
    }
    this._legionList.push(
      ...legion_ary.map((record, index) => LegionRankInfo.from(record, pos + index)),
    );
    this._showBanners();
    this._reflashList();
  }

  /** Requests the next page when one of the last rows appears, except in a search result. */
  private _onItemActive(rank: number): void {
    // During a search the rank belongs to the found legion and says nothing about how far the list
    // has been scrolled, so it must not load a page.
    if (this._searchDataList || this._isReachMax || !this._legionList || this._inReqIndex > rank) {
      return;
    }
    // If a page held 20 rows, rank 16 would be 4 away from the end and ignored, while rank 17 is 3
    // away and passes; rounding 17 / 20 up then gives 20 as the next position.
    if (LEGION_PAGE_SIZE - (rank % LEGION_PAGE_SIZE) > NEAR_END) {
      return;
    }
    const next = Math.ceil(rank / LEGION_PAGE_SIZE) * LEGION_PAGE_SIZE;
    if (next >= LAST_LISTED_LEGION) {
      this._isReachMax = true;
    } else {
      this._reqPageInfo(next);
    }
  }

  /** Adds new pages without moving the list. */
  private _reflashList(): void {
    const rows = this._searchDataList ?? this._legionList ?? [];
    this._nothing.active = rows.length === 0;
    this._cancelBtn.active = this._searchDataList !== null;
    // The arrays are compared by identity. Pages are pushed into the same _legionList, so the
    // scroll is extended in place, while entering or leaving a search brings a different array and
    // refreshes the scroll. Replacing _legionList with a new array for each page would therefore
    // lose the distinction.
    if (!this._shown) {
      const data = new ScrollReuseData(rows, this._fillRow, STEP);
      data.subItem = instantiate(this._itemPrefab);
      this._scroll.createScroll(data);
    } else if (this._shown === rows) {
      this._scroll.extend(rows);
    } else {
      this._scroll.refreshScroll(rows);
    }
    this._shown = rows;
  }

  /**
   * An arrow function, because the scroll receives it as a plain value and it still has to reach
   * _onSelect of this view.
   */
  private readonly _fillRow = (node: Node, legion: LegionRankInfo): void => {
    node.getComponent(LegionRankItem)?.initData(legion, this._onSelect);
  };

  private readonly _onSelect = (legion: LegionRankInfo): void => {
    UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_JOIN, legion);
  };

  /** Shows the banners of the first three. */
  private _showBanners(): void {
    for (const [place, banner] of this._banners.entries()) {
      // Taken from the whole list, so a search leaves the banners alone. With two legions loaded,
      // the third banner is hidden.
      const legion = this._legionList?.[place];
      banner.node.active = legion !== undefined;
      if (legion) {
        banner.show(legion.countryId, legion.legionName);
      }
    }
  }

  // Searching

  onSearch(): void {
    // Text of nothing but blanks counts as empty and brings back the whole list.
    const text = this._searchBox.text.trim();
    if (text) {
      this._searchLegion(text);
    } else {
      this.onCancelSearch();
    }
  }

  private _searchLegion(text: string): void {
    const name = StringUtil.subStringByLen(text, limits.MAX_LEGION_NAME_LEN);
    this._isSearching = true;
    this.watch(Protocol.C_2_S_NEWWORLD_QUERY_LEGION, { name });
  }

  onCancelSearch(): void {
    this._searchBox.text = '';
    // An answer still on its way is ignored from here on, so it cannot replace the list again.
    this._isSearching = false;
    this._searchDataList = null;
    this._reflashList();
  }

  /** Shows the result of a search, unless the player has returned to the whole list. */
  private _onQueryLegion({
    result,
    op_rank,
    legion,
  }: Answers['S_2_C_NEWWORLD_QUERY_LEGION']): void {
    if (!this._isSearching) {
      return;
    }
    // op_rank is used like pos + index of a page, that is, counted from zero. Without a match the
    // array is empty but not null, so the notice for an empty list and the cancel button both
    // appear.
    this._searchDataList = result > 0 ? [LegionRankInfo.from(legion[0], op_rank)] : [];
    this._reflashList();
  }

  // Joining and founding

  private _onApplyJoinLegion({
    legion_id,
    result,
  }: Answers['S_2_C_NEWWORLD_APPLY_JOIN_LEGION']): void {
    const hasJoined = result === JOIN_LEGIOM.SUCCESS;
    if (hasJoined) {
      Account.get().role.newWorld.myLegionId = legion_id;
    }
    tellJoinResult(result, hasJoined);
  }

  onAutoJoin(): void {
    if (Account.get().role.newWorld.isWarOpening) {
      warn('newworld.tip.23');
      return;
    }
    // Two messages are named as answers. The first is also heard by this view, which stores the id
    // of the joined legion in _onApplyJoinLegion.
    ask(Protocol.C_2_S_NEWWORLD_AUTO_JOIN_LEGION, {}, [
      Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION,
      Protocol.S_2_C_NEWWORLD_JOIN_LEGION_INFORM,
    ]);
  }

  onCreate(): void {
    if (Account.get().role.newWorld.isWarOpening) {
      warn('newworld.tip.23');
      return;
    }
    UIManager.instance.open(ViewModule.NEW_WORLD_CREATE_CROPS_VIEW);
  }

  private _updateBtns(): void {
    // _cdTime is a moment in server time, not a duration: at 990 with a _cdTime of 1000 the
    // countdown shows and both buttons are off. The initial 0 counts as no cooldown until the
    // first page brings the real value.
    const isResting = this._cdTime > KeepAlive.instance.serverUTCTime;
    const isFree = !isResting && !Account.get().role.newWorld.hasLegion;
    this._cdNode.active = isResting;
    this._createBtn.interactable = isFree;
    this._autoJoinBtn.interactable = isFree;
  }
}
