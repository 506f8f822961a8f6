import { Account } from '@/cache/account/Account';
import type { ActivityDay } from '@/cache/activity/ActivityRecords';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { type ACTIVITY_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { Label, optionalRef } from '@/engine';
import { checkIsOn } from '@/modules/activity/com/checkIsOn';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

/** A panel of the colourful window. It is made once, and hidden while another one is shown. */
export abstract class ColorfulPanel extends UIView {
  // The window already keeps the mouse from the screens below.
  override isStopEvent = false;

  /** Tells how long the activity still lasts. */
  _timeLb = optionalRef(Label);

  protected _activityType!: ACTIVITY_TYPE;
  /** Offer with which the panel was last filled. */
  private _shownInfo: object | undefined;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVITY_DAY, this._refresh);
    this.hear(Protocol.S_2_C_ACTIVITY_DAY, this._onDay);
    this.schedule(this._showTime, 1);
  }

  /** Runs each time the player chooses the panel. */
  initData(activityType: ACTIVITY_TYPE): void {
    this._activityType = activityType;
    this._fill();
  }

  /** Runs every second while the panel is seen. */
  doSchedule?(seconds: number): void;

  /** Shows what the activity offers now: whenever the panel is chosen, and when the offer comes late or changes. */
  protected abstract _show(): void;

  protected get _day(): ActivityDay | undefined {
    return Account.get().role.activity.getActivityDayInfo(this._activityType);
  }

  /** Whether there is still time to take part; if not the player reads so. */
  protected _isOn(): boolean {
    return checkIsOn(this._day);
  }

  /** Whole seconds until the activity ends. */
  protected get _secondsLeft(): number {
    return (this._day?.endTime ?? 0) - Math.trunc(KeepAlive.instance.serverUTCTime);
  }

  /** Text for the time until the end. */
  protected get _timeLeft(): string {
    const left = DateTimeUtil.downTime(this._secondsLeft, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
    return getText('common.activity.label0') + left;
  }

  protected readonly _showTime = (): void => {
    if (this._timeLb) {
      this._timeLb.text = this._timeLeft;
    }
  };

  /** An event that has ended offers nothing any more, and stays as the player has seen it last. */
  private _fill(): void {
    if (this._shownInfo && !this._offer) {
      return;
    }
    this._shownInfo = this._offer;
    this._showTime();
    this._show();
  }

  private _refresh(): void {
    if (this.isRunning && this._offer !== this._shownInfo) {
      this._fill();
    }
  }

  /** Closes the panel at the end of the event. */
  private _onDay({ activityType, value }: Answers['S_2_C_ACTIVITY_DAY']): void {
    if (activityType === this._activityType && value < 0 && this.isRunning) {
      warn('activity.over');
    }
  }

  private get _offer(): object | undefined {
    return Account.get().role.activity.getActivityInfo(this._activityType);
  }
}
