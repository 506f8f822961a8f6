/*
 * Runs the screen on which a hero fights his way up one floor of the trials tower, guard by guard.
 * Entering a floor sends a request, and its answer leads to reading the floor's file, from which
 * the guards are built. An attack passes from _moveHero through the walk and the sound to _attack,
 * which sends the request; the answer either fells the guard and marks the next one or opens the
 * failure view. _isPlaying, _isFalling and _passed decide what may start at a given moment. The
 * same view serves the following floors: _enterNextFloor resets the state and enters again.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { Toast } from '@/core/common/Toast';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { GOLD_PAY_TYPE } from '@/core/enum/TypeEnum';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  clock,
  ease,
  instantiate,
  Label,
  Node,
  type Point,
  prefabRef,
  ref,
  Sprite,
  stopTweens,
  Toggle,
  tween,
  WrapMode,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { MOST_INSPIRED, meritToInspire, TOWER_FIGHT, TOWER_INSPIRE } from '@/rules/tower';
import { StaticData } from '@/static_data/StaticData';
import type { TowerFloor } from '@/static_data/TowerFloor';
import { StarRating } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { climbsAlone, levelToClimbAlone } from './climbsAlone';
import { readFloor } from './readFloor';
import { TowerAir } from './TowerAir';
import {
  GUARDIAN,
  guardPlace,
  type TowerAttack,
  TowerGuardItem,
  wideShift,
} from './TowerGuardItem';
import { TowerHero } from './TowerHero';
import { TowerPassPanel } from './TowerPassPanel';
import { TowerReportList } from './TowerReportList';
import { tellSpoils } from './tellSpoils';

const { TOWER_MAX_LAYER } = VexaCostEnum;
type Attack = Answers['S_2_C_ATTACK_TRIALS_TOWER_NPC'];

/** Drawing order above the guards. */
const HERO_Z = 15;
/** Offsets from a guard's place to the attacking hero, and to the sign over the next guard. */
const ATTACK_SPOT = { x: -28, y: -15 } as const;
const MARK = { x: 0, y: 55 } as const;
/**
 * Guard 0 stands at (500, 110) on a screen without the wide shift, so his sign is at (490, 170)
 * and his name at (490, 292).
 */
const FIRST_MARK = { x: -10, y: 60 } as const;
/** Offset from that sign to the guard's name; the last one has no room above. */
const NAME = { x: 0, y: 122 } as const;
/**
 * Guard 9 stands at (1130, 560) and his sign at (1130, 615), so his name is at (1052, 699); with
 * NAME it would be at (1130, 737).
 */
const LAST_NAME = { x: -78, y: 84 } as const;
/**
 * Used only on the floor the view was opened with, where the hero waits at (400, 65) and has to
 * walk to the first guard. On later floors he is placed at ATTACK_SPOT straight away.
 */
const START = { x: -100, y: -45 } as const;
/** Seconds of the way to a guard, until the fight begins to be seen, and until a beaten guard has fallen. */
const WAY = 1;
const RAISE = 0.4;
/**
 * This is the wait before the next guard can be attacked, and the tumble in TowerGuardItem has its
 * own length. Guard 0 needs two leaps of 0.2 seconds and 0.3 of fading, 0.7 in all, so the climb
 * goes on while he still rolls.
 */
const FALL = 0.5;
/** Seconds for half a turn of the plaque with the floor's number. */
const TURN = 0.14;
/** Seconds after which a fight without an answer no longer stops the next one. */
const ANSWER_TIMEOUT = 15;
/** Seconds for which the rewards of a floor are shown before the automatic climb continues. */
const REWARD_TIME = 1.8;

const beside = ({ x, y }: Point, by: Point): Point => ({ x: x + by.x, y: y + by.y });

/** The stairs of one floor of the trials tower: guard after guard falls, up to the one who guards the floor. */
export class TowerFightView extends UIView {
  _guard = prefabRef();
  _boss = prefabRef();

