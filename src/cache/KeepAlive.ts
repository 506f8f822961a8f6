import { EventEnum } from '@/core/enum/EventEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { visibility } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { Account } from './Account';
import { EventCenter } from './EventCenter';

type Timer = ReturnType<typeof setTimeout>;

/** Seconds between two signs of life. */
const HEART_INTERVAL = 5;
/** Seconds after which a server that does not answer counts as gone. */
const HEART_CLOSE_GAP = 20;
/** Seconds after which the client no longer tries to get a lost link back. */
const RECONNECT_GAP = 75;

// Milliseconds
const RETRY_DELAY = 3000;
const SUCCESS_DELAY = 700;
const BACKGROUND_TICK = 200;

/** On these a lost link is no news. */
const LOGIN_SCREENS = [
  ViewModule.LOGIN_FIRST_VIEW,
  ViewModule.LOGIN_BY_ONE_KEY_VIEW,
  ViewModule.LOGIN_BY_ACCOUNT_VIEW,
  ViewModule.LOGIN_BY_SDK_VIEW,
  ViewModule.LOGIN_ACCOUNT_LIST_VIEW,
  ViewModule.MAIN_VIEW,
];

/** Keeps the link to the game server alive, tells the server's time, and gets a lost link back. */
export class KeepAlive {
  private static _instance: KeepAlive | null = null;

  static get instance(): KeepAlive {
    KeepAlive._instance ??= new KeepAlive();
    return KeepAlive._instance;
  }

  /** Seconds until the next sign of life. */
  private _interval = HEART_INTERVAL;
  private _replyTimer?: Timer;

  private _isReconnecting = false;
  /** Seconds since the link was lost. */
  private _reconnectTime = 0;
  private _retryTimer?: Timer;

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
  }

  // The server's clock

  /** Seconds since 1970 by the server's clock; all countdowns go by it. */
  get serverUTCTime(): number {
    return Date.now() / 1000 + this._severTimeGap;
  }

  /** How far the server's clock is ahead of the device's, in seconds. */
  get severTimeGap(): number {
    return this._severTimeGap;
  }

  get timeDiff(): number | undefined {
    return this._timeDiff;
  }

  // Signs of life

  /** Watches over the end of the link again; whoever leaves a server takes that place. */
  setSocketClose(): void {
    Connection.get().closeCB = this._onSocketClose;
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
  };

  private _update(seconds: number): void {
    this._countReconnectTime(seconds);
    if (!isOpen()) {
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
    if (this._isReconnecting || !isOpen()) {
      this._stopReplyTimer();
      return;
    }
    this._replyTimer ??= setTimeout(this._onNoReply, HEART_CLOSE_GAP * 1000);
  }

  private readonly _s2cKeepAlive = ({ cur_time, time_diff }: Answers['S_2_C_KEEP_ALIVE']): void => {
    this._timeDiff = time_diff;
    this._severTimeGap = cur_time - Date.now() / 1000;
    this._endReconnecting();
    this._stopReplyTimer();
  };

  private readonly _onNoReply = (): void => {
    console.log('heart time over socket close by client');
    this._replyTimer = undefined;
    Connection.get().closeSocket();
    this._onSocketClose();
  };

  private _stopReplyTimer(): void {
    clearTimeout(this._replyTimer);
    this._replyTimer = undefined;
  }

  // A lost link

  /** Whether getting the link back has taken too long. */
  get isReconnectDelay(): boolean {
    return this._reconnectTime >= RECONNECT_GAP;
  }

  private readonly _onSocketClose = (): void => {
    if (!this._isInBackground && !this._isReconnecting) {
      this._onLoss();
    }
  };

  private _onLoss(): void {
    if (isAsking('notice.socket.error') || LOGIN_SCREENS.some(isShown)) {
      return;
    }
    if (isShown(ViewModule.LOADING_RES_UI)) {
      if (!isAsking('connect.error.hint1')) {
        ask('connect.error.hint1', this._backToStart, this._backToStart);
      }
      return;
    }
    this._stopReplyTimer();
    this._isReconnecting = true;
    ask('notice.socket.error', this._reconnect, this._backToStart);
  }

  private readonly _reconnect = (): void => {
    const connection = Connection.get();
    this._isReconnecting = true;
    UIManager.instance.showReconnectView(true);
    connection.openCB = this._onReconnected;
    connection.errorCB = this._onReconnectError;
    connection.connect(connection.address);
  };

  private readonly _onReconnectError = (): void => {
    if (!this._isReconnecting) {
      return;
    }
    clearTimeout(this._retryTimer);
    this._retryTimer = setTimeout(() => {
      if (this._isReconnecting && !this.isReconnectDelay) {
        console.log('socket try reconnect...');
        Connection.get().connect(Connection.get().address);
      }
    }, RETRY_DELAY);
  };

  private readonly _onReconnected = (): void => {
    if (!this._isReconnecting || this.isReconnectDelay) {
      return;
    }
    console.log('reconnect success start login');
    const { role } = Account.get();
    role.clearFightLastRoleValue();
    setTimeout(() => {
      UIManager.instance.showReconnectView(false);
      UIManager.instance.showHyperText(bootText('reconnect.hint1'));
      EventCenter.instance.emit(EventEnum.RECONNECT_SUCCESS);
    }, SUCCESS_DELAY);
    this._endReconnecting();
    role.reLogin();
  };

  private _countReconnectTime(seconds: number): void {
    if (!this._isReconnecting || this.isReconnectDelay) {
      return;
    }
    this._reconnectTime += seconds;
    if (this.isReconnectDelay) {
      this._dropAttempt();
      UIManager.instance.showReconnectView(false);
      ask('notice.socket.error1', this._backToStart, this._backToStart);
    }
  }

  private readonly _backToStart = (): void => {
    console.log('back to login view');
    this._endReconnecting();
    this._stopReplyTimer();
    // The end of this link, which may still be to come, is no loss.
    Connection.get().closeCB = undefined;
    if (isOpen()) {
      Connection.get().send(Protocol.C_2_S_LOGOUT);
    } else {
      this._dropAttempt();
    }
    UIManager.instance.show(ViewModule.MAIN_VIEW, ViewShowType.REPLACE_ALL);
    EventCenter.instance.emit(EventEnum.RECONNECT_FAILD);
  };

  /** A link that opens after the player was told that there is none must not log in behind his back. */
  private _dropAttempt(): void {
    Connection.get().openCB = undefined;
    Connection.get().closeSocket();
  }

  private _endReconnecting(): void {
    this._isReconnecting = false;
    this._reconnectTime = 0;
    clearTimeout(this._retryTimer);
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
    if (isOpen() || this._isReconnecting) {
      this._sendKeepAlive();
    } else {
      this._onLoss();
    }
  };
}

function isOpen(): boolean {
  return Connection.get().readyState === WebSocket.OPEN;
}

function isShown(viewModule: ViewModule): boolean {
  return UIManager.instance.getView(viewModule)?.node.active === true;
}

/** The language tables need not be there yet. */
function bootText(key: string): string {
  return StaticData.instance.preLoaded.getLangByKey(key);
}

function isAsking(key: string): boolean {
  return UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW, bootText(key)) !== null;
}

function ask(key: string, confirm: () => void, cancel: () => void): void {
  UIManager.instance.show(
    ViewModule.MESSAGE_BOX_VIEW,
    ViewShowType.NO_LOADING_PUSH,
    null,
    bootText(key),
    '',
    confirm,
    cancel,
  );
}
