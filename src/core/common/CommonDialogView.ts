import type { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, Prefab, RichText, ref } from '@/engine';
import { CCUtil } from '@/utils/CCUtil';
import { StringUtil } from '@/utils/StringUtil';
import { UIView } from './UIView';
import type { View } from './View';

/** Receives the dialog once its content is there. */
export type OnDialog = (dialog: CommonDialogView) => void;

const MIN_WIDTH = 560;
const MIN_HEIGHT = 280;
/** Room beside the content, above it, for the subtitle, and for the buttons below. */
const SIDES = 60;
const HEAD = 50;
const SUBTITLE = 34;
const FOOT = 116;

/**
 * A frame with buttons round another screen. That screen gets the dialog as the first parameter of its `init`, and
 * says through it what the frame shows and what the confirm button does.
 */
export class CommonDialogView extends UIView {
  /** Called by the confirm button; without a callback it only closes the dialog. */
  confirmCallback: ((button: Button) => void) | null = null;

  private _bg = ref(Node, 'bg');
  private _title = ref(RichText, 'bg/title_parent/title');
  private _subTitle = ref(Label, 'bg/mid_parent/sub_title');
  private _body = ref(Node, 'bg/mid_parent/body');
  private _confirm = ref(Button, 'bg/bottom_parent/layout/confirm');
  private _cancel = ref(Button, 'bg/bottom_parent/layout/cancel');

  private _content: Node | null = null;
  private _dropPrefab: (() => void) | null = null;

  set title(text: string) {
    this._title.text = text;
  }

  set subTitle(text: string) {
    this._subTitle.text = text;
    this._fit();
  }

  set confirmTitle(text: string) {
    CCUtil.btnName(this._confirm, text);
  }

  set confirmInteractable(value: boolean) {
    this._confirm.interactable = value;
  }

  /** Leaves only the confirm button. */
  set singleBtn(value: boolean) {
    this._cancel.node.active = !value;
  }

  /** Opens a screen in the frame; an open dialog changes to it. */
  override init(contentId: ViewModule, callback?: OnDialog | null, ...params: unknown[]): void {
    this._dropContent();
    this._reset();
    this._dropPrefab = loadFor(this, contentId, Prefab, (prefab) => {
      this._showContent(prefab, params);
      callback?.(this);
    });
  }

  close(): void {
    UIManager.instance.closeView(this);
  }

  onConfirm(): void {
    if (this.confirmCallback) {
      this.confirmCallback(this._confirm);
    } else {
      this.close();
    }
  }

  private _showContent(prefab: Prefab, params: unknown[]): void {
    const content = prefab.instantiate();
    this._content = content;
    content.getComponent<View>('View')?.init(this, ...params);
    this._body.addChild(content);
    this._fit();
  }

  private _dropContent(): void {
    this._content?.destroy();
    this._content = null;
    this._dropPrefab?.();
  }

  /** Takes back what the last content has made of the frame. */
  private _reset(): void {
    this.title = '#5197#';
    this.subTitle = '';
    this.confirmTitle = '#8#';
    this.confirmInteractable = true;
    this.confirmCallback = null;
    this.singleBtn = false;
    StringUtil.convertLanguage(this.node);
  }

  private _fit(): void {
    const { width, height } = this._content ?? { width: 0, height: 0 };
    const head = HEAD + (this._subTitle.text ? SUBTITLE : 0);
    const boardHeight = Math.max(MIN_HEIGHT, head + height + FOOT);
    this._bg.setSize(Math.max(MIN_WIDTH, width + SIDES), boardHeight);
    this._subTitle.node.y = boardHeight / 2 - HEAD - 8;
    this._body.y = (FOOT - head) / 2;
  }
}
