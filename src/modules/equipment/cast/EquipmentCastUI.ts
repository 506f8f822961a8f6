/*
 * Lists the equipment that can be cast, shows cost, ingredients and result for the chosen piece,
 * and sends the request. The base class calls back into this one to filter the list, to caption
 * its entries and to show the chosen piece; markStale tells it that the filter's outcome may have
 * changed. The matching cast row is kept in _castData, and the click handlers work from it. When
 * the casting is done, an event brings the old and the new piece, and the anvil plays the change.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE, SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { ItemCastData } from '@/static_data/ItemCastData';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { bannerName } from '../com/names';
import { type WorkshopNote, WorkshopView } from '../com/WorkshopView';
import { CastAnvil } from './CastAnvil';
import { CastSlot } from './CastSlot';
import { CastTarget } from './CastTarget';
import { castFault, isInStore, isPaid } from './castFault';

const { ORANGE_JADE } = REWARD_GOODS_TYPE;

/** The smithy's tab that casts a piece of equipment into a better one. */
export class EquipmentCastUI extends WorkshopView {
  override readonly moduleType = HEAD_MODULE_TYPE.EQUIP_CAST_PANEL;

  private _anvil = ref(CastAnvil, 'forging');
  private _nameNode = ref(Node, 'name');
  private _nameLb = ref(Label, 'name/value');
  private _board = ref(Node, 'board');
  private _cost1 = ref(CastSlot, 'board/cost1');
  private _cost2 = ref(CastSlot, 'board/cost2');
  private _cost3 = ref(CastSlot, 'board/cost3');
  private _costValue = ref(Label, 'board/costBar/costValue');
  private _costTypeIcon = ref(Node, 'board/costBar/costTypeIcon');
  private _haveBar = ref(Node, 'board/haveBar');
  private _haveValue = ref(Label, 'board/haveBar/costValue');
  private _castBtn = ref(Button, 'board/castBtn');
  private _targetNode = ref(CastTarget, 'target');
  private _toShow = ref(Node, 'nodeEquip/checkNode/toShow');
  private _toClose = ref(Node, 'nodeEquip/checkNode/toClose');
  private _dropDown = ref(Node, 'nodeEquip/checkNode/dropDown');
  private _lbSel = ref(Label, 'nodeEquip/checkNode/lbSel');

  private _item: EquipmentData | null = null;
  private _castData: ItemCastData | null = null;
  /** Whether the choice of filters is open, and whether only what can be cast now is listed. */
  private _cOpen = false;
  /**
   * With this set, accepts also demands that castFault finds no obstacle.
   */
  private _cStat = false;

