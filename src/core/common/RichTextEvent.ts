import { Component, type PointerInput, RichText } from '@/engine';

/** Passes taps on the links of the rich text beside it on to another script, to the method that the link names. */
export class RichTextEvent extends Component {
  private _script: object | null = null;

  setScript(script: object | null): void {
    this._script = script;
  }

  override start(): void {
    for (const { click } of this.getComponent(RichText)?.segments ?? []) {
      // A text may name anything; what the component itself consists of stays as it is.
      if (click && !(click in this)) {
        Object.assign(this, {
          [click]: (event: PointerInput, param: string) => this._forward(click, event, param),
        });
      }
    }
  }

  override onDestroy(): void {
    this._script = null;
  }

  private _forward(name: string, event: PointerInput, param: string): void {
    const method = this._script && Reflect.get(this._script, name);
    if (typeof method === 'function') {
      method.call(this._script, event, param);
    }
  }
}
