import { Account } from '@/cache/account/Account';
import {
  AncientBattleType,
  AncientCity,
  AncientMode,
  AncientRewardType,
} from '@/cache/ancient_city/AncientCity';
import {
  type AncientCityOneKeyConfig,
  BuyStrategy,
  SilkStrategy,
} from '@/cache/ancient_city/AncientCityOneKeyConfig';
import { goldGoods, jadeGoods } from '@/cache/ancient_city/merchantGoods';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, clock, Label, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import { LAST_FLOOR, PRICE_OF_REPAIR, priceOfGoods } from '@/rules/ancientCity';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { DefeatChoice } from './DefeatChoice';
import { StoryView } from './StoryView';

const { EXPLORE_SECRETS_BIG_RATE_COST: LARGE, EXPLORE_SECRETS_SMALL_RATE_COST: SMALL } =
  CommonConfig;
/** Multiplier from which the final reward is accepted. */
const ENOUGH = 5;
/** Seconds after which something else is tried with a silent server. */
const ANSWER_TIMEOUT = 6;

/**
 * Explores a city several times without a tap of the player, by his settings. Each step is asked for once the one
 * before has been seen; the next exploration begins when the day's data have come anew.
 */
export class AncientCityOneKeyRewardView extends StoryView {
  private _cityName = ref(Label, 'city_name');
  private _exploreNum = ref(Label, 'explore_num');
  private _stopSweep = ref(Button, 'stop_sweep');
  private _takeReward = ref(Button, 'take_reward');
  private _defeat = ref(DefeatChoice, 'defeat');

  private _config!: AncientCityOneKeyConfig;
  private _doneTimes = 0;
  private _stopExplore = false;
  private _state: 'resting' | 'buying' | 'exploring' | 'ended' = 'resting';
  /** Expected final reward after its request; after a lost link it may have been given already. */
  private _awaited: readonly AncientCityReward[] | null = null;
  /** A multiplier is paid in the present exploration, whether or not the answer has come. */
  private _hasDrawn = false;
  /** The floor whose troop has beaten the player: another attack costs gold, which only he can spend. */
  private _lostOn = 0;
  /** Floor whose troop has been attacked without gold. */
  private _foughtOn = 0;
  private _isBeforeTroop = false;
  /** How often something has been tried since the server fell silent. */
  private _tries = 0;

  protected get _title(): string {
    return 'dialog.ancientCity.text97';
  }

  override init(config: AncientCityOneKeyConfig): void {
    this._config = config;
  }

  override onLoad(): void {
    super.onLoad();
    this._bgItem.hideClose();
    this._takeReward.node.active = false;
    this._defeat.hide();
  }

  override start(): void {
    super.start();
    this.refreshTitle();
    this.tryExplore();
  }

  override onDestroy(): void {
    super.onDestroy();
    // The main screen shows later events of the exploration.
    AncientCity.instance.mode = AncientMode.NORMAL;
  }

