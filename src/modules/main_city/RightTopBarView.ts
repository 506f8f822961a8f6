/*
 * Decides which buttons of the grid at the right edge are visible and which pulse. Server answers
 * and events end in handlers that pass groups of button names to _refresh, which asks each entry
 * of BAR_ENTRIES for its state and leaves the light and red dot to _pulse. The names in _pulsing
 * say which lights are wanted, and a light that arrives late is checked against them. The online
 * reward follows a countdown of its own that is stored at each tick, and the red bag follows the
 * status in its event. Answers to drawn rewards hide their button and tell the player what came
 * in.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { RED_BAG_STATUS_TYPE, REWARD_DIALOG_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { UIPoolMgr } from '@/core/manager/UIPoolMgr';
import { Button, clock, Label, Node, ref, stopTweens, storage, tween } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { inform, informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { BAR_ENTRIES, type BarButton, type BarEntry } from './barEntries';
import { EntranceRails } from './EntranceRails';

const EFFECT = 'getRewardEff';
/** The light lies behind the sign. */
const EFFECT_Z = -1;
/** A sign under the time that is left. */
const FAINT = 130;

/** Distance of the folded grid, and the seconds of its movement. */
const FOLDED_X = 730;
const FOLD_TIME = 0.3;
const UNFOLD_TIME = 0.4;

/** Maps whose roads, cities and fields it would cover: there it begins folded. */
const MAPS = [
  ViewModule.CAMPAIGN_VIEW,
  ViewModule.WORLD_MAP_VIEW,
  ViewModule.AREA_MAP_VIEW,
  ViewModule.AREA_RESOURCE_VIEW,
  ViewModule.NEW_WORLD_VIEW,
  ViewModule.NEW_WORLD_AREA_VIEW,
  ViewModule.NEW_WORLD_RESOURCE_VIEW,
] as const;
const MENUS = [ViewModule.MENU_VIEW, ViewModule.NEW_WORLD_MENU_VIEW] as const;

/** Hidden in the App Store while its web service wants it so. */
const SWITCHED: readonly BarButton[] = ['btnOnline', 'btnSevenDayReward', 'btnSupremacy'];

/** Kinds of goods in a compensation, in the order of the text. */
const COMPENSATION = {
  silver: REWARD_GOODS_TYPE.COIN,
  gold: REWARD_GOODS_TYPE.GOLD,
  order: REWARD_GOODS_TYPE.ORDERS,
  geste: REWARD_GOODS_TYPE.MILITARY,
  soul: REWARD_GOODS_TYPE.SOULWILL,
  jade: REWARD_GOODS_TYPE.ORANGE_JADE,
  bun: REWARD_GOODS_TYPE.BUN,
  meat: REWARD_GOODS_TYPE.MEAT,
  wine: REWARD_GOODS_TYPE.WINE,
  purplejade: REWARD_GOODS_TYPE.PURPLE_JADE,
  cityBattleCredit: REWARD_GOODS_TYPE.EXPLOIT,
  insigniaNum: REWARD_GOODS_TYPE.ARMYSOUL,
  pear: REWARD_GOODS_TYPE.PEARL,
  newjade: REWARD_GOODS_TYPE.JADE,
  censer: REWARD_GOODS_TYPE.CENSER,
  rewardorder: REWARD_GOODS_TYPE.KAOSHANG,
  amber: REWARD_GOODS_TYPE.AMBER,
  sapphire: REWARD_GOODS_TYPE.SAPPHIRE,
  langyaJade: REWARD_GOODS_TYPE.LANGYA_JADE,
} as const;

/** Rewards that wait, events that run and features that are open, each as a button at the right edge. */
export class RightTopBarView extends View {
  private _grid = ref(Node, 'topMenuMask/gridLayout');
  /**
   * Sits on the same node as _grid; the order of its signs settles which waiting button shows its
   * light.
   */
  private _rails = ref(EntranceRails, 'topMenuMask/gridLayout');
  private _foldBtn = ref(Node, 'arrow_left_btn');
  private _unfoldBtn = ref(Node, 'arrow_right_btn');
  private _timeDown = ref(Label, 'topMenuMask/gridLayout/btnOnline/time_down');
  private _onlineSign = ref(Node, 'topMenuMask/gridLayout/btnOnline/icon');

