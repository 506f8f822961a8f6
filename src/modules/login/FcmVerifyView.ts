import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { ViewEnum } from '@/core/enum/ViewEnum';
import { EditBox, ref } from '@/engine';
import { warn } from '@/utils/warn';

const NAME = /^[\u4e00-\u9fff·]{2,}$/;
const IDENTITY = /^\d{17}[\dX]$/;

/**
 * Weights for the digits of an identity number, and its last character for each remainder of the
 * sum.
 */
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const LAST_SIGNS = '10X98765432';

/** Asks for the player's real name and identity number, above everything but toasts. */
export class FcmVerifyView extends View {
  override viewType = ViewEnum.FCM;

  private _name = ref(EditBox, 'bg/mid_parent/name/name_editbox');
  private _identity = ref(EditBox, 'bg/mid_parent/identity/identity_editbox');

  override onLoad(): void {
    super.onLoad();
    this.viewType = ViewEnum.FCM;
  }

  onSure(): void {
    const fault = faultOf(this._name.text.trim(), this._identity.text.trim().toUpperCase());
    if (fault) {
      warn(fault);
      return;
    }
    Account.get().fcm = 1;
    this.disposeSelf();
  }
}

/** Fault in the answers, as the key of a text. */
function faultOf(name: string, identity: string): string {
  if (!NAME.test(name)) {
    return 'fcm.name.error';
  }
  return isIdentity(identity) ? '' : 'fcm.identity.error';
}

function isIdentity(number: string): boolean {
  const sum = WEIGHTS.reduce((total, weight, place) => total + weight * Number(number[place]), 0);
  return IDENTITY.test(number) && number[17] === LAST_SIGNS[sum % 11];
}
