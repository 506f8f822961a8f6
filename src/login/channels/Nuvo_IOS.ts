// Leads to all channels, so it has to be loaded before the base that they share.
import '@/cache/account/Account';
import { ChannelFirm } from './ChannelFirm';
import { firms } from './settings';

const { check, flag, payType } = firms.nuvo;

/** The first iOS edition of the firm that has two. */
export class Nuvo_IOS extends ChannelFirm {
  protected readonly _source = { flag, agent: 'vexa' };
  protected readonly _seller = { agent: 'vexa', paytype: payType };

  override sdkLogin(token: string): void {
    this._checkToken(check, { tokenkey: token });
  }
}
