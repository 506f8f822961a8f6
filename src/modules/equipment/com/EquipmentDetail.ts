/*
 * Shows the item chosen in the smithy and follows it by events: a selection or a rebuilding offer
 * sets the held item and offer, and the panel is redrawn from these two. Handlers that carry a
 * selection do nothing while the panel is inactive, so a hidden tab keeps its own item until it is
 * shown again. Locks on rates are shared with listeners elsewhere, which are told only of single
 * changes; they have to be opened and reported before another item takes the rows.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter, type Payload } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { FlagEffectData } from '@/cache/equipment/FlagEffectData';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { type ATTACK_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Label,
  Node,
  type PointerInput,
  ref,
  refs,
  Sprite,
  type Toggle,
  withCommas,
} from '@/engine';
import { BindMark } from '@/modules/general/equipment/BindMark';
import { openWorkshop } from '@/modules/general/equipment/openWorkshop';
import { refinedName } from '@/modules/general/equipment/refinedName';
import { STAMP_SLOTS, showStamp, stampOf, stampPicture } from '@/modules/general/equipment/stamps';
import { Protocol } from '@/network/protocol/Protocol';
import { MOST_LOCKS, NO_OFFER } from '@/rules/rebuild';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { type AttrFact, AttrRow } from './AttrRow';
import { levelOf } from './EquipmentItem';
import { showName } from './names';
import { RATES, type RateOffer } from './rates';

/** Start and height of the rows, and height of rows with a lock. */
const TOP = 162;
const STEP = 31;
const LOCK_STEP = 70;
const RATE = 0x00ff6c;
const LOSS = 0xff667c;
const FLAG_GAIN = 0x66ff33;
const MISSING = 0xff6a4d;
const OPEN = 0xffa940;
/** Colours of the main attributes, by `EFFECT_TYPE`. */
const EFFECT_COLOURS = [
  0xcca92f, 0xff3333, 0x33ccff, 0x33ccff, 0xffff00, 0xffff00, 0x20e74c,
] as const;

/** Details of the selected item beside the anvil, one panel for each tab of the smithy. */
export class EquipmentDetail extends UIView {
  _rows = refs(AttrRow);
  _flagRows = refs(AttrRow);
  _stampIcons = refs(Sprite);

  private _quality = ref(KitSprite, 'cell/quality');
  private _icon = ref(Sprite, 'cell/icon');
  private _name = ref(Label, 'name');
  private _level = ref(Label, 'level');
  private _lock = ref(Node, 'lock');
  private _bindMark = ref(BindMark, 'lock/mark');
  private _stamps = ref(Node, 'stamps');
  private _flagEffects = ref(Node, 'append_attr');
  private _btnShare = ref(Node, 'btnShare');
  private _btnCast = ref(Node, 'btnCast');

  private _clickItemData: EquipmentData | null = null;
  /**
   * The rate changes on offer, shown in brackets behind the present rates; null when nothing is
   * offered.
   */
  private _addAttrData: RateOffer | null = null;
  /** The item whose rates can be locked while they are rebuilt. */
  private _lockableItem: EquipmentData | null = null;

