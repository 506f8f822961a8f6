/*
 * Draws the tavern from the account's state and turns taps and events into the actions of the base
 * class. When the state is loaded, _loadTavern redraws the board, the guests, the way to the
 * special generals and the red point. Guests are matched by key with the rows already on screen,
 * so that those who stay keep their row. The view is transparent at first, and update opens it
 * once the rows are ready or the wait is over. Talks are shown in a single panel that is made at
 * the first talk and then used again.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { TavernTalkData } from '@/cache/tavern/TavernTalkData';
import { VexaPath } from '@/config/VexaPath';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { countTo } from '@/core/common/countTo';
import { coverWindow } from '@/core/common/coverWindow';
import { PriceMark } from '@/core/common/PriceMark';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { shine } from '@/core/common/shine';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { PANEL_INDEX } from '@/core/enum/TavernEnum';
import {
  ACTIVITY_TYPE,
  REWARD_GOODS_TYPE,
  SHOW_DOWN_TIME_TYPE,
  VIP_LEVEL,
} from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import {
  instantiate,
  Label,
  Node,
  ProgressBar,
  prefabRef,
  ref,
  setGrey,
  tween,
  WrapMode,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { SmallTalk } from './SmallTalk';
import { seatOf } from './seatOf';
import { TavernNpcItem } from './TavernNpcItem';
import { TavernTalkPanel } from './TavernTalkPanel';
import { TavernTalks } from './TavernTalks';

const { TAVERN_TALK_NUM, TAVERN_MAX_GOD_VAL, DAY } = CommonConfig;
/** Seconds until new guests have their tables. */
const SEATED = 0.5;
/** Points out the first guest to who has never talked with one. */
const GUEST_HINT = 'w-16';
/** Seconds that a player waits at the door at the most, and in which it opens. */
const AT_THE_DOOR = 1.5;
const OPENING = 0.15;
const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];

/** The tavern of a city: its guests, and all ways to talk with them or to meet others. */
export class TavernUI extends TavernTalks {
  _talkPrefab = prefabRef();
  _npcPrefab = prefabRef();

  private _headUi = ref(Node, 'head_ui');
  private _head = ref(CommonHeadView, 'head_ui/common_head_ui');
  private _mainBg = ref(Node, 'mainBg');
  private _npcPanel = ref(Node, 'npcPanel');
  private _popPanelNode = ref(Node, 'popPanelNode');
  private _nobody = ref(Node, 'nobody');
  private _smallTalk = ref(SmallTalk, 'smallTalk');
  private _nameLb = ref(Label, 'board/nameLb');
  private _leftTimes = ref(Label, 'board/leftTimes');
  private _btnStatus = ref(Node, 'btnStatus');
  private _points = ref(Node, 'btnStatus/red_point');
  private _gauge = ref(Node, 'gauge');
  private _expProgressBar = ref(ProgressBar, 'gauge/expProgressBar');
  private _exp = ref(Label, 'gauge/exp');
  private _supremacyTips = ref(Node, 'supremacy_tips');
  private _god = ref(Node, 'god');
  private _btnInviteGod = ref(Node, 'god/btnInviteGod');
  private _btnCity = ref(Node, 'btnCity');
  private _btnDrink = ref(Node, 'btnDrink');
  private _cityPrice = ref(PriceMark, 'btnCity');
  private _drinkPrice = ref(PriceMark, 'btnDrink');
  private _btnOneKeyDrink = ref(Node, 'btnOneKeyDrink');
  private _runLabel = ref(Label, 'btnOneKeyDrink/label');
  private _btnGod = ref(Node, 'btnGod');
  private _eff = ref(Node, 'btnGod/eff');
  private _activityHint = ref(Node, 'activityHint');
  private _activityTime = ref(Label, 'activityHint/time');

  /**
   * Rows by the key of their guest. The order of insertion decides the seats: who stays keeps his
   * place in the order, and newcomers go to its end.
   */
  private readonly _rows = new Map<string, TavernNpcItem>();
  private _talkPanel: TavernTalkPanel | null = null;
  /** Data of the last talk, kept after its panel has closed. */
  private _lastTalk: TavernTalkData | null = null;
  private _secondsAtTheDoor = 0;
  /**
   * Set once and never taken back here. It keeps the door from opening twice, and tells the rows
   * whether the player is already watching when they sit down.
   */
  private _isSeen = false;

