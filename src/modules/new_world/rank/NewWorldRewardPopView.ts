/*
 * Shows when the season ends, when the last and next wars run, and how many cities of three kinds
 * bring taxes, which the player can claim here. Season end and next war come from the account's
 * data and are drawn at once; the last war, the city counts and the claimed state wait for the
 * server's answer. New war times redraw the former and request the latter again. A claim is shown
 * as done only when its answer brings gold.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, RichText, ref, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';

const { CHINESE } = SHOW_DOWN_TIME_TYPE;

/** Times of the season and its wars, and the taxes from the country's cities. */
export class NewWorldRewardPopView extends UIView {
  private _nodeCheck = ref(Node, 'board/btnCheck');
  private _btnGet = ref(Button, 'board/btnSure');
  private _lbGet = ref(Label, 'board/btnSure/label');
  private _carts = ref(Node, 'board/road/carts');
  private _seasonEnd = ref(RichText, 'board/endTimeBg/rt');
  private _lastWar = ref(Label, 'board/time0');
  private _nextWar = ref(Label, 'board/time1');
  /**
   * The kinds follow the order in which `_netCityInfoBack` lists the counts.
   */
  private _counts = [0, 1, 2].map((kind) => ref(Label, `board/road/count${kind}`));

  override start(): void {
    const { S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, S_2_C_NEWWORLD_GET_CITY_REWARD } = Protocol;
    super.start();
    this.hear(S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, this._netCityInfoBack);
    this.hear(S_2_C_NEWWORLD_GET_CITY_REWARD, this._netGetRewardBack);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_TIME, this._onNewTimes);
    this._updateUI();
    this._ask();
  }

  private _ask(): void {
    this.watch(Protocol.C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO);
  }

  /** Requests the times anew at the end of a war or season. */
  private _onNewTimes(): void {
    this._updateUI();
    this._ask();
  }

  // Times

  private _updateUI(): void {
    this._updateSeasonEndTime();
    this._updateNextTime();
  }

  private _updateSeasonEndTime(): void {
    // The season's end is kept in seconds, while the date helpers and `isToCome` take
    // milliseconds.
    const end = 1000 * Account.get().role.newWorld.seasonEndTime;
    const date = DateTimeUtil.dateMonthDay(end, CHINESE) + DateTimeUtil.dateHourMin(end, CHINESE);
    const text = isToCome(end) ? date : getText('newworld.tip.19');
    this._seasonEnd.text = markedText('newworld.tip.42', text);
  }

  private _updateNextTime(): void {
    const start = 1000 * Account.get().role.newWorld.battleRealStartTime();
    // Once the start has passed, during the war too, a fixed text takes the place of the hours.
    this._nextWar.text = isToCome(start) ? warText(start) : getText('newworld.tip.19');
  }

  /** Shows the end of the last war; there is none before the first. */
  private _updateLastEndTime(start_time: number): void {
    const hasBeen = start_time > 0;
    // The caller passes `war_end_time`, so taking off the duration gives the start, to which
    // `warText` adds it again. An end of 10000 and a duration of 3600 give a start of 6400
    // seconds.
    const start = 1000 * (start_time - CommonConfig.BATTLE_ACTION_TIME);
    this._nodeCheck.active = hasBeen;
    this._lastWar.text = hasBeen ? warText(start) : getText('world.nocityfeature');
  }

  // Cities

  private _netCityInfoBack(info: Answers['S_2_C_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO']): void {
    const { l_num, s_num, p_num, is_draw, war_end_time } = info;
    [l_num, s_num, p_num].forEach((count, kind) => {
      this._counts[kind].text = `x ${count}`;
    });
    // Any value other than 0 counts as claimed.
    this._showClaimed(is_draw !== 0);
    this._updateLastEndTime(war_end_time);
  }

  private _showClaimed(isClaimed: boolean): void {
    this._btnGet.interactable = !isClaimed;
    this._lbGet.text = getText(isClaimed ? 'new.city.battle.help.text114' : 'dialog.mail.text10');
    this._carts.active = !isClaimed;
  }

  private _netGetRewardBack({ gold }: Answers['S_2_C_NEWWORLD_GET_CITY_REWARD']): void {
    // An answer without gold counts as a refusal: the player is warned, and the button and carts
    // keep their state.
    if (gold > 0) {
      informOf(`${getText('politics.getmoneysucess')}×${withCommas(gold)}`);
      this._showClaimed(true);
    } else {
      warn('token.text10');
    }
  }

  // Buttons

  _onCloseEvent(): void {
    UIManager.instance.hide(ViewModule.NEW_WORLD_REWARD_POP_VIEW);
  }

  /** Requests the report of the last war, which opens on any screen as soon as it has come. */
  _onCheckEvent(): void {
    const { C_2_S_NEWWORLD_LEGION_REPORT_INFO, S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO } = Protocol;
    if (isInSeason()) {
      // The answer has no handler in this class, so nothing changes on this screen.
      ask(C_2_S_NEWWORLD_LEGION_REPORT_INFO, {}, S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO);
    }
  }

  _onGetEvent(): void {
    const { C_2_S_NEWWORLD_GET_CITY_REWARD, S_2_C_NEWWORLD_GET_CITY_REWARD } = Protocol;
    if (isInSeason()) {
      // Leaves the button as it is; `_netGetRewardBack` switches it off after a success.
      ask(C_2_S_NEWWORLD_GET_CITY_REWARD, {}, S_2_C_NEWWORLD_GET_CITY_REWARD);
    }
  }
}

/**
 * Takes milliseconds and compares them with the server's clock, not the device's; a time equal to
 * now counts as past.
 */
const isToCome = (time: number): boolean => time > 1000 * KeepAlive.instance.serverUTCTime;

/** Text for the day and hours of a war, such as "01月02日9:05~21:00". */
function warText(start: number): string {
  // A duration of 3600 seconds adds 3600000 milliseconds.
  const end = start + 1000 * CommonConfig.BATTLE_ACTION_TIME;
  const day = DateTimeUtil.dateMonthDay(start, CHINESE);
  return `${day}${DateTimeUtil.dateHourMin(start)}~${DateTimeUtil.dateHourMin(end)}`;
}

/** Whether a season runs; otherwise the player reads that there are no taxes. */
function isInSeason(): boolean {
  // Warns by itself, so callers simply do nothing when the result is false.
  const isRunning = Account.get().role.newWorld.inSeason();
  if (!isRunning) {
    warn('newworld.tip.25');
  }
  return isRunning;
}
