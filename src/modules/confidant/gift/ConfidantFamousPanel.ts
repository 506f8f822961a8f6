/*
 * Shows the ordinary gifts that the player owns, lets him choose one and sends it to the lady
 * given to init. The server's list is gathered in a map by id, and the map fills the rows. The
 * chosen row drives both the details and the sending. A single gift closes the panel, while
 * sending many is left to another view.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { FAMOUS_GOODS_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Label, Node, prefabRef, ref, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { FamousData } from '@/static_data/FamousData';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { headOf, qualityOf } from '../ladyPictures';
import { ConfidantFamousPanelItem } from './ConfidantFamousPanelItem';

/** Choice of a gift for a lady who knows the player. */
export class ConfidantFamousPanel extends UIView {
  _itemPrefab = prefabRef();

  private _headSpr = ref(Sprite, 'frame/headSpr/icon');
  private _headFrame = ref(KitSprite, 'frame/headSpr/quality');
  private _nameLb = ref(Label, 'frame/nameLb');
  private _itemBg = ref(Node, 'frame/itemBg');
  private _itemSpr = ref(Sprite, 'frame/itemBg/itemSpr/icon');
  private _itemName = ref(Label, 'frame/itemBg/itemName');
  private _itemEff = ref(Label, 'frame/itemBg/itemEff');
  private _scroll = ref(Node, 'frame/scroll');
  private _content = ref(Node, 'frame/scroll/view/content');
  private _empty = ref(Node, 'frame/empty');

  private _record: ConfidantData | null = null;
  /** Ordinary gifts of the player, by id. */
  private readonly _famousMap = new Map<number, FamousData>();
  /**
   * One row for each gift, in the order of the map, so that the same index fits both.
   */
  private _items: ConfidantFamousPanelItem[] = [];
  private _curSelItem: ConfidantFamousPanelItem | null = null;

  /**
   * Has to run before onLoad, which reads the record to draw the head, frame and name.
   */
  override init(record: ConfidantData): void {
    this._record = record;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CONFIDANT_FAMOUS_PANEL_SEL, this._selItem);
    this.hear(Protocol.S_2_C_CONFIDANT_FAMOUS_INFO, this._s2cConfidantFamousInfo);
    // List, hint and details stay hidden until the gifts are known, so that the hint for an empty
    // list does not flash up.
    this._scroll.active = false;
    this._empty.active = false;
    this._itemBg.active = false;
    if (this._record) {
      showAsyncImage(this._headSpr, headOf(this._record));
      this._headFrame.part = `ui/kit/cells/${qualityOf(this._record)}`;
      this._nameLb.text = this._record.name;
      this._nameLb.node.color = this._record.nameColor;
    }
    // Comes after hear, so that the listener is in place when the answer arrives.
    this.watch(Protocol.C_2_S_CONFIDANT_FAMOUS_INFO);
  }

  // Owned gifts

  private _s2cConfidantFamousInfo({ famous }: Answers['S_2_C_CONFIDANT_FAMOUS_INFO']): void {
    // The answer replaces the whole stock, so a gift that it no longer names disappears.
    this._famousMap.clear();
    for (const { ident, count } of famous) {
      const row = StaticData.instance.famous.getItemById(ident);
      if (count > 0 && row?.famousType === FAMOUS_GOODS_TYPE.NOR) {
        // Entries with the same id are added up in one gift: counts of 2 and 3 add 5 to it.
        // Entries without a count, without a row or of another type are left out above.
        const gift = this._famousMap.get(ident) ?? new FamousData(row);
        gift.count += count;
        this._famousMap.set(ident, gift);
      }
    }
    this._refresh();
  }

  private _refresh(): void {
    const gifts = [...this._famousMap.values()];
    // Rows are rebuilt only when their number changes, and the choice then falls on the first one,
    // or on none if the list is empty. With an equal number the rows are just filled again and the
    // choice stays on its row.
    if (gifts.length !== this._items.length) {
      this._content.destroyChildren();
      this._items = gifts.map(() => this._addItem());
      this._curSelItem = this._items[0] ?? null;
    }
    for (const [index, item] of this._items.entries()) {
      item.initData(gifts[index]);
    }
    // Must follow the loop, because it reads the gift that initData has just put into the chosen
    // row.
    this._showChosen();
    this._scroll.active = gifts.length > 0;
    this._empty.active = gifts.length === 0;
  }

  private _addItem(): ConfidantFamousPanelItem {
    return addCopy(this._content, this._itemPrefab, ConfidantFamousPanelItem);
  }

  private _selItem(item: ConfidantFamousPanelItem): void {
    this._curSelItem = item;
    this._showChosen();
    for (const one of this._items) {
      // Ids are unique in the map, so one row at most is marked and the earlier mark goes out.
      one.showSel(one.ident === item.ident);
    }
  }

  private _showChosen(): void {
    const gift = this._curSelItem?.famousData;
    this._itemBg.active = Boolean(gift);
    if (gift) {
      this._itemName.text = gift.name;
      this._itemEff.text = markedText('wifeandson.addlovenumber', gift.effectVal);
      showAsyncImage(this._itemSpr, gift.icon);
    }
  }

  // Sending

  onSend(): void {
    // The checks go from the choice to the lady: something chosen, some of it left, and her level
    // high enough. At the highest level the gift can still be sent, but only after a question.
    const gift = this._curSelItem;
    if (!gift) {
      warn('confidant.hint.text13');
    } else if (gift.count <= 0) {
      informOf(`[${gift.famousName}]${getText('gameAssist.new.err1')}`);
    } else if (!this._record || this._record.dearLv < CommonConfig.CONFIDANT_BASE_LV) {
      warn('confidant.hint.text19');
    } else if (this._record.dearLv >= StaticData.instance.womanLevelJson.getWomanMaxLv()) {
      MessageBox.Show(getText('confidant.gift.full'), '', () => this._give(gift.ident));
    } else {
      this._give(gift.ident);
    }
  }

  private _give(gift: number): void {
    if (this._record) {
      Account.get().role.confidant.sendConfidantTalk(this._record.id, gift, 1);
      // Closes the panel right after sending, without waiting for an answer.
      this.disposeSelf();
    }
  }

  onOneKeySend(): void {
    const gift = this._curSelItem?.famousData;
    if (gift && this._record) {
      const view = ViewModule.CONFIDANT_ONE_KEY_FAMOUS;
      // Hands over the map itself, not a copy, together with the chosen gift and the lady. Count
      // and level are not checked here, unlike in onSend.
      UIManager.instance.open(view, gift, this._famousMap, this._record);
    } else {
      warn('confidant.hint.text13');
    }
  }

  /** Leads to the place where gifts can be got. */
  onWhere(): void {
    UIManager.instance.open(ViewModule.RES_WAY_VIEW, REWARD_GOODS_TYPE.RARE);
  }
}