  override onLoad(): void {
    super.onLoad();
    // The bar hides the city, which is to be seen until the door opens.
    this._headUi.active = false;
    // Transparent, not switched off, since update has to count the wait until _openDoor brings the
    // opacity back to 255.
    this.node.opacity = 0;
    coverWindow(this._mainBg);
    // A function instead of a list, because rows come and go after this moment.
    this._smallTalk.guests = () => [...this._rows.values()];
    for (const button of [
      this._btnCity,
      this._btnDrink,
      this._btnInviteGod,
      this._btnOneKeyDrink,
      this._btnGod,
      this._btnStatus,
    ]) {
      // The node's name picks the case in _onClick, so a button renamed in the scene would do
      // nothing, and without an error.
      button.on('click', () => this._onClick(button.name), this);
    }
    // Comes on top of the base class's own handler for this answer, which ends the waiting.
    this.hear(Protocol.S_2_C_TAVERN_INVITE_FOR_DRINK, this._toast);
    this.on(EventEnum.TAVERN_LOAD_INFO, this._loadTavern);
    this.on(EventEnum.TAVERN_UPDATE_FREE, this._tavernUpdateFree);
    this.on(EventEnum.TAVERN_SHOW_TALK, this._onShowTalk);
    this.on(EventEnum.TAVERN_GENERAL_ADD_ATTR, this._onGeneralAddAttr);
    this.on(EventEnum.TAVERN_UPDATE_ATTR_PANEL, this._showPoints);
    this.on(EventEnum.TAVERN_AUTO_DRINK, this._startAuto);
    this.on(EventEnum.TAVERN_DO_AUTO_LOGIC, this._doAutoLogic);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    // Draws what is already known, so that the view does not depend on an answer from the server
    // to show something.
    this._loadTavern();
    // No city means that the state has not come yet. It is asked for here, and its arrival leads
    // back to _loadTavern.
    if (this._tavern.cityId === 0) {
      this._lookAgain();
    }
    this._showActivityTime();
    // Repeated each second; the direct call above spares the player a first second without the
    // right time.
    this.schedule(this._showActivityTime, 1);
  }

  override update(seconds: number): void {
    super.update(seconds);
    this._secondsAtTheDoor += seconds;
    // An empty tavern counts as complete, since every holds for no rows, and so it opens with the
    // first update.
    const areAllThere = [...this._rows.values()].every(({ isThere }) => isThere);
    // The limit of 1.5 seconds keeps one slow row from hiding the whole view for good.
    if (!this._isSeen && (areAllThere || this._secondsAtTheDoor > AT_THE_DOOR)) {
      this._openDoor();
    }
  }

  /** Opens the door on the guests at their tables. */
  private _openDoor(): void {
    // Comes first in effect as well: without it, update would start a new tween in each frame.
    this._isSeen = true;
    this._headUi.active = true;
    tween(this.node).to(OPENING, { opacity: 255 }).start();
  }

  private _onClick(button: string): void {
    switch (button) {
      case 'btnCity':
        // The actions handed over here and below are arrow functions held in fields, so they keep
        // their this without binding.
        this._checkCanFindOther(this._findOtherCity);
        break;
      case 'btnDrink':
        this._checkCanFindOther(this._inviteDrink);
        break;
      case 'btnInviteGod':
        this._checkCanFindOther(this._inviteGod);
        break;
      case 'btnOneKeyDrink':
        this._onAuto();
        break;
      case 'btnGod':
        UIManager.instance.open(ViewModule.TAVERN_SPE_GENERAL_PANEL);
        break;
      case 'btnStatus':
        UIManager.instance.open(ViewModule.TAVERN_GENERAL_VIEW);
        break;
    }
  }

