import { Account } from '@/cache/account/Account';
import { keys } from '@/config/settings';
import { VexaSDKConfig } from '@/core/config/VexaSDKConfig';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { warnOf } from '@/utils/warn';
import type { HttpFields } from '../HttpRequest';
import { StorageMgr } from '../StorageMgr';
import { enterAccount, type OutsideAccount } from './accounts';
import { type RechargeRow, SDKRetCode, type WebAnswer } from './ChannelTypes';
import { MakerChannel } from './MakerChannel';
import { readSdkResult, showLoginFailure, showPayment } from './sdkResults';
import { now, post, signed, whenAnswered } from './webForms';

const TOKEN_ACCEPTED = 1;
const SIGNED_ORDER =
  'agent game server_id username login_name trade_no amount paytype cardtype cardinfo ios privatefield';

interface FirmAccount extends OutsideAccount {
  /** The account's id at the firm. */
  guid: string;
}

/** Base of the iOS editions of the channel firms, whose apps log players in and take their money. */
export abstract class ChannelFirm extends MakerChannel {
  /** Name of the edition in the order service. */
  protected abstract readonly _seller: { agent: string; paytype: string };

  abstract override sdkLogin(token: string): void;

  // Logins

  /** Does nothing, since the app logs players in. */
  login(): null {
    return null;
  }

  override sdkLoginResult(data: string): void {
    const result = readSdkResult(data);
    if (result.code === SDKRetCode.CODE_LOGIN_FAILE) {
      showLoginFailure(result);
    } else if (result.code === SDKRetCode.CODE_LOGIN_SUCCESS) {
      this.sdkLogin(result.token ?? '');
    }
    showPayment(result);
  }

  /** Has the maker check the firm's login, and signs the account in. */
  protected async _checkToken(address: string, form: HttpFields): Promise<void> {
    const { status, info, data } = await whenAnswered(post<{ data: FirmAccount }>(address, form));
    if (status !== TOKEN_ACCEPTED || !data) {
      warnOf(info);
      return;
    }
    Account.get().guid = data.data.guid;
    this._enter(data.data);
  }

  protected _enter(account: OutsideAccount): void {
    StorageMgr.instance.set('userPassword', account.password ?? '');
    enterAccount(account);
  }

  // Payments

  override payConfig(): RechargeRow[] {
    return [
      { icon: 'd625', name: 'recharge.lbl.text1', num: 10, rate: 10 },
      { icon: 'd625', name: 'recharge.lbl.text1', num: 50, rate: 10 },
      { icon: 'd626', name: 'recharge.lbl.text2', num: 100, rate: 10 },
      { icon: 'd626', name: 'recharge.lbl.text2', num: 500, rate: 10 },
      { icon: 'd627', name: 'recharge.lbl.text3', num: 1000, rate: 10 },
      { icon: 'd627', name: 'recharge.lbl.text3', num: 2000, rate: 10 },
    ];
  }

  getPayUrl(): string {
    return '';
  }

  /** Places an order, which the app then asks the player to pay. */
  override async pay(amount: number, ext: string | number = ''): Promise<void> {
    const { serverId, loginname } = Account.get();
    const { username, ...guid } = this._buyer;
    const order = {
      ...VexaSDKConfig.SERVER_PARAMS,
      agent: this._seller.agent,
      game: 'zol',
      server_id: serverId,
      username,
      login_name: loginname,
      trade_no: '',
      amount: amount.toFixed(2),
      paytype: this._seller.paytype,
      cardtype: '',
      cardinfo: '',
      ...guid,
      ios: '',
      privatefield: '',
    };
    const answer = await whenAnswered(
      post(VexaSDKConfig.IPA_PAY_URL, {
        ...signed(order, SIGNED_ORDER, keys.paySigning),
        client: 'ios',
        time: now(),
        ...(ext === '' ? {} : { lbid: ext, ext: 'passport' }),
      }),
    );
    SDKMgr.instance.sdkPay(JSON.stringify(this._complete(answer)));
  }

  /** Buyer of an order. Fields other than the name are sent without being signed. */
  protected get _buyer(): { username: string; [field: string]: string } {
    const { username, guid } = Account.get();
    return { username, guid };
  }

  /** Adds what the firm's app needs besides the order. */
  protected _complete(order: WebAnswer): object {
    return order;
  }
}
