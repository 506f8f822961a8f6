/*
 * Shows the season pass on three tabs, one for level rewards and two for tasks, in step with the
 * account's emperorEdict model. Opening the screen draws the stored state first and then requests
 * a newer one; PASSPORT_INFO leads to _onPassportInfo, which redraws the level, strips, tasks and
 * red points. Answers to a level claim, a secret order or a purchase of the rank update their own
 * parts first and then request the state again. _showSeason sets _isOn before _menuClick decides
 * what is visible, so a change of season also reaches the open tab.
 */
import { Account } from '@/cache/account/Account';
import type { EmperorEditct, PassTasks } from '@/cache/EmperorEditct';
import { ask, warnIfRefused } from '@/core/common/ask';
import { CountDown } from '@/core/common/CountDown';
import { countTo } from '@/core/common/countTo';
import { Speaker } from '@/core/common/Speaker';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { EMPEROR_EDICT } from '@/core/enum/EmperorEdictEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  instantiate,
  Label,
  Node,
  ProgressBar,
  prefabRef,
  ref,
  refs,
  Sprite,
  Toggle,
  withCommas,
} from '@/engine';
import { announceGoods } from '@/modules/warehouse/announceGoods';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { readMark } from '@/rules/emperorEdict';
import { getCostInfoNew, getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { KitButton } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { EmperorEdictBuyView } from './EmperorEdictBuyView';
import { EmperorEdictTaskItem } from './EmperorEdictTaskItem';
import { SingleLvItem } from './SingleLvItem';

/**
 * Positions of the tabs among their siblings. onTab reads the index from the scene, so the order
 * of the toggles must match these numbers.
 */
const [LEVELS, DAY, WEEK] = [0, 1, 2];
/** Number of different lines that the emperor has for each occasion. */
const LINES = { greet: 10, rise: 4, claim: 3, done: 5 } as const;
/** Largest number of toasts after a claim. */
const MOST_LINES = 3;
/** Seconds for which toasts and ticks stay in view after a claim. */
const READ = 1.6;
/**
 * Duration of the scroll to the player's level.
 */
const GLIDE = 0.6;
/** Width of a level's strip with its gap. */
const STRIP = 154;
/** Positions of the higher rank's offer, further left where the secret orders need room. */
const OFFER_X = { levels: 0, tasks: -210 } as const;

/** Screen of the season pass: rewards of its levels, and tasks that earn points. */
export class EmperorEdictView extends UIView {
  _taskItem = prefabRef();
  /**
   * Markers in the order of the tabs: level rewards, daily tasks, weekly tasks. _showRedPoints
   * fills them by index.
   */
  _redPoints = refs(Node);
  private _barExp = ref(ProgressBar);
  private _lb_sp_lv = ref(Label);
  private _spr_sp_reward = ref(Sprite);
  private _lb_sp_name = ref(Label);
  private _lb_sp_desc = ref(Label);
  private _spNum = ref(Label, 'special/spr_sp_reward/num');
  private _spTag = ref(Node, 'special/tag');
  private _seal = ref(Node, 'level/seal');
  private _lbLvl = ref(Label, 'level/seal/lb_lvl');
  private _expVal = ref(Label, 'level/layout_exp/exp_val');
  private _until = ref(Node, 'level/until');
  private _lbOverValue = ref(Label, 'level/until/lb_over_value');
  private _emperor = ref(Speaker, 'speech');

  private _rewardLayout = ref(Node, 'scroll/silk/reward_layout');
  private _levelList = ref(SuperScrollView, 'scroll/silk/reward_layout/svg_level_list');
  private _taskLayout = ref(Node, 'task_layout');
  private _taskList = ref(Node, 'task_layout/svg_task_list/view/content');
  private _togUserOrder = ref(Toggle, 'task_layout/tog_useorder');
  private _lbOrderNum = ref(Label, 'task_layout/orders/lb_order_num');
  private _over = ref(Node, 'over');
  private _btnAdvance = ref(KitButton, 'btn_advance');
  private _btnOnekeyReward = ref(Node, 'btn_onekey_reward');
  private _btnBuyLevel = ref(Node, 'level/btn_buy_level');
  private _buyView = ref(EmperorEdictBuyView, 'emperor_edict_buy_view');

  private _curIndex = LEVELS;
  /**
   * Whether the toggle for secret orders is on; the task rows receive it together with their task.
   */
  private _isOneKey = false;
  /**
   * Result of the last run of _season. While it is false, _menuClick shows the notice of the end
   * in place of the tabs.
   */
  private _isOn = false;
  /** Level that was shown last. */
  private _level = 0;
  /**
   * When the time is up, _showSeason runs again, finds the season over and closes the tabs.
   */
  private readonly _season = new CountDown(this, () => {}, this._showSeason.bind(this));

  /**
   * The listeners are in place before the state is requested, so that its answer is heard. The
   * stored state is drawn first; _level is still 0 at that point, so this first _onPassportInfo
   * does not celebrate a rise.
   */
  override start(): void {
    super.start();
    this.on(EventEnum.PASSPORT_INFO, this._onPassportInfo);
    this.on(EventEnum.PASSPORT, () => this.soon(this._buildLevels));
    this.on(EventEnum.ACTIVITY_DAY, this._showSeason);
    this.hear(Protocol.S_2_C_PASSPORT_ADDEXP, this._s2cPassportAddexp);
    this.hear(Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO, this._s2cPassportDaylyTaskInfo);
    this.hear(Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO, this._s2cPassportWeekTaskInfo);
    this.hear(Protocol.S_2_C_PASSPORT_USE_SECRETORDER, this._s2cPassportUseSecretOrder);
    this.hear(Protocol.S_2_C_PASSPORT_GET_TASK_REWARD, this._s2cPassportGetTaskReward);
    this.hear(Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD, this._s2cPassportGetLevelReward);
    this.hear(Protocol.S_2_C_PASSPORT_RECHARGE, this._s2cPassportRechareg);
    this._buyView.initData();
    this._showSeason();
    this._buildLevels();
    this._onPassportInfo();
    this._ask();
    this._say('greet');
  }

  private get _edict(): EmperorEditct {
    return Account.get().role.emperorEdict;
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_PASSPORT_INFO);
  }

  private _say(occasion: keyof typeof LINES): void {
    // Texts are numbered from 1. For a claim with 3 lines, a random 0.99 gives 1 + floor(2.97) =
    // 3, so the key is passport.claim3.
    const line = 1 + Math.floor(Math.random() * LINES[occasion]);
    this._emperor.say(getText(`passport.${occasion}${line}`), occasion !== 'greet');
  }

  // Season and tabs

  /** Shows the present season; a new one may begin while the screen is open. */
  private _showSeason(): void {
    const day = Account.get().role.activity.getActivityDayInfo(ACTIVITY_TYPE.PASSPORT);
    // Without an activity the end is 0, a moment long past, which counts as a finished season.
    const end = day?.endTime ?? 0;
    this._isOn = this._season.run(end);
    this._until.active = this._isOn;
    // The model keeps the end in seconds, the formatter is given milliseconds.
    this._lbOverValue.text = DateTimeUtil.dateYearMonthDayHour(
      end * 1000,
      SHOW_DOWN_TIME_TYPE.CHINESE,
    );
    // Applies the new _isOn to the open tab. Without this call the rewards of a finished season
    // would stay in view.
    this._menuClick(this._curIndex);
  }

  onTab({ node }: Toggle): void {
    this._menuClick(node.parent?.children.indexOf(node) ?? LEVELS);
  }

  /**
   * Stores the tab even while no season runs, so that the same tab returns when the next one
   * begins. Visibility depends on both _isOn and the tab, which is why _showSeason comes through
   * here as well.
   */
  private _menuClick(index: number): void {
    const isLevels = index === LEVELS;
    this._curIndex = index;
    this._over.active = !this._isOn;
    this._rewardLayout.active = this._isOn && isLevels;
    this._taskLayout.active = this._isOn && !isLevels;
    this._btnOnekeyReward.active = this._isOn && isLevels;
    this._btnBuyLevel.active = this._isOn;
    this._btnAdvance.node.active = this._isOn;
    this._btnAdvance.node.x = isLevels ? OFFER_X.levels : OFFER_X.tasks;
    this._showTasks();
  }

  private _showRedPoints(): void {
    const edict = this._edict;
    // Same order as the tabs; a changed order would put the markers on the wrong ones.
    const waiting = [!edict.isAllDrawn, edict.hasTaskReward(true), edict.hasTaskReward(false)];
    for (const [index, redPoint] of this._redPoints.entries()) {
      redPoint.active = waiting[index];
    }
  }

  // The player's level

  private _onPassportInfo(): void {
    const { level } = this._edict.passportInfo;
    // A _level of 0 means that nothing was shown yet, so opening the screen at level 12 is no
    // rise, while news of level 13 afterwards is.
    const hasRisen = this._level > 0 && level > this._level;
    // Must be set before _refreshRewards, because _showLevel scrolls to _level.
    this._level = level;
    this._initData();
    this._refreshRewards();
    this._showTasks();
    this._showRedPoints();
    if (hasRisen) {
      shine(this._seal);
      this._say('rise');
    }
  }

  private _initData(): void {
    const { level, curExp, taskPoint, senior } = this._edict.passportInfo;
    // The bar measures the way to the next level. At the highest level it keeps using that level's
    // own entry, since there is none beyond.
    const next = Math.min(level + 1, EMPEROR_EDICT.MAX_LVL);
    const needExp = StaticData.instance.passPortData.getLevelInfoByLvl(next)?.needExp ?? 0;
    this._lbLvl.text = level;
    countTo(this._expVal, curExp, (exp) => outOf(exp, needExp));
    // A missing entry gives a needExp of 0, and the bar stays empty instead of dividing by zero.
    // With 30 of 120 points it stands at 0.25.
    this._barExp.progress = needExp > 0 ? curExp / needExp : 0;
    this._lbOrderNum.text = taskPoint;
    CCUtil.btnName(this._btnAdvance, getText(senior > 0 ? 'passport.advanced' : '23405'));
    this._showSpecial();
  }

  /** Shows the next great reward of the higher rank. */
  private _showSpecial(): void {
    const special = Math.max(0, Math.trunc(this._edict.getNextSpecialLv() ?? 0));
    const reward = this._edict.getNextSpecialReward();
    this._lb_sp_lv.text = special;
    this._spr_sp_reward.node.active = reward !== null;
    this._spTag.active = reward !== null;
    // Cleared first, because without a next reward nothing below writes these labels and the
    // previous name would remain.
    this._lb_sp_name.text = '';
    this._lb_sp_desc.text = '';
    if (reward) {
      const { costType, tag, num } = reward;
      const [icon, name, , desc = ''] = getRewardIconPathAndNameAndCount(
        costType,
        tag,
        false,
        true,
      );
      showAsyncImage(this._spr_sp_reward, icon);
      // This label is a child of the reward's picture and disappears with it, so it needs no
      // clearing.
      this._spNum.text = num;
      this._lb_sp_name.text = name;
      this._lb_sp_desc.text = desc;
    }
  }

  // The levels

  private _buildLevels(): void {
    const { allLv, maxLv } = this._edict;
    this._levelList.releaseAllItem();
    // The strips are filled over several frames, so the scroll to the player's level waits for the
    // callback. Without described levels the list is left empty.
    void this._levelList.setData(maxLv > 0 ? allLv : [], true, () => this._showLevel());
  }

  /** Refreshes the existing strips; those made later read the state themselves. */
  private _refreshRewards(): void {
    for (const strip of this._levelList.node.getComponentsInChildren(SingleLvItem)) {
      strip.refresh();
    }
    // While strips are still being made, the callback from _buildLevels does the scrolling at the
    // end.
    if (this._levelList.isLoadingFinished) {
      this._showLevel();
    }
  }

  /** Scrolls to the player's level, aligned to the edge of a strip. */
  private _showLevel(): void {
    if (this._edict.maxLv === 0) {
      return;
    }
    // The level's share of the list is turned into an offset and cut down to whole strips. With a
    // largest offset of 1000, level 5 and 12 entries, way is about 416.7; the remainder by 154 is
    // about 108.7, so the list stops at 308, two strips in.
    const way = this._levelList.maxOffset.x * (this._level / this._edict.allLv.length);
    this._levelList.scrollToOffset({ x: way - (way % STRIP) }, GLIDE);
  }

  onAdvance(): void {
    UIManager.instance.open(ViewModule.EMPEROR_EDICT_ADVANCE_VIEW, this._edict.passportInfo.senior);
  }

  onPreview(): void {
    UIManager.instance.open(ViewModule.EMPEROR_EDICT_PREVIEW_VIEW);
  }

  onBuyLevel(): void {
    this._buyView.showSelf();
  }

  _btnGetReward(): void {
    if (this._edict.isAllDrawn) {
      warn('passport.text35');
      return;
    }
    // A refusal arrives as a plain PASSPORT_INFO instead of the claim's answer. While the screen
    // is open, _s2cPassportGetLevelReward handles the answer and requests the state itself.
    ask(Protocol.C_2_S_PASSPORT_GET_LEVEL_REWARD, {}, Protocol.S_2_C_PASSPORT_GET_LEVEL_REWARD, {
      refusal: Protocol.S_2_C_PASSPORT_INFO,
      onRefusal: warnIfRefused('passport.changed'),
      onAnswer: () => {
        // The player may have closed the window meanwhile.
        if (!this.isValid) {
          Connection.get().send(Protocol.C_2_S_PASSPORT_INFO);
        }
      },
    });
  }

  private _s2cPassportGetLevelReward({
    drawLevel,
  }: Answers['S_2_C_PASSPORT_GET_LEVEL_REWARD']): void {
    const { passportInfo } = this._edict;
    inform('passport.text34');
    // passportInfo.drawLevel still holds the old mark here. The sums and the great rewards are
    // taken between the old and the new mark, so both must come before the assignment below.
    this._tell([...this._sumUp(passportInfo.drawLevel, drawLevel)]);
    const great = this._edict
      .getSpecialRewardsBetween(passportInfo.drawLevel, drawLevel)
      .map(({ costType, tag, num }) => getCostInfoNew(costType, tag, num));
    // Waits until the toasts and ticks have been seen. The list was built beforehand, so the new
    // mark does not change it.
    this.scheduleOnce(() => announceGoods('won.edict', great), READ);
    passportInfo.drawLevel = drawLevel;
    // The strips read the mark from the model, so they can show their ticks only after it has been
    // stored.
    this._refreshRewards();
    this._showRedPoints();
    this._say('claim');
    this._ask();
  }

  /** Shows the claimed goods in toasts, several to a line if there are many. */
  private _tell(sums: readonly (readonly [name: string, sum: number])[]): void {
    const things = sums.map(([name, sum]) => `${name}*${withCommas(sum)}`);
    // Seven kinds of goods give ceil(7 / 3) = 3 to a line, hence toasts with 3, 3 and 1. With no
    // goods this is 0, but the loop then ends before its first round.
    const inLine = Math.ceil(things.length / MOST_LINES);
    for (let first = 0; first < things.length; first += inLine) {
      const line = things.slice(first, first + inLine).join('、');
      informOf(getText('passport.onekey.get') + line);
    }
  }

  /** Sums of the free rewards between two claimed levels, by name. */
  private _sumUp(from: number, to: number): Map<string, number> {
    const { maxLv, oRewards } = this._edict;
    const sums = new Map<string, number>();
    // A mark may lie beyond the last described level, for which oRewards has no entry of its own;
    // the sum stops at maxLv.
    const last = Math.min(readMark(to).level, maxLv);
    // Starts after the level already claimed. From mark 17 to 25 with ten described levels, levels
    // 9 and 10 are counted.
    for (let level = readMark(from).level + 1; level <= last; level++) {
      for (const { costType, tag, num } of oRewards.get(level) ?? []) {
        const [, name] = getRewardIconPathAndNameAndCount(costType, tag);
        sums.set(name, (sums.get(name) ?? 0) + num);
      }
    }
    return sums;
  }

  private _s2cPassportAddexp(): void {
    this._ask();
  }

  /** Hides the offer after the higher rank has been bought. */
  private _s2cPassportRechareg({ senior }: Answers['S_2_C_PASSPORT_RECHARGE']): void {
    // Stored before the redraw, so that the button's name and the locks of the strips change
    // without waiting for the requested state.
    this._edict.passportInfo.senior = senior;
    UIManager.instance.hide(ViewModule.EMPEROR_EDICT_ADVANCE_VIEW);
    this._onPassportInfo();
    this._ask();
  }

  // The tasks

  private _showTasks(): void {
    const { dayTasks, weekTasks } = this._edict;
    // The levels tab has no task list; the rows are brought up to date when a task tab is opened.
    if (this._curIndex !== LEVELS) {
      this._refreshTaskList(this._curIndex === DAY ? dayTasks : weekTasks);
    }
  }

  onUserOrder({ isChecked }: Toggle): void {
    this._isOneKey = isChecked;
    this._showTasks();
  }

  /**
   * Updates the tasks in their existing rows, so that a locked button stays locked until its
   * answer.
   */
  private _refreshTaskList(tasks: PassTasks): void {
    const { passportInfo } = this._edict;
    for (const [index, task] of tasks.entries()) {
      // Rows are matched by position. A new row is appended at the end, which is exactly this
      // index, because earlier positions are filled already.
      const row = this._taskList.children[index] ?? this._addTask();
      const item = row.getComponent(EmperorEdictTaskItem);
      item?.initData(task, this._curIndex, passportInfo, this._isOneKey);
    }
    // Removes what a longer list has left: with 5 rows and 3 tasks, the rows at 3 and 4 go. slice
    // makes a copy, so removing rows does not disturb the loop.
    for (const row of this._taskList.children.slice(tasks.length)) {
      row.destroy();
    }
  }

  private _addTask(): Node {
    const row = instantiate(this._taskItem);
    // Done once for a new row, before its first initData; reused rows do not pass here again.
    row.getComponent(EmperorEdictTaskItem)?.init();
    this._taskList.addChild(row);
    return row;
  }

  /** Shows the daily tasks, which the model has stored before. */
  private _s2cPassportDaylyTaskInfo(): void {
    this._showTasks();
    this._showRedPoints();
  }

  private _s2cPassportWeekTaskInfo(): void {
    this._showTasks();
    this._showRedPoints();
  }

  private _s2cPassportGetTaskReward({
    bDayReward,
    ident,
  }: Answers['S_2_C_PASSPORT_GET_TASK_REWARD']): void {
    this._showRedPoints();
    this._say('done');
    // Daily and weekly tasks may share an ident, so the row is looked up only if the open tab
    // shows the list that the answer means. Otherwise a task of the same number in the other list
    // would appear claimed.
    if (this._curIndex === (bDayReward === 1 ? DAY : WEEK)) {
      const row = this._taskList.find(String(ident));
      row?.getComponent(EmperorEdictTaskItem)?.showBtnGeted();
    }
  }

  private _s2cPassportUseSecretOrder(): void {
    const { material } = Account.get().role;
    const { PASSPORT_POINT } = REWARD_GOODS_TYPE;
    // The flag and the toggle are reset together, and before _showTasks, because the rows are
    // drawn with the flag. A secret order thus has to be switched on anew each time.
    this._isOneKey = false;
    this._togUserOrder.setSilently(false);
    this._showTasks();
    this._showRedPoints();
    this._ask();
    // Announces the points again, so that other screens update them.
    material.updateResourceById(PASSPORT_POINT, material.getResourceCount(PASSPORT_POINT));
  }
}
