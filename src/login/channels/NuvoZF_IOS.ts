// Leads to all channels, so it has to be loaded before the base that they share.
import '@/cache/account/Account';
import { ChannelFirm } from './ChannelFirm';
import { firms } from './settings';

const { check, payType } = firms.nuvoZF;

/** The second iOS edition of the firm that has two. */
export class NuvoZF_IOS extends ChannelFirm {
  protected readonly _source = { flag: 'nuvoalt,ios', agent: 'nuvoalt' };
  protected readonly _seller = { agent: 'nuvoalt', paytype: payType };

  override sdkLogin(token: string): void {
    this._checkToken(check, { tokenkey: token, platform: 1 });
  }
}
