/*
 * Keeps the record that the server sends on entering the arena and draws rank, challenges, rivals
 * and countdowns from it. Later answers are merged into that record by `_update`, which redraws
 * the challenges and asks for the server's time; that answer restarts both countdowns. Rivals can
 * be challenged only while challenges are left and no rest is running, which `_openRivals` works
 * out again after each change. Subclasses supply the fighter, the formation window and the call
 * that starts listening.
 */
import { Account } from '@/cache/account/Account';
import { type ArenaConfig, readArenaConfig } from '@/cache/arena/ArenaPrizes';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { Connection, type Values, type ValuesOf } from '@/network/Connection';
import { type AnswerId, type Answers, Protocol, type RequestId } from '@/network/protocol/Protocol';
import type {
  ProtocolAthleticsPlayerId,
  ProtocolAthleticsPlayerInfo,
} from '@/network/protocol/ProtocolAthletics';
import {
  LAST_RANK,
  MAX_CHALLENGE_TIMES,
  maxPurchases,
  priceOfChallenge,
  priceOfRest,
} from '@/rules/arena';
import { INK } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { ArenaEnemyView } from './ArenaEnemyView';
import { ARENA_REQUESTS, type ArenaRequest } from './arenaRequests';
import { tickEachSecond } from './tickEachSecond';

const { MINUTE, DAY } = CommonConfig;
/** Usual number of rivals. */
const MAX_NODE_NUMBER = 3;
/** When the ranks are settled, by the device's clock. */
const SETTLEMENT = { hour: 21, minute: 30 } as const;
/** The key of what waits for the next frame. */
const FRAME_KEY = 'ArenaView';
/**
 * Opacity of the sign of a used challenge; one that is left has 255.
 */
const SPENT = 70;
/** Seconds by which the answer to a challenge may come after new rivals. */
const ANSWER_DELAY = 1;

/**
 * State of the arena: the player's rank, his rivals, the remaining challenges, and the time between
 * them.
 */
export abstract class ArenaStage extends UIView {
  static readonly LAST_RANK = LAST_RANK;

  /** A rival. */
  _enemyPrefab = prefabRef();

  protected _enemies = ref(Node, 'enemy');
  protected _lblMyRank = ref(Label, 'nodeLeft/lblMyRank');
  private _lblRate = ref(Label, 'nodeLeft/lblRate');
  private _lblCountDown = ref(Label, 'nodeLeft/lblCountDown');
  private _restArea = ref(Node, 'count_down');
  private _lblRest = ref(Label, 'count_down/label');
  private _lblChallengeTimes = ref(Label, 'nodeLayout/lblChallengeTimes');
  private _signs = ref(Node, 'nodeLayout/signs');
  private _btnBuy = ref(Node, 'nodeLayout/btnBuyChallengeTimes');

  /** Whether several servers share the arena; the window asks the same one as long as it is open. */
  protected _isCrossAthletics = false;
  /**
   * Null until the arena has been entered. The record is changed in place by later answers and by
   * the end of a rest, so its values are the present ones, not those at entry.
   */
  protected _athleticsData: Answers['S_2_C_ENTER_ATHLETICS'] | null = null;
  private _athleticsConfig: ArenaConfig = { integral: {}, rewards: {} };
  /**
   * Views that show no rival at the moment. Each view made in `onLoad` is either here or in
   * `_rivals`, and `_showRivals` moves them between the two.
   */
  private readonly _enemyPool: ArenaEnemyView[] = [];
  private _rivals: ArenaEnemyView[] = [];
  /** Seconds until the player can challenge again. */
  private _restLeft = 0;
  /** Challenged rival, until the answer has come. */
  private _challenged: ProtocolAthleticsPlayerInfo | null = null;

  /** The player's own; 0 before it is known. */
  get rank(): number {
    return this._athleticsData?.rank ?? 0;
  }

  /** Rewards of the ranks. */
  get configRewards(): ArenaConfig['rewards'] {
    return this._athleticsConfig.rewards;
  }

  /** Largest number of bought challenges in a day. */
  get maxBuyTimes(): number {
    return maxPurchases(Account.get().role.vipLevel);
  }

  override onLoad(): void {
    super.onLoad();
    while (this._enemyPool.length < MAX_NODE_NUMBER) {
      const enemy = instantiate(this._enemyPrefab).getComponent(ArenaEnemyView);
      if (enemy) {
        this._enemyPool.push(enemy);
      }
    }
    this._isCrossAthletics = Account.get().role.arena.isCrossAthletics;
    this._btnBuy.on('click', this._onBuy, this);
    this._restArea.on('click', this._onEndRest, this);
    this._restArea.active = false;
  }

