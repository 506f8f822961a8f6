/*
 * Shows one chosen item in a panel: its picture, its lock or the time it has left, and a scrolling
 * list of facts. `init` is the way in: it empties the list, then sets the countdown, the facts
 * and, for another item than before, the picture. `_equip` is set before these steps, because the
 * countdown's name is made from it, and the buttons act on it later. The countdown event only
 * redraws the time, until a lock's time runs out and the lock display is built again.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CDManager } from '@/cache/role/CDManager';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { EQUIPMENT_LOCK_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  ease,
  instantiate,
  Label,
  Layout,
  Node,
  prefabRef,
  ref,
  ScrollView,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import { openWorkshop } from '@/modules/general/equipment/openWorkshop';
import { refinedName } from '@/modules/general/equipment/refinedName';
import { STAMP_SLOTS, stampOf, stampPicture } from '@/modules/general/equipment/stamps';
import { QUALITY_INK, QUALITY_LIGHT } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { countDownTo } from './countdown';
import { refineShortcut, stampRow } from './infoParts';
import { contentsOf, goodsFacts, type ItemFact, wearableFacts } from './itemFacts';
import { canLock, isTemporary, isWearable, lockOf, openLock } from './itemRules';
import { showLarge } from './showLarge';
import { WarehouseEquipAttrView } from './WarehouseEquipAttrView';
import { WarehouseEquipContentView } from './WarehouseEquipContentView';

const GAIN = 0x00ff6c;
const UNREFINED = 0xffffcc;
const LOCK_PICTURES = `${VexaPath.UI}warehouse/ui_d_`;
/** Height of the table below an item's middle, and the distance that an item drops. */
const TABLE = -125;
const DROP = 18;

const { MODULE_EQUIP_CAST, MODULE_EQUIP_REFINE } = MOUDLE_TYPE;

/** The thing that the player has chosen in his bag: large on the table, and beside it all that is known of it. */
export class WarehouseEquipInfoView extends UIView {
  _preAttrItem = prefabRef();
  _preContentItem = prefabRef();

  private _ndAttrsBody = ref(ScrollView, 'attrs');
  private _attrContainer = ref(Node, 'attrs/view/content');
  private _glow = ref(Node, 'avatar_border/glow/light');
  private _icon = ref(Sprite, 'avatar_border/icon');
  private _mask = ref(Node, 'avatar_border/icon/mask');
  private _labelUnlockTime = ref(Label, 'avatar_border/icon/time');
  private _lockNode = ref(Node, 'avatar_border/lock');
  private _btnLock = ref(Sprite, 'avatar_border/lock/layarLock');
  private _btnShare = ref(Node, 'avatar_border/share');
  private _btnCast = ref(Node, 'avatar_border/btnCast');
  private _hint = ref(Node, 'hint');

