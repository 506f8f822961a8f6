import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { closeCodes } from '@/config/settings';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { StandingQuestion } from '@/core/manager/helpers/StandingQuestion';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { informOf } from '@/utils/inform';
import { MessageBoxOption } from '@/utils/MessageBoxOption';

type Timer = ReturnType<typeof setTimeout>;

/** Seconds after which the client no longer tries to get a lost link back. */
const RECONNECT_GAP = 75;

// Milliseconds
const RETRY_DELAY = 3000;
/** Milliseconds for an attempt to connect; without a network a browser would try for minutes. */
const CONNECT_TIMEOUT = 10_000;
const SUCCESS_DELAY = 700;
const LOGIN_TIMEOUT = 20_000;

/** On these a lost link is no news. */
const LOGIN_SCREENS = [
  ViewModule.LOGIN_FIRST_VIEW,
  ViewModule.LOGIN_BY_ONE_KEY_VIEW,
  ViewModule.LOGIN_BY_ACCOUNT_VIEW,
  ViewModule.LOGIN_BY_SDK_VIEW,
  ViewModule.LOGIN_ACCOUNT_LIST_VIEW,
  ViewModule.MAIN_VIEW,
];

/** The one question from which the player may go on playing; all others lead to the start screen. */
const RECONNECT = 'notice.socket.error';

/**
 * Gets a lost link back, or leads the player to the start screen. That the link is lost is a state, not an event:
 * as long as it lasts, the player is told, whatever opens or closes meanwhile.
 */
export class LostLink {
  /** Key of a text about another problem that stops the player. */
  trouble = '';

  private readonly _question = new StandingQuestion();
  /** The player has been asked whether to get the link back. While the app is hidden nobody asks him. */
  private _isAsked = false;
  /** The player has chosen to get the link back. */
  private _isTrying = false;
  /** Since the player was asked. */
  private _seconds = 0;
  private _retryTimer?: Timer;
  private _successTimer?: Timer;
  private _loginTimer?: Timer;

  /** Watches over the link from now on, until somebody leaves the server. */
  watch(): void {
    Connection.get().closeCB = this._onLoss;
    this.trouble = '';
    this.end();
  }

  /** Whether getting the link back has taken too long. */
  get isHopeless(): boolean {
    return this._seconds >= RECONNECT_GAP;
  }

  /** Keeps the question on the screen that the state of the link calls for. */
  look(): void {
    const due = this._due;
    this._isAsked = due === RECONNECT;
    this._question.keep(due && bootText(due), () => this._ask(due));
  }

  /** Counts the time for which the player has been without a link. */
  pass(seconds: number): void {
    if (!(this._isAsked || this._isTrying) || this.isHopeless) {
      return;
    }
    this._seconds += seconds;
    if (this.isHopeless) {
      this._dropLink();
      UIManager.instance.showReconnectView(false);
    }
  }

  /** The link is there. */
  end(): void {
    this._isTrying = false;
    this._seconds = 0;
    clearTimeout(this._retryTimer);
  }

  // Texts for the player

  /** Callback for the end of the link. While it is set, a closed link counts as lost. */
  private readonly _onLoss = (): void => void console.log('the link is lost');

  private get _isLost(): boolean {
    const connection = Connection.get();
    // Single screens are shown without any server.
    const isWatched = connection.address !== '' && connection.closeCB === this._onLoss;
    return isWatched && !connection.connected;
  }

  /** The key of the question that is due, if there is one. */
  private get _due(): string {
    const isQuiet = !this._isLost && !this.trouble;
    if (isQuiet || LOGIN_SCREENS.some(isShown)) {
      return '';
    }
    if (this.trouble) {
      return this.trouble;
    }
    if (isShown(ViewModule.LOADING_RES_UI)) {
      return 'connect.error.hint1';
    }
    if (this.isHopeless) {
      return 'notice.socket.error1';
    }
    return this._isTrying ? '' : RECONNECT;
  }

  private _ask(key: string): MessageBoxOption {
    const option = new MessageBoxOption(bootText(key));
    option.success = key === RECONNECT ? this._reconnect : this.backToStart;
    option.fail = this.backToStart;
    option.noCancel = key === this.trouble;
    if (Connection.get().closeCode === closeCodes.takenOver) {
      option.tips = bootText('connect.taken.over');
    }
    return option;
  }

  // The way back into the game

  private readonly _reconnect = (): void => {
    const connection = Connection.get();
    this._isTrying = true;
    clearTimeout(this._successTimer);
    clearTimeout(this._loginTimer);
    UIManager.instance.showReconnectView(true);
    connection.openCB = this._onReconnected;
    connection.errorCB = () => this._callIn(RETRY_DELAY);
    this._call();
  };

  private readonly _call = (): void => {
    if (this._isTrying && !this.isHopeless) {
      console.log('socket try reconnect...');
      Connection.get().connect(Connection.get().address);
      this._callIn(CONNECT_TIMEOUT);
    }
  };

  private _callIn(pause: number): void {
    clearTimeout(this._retryTimer);
    this._retryTimer = setTimeout(this._call, pause);
  }

  private readonly _onReconnected = (): void => {
    if (!this._isTrying || this.isHopeless) {
      return;
    }
    console.log('reconnect success start login');
    const { role } = Account.get();
    role.clearFightLastRoleValue();
    this._successTimer = setTimeout(this._welcome, SUCCESS_DELAY);
    this.end();
    role.reLogin();
    this._loginTimer = setTimeout(this._onNoLogin, LOGIN_TIMEOUT);
  };

  /** The player waits until he is in the game again: whatever he asks for before that would go astray. */
  private readonly _welcome = (): void => {
    if (!this._isLost && Account.get().role.isRelogin) {
      this._successTimer = setTimeout(this._welcome, SUCCESS_DELAY);
      return;
    }
    UIManager.instance.showReconnectView(false);
    if (!this._isLost && !this.trouble) {
      informOf(bootText('reconnect.hint1'));
      EventCenter.instance.emit(EventEnum.RECONNECT_SUCCESS);
    }
  };

  /** A server that takes the link but nobody in is none. */
  private readonly _onNoLogin = (): void => {
    if (Account.get().role.isRelogin) {
      Connection.get().closeSocket();
    }
  };

  // The way out

  readonly backToStart = (): void => {
    console.log('back to login view');
    this.end();
    this.trouble = '';
    // The end of this link, which may still be to come, is no loss.
    Connection.get().closeCB = undefined;
    Connection.get().send(Protocol.C_2_S_LOGOUT);
    // Some servers do not close the link by themselves.
    this._dropLink();
    UIManager.instance.show(ViewModule.MAIN_VIEW, ViewShowType.REPLACE_ALL);
    EventCenter.instance.emit(EventEnum.RECONNECT_FAILD);
  };

  /** A link that opens after the player was told that there is none must not log in behind his back. */
  private _dropLink(): void {
    Connection.get().openCB = undefined;
    Connection.get().closeSocket();
  }
}

function isShown(viewModule: ViewModule): boolean {
  return UIManager.instance.getView(viewModule)?.node.active === true;
}

/** The language tables need not be there yet. */
function bootText(key: string): string {
  return StaticData.instance.preLoaded.getLangByKey(key);
}
