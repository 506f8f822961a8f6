/*
 * Draws the chosen piece with its further attributes, the offer for them and the material a
 * refining costs, and turns taps on the buttons into requests. Choosing a piece in the list leads
 * to show, which keeps it in _item and draws it. The button handlers change nothing themselves:
 * once the model has taken an answer over, EQUIP_REFINE_NET_BACK makes the tab read the same _item
 * again and redraw. A comparison with the state drawn last then decides whether the change is
 * celebrated.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { attributesOf, isRefinable } from '@/rules/refining';
import type { EnchantEffectRow } from '@/static_data/EnchantJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { Anvil } from '../com/Anvil';
import { bannerName } from '../com/names';
import { type WorkshopNote, WorkshopView } from '../com/WorkshopView';
import { RefineAttributes } from './RefineAttributes';

const { GREEN, RED, ORANGE } = ColorConfig;
const EFFECT_TYPE = 1;

/** The smithy's tab that gives equipment further attributes. */
export class EquipmentRefineUI extends WorkshopView {
  override readonly moduleType = HEAD_MODULE_TYPE.EQUIP_REFINE_PANEL;

  private _refineNode = ref(Node, 'nodeRefine');
  private _anvil = ref(Anvil, 'nodeRefine/topBox/anvil');
  private _nameLb = ref(Label, 'nodeRefine/topBox/name/value');
  private _lbLv = ref(Label, 'nodeRefine/topBox/nodeEquipment/lbLv');
  private _lbName = ref(Label, 'nodeRefine/topBox/nodeEquipment/lbName');
  private _costObj = ref(Sprite, 'nodeRefine/topBox/costObj');
  private _costLimitPic = ref(Sprite, 'nodeRefine/topBox/costLimitPic');
  private _attributes = ref(RefineAttributes, 'nodeRefine/bottomBox/attributes');
  private _tip1 = ref(Node, 'nodeRefine/bottomBox/tip1');
  private _btnRefin = ref(Node, 'nodeRefine/bottomBox/btnRefin');
  private _btnKeep = ref(Node, 'nodeRefine/bottomBox/btnKeep');
  private _btnReplace = ref(Node, 'nodeRefine/bottomBox/btnReplace');
  private _costNode = ref(Node, 'nodeRefine/bottomBox/nodeCost');
  private _costName = ref(Label, 'nodeRefine/bottomBox/nodeCost/name');
  private _costLb = ref(Label, 'nodeRefine/bottomBox/nodeCost/lb');

  /**
   * Null while nothing is chosen; each handler that needs a piece returns early then.
   */
  private _item: EquipmentData | null = null;
  /**
   * Effects for the type of the chosen piece, by attribute id.
   */
  private _typeMap: ReadonlyMap<number, EnchantEffectRow> = new Map();
  /** Attributes and offers of the piece on the anvil when it was drawn last. */
  private _drawnState = '';

  override start(): void {
    super.start();
    this.on(EventEnum.EQUIP_REFINE_NET_BACK, this._onRefined);
    // The player's stock of material can change without a refining, so this message redraws the
    // cost alone.
    this.hear(Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_ITEMS, this._showCost);
  }

  // The list

  protected override accepts({ type, needLvl }: EquipmentData): boolean {
    return isRefinable(type, needLvl);
  }

  override noteOf(item: EquipmentData): WorkshopNote {
    const effects = StaticData.instance.enchantJson.enchantMap1.get(item.type);
    // An id without a row in the table yields no name and is filtered out, so a piece may show two
    // names, one, or the hint that it has none.
    const names = [item.attrId1, item.attrId2].map((id) => effects?.get(id)?.name).filter(Boolean);
    return names.length > 0
      ? { text: names.join(' '), color: INK.gain }
      : { text: getText('equip.refine.11'), color: ORANGE };
  }

  // The chosen piece

