/*
 * Logs a player in with a token and lets him enter only once his real name is verified. sdkLogin
 * asks two services in turn: the first tells the guid under which he buys, the second his account
 * and the state of the name check. Guid and password stay in the shared Account, from which _buyer
 * and _complete take them for an order.
 */
import { Account } from '@/cache/account/Account';
import { SDKMgr } from '@/core/manager/SDKMgr';
import type { OutsideAccount } from './accounts';
import { ChannelFirm } from './ChannelFirm';
import type { RechargeRow, WebAnswer } from './ChannelTypes';
import { firms } from './settings';
import { get, post, whenAnswered } from './webForms';

const { verify, check, flag, agent, payType } = firms.pemba;
const TOKEN_ACCEPTED = 1;
const NAME_VERIFIED = 2;

interface Player {
  userinfo: OutsideAccount;
  idInfo: { verifyStatus: number };
}

/** The iOS edition of the firm that wants to know its players' real names. */
export class Pemba_IOS extends ChannelFirm {
  protected readonly _source = { flag, agent: 'vexa' };
  protected readonly _seller = { agent, paytype: payType };

  override async sdkLogin(token: string): Promise<void> {
    const account = Account.get();
    const { data: user } = await whenAnswered(this.verifyToken(token));
    const answer = await whenAnswered(this.checkToken(token));
    // Stored before the checks below, so the guid is kept even if the login stops there, while the
    // names in the account stay as they were.
    if (user) {
      account.guid = user.uid;
    }
    if (!answer?.data) {
      return;
    }
    const { userinfo, idInfo } = answer.data;
    // A player with status 1, for example, is asked for his name and the login ends. Nothing here
    // resumes it, so entering takes another call of sdkLogin.
    if (idInfo.verifyStatus !== NAME_VERIFIED) {
      SDKMgr.instance.sdkRealNameAuth();
      return;
    }
    account.password = userinfo.password ?? '';
    this._enter(userinfo);
  }

  verifyToken(token: string): Promise<WebAnswer<{ uid: string }>> {
    const form = { logintime: token, username: '(null)', adskey: agent, sign: '(null)' };
    return get(verify, form);
  }

  /**
   * This service reports success as 1, not as 0 like the maker's login. Any other status becomes
   * null, which sdkLogin takes as a refusal.
   */
  async checkToken(token: string): Promise<WebAnswer<Player> | null> {
    const answer = await post<Player>(check, { token });
    return answer.status === TOKEN_ACCEPTED ? answer : null;
  }

  override payConfig(): RechargeRow[] {
    return [
      { icon: 'd625', name: 'recharge.lbl.text1', num: 10, rate: 10 },
      { icon: 'd625', name: 'recharge.lbl.text1', num: 50, rate: 10 },
      { icon: 'd626', name: 'recharge.lbl.text2', num: 100, rate: 10 },
      { icon: 'd626', name: 'recharge.lbl.text2', num: 1000, rate: 10 },
      { icon: 'd627', name: 'recharge.lbl.text3', num: 5000, rate: 10 },
      { icon: 'd627', name: 'recharge.lbl.text3', num: 10000, rate: 10 },
      { icon: 'd627', name: 'recharge.lbl.text3', num: 20000, rate: 10 },
    ];
  }

  protected override get _buyer() {
    return { username: Account.get().guid };
  }

  protected override _complete(order: WebAnswer): object {
    return { ...order, password: Account.get().password };
  }
}
