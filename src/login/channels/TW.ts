/*
 * Runs login, server list and payment against the regional publisher, whose answers come without
 * status and data around them. Because of that the class calls HttpRequest directly in several
 * places and judges success by content: an array for servers, a name for accounts. readAccount
 * turns such an answer into the login result that the other channels give too. Results from the
 * app arrive in sdkLoginResult, which either starts a Facebook login or enters a server at once.
 * Pay addresses are built from the server in the shared Account.
 */
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { Account } from '@/cache/account/Account';
import { TWSDKConfig } from '@/core/config/TWSDKConfig';
import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { HttpRequest } from '../HttpRequest';
import { Login } from '../Login';
import { keepPassword } from './accounts';
import { ChannelBase } from './ChannelBase';
import {
  type AccountRole,
  type ChannelLoginRet,
  type Notice,
  SDKRetCode,
  type ServerEntry,
  type ServerListData,
  type WebAnswer,
} from './ChannelTypes';
import { readSdkResult, type SdkResult, showLoginFailure } from './sdkResults';
import { regionalEdition } from './settings';
import { failEmpty, get, getList, now, whenAnswered } from './webForms';

const { SUCCESS } = ServerRetStatusEnum;
const REFUSED = -1;
/** Port of all game servers in the region. */
const GAME_PORT = 9890;
/** Port at which these servers list their players. */
const ACCOUNT_PORT = 5280;

/** Regional publisher's answer to a login. A refusal has no name, and may have a reason. */
interface RegionalAccount {
  loginname?: string;
  servers?: (string | number)[];
  msg?: string;
}

/** The regional editions. Their publisher signs no requests and answers without the frame of the others. */
export class TW extends ChannelBase {
  // Servers

  override getSslHost(): string {
    return TWSDKConfig.SSL_HOST;
  }

  async getServerList(): Promise<ServerListData> {
    const form = {
      timestamp: now(),
      gameCode: 'zol_mantoro',
      mobileFrom: 'android',
      vers: SDKMgr.instance.getGameVersionName(),
    };
    const servers = await HttpRequest.instance
      .get<ServerEntry[]>(TWSDKConfig.SERVER_URL, form)
      .catch(failEmpty);
    // An answer that is no array has no status to explain it, so it is treated like a failed
    // request and the promise rejects.
    if (!Array.isArray(servers)) {
      return failEmpty();
    }
    // The port in an entry is overwritten: a server listed with port 1 comes out with 9890. The
    // publisher names no last servers, hence the empty list.
    return {
      servers: servers.map((server) => ({ ...server, port: GAME_PORT })),
      last_servers: [],
    };
  }

  /** Does nothing, as this publisher needs no report. */
  enterServer(): void {}

  /**
   * Asks the chosen game server itself, not the publisher, so the address must be a bare host
   * without a port.
   */
  getServerRoles({ address }: ServerEntry): Promise<WebAnswer<AccountRole[]>> {
    return get<AccountRole[]>(`http://${address}:${ACCOUNT_PORT}/public/account_query/loginname`, {
      name: Account.get().username,
    }).catch(failEmpty);
  }

  override getNotice(channel: ChannelEnum): Promise<Notice[]> {
    const form = { ...TWSDKConfig.SERVER_PARAMS, flag: 'vexaios', time: now(), channel };
    return getList(TWSDKConfig.NOTICE_URL, form);
  }

  // Logins

  async login(username: string, passwd: string): Promise<ChannelLoginRet> {
    const time = now();
    // The signature is the timestamp once more, because this publisher gets no digest. Both must
    // come from one call of now to be equal.
    const form = {
      Authorization: toBase64(`${username}:${passwd}`),
      gameCode: 'zol_android',
      timestamp: time,
      signature: time,
    };
    const reply = await whenAnswered(
      HttpRequest.instance.post<RegionalAccount>(TWSDKConfig.LOGIN_URL, form),
    );
    const result = readAccount(reply);
    // The refusal already carries its reason. Returning here also keeps a wrong password out of
    // the storage.
    if (!reply || result.code !== SUCCESS) {
      return result;
    }
    keepPassword(passwd);
    // loginName becomes what the player typed, not what the answer says. Typing Me and being
    // answered t9 gives loginName Me, while accountUniqueId and userName stay t9.
    return { ...result, data: reply, loginName: username, lastServers: reply.servers };
  }

  override async facebookLogin(facebookId: string): Promise<void> {
    const time = now();
    const form = { loginId: facebookId, timestamp: time, signature: time };
    const reply = await whenAnswered(
      HttpRequest.instance.get<RegionalAccount>(TWSDKConfig.OPEN_LOGIN_URL, form),
    );
    Login.instance.loginResult(readAccount(reply), LOGIN_TYPE.FACEBOOK);
  }

  /** The player has chosen a server already. */
  override rostideLogin(result: SdkResult): void {
    const { MantoroID: name = '', ServerID: id, serverDomain: address } = result;
    const account = Account.get();
    account.loginname = name;
    account.username = name;
    account.accountUniqueId = name;
    // Enters without asking for the server list, so the account's names have to be set before this
    // call.
    account.server.entryServer({ address, id, port: GAME_PORT });
  }

  override sdkLoginResult(data: string): void {
    const result = readSdkResult(data);
    // Shows a text for failures only. A failure code matches neither branch below, so nothing is
    // requested after it.
    showLoginFailure(result);
    if (result.code === SDKRetCode.CODE_LOGIN_FACEBOOK_SUCCESS) {
      this.facebookLogin(result.facebookId ?? '');
    } else if (result.code === SDKRetCode.CODE_LOGIN_ROSTIDE_SUCCESS) {
      this.rostideLogin(result);
    }
  }

  // Payments

  getPayUrl(): string {
    const { server, serverId } = Account.get();
    if (!host.isNative) {
      return server.payUrl;
    }
    return server.platform === ChannelEnum.ZIDIZIRUD
      ? regionalEdition.platformShop
      : `${TWSDKConfig.MOBILE_PAY_URL}?gc=zol&sv=${serverId}`;
  }

  /** Address with its fields behind a "?", as this publisher's pages expect. */
  override getOrderUrl(order: string): string {
    const page = this.getPayUrl();
    // Turns each pair of segments into a field: "/x/1/y/2" becomes "&x=1&y=2". A page that has a
    // "?" takes this as it is, for another the first "&" becomes "?". An empty page stays empty,
    // which buy reads as a sale through the app.
    const fields = order.replace(/\/([^/]+)\/([^/]+)/g, '&$1=$2');
    return page && page + (page.includes('?') ? fields : fields.replace('&', '?'));
  }
}

/** Account in an answer; only one with a name is a successful login. */
function readAccount(reply: RegionalAccount | null): ChannelLoginRet {
  // A missing reply is read like one without a name and ends in the general failure text. An empty
  // msg counts as no reason, too.
  const { loginname: name, msg } = reply ?? {};
  if (!name) {
    const reason = msg || StaticData.instance.preLoaded.getLangByKey('sdk.login.lbl.tips0');
    return { code: REFUSED, msg: reason };
  }
  return { code: SUCCESS, msg: '', loginName: name, accountUniqueId: name, userName: name };
}

function toBase64(text: string): string {
  // btoa accepts only characters up to code 255, so the text is first split into UTF-8 bytes and
  // each byte made one character. "u1:" gives dTE6.
  return btoa(String.fromCharCode(...utf8ToBytes(text)));
}
