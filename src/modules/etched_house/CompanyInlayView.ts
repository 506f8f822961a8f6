/*
 * Lets the player choose an item and then either a stamp of the bag to brand onto it or a slot
 * whose stamp comes off. Items arrive through the selection event of the list's cells, stamps
 * through `_choose` of the base class, and slots by a tap. Choosing a stamp gives up the slot, and
 * the visible button follows the latest choice. Requests change nothing on the screen; the slots
 * are redrawn when the server has answered or the item was loaded again.
 */
import { Account } from '@/cache/account/Account';
import type { StampRecord } from '@/cache/EtchedHouse';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { CommonTips } from '@/core/common/CommonTips';
import { keepRows } from '@/core/common/keepRows';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { clock, Label, Node, prefabRef, ref, refs } from '@/engine';
import { Anvil } from '@/modules/equipment/com/Anvil';
import { bannerName } from '@/modules/equipment/com/names';
import { EQUIPMENT_CHANGES } from '@/modules/equipment/com/PieceList';
import type { EquipCell } from '@/modules/general/equipment/EquipCell';
import { GeneralEquipItem } from '@/modules/general/equipment/GeneralEquipItem';
import { STAMP_SLOTS } from '@/modules/general/equipment/stamps';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';
import type { CompanyStampItem } from './CompanyStampItem';
import { explainWhileHeld } from './explainWhileHeld';
import { StampPanel } from './StampPanel';
import { StampSlot } from './StampSlot';
import { StepByStep } from './StepByStep';
import { slotOf, typeOf } from './stampNames';

const EQUIP_TIP_PLACE = { x: -140, y: -80 };
const STAMP_TIP_PLACE = { x: -20, y: -130 };
const BLOW = '16-Strengthen1';

/** Brands stamps from the bag onto equipment, and takes them off again. */
export class CompanyInlayView extends StampPanel {
  _equipPrefab = prefabRef();
  /** For attack, defence and soldiers. */
  _slots = refs(StampSlot);

  /**
   * Cells of the equipment list get this type too, and `onLoad` listens for selections under it,
   * so that those made in other panels don't arrive here.
   */
  protected override readonly moduleType = HEAD_MODULE_TYPE.COMPANY_INLAY_PANEL;

  private _equipList = ref(StepByStep, 'equipment/list/view/content');
  private _equipHint = ref(Node, 'equipment/hint');
  private _anvil = ref(Anvil, 'anvil');
  private _nameNode = ref(Node, 'name');
  private _nameLb = ref(Label, 'name/value');
  private _btnBrand = ref(Node, 'btnBrand');
  private _btnUnbrand = ref(Node, 'btnUnbrand');