  override onDestroy(): void {
    // A drawing still waiting for its frame would otherwise run on destroyed nodes.
    UpdateManager.instance.unRegisterUpdate(FRAME_KEY);
    // Pooled views have been taken off the tree and would not go with it; those on show hang below
    // the `enemies` node.
    for (const { node } of this._enemyPool) {
      node.destroy();
    }
    super.onDestroy();
  }

  /** Request for the running arena, out of those for both. */
  requestOf<Message>([local, cross]: ArenaRequest<Message>): RequestId<Message> {
    return this._isCrossAthletics ? cross : local;
  }

  protected _send<Message extends object>(
    request: ArenaRequest<Message>,
    ...values: Values<NoInfer<Message>>
  ): void {
    Connection.get().send(this.requestOf(request), ...values);
  }

  /** Sends a request that changes something, and is answered; how things stand in the arena is a refusal. */
  protected _ask<Message extends object>(
    request: ArenaRequest<Message>,
    values: ValuesOf<NoInfer<Message>>,
    answer: AnswerId<object> | readonly AnswerId<object>[],
  ): void {
    const refusal = Protocol.S_2_C_ENTER_ATHLETICS;
    ask(this.requestOf(request), values, answer, { refusal });
  }

  /**
   * For the subclass to call before it enters the arena; without it none of these answers reaches
   * its handler.
   */
  protected _listenToStage(): void {
    this.hear(Protocol.S_2_C_GET_ATHLETICS_CONFIG, this._onConfig);
    this.hear(Protocol.S_2_C_ENTER_ATHLETICS, this._onEnter);
    this.hear(Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER, this._onChangePlayer);
    this.hear(Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME, this._onServerTime);
    this.hear(Protocol.S_2_C_ATHLETICS_CHALLENGE_PLAYER, this._onChallenged);
    this.hear(Protocol.S_2_C_ATHLETICS_BUY_TIMES, this._onBought);
    this.hear(Protocol.S_2_C_ATHLETICS_COOL_DOWN, this._onRestChange);
  }

  // The state of things

  /** Shows the player's fighter for duels. */
  protected abstract _showFighter(): void;

  /** Shows somebody's formation. */
  abstract onOpenArenaGeneralFormation(player: ProtocolAthleticsPlayerId): void;

  /**
   * The config is asked for only after entry, so the rank may already be on show with a rate of 0;
   * drawing it again puts in the real rate.
   */
  private _onConfig({ config }: Answers['S_2_C_GET_ATHLETICS_CONFIG']): void {
    this._athleticsConfig = readArenaConfig(config);
    this._showRank();
  }

  private _onEnter(record: Answers['S_2_C_ENTER_ATHLETICS']): void {
    this._send(ARENA_REQUESTS.config);
    this._athleticsData = record;
    // A new record replaces the whole state, so a challenge from before it is no longer waited
    // for.
    this._challenged = null;
    // The drawing is put off to an update, and unregisters itself first so that it runs once and
    // not on each frame.
    UpdateManager.instance.registerUpdate(FRAME_KEY, () => {
      UpdateManager.instance.unRegisterUpdate(FRAME_KEY);
      this._showTimes();
      this._showRank();
      this._showRivals();
      this._showFighter();
    });
    // `cd_time` is the moment at which the rest ends, not its length, so the server's time is
    // needed to tell how many seconds remain.
    if (record.cd_time > 0) {
      this._send(ARENA_REQUESTS.serverTime);
    }
  }

  protected _showRank(): void {
    if (!this._athleticsData) {
      return;
    }
    const { rank } = this;
    countTo(this._lblMyRank, rank);
    // All ranks beyond LAST_RANK share its entry; without an entry, as before the config has come,
    // the rate is 0.
    const rate = this._athleticsConfig.integral[Math.min(rank, LAST_RANK)] ?? 0;
    this._lblRate.text = getText('athletics.rate', rate);
  }

  /**
   * `challenge_times` counts the used challenges. Without a record none counts as used, so the
   * full number is left.
   */
  private get _left(): number {
    return MAX_CHALLENGE_TIMES - (this._athleticsData?.challenge_times ?? 0);
  }