  override onLoad(): void {
    super.onLoad();
    // Both events end in `_showInfo` without an offer, so even selecting the same item again
    // removes an offer that was on show.
    this.on(EventEnum.EQ_INTENSIFY_ITEM_SELECT, this._onSelect);
    this.on(EventEnum.EQ_INTENSIFY_UPDATE_ATTR, this._onSelect);
    this.on(EventEnum.EQ_INTENSIFY_REBUILD_RIGHT_INFO, this._showRebuildRightInfo);
    this.on(EventEnum.EQ_INTENSIFY_SHOW_CHECKBOX, this._showCheckbox);
    this.on(EventEnum.REBUILD_EQUIPMENT_CLEAR_ATTR, this._clearAttr);
    this.on(EventEnum.FLAG_UPDATE_INFO, this._showAttr);
    this.on(EventEnum.EQUIP_BIND_EQUIPMENT, this._updateLockStatus);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._signleEquipmentInfo);
  }

  /** Shows changes that were made on another tab. */
  override onEnable(): void {
    super.onEnable();
    this._draw();
  }

  // Events

  /** Ignores selections in other tabs. */
  private _onSelect({ itemData }: { itemData: EquipmentData | null }): void {
    if (this.node.activeInScene) {
      this._showInfo(itemData);
    }
  }

  private _showInfo(item: EquipmentData | null, offer: RateOffer | null = null): void {
    // Items are compared as objects. Locks are opened while the rows still hold the old item's
    // rates, since these rates are named in the reports; the same item keeps its locks.
    if (item !== this._clickItemData) {
      this._unlockAll();
    }
    this._clickItemData = item;
    this._addAttrData = offer;
    this._draw();
  }

  private _showRebuildRightInfo(shown: Payload<EventEnum.EQ_INTENSIFY_REBUILD_RIGHT_INFO>): void {
    const { select_com: item, data, isstone } = shown;
    if (!item || !this.node.activeInScene) {
      return;
    }
    this._showInfo(item, data);
    // The offer is on show at once. Unless `isstone` is set, the item's details are also asked
    // for, and `_signleEquipmentInfo` redraws the panel when they arrive.
    if (!isstone) {
      const { dbId: ep_db_id } = item;
      this.watch(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id });
    }
  }

  private _signleEquipmentInfo({ dbId }: EquipmentData): void {
    // Only the id is compared, and the redraw reads the held item, not the one in the event. Offer
    // and locks stay as they are.
    if (dbId === this._clickItemData?.dbId) {
      this._draw();
    }
  }

  private _showCheckbox(item: EquipmentData | null): void {
    if (this.node.activeInScene && item !== this._lockableItem) {
      // The order matters: `isLocked` is true only while the check box is visible, so once `_draw`
      // had hidden the boxes, `_unlockAll` would find no locks to report.
      this._unlockAll();
      this._lockableItem = item;
      this._draw();
    }
  }

  /** Removes the offered change, which has been taken or refused. */
  private _clearAttr(): void {
    this._addAttrData = null;
    this._showAttr();
  }

  // Display

  private _draw(): void {
    const item = this._clickItemData;
    // Without an item the whole panel is hidden. With one, every child is first switched on, and
    // the steps below then hide what does not apply; the loop would undo them if it came later.
    for (const child of this.node.children) {
      child.active = item !== null;
    }
    if (!item) {
      return;
    }
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._icon, item.icon);
    this._btnCast.active = this._castRow !== null;
    this._showAttr();
    this._updateLockStatus();
    this._updateStamps();
  }

  private _showAttr(): void {
    const item = this._clickItemData;
    if (!item) {
      return;
    }
    const isFlag = item.type === ITEM_TYPE.ITEM_FLAG;
    showName(this._name, item);
    this._level.text = levelOf(item);
    this._showFacts(isFlag ? this._flagFacts(item) : this._wearableFacts(item));
    this._flagEffects.active = isFlag && item.flagEffects.length > 0;
    // The first effect of a flag already stands among the facts, so row 0 takes effect 1, row 1
    // takes effect 2, and so on. Rows without an effect hide themselves.
    this._flagRows.forEach((row, index) => {
      row.show(isFlag ? effectFact(item.flagEffects[index + 1]) : undefined, false);
    });
  }

  private _showFacts(facts: readonly AttrFact[]): void {
    let top = TOP;
    for (const [index, row] of this._rows.entries()) {
      row.show(facts[index], this._canLock);
      // The height can be read only after `show`, which decides whether the row has a box. Three
      // plain rows bring `top` from 162 to 69; a lockable row then has its centre at 69 - 35 = 34,
      // and the next one starts at -1. Rows beyond the last fact are hidden.
      const height = row.canLock ? LOCK_STEP : STEP;
      row.node.y = top - height / 2;
      top -= height;
    }
  }

  private get _canLock(): boolean {
    // Without the check for null, no item and no lockable item would count as equal.
    return this._lockableItem !== null && this._lockableItem === this._clickItemData;
  }

  private _wearableFacts(item: EquipmentData): AttrFact[] {
    const isJewelry = item.type === ITEM_TYPE.ITEM_JEWELRY;
    const offer = this._addAttrData;
    const rates = RATES.map((rate): AttrFact => {
      // A missing offer and a rate that the offer leaves alone both end as `undefined`, for which
      // the row shows no brackets.
      const change = offer?.[rate.offer] ?? NO_OFFER;
      return {
        title: getText(rate.title),
        value: getText('4185', Math.floor(item[rate.value])),
        color: RATE,
        rate: rate.kind,
        change: change === NO_OFFER ? undefined : change,
      };
    });
    // Jewelry has no soldiers but a second refined attribute, so both kinds fill the same number
    // of rows. Entries that do not apply are `false` and are filtered out.
    const facts: (AttrFact | false)[] = [
      { title: getText('47'), value: levelText(item.needLvl) },
      this._createMainAttr(item),
      !isJewelry && { title: getText('50'), value: withCommas(item.epSoldierNum) },
      ...rates,
      refineFact(item, item.attrId1),
      isJewelry && refineFact(item, item.attrId2),
    ];
    return facts.filter((fact) => fact !== false);
  }

  private _flagFacts(flag: EquipmentData): AttrFact[] {
    // This effect keeps its fraction: 12.5 percent reads 12.5% here, but 12% in the flag rows,
    // where it is cut. Its own title moves into the value, since the row has a title of its own.
    const first = effectFact(flag.flagEffects[0], (percent) => percent);
    return [
      { title: getText('55'), value: flag.needLvl + getText('54') },
      this._createMainAttr(flag),
      ...(first
        ? [{ ...first, title: getText('75'), value: `${first.title} ${first.value}` }]
        : []),
    ];
  }

  private _createMainAttr(item: EquipmentData): AttrFact {
    return {
      title: getText('48'),
      value: `${item.effectName} +${withCommas(mainValue(item))}`,
      color: EFFECT_COLOURS[item.effectType],
    };
  }

  private _updateLockStatus(): void {
    const item = this._clickItemData;
    this._lock.active = item !== null && item.qualityType >= QUALITY_TYPE.QUALITY_6;
    this._bindMark.show(item);
  }

  private _updateStamps(): void {
    const item = this._clickItemData;
    // The stamps give way while rates can be locked, when the rows are taller.
    this._stamps.active = Boolean(item?.hasNotch) && !this._canLock;
    for (const slot of STAMP_SLOTS) {
      const stamp = item ? stampOf(item, slot) : undefined;
      // Slots count from 1, the icons from 0.
      const icon = this._stampIcons[slot - 1];
      icon.node.active = stamp !== undefined;
      showAsyncImage(icon, stamp ? stampPicture(stamp) : '');
    }
  }

  private get _castRow() {
    // A row without a `toItemId` ends the chain of casts and counts as no row, which hides the
    // cast button.
    const row = StaticData.instance.itemCast.getItemByOriginalId(this._clickItemData?.id ?? 0);
    return row?.toItemId ? row : null;
  }

  // Fingers

  _stampClickEvent(_event: PointerInput, slot: string): void {
    if (this._clickItemData) {
      showStamp(this._clickItemData, Number(slot));
    }
  }

  onShare(): void {
    if (this._clickItemData) {
      UIManager.instance.share(this._clickItemData.dbId, this._btnShare, SHOW_TYPE.EQUIPMENT);
    }
  }

  _castClickEvent(): void {
    // Only the level is checked here, not the price or the materials. A level equal to the limit
    // passes.
    const limit = this._castRow?.levelLimit ?? 0;
    if (limit > Account.get().role.level) {
      warn('equip.cast.tip.1', limit);
    } else if (this._clickItemData) {
      openWorkshop(MOUDLE_TYPE.MODULE_EQUIP_CAST, this._clickItemData);
    }
  }

  _refineClick(): void {
    if (this._clickItemData) {
      openWorkshop(MOUDLE_TYPE.MODULE_EQUIP_REFINE, this._clickItemData);
    }
  }

  /** Two of the three rates at most can be locked. */
  onCheckBoxClick(box: Toggle): void {
    const row = box.node.parent?.getComponent(AttrRow);
    if (!row?.rate) {
      return;
    }
    // The box has already changed when this runs, so the new lock is in the count. One too many is
    // taken back without a report, as nobody has heard of it yet.
    if (this._rows.filter(({ isLocked }) => isLocked).length > MOST_LOCKS) {
      row.unlock();
    } else {
      tellLock(row.rate, box.isChecked);
    }
  }

  /** Opens all locks, since invisible ones would cost gold. */
  private _unlockAll(): void {
    for (const row of this._rows) {
      if (row.rate && row.isLocked) {
        row.unlock();
        // `unlock` changes the box silently, so the listeners have to be told here, once for each
        // lock.
        tellLock(row.rate, false);
      }
    }
  }
}

