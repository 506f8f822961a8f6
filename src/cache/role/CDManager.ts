import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import type { CDTimeEnum } from '@/core/enum/GameEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock } from '@/engine';

type CDKey = CDTimeEnum | string;

interface Countdown {
  /** Whole seconds left. */
  cd_time: number;
  /** The moment on the engine's clock from which they count. */
  cd_time_sign: number;
}

/** The player's named countdowns, in whole seconds. */
export class CDManager {
  private static _instance?: CDManager;

  private _cdTimeMap = new Map<CDKey, Countdown>();
  private _gapFrame = 10;
  private _curFrame = 0;

  static get instance(): CDManager {
    CDManager._instance ??= new CDManager();
    return CDManager._instance;
  }

  constructor() {
    UpdateManager.instance.registerUpdate('CDManager', () => this._update());
  }

  /** Starts a countdown. Countdowns of one message share their sign, so that they tick together. */
  setCD(key: CDKey, seconds: number, sign = 0): void {
    if (!key || seconds <= 0) {
      return;
    }
    if (this.getCDTime(key) > 0) {
      console.log('countdown set twice', key);
      return;
    }
    this._cdTimeMap.set(key, { cd_time: seconds, cd_time_sign: sign || clock.now });
  }

  /** Starts a countdown, or starts it again. */
  updateCD(key: CDKey, seconds: number): void {
    if (!key || seconds <= 0) {
      return;
    }
    this.removeCD(key);
    this.setCD(key, seconds);
  }

  /** Changes a running countdown; 0 ends it. */
  setCDTime(key: CDKey, seconds: number): void {
    const countdown = this._cdTimeMap.get(key);
    if (countdown) {
      countdown.cd_time = seconds;
      countdown.cd_time_sign = clock.now;
    }
  }

  /** The seconds left; 0 or less once it has run out. */
  getCDTime(key: CDKey): number {
    return this._cdTimeMap.get(key)?.cd_time ?? 0;
  }

  removeCD(key: CDKey): void {
    this._cdTimeMap.delete(key);
  }

  clearCD(): void {
    this._cdTimeMap.clear();
  }

  private _update(): void {
    this._curFrame++;
    if (this._curFrame % this._gapFrame) {
      return;
    }
    let moved = false;
    for (const [key, countdown] of this._cdTimeMap) {
      if (countdown.cd_time <= 0) {
        this._cdTimeMap.delete(key);
      } else {
        moved = countDown(countdown) || moved;
      }
    }
    if (moved) {
      EventCenter.instance.emit(EventEnum.CD_TIME_UPDATE);
    }
  }
}

/** Takes off the whole seconds that have passed; the part of a second left over keeps counting. */
function countDown(countdown: Countdown): boolean {
  const passed = Math.floor((clock.now - countdown.cd_time_sign) / 1000);
  if (passed < 1) {
    return false;
  }
  countdown.cd_time -= passed;
  countdown.cd_time_sign += passed * 1000;
  return true;
}
