/*
 * Shows two generals with their equipment, lets the player pick each from a list and requests a
 * swap. init leaves the first two ids on the lists and start copies them, so init has to run
 * before it. Later selections arrive on a separate channel for each side, change that side's id
 * and redraw. The swap itself is drawn only when its event comes in.
 */
import { Account } from '@/cache/account/Account';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Node, ref, Toggle } from '@/engine';
import type { GeneralHolder } from '@/static_data/GeneralData';
import { warn } from '@/utils/warn';
import { GeneralListPanel } from '../com/GeneralListPanel';
import { GeneralListUI } from '../com/GeneralListUI';
import { WornItems } from './WornItems';

const { GENERAL_EQUIP_EXCHANGE_LEFT, GENERAL_EQUIP_EXCHANGE_RIGHT } = HEAD_MODULE_TYPE;

/** Two generals who can change all that they wear. */
export class GeneralExchangeUI extends UIView {
  private _spMask = ref(Node, 'spMask');
  private _leftList = ref(GeneralListUI, 'panel/listLeft');
  private _rightList = ref(GeneralListUI, 'panel/listRight');
  private _left = ref(WornItems, 'panel/left');
  private _right = ref(WornItems, 'panel/right');
  private _flagToggle = ref(Toggle, 'panel/toggleFlag');

  private _leftId = 0;
  private _rightId = 0;

  /** The general whom the player has just looked at, and the next best. */
  override init(): void {
    const { allGenerals } = Account.get().role.general;
    const chosen = GeneralListPanel.selGeneralId;
    // An unknown id falls back to the first general; without any generals both ids become 0.
    const left = allGenerals.find(({ id }) => id === chosen) ?? allGenerals[0];
    // With a single general both sides show him, and onExchange then refuses the swap.
    const right = allGenerals.find((general) => general !== left) ?? left;
    this._leftList._scrollGeneralId = left?.id ?? 0;
    this._rightList._scrollGeneralId = right?.id ?? 0;
  }

  override start(): void {
    super.start();
    this._spMask.on('touch-end', this.disposeSelf, this);
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onLeft, GENERAL_EQUIP_EXCHANGE_LEFT);
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onRight, GENERAL_EQUIP_EXCHANGE_RIGHT);
    this.on(EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA, this._onExchanged);
    this.on(EventEnum.EQUIP_LOAD_FINISHED, this._show);
    this._leftId = this._leftList._scrollGeneralId;
    this._rightId = this._rightList._scrollGeneralId;
    this._show();
  }

  onExchange(): void {
    const { equipment } = Account.get().role;
    const [left, right] = [this._leftId, this._rightId];
    if (left === right) {
      warn('equip.exchange.same');
      return;
    }
    // One bare general is fine, since the other's items can still move. Only when neither wears
    // anything is the request held back.
    const worn = [left, right].some((id) => equipment.getEquipsByGeneralID(id)?.size);
    if (!worn) {
      warn('general.equip.tip.7');
      return;
    }
    // The toggle goes along as 1 or 0.
    equipment.exchangeEquipments(left, right, this._flagToggle.isChecked ? 1 : 0);
  }

  private _onLeft({ select_node }: { select_node: GeneralHolder }): void {
    this._leftId = select_node.general_data?.id ?? 0;
    this._show();
  }

  private _onRight({ select_node }: { select_node: GeneralHolder }): void {
    this._rightId = select_node.general_data?.id ?? 0;
    this._show();
  }

  /**
   * A side whose general is not found keeps what it showed before.
   */
  private _show(): void {
    const { general } = Account.get().role;
    const [left, right] = [this._leftId, this._rightId].map((id) => general.getGeneralById(id));
    if (left) {
      this._left.show(left);
    }
    if (right) {
      this._right.show(right);
    }
  }

  private _onExchanged(): void {
    this._show();
    pop(this._left.node, '23-With');
    pop(this._right.node, '');
  }
}
