/*
 * Runs the screen of a governed city: its values, its quarter, the town and the clouds that hide a
 * change of quarter. Server news, events and closed clouds all lead to _updataData, which draws,
 * starts the clouds or leaves for the school. On a change the clouds close, the new quarter is
 * drawn behind them, the report opens, and they part once it is gone. _cloudAniType, _isCovered
 * and _loadSeconds hold the phase of this sequence and must change together, which _playCloudAni
 * takes care of.
 */
import { Account } from '@/cache/account/Account';
import type { Child } from '@/cache/child/Child';
import type { ChildData } from '@/cache/child/ChildData';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CHILD_CITY_CLOUD_TYPE as Clouds,
  CHILD_CITY_QUARTER as Quarter,
} from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, Label, Node, Picture, ProgressBar, ref, refs } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { AFFAIRS, CHILD_CITY_BASE_COUNTS, gainOf, stageOf } from '@/rules/childCity';
import type { ChildCityRow } from '@/static_data/RedChildrenCityJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { KidFigure } from '../KidFigure';
import { AffairPlate } from './AffairPlate';
import { ChildCityAchievePanel } from './ChildCityAchievePanel';
import { cityLook, seasonOf } from './cityLook';
import { endQuarter } from './endQuarter';
import { goHome } from './goHome';
import { governorLook } from './governorLook';
import { Town } from './Town';
import { WAY } from './takeRoad';
import { Valley } from './Valley';

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
const QUARTERS_A_YEAR = 4;
/** Delay of one frame, during which clouds cover the screen. */
const NEXT_FRAME = 0.016;
/** Longest time in seconds that the clouds wait for the pictures behind them. */
const LOAD_TIMEOUT = 4;

/** City that a child governs for eight quarters. */
export class ChildCityUI extends UIView {
  /** Plates in the order of `AFFAIRS`. */
  _plates = refs(AffairPlate);
  /**
   * In the order of the quarters, as _showQuarter compares each index with the current quarter.
   */
  _quarterDots = refs(Picture);

  private _cloudAni = ref(Animator, 'cloudAni');
  private _mainBg = ref(Node, 'mainBg');
  private _painting = ref(Node, 'mainBg/painting');
  private _town = ref(Town, 'mainBg/painting/town');
  private _governor = ref(KidFigure, 'mainBg/painting/town/kid');
  private _head = ref(CommonHeadView, 'mainBg/headNode/common_head_ui');
  private _year = ref(Label, 'mainBg/topBar/year');
  private _quarterIcon = ref(Picture, 'mainBg/topBar/quarterIcon');
  private _actionBar = ref(ProgressBar, 'mainBg/actionBar/bar');
  private _action = ref(Label, 'mainBg/actionBar/val');
  private _nextLabel = ref(Label, 'mainBg/bottomBar/nextSeasionBtn/label');
  private _nextTimes = ref(Label, 'mainBg/bottomBar/nextSeasionBtn/timesLb');
  private _treasureTimes = ref(Label, 'mainBg/bottomBar/treasureBtn/timesLb');
  private _achievePanel = ref(ChildCityAchievePanel, 'mainBg/ChildCityAchievePanel');
  private _tipsNode = ref(Node, 'mainBg/tipsNode');
  private _tipsLb = ref(Label, 'mainBg/tipsNode/strLabel');

  /**
   * Unset until _updataData has passed its checks for the first time, hence the optional access in
   * _s2cCityTeach.
   */
  private _childData!: ChildData;
  private _cityQuality = 0;
  private _cloudAniType = Clouds.NULL;
  /** Whether the clouds are closed, until the player has read the report of the quarter. */
  private _isCovered = false;
  /** Seconds for which the clouds still wait for pictures; 0 once they part. */
  private _loadSeconds = 0;
  /** Shown quarter. */
  private _quarter: number | null = null;

  private get _model(): Child {
    return Account.get().role.child;
  }

