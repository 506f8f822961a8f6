/*
 * Writes the receiving account into the panel and leaves the purchase to onConfirm, or closes and
 * confirms at once where the store asks by itself.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host, RichText, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { plainText } from '@/utils/plainText';

/** Shows to whom a purchase will go before it begins. Stores ask by themselves. */
export class PayConfirmView extends View {
  private _content = ref(RichText, 'panel/content');

  override start(): void {
    const { role, loginname } = Account.get();
    const { instance: sdk } = SDKMgr;
    const lines = [
      getText('pay.text25') + plainText(role.accName),
      getText('pay.text26') + plainText(loginname),
      ...(sdk.isTW() ? [] : [getText('pay.text29')]),
      getText('pay.text27'),
    ];
    this._content.text = lines.join('<br/>');

    // Android goes by isFromSdk, other systems by isAppStore; the result counts only in a native
    // app.
    const isAskedByStore = host.system === 'Android' ? sdk.isFromSdk() : sdk.isAppStore();
    if (host.isNative && isAskedByStore) {
      this.disposeSelf();
      // Works after the disposal because onConfirm uses the account and nothing of this view.
      this.onConfirm();
    }
  }

  onConfirm(): void {
    Account.get().role.pay.goToPay();
  }
}
