import { Component } from './Component';
import { screen } from './Screen';

/** A web page that covers its node. It lies above the whole canvas and goes when the node hides or goes. */
export class WebFrame extends Component {
  private _url = '';
  private _frame: HTMLIFrameElement | null = null;

  get url(): string {
    return this._url;
  }
  set url(value: string) {
    this._url = value;
    if (this._frame) {
      this._frame.src = value;
    }
  }

  override onEnable(): void {
    const parent = screen.canvas?.parentElement;
    if (parent) {
      this._frame = document.createElement('iframe');
      // Not fully opaque, since Chromium would otherwise leave out visible parts of the canvas
      // behind it.
      this._frame.style.cssText = 'position:absolute;border:0;background:#fff;opacity:0.999';
      this._frame.src = this._url || 'about:blank';
      this._place();
      parent.appendChild(this._frame);
    }
  }

  override update(): void {
    this._place();
  }

  override onDisable(): void {
    this._frame?.remove();
    this._frame = null;
  }

  private _place(): void {
    const { style } = this._frame ?? {};
    if (!style) {
      return;
    }
    const { x, y, width, height } = this.node.worldBox;
    const corner = screen.toPage({ x, y: y + height });
    const end = screen.toPage({ x: x + width, y });
    style.left = `${corner.x}px`;
    style.top = `${corner.y}px`;
    style.width = `${end.x - corner.x}px`;
    style.height = `${end.y - corner.y}px`;
  }
}
