import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { shine } from '@/core/common/shine';
import { tellWhileOff } from '@/core/common/tellWhileOff';
import { UIView } from '@/core/common/UIView';
import { BUILD_MOUDLE_TYPE, BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { EFFECT_TYPE, NEW_WORLD_PALYER_STATUS, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import {
  Button,
  cloneNode,
  ease,
  Label,
  Node,
  Prefab,
  prefabRef,
  RichText,
  ref,
  Sprite,
  tween,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { LEADERS, timeOfLevel } from '@/rules/buildings';
import type { CastleBuildingRow } from '@/static_data/CastleMap';
import type { DialogItemRow, DialogRow } from '@/static_data/MainCityDialogConfig';
import { pictureName } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn, warnOf } from '@/utils/warn';
import { announceFunctions } from './announceFunctions';
import { BuildGain } from './BuildGain';
import { BuildPlan } from './BuildPlan';
import { LevelConditions } from './LevelConditions';
import { openEntry } from './openEntry';
import { placeLine } from './placeLine';
import { showButtonPictures } from './showButtonPictures';

const { COIN } = REWARD_GOODS_TYPE;
const ENTRIES = 6;
/** Levels that the quick button goes up in one go. */
const QUICK_LEVELS = 5;
/** Seconds after a level-up until the guide goes on. */
const GUIDE_PAUSE = 0.9;
/** Seconds for each half of the turn from one level to the next. */
const TURN = 0.15;
/** The order's button has the foot of the board alone, or the quick one at its left. */
const ORDER = { width: 304, x: 378 } as const;
const ORDER_BESIDE = { width: 162, x: 449 } as const;
/** The level stands left of the next one; the last one has none, and stands in the middle. */
const LEVEL_X = 296;
const LAST_LEVEL_X = 378;
const MISSING = 0xac1e28;
/**
 * Largest number of letters in a line of the master builder. A slightly longer text breaks earlier,
 * so that no letter stands alone.
 */
const ONE_LINE = 12;
const [NARROW, WIDE] = [212, 252];

/** Levels of the main hall at which a chapter must have been passed, each with the number of its refusal. */
const CAMPAIGN_GATES: Partial<Record<number, readonly [instance: number, error: number]>> = {
  197: [93, 22],
  199: [95, 23],
  201: [97, 24],
  203: [99, 25],
  205: [102, 26],
  207: [148, 27],
};

/** Reason why a building cannot rise, with the way to solve it. */
interface Lack {
  readonly text: string;
  readonly go?: () => void;
}

/** A building's panel: what it does, what its next level takes, and the ways into its features. */
export class BuildLevelUpView extends UIView {
  _firstUIPrefab = prefabRef();

  private _bg = ref(Node, 'bg');
  private _buildLevel = ref(Label, 'level_up/build_level');
  private _arrow = ref(Node, 'level_up/arrow');
  private _nextLevel = ref(Label, 'level_up/next_level');
  private _time = ref(Node, 'level_up/time');
  private _downTime = ref(Label, 'level_up/time/down_time_label');
  private _buildIcon = ref(Sprite, 'level_up/build_bg/build_icon');
  private _foot = ref(Node, 'level_up/build_bg/foot');
  private _builder = ref(Node, 'level_up/builder');
  private _desc = ref(RichText, 'level_up/build_desc');
  private _gain = ref(BuildGain, 'level_up/gain');
  private _plan = ref(BuildPlan, 'level_up/plan');
  private _quickBtn = ref(Button, 'level_up/time_open_btn');
  private _func = ref(Node, 'func_bg/func');
  private _levelUp = ref(Node, 'func_bg/level_up_parent');
  private _moneyCount = ref(Label, 'func_bg/level_up_parent/money_count');
  private _levelUpBtn = ref(Button, 'func_bg/level_up_parent/level_up_btn');
  private _longPress = ref(CommonLongPress, 'func_bg/level_up_parent/level_up_btn');
  private _conditions = ref(LevelConditions, 'condition_ui');
  private _noConditions = ref(Node, 'no_condition_ui');
  private _need = ref(Label, 'no_condition_ui/need');
  private _ready = ref(Node, 'no_condition_ui/ready');
  private _needBtn = ref(Node, 'no_condition_ui/goto_need_btn');

  private _level = 0;
  private _row!: CastleBuildingRow;
  private _dialog: DialogRow | null = null;
  private _cost = 0;
  /** The level-up button is being held: one level follows the other. */
  private _isHeld = false;
  /** The touch on the level-up button has become a hold, so that its end is no tap. */
  private _wasHeld = false;
  private _quickLeft = 0;

  override init(level: number, row: CastleBuildingRow): void {
    this._level = level;
    this._row = row;
    this._dialog = StaticData.instance.mainCityDialogConfig.getDialogById(row.ident);
  }

  override start(): void {
    super.start();
    this._addFrame();
    this._showPicture();
    this._showLevel(this._level);
    this._showEntries();
    this._hookLongPress();
    tellWhileOff(this._levelUpBtn, () => this.onLevelUp());
    tellWhileOff(this._quickBtn, () => this.onQuickOpen());
    this.on(EventEnum.BUILD_LEVEL_UP, this._onBuildLevelUp);
    this.on(EventEnum.UPDATE_CITY, this._onCity);
    this.on(EventEnum.INSTANCE_PASS_NPC, () => {
      this._conditions.onNpcsPassed();
      this._showNeed();
    });
    this.on(EventEnum.ON_DELETE_CD_TIME, this._onDeleteCDTime);
    this.on(EventEnum.ON_DRAFT_SOLDIER_FREE, this._showGain);
    this.on(EventEnum.ON_DRAFT_SOLDIER_INFO, this._showGain);
    this.on(EventEnum.MARKET_INFO_UPDATE, this._showGain);
    this.on(EventEnum.RELOGIN_SUCCESS, this._endRun);
    this.on(EventEnum.ON_WORLD_MOVE_IN, this.disposeSelf);
    this.schedule(() => this._showNeed(), 1);
    if (this._row.ident === BuildEnum.MARKET) {
      this.watch(Protocol.C_2_S_LOAD_MARKET_INFO);
    }
  }

  /** The guide may wait for a level that is there already: the answer to its level-up went with the link or the page. */
  private _showLevel(level: number): void {
    this._level = level;
    this._conditions.load();
    this.initLevelView();
    // The guide waits until the animation of the new level has been seen.
    this.scheduleOnce(() => NewGuideMgr.instance.doTimesNextGuide(level), GUIDE_PAUSE);
  }

  /** Shows the level with all that depends on it, and on the day's trades. */
  initLevelView(): void {
    const { _level: level, _row: row } = this;
    this._buildLevel.text = `<Lv.${level}>`;
    this._nextLevel.text = `<Lv.${level + 1}>`;
    const desc = getText(this._dialog?.desc ?? '');
    const tooMany = desc.length - ONE_LINE;
    this._desc.maxWidth = tooMany > 0 && tooMany < 5 ? NARROW : WIDE;
    this._desc.text = desc;
    const points = Account.get().role.master.getSpentPoints(EFFECT_TYPE.BUILDING_TIME);
    this._downTime.text = DateTimeUtil.downTime(Math.round(timeOfLevel(row, level + 1, points)));
    this._cost = Number(Formula.buildLevelUpMoney(row.coefficient, level, row.cost));
    this._moneyCount.text = this._cost;
    this._showGain();
    this._showNeed();
  }

  onLevelUp(): void {
    if (!this._wasHeld) {
      this._tryLevelUp();
    }
  }

  /** Goes several levels up, as far as money and queues reach. */
  onQuickOpen(): void {
    if (this._quickLeft === 0) {
      this._quickLeft = QUICK_LEVELS;
      this._tryLevelUp();
    }
  }

  onGotoNeed(): void {
    this._lack?.go?.();
  }

  private get _isMainCity(): boolean {
    return this._row.type === BuildEnum.MAIN_CITY;
  }

  private _addFrame(): void {
    const frame = addFrame(this._bg, this._firstUIPrefab);
    frame.board = 'ui/kit/pictureFrame';
    frame.title = this._dialog?.title ?? '';
    frame.downParent.active = false;
    frame.closeFun = () => this.disposeSelf();
  }

  private _showPicture(): void {
    const name = pictureName(this._dialog?.icon ?? '');
    const path = `${VexaPath.MODULES_UI}main_city/build_icon/${name}_1`;
    showAsyncImage(this._buildIcon, path);
    this._plan.draw(name);
  }

  /** The plan takes the room of what is not there: news of the next level, the order for it. */
  private _showGain(): void {
    const { _isLast: isLast } = this;
    const hasGain = this._gain.show(this._row.ident, this._level) && !isLast;
    const hasOrder = !isLast && this._leader === undefined;
    const isQuick = hasOrder && this._isMainCity && Account.get().role.supremacy.isSupremacySkill;
    this._gain.node.active = hasGain;
    this._arrow.active = !isLast;
    this._nextLevel.node.active = !isLast;
    this._buildLevel.node.x = isLast ? LAST_LEVEL_X : LEVEL_X;
    this._time.active = hasOrder;
    this._levelUp.active = hasOrder;
    this._quickBtn.node.active = isQuick;
    Object.assign(this._levelUpBtn.node, isQuick ? ORDER_BESIDE : ORDER);
    const middle = this._plan.fit(hasGain, hasOrder);
    this._conditions.node.y = middle;
    this._noConditions.y = middle;
  }

  /**
   * Shows the conditions of the next level, and the way to the missing ones. Only the main hall has
   * conditions; once they are met, missing silver and queues are shown instead.
   */
  private _showNeed(): void {
    const lack = this._lack;
    const isBarred = this._isMainCity && !this._isLast && this._conditions.missing !== '';
    const hasConditions = isBarred || (this._isMainCity && !this._conditions.isEmpty && !lack);
    this._conditions.node.active = hasConditions;
    this._noConditions.active = !hasConditions;
    this._need.text = lack?.text ?? getText('build.ready');
    placeLine(this._need, lack ? (lack.go ? 'button' : 'nothing') : 'tick');
    this._need.node.color = lack?.go ? MISSING : INK.paper;
    this._ready.active = !lack;
    this._needBtn.active = lack?.go !== undefined;
    const isReady = !lack && !isBarred;
    this._levelUpBtn.interactable = isReady;
    this._quickBtn.interactable = isReady;
    this._moneyCount.node.color = this._cost > Account.get().role.money ? INK.loss : INK.gold;
  }

  private get _lack(): Lack | undefined {
    const { money, mainCity } = Account.get().role;
    const leadTo = (building: BuildEnum) => () => mainCity.showBuildLevelView(building);
    const leader = this._leader;
    if (this._isLast) {
      return { text: getText('build.top') };
    }
    if (leader !== undefined) {
      return { text: getText('build.follows', titleOf(leader)), go: leadTo(leader) };
    }
    if (this._hallRefusal) {
      return { text: this._hallRefusal, go: leadTo(BuildEnum.MAIN_CITY) };
    }
    if (money < this._cost) {
      const text = getText('build.needs.silver', this._cost - money);
      return { text, go: () => UIManager.instance.open(ViewModule.RES_WAY_VIEW, COIN) };
    }
    return mainCity.getBuildTeamCount() > 0
      ? undefined
      : { text: getText('build.needs.queue'), go: () => this._goToQueues() };
  }

  private _goToQueues(): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.BUILD_TEAM_VIEW);
  }

  private get _isLast(): boolean {
    return this._level >= StaticData.instance.levelLimit.maxLevel;
  }

  /** The building with which this one rises by itself. */
  private get _leader(): BuildEnum | undefined {
    return LEADERS[this._row.ident as BuildEnum];
  }

  /** No other building outgrows the main hall. */
  private get _hallRefusal(): string {
    const { level } = Account.get().role;
    return this._isMainCity || this._level < level
      ? ''
      : getText('build.needs.hall', this._level + 1);
  }

  // Entries

  private _showEntries(): void {
    const entries = this._dialog?.Item ?? [];
    for (let index = 0; index < ENTRIES; index++) {
      const button = this._func.find(`func_btn_${index + 1}`)?.getComponent(Button);
      const entry = entries[index];
      if (button) {
        const isShown = entry !== undefined && isOffered(entry);
        button.node.active = isShown;
        if (isShown) {
          this._showEntry(button, entry);
          preloadModule(entry, index + 1);
        }
      }
    }
  }

  private _showEntry(button: Button, entry: DialogItemRow): void {
    CCUtil.btnName(button, entry.label);
    const picture = `${VexaPath.MODULES_UI}main_city/build_btn/${pictureName(entry.icon)}`;
    showButtonPictures(button, `${picture}_1`, `${picture}_2`);
    button.node.on('click', () => {
      if (this._dialog && openEntry(this._row.type, this._dialog, entry)) {
        this.disposeSelf();
      }
    });
  }

  // Level-up

  private _hookLongPress(): void {
    this._longPress.node.on('touch-start', () => {
      this._wasHeld = false;
    });
    this._longPress.startLongPress = () => {
      this._wasHeld = true;
      this._isHeld = true;
      this._tryLevelUp();
    };
    this._longPress.endLongPress = () => {
      this._isHeld = false;
    };
  }

  private _tryLevelUp(): void {
    const refusal = this._refusal();
    if (refusal) {
      this._quickLeft = 0;
      warnOf(refusal);
    } else if (Account.get().role.mainCity.getBuildTeamCount() <= 0) {
      this._quickLeft = 0;
      inform('maincity.dialog.error4');
    } else {
      ask(Protocol.C_2_S_CITY_LVLUP, { build_id: this._row.ident }, Protocol.S_2_C_CITY_LVLUP, {
        onRefusal: this._endRun,
      });
    }
  }

  /** Cancels the remaining quick levels when an answer is missing. */
  private readonly _endRun = (): void => {
    this._quickLeft = 0;
  };

  /** Why the building cannot rise yet; empty when only a free queue is left to ask for. */
  private _refusal(): string {
    const { role } = Account.get();
    if (this._isMainCity) {
      const { missing } = this._conditions;
      if (missing) {
        return getText('maincity.dialog.error1', missing);
      }
      const [instance, error] = CAMPAIGN_GATES[this._level] ?? [];
      if (instance && !role.campaign.isPassInstance(instance)) {
        return getText(`maincity.dialog.error${error}`);
      }
    }
    return this._hallRefusal || (role.money < this._cost ? getText('maincity.dialog.error2') : '');
  }

  private _onBuildLevelUp(): void {
    const { cityLvlUpInfo } = Account.get().role.mainCity;
    if (cityLvlUpInfo?.build_id !== this._row.ident) {
      return;
    }
    if (cityLvlUpInfo.result !== 0) {
      this._quickLeft = 0;
      warn('maincity.dialog.error3');
      return;
    }
    this._celebrate();
    this._showLevel(cityLvlUpInfo.level);
    if (this._isMainCity) {
      this._announceFunctions();
    }
    this._quickLeft = Math.max(0, this._quickLeft - 1);
    if (this._isHeld || this._quickLeft > 0) {
      this._tryLevelUp();
    }
  }

  /** The house swells and settles in a light at its foot, the levels turn over, and the builder nods. */
  private _celebrate(): void {
    shine(this._foot);
    tween(this._buildIcon.node)
      .to(0.12, { scale: 1.06 }, ease.sineOut)
      .to(0.25, { scale: 1 }, ease.backOut)
      .start();
    turnOver(this._buildLevel.node);
    turnOver(this._nextLevel.node);
    if (!this._isHeld) {
      tween(this._builder).by(0.1, { y: -6 }).by(0.1, { y: 6 }).start();
    }
  }

  /** The server tells all buildings anew after a lost link. */
  private _onCity(): void {
    const level = Account.get().role.mainCity.getBuildLevelById(this._row.ident);
    if (level !== this._level) {
      this._showLevel(level);
    }
  }

  /** A level that opens something ends a run of levels: the player is to see it. */
  private _announceFunctions(): void {
    const functions = StaticData.instance.levelFunction.getOpenedAt(this._level);
    if (functions.length > 0) {
      this._isHeld = false;
      this._quickLeft = 0;
      announceFunctions(functions);
    }
  }

  private _onDeleteCDTime(): void {
    if (this._isHeld) {
      this._tryLevelUp();
    }
  }
}

