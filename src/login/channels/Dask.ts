import { Account } from '@/cache/Account';
import { keys } from '@/config/settings';
import { UrlConfig } from '@/core/config/UrlConfig';
import { ServerRetStatusEnum } from '@/core/enum/ServerEnum';
import { HttpRequest } from '../HttpRequest';
import { md5Text } from '../md5Text';
import { StorageMgr } from '../StorageMgr';
import { ChannelBase } from './ChannelBase';
import type {
  ChannelLoginRet,
  ServerEntry,
  ServerListData,
  WebAccount,
  WebAnswer,
} from './ChannelTypes';

const APP = { appid: '1', gameid: '9' };

/** The publisher's web and Android editions, and every browser build. */
export class Dask extends ChannelBase {
  async getServerList(): Promise<ServerListData> {
    const username = Account.get().loginname;
    const time = now();
    const sign = signOf(APP.appid, APP.gameid, username, time);
    const fields = { ...APP, flag: '', username, time, sign };
    const answer = await this._get<ServerListData>('/zolh5/servers', fields).catch(() => {
      throw [];
    });
    return (answer?.status === ServerRetStatusEnum.SUCCESS && answer.data) || {};
  }

  enterServer({ id = '' }: Partial<ServerEntry>): void {
    const username = Account.get().loginname;
    const time = now();
    const sign = signOf(APP.appid, APP.gameid, username, id, time);
    const fields = { ...APP, flag: 'h5', username, serverid: id, time, sign };
    this._get('/zolh5/history', fields).catch(() => {});
  }

  getServerRoles(): null {
    return null;
  }

  getPayUrl(): string {
    return '';
  }

  async login(username: string, passwd: string): Promise<ChannelLoginRet> {
    const { appid } = APP;
    const time = now();
    const sign = signOf(appid, username, passwd, time);
    const fields = { appid, username, password: passwd, time, sign };
    const address = `${UrlConfig.DSK_URL}/zolh5/login`;
    const answer = await HttpRequest.instance.post<WebAnswer<WebAccount>>(address, fields);
    const { status = -1, info: msg, data } = answer ?? {};
    if (status !== ServerRetStatusEnum.SUCCESS || !data) {
      return { code: status, msg, data };
    }
    StorageMgr.instance.set('userPassword', md5Text(data.password ?? ''));
    return {
      code: status,
      msg,
      data,
      lastServers: data.servers,
      loginName: data.username,
      accountUniqueId: data.uid,
    };
  }

  private _get<Data>(
    path: string,
    fields: Record<string, string | number>,
  ): Promise<WebAnswer<Data> | null> {
    return HttpRequest.instance.get(UrlConfig.DSK_URL + path, fields);
  }
}

function now(): number {
  return Math.floor(Date.now() / 1000);
}

function signOf(...values: (string | number)[]): string {
  return md5Text(values.join('') + keys.app);
}
