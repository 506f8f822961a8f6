/*
 * Runs the screen on which the player attacks the world boss. init builds the panels, starts
 * listening and then asks the server; the answers fill the fields, from which labels, red point
 * and wounds are drawn. An attack goes out through ask, and its answer starts the ride of the
 * lords and then the battle. News about the damage is held back by tellAfter until that battle is
 * over, and _seenHurt remembers what was shown last, so that the difference can be played as one
 * blow.
 */
import { Account } from '@/cache/account/Account';
import { Battle } from '@/cache/Battle';
import { ask } from '@/core/common/ask';
import { coverWindow } from '@/core/common/coverWindow';
import { pop } from '@/core/common/pop';
import { showModule } from '@/core/common/showModule';
import { UIView } from '@/core/common/UIView';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Node, prefabRef, RichText, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { BUY_TIME_COSTS, BUY_TIME_LIMIT_NUM, isBeyond } from '@/rules/worldBoss';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { BossMovie } from './BossMovie';
import { DemonStage } from './DemonStage';
import { LordsCharge } from './LordsCharge';
import { type LordStrike, WorldBossRankView } from './WorldBossRankView';

const OPEN = 1;
/** Seconds from one strike of the others to the next, and from one saying of the demon to another. */
const BETWEEN_STRIKES = 0.7;
const TALK_INTERVAL = 9;

/** The demon at whom the whole server strikes. */
export class WorldBossView extends UIView {
  _rankUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _movie = ref(BossMovie, 'mvNode');
  private _stage = ref(DemonStage, 'mvNode/boss');
  private _lords = ref(LordsCharge, 'mvNode/lords');
  private _labelBox = ref(Node, 'mvNode/boss/labelBox');
  private _bossName = ref(Label, 'mvNode/boss/labelBox/name');
  private _bossLv = ref(Label, 'mvNode/boss/labelBox/lv');
  private _skillText = ref(RichText, 'bottom_center/skill_text');
  private _timeLb = ref(Label, 'bottom_right/time_lb');
  private _halo = ref(Node, 'bottom_right/halo');
  private _autoButton = ref(Node, 'bottom_right/btn_auto');
  private _rewardRedPoint = ref(Node, 'bottom_left/reward_redpoint');
  private _rewardButton = ref(Node, 'bottom_left/btn_reward');
  private _rank: WorldBossRankView | null = null;

  private _leftFightTime = 0;
  private _worldBossState = 0;
  /**
   * Attacks bought so far, which is also the index of the next price in BUY_TIME_COSTS.
   */
  private _bugTimes = 0;
  private _myHurt = 0;
  /**
   * Replaced on a change instead of being altered, because the reward window is given this same
   * array.
   */
  private _myGotReward: readonly number[] = [];
  private _bossId = 0;
  private _bossLevel = 0;
  /** The number of today's automatic attacks. */
  private _sweepTime = 0;
  /** The damage whose wounds the player has seen; none before he has been told of any. */
  private _seenHurt: number | null = null;
  /**
   * Set by a refused attack and cleared by the next daily info, which then explains the refusal
   * once.
   */
  private _isRefused = false;

  /**
   * The listeners are added before the requests go out, so that no answer can be missed. _initUI
   * comes before both because it hides the parts that the answers later reveal.
   */
  override init(leftFightTime: number, worldBossState: number): void {
    this._initUI();
    this._onEmitEvent();
    this._onClickEvent();
    this._ask();
    this._worldBossState = worldBossState;
    this._showLeft(leftFightTime);
  }

  override onLoad(): void {
    super.onLoad();
    UIManager.instance.checkDoMainCityShow(false);
  }

  /** A window over it has shown the city again. */
  override onRestart(): void {
    UIManager.instance.checkDoMainCityShow(false);
  }

  override onDestroy(): void {
    super.onDestroy();
    UIManager.instance.checkDoMainCityShow(true);
  }