  private _bg = ref(Sprite, 'bg');
  private _air = ref(TowerAir, '');
  private _stairs = ref(Node, 'fight_box/stairs');
  private _fightNode = ref(Node, 'fight_box/fight');
  private _hero = ref(TowerHero, 'fight_box/fight/hero');
  private _nextName = ref(Label, 'fight_box/fight/next_name');
  private _floorNum = ref(Label, 'floor_num');
  private _tip = ref(Node, 'tooltip_bg');
  private _btnTips = ref(Node, 'btn_tips');
  private _reports = ref(TowerReportList, 'report_bg/report_list');
  private _passPanel = ref(TowerPassPanel, 'pass');
  private _autoFight = ref(Toggle, 'auto_fight');
  private _meritPrice = ref(Label, 'merit/merit_price');
  private _goldPrice = ref(Label, 'gold/gold_price');
  private _attackLabel = ref(Label, 'attack_value');
  private _attackStars = ref(StarRating, 'attack_stars');
  private _defenseLabel = ref(Label, 'defense_value');
  private _defenseStars = ref(StarRating, 'defense_stars');

  private _curLayerId = 0;
  /** Inspiration of attack and defence. */
  private _attackVal = 0;
  private _defenseVal = 0;
  /**
   * The position in this array is the index from below. Attacks carry it as npc_index and the
   * answers look the guard up by it, so the order must not change while a floor is on show.
   */
  private _guards: readonly TowerGuardItem[] = [];
  /** An attack is under way, from the walk to its answer. */
  private _isPlaying = false;
  /** When the answer to it is given up, by `clock.awake`. */
  private _deadline = Infinity;
  /** A beaten guard is falling. */
  private _isFalling = false;
  private _isAutoFight = false;
  /** The latest attack. */
  private _fightParams: TowerAttack | null = null;
  /**
   * Defeats on the current floor. The failure view receives the count before it is raised, so the
   * first defeat passes 0.
   */
  private _curFailedTimes = 0;
  /** Answer about the passed floor, until the player continues. */
  private _passed: Answers['S_2_C_PASS_TRIALS_TOWER_LAYER'] | null = null;
  /** The player has come from the floor below. */
  private _goonFight = false;
  /**
   * The three effects are null until the first floor's file has been read. Later floors reuse
   * them, which is why every access allows for null.
   */
  private _selectNpcEffect: SingleEffectNode | null = null;
  private _fightingEffect: SingleEffectNode | null = null;
  private _npcDieEffect: SingleEffectNode | null = null;

