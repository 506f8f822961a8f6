/*
 * Shows the lord's worn weapons and the pair to be composed on two pages, and turns buttons and
 * drops into calls on the soloWeapons model or requests to the server. Nothing is moved here
 * directly: receive and release only pass on the wish, and follow redraws the slots once the
 * change has been reported. The page that is visible decides between wearing and composing in
 * nearly each method. One selected slot is shared by the buttons, and its content decides which of
 * them appear.
 */
import { Account } from '@/cache/account/Account';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import type { SoloWeaponChange } from '@/cache/equipment/SoloWeapons';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, RichText, ref, refs, type Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { joinPieces } from '../exclusive/joinPieces';
import { EquipmentComposeItem } from './EquipmentComposeItem';
import { nameOfNext } from './SoloWeaponInfo';

/** Functions that the slots need from their screen. */
export interface SoloRoom {
  /** The weapon that is chosen in the cupboard. */
  readonly chosen: EquipmentData | null;
  /** Whether one more weapon finds a place in the cupboard; if not, the player is told. */
  hasRoom(): boolean;
}

/** The slots on the trigrams: three for the weapons that the lord wears or, on another page, two for those that become one. */
export class SoloSlots extends UIItem {
  _wornSlots = refs(EquipmentComposeItem);
  _compSlots = refs(EquipmentComposeItem);

  private _wornNode = ref(Node, 'node0');
  private _compNode = ref(Node, 'node1');
  private _comLb = ref(RichText, 'node1/comLb');
  private _btnUse = ref(Node, 'btnUse');
  private _btnUnEquip = ref(Node, 'btnUnEquip');
  private _btnPutIn = ref(Node, 'btnPutIn');
  private _btnTakeOut = ref(Node, 'btnTakeOut');
  private _btnOneKey = ref(Node, 'btnOneKey');

  private _room: SoloRoom | null = null;
  /**
   * The slot that the buttons act on, or null. It belongs to the visible page, because onPanel
   * drops it on a switch.
   */
  private _selectComposeCom: EquipmentComposeItem | null = null;

  override init(room: SoloRoom): void {
    this._room = room;
    this.on(EventEnum.EQUIP_COMPOSE_ITEM_SELECTED_END, this._selectSlot);
    // The page with worn weapons is the first one; exactly one of the two nodes is to be active,
    // since _isWorn looks only at the worn one.
    this._compNode.active = false;
    this.showSlots();
  }

  /** Visible slots, onto which a weapon can be dropped. */
  get shown(): readonly EquipmentComposeItem[] {
    return this._isWorn ? this._wornSlots : this._compSlots;
  }

  private get _isWorn(): boolean {
    return this._wornNode.active;
  }

  // Display

  onPanel({ node }: Toggle): void {
    const isWorn = node.name === 'btn_0';
    this._wornNode.active = isWorn;
    this._compNode.active = !isWorn;
    // Without this, a button could act on a slot of the hidden page, using its index for the wrong
    // set of slots.
    this._selectComposeCom?.selectStatus(false);
    this._selectComposeCom = null;
    this.showSlots();
  }

  showSlots(): void {
    const { gfItemId, compItemId } = Account.get().role;
    for (const slot of this._wornSlots) {
      // Slots beyond the end of the id list get 0 and are shown empty.
      slot.updateItem(gfItemId[slot.itemIndex] ?? 0);
    }
    for (const slot of this._compSlots) {
      slot.updateItem(compItemId[slot.itemIndex] ?? 0);
    }
    // Comes last, because the buttons depend on the weapons that the slots have just been given.
    this._refeshRightButton();
  }

  private _selectSlot(slot: EquipmentComposeItem): void {
    // The tapped slot has marked itself already, so only the former one needs unmarking. A second
    // tap on the same slot keeps it selected.
    if (this._selectComposeCom !== slot) {
      this._selectComposeCom?.selectStatus(false);
      this._selectComposeCom = slot;
    }
    this._refeshRightButton();
  }

  private _refeshRightButton(): void {
    const { _isWorn: isWorn } = this;
    // False both without a selected slot and with an empty one, so the worn page then offers to
    // put on rather than to take off.
    const isFilled = Boolean(this._selectComposeCom?.itemData);
    const [first, second] = this._compSlots.map(({ itemData }) => itemData);
    // The result is announced only when both parts are in place; its name can come from the first
    // because the parts are equal.
    this._comLb.node.active = Boolean(first && second);
    this._comLb.text = first ? getText('solo.makes', nameOfNext(first)) : '';
    this._btnUse.active = isWorn && !isFilled;
    this._btnUnEquip.active = isWorn && isFilled;
    this._btnOneKey.active = isWorn;
    this._btnPutIn.active = !isWorn;
    this._btnTakeOut.active = !isWorn;
  }