  /** The buttons that are to pulse; the light for one may still be on its way. */
  private readonly _pulsing = new Set<string>();
  private _isFolded = false;
  /** When the online reward is due, in the clock's milliseconds. */
  private _onlineEnd = 0;

  /** What the player has done on other screens may have brought an entrance. */
  override onEnable(): void {
    super.onEnable();
    this._refresh('btnFind');
  }

  override start(): void {
    super.start();
    this._joinMenu();
    this._wireButtons();
    this._refresh(...(Object.keys(BAR_ENTRIES) as BarButton[]));
    this._startOnlineCountdown();
    this._listen();
    // Folding has to come after _wireButtons, which hides the unfold arrow: the other way round, a
    // folded bar would have neither arrow and could not be opened.
    if (MAPS.some((map) => UIManager.instance.getView(map))) {
      this._toggleFold();
    }
  }

  private _wireButtons(): void {
    for (const [name, entry] of Object.entries<BarEntry>(BAR_ENTRIES)) {
      // An entry that has no button in this grid is passed over.
      const button = this._grid.find(name)?.getComponent(Button);
      if (button) {
        button.node.on('click', entry.open);
      }
    }
    this._foldBtn.on('touch-end', this._toggleFold, this);
    this._unfoldBtn.on('touch-end', this._toggleFold, this);
    this._unfoldBtn.active = false;
  }

