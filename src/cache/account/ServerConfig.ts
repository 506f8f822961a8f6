import { ChannelEnum } from '@/core/enum/ChannelEnum';
import { ServerNewEnum, ServerStateEnum } from '@/core/enum/ServerEnum';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host } from '@/engine';
import type { ChannelBase } from '@/login/channels/ChannelBase';
import type { ServerEntry, ServerListData } from '@/login/channels/ChannelTypes';
import { pageEdition } from '@/login/channels/pageEdition';
import { Login } from '@/login/Login';
import { StorageMgr } from '@/login/StorageMgr';
import { groupServers, readServerList, type ServerGroup, toInt32 } from '@/login/serverGroups';
import { Account, LAST_SERVER_KEY } from './Account';

/** The game server that the player is on or about to enter, and the channel's list of all servers. */
export class ServerConfig {
  /** The channel of an edition; `ChannelFactory` hands it in, since all channels ask the account. */
  static channelOf: (platform: ChannelEnum) => ChannelBase;

  /** The page runs inside a small client app, which pays and changes accounts by itself. */
  isSmallEndpoint = false;
  /** The tabs of the server list, in their order. */
  _groups = new Map<string, ServerGroup>();

  private _config: ServerEntry = {
    id: '',
    address: '',
    port: 0,
    state: ServerStateEnum.OPENED,
    is_new: ServerNewEnum.OLD,
    name: '',
    role_name: '',
    role_level: 0,
    platform: pageEdition(),
    res_host: [],
    title: '',
    message: '',
    login_url: '',
    pay_url: '',
    is_ssl: false,
  };
  private readonly _serverLists = new Map<ChannelEnum, ServerListData>();
  /** The account that they have been made for: they tell where it has played. */
  private _listOwner: string | number = '';

  // The current server

  get config(): ServerEntry {
    return this._config;
  }
  /** Takes over the fields that are given; the others stay. */
  set config(server: Partial<ServerEntry>) {
    this._config = { ...this._config, ...server };
  }

  /** A field of the current server, also one that only some channels deliver. */
  getConfigByField(field: string): unknown {
    return Object.entries(this._config).find(([name]) => name === field)?.[1] ?? null;
  }

  /** Takes over only fields that are there already. */
  updateConfig(record: object): void {
    const known = Object.entries(record).filter(([field]) => Object.hasOwn(this._config, field));
    this.config = Object.fromEntries(known);
  }

  get host(): string {
    return this._config.address;
  }
  set host(address: string) {
    this._config.address = address;
  }

  get port(): number {
    return this._config.port;
  }
  set port(port: number) {
    this._config.port = port;
  }

  get ident(): string | number {
    return this._config.id;
  }

  get name(): string {
    return this._config.name;
  }
  set name(name: string) {
    this._config.name = name;
  }

  get isSsl(): boolean {
    return this._config.is_ssl;
  }
  set isSsl(isSsl: boolean) {
    this._config.is_ssl = isSsl;
  }

  get resHost(): string[] {
    return this._config.res_host;
  }

  get loginUrl(): string {
    return this._config.login_url;
  }

  get title(): string {
    return this._config.title;
  }

  get message(): string {
    return this._config.message;
  }

  get payUrl(): string {
    return this._config.pay_url;
  }

  // The channel

  /** The edition of the app; in browsers that of the page. */
  get platform(): ChannelEnum {
    return host.isNative ? SDKMgr.instance.getPlatform() : this._config.platform;
  }
  set platform(platform: ChannelEnum) {
    this._config.platform = platform;
  }

  get getChannel(): ChannelBase {
    return ServerConfig.channelOf(this.platform);
  }

  get channelHandler(): ChannelBase {
    return ServerConfig.channelOf(this.platform);
  }

  // The list of servers

  get servers(): ServerListData | undefined {
    return this._serverLists.get(this.platform);
  }
  set servers(servers: ServerListData) {
    this._serverLists.set(this.platform, servers);
  }

  clearServers(): void {
    this._serverLists.clear();
  }

  /** Asks the channel once for each account; it is asked again after an answer without anything. */
  async getServers(platform: ChannelEnum): Promise<ServerListData> {
    const { accountUniqueId: owner } = Account.get();
    if (owner !== this._listOwner) {
      this.clearServers();
      this._listOwner = owner;
    }
    const isUnknown = !platform || platform === ChannelEnum.NONE;
    const known = this._serverLists.get(isUnknown ? ChannelEnum.DASK : platform);
    if (known && Object.keys(known).length > 0) {
      return known;
    }
    const servers = readServerList(await this.channelHandler.getServerList());
    if (owner !== Account.get().accountUniqueId) {
      return this.getServers(platform);
    }
    this.servers = servers;
    this.sortServers();
    return servers;
  }

  sortServers(): void {
    const { servers = [], last_servers = [] } = this.servers ?? {};
    this._groups = groupServers(servers, last_servers.map(String));
  }

  /** Resolves once the server list is there: whether the account has entered a server before. */
  async isFirstLogin(): Promise<boolean> {
    return lastServersOf(await this.getServers(this.platform)).length > 0;
  }

  /** The server to suggest: the newest that the account knows, else the newest of all. */
  async getFirstServer(): Promise<ServerEntry | false> {
    const list = await this.getServers(this.platform);
    if (!list.servers?.length) {
      return false;
    }
    list.servers.sort(
      (one, other) =>
        toInt32(other.is_new) - toInt32(one.is_new) || toInt32(other.id) - toInt32(one.id),
    );
    const lastServers = lastServersOf(list);
    return list.servers.find(({ id }) => lastServers.includes(String(id))) ?? list.servers[0];
  }

  // Entering

  /** Leaves the screens for a server; `callback` runs once the player is in its main city. */
  entryServer(server: Partial<ServerEntry>, callback?: () => void): void {
    const account = Account.get();
    this.config = server;
    account.role.resetVars();
    account.serverId = String(this.ident);
    this.reportEnterServer(server);
    this._rememberServer();
    const target = { server: this.host, port: this.port };
    Login.instance.start(account.loginname, account.serverId, account.fcm, target, callback);
  }

  reportEnterServer(server: Partial<ServerEntry>): void {
    this.channelHandler.enterServer(server);
  }

  private _rememberServer(): void {
    if (this.servers?.last_servers) {
      this.servers.last_servers.unshift(this.ident);
      this.sortServers();
    }
    StorageMgr.instance.set(LAST_SERVER_KEY, [this.ident]);
  }
}

/** The channel's word counts; without one, what this device remembers. */
function lastServersOf({ last_servers: known = [] }: ServerListData): string[] {
  const stored = () => StorageMgr.instance.get<(string | number)[]>(LAST_SERVER_KEY) ?? [];
  return (known.length > 0 ? known : stored()).map(String);
}