  protected override show(item: EquipmentData | null): void {
    this._item = item;
    // Without a piece the state stays empty; with one it is set again at the end of
    // _updateRefineNode.
    this._drawnState = '';
    this._refineNode.active = item !== null;
    this._anvil.show(item);
    if (item) {
      this._typeMap = StaticData.instance.enchantJson.enchantMap1.get(item.type) ?? new Map();
      // Other panels hear this event too; the tabs for the rebuilding slot ignore it while they
      // are not visible.
      EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_ITEM_SELECT, { itemData: item });
      this._updateRefineNode(item);
    }
  }

  private _updateRefineNode(item: EquipmentData): void {
    const wearer = Account.get().role.general.getGeneralById(item.generalId);
    this._nameLb.text = bannerName(item);
    this._lbLv.text = `+${item.level}`;
    this._lbName.text = wearer?.name ?? '';
    // A piece that nobody wears has no quality to take a colour from, so 1 stands in and the
    // lookup still finds an ink.
    this._lbName.node.color = QUALITY_INK[wearer?.general_json?.qualityType ?? 1];

    // An open offer has to be decided first: the button for refining and its cost give way to
    // keeping and replacing, and come back when replaceType is 0 again.
    const isOffered = item.replaceType !== 0;
    this._attributes.show(item, this._typeMap);
    this._tip1.active = item.attrType1 === 0;
    this._btnRefin.active = !isOffered;
    this._costNode.active = !isOffered;
    this._btnKeep.active = isOffered;
    this._btnReplace.active = isOffered;
    this._showCost();
    // Set last, so it describes what is now on the screen. _onRefined has to read the former value
    // before it calls this method.
    this._drawnState = stateOf(item);
  }

  private _showCost(): void {
    // The server's message about material can arrive while no piece is chosen.
    if (!this._item) {
      return;
    }
    const { need, have, material } = costOf(this._item);
    const row = StaticData.instance.equipment.getItemById(material);
    const isMet = have >= need;
    this._costName.text = row?.name ?? '';
    this._costLb.text = outOf(have, need);
    this._costLb.node.color = isMet ? GREEN : RED;
    // Both sprites get the same picture, and just one of them is visible: costObj when there is
    // enough, costLimitPic when there is not.
    for (const picture of [this._costObj, this._costLimitPic]) {
      showAsyncImage(picture, picturePath(row?.icon));
    }
    this._costObj.node.active = isMet;
    this._costLimitPic.node.active = !isMet;
  }

  /** The model has taken the answer over: an attribute more, an offer, its end, or another lock. */
  private _onRefined(): void {
    const item = this._item;
    if (!item) {
      return;
    }
    // Has to be read before the redrawing, which overwrites it; otherwise the two states would
    // always be equal and nothing would be struck.
    const former = this._drawnState;
    this._updateRefineNode(item);
    // The notes in the list name the attributes, so they change along with the piece.
    this.redrawList();
    // Moving a lock is not part of the state and passes without a strike. While the tab is hidden,
    // the drawing is brought up to date but nothing is played or announced.
    if (former !== this._drawnState && this.node.activeInScene) {
      this._anvil.strike();
      shine(this._attributes.node);
      EventCenter.instance.emit(EventEnum.EQ_INTENSIFY_ITEM_SELECT, { itemData: item });
    }
  }

  // Buttons

  _onRefineEvent(): void {
    const item = this._item;
    if (!item) {
      return;
    }
    const { have, need } = costOf(item);
    const found = [item.attrType1, item.attrType2].filter((type) => type !== 0).length;
    // Decides between the two requests. With room for two attributes and one found, the piece is
    // enchanted to gain another; with both found, what it has is washed.
    const isFull = found >= attributesOf(item.type);
    if (have < need) {
      warn('equip.refine.9');
    } else if (isFull && found > 1 && item.lockAttr === 0) {
      warn('equip.refine.10');
    } else {
      const { C_2_S_EQUIPMENT_EXTRA_ENCHANTING, C_2_S_EQUIPMENT_EXTRA_WASHING } = Protocol;
      const request = isFull ? C_2_S_EQUIPMENT_EXTRA_WASHING : C_2_S_EQUIPMENT_EXTRA_ENCHANTING;
      // Both requests are answered by the same message, so one call serves for either.
      ask(
        request,
        { eqId: item.dbId, effectType: EFFECT_TYPE },
        Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING,
      );
    }
  }

  _onKeepEvent(): void {
    this._decide(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD);
  }

  _onReplaceEvent(): void {
    this._decide(Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE);
  }

  /**
   * Sends the decision on an offer. Both buttons are passed as locks, because a tap on either one
   * settles the same offer.
   */
  private _decide(
    request:
      | typeof Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD
      | typeof Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE,
  ): void {
    if (this._item) {
      ask(request, { eqId: this._item.dbId }, Protocol.S_2_C_EQUIPMENT_EXTRA_ENCHANTING, {
        locks: [this._btnKeep, this._btnReplace],
      });
    }
  }

  /** A tap on either lock moves it to the other attribute. */
  _onLockEvent(): void {
    if (this._item) {
      const { dbId: eqId, lockAttr } = this._item;
      // 1 becomes 2, while 2 and also 0, where nothing is locked yet, become 1. The lock on the
      // screen moves when the model has the answer.
      const pos = lockAttr === 1 ? 2 : 1;
      ask(
        Protocol.C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK,
        { eqId, pos },
        Protocol.S_2_C_EQUIPMENT_EXTRA_WASHING_LOCK,
      );
    }
  }

  _onHelpEvent(): void {
    if (this._item) {
      UIManager.instance.open(ViewModule.REFINE_ATTRS_HELP_VIEW, this._item.type);
    }
  }

  _onTipHelpEvent(): void {
    UIManager.instance.open(ViewModule.REFINE_TIP_HEALP_VIEW);
  }
}

/** Material for a refining, with the player's amount. */
function costOf({ type }: EquipmentData): { material: number; need: number; have: number } {
  const row = StaticData.instance.enchantJson.dataMap.get(type);
  // A type without a row costs nothing: need is 0, and the check have >= need holds.
  const { itemId1: material = 0, itemNum1: need = 0 } = row ?? {};
  // The player may own none of the material, in which case there is no entry and the amount is 0.
  const stack = Account.get().role.equipment.castItemList.get(material);
  return { material, need, have: stack?.pieces ?? 0 };
}

/**
 * Leaves lockAttr out, so that a moved lock does not count as a change. The commas keep ids apart:
 * 1 and 12 differ from 11 and 2.
 */
const stateOf = ({ attrId1, attrId2, replaceId }: EquipmentData): string =>
  [attrId1, attrId2, replaceId].join();