  override init(floor: number, isForce: number): void {
    this._hero.node.zIndex = HERO_Z;
    this._nextName.node.zIndex = HERO_Z + 1;
    // guardPlace adds the same shift to the guards, so the stairs have to move along with them.
    this._stairs.x += wideShift();
    this._curLayerId = floor;
    // The handlers are registered before _enter sends its request, so that no answer can find them
    // absent.
    this.hear(Protocol.S_2_C_ENTER_TRIALS_TOWER, this._onEnterTrialsTower);
    this.hear(Protocol.S_2_C_TOWER_INSPIRE, this._onTowerInspire);
    this.hear(Protocol.S_2_C_ATTACK_TRIALS_TOWER_NPC, this._onAccackTrialsTowerNpc);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._cancelAttack);
    this.hear(Protocol.S_2_C_PASS_TRIALS_TOWER_LAYER, this._passTrialsTowerLayer);
    this.on(EventEnum.TOWER_HERO_MOVE, this._moveHero);
    this.on(EventEnum.TOWER_ENTER_NEXT_FLOOR, this._enterNextFloor);
    this.on(EventEnum.RELOGIN_SUCCESS, this._closeFightView);
    this._enter(isForce);
    this._goldPrice.text = StaticData.instance.types.getGoldPayValByType(
      GOLD_PAY_TYPE.TOWER_INSPIRE,
    );
    this._btnTips.on('touch-start', () => this._showTips(true));
    this._btnTips.on('touch-cancel', () => this._showTips(false));
    this._btnTips.on('touch-end', () => this._showTips(false));
    void AudioMgr.instance.playSfx('27-Rush_tower');
    AudioMgr.instance.playBgm('shilianta');
  }

  override start(): void {
    super.start();
    restEntrance(true);
  }

  override onDestroy(): void {
    restEntrance(false);
    super.onDestroy();
  }

  private _enter(isForce: number): void {
    const { _curLayerId: layerId } = this;
    // Reads _curLayerId and _goonFight, so a caller who changes floors must set both first.
    this._showFloor(getText('tower.total.reward.label1', layerId));
    this._meritPrice.text = meritToInspire(layerId);
    Connection.get().send(Protocol.C_2_S_ENTER_TRIALS_TOWER, { isForce, layerId });
  }

  // The floor

  /** The plaque turns to the number of the next floor. */
  private _showFloor(text: string): void {
    const label = this._floorNum;
    if (!this._goonFight) {
      label.text = text;
      return;
    }
    // The text changes while the plaque is flat and can't be read: 0.14 seconds to close, then
    // 0.28 to open with the new number.
    tween(label.node)
      .to(TURN, { scaleY: 0 }, ease.sineIn)
      .call(() => {
        label.text = text;
      })
      .to(2 * TURN, { scaleY: 1 }, ease.backOut)
      .start();
  }

  private _onEnterTrialsTower({ ret }: Answers['S_2_C_ENTER_TRIALS_TOWER']): void {
    if (ret !== 0) {
      warn('tower.enter.refused');
      this._closeFightView();
      return;
    }
    // The answer to the last inspiring on the floor below may have come meanwhile.
    this._showInspired(0, 0);
    // Reading takes time, and the player may have left or climbed on meanwhile. If the file of
    // floor 7 arrives when _curLayerId is already 8, it is dropped instead of replacing the newer
    // guards.
    const floor = this._curLayerId;
    readFloor(floor, (error, file) => {
      if (this.isValid && floor === this._curLayerId) {
        this._loadTowerConfig(error, file);
      }
    });
  }

  private _loadTowerConfig(error: Error | null, file: TowerFloor | null): void {
    if (error) {
      console.log('Unable to load tower config file', error.message);
      return;
    }
    if (!file) {
      return;
    }
    // Takes the five characters at positions 6 to 10 in lower case as the picture's name:
    // abcdefGHIJK would give ghijk.
    const picture = file.background.slice(6, 11).toLowerCase();
    showAsyncImage(this._bg, `${VexaPath.IMAGES_UI}tower/${picture}`);
    this._air.show(file);
    for (const guard of this._guards) {
      guard.node.destroy();
    }
    // The order of the rows decides everything about a guard: his place on the stairs, whether he
    // gets the prefab of the last one, and that only the first can be attacked at the start.
    this._guards = Object.values(file.Object).map((row, index) => this._addGuard(row, index));
    if (this._goonFight) {
      // Otherwise it would still name the last guard of the floor below, whose index the handlers
      // of answers read.
      this._fightParams = null;
      // _moveHero compares the hero's place with exactly this spot, so the first fight here begins
      // without a walk.
      this._placeHero(ATTACK_SPOT);
      this._mark(0, FIRST_MARK);
      this._autoFightAction();
    } else {
      this._placeHero(START);
      this._makeEffects();
    }
  }

  private _addGuard(row: TowerFloor['Object'][string], index: number): TowerGuardItem {
    const node = instantiate(index === GUARDIAN ? this._boss : this._guard);
    const guard = node.getComponent(TowerGuardItem)!;
    guard.setStatus(index === 0);
    guard.initItem(row, index);
    this._fightNode.addChild(node);
    return guard;
  }

  private _placeHero(by: Point): void {
    const { x, y } = beside(guardPlace(0), by);
    this._hero.node.setPosition(x, y);
  }

  private _makeEffects(): void {
    this._selectNpcEffect = this._makeEffect('tower_select_npc', WrapMode.Loop, true);
    this._fightingEffect = this._makeEffect('tower_fighting', WrapMode.Loop);
    this._npcDieEffect = this._makeEffect('tower_npc_die', WrapMode.Normal);
    // Has to follow the creation of the effects, because _mark skips an effect that is still null.
    this._mark(0, FIRST_MARK);
  }

  private _makeEffect(name: string, wrapMode: WrapMode, isPlaying = false): SingleEffectNode {
    const effect = new SingleEffectNode();
    effect.sample = 10;
    effect.load(`${VexaPath.EFFECT_UI}${name}`, isPlaying, wrapMode, false);
    this._fightNode.addChild(effect, HERO_Z + 1);
    return effect;
  }

  /** Whose turn it is. */
  private _mark(index: number, by: Point = MARK): void {
    // The name hangs on the sign's position, not on the guard's, so moving MARK or FIRST_MARK
    // moves both.
    const { x, y } = beside(guardPlace(index), by);
    this._selectNpcEffect?.setPosition(x, y);
    this._selectNpcEffect?.play();
    const name = beside({ x, y }, index === GUARDIAN ? LAST_NAME : NAME);
    this._nextName.node.setPosition(name.x, name.y);
    this._nextName.text = this._guards[index]?.generalName ?? '';
  }

  // Attack

  private _moveHero(attack: TowerAttack): void {
    // Taps and the automatic climb both end up here. An attack that comes during another one or
    // during a fall is dropped, not queued.
    if (this._isPlaying || this._isFalling) {
      return;
    }
    // Set before the walk, so that a second tap during that second can't start another fight. The
    // deadline stays at Infinity until the request is sent, and the walk doesn't count towards it.
    this._isPlaying = true;
    this._fightParams = attack;
    const spot = beside(attack, ATTACK_SPOT);
    const { node: hero } = this._hero;
    // True when the same guard is tried again after a defeat, and for the first guard after a
    // change of floors. Without this the hero would walk on the spot for a second.
    if (hero.x === spot.x && hero.y === spot.y) {
      void this._fight();
      return;
    }
    void AudioMgr.instance.playSfx('39-Move');
    this._hero.walk(true);
    tween(hero)
      .to(WAY, spot)
      .call(() => {
        this._hero.walk(false);
        void this._fight();
      })
      .start();
  }

  private async _fight(): Promise<void> {
    await AudioMgr.instance.playSfx('40-Fight');
    // The view may have been destroyed while the sound was awaited.
    if (this.isValid) {
      this.scheduleOnce(this._attack, RAISE);
    }
  }

  /** The late answer to an earlier attack may have ended this one before it began. */
  private readonly _attack = (): void => {
    const { _fightParams: attack, _fightingEffect: fighting, _selectNpcEffect: mark } = this;
    if (attack && this._isPlaying) {
      fighting?.setPosition(mark?.x ?? attack.x, mark?.y ?? attack.y);
      fighting?.play();
      this._hero.strike();
      const request = { layerId: this._curLayerId, npcId: attack.npc_ident };
      Connection.get().send(Protocol.C_2_S_ATTACK_TRIALS_TOWER_NPC, request);
      // Starts only once the request is out. The clock counts milliseconds, so 15 seconds become
      // 15000.
      this._deadline = clock.awake + ANSWER_TIMEOUT * 1000;
    }
  };

  override update(seconds: number): void {
    super.update(seconds);
    // While no answer is awaited the deadline is Infinity and this comparison fails.
    if (clock.awake > this._deadline) {
      this._giveUp();
    }
  }

  /** The answer has got lost; what came of the fight, the entrance tells. */
  private _giveUp(): void {
    // Must come first: it clears _isPlaying, and _offerNextFloor does nothing while that is set.
    // If the news of the passed floor came during the wait, the panel appears now.
    this._cancelAttack();
    this._offerNextFloor();
    warn('tower.silent');
  }

  /** A fight that could not begin is no defeat. */
  private _cancelAttack(): void {
    this._endAttack();
    this._stopAutoFight();
    this._hideFighting();
  }

  private _endAttack(): void {
    // Both are reset together; a deadline left behind would later give up an attack that is
    // already over.
    this._isPlaying = false;
    this._deadline = Infinity;
  }

  private _hideFighting(): void {
    this._fightingEffect?.stop();
    if (this._fightingEffect) {
      this._fightingEffect.active = false;
    }
  }

  private _onAccackTrialsTowerNpc(answer: Attack): void {
    // Any result other than WON counts as a defeat and also ends the automatic climb.
    this._endAttack();
    if (answer.ret === TOWER_FIGHT.WON) {
      void this._runPassAction(answer);
    } else {
      this._stopAutoFight();
      this._hideFighting();
      this._runNotPassAction(answer);
    }
  }

  private async _runPassAction(answer: Attack): Promise<void> {
    const index = this._fightParams?.npc_index ?? 0;
    // _endAttack has just cleared _isPlaying, and this flag takes over before the first await.
    // Without it a tap during the sound could begin a new fight and replace _fightParams, which
    // the steps below still need.
    this._isFalling = true;
    // From here on the guard no longer counts as next, so neither a tap nor the automatic climb
    // picks him again.
    this._guards[index]?.setStatus(false);
    await AudioMgr.instance.playSfx('41-Bomb');
    if (!this.isValid) {
      return;
    }
    this._hideFighting();
    const { x, y } = beside(guardPlace(index), MARK);
    this._npcDieEffect?.setPosition(x, y);
    this._npcDieEffect?.play();
    this._addReportItem(answer, true);
    tellSpoils(this._fightNode, { x, y }, answer.npcReward);
    this._guards[index]?.upIcon();
    this.scheduleOnce(() => this._passReset(), FALL);
  }

  private _passReset(): void {
    // Still the beaten guard, since _moveHero accepts no new attack while he falls.
    const index = this._fightParams?.npc_index ?? 0;
    // Has to be cleared before the calls below, because both _offerNextFloor and _moveHero return
    // while it is set.
    this._isFalling = false;
    if (index === GUARDIAN) {
      this._hideMark();
      // The answer about the passed floor may come before or after this moment. If it is already
      // here, the panel opens now; if not, _passTrialsTowerLayer opens it on arrival.
      this._offerNextFloor();
      return;
    }
    // After guard 3, for example, guard 4 becomes open to attack and gets the sign.
    this._guards[index + 1]?.setStatus(true);
    this._mark(index + 1);
    this._autoFightAction();
  }

  private _hideMark(): void {
    this._nextName.text = '';
    this._selectNpcEffect?.stop();
    if (this._selectNpcEffect) {
      this._selectNpcEffect.active = false;
    }
  }

  private _runNotPassAction(answer: Attack): void {
    // Keeps the guard open to attack, so that the player can try him again.
    this._guards[this._fightParams?.npc_index ?? 0]?.setStatus(true);
    this._addReportItem(answer, false);
    const { TOWER_FINISHED_FAIL_VIEW } = ViewModule;
    UIManager.instance.open(TOWER_FINISHED_FAIL_VIEW, false, null, this._curFailedTimes);
    this._curFailedTimes++;
  }

  private _addReportItem({ battleReport }: Attack, isWon: boolean): void {
    this._reports.add(this._fightParams?.npc_index ?? 0, battleReport, isWon);
  }

  // Fighting by itself

  _onAutoFight({ isChecked }: Toggle): void {
    if (isChecked && !climbsAlone()) {
      warn('tower.auto.vip', levelToClimbAlone());
      this._stopAutoFight();
      return;
    }
    this._isAutoFight = isChecked;
    // On a passed floor the panel is shown anew, because it depends on the automatic climb, and
    // the timer is started or dropped. Otherwise ticking sends the hero to the next guard, while
    // unticking lets a running attack finish.
    if (this._passed) {
      this._offerNextFloor();
    } else {
      this._autoFightAction();
    }
  }

  private _stopAutoFight(): void {
    this._autoFight.setSilently(false);
    this._isAutoFight = false;
  }

  private _autoFightAction(): void {
    // Finds the one guard who can be attacked. Once the last has fallen there is none, and nothing
    // happens.
    const next = this._guards.find((guard) => guard.isNext);
    if (this._isAutoFight && next) {
      this._moveHero(next.attack);
    }
  }

  // Inspiring

  _btnInspire(_event: unknown, type: string): void {
    const inspireType = Number(type);
    if (this._passed) {
      warn('tower.inspire.passed');
    } else if (inspireType === TOWER_INSPIRE.GOLD && Account.get().role.gold < 1) {
      warn('seatrade.nogold');
    } else if (this._attackVal === MOST_INSPIRED && this._defenseVal === MOST_INSPIRED) {
      toast('tower.enter.notice10', Toast.ToastColor.RED);
    } else {
      ask(Protocol.C_2_S_TOWER_INSPIRE, { inspireType }, Protocol.S_2_C_TOWER_INSPIRE);
    }
  }

  private _onTowerInspire({ ret, atkVal, defVal }: Answers['S_2_C_TOWER_INSPIRE']): void {
    if (ret !== 0) {
      toast('tower.enter.notice9', Toast.ToastColor.RED);
      return;
    }
    toast('tower.enter.notice8', Toast.ToastColor.GREEN);
    // The answer carries the new totals, which replace the old values and are not added to them.
    this._showInspired(atkVal, defVal);
    this._hero.cheer();
  }

  private _showInspired(attack: number, defense: number): void {
    this._attackVal = attack;
    this._defenseVal = defense;
    this._attackLabel.text = attack;
    this._attackStars.value = attack;
    this._defenseLabel.text = defense;
    this._defenseStars.value = defense;
  }

  // Passing the floor

  private _passTrialsTowerLayer(answer: Answers['S_2_C_PASS_TRIALS_TOWER_LAYER']): void {
    // Kept rather than shown at once, since the last guard may still be falling when it arrives.
    this._passed = answer;
    this._offerNextFloor();
  }

  /** Once the last guard lies there; who climbs by himself goes on after a rest. */
  private _offerNextFloor(): void {
    const { _passed: passed, _curLayerId: floor } = this;
    // Several events lead here: the answer, the end of a fall, a lost answer and the toggle.
    // Whichever comes last, with nothing left under way, opens the panel.
    if (!passed || this._isPlaying || this._isFalling) {
      return;
    }
    const isTop = floor >= TOWER_MAX_LAYER;
    if (isTop) {
      // There is no floor to climb to, so the automatic climb ends before the panel and the timer
      // below look at it.
      this._stopAutoFight();
    }
    // This method can run again for the same floor; without this, an earlier timer would survive
    // after the player has unticked the automatic climb.
    this.unschedule(this._goOn);
    this._passPanel.show(passed, isTop, this._isAutoFight);
    if (this._isAutoFight) {
      this.scheduleOnce(this._goOn, REWARD_TIME);
    }
  }

  /**
   * A field and not a method, so that schedule and unschedule get the very same function.
   */
  readonly _goOn = (): void => {
    if (this._passed) {
      EventCenter.instance.emit(EventEnum.TOWER_ENTER_NEXT_FLOOR, { is_force: 0 });
    }
  };

  private _enterNextFloor({ is_force }: { is_force: number }): void {
    if (this._curLayerId >= TOWER_MAX_LAYER) {
      return;
    }
    this.unschedule(this._goOn);
    this._passed = null;
    this._passPanel.hide();
    // The hero may still be on a walk, whose end would start a fight on the new floor.
    stopTweens(this._hero.node);
    void AudioMgr.instance.playSfx('27-Rush_tower');
    Connection.get().send(Protocol.C_2_S_LEAVE_TRIALS_TOWER);
    // The old floor is left before the number rises. _enter then reads both this and _goonFight,
    // so neither line may move below it.
    this._curLayerId++;
    this._goonFight = true;
    this._enter(is_force);
    this._curFailedTimes = 0;
    this._showInspired(0, 0);
    this._reports.clear();
    this._mark(0, FIRST_MARK);
    const { x = 0, y = 0 } = this._selectNpcEffect ?? {};
    this._npcDieEffect?.setPosition(x, y + 30);
  }

  // Leaving

  _onSure(): void {
    // Does nothing during the automatic climb. A defeat stops that climb before the failure view
    // opens, so its exit button gets through.
    if (!this._isAutoFight) {
      Connection.get().send(Protocol.C_2_S_LEAVE_TRIALS_TOWER);
      this._closeFightView();
    }
  }

  /** Ends the fights, then leaves. */
  _closeMySelf(): void {
    this._stopAutoFight();
    this._onSure();
  }

  private _closeFightView(): void {
    // Also reached after a refused entrance and after a new login, and then without the request to
    // leave that _onSure sends.
    AudioMgr.instance.playBgm('zhucheng');
    UIManager.instance.hide(ViewModule.TOWER_FIGHT_VIEW);
  }

  _showTips(shown: boolean): void {
    this._tip.active = shown;
  }
}

/** Hides the entrance behind this screen, which saves its drawing. */
function restEntrance(isResting: boolean): void {
  const window = UIManager.instance.getView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_TOWER);
  if (window) {
    window.node.active = !isResting;
  }
}

function toast(key: string, color: (typeof Toast.ToastColor)[keyof typeof Toast.ToastColor]): void {
  const { Duration, ToastType, Position } = Toast;
  Toast.ShowText(getText(key), Duration.LONG, ToastType.MORE, Position.CENTER, color);
}
