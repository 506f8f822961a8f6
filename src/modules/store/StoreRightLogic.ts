/*
 * Shows one item with its facts, picture, lock state and buttons. `init` stores the item and, if
 * the panel is active in the scene, redraws it: `_showInfo` fills copies of row templates with the
 * result of `factsOf` and then hands the finished list to `OptimizeDc`. The lock has a cycle of
 * its own, as `_showLockStatus` runs from `init`, on the bind event and at the end of a countdown.
 * The button handlers act on the stored item and do nothing without one.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { EQUIPMENT_LOCK_TYPE, QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { cloneNode, Label, Layout, Node, RichText, ref, Sprite } from '@/engine';
import { openWorkshop } from '@/modules/general/equipment/openWorkshop';
import { refinedName } from '@/modules/general/equipment/refinedName';
import { INK, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { OptimizeDc } from '@/utils/OptimizeDc';
import { goodsFacts, gradeOf, type ItemFact, wearableFacts } from './itemFacts';
import { canLock, isWearable, lockOf, openLock } from './itemRules';

const GAIN = INK.gain;
const DESCRIPTION = 0xffff99;
/**
 * Names of the child nodes within a row that are handed to `OptimizeDc`. They have to agree with
 * the names that `_addRow` and `_showInfo` look up in the templates.
 */
const PARTS = ['title', 'value', 'desc'];

const { DARK_GOLD, TITLE_YELLOW, GREEN, ORANGE, WHITE } = ColorConfig;
const LOCKED = { text: 'maincity.lock.text02', color: DARK_GOLD };
/**
 * The type demands an entry for each lock state, so the lookup in `_showLockStatus` finds one, and
 * a state added to the enum without an entry fails to compile. `NORMAL` and `ADVANCE` look the
 * same to the player.
 */
const STATES: Readonly<Record<EQUIPMENT_LOCK_TYPE, { text: string; color: number }>> = {
  [EQUIPMENT_LOCK_TYPE.NORMAL]: LOCKED,
  [EQUIPMENT_LOCK_TYPE.ADVANCE]: LOCKED,
  [EQUIPMENT_LOCK_TYPE.UNLOCK]: { text: 'maincity.lock.text01', color: TITLE_YELLOW },
  [EQUIPMENT_LOCK_TYPE.LOCKING]: { text: 'maincity.lock.text04', color: GREEN },
};

/** Details of an item, for screens without a table to show it on. */
export class StoreRightLogic extends UIView {
  private _nbSingleRowBody = ref(Layout, 'background/rows/list');
  private _dcSingleRowBody = ref(Node, 'background/rows/labels');
  private _icon = ref(Sprite, 'background/icon');
  private _btnLock = ref(Node, 'btnLock');
  private _lockTimeLb = ref(Label, 'btnLock/lbTime');
  private _lockIconNode = ref(Node, 'btnLock/layarLock/spLocked');
  private _lockLb = ref(Label, 'btnLock/layarLock/lbTitle');
  private _btnCast = ref(Node, 'background/btnCast');
  private _btnShare = ref(Node, 'background/btnShare');
  private _row = ref(Node, 'background/template');
  private _richRow = ref(Node, 'background/template2');
  private _descriptionRow = ref(Node, 'background/desc_template');