  private _equip: EquipmentData | null = null;
  /**
   * Fact rows taken out of the list, waiting to be shown again. They hang on no parent meanwhile,
   * so `onDestroy` has to destroy them itself.
   */
  private readonly _spareRows: Node[] = [];

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CD_TIME_UPDATE, this._showUnlockTime);
    this._lockNode.on('click', this._onLockClicked, this);
    this._btnShare.on('click', this._shareEquipment, this);
    this._btnCast.on('click', this._onCastClicked, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    for (const row of this._spareRows) {
      row.destroy();
    }
  }

  /** Shows an item, or that there is none. While nobody can see it, the panel stays as it is. */
  override init(equip: EquipmentData | null): void {
    // An item passed while the panel is hidden is not even remembered; it has to be passed again
    // once the panel shows.
    if (!this.node.activeInScene) {
      return;
    }
    // Must be compared before `_equip` is overwritten. The same item passed again renews its facts
    // and lock, but neither drops the picture anew nor scrolls the list back.
    const isOther = equip !== this._equip;
    this._equip = equip;
    this._clearFacts();
    this._hint.active = equip === null;
    // The icon's parent is the border that also holds the glow, the lock and the buttons, so this
    // one switch hides them together.
    this._icon.node.parent!.active = equip !== null;
    if (!equip) {
      return;
    }
    this._btnCast.active = isWearable(equip);
    this._showCountdown(equip);
    this._showFacts(equip);
    if (isOther) {
      this._layDown(equip);
      this._ndAttrsBody.scrollToTop();
    }
  }

  // The thing

  private _layDown(equip: EquipmentData): void {
    const { node } = this._icon;
    showLarge(this._icon, equip);
    // A quality without a light of its own takes the light of quality 0.
    this._glow.color = QUALITY_LIGHT[equip.qualityType] ?? QUALITY_LIGHT[0];
    // A drop that still runs would go on moving the picture, so it ends before the new start is
    // set: -125 + 18 = -107, from where it falls to -125.
    stopTweens(node);
    node.y = TABLE + DROP;
    tween(node).to(0.16, { y: TABLE }, ease.sineIn).start();
  }

  /** Shows the time until the item expires, or until it is unlocked. */
  private _showCountdown(equip: EquipmentData): void {
    const isLockable = canLock(equip) && !isTemporary(equip);
    // Asking for the lock also finishes an unlocking whose time is over, so it is asked once,
    // before the picture and the countdown are chosen by it.
    const lock = lockOf(equip);
    this._lockNode.active = isLockable;
    if (isLockable) {
      const isFree = lock === EQUIPMENT_LOCK_TYPE.UNLOCK;
      showAsyncImage(this._btnLock, LOCK_PICTURES + (isFree ? '3013' : '3012'));
    }
    if (isTemporary(equip)) {
      countDownTo(equip.expireDate, this._cdName);
    } else if (lock === EQUIPMENT_LOCK_TYPE.LOCKING) {
      countDownTo(equip.leaveTime, this._cdName);
    } else {
      // Takes away a countdown that was left under this item's name, for example by an unlocking
      // that has ended.
      CDManager.instance.removeCD(this._cdName);
    }
    this._showUnlockTime();
  }

  private get _cdName(): string {
    // The id in the name keeps the countdowns of different items apart. Without an item it ends in
    // `undefined`, a name under which this class starts none.
    return `time_equipment_${this._equip?.dbId}`;
  }

  private _showUnlockTime(): void {
    const seconds = CDManager.instance.getCDTime(this._cdName);
    const isCounting = seconds > 0;
    // The mask doubles as the memory of whether time was shown at the last call.
    const wasCounting = this._mask.active;
    this._mask.active = isCounting;
    this._labelUnlockTime.text = isCounting ? DateTimeUtil.downTime(seconds) : '';
    // When a lock's time has just run out, the lock picture is out of date and is chosen again.
    // That call comes back here, but the mask is off by then, so it does not repeat itself.
    if (wasCounting && !isCounting && this._equip && !isTemporary(this._equip)) {
      this._showCountdown(this._equip);
    }
  }

  // Facts

  private _showFacts(equip: EquipmentData): void {
    const { qualityType, des, type } = equip;
    const color = QUALITY_INK[qualityType];
    // Up to quality 1 the colour is left out altogether, so that `show` falls back to its own
    // default.
    this._addFact({
      title: getText('eq1'),
      value: equip.name,
      ...(qualityType > 1 && { color }),
    });
    for (const fact of isWearable(equip) ? wearableFacts(equip, GAIN) : goodsFacts(equip)) {
      this._addFact(fact);
    }
    if (isWearable(equip)) {
      this._createRefineAttr(equip);
      this._showStamps(equip);
    } else if (type > ITEM_TYPE.ITEM_ARMOUR && des) {
      this._addDescription(des);
      for (const fact of contentsOf(equip)) {
        this._addFact(fact);
      }
    }
    this._attrContainer.getComponent(Layout)?.updateLayout();
  }

  /** Lines are used again: to make them takes longer than all else. */
  private _clearFacts(): void {
    for (const row of [...this._attrContainer.children]) {
      if (row.getComponent(WarehouseEquipAttrView)) {
        // `leadOn` has put the shortcut into this row; kept there, it would turn up beside the
        // next fact that the row shows.
        row.find('refine')?.destroy();
        row.removeFromParent();
        this._spareRows.push(row);
      } else {
        row.destroy();
      }
    }
  }

  private _addFact(fact: ItemFact): WarehouseEquipAttrView {
    // `show` sets the texts, the value's colour and place, and the height again, so a used row
    // keeps nothing of its former fact.
    const row = this._spareRows.pop() ?? instantiate(this._preAttrItem);
    this._attrContainer.addChild(row);
    const line = row.getComponent(WarehouseEquipAttrView)!;
    line.show(fact);
    return line;
  }

  private _addDescription(text: string): void {
    addCopy(this._attrContainer, this._preContentItem, WarehouseEquipContentView).content = text;
  }

  private _createRefineAttr(equip: EquipmentData): void {
    const title = getText('equip.refine.1');
    if (Account.get().role.level < CommonConfig.REFINE_EQUIPMENT_OPEN_LEVEL) {
      this._addFact({ title, value: getText('equip.refine.2'), color: ColorConfig.ORANGE });
      return;
    }
    const ids = [equip.attrId1, equip.attrId2];
    // Lines come from the names that are not empty, the colour from the ids: one id above 0 is
    // enough for GAIN. Two names make a value of two lines and a row of 35 * 2 = 70.
    const known = ids.map((id) => refinedName(equip, id)).filter((name) => name !== '');
    const names = known.length > 0 ? known : [getText('athletics.choose.text5')];
    const color = ids.some((id) => id > 0) ? GAIN : UNREFINED;
    const row = this._addFact({ title, value: names.join('\n'), color });
    const shortcut = instantiate(refineShortcut);
    shortcut.on('click', () => openWorkshop(MODULE_EQUIP_REFINE, equip), this);
    // Has to follow `_addFact`, since `show` puts the value at the edge and `leadOn` then moves it
    // to make way for the shortcut.
    row.leadOn(shortcut);
  }

  private _showStamps(equip: EquipmentData): void {
    // An empty slot gives an empty object here, and `stampRow` leaves out each picture that is an
    // empty string.
    const pictures = STAMP_SLOTS.map((slot) => stampPicture(stampOf(equip, slot) ?? {}));
    this._attrContainer.addChild(instantiate(stampRow(pictures)));
  }

  // Buttons

  private _onLockClicked(): void {
    if (this._equip) {
      openLock(this._equip);
    }
  }

  private _shareEquipment(): void {
    if (this._equip) {
      UIManager.instance.share(this._equip.dbId, this._btnShare, SHOW_TYPE.EQUIPMENT);
    }
  }

  private _onCastClicked(): void {
    const { CAST_OPEN_LEVEL } = CommonConfig;
    if (Account.get().role.level < CAST_OPEN_LEVEL) {
      warn('equip.cast.tip.1', CAST_OPEN_LEVEL);
    } else if (this._equip) {
      openWorkshop(MODULE_EQUIP_CAST, this._equip);
    }
  }
}
