/*
 * Makes a fixed set of items once, works out which chapters to list and in which order, and then
 * shows them by handing new ids and states to the same items on every page. It begins at the page
 * of the chapter opened last. A tap moves the mark, enters the chapter and closes the view. The
 * items must exist before the chapters are listed, because the listing ends by filling a page.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { instantiate, Layout, Node, prefabRef, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { CopyItem } from './CopyItem';

const { NORMAL, HARD, ELITE, ACTIVITY, SHI_BING } = CampaignTypeEnum;
/** Kinds of chapters for which the main line's list is shown. */
const BESIDE: readonly CampaignTypeEnum[] = [ELITE, ACTIVITY, SHI_BING];
const FIRST_CHAPTER = 1;

const LEAVES = 5;
/** Seconds between two entries that open. */
const LEAF_SECONDS = 0.06;

/** The chapters that the player has opened, a page at a time; a tap leads there. */
export class CopyView extends View {
  static readonly PAGE_COUNT = 15;

  _copyItemPrefab = prefabRef();

  private _closeBtn = ref(Node, 'close_btn');
  private _leftArrow = ref(Node, 'left_arrow');
  private _rightArrow = ref(Node, 'right_arrow');
  private _grid = ref(Layout, 'grid_layout');
  /** Waits beside the last place of a page for the next victory. */
  private _painter = ref(Node, 'painter');

  /** The paintings, used again on every page. */
  private readonly _copyItemAry: CopyItem[] = [];
  /**
   * Ids in the order shown: entry page * 15 + slot belongs to that slot, so slot 2 of page 1 shows
   * entry 17.
   */
  private _progressAry: number[] = [];
  /** The chapter that was opened last. */
  private _realInstanceId = 0;
  private _campaignType = NORMAL;
  private _curPage = 0;
  /**
   * Index of the last page, not the number of pages.
   */
  private _totalPage = 0;
  private _curClickItem: CopyItem | null = null;

  override start(): void {
    super.start();
    this._makeItems();
    this._listChapters();
    this._closeBtn.on('click', this.disposeSelf, this);
    this._leftArrow.on('click', () => this._turn(-1));
    this._rightArrow.on('click', () => this._turn(1));
  }

  private _listChapters(): void {
    const { campaign, currentInstanceId } = Account.get().role;
    const current = StaticData.instance.campaign.getById(currentInstanceId);
    this._realInstanceId = campaign.getLastCampaignIdByType(current?.type ?? NORMAL);
    this._campaignType = this._getRealProgress(current?.type ?? NORMAL);
    const opened = campaign.getCampaignListByType(this._campaignType);
    this._progressAry =
      current?.type === NORMAL ? this._sortProgress(opened, this._campaignType) : opened;
    // With 14 chapters this is 0, with 15 it is 1: a full page is followed by an empty one, so the
    // last page has a free place in any case.
    this._totalPage = Math.floor(this._progressAry.length / CopyView.PAGE_COUNT);
    const place = this._progressAry.indexOf(this._realInstanceId);
    // The chapter opened last can be absent, as it is looked up by the current chapter's type
    // while the list may be of another. The length then leads to the last page, and nothing is
    // marked there.
    const shown = place < 0 ? this._progressAry.length : place;
    this._setPage(Math.floor(shown / CopyView.PAGE_COUNT));
  }

  /** The kind of chapters that is listed. */
  private _getRealProgress(current: CampaignTypeEnum): CampaignTypeEnum {
    // This type is read from the campaign, not from the current chapter's row. For the kinds in
    // BESIDE, the first chapter's row names the type to list.
    const { curCampaignType } = Account.get().role.campaign;
    return BESIDE.includes(curCampaignType)
      ? (StaticData.instance.campaign.getById(FIRST_CHAPTER)?.type ?? NORMAL)
      : current;
  }

  /** Chapters in the order of the way, each after the one that leads to it. */
  private _sortProgress(list: readonly number[], type: CampaignTypeEnum): number[] {
    const { campaign } = StaticData.instance;
    // A Set keeps the order of insertion, so adding an id again does not move it. An empty list
    // gives an empty result.
    const sorted = new Set(list.slice(0, 1));
    for (let index = 1; index < list.length; ) {
      const id = list[index];
      if (sorted.has(id) || sorted.has(campaign.getById(id)?.parentId ?? 0)) {
        sorted.add(id);
        index++;
        continue;
      }
      // The chapter's parent is not placed yet, so the followers of the entry before it are placed
      // first. If the index stays, the same chapter is then tested again.
      const following = followersOf(list[index - 1], type);
      // Followers with a bindObjectId are not added from here; they get in through the list
      // itself, once their parent is placed.
      const known = following.filter(({ bindObjectId }) => !bindObjectId);
      const before = sorted.size;
      for (const { ident } of known) {
        sorted.add(ident);
      }
      if (following.length === 0) {
        break;
      }
      // Ends the loop if no further chapter can be placed.
      if (known.length === following.length || sorted.size === before) {
        index++;
      }
    }
    return [...sorted];
  }

