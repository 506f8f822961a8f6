import { Component, ease, Picture, ref, stopTweens, tween } from '@/engine';

/** New goods drop so far into their crate. */
const DROP = 40;
const SECONDS = 0.2;

/** The goods in a crate. */
export class Ware extends Component {
  private _picture = ref(Picture, '');

  private _rest = 0;

  override onLoad(): void {
    this._rest = this.node.y;
  }

  show(path: string): void {
    const isExchanged = this._picture.path !== '' && this._picture.path !== path;
    this._picture.path = path;
    if (isExchanged) {
      stopTweens(this.node);
      this.node.y = this._rest + DROP;
      tween(this.node).to(SECONDS, { y: this._rest }, ease.sineIn).start();
    }
  }
}