  /**
   * Changed by `_workOn` alone. A new list finds it again by its `dbId`, not by the object.
   */
  private _item: EquipmentData | null = null;
  private _cell: EquipCell | null = null;
  /** Whose stamp is to come off. */
  private _slot: StampSlot | null = null;
  /**
   * Time of the last tap on a slot, 0 when the next tap has to count as a first one.
   */
  private _slotTapTime = 0;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_BAG_END_SELECT_EQUIP, this._selectEquipmentEnd, this.moduleType);
    // Sent by a stamp that is tapped twice, so it brands, whatever the event's name says.
    this.on(EventEnum.COMPANY_DOUBLE_UNBATTLE, this.onBrand);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, ({ dbId }) => this._redrawSlots(dbId));
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_BRAND, this._onStampBrandNetworkCallback);
    this.hear(Protocol.S_2_C_ETCHED_HOUSE_UNBRAND, this._onStampUnbrandNetworkCallback);
    // Slots are given their kinds by position. The answer to a branding finds its slot by
    // `slotOf(...) - 1`, so this order has to match that count.
    STAMP_SLOTS.forEach((slot, index) => {
      this._slots[index].stamp_type = slot;
      this._slots[index].onTap(() => this._clickSlot(this._slots[index]));
    });
  }

  override start(): void {
    super.start();
    for (const event of EQUIPMENT_CHANGES) {
      this.on(event, () => this.soon(this._listEquipment));
    }
    this._listEquipment();
  }

  // The equipment

  private _listEquipment(): void {
    const items = [...Account.get().role.equipment.equipList.values()].filter(
      ({ hasNotch, type }) => hasNotch && type !== ITEM_TYPE.ITEM_FLAG,
    );
    this._equipHint.active = items.length === 0;
    // The item worked on stays chosen while it is still in the list; otherwise the first one takes
    // its place.
    const chosen = items.find(({ dbId }) => dbId === this._item?.dbId) ?? items[0];
    // Without items no cell can announce a selection, so the old item is cleared here. In the
    // other case it changes through `_selectEquipmentEnd`.
    if (!chosen) {
      this._workOn(null);
    }
    const cellOf = keepRows(
      this._equipList.node,
      this._equipPrefab,
      GeneralEquipItem,
      items,
      ({ dbId }) => dbId,
    );
    // Each item is a step of its own, which fills one cell.
    this._equipList.begin(
      items.map((item) => () => this._showEquipment(cellOf(item), item, item === chosen)),
    );
  }

  private _showEquipment(cell: GeneralEquipItem, item: EquipmentData, isChosen: boolean): void {
    cell.setModuleType(this.moduleType);
    cell.initItem(item, 0, isChosen);
    // A cell can come back for a later list with its explanation already in place, and must not
    // get a second one. The callback reads `itemData` only when it is called, so it explains what
    // the cell shows then.
    if (!cell.node.getComponent(CommonTips)) {
      explainWhileHeld(cell.node, TIPS_PATH.EQUIP, EQUIP_TIP_PLACE, () => {
        const { itemData } = cell;
        return [REWARD_GOODS_TYPE.EQUIPMENT, itemData?.id, 1, itemData];
      });
    }
  }

  private _selectEquipmentEnd(cell: EquipCell): void {
    // The former cell may be gone since the list was drawn up anew, and only a valid one can lose
    // its mark.
    if (cell !== this._cell && this._cell?.isValid) {
      this._cell.selectStatus(false);
    }
    this._cell = cell;
    // A redrawn list announces the same item again; skipping it keeps the chosen slot.
    if (cell.itemData !== this._item) {
      this._workOn(cell.itemData);
    }
  }

  private _workOn(item: EquipmentData | null): void {
    this._item = item;
    this._nameNode.active = item !== null;
    this._nameLb.text = item ? bannerName(item) : '';
    this._anvil.show(item);
    // The slot was chosen for the former item, and taking a stamp off must not carry over to this
    // one.
    this._slot = null;
    this._showSlots();
  }

  // The slots

  private _redrawSlots(itemId: number): void {
    // The events tell of any item, but the slots show only this one.
    if (itemId === this._item?.dbId) {
      this._showSlots();
    }
  }

  private _showSlots(): void {
    for (const slot of this._slots) {
      slot.show(this._item);
      slot.isSelected = slot === this._slot;
    }
  }

  private _clickSlot(slot: StampSlot): void {
    for (const one of this._slots) {
      one.isSelected = one === slot;
      one.isPointedAt = one === slot;
    }
    this._slot = slot;
    // Two taps within `DOUBLE_CLICK_TIME` take the stamp off. The second sets the time to 0, so a
    // third quick tap begins a new pair; the test for > 0 keeps that 0 from passing as a real
    // time.
    const isSecond =
      this._slotTapTime > 0 && clock.now - this._slotTapTime <= CommonConfig.DOUBLE_CLICK_TIME;
    this._slotTapTime = isSecond ? 0 : clock.now;
    // `_slot` has to be set by now, because `onUnbrand` reads it.
    if (isSecond) {
      this.onUnbrand();
    }
    this._showUpBtn(false);
    this._chosen?.selectStatus(false);
  }

  /** Either a stamp can go onto the item, or one can come off. */
  private _showUpBtn(canBrand: boolean): void {
    this._btnBrand.active = canBrand;
    this._btnUnbrand.active = !canBrand;
  }

  // The stamps in the bag

  protected override _stamps(): StampRecord[] {
    return Account.get().role.etchedhouse.bagStamps;
  }

  protected override _prepare(item: CompanyStampItem): void {
    // The data is read through the callback, so a stamp item that is filled anew explains its
    // present stamp.
    explainWhileHeld(item.node, TIPS_PATH.ETCHED, STAMP_TIP_PLACE, () => [
      item.stamp_data?.type,
      item.stamp_data?.stamp_json.ident,
    ]);
  }

  /**
   * A chosen stamp turns the panel to branding: the slot is given up, and the one that this kind
   * of stamp goes into is pointed at. A choice that comes from filling the list leaves a slot
   * alone that is about to be emptied.
   */
  protected override _choose(item: CompanyStampItem): void {
    if (this._isFilling && this._slot && this._btnUnbrand.active) {
      // The player is about to take a stamp off, at the place of the other button.
      super._choose(item);
      // Follows the base class's choice, which stands; only the mark goes, as the slot is what the
      // player sees chosen.
      item.selectStatus(false);
      return;
    }
    this._showUpBtn(true);
    this._slot = null;
    const slot = slotOf(item.stamp_data?.type ?? 0);
    for (const one of this._slots) {
      one.isSelected = false;
      one.isPointedAt = one.stamp_type === slot;
    }
    super._choose(item);
  }

  /**
   * With no stamp to choose, only the chosen slot is pointed at, or none if `_slot` is null.
   */
  protected override _showNone(): void {
    for (const slot of this._slots) {
      slot.isPointedAt = slot === this._slot;
    }
  }

  // Branding

  onBrand(): void {
    // Reached by the button and by two taps on a stamp. A missing stamp is told to the player,
    // while a missing item ends it silently.
    const [item, stamp] = [this._item, this._chosen?.stamp_data];
    if (!stamp) {
      warn('command.lvl.tip.1');
    } else if (item) {
      ask(
        Protocol.C_2_S_ETCHED_HOUSE_BRAND,
        {
          epId: item.dbId,
          etchedType: stamp.type,
          level: stamp.level,
        },
        Protocol.S_2_C_ETCHED_HOUSE_BRAND,
      );
    }
  }

  onUnbrand(): void {
    if (!this._slot) {
      warn('dialog.etch.text7');
    } else if (this._item) {
      if (!this._slot.stamp_data) {
        warn('etched.slot.empty');
      }
      // Slots know the kind of stamp they take, but the request wants the type, so it is
      // translated back.
      const etchedType = typeOf(this._slot.stamp_type);
      const request = { epId: this._item.dbId, etchedType };
      ask(Protocol.C_2_S_ETCHED_HOUSE_UNBRAND, request, Protocol.S_2_C_ETCHED_HOUSE_UNBRAND);
    }
  }

  /** The model has changed the item's stamps already, whichever item it was. */
  private _onStampBrandNetworkCallback(answer: Answers['S_2_C_ETCHED_HOUSE_BRAND']): void {
    this._redrawSlots(answer.epId);
    // The player may have turned to another item before the answer came; then there is no blow and
    // no sound.
    if (answer.epId === this._item?.dbId) {
      this._anvil.strike();
      // `slotOf` counts from 1 and the array from 0, so slot 1 is at index 0; a type without a
      // slot here is passed over.
      this._slots[slotOf(answer.etchedType) - 1]?.celebrate();
      void AudioMgr.instance.playSfx(BLOW);
    }
  }

  private _onStampUnbrandNetworkCallback({ epId }: Answers['S_2_C_ETCHED_HOUSE_UNBRAND']): void {
    if (epId === this._item?.dbId) {
      // Cleared before the redraw, which marks whichever slot `_slot` still holds.
      this._slot = null;
    }
    this._redrawSlots(epId);
  }
}