  override start(): void {
    this._updateCheckView();
    super.start();
    this.on(EventEnum.EQUIP_CAST_EQUIPMENT, this._castEquipment);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._redraw);
    // A purchase may supply a missing material, which changes what the filter lets through.
    this.hear(Protocol.S_2_C_BUY_EQUIPMENT, this.markStale);
  }

  // The list

  protected override accepts({ id, type, expireTime }: EquipmentData): boolean {
    const cast = StaticData.instance.itemCast.getItemByOriginalId(id);
    // Left out are flags, pieces with an expiry time, and kinds without a cast row or whose row
    // names no result.
    const canBecome = type !== ITEM_TYPE.ITEM_FLAG && expireTime <= 0 && cast?.toItemId;
    return Boolean(canBecome) && (!this._cStat || this._judgeCanCast(cast));
  }

  private _judgeCanCast(cast: ItemCastData | undefined): boolean {
    // An empty fault means that the casting can go ahead.
    return cast !== undefined && castFault(cast, true) === '';
  }

  override noteOf({ id }: EquipmentData): WorkshopNote {
    const { itemCast, equipment } = StaticData.instance;
    // A kind without a target is looked up as 0; if that finds nothing, the note has an empty name
    // and the ink of quality 0.
    const target = equipment.getItemById(itemCast.getItemByOriginalId(id)?.toItemId ?? 0);
    return {
      text: getText('cast.into', target?.name ?? ''),
      color: QUALITY_INK[target?.qualityType ?? 0],
    };
  }

  _checkOpenHandler(_event: unknown, isOpen: string): void {
    // The flag arrives as text, so it is compared with 'true'; the string 'false' would count as
    // true by itself.
    this._cOpen = isOpen === 'true';
    this._updateCheckView();
  }

  _checkSelHandler(_event: unknown, isFiltered: string): void {
    this._cStat = isFiltered === 'true';
    // Choosing a filter also closes the choice, and the list is then marked for renewal.
    this._cOpen = false;
    this._updateCheckView();
    this.markStale();
  }

  private _updateCheckView(): void {
    this._toShow.active = !this._cOpen;
    this._toClose.active = this._cOpen;
    this._dropDown.active = this._cOpen;
    this._lbSel.text = getText(`equipmentHandle.cast.label${this._cStat ? 1 : 2}`);
  }

  // The chosen piece

  protected override show(item: EquipmentData | null): void {
    // Stored before the redraw, because _updateContentView reads the piece from this field and not
    // from an argument.
    this._item = item;
    this._anvil.show(item);
    this._updateContentView();
  }

  private _redraw(): void {
    this._updateContentView();
  }

  private _updateContentView(): void {
    const item = this._item;
    // Without a piece the lookup uses 0, and a missing row becomes null, which the visibility test
    // below compares against.
    const cast = StaticData.instance.itemCast.getItemByOriginalId(item?.id ?? 0) ?? null;
    this._castData = cast;
    for (const node of [this._nameNode, this._board, this._targetNode.node]) {
      node.active = cast !== null;
    }
    if (!item || !cast) {
      return;
    }
    this._nameLb.text = bannerName(item);
    this._castBtn.interactable = true;
    this._targetNode.show(item, cast);
    this._showCost(cast);
    this._showSlots(item, cast);
  }

  private _showCost(cast: ItemCastData): void {
    const { costType, costValue } = cast;
    this._costValue.text = costValue;
    this._costValue.node.color = isPaid(cast) ? INK.gold : INK.loss;
    // The icons are told apart by node name: cost type 3 shows the child called type3 and hides
    // the others.
    for (const icon of this._costTypeIcon.children) {
      icon.active = icon.name === `type${costType}`;
    }
    // The role's own stock is displayed only when the casting is paid in orange jade.
    this._haveBar.active = costType === ORANGE_JADE;
    this._haveValue.text = Account.get().role.orangeJade;
  }

  private _showSlots(item: EquipmentData, cast: ItemCastData): void {
    const { itemId1, itemId2, costType } = cast;
    this._cost1.showItem(StaticData.instance.equipment.getItemById(item.id), true, false);
    // A casting without materials puts its currency into the second slot and leaves the third
    // hidden.
    if (cast.itemList.length === 0) {
      this._cost2.showCurrency(costType, isPaid(cast));
      this._cost3.showNothing();
      return;
    }
    setMaterial(this._cost2, itemId1, 1);
    // When both materials are the same kind, the third slot asks for two of them. With a single
    // one in store, the second slot is met and the third is not.
    setMaterial(this._cost3, itemId2, itemId2 === itemId1 ? 2 : 1);
  }

  /** Opens the source of a slot's material. */
  _castToGetHandler(_event: unknown, slot: string): void {
    // Slot numbers run one ahead of the materials, since the first slot holds the piece itself:
    // slot 2 means itemId1, and any other value means itemId2.
    const material = slot === '2' ? this._castData?.itemId1 : this._castData?.itemId2;
    if (material) {
      void AudioMgr.instance.playSfx('33-Attack1.mp3');
      UIManager.instance.open(ViewModule.ITEM_WAY_VIEW, material, SWEEP_POP_TYPE.CAST_ITEM_TYPE);
    }
  }

  // Casting

  _castClickEvent(): void {
    const cast = this._castData;
    if (!this._item || !cast) {
      return;
    }
    // Checked again on the click, and the first fault is reported with the level limit as an
    // argument for its text.
    const fault = castFault(cast);
    if (fault) {
      warn(fault, cast.levelLimit);
      return;
    }
    // The cast row names kinds, while the request needs the ids of the owned pieces; castItemList
    // translates, and a material that is not found is sent as 0.
    const { castItemList } = Account.get().role.equipment;
    ask(
      Protocol.C_2_S_ETCHED_HOUSE_CASTING,
      {
        srcEqid: this._item.dbId,
        materialId1: castItemList.get(cast.itemId1)?.dbId ?? 0,
        materialId2: castItemList.get(cast.itemId2)?.dbId ?? 0,
      },
      Protocol.S_2_C_ETCHED_HOUSE_CASTING,
    );
  }

  /** The model has put the new piece in the place of the old one. */
  private _castEquipment({ former, item }: Payload<EventEnum.EQUIP_CAST_EQUIPMENT>): void {
    inform('general.cast.tip.1');
    // The message comes for every casting, but the animation only when the old piece is still the
    // chosen one and this tab is on screen.
    if (former.dbId === this._item?.dbId && this.node.activeInScene) {
      // The new piece is chosen because the anvil, once its animation ends, returns to the piece
      // last given to its show method.
      this.choose(item.dbId);
      this._anvil.forge(former, item);
    }
  }
}

function setMaterial(slot: CastSlot, material: number, count: number): void {
  if (material <= 0) {
    slot.showNothing();
    return;
  }
  const { equipment, dropListJson } = StaticData.instance;
  const row = equipment.getItemById(material);
  // The button for getting a material appears if something drops it or if it has a price; an
  // unknown kind offers none.
  const isDropped = (dropListJson.dropItemMap.get(material)?.length ?? 0) > 0;
  const hasSource = row !== null && (isDropped || (row.cost ?? 0) > 0);
  slot.showItem(row, isInStore(material, count), hasSource);
}