  protected override _regist(): void {
    super._regist();
    this.on(EventEnum.ON_ANCIENT_BUY_TIMES, this.tryExplore);
    this.on(EventEnum.ON_ANCIENT_CHANGE_REWARD, this.onChangeReward);
    this.on(EventEnum.ON_ANCIENT_ENTER, this.onReset);
    this.on(EventEnum.ON_ANCIENT_RESET, this._onOutside);
    this.on(EventEnum.ON_ANCIENT_REPAIR, this._onRepair);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onBattleFailed);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
  }

  refreshTitle(): void {
    const { ancientCity } = StaticData.instance;
    this._cityName.text = ancientCity.getItemById(AncientCity.instance.curCityId)?.name ?? '';
    this._exploreNum.text = getText('ancientCity.oneKey.done', this._doneTimes, this._config.times);
  }

  onStop(): void {
    this._stopExplore = true;
    this._stopSweep.interactable = false;
  }

  onTakeReward(): void {
    this.disposeSelf();
  }

  private _may(strategy: BuyStrategy): boolean {
    return this._config.getBuyStrategy(strategy);
  }

  private get _gold(): number {
    return Account.get().role.gold;
  }

  // Series of explorations

  tryExplore(): void {
    if (this._state === 'exploring' || this._state === 'ended') {
      return;
    }
    this._state = 'resting';
    if (this._stopExplore) {
      warn('dialog.ancientCity.text122');
      this._end();
    } else if (this._doneTimes >= this._config.times) {
      this._end();
    } else if (this.exploreTimesCheck()) {
      this.startExplore();
    }
  }

  exploreTimesCheck(): boolean {
    const { leftTimes, leftBuyTimes, buyTimesCost, msg } = AncientCity.instance;
    if (leftTimes > 0) {
      return true;
    }
    if (leftBuyTimes > 0 && this._may(BuyStrategy.BUY_TIMES) && this._gold >= buyTimesCost) {
      this._state = 'buying';
      msg.buyTimesReq();
    } else {
      warn('dialog.ancientCity.text124');
      this._end();
    }
    return false;
  }

  startExplore(): void {
    const { instance: city } = AncientCity;
    this._state = 'exploring';
    this._awaited = null;
    this._hasDrawn = false;
    this._lostOn = 0;
    this._foughtOn = 0;
    city.mode = AncientMode.ONKEY;
    const begin = getText('ancientCity.log.begin', this._doneTimes + 1);
    this._tell((line) => line.init(begin));
    city.msg.enterSceneReq(city.curCityId, 1);
  }

  /** The main screen has asked for the day's data, as it does after each exploration. */
  onReset(): void {
    if (this._state === 'resting') {
      this._goOn(() => this.tryExplore());
    }
  }

  /** The player is out of the city. Unless he has just been given his final reward, something went wrong. */
  private _onOutside(): void {
    if (this._state !== 'exploring') {
      return;
    }
    if (this._awaited) {
      this._finish(this._awaited);
    } else {
      this._keepRewards(null);
      this._breakOff();
    }
  }

  private _finish(given: readonly AncientCityReward[]): void {
    this._state = 'resting';
    this._doneTimes++;
    this.refreshTitle();
    this._keepRewards(given);
    this._tell(
      (line) => line.initGain('ancientCity.log.final', given),
      () => this._scene.glow(),
    );
  }

  private _breakOff(): void {
    warn('ancientCity.oneKey.broken');
    this._end();
  }

  private _end(): void {
    this._state = 'ended';
    this._goOn(null);
    this._defeat.hide();
    this._stopSweep.node.active = false;
    this._takeReward.node.active = true;
  }

  // The link

  /** The server says where the player is, and repeats what has not been decided. */
  private _onRelogin(): void {
    if (this._state === 'ended') {
      return;
    }
    this._defeat.hide();
    this._goOn(null);
    if (AncientCity.instance.sceneData) {
      this._moveOn();
    } else {
      // The main screen asks for the day's data.
      this._state = 'resting';
    }
  }

  override update(seconds: number): void {
    super.update(seconds);
    const isServersTurn = this._state !== 'ended' && !this._defeat.node.active;
    if (!isServersTurn || !Connection.get().connected) {
      this._silentSince = clock.awake;
    }
    const tries = Math.floor(this._silence / ANSWER_TIMEOUT);
    if (tries > this._tries) {
      [this._askAgain, this._fightUnseen, this._giveUp][tries - 1].call(this);
    }
    this._tries = tries;
  }

  private _askAgain(): void {
    const { msg, sceneData } = AncientCity.instance;
    if (sceneData) {
      msg.moveReq();
    } else if (this._state === 'resting') {
      msg.enterReq();
    }
  }

  /** Fights a troop that was met while the link was lost; not every server tells of it again. */
  private _fightUnseen(): void {
    if (!AncientCity.instance.sceneData) {
      return;
    }
    if (this._foughtOn === this._floor) {
      this._offerChoice();
    } else {
      this._attack();
    }
  }

  private _giveUp(): void {
    const { msg, sceneData } = AncientCity.instance;
    if (sceneData) {
      // Either brings home what has been found, by the server.
      msg.escapeReq();
      msg.enterReq();
    }
    this._breakOff();
  }

  // Series of floors

  /** News may still come after the end of the run. */
  protected override _goOn(request: (() => void) | null): void {
    super._goOn(this._state === 'ended' ? null : request);
  }

  private _attack(): void {
    this._foughtOn = this._floor;
    AncientCity.instance.msg.attackNpcReq();
  }

  private _moveOn(): void {
    this._goOn(() => AncientCity.instance.msg.moveReq());
  }

  override enterScene(): void {
    super.enterScene();
    this._moveOn();
  }

  override onTuresure(): void {
    super.onTuresure();
    this._moveOn();
  }

  override meetNpc(): void {
    super.meetNpc();
    this._isBeforeTroop = true;
    if (this._lostOn === this._floor) {
      this._offerChoice();
    } else {
      this._goOn(() => this._attack());
    }
  }

  override onBattleRes(result: Answers['S_2_C_ANCIENT_CITY_BATTLE_RES']): void {
    super.onBattleRes(result);
    if (result.battle_type === AncientBattleType.PLAYER) {
      this._moveOn();
    } else if (result.res === 0) {
      this._lostOn = this._floor;
      this._offerChoice();
    }
  }

  private _offerChoice(): void {
    this._goOn(() => this._defeat.show());
  }

  /**
   * Continues after a fight that could not start: it skips another player, and leaves before a
   * troop.
   */
  private _onBattleFailed(): void {
    if (this._state !== 'exploring') {
      return;
    }
    if (this._lostOn === this._floor) {
      this._offerChoice();
    } else if (this._isBeforeTroop) {
      this._tell((line) => line.init(getText('ancientCity.log.noArmy')));
      this._goOn(() => AncientCity.instance.msg.escapeReq());
    } else {
      this._moveOn();
    }
  }

  override meetPlayer(): void {
    super.meetPlayer();
    this._isBeforeTroop = false;
    const { msg } = AncientCity.instance;
    if (this._may(BuyStrategy.AGREE_CHALLENGE)) {
      this._goOn(() => msg.challengeReq(1));
    } else {
      this._tell((line) => line.initPlayer(false, false));
      this._goOn(() => {
        msg.challengeReq(0);
        msg.moveReq();
      });
    }
  }

  // Merchants

  override meetMerchant(): void {
    const goods = AncientCity.instance.leftOf(jadeGoods());
    const isBuying = this._may(BuyStrategy.BUY_JADE_MERCHANT) && goods.length > 0;
    if (isBuying) {
      this._buyForJade(goods);
    }
    this._tellMerchant(isBuying);
    this._moveOn();
  }

  private _buyForJade(goods: ReturnType<AncientCity['leftOf']>): void {
    let jade = Account.get().role.jade.orangeJade;
    for (const { row, count } of goods) {
      jade -= priceOfGoods(row, count);
      if (jade < 0) {
        warn('etched.zhuzao.text12');
        return;
      }
      AncientCity.instance.msg.exchangeReq(row.ident, count);
    }
  }

  override meetGoldMerchant(): void {
    const goods = AncientCity.instance.leftOf(goldGoods());
    const price = goods.reduce((total, { row, count }) => total + priceOfGoods(row, count), 0);
    const isWanted = this._may(BuyStrategy.BUY_GOLD_MERCHANT) && goods.length > 0;
    const isBuying = isWanted && this._gold >= price;
    if (isBuying) {
      AncientCity.instance.msg.goldBuyAllReq();
    } else if (isWanted) {
      warn('seatrade.nogold');
    }
    this._tellGoldMerchant(isBuying);
    this._moveOn();
  }

  // Rewards

  onReward(): void {
    const { reward_type: type, rewards = [] } = AncientCity.instance.rewards ?? {};
    const { CUR, FINAL, ESCAPE, FIND } = AncientRewardType;
    if (type === CUR) {
      this._lostOn = 0;
      this._tellSpoils();
      this._leaveFloor();
    } else if (type === FINAL) {
      this._finish(rewards);
    } else if (type === ESCAPE || type === FIND) {
      this._keepRewards(rewards);
      this._tell((line) => line.initGain('ancientCity.log.escape', rewards));
    }
  }

  private _leaveFloor(): void {
    if (this._floor < LAST_FLOOR) {
      this._moveOn();
    } else if (AncientCity.instance.secretRoom?.exists) {
      this._decideOnRoom();
    } else {
      this._goOn(() => this.getReward());
    }
  }

  private _decideOnRoom(): void {
    const isWanted = this._may(BuyStrategy.ENTER_SECRET);
    const isEntering = isWanted && this._gold >= PRICE_OF_REPAIR;
    if (isWanted && !isEntering) {
      warn('seatrade.nogold');
    }
    this._tell((line) => line.initEnter(isEntering));
    this._goOn(() => (isEntering ? AncientCity.instance.msg.repairReq() : this.getReward()));
  }

  private _onRepair(): void {
    const { curCityId, msg } = AncientCity.instance;
    this._goOn(() => msg.enterSceneReq(curCityId, this._floor + 1));
  }

  getReward(): void {
    const { silk } = this._config;
    // After a lost link the draws before it still count.
    const { rate } = AncientCity.instance;
    const isDrawn = silk === SilkStrategy.ALWAYS ? rate >= ENOUGH : this._hasDrawn;
    if (silk === SilkStrategy.NEVER || isDrawn) {
      this._take();
    } else if (this._gold < this._drawPrice) {
      warn('seatrade.nogold');
      this._take();
    } else {
      this._draw();
    }
  }

  onChangeReward(): void {
    const { rate } = AncientCity.instance;
    this._then(() => {
      this._scene.showRate(rate);
      this.refreshReward();
    });
    const { silk } = this._config;
    if (silk === SilkStrategy.ALWAYS && rate < ENOUGH && this._gold >= this._drawPrice) {
      this._goOn(() => this._draw());
    } else if (silk !== SilkStrategy.NEVER) {
      this._goOn(() => this._take());
    }
  }

  private get _drawPrice(): number {
    return this._config.silk === SilkStrategy.ONCE20 ? SMALL : LARGE;
  }

  private _draw(): void {
    this._hasDrawn = true;
    AncientCity.instance.msg.changeReq(Number(this._config.silk === SilkStrategy.ONCE20));
  }

  private _take(): void {
    const { found, rate, msg } = AncientCity.instance;
    this._awaited = found.map((reward) => ({ ...reward, value: reward.value * (rate || 1) }));
    msg.getRewardReq(0);
  }
}
