/*
 * Runs the drill screen: it shows the chosen general's progress and prices, puts him on the field
 * or takes him off, and buys places and levels. Taps are checked here first and then sent as
 * requests; the answers come back through the listeners, which adjust the state and redraw. The
 * chosen general is looked up anew by id for each use, while the number of used places is a local
 * count that the server's field info corrects. `obstacleOf` holds the rules about who may grow,
 * and drilling, buying levels and the state of the buttons build on it.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { tellWhileOff } from '@/core/common/tellWhileOff';
import { toldByResult } from '@/core/common/toldByResult';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CAMPAIGN_NPC_ID } from '@/core/enum/CampaignEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { GENERAL_DIRLL_TYPE, RAPID_TYPE } from '@/core/enum/GeneralEnum';
import { WEAK_GUIDE_KEY } from '@/core/enum/GuideEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { DISCOUNT_TYPE, GOLD_PAY_TYPE, MAX_LIMIT } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Node, ProgressBar, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { goldForLevel, meritForLevel, priceOfDrillPlace } from '@/rules/drill';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { DrillField, mostDrillPlaces } from './DrillField';
import { isDrilling } from './isDrilling';

/** The colours of the ways of drilling, from the weakest one. */
const DRILL_COLOURS = [INK.cream, 0xa4c7d9, 0x48a5ed, 0x3ab683, 0xe73f5e, 0xa750ff];
/**
 * More than a text to show: `refuse` compares against this key to decide whether to lead the
 * player to the main hall.
 */
const NEEDS_HALL = 'error.train.error1';
const NOT_DRILLING = 'error.train.error4';

/** The drill field and its board: who drills, what a general still has to learn, and levels for merit or gold. */
export class GeneralDrillInfoUI extends UIItem {
  private _field = ref(DrillField, 'field');
  private _topNode = ref(Node, 'top');
  private _downNode = ref(Node, 'down');
  private _expBar = ref(ProgressBar, 'top/titleBg2/bar');
  /** Buttons that raise a drilling general. */
  private readonly _raising = [
    ref(Button, 'down/btnLvlUp'),
    ref(Button, 'down/btnGold'),
    ref(Button, 'top/btnOneKey'),
  ];

  /**
   * The last choice, possibly out of date. Read it through `_general`, which drops a general who
   * has left.
   */
  private _generalData: GeneralData | null = null;
  private readonly _moduleType = HEAD_MODULE_TYPE.GENERAL_DRILL;
  /** Number of generals on the drill field. */
  private _curUsedPos = 0;
  private _curDrillType = GENERAL_DIRLL_TYPE.NONE;

  override start(): void {
    this._addListeners();
    for (const button of this._raising) {
      tellWhileOff(button, () => warn(NOT_DRILLING));
    }
    // The listeners are already in place, so the answer reaches `_onFieldInfo`. The screen is
    // drawn without waiting for it and shows 0 used places until then.
    this.watch(Protocol.C_2_S_SCHOOL_FIELD_INFO);
    this._showAll();
    pointAt(WEAK_GUIDE_KEY.KEY_6);
  }

