/*
 * Shows a question with its buttons, optional tips and an optional toggle, and reports the
 * player's choice through callbacks. Whatever form init receives ends up as one MessageBoxOption,
 * from which the nodes are filled and the board is sized. Confirming and cancelling both lead to
 * _answer, which accepts a single answer, closes the dialog and then runs the matching callback.
 */
import { Account } from '@/cache/account/Account';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Layout, Node, RichText, ref, Toggle } from '@/engine';
import { CCUtil } from '@/utils/CCUtil';
import { MessageBoxOption } from '@/utils/MessageBoxOption';
import { View } from './View';

/**
 * Matches titles made of digits only: "120" is shown as "#120#", while "Level 3" stays as it is.
 */
const TEXT_ID = /^\d+$/;
/** Height of the board without its texts, and the least and the most with them. Longer texts scroll. */
const BOARD = 176;
const MIN_HEIGHT = 320;
const MAX_HEIGHT = 660;

/** The dialog that puts a question to the player. Several may lie one over the other. */
export class MessageBoxView extends View {
  /** The question, by which its dialog can be found. */
  contentStr = '';

  private _title = ref(Label);
  private _content = ref(RichText);
  private _tips = ref(Label);
  private _tipToggle = ref(Toggle, 'spBg/texts/lines/tip_toggle');
  private _confirm = ref(Button);
  private _cancel = ref(Button);
  private _spBg = ref(Node);
  private _texts = ref(Node);
  private _lines = ref(Layout);

  private _option = new MessageBoxOption();
  private _isAnswered = false;

  override init(
    content: string | MessageBoxOption,
    title?: string | null,
    success?: (() => void) | null,
    fail?: (() => void) | null,
    confirmLabel?: string | null,
    tips?: string | null,
    consumeTip?: ConsumeTipEnum | null,
  ): void {
    if (content instanceof MessageBoxOption) {
      // The caller's object is kept, not copied. Its callbacks are read when they are needed, its
      // texts only once, in _showOption.
      this._option = content;
    } else {
      const option = new MessageBoxOption(content);
      option.title = title ?? '';
      option.success = success ?? null;
      option.fail = fail ?? null;
      option.confirmLabel = confirmLabel ?? '';
      option.tips = tips ?? '';
      option.consumeTip = consumeTip ?? ConsumeTipEnum.WITHOUT;
      this._option = option;
    }
    this._showOption(this._option);
  }

  /**
   * Compares the whole text of the question, so two dialogs with the same text both match.
   */
  override isMeantBy(content: unknown): boolean {
    return content === this.contentStr;
  }

  /** Closes this dialog, not another open one of the same module. */
  override disposeSelf(): void {
    UIManager.instance.closeView(this);
  }

  onConfirm(): void {
    const { consumeTip, success } = this._option;
    // The toggle is saved only on confirming; cancelling leaves the setting alone even if it is
    // checked.
    if (consumeTip > ConsumeTipEnum.WITHOUT && this._tipToggle.isChecked) {
      Account.get().role.tipSetting.setResult(consumeTip, true);
    }
    this._answer(success);
  }

  onCancel(): void {
    this._answer(this._option.fail);
  }

  onTick(): void {
    this._option.tick?.();
  }

  private _answer(action: (() => void) | null): void {
    if (this._isAnswered) {
      return;
    }
    // Set before closing and before the callback, so a second press, or one caused by the callback
    // itself, runs nothing more.
    this._isAnswered = true;
    this.disposeSelf();
    action?.();
  }

  private _showOption(option: MessageBoxOption): void {
    const { content, title, tips, confirmLabel, cancelLabel, consumeTip, noCancel } = option;
    this.contentStr = content;
    this._content.text = content;
    // An empty title or button label leaves the node's existing text in place.
    if (title) {
      this._title.text = TEXT_ID.test(title) ? `#${title}#` : title;
    }
    if (confirmLabel) {
      CCUtil.btnName(this._confirm, confirmLabel);
    }
    if (cancelLabel) {
      CCUtil.btnName(this._cancel, cancelLabel);
    }
    this._tips.text = tips;
    this._tips.node.active = tips !== '';
    this._tipToggle.node.active = consumeTip > ConsumeTipEnum.WITHOUT;
    this._cancel.node.active = !noCancel;

    // The layout has to be updated first, since the height read next depends on the texts just
    // set.
    this._lines.updateLayout();
    this._texts.height = Math.min(this._lines.node.height, MAX_HEIGHT - BOARD);
    this._spBg.height = Math.max(MIN_HEIGHT, this._texts.height + BOARD);
  }
}