  private _initUI(): void {
    coverWindow(this._bg);
    this._labelBox.active = false;
    this._rewardRedPoint.active = false;
    this._autoButton.active = false;
    this._movie.onBossAttack = (clip) => this._stage.strike(clip);
    this._movie.initMovies();
    this.schedule(() => this._stage.talk(), TALK_INTERVAL);
    const panel = instantiate(this._rankUI);
    this._rank = panel.getComponent(WorldBossRankView);
    if (this._rank) {
      this._rank.onStrikes = (strikes) => this._showStrikes(strikes);
    }
    this.node.addChild(panel);
  }

  private _onEmitEvent(): void {
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, this._onPlayerInfoEvent);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, this._onBossInfoEvent);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE, this._onBattleEvent);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, this._onBuyTimeEvent);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, this._onSweepAttackEvent);
    this.hear(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, this._onS2cDrawAchieveReward);
    this.hear(Protocol.S_2_C_SHOW_DAILY_INFO, this._onDailyInfo);
  }

  private _onClickEvent(): void {
    const buttons = {
      'top_left/btn_exit': this._onCloseEvent,
      'top_center/btn_desc': this._onDescEvent,
      'bottom_left/btn_general': this._onGeneralEvent,
      'bottom_left/btn_save': this._onSaveEvent,
      'bottom_left/btn_reward': this._onRewardEvent,
      'bottom_right/btn_fight': this._onFightEvent,
      'bottom_right/btn_add': this._onAddTimeEvent,
      'bottom_left/btn_majesty': this._onMajestyEvent,
      'bottom_right/btn_auto': this._onAutoEvent,
    };
    for (const [path, handler] of Object.entries(buttons)) {
      this.node.find(path)?.on('click', handler, this);
    }
  }

  // Present state

  private _onPlayerInfoEvent(info: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO']): void {
    this._myHurt = info.hurt;
    this._myGotReward = info.reward_ident;
    this._bugTimes = info.buy_times;
    this._sweepTime = info.auto_attack;
    // Automatic fights are possible after the first watched one.
    this._autoButton.active = info.max_hurt > 0;
    this._checkAchievementRedPoint();
    // Put off, since the boss info may come right behind with another demon, against whose level
    // the damage has to be measured.
    this.soon(this._tellHurt);
  }

  private _onBossInfoEvent({ id, level }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_INFO']): void {
    const row = StaticData.instance.worldBoss.getItemById(id);
    if (this._bossId !== id) {
      // A new demon has no wounds from the player.
      this._bossId = id;
      // With null, _showHurt takes the difference as 0 and calls bear, so damage from before is
      // not played as a blow.
      this._seenHurt = null;
      this._stage.show(row);
    }
    this._bossLevel = level;
    this._labelBox.active = true;
    this._bossName.text = row?.name ?? '';
    this._bossLv.text = `  Lv.${level}`;
    this._skillText.text = row?.desc ?? '';
    this._checkAchievementRedPoint();
    this.soon(this._tellHurt);
  }

  /** Attacks may have been made elsewhere. If one has just been refused, the player learns why. */
  private _onDailyInfo(info: Answers['S_2_C_SHOW_DAILY_INFO']): void {
    this._showLeft(info.world_boss_hit_left_time);
    if (this._isRefused) {
      // Cleared before anything is said, so the same info without a fresh refusal stays silent. A
      // closed hunt is named before used-up attacks if both apply.
      this._isRefused = false;
      if (info.world_boss_state !== OPEN) {
        warn('world.boss.battle.text10');
      } else if (info.world_boss_hit_left_time <= 0) {
        warn('world.boss.battle.text64');
      }
    }
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD);
    this.watch(Protocol.C_2_S_SHOW_DAILY_INFO);
  }

  private _onRefused(): void {
    // The refusal may arrive after the window was closed. It carries no reason, so the daily info
    // is asked for and _onDailyInfo works it out.
    if (this.isValid) {
      this._isRefused = true;
      this.watch(Protocol.C_2_S_SHOW_DAILY_INFO);
    }
  }

  private _showLeft(count: number): void {
    this._leftFightTime = count;
    this._timeLb.text = count;
    this._halo.active = count > 0;
  }

  // Damage

  private get _achievements() {
    return StaticData.instance.worldBossAchieveReward.achieveRewards;
  }

  private _checkAchievementRedPoint(): void {
    const wasActive = this._rewardRedPoint.active;
    this._rewardRedPoint.active = this._achievements.some(
      ({ ident, value }) =>
        isBeyond(this._myHurt, this._bossLevel, value) && !this._myGotReward.includes(ident),
    );
    // The button pops when the point turns from dark to lit, but not before _showHurt has run once
    // for this demon, so opening the screen with old rewards waiting stays quiet.
    if (this._rewardRedPoint.active && !wasActive && this._seenHurt !== null) {
      pop(this._rewardButton);
    }
  }

  /** The demon shows what the player has done to him, as soon as the fight has been seen to its end. */
  private _tellHurt(): void {
    // Level 0 means that no boss info has come yet, and the thresholds depend on the level.
    if (this._bossLevel > 0) {
      Account.get().role.battle.tellAfter(() => this.isValid && this._showHurt());
    }
  }

  private _showHurt(): void {
    const wounds = this._achievements.filter(({ value }) =>
      isBeyond(this._myHurt, this._bossLevel, value),
    );
    // Nothing seen yet gives 0, so old damage is not replayed. Seen 400,000 and now 1,000,001
    // gives a blow of 600,001.
    const hurt = this._myHurt - (this._seenHurt ?? this._myHurt);
    if (hurt > 0) {
      // True if the damage seen before had not yet passed the highest threshold passed now, that
      // is, if this blow opened a wound. It relies on the achievements being sorted by rising
      // value.
      const isNew = !isBeyond(this._seenHurt ?? 0, this._bossLevel, wounds.at(-1)?.value ?? 0);
      this._stage.suffer(hurt, wounds.length, isNew);
    } else if (this._seenHurt !== this._myHurt) {
      // Reached with null or with less damage than before; equal damage changes nothing.
      this._stage.bear(wounds.length);
    }
    // Last, since both comparisons above need the old value.
    this._seenHurt = this._myHurt;
  }

  /** Lords who have struck meanwhile ride up one after another. */
  private _showStrikes(strikes: readonly LordStrike[]): void {
    for (const [index, { name, hurt }] of strikes.entries()) {
      // Three strikes start at 0, 0.7 and 1.4 seconds. The blow is passed to ride as a callback,
      // so its moment is up to the ride.
      this.scheduleOnce(
        () => this._lords.ride(name, () => this._stage.hit(hurt)),
        index * BETWEEN_STRIKES,
      );
    }
  }

  // The player's attacks

  private _onFightEvent(): void {
    if (this._mayAttack()) {
      ask(
        Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK,
        {},
        Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE,
        this._refusal,
      );
    }
  }

  private _onAutoEvent(): void {
    if (this._mayAttack()) {
      ask(
        Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK,
        {},
        Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK,
        this._refusal,
      );
    }
  }

  /**
   * An attack that fails is answered by a player info in place of a result, so ask takes that
   * message as the refusal.
   */
  private get _refusal() {
    return {
      refusal: Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO,
      onRefusal: () => this._onRefused(),
    };
  }

  private _mayAttack(): boolean {
    if (this._worldBossState !== OPEN) {
      warn('world.boss.battle.text10');
      return false;
    }
    return this._judgeCanFight();
  }

  /** Whether the player can start a fight; without any left he is offered to buy one. */
  private _judgeCanFight(): boolean {
    // A report is still being waited for, as during the ride, so a second tap must not spend
    // another attack.
    if (Account.get().role.battle.isAwaited) {
      return false;
    }
    if (this._leftFightTime <= 0) {
      this._onAddTimeEvent();
    }
    // Still false right after the offer, because the purchase is counted when its answer arrives;
    // the player has to tap again.
    return this._leftFightTime > 0;
  }

  /** Plays the charge of all lords, and opens the battle at its end. */
  private _onBattleEvent({
    battle_report_id,
  }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE']): void {
    const { battle, accName } = Account.get().role;
    // Counted down here, since just the boss data is asked for again below, not the daily info.
    this._showLeft(this._leftFightTime - 1);
    if (!Battle.SKIP_ALL_REPORT) {
      // Before the ride: from here on further taps are refused, and news of the damage waits,
      // since it would give away the result.
      battle.awaitReport();
      this._stage.loom();
      void AudioMgr.instance.playSfx('47-Hooves');
      // The player's own name is put in front below, so it is taken out here lest he ride twice.
      const others = (this._rank?.names ?? []).filter((name) => name !== accName);
      this._lords.rideAll([accName, ...others], () => battle.showBattle(battle_report_id));
    }
    this.watch(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD);
  }

  /** Handles an automatic fight; the daily record contains the number of used attacks. */
  private _onSweepAttackEvent({
    hurt,
    auto_attack,
  }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK']): void {
    this._sweepTime = auto_attack;
    inform('world.boss.auto', this._sweepTime, inShort(hurt));
    // Unlike a watched fight this subtracts nothing itself, so the daily info is needed to renew
    // the attacks left.
    this._ask();
  }

  private _onAddTimeEvent(): void {
    if (this._bugTimes >= BUY_TIME_LIMIT_NUM) {
      warn('world.boss.tip.4');
      return;
    }
    // With 2 bought, the third price applies. The same value is kept for the message box and for
    // the gold check after a refusal.
    const cost = BUY_TIME_COSTS[this._bugTimes];
    const option = new MessageBoxOption(markedText('world.boss.tip.3', cost));
    option.success = () => this._buyTime(cost);
    MessageBox.Show(option);
  }

  private _buyTime(cost: number): void {
    ask(
      Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
      {},
      Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
      {
        refusal: Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO,
        onRefusal: () => {
          if (Account.get().role.gold < cost) {
            warn('world.boss.battle.text65');
          } else if (this._bugTimes >= BUY_TIME_LIMIT_NUM) {
            warn('world.boss.tip.4');
          }
        },
      },
    );
  }

  /** Each purchase is one attack; the player's record may have named it already. */
  private _onBuyTimeEvent({ buy_times }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES']): void {
    // Adds one instead of the rise in buy_times, which is 0 if a player info has already raised
    // _bugTimes.
    this._showLeft(this._leftFightTime + 1);
    this._bugTimes = buy_times;
    pop(this._timeLb.node);
  }

  private _onS2cDrawAchieveReward({
    ident,
  }: Answers['S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD']): void {
    this._myGotReward = [...this._myGotReward, ident];
    this._checkAchievementRedPoint();
  }

  // Other screens

  private _onGeneralEvent(): void {
    showModule(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  }

  private _onMajestyEvent(): void {
    if (Account.get().role.supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL)) {
      showModule(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
    }
  }

  private _onSaveEvent(): void {
    ask(
      Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE,
      {},
      Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_SAVE,
      { onAnswer: () => inform('world.boss.saved') },
    );
  }

  private _onRewardEvent(): void {
    // A snapshot; the reward window listens for later changes itself. Without a rank panel the
    // rank is 0, as for a player who has not struck.
    UIManager.instance.open(ViewModule.WORLD_BOSS_REWARD_VIEW, {
      id: this._bossId,
      level: this._bossLevel,
      hurt: this._myHurt,
      drawn: this._myGotReward,
      rank: this._rank?.ownRank ?? 0,
    });
  }

  private _onDescEvent(): void {
    UIManager.instance.open(ViewModule.WORLD_BOSS_EXPLAIN_VIEW);
  }

  private _onCloseEvent(): void {
    // Sent before the window goes; onDestroy then shows the city again.
    Connection.get().send(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LEAVE);
    this.disposeSelf();
  }
}
