import { Component, Node, ref } from '@/engine';

/** Room above and below the text. */
const ROOM = 42;
/** Length of a name that fits; children can have longer ones. */
const MOST = 180;

/** A board that hangs from its upper edge, as long as the upright text "lbVal" beside it. Long texts shrink. */
export class HangingBoard extends Component {
  private _board = ref(Node, 'board');
  private _text = ref(Node, 'lbVal');

  override onEnable(): void {
    this._text.on('resized', this._fit, this);
    this._fit();
  }

  override onDisable(): void {
    this._text.off('resized', this._fit, this);
  }

  private _fit(): void {
    this._text.scale = Math.min(1, MOST / Math.max(1, this._text.height));
    this._board.height = this._text.height * this._text.scale + ROOM;
  }
}
