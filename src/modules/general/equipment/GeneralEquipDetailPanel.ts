/*
 * Shows one item with its values and offers what can be done with it: putting on, taking off,
 * sharing or going to a workshop. The item and its situation come in through init, and _refresh
 * draws everything from these stored fields, with different sections for flags and for other
 * equipment. In a comparison, the item that the general wears in the same slot is looked up afresh
 * and the rows show the differences from it. Loaded details of either item lead to another full
 * refresh. Putting on, taking off and leaving for a workshop close the whole view.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { FlagEffectData } from '@/cache/equipment/FlagEffectData';
import { UIItem } from '@/core/common/UIItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, type PointerInput, ref, refs, Sprite, withCommas } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { INK, KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { BindMark } from './BindMark';
import { DetailRow } from './DetailRow';
import { putOn, takeOff } from './dressing';
import { openWorkshop } from './openWorkshop';
import { refinedName } from './refinedName';
import { STAMP_SLOTS, showStamp, stampOf, stampPicture } from './stamps';

/** Shown item, and the general whom it is for. */
export interface DetailArgument {
  equipData: EquipmentData;
  /** Whether it stands beside another item for comparison. */
  isCompare: boolean;
  /** The general wears it. */
  isEquip: boolean;
  /**
   * Must be above 0 for the item to be put on or taken off here.
   */
  generalId: number;
}

const { MOUDLE_EQUIP_INTENSIFY, MODULE_EQUIP_CAST, MODULE_EQUIP_REFINE } = MOUDLE_TYPE;

/** Details of an item with its actions. */
export class GeneralEquipDetailPanel extends UIItem {
  /**
   * Filled by position from attributesOf, so there has to be a row for each of its five numbers.
   */
  _attrRows = refs(DetailRow);
  _refineRows = refs(DetailRow);
  /**
   * Rows, icons and locks of the stamps share one index, the slot number less 1.
   */
  _stampRows = refs(DetailRow);
  _stampIcons = refs(Sprite);
  _stampLocks = refs(Node);
  _flagRows = refs(DetailRow);
  _flagAddRows = refs(DetailRow);

  private _quality = ref(KitSprite, 'nodeEquipItem/spQuality');
  private _icon = ref(Sprite, 'nodeEquipItem/spIcon');
  private _lblName = ref(Label, 'nodeEquipItem/lblName');
  private _lblLv = ref(Label, 'nodeEquipItem/lblLv');
  private _lblLimit = ref(Label, 'nodeEquipItem/lblLimit');
  private _wornSeal = ref(Node, 'nodeEquipItem/spWorn');
  private _nodeEquipAttr = ref(Node, 'nodeEquipAttr');
  private _nodeEquipRefine = ref(Node, 'nodeEquipRefine');
  private _nodeEquipStamp = ref(Node, 'nodeEquipStamp');
  private _nodeFlagAttr = ref(Node, 'nodeFlagAttr');
  private _nodeFlagAddVal = ref(Node, 'nodeFlagAddVal');
  private _lockNode = ref(BindMark, 'nodeEquipItem/lockNode');
  private _btnShare = ref(Node, 'nodeEquipItem/btnShare');
  private _nodeBtns = ref(Node, 'nodeBtns');
  private _btnUnEquip = ref(Node, 'nodeBtns/btnUnEquip');
  private _btnEquip = ref(Button, 'nodeBtns/btnEquip');
  private _btnIntensifyFlag = ref(Node, 'nodeBtns/btnIntensifyFlag');
  private _btnMore = ref(Node, 'nodeBtns/btnMore');
  private _arrowOpen = ref(Node, 'nodeBtns/btnMore/spArrowOpen');
  private _arrowClose = ref(Node, 'nodeBtns/btnMore/spArrowClose');
  private _nodeOptBtns = ref(Node, 'nodeOptBtns');
  private _btnCast = ref(Node, 'nodeOptBtns/btnCast');
  private _btnRefine = ref(Node, 'nodeOptBtns/btnRefine');

  /**
   * Null until init has run, so the handlers test it first.
   */
  private _equipData: EquipmentData | null = null;
  private _isCompare = false;
  private _isEquip = false;
  private _selectGeneralId = 0;

  override init({ equipData, isCompare, isEquip, generalId }: DetailArgument): void {
    // All four fields have to be set before _refresh, which reads them. A panel can be given
    // another item later in the same way.
    this._equipData = equipData;
    this._isCompare = isCompare;
    this._isEquip = isEquip;
    this._selectGeneralId = generalId;
    this._refresh();
  }

  override start(): void {
    this.on(EventEnum.EQUIP_BIND_EQUIPMENT, this._showBindState);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
  }

  // Display