  private _addListeners(): void {
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelectHead, this._moduleType);
    this.on(EventEnum.GENERAL_DRILL_STATUS_END_EVENT, this._onDrillEnd);
    this.on(EventEnum.GENERAL_UPDATE, this._markStale);
    this.on(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, this._markStale);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._markStale);
    // Generals may have left, or the link may have been lost.
    this.on(EventEnum.GENERAL_LOAD_FINISHED, this._countAnew);
    this.on(EventEnum.GENERAL_RECRUIT_DISMISS, this._countAnew);
    this.on(EventEnum.GENERAL_RECRUIT_CRUIT, this._countAnew);
    this.on(EventEnum.GENERAL_INSIGHT_NET_BACK, this._countAnew);
    this.hear(Protocol.S_2_C_SCHOOL_FIELD_INFO, this._onFieldInfo);
    this.hear(Protocol.S_2_C_ADD_TRAINSOLT_RES, this._onSlotBought);
    this.hear(Protocol.S_2_C_ADD_GENERAL_RES, this._onDrillBegun);
    this.hear(Protocol.S_2_C_SUDDLEN_RES, this._onLevelUp);
    this.hear(Protocol.S_2_CREINCARNATION_RES, this._markStale);
  }

  private _markStale(): void {
    this.soon(this._showAll);
  }

  /**
   * `_curUsedPos` is counted up and down locally and cannot notice a general who leaves while
   * drilling, so the server is asked for the number again.
   */
  private _countAnew(): void {
    this.watch(Protocol.C_2_S_SCHOOL_FIELD_INFO);
    this._markStale();
  }

  private _onSelectHead({ select_node }: { select_node: GeneralHolder }): void {
    this._generalData = select_node.general_data;
    this._showAll();
  }

  /** The chosen general, unless he has left. */
  private get _general(): GeneralData | null {
    // Looking him up also yields the object that the role holds now. `DrillField` finds the chosen
    // one among the trainees by identity, so an outdated copy would not be put at the front.
    const { general } = Account.get().role;
    return general.getGeneralById(this._generalData?.id ?? 0) ?? null;
  }

  // Places

  onAdd(): void {
    const { trainNums, gold } = Account.get().role;
    const price = priceOfDrillPlace(trainNums);
    // The limit is tested before the gold: with 3 places of at most 3, a player without gold
    // learns that no more are to be had, not that he is too poor.
    if (trainNums >= mostDrillPlaces()) {
      warn('general.drill.tip.1');
      return;
    }
    if (gold < price) {
      warn('train.auto.train.text4');
      return;
    }
    const option = new MessageBoxOption(
      `${getText('train.addslot.add.text')}<color = #CFB53B>${price}</c>` +
        `${getText('dialog.challenge.text29')}\n${getText('notice.delcdtime2')}`,
    );
    option.success = () => {
      ask(Protocol.C_2_S_ADD_TRAIN_SOLT, { nums: 1 }, Protocol.S_2_C_ADD_TRAINSOLT_RES);
    };
    UIManager.instance.open(ViewModule.MESSAGE_BOX_VIEW, option);
  }

  private _onSlotBought({ res }: Answers['S_2_C_ADD_TRAINSOLT_RES']): void {
    if (res !== ServerRetEnum.SUCCESS) {
      warn('train.addslot.error');
      return;
    }
    // The answer is used just for its result; the number of places is read from the role.
    this._showSlots();
  }

  private _onFieldInfo({ amy_train_nums }: Answers['S_2_C_SCHOOL_FIELD_INFO']): void {
    this._curUsedPos = amy_train_nums;
    this._showSlots();
  }

  // Drilling

  onDrill(): void {
    const general = this._general;
    if (!general) {
      return;
    }
    const request = { general_id: general.id, style: 0 };
    // Ending comes before the obstacles. A general who has reached the lord's level has an
    // obstacle, yet he can still be taken off the field.
    if (isDrilling(general)) {
      const { C_2_S_OVER_TRAIN_GENERAL, S_2_C_OVER_GENERAL_RES } = Protocol;
      ask(C_2_S_OVER_TRAIN_GENERAL, request, S_2_C_OVER_GENERAL_RES, toldByResult);
      return;
    }
    const hasPlace = this._curUsedPos < Account.get().role.trainNums;
    // A reason that lies in the general himself goes before a lack of places. With 2 of 2 places
    // used, a general without such a reason gets the text about places; with 1 of 2 used he may
    // begin.
    const obstacle = obstacleOf(general) ?? (hasPlace ? null : 'train.auto.train.text3');
    if (obstacle) {
      refuse(obstacle);
      return;
    }
    const { C_2_S_ADD_TRAIN_GENERAL, S_2_C_ADD_GENERAL_RES } = Protocol;
    ask(C_2_S_ADD_TRAIN_GENERAL, request, S_2_C_ADD_GENERAL_RES, toldByResult);
  }

  private _onDrillBegun({ res, general_id }: Answers['S_2_C_ADD_GENERAL_RES']): void {
    if (res !== ServerRetEnum.SUCCESS) {
      return;
    }
    inform('train.curmode1');
    pointAt(WEAK_GUIDE_KEY.KEY_7);
    // Counted here so that the display is right at once, without asking for the field info again.
    this._curUsedPos++;
    this._showSlots();
    this._showDrillButton();
    EventCenter.instance.emit(EventEnum.GENERAL_DRILL_STATUS_EVENT, { general_id });
  }

  private _onDrillEnd(): void {
    // The end of a drill can be told before the field info has come. The count is then still 0,
    // and without the limit it would show as -1.
    this._curUsedPos = Math.max(0, this._curUsedPos - 1);
    this._showSlots();
    this._showDrillButton();
  }

  // Levels at once

  onLvlUp(): void {
    const general = this._general;
    // `mayGainLevels` has already shown the reason when it returns false, so nothing more is said
    // here. Merit equal to the price is enough.
    if (general && mayGainLevels(general)) {
      if (Account.get().role.geste < meritOf(general)) {
        warn('general.drill.tip.2');
      } else {
        this._buyLevel(general, RAPID_TYPE.GESTE);
      }
    }
  }

  onGold(): void {
    const general = this._general;
    if (!general || !mayGainLevels(general)) {
      return;
    }
    const price = goldPrice();
    if (Account.get().role.gold < price) {
      warn('goldNotEnough');
      return;
    }
    const question = markedText('dialog.force.suddenfly.riben', price);
    // The general is fixed when the question is asked, so choosing another one meanwhile does not
    // change who gains the level.
    const buy = () => this._buyLevel(general, RAPID_TYPE.SILVER);
    MessageBox.Show(question, '', buy, null, '', '', ConsumeTipEnum.GOLD_SHOOT_OUT);
  }

  onOneKey(): void {
    const general = this._general;
    if (general && mayGainLevels(general)) {
      UIManager.instance.open(ViewModule.GENERAL_RAPID_DRILL_VIEW, general);
    }
  }

  onHelp(): void {
    UIManager.instance.open(ViewModule.GENERAL_RAPID_DRILL_HELP_VIEW);
  }

  private _buyLevel({ id: general_id }: GeneralData, sfType: RAPID_TYPE): void {
    const request = { general_id, style: 0, sfType, level: 1 };
    ask(Protocol.C_2_S_SUDDEN_FLIGHT, request, Protocol.S_2_C_SUDDLEN_RES, {
      onAnswer: () => {
        if (sfType === RAPID_TYPE.SILVER) {
          // The next price in gold depends on this count, which belongs to the account. It is
          // therefore raised even if the screen has been closed; only the redrawing needs a valid
          // component.
          Account.get().role.general.goldFlyTime++;
        }
        if (this.isValid) {
          this._showLevelPrices();
        }
      },
    });
  }

  private _onLevelUp({ general_id, level }: Answers['S_2_C_SUDDLEN_RES']): void {
    const { role } = Account.get();
    void AudioMgr.instance.playSfx('20-Reincarnation');
    // The display moves to the general who gained the level, even if another one was chosen
    // meanwhile.
    this._generalData = role.general.getGeneralById(general_id) ?? null;
    this._showAll();
    // Comes after the redraw: if the general shown changes, his squad marches in, and that would
    // replace the cheer at once.
    this._field.shine(general_id);
    EventCenter.instance.emit(EventEnum.GENERAL_DRILL_LVL_UP_EVENT, { general_id });
    // A general may not outgrow his lord. If the lord is at level 40 and the general reaches 40,
    // he is taken off the field, as `obstacleOf` would now refuse him further levels.
    if (this._generalData && level >= role.level && isDrilling(this._generalData)) {
      Connection.get().send(Protocol.C_2_S_OVER_TRAIN_GENERAL, { general_id, style: 0 });
    }
  }

  // Display

  private _showAll(): void {
    // The field is redrawn as well, by way of `_showDrillType` and `_showSlots`.
    this._showLevelPrices();
    this._showProgress();
    this._showDrillType();
    this._showDrillButton();
  }

  private _showProgress(): void {
    const general = this._general;
    // Without a general the values of a beginner stand in, so the bar is empty and the texts still
    // have numbers.
    const { level = 1, current_exp = 0, reincarnation_times = 0 } = general ?? {};
    const needed = Formula.getGeneralUpgradeExp(level);
    const most = Account.get().role.general.getMaxReincarnationTime();
    writeText(this._topNode, 'titleBg0/valLb', `${reincarnation_times}/${most}`);
    writeText(this._topNode, 'titleBg2/valLb', outOf(current_exp, needed));
    // Experience can exceed what the level needs, for instance 150 of 100; the bar then stays at
    // 1.
    this._expBar.progress = Math.min(1, current_exp / needed);
  }

  private _showDrillType(): void {
    this._curDrillType = Account.get().role.general.getPatternType();
    const row = StaticData.instance.types.getTrainingIntensityById(this._curDrillType);
    // Rounding removes the remains of floating point: with a factor of 100, an effect of 1.1 would
    // give 110.00000000000001.
    const percent = Math.round((row?.effect ?? 1) * CommonConfig.PERCENT_COUNT);
    const colour = DRILL_COLOURS[row?.ident ?? 0];
    writeText(this._topNode, 'drillBg0/valLb', row ? `${row.name}(${percent}%)` : '', colour);
    this._showSlots();
  }

  private _showSlots(): void {
    const { trainNums } = Account.get().role;
    writeText(this._topNode, 'drillBg2/valLb', `${this._curUsedPos}/${trainNums}`);
    // The field works out for itself who is drilling, so its figures do not depend on the count in
    // the text above it.
    this._field.show(this._general);
  }

  private _showDrillButton(): void {
    const general = this._general;
    const isAtIt = general !== null && isDrilling(general);
    writeText(
      this._topNode,
      'btnDrill/lbTitle',
      getText(isAtIt ? 'train.endtrain' : 'train.curmode1'),
    );
    // The buttons are off just while he could begin to drill, when a hint to do so is what helps.
    // With any other obstacle they stay on, so that a tap reaches `mayGainLevels` and names it.
    const mayBegin = general !== null && !isAtIt && obstacleOf(general) === null;
    for (const button of this._raising) {
      button.interactable = !mayBegin;
    }
  }

  private _showLevelPrices(): void {
    const { geste, gold } = Account.get().role;
    const general = this._general;
    const merit = general ? meritOf(general) : 0;
    // What is left to the next level: if it takes 500 and he has 120, this is 380. With nobody
    // chosen it is 0.
    const missing = general ? Formula.getGeneralUpgradeExp(general.level) - general.current_exp : 0;
    const price = goldPrice();
    writeText(this._downNode, 'titleBg0/layout/valLb', geste);
    writeText(this._downNode, 'titleBg1/layout/valLb', missing);
    writeText(this._downNode, 'titleBg2/layout/valLb', merit);
    writeText(this._downNode, 'btnLvlUp/layout/val', merit, inkOf(merit, geste));
    writeText(this._downNode, 'btnGold/layout/val', price, inkOf(price, gold));
  }
}

