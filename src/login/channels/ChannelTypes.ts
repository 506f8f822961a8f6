import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import type { ServerNewEnum, ServerStateEnum } from '@/core/enum/ServerEnum';

export { ServerNewEnum, ServerRetStatusEnum, ServerStateEnum } from '@/core/enum/ServerEnum';

/** Results of a login or a payment in the app, as in the field `code` of its text. */
export enum SDKRetCode {
  CODE_LOGIN_SUCCESS = 1000,
  CODE_LOGIN_WECHAT_SUCCESS = 1001,
  CODE_LOGIN_QQ_SUCCESS = 1002,
  CODE_LOGIN_SINA_SUCCESS = 1003,
  CODE_LOGIN_FACEBOOK_SUCCESS = 1004,
  CODE_LOGIN_ROSTIDE_SUCCESS = 1005,
  CODE_LOGIN_FAILE = 2000,
  CODE_LOGIN_DENIED = 2001,
  CODE_LOGIN_CANCEL = 2002,
  CODE_PAY_SUCCESS = 3000,
  CODE_PAY_FAILE = 3001,
  CODE_PAY_CANCEL = 3002,
}

/** The answer of a channel's web service. */
export interface WebAnswer<Data = unknown, Info = string> {
  status: number;
  /** For the player. */
  info: Info;
  data?: Data;
}

/** An account as the web services answer logins and registrations. */
export interface WebAccount {
  /** The login name. */
  username: string;
  uid: string | number;
  password?: string;
  /** The servers that the account entered last. */
  servers?: (string | number)[];
}

/** The result of a channel login. */
export interface ChannelLoginRet {
  /** 0 for success. */
  code: number;
  /** Tells the player why the login failed. */
  msg?: string;
  /** Account in the web service's format. */
  data?: Partial<WebAccount>;
  lastServers?: (string | number)[];
  /** The name under which the game server knows the account. */
  loginName?: string;
  accountUniqueId?: string | number;
  /** The name that the regional edition shows. */
  userName?: string;
}

/** Game server. Lists may lack fields or contain others. */
export interface ServerEntry {
  id: string | number;
  address: string;
  port: number;
  state: ServerStateEnum;
  is_new: ServerNewEnum;
  name: string;
  /** The player's role there, if there is one; its level is 0 otherwise. */
  role_name: string;
  role_level: number;
  platform: ChannelEnum;
  res_host: string[];
  title: string;
  message: string;
  login_url: string;
  pay_url: string;
  /** Reached through the secure gateway. */
  is_ssl: boolean;
}

/** The servers of a channel; empty when the channel refused the list. */
export interface ServerListData {
  servers?: ServerEntry[];
  /** Ids of the servers that the account has entered before. */
  last_servers?: (string | number)[];
}

/** A role of the account on one server. */
export interface AccountRole {
  role_name: string;
  level: number;
  vip: number;
  country_id: number;
  server_id: string;
  user_name: string;
  login_name: string;
}

/** Notice before the login; title and content may contain markup. */
export interface Notice {
  /** The label of its tab; without one the title stands there. */
  intro?: string;
  title?: string;
  content?: string;
}

/** A package of gold that the app sells. */
export interface RechargeRow {
  icon: string;
  /** A text key. */
  name: string;
  /** Gold. */
  num: number;
  /** Gold for one unit of money. */
  rate: number;
}
