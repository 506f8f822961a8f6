import { UIView } from '@/core/common/UIView';
import { SDKMgr } from '@/core/manager/SDKMgr';
import { ref, Toggle } from '@/engine';
import { StorageMgr } from '@/login/StorageMgr';
import { inform } from '@/utils/inform';

const AGREED_KEY = 'agreement';
const AGREED = '1';
const NOT_AGREED = '0';

/** The tick by which the player accepts the user agreement and the privacy policy, with links to both. */
export class NodeAgreement extends UIView {
  private _toggleAgree = ref(Toggle, 'toggle_choose');

  override start(): void {
    super.start();
    if (StorageMgr.instance.get(AGREED_KEY) === AGREED) {
      this._toggleAgree.setSilently(true);
    }
  }

  /** The regional edition asks for no tick. */
  isChooseAgreement(): boolean {
    return SDKMgr.instance.isTW() || this._toggleAgree.isChecked;
  }

  /** Whether the player has agreed; if not, he is told what is missing. */
  checkAgreement(): boolean {
    const isAgreed = this.isChooseAgreement();
    if (!isAgreed) {
      inform('game.privacy.tip');
    }
    return isAgreed;
  }

  onTick(): void {
    StorageMgr.instance.set(AGREED_KEY, this._toggleAgree.isChecked ? AGREED : NOT_AGREED);
  }

  onPrivacy(): void {
    SDKMgr.instance.showPrivacy();
  }

  onAgreement(): void {
    SDKMgr.instance.showAgreement();
  }
}