  private _refresh(): void {
    const item = this._equipData;
    if (!item) {
      return;
    }
    const isFlag = item.type === ITEM_TYPE.ITEM_FLAG;
    this._showBindState();
    this._showHead(item);
    // Has to come before _showRefining and _showStamps, which may hide their sections again.
    for (const node of [this._nodeEquipAttr, this._nodeEquipRefine, this._nodeEquipStamp]) {
      node.active = !isFlag;
    }
    this._nodeFlagAttr.active = isFlag;
    this._nodeFlagAddVal.active = isFlag;
    if (isFlag) {
      this._showFlag(item);
    } else {
      this._showAttributes(item);
      this._showRefining(item);
      this._showStamps(item);
    }
    this._showButtons(isFlag);
  }

  private _showHead(item: EquipmentData): void {
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._icon, item.icon);
    this._lblName.text = item.name;
    this._lblName.node.color = StaticData.instance.types.getQualityColor(item.qualityType);
    this._lblLv.text = item.level;
    this._lblLimit.text = getText('eq.limit_1') + item.needLvl + getText('eq.lvl');
    // The colour tells whether the level of the role, not of the general, reaches what the item
    // needs.
    this._lblLimit.node.color = this._isOpen(item.needLvl) ? INK.sand : INK.loss;
    this._wornSeal.active = this._isEquip;
  }

  private _showAttributes(item: EquipmentData): void {
    // Null outside a comparison, and also when the slot of the general is empty.
    const worn = this._isCompare ? this._wornItem : null;
    const before = worn && attributesOf(worn);
    attributesOf(item).forEach((value, index) => {
      // Only the first row takes its name from the item; the others are given the bare number.
      const name = index === 0 ? item.effectName : '';
      // A value of 120 against a worn 100 gives 20. With nothing worn the whole 120 counts as
      // gain, and the worn item itself compares to 0.
      const difference = this._isCompare ? value - (before?.[index] ?? 0) : 0;
      this._attrRows[index].show(`${name}+${withCommas(value)}`, difference);
    });
  }

  private _showRefining(item: EquipmentData): void {
    this._nodeEquipRefine.active = this._isOpen(CommonConfig.REFINE_OPEN_LEVEL);
    const [first, second] = this._refineRows;
    // An attribute id of 0 means that nothing was refined there, and a fixed text takes the place
    // of the name.
    const show = (row: DetailRow, attribute: number) =>
      row.show(attribute ? refinedName(item, attribute) : getText('equip.tips.19'));
    show(first, item.attrId1);
    show(second, item.attrId2);
    // Only jewelry shows a second refined attribute.
    second.node.active = item.type === ITEM_TYPE.ITEM_JEWELRY;
  }

  private _showStamps(item: EquipmentData): void {
    const isOpen = this._isOpen(CommonConfig.STAMP_OPEN_LEVEL);
    // Stamps need both the level of the role and an item whose hasNotch is not 0.
    this._nodeEquipStamp.active = isOpen && item.hasNotch !== 0;
    const worn = this._isCompare ? this._wornItem : null;
    for (const slot of STAMP_SLOTS) {
      // Slots count from 1 and the arrays from 0, so slot 1 uses index 0. A slot without a stamp
      // shows its lock in place of the icon, and the value 0.
      const stamp = stampOf(item, slot);
      const icon = this._stampIcons[slot - 1];
      const value = stamp?.value ?? 0;
      this._stampLocks[slot - 1].active = !stamp;
      icon.node.active = stamp !== undefined;
      showAsyncImage(icon, stamp ? stampPicture(stamp) : '');
      // A stamp missing on the worn item counts as 0: a value of 30 gives 30 against none, and -15
      // against 45.
      const difference = worn ? value - (stampOf(worn, slot)?.value ?? 0) : 0;
      this._stampRows[slot - 1].show(`+${withCommas(value)}`, difference);
    }
  }

  private _showFlag(flag: EquipmentData): void {
    // The first effect stands below the main value and the others fill the additional rows. With
    // three effects, two additional rows are used and the rest are hidden.
    const [first, ...others] = flag.flagEffects;
    const [main, effect] = this._flagRows;
    main.show(`${flag.effectName}+${withCommas(flag.effectCurVal)}`);
    effect.show(first ? first.effectName + writeRate(first) : '');
    this._flagAddRows.forEach((row, index) => {
      const other = others[index];
      row.node.active = other !== undefined;
      if (other) {
        // Additional rates lose their decimals, so 12.7 is written as 12%, while the first effect
        // keeps them.
        row.showEffect(other.effectName, writeRate(other, Math.trunc));
      }
    });
  }

  private _showBindState(): void {
    this._lockNode.show(this._equipData);
  }

  /** Shows the actions; a worn item in a comparison has none. */
  private _showButtons(isFlag: boolean): void {
    const isWornHalf = this._isCompare && this._isEquip;
    // The buttons keep their room, so that both halves have equal heights.
    this._nodeBtns.opacity = isWornHalf ? 0 : 255;
    // Opacity takes the buttons only out of sight, so in the worn half each of them is made
    // inactive as well.
    this._btnUnEquip.active = this._isEquip && !isWornHalf;
    this._btnEquip.node.active = !this._isEquip;
    // An item that cannot be worn keeps its button, but disabled.
    this._btnEquip.interactable = this._canWear;
    this._btnIntensifyFlag.active = isFlag && !isWornHalf;
    // These two lie in the group that _openMore unfolds, so their own state matters only while it
    // is open.
    this._btnCast.active = this._isOpen(CommonConfig.CAST_OPEN_LEVEL);
    this._btnRefine.active = this._isOpen(CommonConfig.REFINE_OPEN_LEVEL);
    this._btnMore.active = !isFlag && !isWornHalf;
    this._openMore(false);
  }

  private _openMore(isOpen: boolean): void {
    this._nodeOptBtns.active = isOpen;
    this._arrowOpen.active = isOpen;
    this._arrowClose.active = !isOpen;
  }

  /** Item that the selected general wears in the same slot. */
  private get _wornItem(): EquipmentData | null {
    // The map is keyed by item type, with one item for each slot. The result is null if the
    // general has no items, or none of this type.
    const worn = Account.get().role.equipment.getEquipsByGeneralID(this._selectGeneralId);
    return (this._equipData && worn?.get(this._equipData.type)) ?? null;
  }

  private get _canWear(): boolean {
    const item = this._equipData;
    // An item with an expireTime above 0 cannot be put on, nor can one that needs a higher level
    // than the role has.
    const isUsable = item !== null && item.expireTime <= 0 && this._isOpen(item.needLvl);
    return this._selectGeneralId > 0 && isUsable;
  }

  private _isOpen(level: number): boolean {
    return Account.get().role.level >= level;
  }

  /** Those of the worn item change the differences, too. */
  private _onDetails({ dbId }: EquipmentData): void {
    if (dbId === this._equipData?.dbId || dbId === this._wornItem?.dbId) {
      this._refresh();
    }
  }

  // Buttons

  onMore(): void {
    // The group's own state is the only record of whether it is open.
    this._openMore(!this._nodeOptBtns.active);
  }

  onShare(): void {
    if (this._equipData) {
      UIManager.instance.share(this._equipData.dbId, this._btnShare, SHOW_TYPE.EQUIPMENT);
    }
  }

  onStamp(_event: PointerInput, slot: string): void {
    if (this._equipData) {
      // The slot arrives as text, but stamps are looked up by number.
      showStamp(this._equipData, Number(slot));
    }
  }

  onIntensify(): void {
    this._leaveFor(MOUDLE_EQUIP_INTENSIFY);
  }

  onCast(): void {
    this._leaveFor(MODULE_EQUIP_CAST);
  }

  onRefine(): void {
    this._leaveFor(MODULE_EQUIP_REFINE);
  }

  onEquip(): void {
    // Tested again here, because the state of the button dates from the last refresh.
    if (this._equipData && this._canWear) {
      putOn(this._selectGeneralId, this._equipData);
      this._close();
    }
  }

  onUnEquip(): void {
    const item = this._equipData;
    // Only an item that some general wears can be taken off.
    if (!this._selectGeneralId || !item || item.generalId <= 0) {
      return;
    }
    // The item goes back into the warehouse, which needs at least one free place.
    if (Account.get().role.remainWareHouse <= 0) {
      warn('eq.uneqfailed');
      return;
    }
    takeOff(item);
    this._close();
  }

  private _leaveFor(module: MOUDLE_TYPE): void {
    if (this._equipData) {
      // The item is handed to the workshop before this view goes; without an item the view stays
      // open.
      openWorkshop(module, this._equipData);
      this._close();
    }
  }

  private _close(): void {
    // Hides the view as a whole, so in a comparison both panels go.
    UIManager.instance.hide(ViewModule.GENERAL_EQUIP_DETAIL_VIEW);
  }
}

/** The numbers that are compared, in the order of the rows. */
function attributesOf(item: EquipmentData): number[] {
  const { effectCurVal, epSoldierNum, critRateVal, beatBackRateVal, decInjureRateVal } = item;
  // Rounded up before any subtraction, so that the differences fit the numbers on display: 12.1
  // against 11.9 is shown as 13 with a difference of 1.
  return [effectCurVal, epSoldierNum, critRateVal, beatBackRateVal, decInjureRateVal].map(
    Math.ceil,
  );
}

/**
 * The rate is cut only if the caller passes a function for it; otherwise the percent is written as
 * it is.
 */
const writeRate = (
  { effectRegulation, percent }: FlagEffectData,
  cut = (value: number) => value,
): string => `${effectRegulation}${cut(percent)}%`;
