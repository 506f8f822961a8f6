import { gatewayHost } from '@/config/settings';
import type { ChannelEnum } from '@/core/enum/ChannelEnum';
import type {
  AccountRole,
  ChannelLoginRet,
  Notice,
  RechargeRow,
  ServerEntry,
  ServerListData,
  WebAnswer,
} from './ChannelTypes';
import { Singleton } from './Singleton';

/**
 * The accounts, servers and payments of a distribution edition, one class for each web service. The
 * bodies here are the answers of editions without the feature.
 */
export abstract class ChannelBase extends Singleton {
  /** Takes what the app reports of a login or a payment that it ran, as JSON. */
  sdkLoginResult(_data: string): void {}

  /** The gateway of servers that are marked secure. */
  getSslHost(): string {
    return gatewayHost;
  }

  async loginBySMS(_phoneNumber: string, _smsCode: string): Promise<ChannelLoginRet | null> {
    return null;
  }

  async loginByOneKey(_phoneNumber: string): Promise<ChannelLoginRet | null> {
    return null;
  }

  async guestLogin(): Promise<ChannelLoginRet | null> {
    return null;
  }

  payConfig(): RechargeRow[] {
    return [];
  }

  /** Whether the web service wants some buttons hidden from this login on. */
  async isShowGuestOrAccount(_flag = 'daskios'): Promise<boolean | null> {
    return null;
  }

  async getNotice(_channel: ChannelEnum): Promise<Notice[] | null> {
    return null;
  }

  async updateAccount(_phoneNumber: string, _smsCode: string): Promise<WebAnswer | null> {
    return null;
  }

  async updatepassword(_password: string, _smsCode: string): Promise<WebAnswer | null> {
    return null;
  }

  // Every channel has a body of its own for these.

  abstract getServerList(): Promise<ServerListData>;
  /** Reports that the account enters a server. */
  abstract enterServer(server: Partial<ServerEntry>): void;
  /** The account's roles on a server; null where an account has one login name for all servers. */
  abstract getServerRoles(server: ServerEntry): Promise<{ data?: AccountRole[] }> | null;
  /** The page to pay on; empty where the app takes the money. */
  abstract getPayUrl(extent_string?: string): string;
  /** Null where only the app can log in. */
  abstract login(username: string, passwd: string): Promise<ChannelLoginRet> | null;

  /** The page to pay for a gift on, given the order as segments of an address. */
  getOrderUrl(order: string): string {
    return this.getPayUrl(order);
  }

  // Optional functions of some editions

  getPayMd5?(timestamp: number): string;
  getSmsCode?(mobile: string): Promise<WebAnswer>;
  register?(mobile: string, psw: string, code: string): Promise<ChannelLoginRet>;
  /** The outside logins finish by themselves, on the start screen. */
  wxLogin?(unionid: string, openid: string, wxAppId: string): void;
  qqLogin?(unionid: string, openid: string, qqAppId: string): void;
  sinaLogin?(userid: string): void;
  facebookLogin?(facebookId: string): void;
  rostideLogin?(result: object): void;
  sdkLogin?(token: string): void;
  /** Reports the device, once the player has agreed to it. */
  sendEquipmentInfo?(): void;
  /** Makes an account of the store known to the maker. */
  checkThirdUser?(): void;
  /** Starts a purchase in the app. */
  pay?(money: number, giftId?: string | number): void;
  /** The ids of all that the App Store sells. */
  getProducts?(): string[];
  /** Reports a purchase in the App Store. */
  ipaPay?(receipt: string, ext: string): void;
}
