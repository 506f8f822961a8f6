import { Component, EditBox, ref } from '@/engine';

/** Fields for a new password, which is typed twice; they lie below the node of the component. */
export class NewPasswordFields extends Component {
  private _editboxNewPwd = ref(EditBox);
  private _editboxNewPwdRe = ref(EditBox);

  get password(): string {
    return this._editboxNewPwd.text;
  }

  /** First fault in the fields, as the key of a text. */
  get fault(): string {
    if (!this.password) {
      return 'register.lbl.tips2';
    }
    if (!this._editboxNewPwdRe.text) {
      return 'register.lbl.tips3';
    }
    return this.password === this._editboxNewPwdRe.text ? '' : 'register.lbl.tips4';
  }
}