/** Shows a hint at a button when the player has come far enough to need it. */
function pointAt(hint: WEAK_GUIDE_KEY): void {
  if (Account.get().role.campaign.isNpcPass(CAMPAIGN_NPC_ID.ZHANG_YAN)) {
    NewGuideMgr.instance.checkDoWeakGuide(hint);
  }
}

/** The text that says why a general cannot grow now. */
function obstacleOf(general: GeneralData): string | null {
  const { role } = Account.get();
  if (role.general.inheritCellGenerals.has(general.id)) {
    return 'generalAppoint.error.train';
  }
  // With a lord at level 40, a general at 39 may grow and one at 40 may not. The lord's own level
  // then decides the text: below the highest level it points to the main hall, at the highest
  // there is nothing left to build.
  if (general.level < role.level) {
    return null;
  }
  return role.level < StaticData.instance.levelLimit.maxLevel ? NEEDS_HALL : 'build.top';
}

/** Shows why a general cannot drill; one who needs a higher main hall is led there. */
function refuse(obstacle: string): void {
  warn(obstacle);
  // While a guide is running, the building view stays closed and just the text appears.
  if (obstacle === NEEDS_HALL && !NewGuideMgr.instance.isGuideStart) {
    Account.get().role.mainCity.showBuildLevelView(BuildEnum.MAIN_CITY);
  }
}

