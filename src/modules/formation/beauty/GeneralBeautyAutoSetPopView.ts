/*
 * Shows the player's confidants in one column, the generals in another and the bound pairs between
 * them, and turns drags into requests that change a pair. The server's list is the source of the
 * rows: _onBindList rebuilds them from it, and _part searches it for the pair to change. A drop
 * goes from _drag to _dropOn or _part and ends in _bind, which sends the wanted pair but leaves
 * the rows as they are until the next list arrives. Rows taken off the screen wait in _nodePool to
 * be used again.
 */
import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { addCopy, instantiate, Node, type Point, prefabRef, ref, ScrollView } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { BosomFriendBind } from '@/network/protocol/ProtocolFormation';
import { FREE_BONDS, MOST_BONDS_FOR_SALE } from '@/rules/battleFormations';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { inform } from '@/utils/inform';
import { Dragging } from '../Dragging';
import { GeneralBeautyAutoSetItem } from './GeneralBeautyAutoSetItem';
import { GeneralBeautyHeadItem } from './GeneralBeautyHeadItem';
import { scrollOnlyInside } from './scrollOnlyInside';
import { selectHead } from './selectHead';

/**
 * Names the side of a pair that a drag changes, so generals and confidants share one path from
 * _drag to _bind.
 */
type Half = keyof BosomFriendBind;
const NOBODY = 0;
/** Largest number of visible heads. */
const IN_VIEW = 8;

/** Pairs generals with confidants: wherever the server places a confidant by itself, she follows her general. */
export class GeneralBeautyAutoSetPopView extends UIView {
  /** A confidant's head. */
  _headPrefab = prefabRef();
  /** A pair. */
  _itemPrefab = prefabRef();

  private _beautyList = ref(ScrollView, 'container/nodeLeftList/svList');
  private _generalList = ref(Node, 'container/nodeRightList/general_list_ui');
  private _pairList = ref(ScrollView, 'container/midNode/svList');
  private _dragging = ref(Dragging, '.');

