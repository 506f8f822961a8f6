import { UIItem } from '@/core/common/UIItem';
import { EditBox, ref } from '@/engine';
import { warn } from '@/utils/warn';

export enum EditBoxType {
  /** Digits only. */
  NUMBER = 1,
  /** Digits only, and no zero. */
  NUMBER_1 = 2,
}

const DIGITS = /^[0-9]+$/;

/** Lets nothing but digits into the text field of its node. It may be emptied, but does not stay empty. */
export class CommonEditBox extends UIItem {
  editBoxType = EditBoxType.NUMBER;
  /** Runs when the player presses return. */
  editEndFunc: (() => void) | null = null;
  /** Runs after every change. */
  editChangedFunc: (() => void) | null = null;

  private _editBox = ref(EditBox, '');
  /** The last text that was fine. */
  private _oldString = '';

  override onLoad(): void {
    super.onLoad();
    const { node } = this._editBox;
    node.on('editing-began', this._onBegan, this);
    node.on('text-changed', this._onChanged, this);
    node.on('editing-return', this._onReturn, this);
    node.on('editing-ended', this._fill, this);
  }

  private _onBegan(): void {
    this._oldString = this._editBox.text;
  }

  private _onChanged(): void {
    const { text } = this._editBox;
    if (text === '') {
      this.editChangedFunc?.();
      return;
    }
    const isFine = DIGITS.test(text);
    if (isFine) {
      this._oldString = this._isTooSmall(text) ? '1' : text;
    }
    if (text !== this._oldString) {
      this._editBox.text = this._oldString;
    }
    if (!isFine) {
      this._editBox.blur();
      warn('com.editbox.tip.1');
    }
    this.editChangedFunc?.();
  }

  private _onReturn(): void {
    this._fill();
    this.editEndFunc?.();
  }

  private _fill(): void {
    if (this._editBox.text === '' && this._oldString !== '') {
      this._editBox.text = this._oldString;
      this.editChangedFunc?.();
    }
  }

  private _isTooSmall(text: string): boolean {
    return this.editBoxType === EditBoxType.NUMBER_1 && Number(text) < 1;
  }
}
