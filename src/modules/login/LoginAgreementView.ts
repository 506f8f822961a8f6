import { UIView } from '@/core/common/UIView';
import { SDKMgr } from '@/core/manager/SDKMgr';

/** Asks for the player's consent before anything about him is sent. What was interrupted goes on when he agrees. */
export class LoginAgreementView extends UIView {
  private _onAccept: (() => void) | null = null;

  override init(onAccept?: () => void): void {
    this._onAccept = onAccept ?? null;
  }

  onPrivacy(): void {
    SDKMgr.instance.showPrivacy();
  }

  onAgreement(): void {
    SDKMgr.instance.showAgreement();
  }

  onAgree(): void {
    this.disposeSelf();
    this._onAccept?.();
  }

  /** Ends the app. A browser keeps the page, and with it the question. */
  onRefuse(): void {
    window.close();
  }
}