  override onLoad(): void {
    super.onLoad();
    const { instance: ui } = UIManager;
    coverWindow(this._painting);
    coverWindow(this._cloudAni.node);
    this._showPopTips(false);
    // Stays off until _arrive. Meanwhile _updataData returns early, so events that come too soon
    // draw nothing.
    this._mainBg.active = false;
    // One callback serves both animations; it tells them apart by _cloudAniType.
    this._cloudAni.node.on('animation-finished', this._cloudAniCallBack, this);
    for (const { node } of this._plates) {
      node.on('touch-start', () => this._showPopTips(true, node), this);
      node.on('touch-end', () => this._showPopTips(false), this);
      node.on('touch-cancel', () => this._showPopTips(false), this);
    }
    this.on(EventEnum.CHILD_UPDATE_CITY_INFO, this._updataData);
    this.on(EventEnum.CHILD_NEXT_QUARTER, this._nextQuarterUpdate);
    this.on(EventEnum.CHILD_DISAPPEAR_QUARTER, this._disappearQuarter);
    this.on(EventEnum.CHILD_CLICK_NEXT_QUARTER, this._onClickNextQuarter);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_TEACH, this._s2cCityTeach);
    ui.hide(ViewModule.CHILD_CITY_INFO_VIEW);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this._onClose, this);
    const school = UIManager.instance.getView(ViewModule.CHILD_SCHOOL_VIEW);
    // If the valley of the school is still playing a departure, the clouds stay hidden and the
    // arrival waits for WAY instead of one frame, so the scene isn't cut off.
    const isOnItsWay = school?.node.getComponentInChildren(Valley)?.isLeaving;
    this._cloudAni.node.active = !isOnItsWay;
    this.scheduleOnce(() => this._arrive(), isOnItsWay ? WAY : NEXT_FRAME);
    const child = this._model.curChildInfo;
    if (child) {
      this.watch(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos: child.pos });
    }
  }

  private _arrive(): void {
    UIManager.instance.hide(ViewModule.CHILD_SCHOOL_VIEW);
    this._mainBg.active = true;
    // Needs the active background set above. As no clouds are closing yet and no quarter has been
    // shown, this call draws the town that the parting clouds then wait for.
    this._updataData();
    this._playCloudAni(Clouds.DISAPPEAR);
  }

  /** Parts the clouds as soon as the report is gone, for whatever reason. */
  override update(seconds: number): void {
    super.update(seconds);
    if (this._loadSeconds > 0) {
      // A painted town ends the wait at once. Otherwise the time is held at 0: 0.01 left minus a
      // frame of 0.016 gives 0 and not -0.006, so the test for 0 below succeeds.
      this._loadSeconds = this._town.isPainted ? 0 : Math.max(0, this._loadSeconds - seconds);
      if (this._loadSeconds === 0) {
        this._cloudAni.play('QT193_1');
      }
    }
    // A report that is due counts as open, so one just requested isn't taken for closed.
    // _disappearQuarter clears _isCovered, so this doesn't fire again after the report's own
    // event.
    if (
      this._isCovered &&
      !UIManager.instance.isOpenOrDue(ViewModule.CHILD_CITY_QUARTER_RESULT_VIEW)
    ) {
      this._disappearQuarter();
    }
  }

  // Display

  private _updataData(): void {
    const child = this._model.curChildInfo;
    const city = StaticData.instance.childCity.getItemById(child?.selectedCityId ?? 0);
    // Must precede the check below, which could otherwise leave for the school before the arrival.
    if (!this._mainBg.active) {
      return;
    }
    if (!child || !city || child.quarter >= Quarter.EIGHT) {
      // The child may have left the city while the link was lost.
      this._leave(child);
      return;
    }
    this._childData = child;
    this._cityQuality = city.quality;
    // Written to the child itself, not kept in this view; a quality without an entry gives 0.
    child.baseCount = CHILD_CITY_BASE_COUNTS[city.quality] ?? 0;
    this._head.title = city.name;
    this._showValues(child);
    // If quarter 2 is shown and the child is at 3, this branch closes the clouds and leaves the
    // old picture in place. Once they are closed the other branch draws quarter 3 and stores it,
    // so the next call sees no increase. While they are still closing neither branch runs, and the
    // town doesn't change in plain sight.
    if (this._quarter !== null && child.quarter > this._quarter && !this._isClouded) {
      this._nextQuarterUpdate();
    } else if (!this._isClouded || this._isCovered) {
      this._showQuarter(child);
      this._updateCityBg(child, city);
    }
    this._achievePanel.updateList(city.quality);
    // The guide clears this flag when it loads, which keeps later refreshes from opening it again.
    if (this._model.showCityGuide) {
      UIManager.instance.open(ViewModule.CHILD_CITY_PLAY_GUIDE_VIEW);
    }
  }

  private _showValues(child: ChildData): void {
    const { CHILD_MAX_ACTION_VAL: most } = CommonConfig;
    const action = child.getAffairVal(Value.ACTION);
    const left = getText('rich.label.left');
    this._plates.forEach((plate, index) => {
      // Plate and affair are matched by index alone, so both lists must keep the same order.
      plate.show(child.getAffairVal(AFFAIRS[index]));
    });
    this._actionBar.progress = action / most;
    this._action.text = outOf(action, most);
    this._treasureTimes.text =
      getText('child.city.left') + child.getAffairVal(Value.LEFT_TREASURE_TIME);
    this._nextTimes.text = left + child.getAffairVal(Value.RESET_TIME);
  }

  private _showQuarter({ quarter }: ChildData): void {
    // Quarters count from 0: quarter 5 gives floor(5 / 4) + 1 = year 2 and is labelled as 6.
    const year = Math.floor(quarter / QUARTERS_A_YEAR) + 1;
    const isLast = quarter >= Quarter.SEVEN;
    this._quarter = quarter;
    this._year.text = markedText('child.city.text1', year, quarter + 1);
    this._quarterIcon.path = `ui/scenes/child_city/season/${seasonOf(quarter)}`;
    this._nextLabel.text = getText(isLast ? 'wifeandson.city.text8' : 'wifeandson.city.text5');
    this._quarterDots.forEach((dot, index) => {
      // In quarter 2 the dots 0 and 1 are past, dot 2 is now and the rest are next.
      const when = index < quarter ? 'past' : index > quarter ? 'next' : 'now';
      dot.path = `ui/scenes/child_city/quarter/${when}`;
    });
  }

  private _updateCityBg(child: ChildData, city: ChildCityRow): void {
    // Depends on prosperity too, so the town may change its stage within a quarter.
    const stage = stageOf(city.quality, child.getAffairVal(Value.PROSPERITY));
    const { hall } = cityLook(city);
    this._town.show({ hall, season: seasonOf(child.quarter), stage, name: city.name });
    this._governor.show(governorLook(child), 'stand');
  }

  /** Shows the value of an affair and the child's gains from it. */
  private _showPopTips(isShown: boolean, plate?: Node): void {
    this._tipsNode.active = isShown;
    if (plate) {
      // Lists all the affairs whichever plate is pressed; the plate decides just the position of
      // the tip.
      this._tipsLb.text = AFFAIRS.map((affair) => this._getTipsStr(affair)).join('\n');
      // Converts to the coordinates of the background, since the tip is its child and the plate
      // may have another parent.
      const place = this._mainBg.toLocal(plate.toWorld());
      // Moves the tip towards the middle: a plate at x = 300 puts it at 300 - 250 = 50, one at
      // -300 puts it at -50.
      const side = place.x > 0 ? -1 : 1;
      this._tipsNode.setPosition(place.x + side * BESIDE, place.y);
    }
  }

  private _getTipsStr(affair: Value): string {
    const { requirementTypeJson: types } = StaticData.instance;
    const value = this._childData.getAffairVal(affair);
    const gain = gainOf(affair, this._cityQuality, value);
    // The name of the raised value is found by a fixed offset from the affair's id, so the two
    // ranges of ids must stay in step.
    const raised = types.getTypeName(affair + CommonConfig.CHILD_AFFAIRS_TYPE_DIFF);
    return `${types.getTypeName(affair)}:${value}   ${raised}+${gain}`;
  }

  // Buttons

  _onClickNextQuarter(): void {
    endQuarter(this._childData, this._cityQuality);
  }

  _doBackHome(): void {
    goHome(this._childData, this._cityQuality);
  }

  onDesc(): void {
    UIManager.instance.open(ViewModule.CHILD_CITY_PLAY_GUIDE_VIEW);
  }

  onTreasure(): void {
    UIManager.instance.open(ViewModule.CHILD_CITY_DIG_VIEW);
  }

  onInterior(): void {
    UIManager.instance.open(ViewModule.CHILD_CITY_AFFAIRS_VIEW);
  }

  private _onClose(): void {
    Connection.get().send(Protocol.C_2_S_CONFIDANT_SYS_INFO);
    this.disposeSelf();
  }

  private _leave(child?: ChildData): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.CHILD_SCHOOL_VIEW, child);
  }

  private _s2cCityTeach({ pos }: { pos: number }): void {
    // Ignores an answer for another child, or one that comes before any data has been stored.
    if (pos === this._childData?.pos) {
      this._updataData();
    }
  }

  // Change of the quarter

  /** Whether the clouds are closing or closed. */
  private get _isClouded(): boolean {
    // Doesn't tell closing from closed; _isCovered makes that difference.
    return this._cloudAniType === Clouds.APPEAR;
  }

  private _nextQuarterUpdate(): void {
    this._playCloudAni(Clouds.APPEAR);
  }

  private _disappearQuarter(): void {
    // Comes first, because it ends the clouded state; _updataData then draws again, or closes the
    // clouds anew if the quarter has risen further.
    this._playCloudAni(Clouds.DISAPPEAR);
    this._updataData();
  }

  private _playCloudAni(type: Clouds): void {
    this._cloudAniType = type;
    this._isCovered = false;
    this._cloudAni.node.active = true;
    // Parting isn't played here: the time set makes update start it once the town is painted or
    // the wait runs out. Closing sets 0, which cancels a wait still running, and plays at once.
    this._loadSeconds = type === Clouds.DISAPPEAR ? LOAD_TIMEOUT : 0;
    if (type === Clouds.APPEAR) {
      this._cloudAni.play('QT193_2');
    }
  }

  private _cloudAniCallBack(): void {
    if (this._isClouded) {
      // Must be set before _updataData, which draws behind clouds only when they are fully closed.
      this._isCovered = true;
      this._updataData();
      UIManager.instance.open(ViewModule.CHILD_CITY_QUARTER_RESULT_VIEW);
    } else {
      // Switched off after parting; _playCloudAni switches the node on again for the next change.
      this._cloudAni.node.active = false;
    }
  }
}

/** Distance from a plate to its tip. */
const BESIDE = 250;