  private _equipmentData: EquipmentData | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.EQUIP_BIND_EQUIPMENT, this._showLockStatus);
    this._btnLock.on('click', this._onBindItem, this);
    this._btnCast.on('click', this._btnCastClick, this);
    this._btnShare.on('click', this._inShareBtnClick, this);
  }

  /** Shows an item; a hidden panel keeps what it has shown. */
  override init(item: EquipmentData | null): void {
    this._equipmentData = item;
    if (item && this.node.activeInScene) {
      this._btnCast.active = isWearable(item);
      this._showLockStatus();
      this._showInfo(item);
    }
  }

  // Facts

  private _showInfo(item: EquipmentData): void {
    const { node: list } = this._nbSingleRowBody;
    // The rows are built from nothing for each item; otherwise those of the former one would stay
    // above the new ones.
    list.destroyChildren();
    const color = QUALITY_INK[item.qualityType];
    this._addRow({ title: getText('eq1'), value: item.name, color });
    // Facts with an empty value are left out, so no title stands there alone.
    for (const fact of factsOf(item).filter(({ value }) => value !== '')) {
      this._addRow(fact);
    }
    // Compares the numbers of the enum, so it depends on the order of `ITEM_TYPE`: only types
    // behind `ITEM_ARMOUR` show their description, and only if they have one.
    if (item.type > ITEM_TYPE.ITEM_ARMOUR && item.des) {
      const row = this._copy(this._descriptionRow);
      const text = row.find('desc')?.getComponent(Label);
      if (text) {
        text.text = item.des;
        text.node.color = DESCRIPTION;
      }
    }
    showAsyncImage(this._icon, item.icon);
    // Comes last because it receives the children of the list, which have to include all rows by
    // then.
    const batch = new OptimizeDc(
      this._nbSingleRowBody,
      this._dcSingleRowBody,
      PARTS,
      list.children,
    );
    batch.scrollViewStart();
  }

  /** Adds a row; only the main attribute has markup. */
  private _addRow({ title, value, color }: ItemFact): void {
    // A "<" in the value picks the template with a `RichText`, so "<b>12</b>" goes there and "12"
    // into the plain row. The lookup of the `value` component below has to follow the same choice.
    const isRich = value.includes('<');
    const row = this._copy(isRich ? this._richRow : this._row);
    const name = row.find('title')?.getComponent(Label);
    const text = row.find('value')?.getComponent<Label | RichText>(isRich ? RichText : Label);
    if (name && text) {
      name.text = title;
      text.text = value;
      // A fact without a colour keeps the one its template has.
      text.node.color = color ?? text.node.color;
    }
  }

  private _copy(template: Node): Node {
    const row = cloneNode(template);
    // Switched on explicitly, so that a template kept hidden still gives a visible row.
    row.active = true;
    this._nbSingleRowBody.node.addChild(row);
    return row;
  }

  // The lock

  private _showLockStatus(): void {
    const item = this._equipmentData;
    // Stops the former countdown before any return below. Otherwise it would go on writing the
    // time of an earlier item, or several would run side by side.
    this.unscheduleAll();
    this._btnLock.active = item !== null && canLock(item);
    if (!item || !this._btnLock.active) {
      return;
    }
    const state = lockOf(item);
    const { text, color } = STATES[state];
    this._lockIconNode.active = state !== EQUIPMENT_LOCK_TYPE.UNLOCK;
    this._lockLb.text = getText(text);
    this._lockLb.node.color = color;
    // Removes the time left by a countdown, since the other states show none.
    this._lockTimeLb.text = '';
    if (state === EQUIPMENT_LOCK_TYPE.LOCKING) {
      // The schedule fires only after its first second, so this call fills the label at once.
      this._countDown(item);
      this.schedule(() => this._countDown(item), 1);
    }
  }

  /** Counts down to the end of the lock, which then opens on all screens with the item. */
  private _countDown(item: EquipmentData): void {
    // Rounded up, so 2.4 seconds still show as 3, and 0 is reached only when `leaveTime` has come.
    const seconds = Math.ceil(item.leaveTime - KeepAlive.instance.serverUTCTime);
    this._lockTimeLb.text = DateTimeUtil.downTime(seconds);
    if (seconds <= 0) {
      // Drawing the status anew asks `lockOf` again and, through `unscheduleAll`, ends this
      // countdown.
      this._showLockStatus();
    }
  }

  // Buttons

  private _onBindItem(): void {
    if (this._equipmentData) {
      openLock(this._equipmentData);
    }
  }

  private _btnCastClick(): void {
    if (this._equipmentData) {
      openWorkshop(MOUDLE_TYPE.MODULE_EQUIP_CAST, this._equipmentData);
    }
  }

  private _inShareBtnClick(): void {
    if (this._equipmentData) {
      UIManager.instance.share(this._equipmentData.dbId, this._btnShare, SHOW_TYPE.EQUIPMENT);
    }
  }
}

/**
 * Chooses the rows by the kind of item: wearable things get their own facts followed by those
 * about refining, an inherit token only its grade, and the rest the general facts of goods.
 */
function factsOf(item: EquipmentData): ItemFact[] {
  if (isWearable(item)) {
    return [...wearableFacts(item, GAIN, WHITE), ...refinedFacts(item)];
  }
  return item.type === ITEM_TYPE.ITEM_INHERIT_TOKEN ? [gradeOf(item)] : goodsFacts(item);
}

/** Facts about refining: the added attributes, or the hint that it is possible. */
function refinedFacts(item: EquipmentData): ItemFact[] {
  // The limit is included: an item of `QUALITY_5` has no row about refining, one of the next
  // quality has.
  if (item.qualityType <= QUALITY_TYPE.QUALITY_5) {
    return [];
  }
  // The player's level selects between two hints, which stand in wherever `refinedName` gives no
  // name for an attribute.
  const isOpen = Account.get().role.level >= CommonConfig.REFINE_EQUIPMENT_OPEN_LEVEL;
  const missing = getText(isOpen ? 'equip.refine.11' : 'equip.refine.2');
  // The first attribute keeps its row even with id 0, so that the hint has a place; the second
  // needs an id. Ids 0 and 0 give one row, 7 and 0 also one, 7 and 9 two.
  return [item.attrId1, item.attrId2]
    .filter((id, place) => place === 0 || id !== 0)
    .map((id) => {
      const value = refinedName(item, id) || missing;
      return { title: getText('equip.refine.1'), value, color: ORANGE };
    });
}
