/*
 * Draws one general's figure, power and worn items, and redraws them as events come in. Selecting
 * a head stores the general's id, which the look, the slots and the power all read when they are
 * drawn. Changes to equipment ask every slot again what that general wears, while choosing a slot
 * only moves the selection mark. An item installed on the shown general also pops, with a sound
 * that is held back when installs follow each other closely.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { clock, ref, refs } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralHolder } from '@/static_data/GeneralData';
import { Formula } from '@/utils/Formula';
import { CountUp } from '../com/CountUp';
import { GeneralEquipDressItem } from './GeneralEquipDressItem';

const { GENERAL_EQUIP } = HEAD_MODULE_TYPE;
/** Milliseconds between two sounds, whatever goes on the general at once. */
const SOUND_PAUSE = 400;

/** The chosen general with all that he wears. */
export class GeneralBodyEquipUI extends UIView {
  _slots = refs(GeneralEquipDressItem);

  private _figure = ref(GeneralFigure, 'figureNode');
  private _power = ref(CountUp, 'power');

  private _generalId = 0;
  private _selected: GeneralEquipDressItem | null = null;
  private _soundTime = 0;

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelectHead, GENERAL_EQUIP);
    this.on(EventEnum.GENERAL_DRESS_SELECT_EQUIP, this._onSelectSlot, GENERAL_EQUIP);
    this.on(EventEnum.EQUIP_INSTALL_EQUIPMENT, this._onInstall);
    this.on(EventEnum.EQUIP_UNINSTALL_EQUIPMENT, this._showWorn);
    this.on(EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA, this._onExchange);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
    this.on(EventEnum.EQUIP_LOAD_FINISHED, this._showWorn);
    this.on(EventEnum.REFRESH_EQUIPMENT_LIST, this._showWorn);
    this.on(EventEnum.EQUIP_CAST_EQUIPMENT, this._showWorn);
    this.on(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, this._showLook);
    this.on(EventEnum.GENERAL_POWER_UPGRADE, this._showPower);
    this.hear(Protocol.S_2_C_RANK_POWER_ATTRI_INFO, this._showPower);
  }

  /**
   * Handles a new selection after all other parts of the tab, as the first listener is called last.
   */
  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    const general = select_node.general_data;
    // A head without a general changes nothing, and the same general again causes no redraw.
    if (!general || general.id === this._generalId) {
      return;
    }
    // The id must be stored first, as the three calls below read it.
    this._generalId = general.id;
    this._showLook();
    this._showWorn();
    this._showPower();
    const first = this._slotOf(ITEM_TYPE.ITEM_WEAPON);
    // The slot chosen for the last general stays chosen for the next; the weapon slot is taken
    // only if there was none.
    (this._selected ?? first)?.choose();
  }

  private _onSelectSlot(slot: GeneralEquipDressItem): void {
    // The old mark goes first: if the same slot is chosen again, the reverse order would leave it
    // unmarked.
    this._selected?.selectStatus(false);
    this._selected = slot;
    slot.selectStatus(true);
  }

  /** He may have put on another skin on the tab beside this one. */
  private _showLook(): void {
    const general = Account.get().role.general.getGeneralById(this._generalId);
    if (general) {
      this._figure.show(general.generalIconFile);
    }
  }

  private _showWorn(): void {
    for (const slot of this._slots) {
      slot.showWornBy(this._generalId);
    }
  }

  private _showPower(): void {
    this._power.countTo(Formula.computeGeneralPower(this._generalId));
  }

  private _slotOf(type: number): GeneralEquipDressItem | undefined {
    return this._slots.find((slot) => slot.type === type);
  }

  private _onInstall({ general_id, type }: Payload<EventEnum.EQUIP_INSTALL_EQUIPMENT>): void {
    this._showWorn();
    const slot = this._slotOf(type);
    // The event may concern another general, whose item must not pop here.
    if (slot && general_id === this._generalId) {
      pop(slot.node, this._takeSound());
    }
  }

  private _onExchange(): void {
    this._showWorn();
    this._selected?.choose();
  }

  /** The level of an item may have changed. */
  private _onDetails({ generalId }: Payload<EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT>): void {
    // An id of 0 would equal _generalId before the first selection, so it is ruled out.
    if (generalId > 0 && generalId === this._generalId) {
      this._showWorn();
    }
  }

  private _takeSound(): string {
    // After a sound at 1000, a request at 1300 is refused and one at 1400 is granted. A refusal
    // does not move the time, so a steady stream still sounds now and then.
    if (clock.now - this._soundTime < SOUND_PAUSE) {
      return '';
    }
    this._soundTime = clock.now;
    return '23-With';
  }
}
