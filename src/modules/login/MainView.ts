import { Account } from '@/cache/account/Account';
import { HotUpdate } from '@/cache/hot_update/HotUpdate';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { ServerStateEnum } from '@/core/enum/ServerEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { UIManager } from '@/core/manager/UIManager';
import { assets, Button, host, Label, Node, ref, Sprite, screen } from '@/engine';
import type { AccountRole, ServerEntry } from '@/login/channels/ChannelTypes';
import { Login } from '@/login/Login';
import { toInt32 } from '@/login/serverGroups';
import { waitForWeb } from '@/login/waitForWeb';
import { Connection } from '@/network/Connection';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import type { ServerItemView } from './ServerItemView';
import { loadServerRoles, needsRoleLookUp, takeLoginName } from './serverRoles';

const OPEN = 'd1414';
const CLOSED = 'd1416';
const STATE_PICTURES: Partial<Record<number, string>> = {
  [ServerStateEnum.OPENED]: OPEN,
  [ServerStateEnum.BUSY]: OPEN,
  [ServerStateEnum.FULLED]: OPEN,
  [ServerStateEnum.MAINTAIN]: CLOSED,
};

/** Seconds to wait for a login name, after which that of the account is used. */
const NAME_TIMEOUT = 5;

const FILM = `${VexaPath.VIDEO}opening_1`;

/** The start screen, between the account's login and the game server. */
export class MainView extends UIView {
  private _serverNode = ref(Label, 'server/server_name');
  private _state = ref(Sprite, 'server/state');
  private _start = ref(Button);
  private _labelVersion = ref(Label);
  private _btnNotice = ref(Node);
  private _btnPlayCG = ref(Node, 'layout/cg');
  private _btnChangeAccount = ref(Node, 'layout/change_account');
  /** The notices for the players, which the regional edition leaves out. */
  private _notices = ref(Node);
  private _layout2 = ref(Node, 'notices/second/layout2');
  private _age = ref(Label, 'picAge/age');

  /** The server that the start button enters. */
  private _firstServer: ServerEntry | null = null;
  /** The roles on that server are being asked for, and with them the login name that it knows. */
  private _isNameDue = false;

  override onLoad(): void {
    super.onLoad();
    const { instance: sdk } = SDKMgr;
    hideSceneGround();
    this._showVersion();
    if (sdk.checkAge18()) {
      this._age.text = '18+';
    }
    this._btnNotice.active = !sdk.isAppStore();
    this._btnPlayCG.active = host.isPhone || assets.folder.find(FILM, '.mp4', '.webm') !== null;
    this._btnChangeAccount.active = !(host.isNative && sdk.isFromSdk());
    this._notices.active = !sdk.isTW();
    if (sdk.isAppStore()) {
      this._showCopyright();
    }
    this._suggestServer().catch(() => {});
  }

  /** Rests while a server is being called, or would know the player by another name. */
  override update(seconds: number): void {
    super.update(seconds);
    this._start.interactable = !Connection.get().isConnecting && !this._isNameDue;
  }

  /** The list may have come meanwhile. */
  override onRestart(): void {
    if (!this._firstServer) {
      this._suggestServer().catch(() => {});
    }
  }

  /** Takes the server that the player has picked from the list, with the account's roles if they are known. */
  onServerChoose({ server }: ServerItemView, roles?: readonly AccountRole[]): void {
    if (server) {
      this._showServerState(server, roles);
    }
  }

  // Buttons

  onServer(): void {
    UIManager.instance.open(ViewModule.SERVER_VIEW, this);
  }

  onStart(): void {
    if (this._firstServer) {
      Account.get().server.entryServer(this._firstServer);
    } else {
      waitForWeb(this._suggestServer()).catch(() => {});
    }
  }

  onAge(): void {
    if (!SDKMgr.instance.isTW()) {
      UIManager.instance.open(ViewModule.AGE_TIP_VIEW);
    }
  }

  onNotice(): void {
    UIManager.instance.open(ViewModule.NOTICE_UI);
  }

  onFilm(): void {
    if (host.isNative) {
      SDKMgr.instance.playCG();
    } else {
      MessageBox.Show(getText('server.login.text9'), '', playFilm);
    }
  }

  _changeAccount(): void {
    const account = Account.get();
    const { instance: sdk } = SDKMgr;
    account.forgetLogin();
    account.needAutoLogin = false;
    if (sdk.needSDKSwitchAccount()) {
      sdk.sdkSwitchAccount();
      return;
    }
    Login.instance.gotoLogin();
  }

  // The server

  private async _suggestServer(): Promise<void> {
    const server = await Account.get().server.getFirstServer();
    // The player may have picked one himself.
    if (!this.isValid || this._firstServer) {
      return;
    }
    if (server) {
      this._showServerState(server);
    } else {
      this._serverNode.text = getText('main.tips.text5');
    }
  }

  private _showServerState(server: ServerEntry, roles?: readonly AccountRole[]): void {
    this._firstServer = server;
    this._isNameDue = false;
    this._serverNode.text = server.name;
    const picture = STATE_PICTURES[toInt32(server.state)];
    if (picture) {
      showAsyncImage(this._state, `${VexaPath.UI}server/${picture}`);
    }
    if (roles) {
      takeLoginName(server, roles);
    } else if (needsRoleLookUp()) {
      this._lookUpRoles(server);
    }
  }

  private async _lookUpRoles(server: ServerEntry): Promise<void> {
    const { loginname: picked } = Account.get();
    takeLoginName(server, []);
    this._isNameDue = true;
    this.scheduleOnce(this._stopWaiting, NAME_TIMEOUT);
    const roles = await loadServerRoles(server).catch(() => []);
    if (this.isValid && this._firstServer === server) {
      takeLoginName(server, roles, picked);
      this._stopWaiting();
    }
  }

  private readonly _stopWaiting = (): void => {
    this._isNameDue = false;
  };

  /** The App Store wants these lines in place of the last ones. */
  private _showCopyright(): void {
    for (const [place, { name }] of this._layout2.children.entries()) {
      writeText(this._layout2, name, getText(`game.copyright.info${20 + place}`));
    }
  }

  private _showVersion(): void {
    this._labelVersion.node.active = host.isNative;
    if (host.isNative) {
      const update = HotUpdate.hasInit ? HotUpdate.instance.currentVersion : '';
      const versions = [SDKMgr.instance.getGameVersionName(), update].filter(Boolean);
      this._labelVersion.text = `V${versions.join('-')}`;
    }
  }
}

/** The start scene has a title picture of its own. */
function hideSceneGround(): void {
  const ground = screen.root.find('Canvas/mainBg');
  if (ground) {
    ground.active = false;
  }
}

/** The film hides everything else while it runs. */
function playFilm(): void {
  const film = screen.root.find('Canvas/cg_ui');
  if (film) {
    film.active = true;
  }
}
