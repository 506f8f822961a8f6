import { Component, Label, withCommas } from '@/engine';

const SECONDS = 0.6;

type Write = (value: number) => string;

/**
 * Lets a label's number run to a new value, fast at first. It starts from where it stands; a first value is there at
 * once, unless it is said where it comes from.
 */
export function countTo(
  label: Label,
  value: number,
  write: Write = withCommas,
  from?: number,
): void {
  const { node } = label;
  const counter = node.getComponent(Counter) ?? node.addComponent(Counter);
  counter.run(from ?? counter.value ?? value, value, write);
}

class Counter extends Component {
  /** Final value of the label. */
  value: number | null = null;

  private _write: Write = withCommas;
  private _from = 0;
  private _passed = 1;

  run(from: number, to: number, write: Write): void {
    this._write = write;
    if (to !== this.value || from !== to) {
      this.value = to;
      this._from = from;
      this._passed = from === to ? 1 : 0;
      this._show(from);
    }
  }

  override update(seconds: number): void {
    if (this._passed < 1 && this.value !== null) {
      this._passed = Math.min(1, this._passed + seconds / SECONDS);
      const missing = (1 - this._passed) ** 4;
      this._show(Math.round(this.value + (this._from - this.value) * missing));
    }
  }

  private _show(value: number): void {
    const label = this.node.getComponent(Label);
    if (label) {
      label.text = this._write(value);
    }
  }
}
