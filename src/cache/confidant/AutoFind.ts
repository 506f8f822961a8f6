import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';

const KEY = 'ConfidantAutoFind';
/** Seconds for which each meeting is shown. */
const MEETING_TIME = 0.8;
/** Seconds without an answer after which the search ends. */
const ANSWER_TIMEOUT = 6;

/** Timer of an automatic search, which also ends it when nothing happens any more. */
export class AutoFind {
  private _isOn = false;
  private _since = 0;

  get isOn(): boolean {
    return this._isOn;
  }

  /** Switches the search on or off; every step sets it again. */
  set isOn(isOn: boolean) {
    this._isOn = isOn;
    this._since = clock.awake;
    UpdateManager.instance.unschedule(this._announceStep);
    if (isOn) {
      UpdateManager.instance.registerUpdate(KEY, this._watch);
    } else {
      UpdateManager.instance.unRegisterUpdate(KEY);
    }
  }

  /** Schedules the next step after an answer. */
  goOn(): void {
    if (this._isOn) {
      this._since = clock.awake;
      UpdateManager.instance.unschedule(this._announceStep);
      UpdateManager.instance.scheduleOnce(this._announceStep, MEETING_TIME);
    }
  }

  private readonly _announceStep = (): void => {
    EventCenter.instance.emit(EventEnum.CONFIDANT_DO_NEXT_AUTO_SEARCH);
  };

  private readonly _watch = (): void => {
    if (!Connection.get().connected || clock.awake - this._since > ANSWER_TIMEOUT * 1000) {
      this.isOn = false;
      EventCenter.instance.emit(EventEnum.CONFIDANT_STOP_AUTO_FIND);
    }
  };
}