  // Into a slot, and out of it

  receive(slot: EquipmentComposeItem, weapon: EquipmentData): void {
    // Worn weapons may differ from each other, so only the composing page checks for a match.
    if (!this._isWorn && !this._fits(slot, weapon)) {
      warn('eq.utensils.notice2');
      return;
    }
    const { soloWeapons } = Account.get().role;
    if (this._isWorn) {
      soloWeapons.wear(slot.itemIndex, weapon.dbId);
    } else {
      soloWeapons.putIn(slot.itemIndex, weapon.dbId);
    }
  }

  /** Whether two weapons can be composed, which needs equal ones. */
  private _fits(target: EquipmentComposeItem, { id }: EquipmentData): boolean {
    // The target is left out, as its present weapon would be replaced. The comparison uses id, the
    // kind, not dbId, the single piece: beside a weapon of id 5, another of id 5 fits and one of
    // id 6 does not.
    const others = this._compSlots.filter((slot) => slot !== target);
    return others.every(({ itemData }) => !itemData || itemData.id === id);
  }

  /** Back into the cupboard, which has room. */
  release({ itemIndex }: EquipmentComposeItem): void {
    const { soloWeapons } = Account.get().role;
    if (this._isWorn) {
      soloWeapons.takeOff(itemIndex);
    } else {
      soloWeapons.takeOut(itemIndex);
    }
  }

  // Buttons

  private get _weaponCount(): number {
    // Includes weapons in slots, as those are looked up in the same bag, and temporary ones. It is
    // therefore not the number shown above the cupboard.
    return Account.get().role.equipment.soloWeaponsBagList.size;
  }

  /** Puts the chosen weapon into the chosen slot. */
  onPut(): void {
    const [slot, weapon] = [this._selectComposeCom, this._room?.chosen];
    if (this._weaponCount === 0) {
      return;
    }
    if (slot && weapon) {
      this.receive(slot, weapon);
    } else {
      warn(this._isWorn ? 'weapon.solo.error1' : 'weapon.solo.error2');
    }
  }

  onTake(): void {
    const slot = this._selectComposeCom;
    // Returns without a warning of its own, because hasRoom has already told the player about a
    // full cupboard.
    if ((this._isWorn && this._weaponCount === 0) || !this._room?.hasRoom()) {
      return;
    }
    if (slot?.itemData) {
      this.release(slot);
    } else {
      warn(this._isWorn ? 'weapon.solo.error3' : 'weapon.solo.error4');
    }
  }

  onCompose(): void {
    const [first, second] = this._compSlots.map(({ itemData }) => itemData);
    if (!first || !second) {
      return;
    }
    // No name for a next weapon means that there is no higher grade. Checking the first is enough,
    // since _fits lets only equal weapons in.
    if (!nameOfNext(first)) {
      warn('general.solo.max.tip');
      return;
    }
    const items = { itemId1: first.dbId, itemId2: second.dbId };
    ask(Protocol.C_2_S_COMPOSITE_ITEM, items, Protocol.S_2_C_COMPOSITE_ITEM);
  }

  onOneKey(): void {
    // Composing takes two weapons, so with fewer the question is not even asked.
    if (this._weaponCount > 1) {
      MessageBox.Show(getText('eq.auto.text1'), '', () => {
        ask(
          Protocol.C_2_S_ONE_KEY_COMPOSITE_ITEM,
          {},
          Protocol.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM,
        );
      });
    }
  }

  // Answers

  /** Shows what the server has allowed. */
  follow({ move, made }: SoloWeaponChange): void {
    // Has to be read before showSlots: the parts are used up by then, and their slots would have
    // no picture left for the animation.
    const pieces = this._compSlots.map(({ node, picturePath }) => ({ node, picturePath }));
    this.showSlots();
    const slots = move?.slots === 'gfItemId' ? this._wornSlots : this._compSlots;
    // Without a move, as after a composition, there is no slot, and both effects below are
    // skipped.
    const slot = move && slots[move.slot];
    // A slot that was just emptied has no weapon and gets no effect.
    if (slot?.itemData) {
      pop(slot.node, '26-Adorn');
    }
    if (slot?.itemData && slots === this._wornSlots) {
      // Selects the slot as a tap would, so that the buttons and the info panel turn to the weapon
      // now worn.
      slot.headClickEvent();
    }
    // The pieces fly together only for a single result, and only if the composing page is visible.
    if (made?.length === 1 && this._compNode.active) {
      joinPieces(pieces, this._compSlots[0].node);
    }
  }
}
