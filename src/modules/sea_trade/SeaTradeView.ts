/*
 * Shows the player's fleet in port and sends it to sea. Entering the port is a chain: the enter
 * request, its answer, then a request for the player's own data, whose answer resets the timers,
 * the ship and the cargo. An order to sail moves _departure from NONE to LEAVING while the ship's
 * animation runs, then to ASKED once the request is out, and the next own data bring it back to
 * NONE. The cargo itself is kept by CargoView, and this class adds rewards, price and payment to
 * it.
 */
import { Account } from '@/cache/account/Account';
import { countTo } from '@/core/common/countTo';
import { writeText } from '@/core/common/writeText';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { SeaStartRet } from '@/core/enum/SeaTradeEnum';
import {
  instantiate,
  Label,
  Node,
  type PointerInput,
  prefabRef,
  ref,
  Sprite,
  type Toggle,
  ToggleGroup,
  withCommas,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { costsOf, goodsOf, HOLDS, PRICE_OF_WIND, piecesOf } from '@/rules/seaTrade';
import { getCostInfo } from '@/static_data/costInfo';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { CargoView } from './CargoView';
import { CountryFlag } from './CountryFlag';
import { carryAboard } from './carryAboard';
import { TradeShip } from './TradeShip';

/** Number of step toggles. */
const MOST_STEPS = 4;
/** Distance of two holds. */
const HOLD_STEP = 172;
/** The deck above the middle of the waterline. */
const DECK = { x: -40, y: 120 };
/** Seconds after which a server that says nothing is asked how things stand. */
const PATIENCE = 5;

const { SAILED, UNDER_WAY, REFUSED } = SeaStartRet;
/**
 * A result that is not listed here gives undefined, and _onStart then shows no message.
 */
const ANSWERS: Partial<Record<number, string>> = {
  [SAILED]: 'seatrade.new.sailsuc',
  [UNDER_WAY]: 'seatrade.enterinerror2',
  [REFUSED]: 'seatrade.enterinerror1',
};

/** State of the player's order to sail. */
enum Departure {
  NONE,
  /**
   * The ship is still moving out and nothing has been sent. Own data arriving now leave the ship
   * alone, so that its animation can end in _setSail.
   */
  LEAVING,
  /** The server has still to say whether the fleet may. */
  ASKED,
}

/** The port: here the player's fleet is loaded, leaves and comes home. */
export class SeaTradeView extends CargoView {
  _rewardItem = prefabRef();

  protected _setList = ref(Node, 'reward_box/set_list');
  protected _switch = ref(Node, 'left_bg/switch');
  private _rewardBox = ref(Node, 'reward_box');
  private _rewardList = ref(Node, 'reward_box/reward_list');
  private _tgNum = ref(ToggleGroup, 'reward_box/num_box/tg_num');
  private _infoList = ref(Node, 'left_bg/role_info_list');
  private _flag = ref(CountryFlag, 'left_bg/head_bg/flag');
  private _head = ref(Sprite, 'left_bg/head_bg/icon');
  private _role = ref(Label, 'left_bg/role');
  private _goingBoat = ref(TradeShip, 'boat/going_boat');
  private _goingText = ref(Node, 'boat/going_text');
  private _cost = ref(Label);

  private readonly _portId = 0;
  /**
   * Null until the first answer; onGo then skips the check for voyages left.
   */
  private _selfData: Answers['S_2_C_SEA_TRADE_LOAD_SELF_INFO'] | null = null;
  /** Seconds; below 0 the fleet lies in port, or is not protected. */
  private _seaRemainTime = -1;
  private _seaProtectedTime = -1;
  private _departure = Departure.NONE;
  /**
   * Kept from _leave until _setSail, because the request goes out after the animation.
   */
  private _isDownWind = false;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_SEA_TRADE_ENTER_PORT, this._onEnterPort);
    this.hear(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, this._onSelfInfo);
    this.hear(Protocol.S_2_C_SEA_TRADE_START, this._onStart);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showCost);
    this.onStale(this._enterPort);
    this.onComeBack(this._enterPort);
    // Only the first hold decides which toggle is lit: 3 steps light num_3, 7 steps fall back to
    // num_1, and 0 leaves the toggles alone.
    const [steps] = this._goodChoiceNum;
    if (steps > 0) {
      const name = `num_${steps > MOST_STEPS ? 1 : steps}`;
      this._tgNum.toggles.find(({ node }) => node.name === name)?.setSilently(true);
    }
    // With boat and text both hidden, the first own data of a resting fleet make _showFleet moor
    // the ship instead of playing a homecoming.
    this._goingBoat.node.active = false;
    this._goingText.active = false;
  }

  override onEnable(): void {
    super.onEnable();
    this._enterPort();
  }

  /** A fleet that has been told to leave does so, whether the player looks on or not. */
  override onDisable(): void {
    // The order is sent now instead of at the end of the animation.
    if (this._departure === Departure.LEAVING) {
      this._setSail();
    }
  }

  // The state of the fleet

  private readonly _enterPort = (): void => {
    Connection.get().send(Protocol.C_2_S_SEA_TRADE_ENTER_PORT, { portId: this._portId });
  };

  /** Harbour and channel hear the same answers: the one that is seen asks for both. */
  private _onEnterPort({ ret }: Answers['S_2_C_SEA_TRADE_ENTER_PORT']): void {
    if (ret === 0 && this.node.activeInScene) {
      Connection.get().send(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: this._portId });
    }
  }

  private _onSelfInfo(info: Answers['S_2_C_SEA_TRADE_LOAD_SELF_INFO']): void {
    this._selfData = info;
    this._seaRemainTime = info.remainTime;
    this._seaProtectedTime = Math.max(0, info.cdTime);
    // Each answer would otherwise add a second timer, and the seconds would run down twice as
    // fast.
    this.unschedule(this._countDown);
    this.schedule(this._countDown, 1);
    writeText(this._infoList, 'item4/value', info.remainVoyageNums);
    this._showPlayer();
    // Outside LEAVING the answer settles an open order as well: ASKED ends here, whether the reply
    // to the order came or was lost.
    if (this._departure !== Departure.LEAVING) {
      this._departure = Departure.NONE;
      this._showFleet();
    }
    this._mark(0);
    this._readSetting();
    this._showGoods();
  }

  private _showPlayer(): void {
    const { role } = Account.get();
    const { imgType, imgId } = role.master;
    showAsyncImage(this._head, Formula.generalIcon(imgType, imgId) ?? '');
    this._flag.show(role.countryId);
    this._role.text = role.accName;
  }

  /** A fleet that has come home earlier than expected is welcomed as well. */
  private _showFleet(): void {
    // The visible text is the memory of the last state, so it has to be read before it is
    // overwritten. A fleet that was away and has 0 seconds left comes home; one that was not is
    // moored, unless its boat is already visible, since mooring would cut off a homecoming that is
    // still playing.
    const wasAway = this._goingText.active;
    const isAway = this._seaRemainTime > 0;
    this._goingText.active = isAway;
    if (isAway) {
      this._goingBoat.node.active = false;
    } else if (wasAway) {
      this._goingBoat.comeHome();
    } else if (!this._goingBoat.node.active) {
      this._goingBoat.moor();
    }
  }

  /**
   * From 3 the ticks show 2, 1 and 0, and the ship comes home at exactly 0. A resting fleet starts
   * at 0, so its first tick goes to -1 and passes that test by.
   */
  private readonly _countDown = (): void => {
    this._seaRemainTime--;
    this._seaProtectedTime--;
    writeText(this._infoList, 'item2/value', timeText(this._seaRemainTime));
    writeText(this._infoList, 'item3/value', timeText(this._seaProtectedTime));
    if (this._seaRemainTime === 0) {
      this._goingText.active = false;
      this._goingBoat.comeHome();
    }
  };

  // Sailing

  onGo({ currentTarget }: PointerInput): void {
    if (this._departure === Departure.LEAVING) {
      return;
    }
    // During LEAVING a tap is swallowed silently; from here on the player is told why nothing
    // happens.
    if (this._departure === Departure.ASKED || this._seaRemainTime > 0) {
      inform('seatrade.enterinerror2');
    } else if (this._selfData && this._selfData.remainVoyageNums <= 0) {
      warn('seatrade.saliover');
    } else if (currentTarget.name === 'btn_gold_go') {
      const question = new MessageBoxOption(getText('seatrade.costgold', PRICE_OF_WIND));
      question.cost = PRICE_OF_WIND;
      // The answer may come much later, so _leave looks at the departure and the money again.
      question.success = () => this._leave(true);
      MessageBox.Show(question);
    } else {
      this._leave(false);
    }
  }

  /**
   * Warns as a side effect. It weighs the price of the cargo alone; the gold for the wind is
   * handed to the message box as its cost.
   */
  private _checkCanSail(): boolean {
    const canPay = Account.get().role.seaTradeInfo.canPay(this._loads);
    if (!canPay) {
      warn('seatrade.new.resource_not_enough');
    }
    return canPay;
  }

  private _leave(isDownWind: boolean): void {
    if (this._departure !== Departure.NONE || !this._checkCanSail()) {
      return;
    }
    // Set before anything moves, so that a second tap finds the fleet leaving.
    this._departure = Departure.LEAVING;
    this._isDownWind = isDownWind;
    const loaded = this._setNodes.filter((_, hold) => this._rowOf(hold));
    // A node without an icon yields an empty list, which flatMap drops.
    const wares = loaded.flatMap((node) => node.find('icon') ?? []);
    // The deck is turned into a place of the screen before the ship starts, so the goods fly to
    // where it lay at the quay.
    carryAboard(wares, this._goingBoat.node.toWorld(DECK), this._rewardBox);
    this._goingBoat.leave(() => this._setSail());
  }

  /** The ship is out of sight: now the voyage begins, if the server agrees. */
  private _setSail(): void {
    if (this._seaRemainTime > 0) {
      // The assistant was faster.
      this._departure = Departure.NONE;
      this._showFleet();
      return;
    }
    // The cargo is read at this moment, not at the tap. Holds that carry nothing can leave the
    // list empty, and then the ship is put back without a request.
    const goods = goodsOf(this._loads);
    if (goods.length === 0) {
      this._turnBack();
      warn('seatrade.nogoods');
      return;
    }
    this._departure = Departure.ASKED;
    this._goingBoat.node.active = false;
    // The fleet counts as away before the server has agreed; a refusal is undone by _turnBack.
    this._goingText.active = true;
    const isDownWind = Number(this._isDownWind);
    const request = { portId: this._portId, isDownWind, goods };
    Connection.get().send(Protocol.C_2_S_SEA_TRADE_START, request);
    // If no answer comes, the port is entered again and the own data end ASKED. _onStart cancels
    // this by the same function.
    this.scheduleOnce(this._enterPort, PATIENCE);
  }

  private _turnBack(): void {
    this._departure = Departure.NONE;
    this._goingText.active = false;
    this._goingBoat.moor();
  }

  private _onStart({ ret }: Answers['S_2_C_SEA_TRADE_START']): void {
    const answer = ANSWERS[ret];
    if (answer) {
      inform(answer);
    }
    this.unschedule(this._enterPort);
    // The ship is put back only while an order of this screen is open. After SAILED the state
    // stays ASKED until the own data bring the real remaining time.
    if (ret !== SAILED && this._departure === Departure.ASKED) {
      this._turnBack();
    }
    this._enterPort();
  }

  // The cargo

  /** Sets the same amount for every hold. */
  onNumChoose({ node }: Toggle): void {
    const pieces = Number.parseInt(node.find('num')?.getComponent(Label)?.text ?? '', 10);
    // Holds are stored in steps, while the toggle's label shows pieces. The kinds of goods are
    // passed on unchanged.
    const steps = pieces / CommonConfig.SEA_TRADE_GOOD_ADD_STEP;
    this._choose(this._goodChoice, Array(HOLDS).fill(steps));
  }

  protected override _showGoods(): void {
    super._showGoods();
    for (let hold = 0; hold < HOLDS; hold++) {
      this._showReward(hold);
    }
    this._showCost();
  }

  /** Shows the price of the whole cargo, by currency. */
  private _showCost(): void {
    const { _loads: loads } = this;
    // Rounded up, so that a fraction is not hidden: 1200.4 counts as 1201.
    const costs = [...costsOf(loads)].map(
      ([kind, cost]) => getCostInfo(kind, 1).name + withCommas(Math.ceil(cost)),
    );
    this._cost.text =
      costs.length > 0 ? `${getText('seatrade.goods.cost')} ${costs.join(' ')}` : '';
    const canPay = Account.get().role.seaTradeInfo.canPay(loads);
    this._cost.node.color = canPay ? INK.gold : INK.loss;
  }

  /** Rewards of the goods of a hold. */
  private _showReward(hold: number): void {
    const row = this._rowOf(hold);
    // Items are found by their position among the children. This works because _showGoods goes
    // through the holds from 0 upwards, and because the item of an empty hold is hidden, not
    // removed.
    const item = this._rewardList.children[hold] ?? this._addReward(hold);
    item.active = row !== undefined;
    const icon = item.find('icon')?.getComponent(Sprite);
    const num = item.find('num')?.getComponent(Label);
    if (row && icon && num) {
      const info = getCostInfo(row.toType, row.toValue);
      showAsyncImage(icon, info.icon);
      countTo(num, row.toValue * piecesOf(this._goodChoiceNum[hold]));
    }
  }

  private _addReward(hold: number): Node {
    const item = instantiate(this._rewardItem);
    // Centres the row around 0: four holds lie at -258, -86, 86 and 258.
    item.x = (hold - (HOLDS - 1) / 2) * HOLD_STEP;
    this._rewardList.addChild(item);
    return item;
  }
}

const NO_TIME = '--';

/**
 * Zero is still a time; only values below it become dashes.
 */
const timeText = (seconds: number): string =>
  seconds < 0 ? NO_TIME : DateTimeUtil.downTime(seconds, undefined, false);
