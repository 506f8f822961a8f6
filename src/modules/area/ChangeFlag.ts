import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { EditBox, ref } from '@/engine';

/** Changes the sign on the flag of the player's city. */
export class ChangeFlag extends View {
  private _flagBox = ref(EditBox);

  /** Begins with the sign that it bears. */
  override init(flag = ''): void {
    this._flagBox.text = flag;
  }

  onSure(): void {
    Account.get().role.cityShape.cityFlagChangeReq({ flag: this._flagBox.text });
    this.disposeSelf();
  }
}
