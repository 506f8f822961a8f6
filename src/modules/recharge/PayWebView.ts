import { UIView } from '@/core/common/UIView';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { host, ref, WebFrame } from '@/engine';

/** Beginnings of links that open payment apps. */
const PAY_APPS = ['weixin://wap/pay', 'alipay://alipayclient'];

/** Shows a pay page inside the game. */
export class PayWebView extends UIView {
  /** The app around the game hands over every link to another app that the page has followed. */
  static onAppLink(address: string): void {
    if (PAY_APPS.some((link) => address.includes(link))) {
      SDKMgr.instance.toUrl(address);
    }
  }

  private _webview = ref(WebFrame);

  override init(url: string): void {
    this._webview.url = url;
  }

  override start(): void {
    super.start();
    if (host.isNative) {
      // Global name under which the app calls `onAppLink`.
      Object.assign(globalThis, { PayWebView });
    }
  }

  onClickClose(): void {
    this._webview.node.destroy();
    this.disposeSelf();
  }
}
