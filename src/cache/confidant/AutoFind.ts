import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock } from '@/engine';
import { Connection } from '@/network/Connection';

const KEY = 'ConfidantAutoFind';
/** Seconds for which each meeting can be read. */
const READING = 0.8;
/** Seconds after which a search without an answer is over. */
const PATIENCE = 6;

/** Keeps the pace of a search that goes by itself, and ends it when nothing moves it on any more. */
export class AutoFind {
  private _isOn = false;
  private _since = 0;

  get isOn(): boolean {
    return this._isOn;
  }

  /** Set again with each step. */
  set isOn(isOn: boolean) {
    this._isOn = isOn;
    this._since = clock.now;
    UpdateManager.instance.unschedule(this._announceStep);
    if (isOn) {
      UpdateManager.instance.registerUpdate(KEY, this._watch);
    } else {
      UpdateManager.instance.unRegisterUpdate(KEY);
    }
  }

  /** An answer has come; the screen takes the next step a little later. */
  goOn(): void {
    if (this._isOn) {
      this._since = clock.now;
      UpdateManager.instance.unschedule(this._announceStep);
      UpdateManager.instance.scheduleOnce(this._announceStep, READING);
    }
  }

  private readonly _announceStep = (): void => {
    EventCenter.instance.emit(EventEnum.CONFIDANT_DO_NEXT_AUTO_SEARCH);
  };

  private readonly _watch = (): void => {
    if (!Connection.get().connected || clock.now - this._since > PATIENCE * 1000) {
      this.isOn = false;
      EventCenter.instance.emit(EventEnum.CONFIDANT_STOP_AUTO_FIND);
    }
  };
}
