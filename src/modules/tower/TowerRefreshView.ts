/*
 * Collects the rewards of the passed floors once more, for nothing or for gold. init must hand
 * over the floor, the rushes left and the entrance before start fills the list, the totals and the
 * buttons. A tap on a button reaches _onGet, which sends the request at once or after a question
 * about the price. The answer comes to _onRushed, which disables the buttons, replaces the
 * expected totals by what was won and may offer the climb through the entrance.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { countGoods } from '@/core/common/countGoods';
import { pop } from '@/core/common/pop';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { GOLD_PAY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Button, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { priceOfRush, RUSHES, rewardsBelow } from '@/rules/tower';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { addReward } from './addReward';
import { FloorItem } from './FloorItem';
import type { TowerBoxView } from './TowerBoxView';

const GOLD = 0xffcc00;
/** The buttons in the order of their requests' types. */
const BUTTONS = ['btn_get', 'btn_get10', 'btn_get20'] as const;

/** The player's men rush through all floors that he has passed: once a day for nothing, and for gold more often. */
export class TowerRefreshView extends UIView {
  _floorItem = prefabRef();

  private _panel = ref(Node, 'panel');
  private _list = ref(ReuseScrollCtl, 'panel/floors');
  private _floorTitle = ref(Label, 'panel/floor_title');
  private _floorRewards = ref(Node, 'panel/floor_rewards');
  private _totalsTitle = ref(Label, 'panel/totals_title/label');
  private _totals = ref(Node, 'panel/totals');
  private _cell = ref(Node, 'panel/cell');
  private _gold = ref(Label, 'panel/lb_gold');
  private _climb = ref(Node, 'panel/btn_climb');

  private _floor = 0;
  /**
   * Rushes still open; at 0 the buttons cannot be pressed.
   */
  private _left = 0;
  private _entrance: TowerBoxView | null = null;

  override init(floor: number, left: number, entrance: TowerBoxView): void {
    this._floor = floor;
    this._left = left;
    this._entrance = entrance;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_AUTORUSH_TOWER_EXCHANGE, this._onRushed);
    // The tapped item carries the number of its floor as the name of its node.
    this.on(EventEnum.TOWER_FLOOR_ITEM_CLICK, ({ node }) => this._showFloor(Number(node.name)));
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showGold);
    // Whether the rush went, the entrance learns.
    this.on(EventEnum.RELOGIN_SUCCESS, this.disposeSelf);
    this._showGold();
    this._showFloors();
    // The view opens with the floor just below the player's own.
    this._showFloor(this._floor - 1);
    this._showTotals();
    this._showButtons();
  }

  private _showGold(): void {
    countGoods(this._gold, REWARD_GOODS_TYPE.GOLD, Account.get().role.gold);
  }

  // The floors

  private _showFloors(): void {
    // With _floor 8 this gives seven entries, 6 down to 0, the highest first; with _floor 1 the
    // list is empty.
    const passed = Array.from({ length: this._floor - 1 }, (_, index) => this._floor - 2 - index);
    const rows = new ScrollReuseData(passed, (node, index) => {
      node.getComponent(FloorItem)?.initItem(Number(index));
    });
    rows.subItem = instantiate(this._floorItem);
    this._list.createScroll(rows);
  }

  private _showFloor(floor: number): void {
    const row = StaticData.instance.towerConfig.getItemById(floor);
    // Cleared before the row is checked: a floor without a row shows no rewards, while the title
    // keeps its former text.
    this._floorRewards.destroyChildren();
    if (row) {
      this._floorTitle.text = `${getText('tower.total.reward.label1', floor)}  ${row.name}`;
      for (const { costType, value } of row.Reward) {
        addReward(this._floorRewards, this._cell, costType, value);
      }
    }
  }

  private _showTotals(): void {
    const floors = Object.values(StaticData.instance.towerConfig.json);
    const level = Account.get().role.mainCity.getBuildLevelById(BuildEnum.TRIALS_TOWER);
    // The sums depend on the player's floor and on the level of his tower building; a kind of
    // reward that comes to 0 gets no cell.
    for (const [costType, total] of rewardsBelow(floors, this._floor, level)) {
      if (total > 0) {
        addReward(this._totals, this._cell, costType, total);
      }
    }
  }

  // Rushing

  private _priceOf(type: number): number {
    const { types } = StaticData.instance;
    return priceOfRush(type, types.getGoldPayValByType(GOLD_PAY_TYPE.FORCE_TOWER));
  }

  private _showButtons(): void {
    // The index is the type of the request, so btn_get is 0, btn_get10 is 1 and btn_get20 is 2. It
    // also picks the number of times from RUSHES and the price, so the three orders must agree.
    for (const [type, name] of BUTTONS.entries()) {
      const node = this._panel.find(name);
      const button = node?.getComponent(Button);
      if (node && button) {
        button.interactable = this._left > 0;
        writeText(node, 'label', getText('tower.rush.times', RUSHES[type] ?? 1));
        // A price of 0 is falsy and gives way to the words for a free rush.
        writeText(node, 'price', this._priceOf(type) || getText('tower.rush.free'));
      }
    }
  }

  _onGet(_event: unknown, text: string): void {
    // The button hands over its type as text, while prices and RUSHES need a number.
    const type = Number(text);
    const cost = this._priceOf(type);
    // Nothing is to be paid, so nothing is asked.
    if (cost === 0) {
      rush(type);
      return;
    }
    const price = StringUtil.rich(cost, GOLD);
    const question = StringUtil.format(getText('tower.rush.ask'), price, RUSHES[type] ?? 1);
    const option = new MessageBoxOption(question);
    option.cost = cost;
    // For a paid rush the request leaves only through this callback of the box.
    option.success = () => rush(type);
    MessageBox.Show(option);
  }

  private _onRushed({ layReward }: Answers['S_2_C_AUTORUSH_TOWER_EXCHANGE']): void {
    // An empty list of rewards counts as a refusal: the buttons and the expected totals stay as
    // they are.
    if (layReward.length === 0) {
      warn('tower.rush.refused');
      return;
    }
    // One successful rush of whichever type ends them all, so the buttons are drawn again as
    // disabled.
    this._left = 0;
    this._showButtons();
    EventCenter.instance.emit(EventEnum.TOWER_DISABLE_REFRESH_BTN);
    this._totalsTitle.text = getText('tower.rush.done');
    // addReward only appends, so the expected totals have to go before the real ones come.
    this._totals.destroyChildren();
    for (const { costType, value } of layReward) {
      // The start value 0 lets the numbers run up to what was won, which the expected totals do
      // not ask for.
      addReward(this._totals, this._cell, costType, value, 0);
    }
    pop(this._totals, '5-Collect');
    // Without an entrance there is nothing to climb from, and the button stays hidden.
    this._climb.active = this._entrance?.isClimbable ?? false;
  }

  _onClimb(): void {
    this.disposeSelf();
    // The entrance may have been destroyed while this view was open.
    if (this._entrance?.isValid) {
      this._entrance._okBtnCallBack();
    }
  }
}

/**
 * Only sends the request; the rewards are handled by _onRushed, which listens for the same answer.
 */
function rush(type: number): void {
  ask(Protocol.C_2_S_AUTORUSH_TOWER_EXCHANGE, { type }, Protocol.S_2_C_AUTORUSH_TOWER_EXCHANGE);
}