/**
 * Not a mere question: on refusal it shows the reason and may open the main hall. Call it on a
 * tap, not while drawing; `obstacleOf` is the silent one.
 */
function mayGainLevels(general: GeneralData): boolean {
  const obstacle = obstacleOf(general) ?? (isDrilling(general) ? null : NOT_DRILLING);
  if (obstacle) {
    refuse(obstacle);
  }
  return !obstacle;
}

/**
 * If the table has no row for this limit, a rate of 1 is used.
 */
function meritOf(general: GeneralData): number {
  const limit = StaticData.instance.types.getMaxLimitById(MAX_LIMIT.GENERAL_UP_EXP_RATE);
  return meritForLevel(general, limit?.value ?? 1);
}

/**
 * The price depends on the number of levels already bought with gold, so it has to be shown anew
 * after a purchase.
 */
function goldPrice(): number {
  const { role } = Account.get();
  const limit = StaticData.instance.types.getGoldPayValByType(GOLD_PAY_TYPE.GOLD_BREAK_LIMIT);
  return goldForLevel(
    role.general.goldFlyTime,
    limit,
    role.getDiscountById(DISCOUNT_TYPE.DRILL_GOLD),
  );
}

/** Red is a price that the player cannot pay. */
const inkOf = (price: number, owned: number): number => (owned < price ? INK.loss : INK.gold);