  private _listen(): void {
    this.hear(Protocol.S_2_C_ACTIVITY_DAY, this._onDay);
    this.hear(Protocol.S_2_C_DRAW_VIP_REWARD, this._onVipReward);
    this.hear(Protocol.S_2_C_GlOBAL_COMPENSATION_INFO, () => this._refresh('btnCompensation'));
    this.hear(Protocol.S_2_C_GlOBAL_COMPENSATION_DRAW, this._onCompensation);
    this.hear(Protocol.S_2_C_COLLECT_REWARD_GET_REWARD, this._onCollected);
    this.on(EventEnum.MENU_BTN_ONLINE_REWARD, this._startOnlineCountdown);
    this.on(EventEnum.HIDE_BTN_ONLINE_REWARD, this._startOnlineCountdown);
    this.on(EventEnum.SEVEN_DAY_UPDATE, this._onSevenDay);
    this.on(EventEnum.ACTIVITY_SEVEN_LOGIN_DAYS_UPDATE, this._onSevenDay);
    this.on(EventEnum.MENU_BTN_LOGIN_REWARD, this._onLoginReward);
    this.on(EventEnum.MENU_BTN_OFFLINE_REWARD, this._onLoginReward);
    this.on(EventEnum.SUPREMACY_ON_LIST_INFO, this._onSupremacy);
    this.on(EventEnum.SUPREMACY_ON_TAKE_REWAD, this._onSupremacy);
    this.on(EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE, this._onSupremacy);
    this.on(EventEnum.ACTIVITY_DAY, this._onActivityDay);
    this.on(EventEnum.ACTIVITY_EIGHT_MATRIX, this._onActivityDay);
    this.on(EventEnum.ACTIVITY_POINT_CHECK, this._onActivityDay);
    this.on(EventEnum.ACTIVITY_LINK, this._onActivityDay);
    this.on(EventEnum.BUILD_LEVEL_UP, this._onLevel);
    this.on(EventEnum.UPDATE_CITY, this._onLevel);
    this.on(EventEnum.ON_KING_CHALLENGE_STATE, this._onLevel);
    this.on(EventEnum.DAILY_ACTIVITY_UPDATE, this._onLevel);
    this.on(EventEnum.CORP_BATTLE_STATE_UPDATE, this._onLevel);
    this.on(EventEnum.MENU_BTN_SHOW_LARGRESS, this._onLevel);
    this.on(EventEnum.COMPETITION_ON_STATUS, this._onLevel);
    this.on(EventEnum.COMPETITION_ON_SIGNUP, this._onLevel);
    this.on(EventEnum.MENU_GET_TIPS, () => this._refresh('btnActive'));
    this.on(EventEnum.NEW_MAIL_TIPS, () => this._refresh('btnActive'));
    this.on(EventEnum.RED_BAG_STATUS_EVENT, this._onRedBagStatus);
    this.on(EventEnum.RECHARGE_GIFT_UPDATE, this._onGifts);
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._onGifts);
    this.on(EventEnum.FIND_UI_UPDATE, () => this._refresh('btnFind'));
    this.on(EventEnum.MENU_BTN_ARENA_OPENED, () => this._refresh('btnArena'));
    this.onStale(this._askForDay);
  }

  /** The login has told what waits for the player on its day. */
  private _askForDay(): void {
    const connection = Connection.get();
    connection.send(Protocol.C_2_S_SHOW_DAILY_INFO);
    connection.send(Protocol.C_2_S_LOAD_ACTIVITY_SIGN_INFO);
    // Asks the entry afresh instead of reading the button's state, so that an entrance that has
    // closed in the meantime causes no request.
    if (BAR_ENTRIES.btnSevenDayTask.isShown()) {
      connection.send(Protocol.C_2_S_SEVEN_TASK_INFO);
    }
    if (BAR_ENTRIES.btnSevenDayReward.isShown()) {
      connection.send(Protocol.C_2_S_ACTIVITY_DAILY_NEW_LOGIN_INFO);
    }
    if (BAR_ENTRIES.btnEightMatrix.isShown()) {
      connection.send(Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO);
    }
    // Redraws from the data at hand, without waiting for the answers to the requests above.
    this._onSevenDay();
  }

  private _onSevenDay(): void {
    this._refresh('btnSevenDayReward', 'btnSevenDayLogin', 'btnSevenDayTask');
  }

  private _onLoginReward(): void {
    this._refresh('btnLoginReward', 'btnOffline');
  }

  private _onSupremacy(): void {
    this._refresh('btnSupremacy');
  }

  /** The end of an activity is announced by nothing else. */
  private _onDay({ value }: Answers['S_2_C_ACTIVITY_DAY']): void {
    // Zero and positive values are passed over here; a negative one brings both the activity and
    // the gift buttons up to date.
    if (value < 0) {
      this._onActivityDay();
      this._onGifts();
    }
  }

  /**
   * Some of these names, such as btnActivity, are in _onLevel too. A repeated refresh does no harm
   * to the display, as each state is worked out anew and _pulse keeps a light that already fits.
   */
  private _onActivityDay(): void {
    this._refresh(
      'btnSign',
      'btnLoginReward',
      'btnSevenDayLogin',
      'btnColorfulActivity',
      'btnActivity',
      'btnEightMatrix',
      'btnCollectReward',
      'btnActiveCopy',
      'btnSkillCopy',
      'btnEightTroops',
      'btnEmperorEdict',
      'btnInvestigate',
    );
  }

  /** Updates the entrances that open by the player's level, and shows their news. */
  private _onLevel(): void {
    this._refresh(
      'btnActivity',
      'btnAssistant',
      'btnDaily',
      'btnActiveCopy',
      'btnSkillCopy',
      'btnKing',
      'btnCompetition',
      'btnCompetitionKuafu',
      'btnArena',
      'btnFind',
      'btnCorpBattle',
      'btnLargess',
    );
  }

  private _onGifts(): void {
    this._refresh('btnRechargeGift', 'btnVipReward');
  }

  /** A status that is not known changes nothing. */
  private _onRedBagStatus({ status }: { status: RED_BAG_STATUS_TYPE }): void {
    const button = this._grid.find('btnRedBag');
    // The test looks for the status among the keys of the enum object, which for a numeric enum
    // include its values. Here the event alone decides on visibility and light, without asking
    // BAR_ENTRIES.
    if (button && status in RED_BAG_STATUS_TYPE) {
      button.active = status !== RED_BAG_STATUS_TYPE.NOT_OPEN;
      this._pulse(button, status === RED_BAG_STATUS_TYPE.OPEN_CAN_GET);
    }
  }

  // Buttons

  private _refresh(...names: BarButton[]): void {
    const isSwitchedOff = SDKMgr.instance.isAppStore() && Account.get().isAppStoreSwitch;
    for (const name of names) {
      const button = this._grid.find(name);
      // A button that is switched off is skipped before its entry is asked, so nothing in this
      // method can turn it on.
      if (!button || (isSwitchedOff && SWITCHED.includes(name))) {
        continue;
      }
      const entry: BarEntry = BAR_ENTRIES[name];
      button.active = entry.isShown();
      // The light of btnOnline belongs to the countdown: _startOnlineCountdown takes it away and
      // _tick sets it at zero.
      if (name !== 'btnOnline') {
        // A hidden button does not pulse, whatever its entry says, and an entry without isPulsing
        // counts as quiet.
        this._pulse(button, button.active && (entry.isPulsing?.() ?? false));
      }
    }
    // Runs after the loop on purpose: _pulse has just set this same dot by isPulsing if btnDaily
    // was among the names, and the total of the daily activity has the last word. The light stays
    // with isPulsing.
    const daily = this._grid.find('btnDaily/red_point');
    if (daily) {
      daily.active = Account.get().role.dailyActivity.hasTotalRedPoint();
    }
  }

  /** Marks a button where something can be taken, or takes its light and red dot away. */
  private _pulse(button: Node, isOn: boolean): void {
    const { name } = button;
    // The dot is set at each call, before the early return below, and so does not depend on
    // whether the light changes.
    const redPoint = button.find('red_point');
    if (redPoint) {
      redPoint.active = isOn;
    }
    // The set holds what is wanted, not what is attached. A light that is still loading counts as
    // on, so a second call with true does not ask for another one. Buttons are told apart by their
    // node names, which must therefore differ within the grid.
    if (isOn === this._pulsing.has(name)) {
      return;
    }
    if (isOn) {
      this._pulsing.add(name);
      void this._addEffect(button);
      return;
    }
    this._pulsing.delete(name);
    const effect = button.find(EFFECT);
    if (effect) {
      // Undoes what this class has done to the light, its place behind the sign and the hiding by
      // _lightFirst, before it goes back to the pool, where the next button may get it.
      effect.zIndex = 0;
      effect.active = true;
      UIPoolMgr.instance.delBtnEff(effect);
    }
    // The light just taken away may have been the visible one, so the choice is made again.
    this._lightFirst();
  }

  /** Highlights the first of all waiting entrances. */
  private _lightFirst(): void {
    // Each pulsing button may hold a light, but only one is seen. The first is sought in the order
    // of the rails' signs, not of the grid's children; the other lights stay attached and
    // inactive. Without a match, each light found below is turned off.
    const first = this._rails.signs.find((sign) => sign.find(EFFECT));
    for (const button of this._grid.children) {
      const effect = button.find(EFFECT);
      if (effect) {
        effect.active = button === first;
      }
    }
  }

  private async _addEffect(button: Node): Promise<void> {
    const effect = await UIPoolMgr.instance.createBtnEff();
    if (!effect) {
      return;
    }
    // Much can happen during the wait: the view may be destroyed, or the button may have stopped
    // pulsing. If it goes on, off and on again before the first light arrives, two are on their
    // way; the first is attached, and the second finds it there and goes back to the pool.
    if (button.isValid && this._pulsing.has(button.name) && !button.find(EFFECT)) {
      effect.name = EFFECT;
      // The light is centred on the icon, or on the button's own origin where there is no icon.
      effect.position = button.find('icon')?.position ?? { x: 0, y: 0 };
      button.addChild(effect, EFFECT_Z);
      this._lightFirst();
    } else {
      UIPoolMgr.instance.delBtnEff(effect);
    }
  }

  /**
   * Serves both arrows, of which just one is active after each call.
   */
  private _toggleFold(): void {
    this._isFolded = !this._isFolded;
    this._foldBtn.active = !this._isFolded;
    this._unfoldBtn.active = this._isFolded;
    // A tap during the movement ends the running tween, so that the new one starts from where the
    // grid is and the two do not pull against each other.
    stopTweens(this._grid);
    const x = this._isFolded ? FOLDED_X : 0;
    tween(this._grid)
      .to(this._isFolded ? FOLD_TIME : UNFOLD_TIME, { x, y: 0 })
      .start();
  }

  /** The bar opens some frames after the menu; what the player has opened meanwhile stays above both. */
  private _joinMenu(): void {
    for (const menu of MENUS) {
      // If both menus are open, the later one in MENUS wins; if neither is, the bar keeps its
      // level.
      this.node.zIndex = UIManager.instance.getView(menu)?.node.zIndex ?? this.node.zIndex;
    }
  }

  // The online reward

  private get _storageKey(): string {
    // The account's id is part of the key, so that players who share a device do not continue each
    // other's countdown.
    return `${Account.get().role.accId}online_leavetime`;
  }

  /** Counts from the server's time or, if less is left there, from where the last count was. */
  private _startOnlineCountdown(): void {
    // Has to come first, since the button's active state is read below.
    this._refresh('btnOnline');
    // Stops the former count even when the method returns early, so that no tick goes on for a
    // button that is hidden or has no record.
    this.unschedule(this._tick);
    const record = Account.get().role.activity.getOnlineRewardIndexData(REWARD_DIALOG_TYPE.ONLINE);
    const button = this._grid.find('btnOnline');
    if (!record || !button?.active) {
      return;
    }
    const stored = Number(storage.getItem(this._storageKey));
    // With 300 seconds in the record, a stored 120 gives 120 and a stored 400 gives 300. A stored
    // value that is missing, zero or not a number fails the first test, and the record's 300 are
    // taken.
    const seconds = stored > 0 ? Math.min(stored, record.leaveTime) : record.leaveTime;
    // Keeping the moment of the end, not a counter, means that late or skipped ticks do not
    // lengthen the wait.
    this._onlineEnd = clock.now + seconds * 1000;
    this._pulse(button, false);
    this.schedule(this._tick, 1);
  }

  /**
   * An arrow function in a field keeps its `this` and stays one and the same object, so unschedule
   * can be given exactly what schedule was given.
   */
  private readonly _tick = (): void => {
    // Rounds to the nearest second: 2400 ms left give 2, and 400 ms give 0, so the reward may
    // light up just under half a second early. A moment already past gives 0 too.
    const left = Math.max(0, Math.round((this._onlineEnd - clock.now) / 1000));
    // The final 0 is stored as well; it makes the next countdown start from the record's time.
    storage.setItem(this._storageKey, String(left));
    this._onlineSign.opacity = left > 0 ? FAINT : 255;
    if (left > 0) {
      this._timeDown.text = DateTimeUtil.downTime(left, undefined, false);
      return;
    }
    // The count ends itself here, so the light and the event come once for each countdown.
    this.unschedule(this._tick);
    this._timeDown.text = '';
    const button = this._grid.find('btnOnline');
    if (button) {
      this._pulse(button, true);
    }
    EventCenter.instance.emit(EventEnum.SET_ONLINE_BTN_STATUS);
  };

  // Rewards

  private _onVipReward({ vip_lv }: Answers['S_2_C_DRAW_VIP_REWARD']): void {
    // Comes before the lookup, so the button goes even if no gift is found for this level.
    this._hide('btnVipReward');
    const rewards = StaticData.instance.vipGift.getVipRewardByLvl(vip_lv)?.Reward;
    if (!rewards) {
      return;
    }
    inform('token.text9');
    for (const { costType, value, num } of rewards) {
      const { name, num: count } = getCostInfo(costType, value);
      // For a skill card whose count comes out as 1, the gift's own number is told: with num 3 the
      // toast ends in *3, not *1.
      const isCard = costType === REWARD_GOODS_TYPE.SKILL_CARD && count === 1;
      informOf(`${name}*${isCard ? num : count}`);
    }
  }

  private _onCompensation(amounts: Answers['S_2_C_GlOBAL_COMPENSATION_DRAW']): void {
    this._hide('btnCompensation');
    inform('notice.get');
    for (const [field, kind] of Object.entries(COMPENSATION)) {
      const amount = amounts[field as keyof typeof COMPENSATION];
      // Also drops kinds that the answer does not contain, as undefined is not greater than 0.
      if (amount > 0) {
        const { name, num } = getCostInfo(kind, amount);
        informOf(`${name}*${num}`);
      }
    }
  }

  /** The gift for everybody comes into the stores by itself; the record of the day follows. */
  private _onCollected({ ret }: Answers['S_2_C_COLLECT_REWARD_GET_REWARD']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      this._hide('btnCollectReward');
      inform('token.text9');
    } else {
      warn('token.text10');
    }
  }

  private _hide(name: BarButton): void {
    const button = this._grid.find(name);
    if (button) {
      // Holds until the next _refresh with this name, which asks the entry again.
      button.active = false;
      // Clears the name from _pulsing too; otherwise a light still on its way would be attached to
      // the hidden button.
      this._pulse(button, false);
    }
  }
}