  private _onAuto(): void {
    if (this._tavern.isAuto) {
      // Stops without the message that _stop gives. A request on its way stays noted, so the next
      // one still waits for its answer or for the timeout.
      this._tavern.isAuto = false;
      this._tavern.autoCount = 0;
      this._showRun();
    } else if (Account.get().role.vipLevel < VIP_LEVEL.LEVEL_8) {
      warn('dialog.tavern.text30');
    } else {
      // Only opens the settings. The run itself begins with TAVERN_AUTO_DRINK, which onLoad ties
      // to _startAuto.
      UIManager.instance.open(ViewModule.TAVERN_ONE_KEY_PANEL);
    }
  }

  // Display

  private _loadTavern(): void {
    this._updateBaseUi();
    this._loadNpcPanel();
    this._loadSpePanel();
    this._showPoints();
  }

  private _updateBaseUi(): void {
    const { cityId, talkCount, immortalVal } = this._tavern;
    this._nameLb.text = StaticData.instance.types.getTavernCityName(cityId);
    // More talks than the free ones show 0 and not a negative number: of 6 free talks, 5 made
    // leave 1, and 8 made leave 0.
    const left = Math.max(TAVERN_TALK_NUM - talkCount, 0);
    countTo(this._leftTimes, left, (count) => getText('dialog.tavern.leftTimes') + count);
    countTo(this._exp, immortalVal, (value) => outOf(value, TAVERN_MAX_GOD_VAL));
    // Capped at 1 for a value above the maximum, while the text beside it is given the value as it
    // is.
    this._expProgressBar.progress = Math.min(immortalVal / TAVERN_MAX_GOD_VAL, 1);
    const { supremacy } = Account.get().role;
    const isGodOpen = supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.TAVERN_GOD, false);
    // The god himself needs a full gauge and the open function. The gauge needs only the function,
    // and the tips take its place while that is closed.
    this._god.active = this._isGodNear;
    this._gauge.active = isGodOpen;
    this._supremacyTips.active = !isGodOpen;
    this._showRun();
    this._tavernUpdateFree();
  }

  protected override _showRun(): void {
    const { isAuto } = this._tavern;
    // Names what a tap will do, not what is going on: during a run the button says stop.
    this._runLabel.text = getText(isAuto ? 'dialog.tavern.stop' : 'dialog.tavern.auto');
  }

  /**
   * Apart from the rest of the board because TAVERN_UPDATE_FREE asks for the prices alone.
   */
  private _tavernUpdateFree(): void {
    this._cityPrice.show(this._getCurFindOtherCost());
    this._drinkPrice.show(this._getCurDrinkCost());
  }

  private _loadNpcPanel(): void {
    const { npcInfoMap } = this._tavern;
    // Finds guests who have left, but not newcomers; the sizes do that. With rows a and b and
    // guests a, b and c, each row is still known, yet 2 is not 3, so the small talk is hushed.
    const isSame = [...this._rows.keys()].every((key) => npcInfoMap.has(key));
    if (!isSame || this._rows.size !== npcInfoMap.size) {
      this._smallTalk.hush();
    }
    // A Map may lose the current entry while it is walked through, without skipping another. Those
    // who leave go first, so that the seats below are counted without them.
    for (const [key, row] of this._rows) {
      if (!npcInfoMap.has(key)) {
        this._rows.delete(key);
        row.leave();
      }
    }
    for (const [key, npc] of npcInfoMap) {
      // Known guests keep their row and only get new data, which spares them a new entrance.
      const row = this._rows.get(key) ?? this._addRow(key);
      row?.initData(npc, this._onTalkWithNpc);
    }
    // Waits for a city, or the note would appear before the first state has arrived.
    this._nobody.active = npcInfoMap.size === 0 && this._tavern.cityId > 0;
    for (const [index, row] of [...this._rows.values()].entries()) {
      // Seats depend on the number of rows, so they are dealt only after the map is complete, and
      // to everybody again. Three guests sit at 0, -234 and 234; a sixth one widens the half
      // circle from 468 to 520 and moves the others.
      row.sit(seatOf(index, this._rows.size), index, this._isSeen);
    }
    if (this._rows.size > 0) {
      this.scheduleOnce(() => NewGuideMgr.instance.checkDoWeakGuide(GUEST_HINT), SEATED);
    }
  }

  /**
   * Without a TavernNpcItem in the prefab it returns null and adds neither node nor entry. The
   * caller therefore counts seats by rows, not by guests.
   */
  private _addRow(key: string): TavernNpcItem | null {
    const node = instantiate(this._npcPrefab);
    const row = node.getComponent(TavernNpcItem);
    if (row) {
      this._npcPanel.addChild(node);
      this._rows.set(key, row);
    }
    return row;
  }

  /** The way to the special generals is lit while one of them can be won. */
  private _loadSpePanel(): void {
    const { purpleGeneralStatus, level } = Account.get().role;
    const generals = [...this._tavern.speGeneralInfoMap.values()];
    const isLit =
      purpleGeneralStatus === 0 &&
      generals.some(({ isRecruit, levelLimit }) => !isRecruit && levelLimit <= level);
    setGrey(this._btnGod, !isLit);
    this._eff.active = isLit;
    // Loaded once. Later calls only switch the node, as each load of the state comes through here
    // and would otherwise stack another effect.
    if (isLit && this._eff.children.length === 0) {
      const effect = new SingleEffectNode();
      this._eff.addChild(effect);
      effect.load(`${VexaPath.EFFECT_TAVERN}QT008_2`, true, WrapMode.Loop, false);
    }
  }

  private _showPoints(): void {
    const { leaderAttr, attackAttr, mentalityAttr, soliderAttr } = this._tavern;
    const canTeach = Account.get().role.supremacy.isFunctionOpen(
      SUPREMACY_FUNTION_TYPE.TAVERN_GOD,
      false,
    );
    // One point in a single attribute is enough to light the mark.
    this._points.active = canTeach && leaderAttr + attackAttr + mentalityAttr + soliderAttr > 0;
  }

  private readonly _showActivityTime = (): void => {
    const day = Account.get().role.activity.getActivityDayInfo(ACTIVITY_TYPE.TAVERN);
    // No activity, or one with a negative value, gives 0 and hides the hint. The server's time is
    // used, so a wrong clock on the device does not shift the end.
    const left = day && day.value >= 0 ? day.endTime - KeepAlive.instance.serverUTCTime : 0;
    this._activityHint.active = left > 0;
    const isLong = left >= DAY;
    const time = DateTimeUtil.downTime(
      left,
      SHOW_DOWN_TIME_TYPE.CHINESE,
      true,
      isLong,
      true,
      !isLong,
    );
    this._activityTime.text = getText('lucydial.newseven.text2') + time;
  };

  /** Lets all guests raise their cups. */
  private _toast(): void {
    shine(this._btnDrink);
    // Waits half a second, since the same answer may bring new guests. The rows are read only
    // then, so that these drink too.
    this.scheduleOnce(() => {
      for (const row of this._rows.values()) {
        row.drink();
      }
    }, SEATED);
  }

  // Talks

  private _onShowTalk({ data, isShow }: { data?: TavernTalkData; isShow: boolean }): void {
    // A wish to show without data hides the panel like a wish to hide. The panel is switched off
    // and kept for the next talk.
    if (isShow && data) {
      this._showTalk(data);
    } else if (this._talkPanel) {
      this._talkPanel.node.active = false;
    }
  }

  private _showTalk(talk: TavernTalkData): void {
    this._lastTalk = talk;
    // Only a talk with effects makes the status button shine when it is confirmed.
    if (talk.effectList.length > 0) {
      talk.okFunc = () => shine(this._btnStatus);
    }
    if (!this._talkPanel) {
      const node = instantiate(this._talkPrefab);
      this._popPanelNode.addChild(node, PANEL_INDEX.INDEX_TALK);
      this._talkPanel = node.getComponent(TavernTalkPanel);
    }
    this._talkPanel?.showTalk(talk, this._tavern.isAuto);
  }

  /** The guest has given all that he had. */
  private _onGeneralAddAttr(): void {
    const key = this._lastTalk?.npcData.key ?? '';
    // Taken out of the local state without asking the server. If the guest has already gone,
    // delete returns false and nothing is drawn again.
    if (this._tavern.npcInfoMap.delete(key)) {
      this._loadNpcPanel();
    }
  }
}