  private _bindList: readonly BosomFriendBind[] | null = null;
  /** The purchase has been told, and the longer list asked for. */
  private _isPurchaseTold = false;
  private _selectHead: GeneralBeautyHeadItem | null = null;
  private _items: GeneralBeautyAutoSetItem[] = [];
  private readonly _nodePool: GeneralBeautyAutoSetItem[] = [];

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_CONFIDANT_BIND_GENERAL, this._onBindList);
    this.hear(Protocol.S_2_C_CONFIDANT_BIND_GENERAL_NUM, this._onBindNum);
    this.on(EventEnum.GENERAL_HEAD_MOVE_ID, this._moveGeneral);
    this.on(EventEnum.GENERAL_BEAUTY_MOVE_ID, this._moveBeauty);
    this.on(EventEnum.GENERAL_BEAUTY_SELECT_HEAD_AUTO_SET, (head) => {
      this._selectHead = selectHead(this._selectHead, head);
    });
    scrollOnlyInside(this._beautyList);
    scrollOnlyInside(this._pairList);
    this._fillBeauties();
    this.watch(Protocol.C_2_S_CONFIDANT_BIND_GENERAL_NUM_INFO);
  }

  /**
   * Pooled rows hang under no parent, so they are destroyed here by hand.
   */
  override onDestroy(): void {
    for (const { node } of this._nodePool) {
      node.destroy();
    }
    super.onDestroy();
  }

  private _fillBeauties(): void {
    const beauties = Account.get().role.confidant.getConfidantsSort();
    fillInTurns(this, beauties, IN_VIEW, (beauty) => {
      const head = addCopy(this._beautyList.content, this._headPrefab, GeneralBeautyHeadItem);
      head.initItem(beauty);
      // Must come before the click below: a head whose module type is still NONE marks itself but
      // emits no event, and _selectHead would stay empty.
      head.setItemMoudleType(HEAD_MODULE_TYPE.GENERAL_BEAUTY_AUTO_SET);
      if (beauty === beauties[0]) {
        head.headClickEndEvent();
      }
    });
  }

  // Pairs

  private _onBindList({ bosomFriendBind }: Answers['S_2_C_CONFIDANT_BIND_GENERAL']): void {
    this._bindList = bosomFriendBind;
    this._isPurchaseTold = false;
    // The old rows go back to the pool before the new ones are built, so that _addItem can take
    // them at once.
    for (const item of this._items) {
      item.node.removeFromParent();
      item.clearData();
      this._nodePool.push(item);
    }
    this._items = bosomFriendBind.flatMap((pair, index) => {
      const item = this._addItem();
      // The index in the server's list becomes the row's position, which _bind later sends back as
      // pos.
      item?.initItem(pair, index);
      return item ?? [];
    });
    // Negative when the list is shorter than the number of free pairs, so an empty list still gets
    // its offer row.
    const bought = bosomFriendBind.length - FREE_BONDS;
    const offer = bought < MOST_BONDS_FOR_SALE ? this._addItem() : null;
    if (offer) {
      offer.initOffer(bought);
      // The offer row is a drop target too: someone dragged onto it from a pair reaches _dropOn
      // instead of being parted.
      this._items.push(offer);
    }
  }

  private _addItem(): GeneralBeautyAutoSetItem | null {
    const item =
      this._nodePool.shift() ??
      instantiate(this._itemPrefab).getComponent(GeneralBeautyAutoSetItem);
    if (item) {
      this._pairList.content?.addChild(item.node);
    }
    return item;
  }

  /** A longer list than the one shown means that the player has bought a pair. */
  private _onBindNum({ bindGeneralNum }: Answers['S_2_C_CONFIDANT_BIND_GENERAL_NUM']): void {
    // Ignored before the first list, and when the list already covers the free and the bought
    // pairs: with 3 free and 1 bought, 4 rows are enough.
    if (!this._bindList || this._bindList.length >= bindGeneralNum + FREE_BONDS) {
      return;
    }
    this._isPurchaseTold = !this._isPurchaseTold;
    if (this._isPurchaseTold) {
      inform('pay.text19');
      this.watch(Protocol.C_2_S_CONFIDANT_BIND_GENERAL_NUM_INFO);
    }
  }

  /**
   * Sends both halves of the pair with one replaced, working on a copy so that the shown pair
   * stays untouched. General 509 dropped on the pair of general 0 and confidant 2 gives 509 and 2.
   */
  private _bind(pair: BosomFriendBind, half: Half, id: number, pos: number): void {
    const changed = { generalId: pair.generalId, bosomFriendId: pair.bosomFriendId };
    changed[half] = id;
    Connection.get().send(Protocol.C_2_S_CONFIDANT_BIND_GENERAL, {
      generalId: changed.generalId,
      bosomFriendI: changed.bosomFriendId,
      pos,
    });
  }

  // Dragging

  private _moveGeneral({ general_id, is_list }: { general_id: number; is_list: boolean }): void {
    const picture = Account.get().role.general.getGeneralById(general_id)?.generalIconFile;
    // A general who is unknown or has no picture starts no drag.
    if (picture) {
      this._drag(picture, 'generalId', general_id, is_list ? this._generalList : null);
    }
  }

  private _moveBeauty({
    beauty_data: { id, filePath },
    is_foramtion,
  }: {
    beauty_data: ConfidantData;
    is_foramtion: boolean;
  }): void {
    const column = is_foramtion ? null : this._beautyList.node;
    this._drag(filePath, 'bosomFriendId', id, column);
  }

  /** @param column from which he or she is carried, if not from a pair */
  private _drag(picture: string, half: Half, id: number, column: Node | null): void {
    this._dragging.begin({
      picture,
      // A function rather than the array, since _onBindList replaces _items; a call after a new
      // list returns the new rows.
      places: () => this._items,
      drop: (item: GeneralBeautyAutoSetItem | undefined, world: Point) => {
        if (item) {
          this._dropOn(item, half, id);
        } else if (!column?.contains(column.toLocal(world))) {
          // From a pair, column is null and a drop beside the rows is enough to get here. From a
          // column, the drop must also lie outside that column.
          this._part(half, id);
        }
      },
    });
  }

  private _dropOn({ itemData, itemIndex }: GeneralBeautyAutoSetItem, half: Half, id: number): void {
    // A row without a pair takes nothing, and a pair that already has this id needs no request.
    if (itemData && itemData[half] !== id) {
      this._bind(itemData, half, id, itemIndex);
    }
  }

  /** Takes him or her out of the pair to which they belong. */
  private _part(half: Half, id: number): void {
    // Gives -1 without a list or a match. No pair lies at that index, so nothing is sent for
    // someone who is unbound.
    const pos = this._bindList?.findIndex((pair) => pair[half] === id) ?? -1;
    const pair = this._bindList?.[pos];
    if (pair) {
      this._bind(pair, half, NOBODY, pos);
    }
  }
}
