/*
 * Turns the errors that the native app reports into one JSON text of content, name and version,
 * and submits it through the SDK. `start` looks up the scene's error panel, empties and hides it,
 * and registers the handler; without a native app there is nothing to register with.
 */
import { HotUpdate } from '@/cache/hot_update/HotUpdate';
import { UIItem } from '@/core/common/UIItem';
import { host, Label, type Node, screen } from '@/engine';
import { SDKMgr } from './SDKMgr';

const CONTENT_HEAD = 10;

/** Hands every script error that nobody has caught to the app around the game. */
export class ErrorManager extends UIItem {
  static instance: ErrorManager;

  private _panel: Node | null = null;
  private _label: Label | null = null;

  override onLoad(): void {
    super.onLoad();
    ErrorManager.instance = this;
  }

  override start(): void {
    this._panel = screen.root.find('Canvas/UIRoot/error');
    this._label = this._panel?.find('error_txt')?.getComponent(Label) ?? null;
    this._onCloseBtn();
    this._panel?.find('close_btn')?.on('click', this._onCloseBtn, this);
    host.native?.onError((...values) => this._handleError(...values));
  }

  /**
   * Exactly four values are read as a platform error: the fourth is the content, and the third
   * starts the name. With 'main.js' and 'TypeError: x is null' the name is 'main.js', two spaces
   * and 'TypeError:', the first 10 characters. With another count each value gets a line of its
   * own in the content.
   */
  _handleError(...values: unknown[]): void {
    const sdk = SDKMgr.instance;
    const isPlatformError = values.length === 4;
    const content = isPlatformError
      ? textOf(values[3])
      : values.map((value) => `${textOf(value)}\n`).join('');
    const name = isPlatformError
      ? `${textOf(values[2])}  ${content.slice(0, CONTENT_HEAD)}`
      : 'error';
    const version = `${sdk.getGameVersionName()}-${updateVersion()}-${sdk.getPlatform()}-1334`;
    sdk.sdkSubmitError(JSON.stringify({ content, name, version }));
  }

  _onCloseBtn(): void {
    if (this._label) {
      this._label.text = '';
    }
    if (this._panel) {
      this._panel.active = false;
    }
  }
}

/** Making the update service would start its check: an early error must not. */
function updateVersion(): string {
  return HotUpdate.hasInit ? HotUpdate.instance.currentVersion : '';
}

/**
 * Keeps the words "undefined" and "null" out of the report where a value is missing.
 */
function textOf(value: unknown): string {
  return value === undefined || value === null ? '' : String(value);
}