  private _showTimes(): void {
    const { _left: left } = this;
    this._lblChallengeTimes.text = getText('athletics.left.text6', left, MAX_CHALLENGE_TIMES);
    this._lblChallengeTimes.node.color = left > 0 ? INK.gold : INK.loss;
    this._btnBuy.active = left <= 0;
    // The signs fill from the front: with 2 left, those at index 0 and 1 are bright and the others
    // dimmed.
    for (const [index, sign] of this._signs.children.entries()) {
      sign.opacity = index < left ? 255 : SPENT;
    }
    this._openRivals();
  }

  // Rivals

  private _onChangePlayer({ challangers }: Answers['S_2_C_ATHLETICS_CHANGE_PLAYER']): void {
    const rival = this._challenged;
    if (rival) {
      // The rival is captured here because `_challenged` may be cleared or replaced during the
      // delay, and `_checkRival` compares the two.
      this.scheduleOnce(() => this._checkRival(rival), ANSWER_DELAY);
    }
    if (this._athleticsData) {
      this._athleticsData.challangers = challangers;
      this._showRivals();
    }
  }

  /** New rivals without an answer to the challenge: another challenger was faster, so there is no fight. */
  private _checkRival(rival: ProtocolAthleticsPlayerInfo): void {
    // Compared by identity: if the answer has come in the meantime the field is null, and if
    // another rival has been challenged it holds a different object. Neither case brings a
    // warning.
    if (rival === this._challenged) {
      this._challenged = null;
      warn('athletics.rival.gone', rival.id.acc_name);
    }
  }

  private _showRivals(): void {
    // All views go back to the pool before any is taken out, or there would be too few for the new
    // list.
    for (const enemy of this._rivals) {
      enemy.node.removeFromParent();
      this._enemyPool.push(enemy);
    }
    this._rivals = [];
    const rivals = this._athleticsData?.challangers ?? [];
    for (const [index, rival] of rivals.entries()) {
      // An empty pool gives undefined, so rivals beyond the number of views are not shown.
      const enemy = this._enemyPool.pop();
      if (enemy) {
        this._enemies.addChild(enemy.node);
        enemy.init(this, rival);
        enemy.settle(index, rivals.length);
        this._rivals.push(enemy);
      }
    }
    // The views have just been given new rivals, so whether they can be challenged has to be set
    // again.
    this._openRivals();
  }

  private _openRivals(): void {
    // Needs exactly 0 for `cd_time`: a moment that has passed still blocks until `_startRest`
    // resets it. Without a record the rivals stay closed.
    const isOpen = this._left > 0 && this._athleticsData?.cd_time === 0;
    for (const enemy of this._rivals) {
      enemy.isOpen = isOpen;
    }
  }

  /** Challenges a rival, if the player's level allows it. */
  challenge(rival: ProtocolAthleticsPlayerInfo): boolean {
    if (Account.get().role.level < CommonConfig.ARENA_OPEN_LEVEL) {
      warn('lk.campass.text8', CommonConfig.ARENA_OPEN_LEVEL);
      return false;
    }
    // Set before the request goes out, so that new rivals arriving in place of a result find the
    // challenge still open. False is returned above only when nothing has been sent.
    this._challenged = rival;
    Account.get().role.battle.awaitReport();
    const { S_2_C_ATHLETICS_CHALLENGE_PLAYER, S_2_C_ATHLETICS_CHANGE_PLAYER } = Protocol;
    // Either answer settles the request: the result of the challenge, or a new list of rivals if
    // there was no fight.
    this._ask(ARENA_REQUESTS.challenge, rival.id, [
      S_2_C_ATHLETICS_CHALLENGE_PLAYER,
      S_2_C_ATHLETICS_CHANGE_PLAYER,
    ]);
    return true;
  }

  private _onChallenged({
    challenge_times,
    cd_time,
  }: Answers['S_2_C_ATHLETICS_CHALLENGE_PLAYER']): void {
    // Ends the wait, so a check already scheduled by `_onChangePlayer` finds nothing to warn
    // about.
    this._challenged = null;
    this._update({ challenge_times, cd_time });
  }

  /**
   * Merges the changed fields only. The challenges are redrawn at once, and the server's time is
   * asked for because a new `cd_time` becomes a countdown only in `_onServerTime`.
   */
  private _update(change: Partial<Answers['S_2_C_ENTER_ATHLETICS']>): void {
    if (this._athleticsData) {
      Object.assign(this._athleticsData, change);
      this._showTimes();
      this._send(ARENA_REQUESTS.serverTime);
    }
  }

  // Buying

