import { Button, Component, Label, Node } from '@/engine';

/** Dark digits with a light contour can be read on any panel. */
const INK = 0x150a06;
const CONTOUR = 0xf7e9c6;

/** Keeps a button from being pressed again for a while, and shows the seconds left beside it. */
export class CdItem extends Component {
  /** The cool-down in seconds. */
  _cdSec = 60;

  /** When it started, in wall-clock milliseconds. */
  private _clickTime = 0;
  private _labelCd: Label | null = null;

  startCD(): void {
    this._clickTime = Date.now();
    this._setInteractable(false);
    this.schedule(this._tick, 1);
  }

  private _tick = (): void => {
    // Timers keep to frames: a second may be a little short or long.
    const passed = Math.round((Date.now() - this._clickTime) / 1000);
    const left = this._cdSec - passed - 1;
    if (left < 0) {
      this._end();
      return;
    }
    this._labelCd ??= this._makeLabel();
    this._labelCd.node.active = true;
    this._labelCd.text = `(${left})`;
  };

  private _end(): void {
    this.unschedule(this._tick);
    this._setInteractable(true);
    if (this._labelCd) {
      this._labelCd.node.active = false;
    }
  }

  private _setInteractable(value: boolean): void {
    const button = this.getComponent(Button);
    if (button) {
      button.interactable = value;
    }
  }

  private _makeLabel(): Label {
    const node = new Node('labelCd');
    node.setAnchor(0, 0.5);
    node.setPosition(this.node.width / 2 + 10, 0);
    this.node.addChild(node);
    const label = node.addComponent(Label);
    label.fontSize = 24;
    // The colour of the node would tint the contour, too.
    label.gradient = [INK, INK];
    label.outlineColor = CONTOUR;
    label.outlineWidth = 4;
    return label;
  }
}