/** Flips a label from its present text to the next one. */
function turnOver(node: Node): void {
  const former = cloneNode(node);
  node.parent?.addChild(former);
  tween(former)
    .to(TURN, { scaleY: 0 }, ease.sineIn)
    .call(() => former.destroy())
    .start();
  node.scaleY = 0;
  tween(node).delay(TURN).to(TURN, { scaleY: 1 }, ease.backOut).start();
}

function titleOf(ident: number): string {
  return StaticData.instance.mainCityDialogConfig.getDialogById(ident)?.title ?? '';
}

function isOffered({ lvlLimit, default: type }: DialogItemRow): boolean {
  const { level, newWorld } = Account.get().role;
  const isAway = newWorld.playerStatus !== NEW_WORLD_PALYER_STATUS.OLD_WORLD;
  return level >= lvlLimit && !(type === BUILD_MOUDLE_TYPE.MOUDLE_UNDERLINGS && isAway);
}

/** Loads a screen in advance, one after another in different frames. */
function preloadModule({ default: type }: DialogItemRow, frames: number): void {
  const path = type && StaticData.instance.mainCityDialogConfig.getMenuItemPathById(type);
  if (path) {
    UpdateManager.instance.registerFrameUpdate(frames, () => {
      ResManager.instance.preLoadAsset(path, Prefab);
    });
  }
}
