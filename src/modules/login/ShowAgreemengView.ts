import { UIView } from '@/core/common/UIView';
import { Label, ref, WebFrame } from '@/engine';

/** The address of a page and what stands above it. */
interface Document {
  url?: string;
  title?: string;
}

/** Shows a page such as the privacy policy inside the game. */
export class ShowAgreemengView extends UIView {
  private _title = ref(Label);
  private _webView = ref(WebFrame);

  override init({ url, title }: Document = {}): void {
    if (url) {
      this._webView.url = url;
    }
    if (title) {
      this._title.text = title;
    }
  }
}
