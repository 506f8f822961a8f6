import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { BUILD_MOUDLE_TYPE, BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { HYPER_TEXT_TYPE, NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import {
  assets,
  Button,
  instantiate,
  Label,
  Node,
  Prefab,
  prefabRef,
  RichText,
  ref,
  Sprite,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { LEADERS, timeOfLevel } from '@/rules/buildings';
import type { CastleBuildingRow } from '@/static_data/CastleMap';
import type { DialogItemRow, DialogRow } from '@/static_data/MainCityDialogConfig';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { announceFunctions } from './announceFunctions';
import { buildIntro } from './buildIntro';
import { LevelConditions } from './LevelConditions';
import { describeNextLevel, functionsOpenedAt } from './nextLevel';
import { isEntryBuilt, openEntry } from './openEntry';
import { pictureName } from './pictureName';
import { showButtonPictures } from './showButtonPictures';

const ENTRIES = 6;
/** Levels that the quick button goes up in one go. */
const QUICK_LEVELS = 5;
/** Seconds after a level-up until the guide goes on. */
const GUIDE_PAUSE = 0.9;

/** Levels of the main hall at which a chapter must have been passed, each with the number of its refusal. */
const CAMPAIGN_GATES: Partial<Record<number, readonly [instance: number, error: number]>> = {
  197: [93, 22],
  199: [95, 23],
  201: [97, 24],
  203: [99, 25],
  205: [102, 26],
  207: [148, 27],
};

/** A building's panel: what it does, what its next level takes, and the ways into its features. */
export class BuildLevelUpView extends UIView {
  _firstUIPrefab = prefabRef();

  private _bg = ref(Node, 'bg');
  private _buildLevel = ref(Label, 'level_up/build_level');
  private _downTime = ref(Label, 'level_up/down_time_label');
  private _buildIcon = ref(Sprite, 'level_up/build_bg/build_icon');
  private _desc = ref(RichText, 'level_up/build_desc');
  private _desc2 = ref(RichText, 'level_up/build_desc2');
  private _quickBtn = ref(Node, 'level_up/time_open_btn');
  private _quickBg = ref(Node, 'level_up/time_open_bg');
  private _moneyCount = ref(Label, 'func_bg/level_up_parent/money_count');
  private _longPress = ref(CommonLongPress, 'func_bg/level_up_parent/level_up_btn');
  private _func = ref(Node, 'func_bg/func');
  private _conditions = ref(LevelConditions, 'condition_ui');
  private _noConditions = ref(Node, 'no_condition_ui');
  private _need = ref(Label, 'no_condition_ui/need');
  private _nextLevel = ref(Label, 'level_up/next_level');
  private _levelUp = ref(Node, 'func_bg/level_up_parent');
  private _levelUpBtn = ref(Button, 'func_bg/level_up_parent/level_up_btn');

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
    this.on(EventEnum.BUILD_LEVEL_UP, this._onBuildLevelUp);
    this.on(EventEnum.UPDATE_CITY, this._onCity);
    this.on(EventEnum.INSTANCE_PASS_NPC, () => this._conditions.onNpcsPassed());
    this.on(EventEnum.ON_DELETE_CD_TIME, this._onDeleteCDTime);
    this.on(EventEnum.ON_DRAFT_SOLDIER_FREE, this._showIntro);
    this.on(EventEnum.RELOGIN_SUCCESS, this._endRun);
    this.on(EventEnum.ON_WORLD_MOVE_IN, this.disposeSelf);
    this.schedule(() => this._showNeed(), 1);
  }

  /** The guide may wait for a level that is there already: the answer to its level-up went with the link or the page. */
  private _showLevel(level: number): void {
    this._level = level;
    this.initLevelView();
    this._conditions.load();
    this._showConditions();
    // Not before the player has seen it shine.
    this.scheduleOnce(() => NewGuideMgr.instance.doTimesNextGuide(level), GUIDE_PAUSE);
  }

  /** Shows the level with all that depends on it, and on the day's trades. */
  initLevelView(): void {
    const { _level: level, _row: row } = this;
    this._buildLevel.text = `<Lv.${level}>`;
    this._desc.text = getText(this._dialog?.desc ?? '');
    this._showIntro();
    const seconds = Math.round(timeOfLevel(row, level + 1));
    this._downTime.text =
      StaticData.instance.localText.getLangById('7534') + DateTimeUtil.downTime(seconds);
    const cost = Formula.buildLevelUpMoney(row.coefficient, level, row.cost);
    this._moneyCount.text = cost;
    this._cost = Number(cost);
    const isQuick = this._isMainCity && Account.get().role.supremacy.isSupremacySkill;
    this._quickBtn.active = isQuick;
    this._quickBg.active = isQuick;
    this._nextLevel.text = describeNextLevel(row.ident, level);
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

  private get _isMainCity(): boolean {
    return this._row.type === BuildEnum.MAIN_CITY;
  }

  private _addFrame(): void {
    const node = instantiate(this._firstUIPrefab);
    this._bg.addChild(node);
    const frame = node.getComponent(CommonFirstUIItem);
    if (frame) {
      frame.setSize(this._bg.width, this._bg.height);
      frame.title = this._dialog?.title ?? '';
      frame.downParent.active = false;
      frame.closeFun = () => this.disposeSelf();
    }
  }

  private _showPicture(): void {
    const name = pictureName(this._dialog?.icon ?? '');
    const path = `${VexaPath.MODULES_UI}main_city/build_icon/${name}_1`;
    showAsyncImage(this._buildIcon, path);
  }

  private _showIntro(): void {
    this._desc2.text = buildIntro(this._row.ident, this._level);
  }

  /** Only the main hall has conditions. */
  private _showConditions(): void {
    const hasConditions = this._isMainCity && !this._conditions.isEmpty;
    this._conditions.node.active = hasConditions;
    this._noConditions.active = !hasConditions;
  }

  /** What another building has to do first. */
  private _showNeed(): void {
    const leader = this._leader;
    this._levelUp.active = leader === undefined;
    this._downTime.node.active = leader === undefined;
    const name = leader !== undefined && titleOf(leader);
    const need = name ? getText('build.follows', name) : this._hallRefusal;
    this._levelUpBtn.interactable = !need;
    const lack = need || this._lack;
    this._need.text = lack || getText('build.ready');
    this._need.node.color = lack ? INK.loss : INK.sand;
    this._moneyCount.node.color = this._cost > Account.get().role.money ? INK.loss : INK.gold;
  }

  /** The silver or the queue that the next level still waits for. */
  private get _lack(): string {
    const { money, mainCity } = Account.get().role;
    if (money < this._cost) {
      return getText('build.needs.silver', this._cost - money);
    }
    return mainCity.getBuildTeamCount() > 0 ? '' : getText('build.needs.queue');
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
    button.interactable = isEntryBuilt(this._row.type, entry);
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
      this._warn(refusal);
    } else if (Account.get().role.mainCity.getBuildTeamCount() <= 0) {
      this._quickLeft = 0;
      inform('maincity.dialog.error4');
    } else {
      ask(Protocol.C_2_S_CITY_LVLUP, { build_id: this._row.ident }, Protocol.S_2_C_CITY_LVLUP, {
        onRefusal: this._endRun,
      });
    }
  }

  /** What is left of the quick levels is not asked for once an answer is missing. */
  private readonly _endRun = (): void => {
    this._quickLeft = 0;
  };

  private _warn(text: string): void {
    UIManager.instance.showHyperText(text, HYPER_TEXT_TYPE.WARNING);
  }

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
      this._warn(getText('maincity.dialog.error3'));
      return;
    }
    this._showLevel(cityLvlUpInfo.level);
    shine(this._buildIcon.node);
    if (this._isMainCity) {
      this._announceFunctions();
    }
    this._quickLeft = Math.max(0, this._quickLeft - 1);
    if (this._isHeld || this._quickLeft > 0) {
      this._tryLevelUp();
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
    const functions = functionsOpenedAt(this._level);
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

function titleOf(ident: number): string {
  return StaticData.instance.mainCityDialogConfig.getDialogById(ident)?.title ?? '';
}

function isOffered({ lvlLimit, default: type }: DialogItemRow): boolean {
  const { level, newWorld } = Account.get().role;
  const isAway = newWorld.playerStatus !== NEW_WORLD_PALYER_STATUS.OLD_WORLD;
  return level >= lvlLimit && !(type === BUILD_MOUDLE_TYPE.MOUDLE_UNDERLINGS && isAway);
}

/** One after another, so that no frame has to do with several; some functions have no screen yet. */
function preloadModule({ default: type }: DialogItemRow, frames: number): void {
  const path = type && StaticData.instance.mainCityDialogConfig.getMenuItemPathById(type);
  if (path && assets.hasPrefab(path)) {
    UpdateManager.instance.registerFrameUpdate(frames, () => {
      ResManager.instance.preLoadAsset(path, Prefab);
    });
  }
}