  private _onBuy(): void {
    const bought = this._athleticsData?.buy_times ?? 0;
    const price = priceOfChallenge(bought);
    // The limit is tested before the gold, so a player who has reached it is told so even if he
    // could not pay either.
    if (bought >= this.maxBuyTimes) {
      warn('athletics.res.text31');
    } else if (Account.get().role.gold < price) {
      warn('athletics.res.text30');
    } else {
      const question = new MessageBoxOption(getText('athletics.res.text33', price, bought));
      question.cost = price;
      question.success = () => {
        // A new day brings new challenges and lower prices.
        if (this._left <= 0 && this._athleticsData?.buy_times === bought) {
          this._ask(ARENA_REQUESTS.buyTimes, {}, Protocol.S_2_C_ATHLETICS_BUY_TIMES);
        }
      };
      MessageBox.Show(question);
    }
  }

  private _onBought({ challenge_times, cd_time }: Answers['S_2_C_ATHLETICS_BUY_TIMES']): void {
    // The answer does not say how many have been bought.
    const buy_times = (this._athleticsData?.buy_times ?? 0) + 1;
    this._update({ challenge_times, cd_time, buy_times });
  }

  // Time

  private _onServerTime({ server_time }: Answers['S_2_C_ATHLETICS_GET_SERVER_TIME']): void {
    const length = untilSettlement(server_time);
    tickEachSecond(this._lblCountDown, (passed) => {
      this._lblCountDown.text = DateTimeUtil.downTime(length - passed);
      // True one second before the length is used up: with a length of 10 that is at 9 passed,
      // when the label shows 1. Returning true ends the ticking.
      const isOver = passed + 1 >= length;
      if (isOver) {
        Connection.get().send(Protocol.C_2_S_ATHLETICS_GET_SERVER_TIME);
      }
      return isOver;
    });
    // With `cd_time` 1000 and a server time of 940, 60 seconds remain. A `cd_time` of 0 gives a
    // negative number, which `_startRest` treats as no rest.
    this._startRest((this._athleticsData?.cd_time ?? 0) - server_time);
  }

  /**
   * Runs for a length of 0 too: the first tick then hides the area, clears the text and opens the
   * rivals.
   */
  private _startRest(seconds: number): void {
    const length = Math.max(0, seconds);
    tickEachSecond(this._lblRest, (passed) => {
      this._restLeft = length - passed;
      this._restArea.active = this._restLeft > 0;
      if (this._restLeft > 0) {
        // Writes one second less than is left, so a rest of 60 starts at 59 and the last text
        // shown is for 0.
        this._lblRest.text = writeRest(this._restLeft - 1);
        return false;
      }
      if (this._athleticsData) {
        // No message announces the end of a rest, so the record is corrected here. This has to
        // precede `_openRivals`, which asks for exactly 0.
        this._athleticsData.cd_time = 0;
      }
      this._lblRest.text = '';
      this._openRivals();
      return true;
    });
  }

  private _onEndRest(): void {
    const price = priceOfRest(this._restLeft);
    const question = new MessageBoxOption(getText('athletics.rest.question', price));
    question.cost = price;
    question.success = () => {
      // The rest may have run out while the question was open; then there is nothing left to pay
      // for.
      if (this._restLeft > 0) {
        this._ask(ARENA_REQUESTS.coolDown, {}, Protocol.S_2_C_ATHLETICS_COOL_DOWN);
      }
    };
    MessageBox.Show(question);
  }

  private _onRestChange({ cd_time }: Answers['S_2_C_ATHLETICS_COOL_DOWN']): void {
    this._update({ cd_time });
  }
}

/** Whole minutes from a moment to the next settlement: the seconds of the moment stay. */
function untilSettlement(moment: number): number {
  const end = new Date(moment * 1000);
  end.setHours(SETTLEMENT.hour, SETTLEMENT.minute);
  // At 21:10:25 the end is 21:30:25, which leaves 1200 seconds. At 21:40:00 the difference is
  // -600, so a day is added to reach tomorrow's settlement; exactly at 21:30 it is 0 and a full
  // day is added.
  const left = Math.round(end.getTime() / 1000) - moment;
  return left > 0 ? left : left + DAY;
}

/**
 * Below a minute only the seconds are written. With 60 seconds to the minute, 75 becomes 1 and 15.
 */
function writeRest(seconds: number): string {
  return seconds < MINUTE
    ? getText('5356', seconds)
    : getText('athletics.rest.minutes', Math.floor(seconds / MINUTE), seconds % MINUTE);
}