  // Pages

  private _turn(step: number): void {
    const page = this._curPage + step;
    if (page >= 0 && page <= this._totalPage) {
      this._setPage(page);
    }
  }

  private _setPage(page: number): void {
    this._curPage = page;
    // Must come before the items are filled: the loop resets states but not the z index, and
    // marking another item would forget the one that is still raised.
    this._unmark();
    for (const [slot, item] of this._copyItemAry.entries()) {
      item.campaignId = this._progressAry[page * CopyView.PAGE_COUNT + slot] ?? 0;
      // Free places have the id 0, and the first test keeps them unmarked even if no last chapter
      // is known and that id is 0 too.
      if (item.campaignId && item.campaignId === this._realInstanceId) {
        this._mark(item);
      } else {
        item.state = InteractionStateEnum.NORMAL;
      }
    }
    this._unfold();
    this._painter.active = !this._copyItemAry[CopyView.PAGE_COUNT - 1].campaignId;
    this._leftArrow.active = page > 0;
    this._rightArrow.active = page < this._totalPage;
  }

  /** The leaves of the screen open from the middle outwards. */
  private _unfold(): void {
    for (const [slot, item] of this._copyItemAry.entries()) {
      // Five slots count as a row: slots 0 to 4 wait 0.12, 0.06, 0, 0.06 and 0.12 seconds, and the
      // next five do the same.
      item.unfold(LEAF_SECONDS * Math.abs((slot % LEAVES) - (LEAVES - 1) / 2));
    }
  }

  /** Once in their places they stay there: the marked one comes before its neighbours. */
  private _makeItems(): void {
    for (let slot = 0; slot < CopyView.PAGE_COUNT; slot++) {
      this._copyItemAry.push(this._makeItem(slot));
    }
    this._grid.updateLayout();
    this._grid.enabled = false;
  }

  private _makeItem(slot: number): CopyItem {
    const node = instantiate(this._copyItemPrefab);
    // The handler keeps the slot and not a chapter, since the item shows another chapter after
    // each turn of the page.
    node.on('touch-end', () => this._onCopyItemNode(slot));
    this._grid.node.addChild(node, slot);
    const item = node.getComponent(CopyItem);
    if (!item) {
      throw new Error('The prefab of a chapter has no CopyItem');
    }
    return item;
  }

  private _mark(item: CopyItem): void {
    this._curClickItem = item;
    item.state = InteractionStateEnum.ENABLE;
    // The others have their slots, 0 to 14, as z index, so 15 lies above them all.
    item.node.zIndex = CopyView.PAGE_COUNT;
  }

  private _unmark(): void {
    const { _curClickItem: item } = this;
    if (item) {
      item.state = InteractionStateEnum.NORMAL;
      // The index in the array equals the slot with which the item was added, which restores its
      // former z index. The item stays remembered, but unmarking it twice changes nothing.
      item.node.zIndex = this._copyItemAry.indexOf(item);
    }
  }

  private _onCopyItemNode(slot: number): void {
    const item = this._copyItemAry[slot];
    if (!item.campaignId) {
      return;
    }
    this._unmark();
    this._mark(item);
    const { campaignId, campaignInfo } = item;
    if (!campaignInfo) {
      inform('bug.other21');
    }
    const { campaign } = Account.get().role;
    campaign.isHand = true;
    campaign.enterInstance(campaignId, campaignInfo?.type ?? this._campaignType);
    this.disposeSelf();
  }
}

/**
 * Only the normal and the hard line have followers; for other types the empty list ends the
 * sorting at the first chapter that cannot be placed.
 */
function followersOf(id: number, type: CampaignTypeEnum) {
  const { campaign } = StaticData.instance;
  if (type === NORMAL) {
    return campaign.getNextCampagins(id);
  }
  return type === HARD ? campaign.getNextHardCampagins(id) : [];
}
