/*
 * Lets the player choose levels for each worn piece and sends one request for each chosen piece.
 * Every row is an `IntensifyChoice` that reports its levels by an event; the view keeps them by
 * item id, adds up the price and colours it. In return each row gets a function that tells how
 * much is left for it beside the other choices. After the requests, the first asked piece whose
 * details arrive closes the view.
 */
import { Account } from '@/cache/account/Account';
import type { Payload } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_ACTION, ITEM_TYPE } from '@/core/enum/ItemEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { cloneNode, Label, Node, ref, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { Cost } from '@/rules/smithy';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { warn } from '@/utils/warn';
import { costOfLevels } from '../com/smithing';
import { IntensifyChoice } from './IntensifyChoice';

const ENOUGH = 0x4a1f0f;
const LACKING = 0xe73f5e;

/** Intensifies several of the pieces that a general wears at once, each by some levels. */
export class GeneralExchangePopView extends UIView {
  private _list = ref(ScrollView, 'panel/list');
  private _template = ref(Node, 'panel/itemNode');
  private _money = ref(Label, 'panel/currency/money/own');
  private _moneyCost = ref(Label, 'panel/currency/money/cost');
  private _jade = ref(Label, 'panel/currency/jade/own');
  private _jadeCost = ref(Label, 'panel/currency/jade/cost');
  private _equipBtn = ref(Node, 'panel/equipBtn');

  private _equipments: ReadonlyMap<number, EquipmentData> = new Map();
  /** Selected levels by item id, in the order of their selection. */
  private readonly _intensifyEquipments = new Map<number, number>();
  /**
   * Total price of the selection as of the last `_updateCurrency`; `_leftFor` and the click rely
   * on it, so every change of the selection must lead there.
   */
  private _cost: Cost = { money: 0, jade: 0 };
  /** Ids of the items in the last request. */
  private _asked: readonly number[] = [];

  /**
   * Must come before `onLoad`, which makes the rows from this map once and does not look at it
   * again.
   */
  override init(worn: ReadonlyMap<number, EquipmentData>): void {
    this._equipments = worn;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_EQUIPMENT_INTENSIFY_COST, this._onChoice);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._updateCurrency);
    this.on(EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT, this._onDetails);
    this._equipBtn.on('click', this._equipClickEvent, this);
    this._updateList();
    // Only the owned amounts are shown here; the price labels are first written on a choice or a
    // change of resources.
    this._showOwned();
  }

  private _updateList(): void {
    for (const item of this._equipments.values()) {
      // Flags get no row in this list.
      if (item.type !== ITEM_TYPE.ITEM_FLAG) {
        const row = cloneNode(this._template);
        row.active = true;
        this._list.content?.addChild(row);
        // The function is called anew at each use, so the row works with the current money and
        // price, not with those at its creation.
        row.getComponent(IntensifyChoice)?.initData(item, (one) => this._leftFor(one));
      }
    }
  }

  // The price

  private _onChoice(choice: Payload<EventEnum.GENERAL_EQUIPMENT_INTENSIFY_COST>): void {
    if (choice.lvl > 0) {
      this._intensifyEquipments.set(choice.db_id, choice.lvl);
    } else {
      // A piece at 0 levels leaves the map, so that an empty map means that nothing is chosen.
      this._intensifyEquipments.delete(choice.db_id);
    }
    this._updateCurrency();
  }

  private _updateCurrency(): void {
    const { equipment, money, orangeJade } = Account.get().role;
    // Summed afresh instead of adjusted, since the levels of the pieces, and with them the prices,
    // may have changed. A piece that is no longer in `equipList` adds nothing.
    this._cost = { money: 0, jade: 0 };
    for (const [dbId, levels] of this._intensifyEquipments) {
      const item = equipment.equipList.get(dbId);
      const cost = item ? costOfLevels(item, levels) : { money: 0, jade: 0 };
      this._cost.money += cost.money;
      this._cost.jade += cost.jade;
    }
    this._showOwned();
    showCost(this._moneyCost, this._cost.money, money);
    showCost(this._jadeCost, this._cost.jade, orangeJade);
  }

  private _showOwned(): void {
    const { money, orangeJade } = Account.get().role;
    this._money.text = inShort(money);
    this._jade.text = inShort(orangeJade);
  }

  /** What the player can spend on a piece once all others are paid. */
  private _leftFor(item: EquipmentData): Cost {
    // The total includes the piece's own price, which is added back because a new choice replaces
    // the old one. With 1000 silver, a total of 600 and 200 of it for this piece, 1000 - 600 + 200
    // = 600 is left.
    const { money, orangeJade } = Account.get().role;
    const own = costOfLevels(item, this._intensifyEquipments.get(item.dbId) ?? 0);
    return {
      money: money - this._cost.money + own.money,
      jade: orangeJade - this._cost.jade + own.jade,
    };
  }

  // Intensifying

  private _equipClickEvent(): void {
    const { money, orangeJade } = Account.get().role;
    // Only the first reason that applies is told; means that exactly equal the price are enough.
    if (this._intensifyEquipments.size === 0) {
      warn('general.equip.tip.10');
    } else if (this._cost.money > money) {
      warn('dialog.intensify.error2');
    } else if (this._cost.jade > orangeJade) {
      warn('superbusiness.orangelack');
    } else {
      this._intensify();
    }
  }

  private _intensify(): void {
    void AudioMgr.instance.playSfx('16-Strengthen1.mp3');
    // Noted before the requests go out, so that `_onDetails` knows the pieces when the answers
    // come.
    this._asked = [...this._intensifyEquipments.keys()];
    for (const [ep_db_id, up_level] of this._intensifyEquipments) {
      const request = { ep_db_id, action_id: EQUIP_ACTION.UPGRADE, is_force: 1, up_level };
      ask(Protocol.C_2_S_EQUIPMENT_ACTION, request, Protocol.S_2_C_EQUIPMENT_ACTION);
    }
  }

  /** The first piece that comes back intensified ends the work; the model hears of the others. */
  private _onDetails({ dbId }: EquipmentData): void {
    // Details of a piece can arrive for other reasons too; until something has been asked the list
    // is empty and they are ignored. Emptying it again keeps further answers from repeating the
    // message.
    if (this._asked.includes(dbId)) {
      this._asked = [];
      inform('general.Reinforced.sucess');
      this.disposeSelf();
    }
  }
}

/** Shows a price in its colour; a price of 0 keeps the former one. */
function showCost(label: Label, cost: number, owned: number): void {
  label.text = `/${inShort(cost)}`;
  if (cost > 0) {
    label.node.color = owned >= cost ? ENOUGH : LACKING;
  }
}
