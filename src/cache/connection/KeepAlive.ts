import { UpdateManager } from '@/core/manager/UpdateManager';
import { visibility } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { handedIn } from '@/static_data/handedIn';
import { LostLink } from './LostLink';

type Timer = ReturnType<typeof setTimeout>;

/** Seconds between two signs of life. */
const HEART_INTERVAL = 5;
/** Seconds after which a server that does not answer counts as gone. */
const HEART_CLOSE_GAP = 20;
/** Milliseconds. */
const BACKGROUND_TICK = 200;

/** Keeps the link to the game server alive, notices its loss, and tells the server's time. */
export class KeepAlive {
  private static _instance: KeepAlive | null = null;

  static get instance(): KeepAlive {
    KeepAlive._instance ??= new KeepAlive();
    return KeepAlive._instance;
  }

  /** Gets the link back, or tells the player why not. */
  readonly lostLink = new LostLink();

  /** Seconds until the next sign of life. */
  private _interval = HEART_INTERVAL;
  private _replyTimer?: Timer;

  private _isInBackground = false;
  private _isJustShown = false;
  private _backgroundTimer?: Timer;
  private _lastTick = 0;

  private _timeDiff?: number;
  private _severTimeGap = 0;

  private constructor() {
    UpdateManager.instance.registerUpdate('KeepAlive', this._onFrame);
    Connection.get().on(Protocol.S_2_C_KEEP_ALIVE, this._s2cKeepAlive, 'KeepAlive_s2cKeepAlive');
    this._sendKeepAlive();
    this.setSocketClose();
    visibility.on('hidden', this._onHide);
    visibility.on('shown', this._onShow);
    if (!visibility.isShown) {
      this._onHide();
    }
  }

  // The server's clock

  /** Seconds since 1970 by the server's clock; all countdowns go by it. */
  get serverUTCTime(): number {
    return Date.now() / 1000 + this._severTimeGap;
  }

  /** The moment on the server's clock that a message tells; some servers send the seconds until then. */
  momentOf(time: number): number {
    const now = this.serverUTCTime;
    return time > 0 && time < now / 2 ? now + time : time;
  }

  /** Seconds by which the server's clock is ahead of the device's. */
  get severTimeGap(): number {
    return this._severTimeGap;
  }

  get timeDiff(): number | undefined {
    return this._timeDiff;
  }

  // Signs of life

  /**
   * Sets the handler for the end of the link, which is replaced while the player leaves a server.
   */
  setSocketClose(): void {
    this.lostLink.watch();
  }

  /** Whether getting the link back has taken too long. */
  get isReconnectDelay(): boolean {
    return this.lostLink.isHopeless;
  }

  private readonly _onFrame = (seconds: number): void => {
    if (this._isInBackground) {
      return;
    }
    // The first frame after the app was hidden tells of time that has been counted already.
    if (this._isJustShown) {
      this._isJustShown = false;
      return;
    }
    this._update(seconds);
    this.lostLink.look();
  };

  private _update(seconds: number): void {
    this.lostLink.pass(seconds);
    if (!isOpen()) {
      // What the old link owes is no fault of the next one.
      this._stopReplyTimer();
      return;
    }
    this._interval -= seconds;
    if (this._interval <= 0) {
      this._sendKeepAlive();
      this._interval = HEART_INTERVAL;
    }
  }

  private _sendKeepAlive(): void {
    Connection.get().send(Protocol.C_2_S_KEEP_ALIVE);
    if (!isOpen()) {
      this._stopReplyTimer();
      return;
    }
    this._replyTimer ??= setTimeout(this._onNoReply, HEART_CLOSE_GAP * 1000);
  }

  private readonly _s2cKeepAlive = ({ cur_time, time_diff }: Answers['S_2_C_KEEP_ALIVE']): void => {
    this._timeDiff = time_diff;
    this._severTimeGap = cur_time - Date.now() / 1000;
    this.lostLink.end();
    this._stopReplyTimer();
  };

  private readonly _onNoReply = (): void => {
    console.log('heart time over socket close by client');
    this._replyTimer = undefined;
    Connection.get().closeSocket();
  };

  private _stopReplyTimer(): void {
    clearTimeout(this._replyTimer);
    this._replyTimer = undefined;
  }

  // The app in the background, where no frames come

  private readonly _onHide = (): void => {
    console.log('onHide');
    this._isInBackground = true;
    this._lastTick = performance.now();
    this._backgroundTimer = setInterval(this._onBackgroundTick, BACKGROUND_TICK);
  };

  /** Browsers slow the timers of hidden pages down, so the time itself is asked. */
  private readonly _onBackgroundTick = (): void => {
    const now = performance.now();
    this._update((now - this._lastTick) / 1000);
    this._lastTick = now;
  };

  private readonly _onShow = (): void => {
    console.log('onShow');
    clearInterval(this._backgroundTimer);
    this._isInBackground = false;
    this._isJustShown = true;
    this._sendKeepAlive();
  };
}

function isOpen(): boolean {
  return Connection.get().readyState === WebSocket.OPEN;
}

handedIn.time = () => KeepAlive.instance.serverUTCTime;