function tellLock(type: ATTACK_TYPE, isLocked: boolean): void {
  // Listeners get a difference, not a total: a lock reported with 1 has to be followed by exactly
  // one -1, or their sum goes wrong.
  const num = isLocked ? 1 : -1;
  EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_CLICK_CHECKBOX, { num, type });
}

/** The main attribute. What a flag gives grows with its level by the table's shares. */
export function mainValue(item: EquipmentData, level = item.level): number {
  // `level` lets a caller ask for another level of a flag; other items ignore it and give their
  // present value, as does a flag whose level has no row. A share equal to `PERCENT_COUNT` gives
  // just `effectJsonVal`, and twice that share gives double. Nothing is rounded here.
  const row = StaticData.instance.battleFlagUpgrade.getItemById(level);
  if (item.type !== ITEM_TYPE.ITEM_FLAG || !row) {
    return item.effectCurVal;
  }
  return (row.upgradeEffect * item.effectJsonVal) / CommonConfig.PERCENT_COUNT;
}

function refineFact(item: EquipmentData, attribute: number): AttrFact {
  const title = getText('equip.refine.1');
  if (Account.get().role.level < CommonConfig.REFINE_EQUIPMENT_OPEN_LEVEL) {
    return { title, value: getText('equip.refine.2'), color: MISSING };
  }
  // An attribute of 0 means that none has been won yet; only then may the row offer the way to
  // refining.
  return attribute
    ? { title, value: refinedName(item, attribute) }
    : {
        title,
        value: getText('world.nocityfeature'),
        color: OPEN,
        canRefine: canGoRefining(),
      };
}

/** Whether the button to the refining page is useful, which it is not on that page itself. */
function canGoRefining(): boolean {
  const { MODULE_EQUIP_REFINE } = MOUDLE_TYPE;
  return UIManager.instance.getView(ViewModule.COMMON_VIEW, MODULE_EQUIP_REFINE) === null;
}

function effectFact(
  effect: FlagEffectData | undefined,
  round: (percent: number) => number = Math.trunc,
): AttrFact | undefined {
  if (!effect) {
    return undefined;
  }
  const { effectName: title, effectRegulation, percent } = effect;
  return {
    title,
    value: `${effectRegulation}${round(percent)}%`,
    color: percent > 0 ? FLAG_GAIN : LOSS,
  };
}
