/*
 * Pages through pictures and their texts by one shared index, which each redraw reads. Both arrows
 * take the same way through _turnTo, which redraws only if the new page exists. Closing first
 * announces itself, which parts the arrival clouds, and then disposes of the view.
 */
import { EventCenter } from '@/cache/EventCenter';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, Picture, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** Illustrated help for the new world, one picture a page. */
export class HelpPreview extends View {
  /** Pictures in their order, and the text ids below them. */
  _spList: readonly string[] = [];
  _texts: readonly string[] = [];

  private _cur = ref(Picture, 'panel/sp_cur');
  private _text = ref(Label, 'panel/text');
  private _dots = ref(Node, 'panel/status_list');
  private _mark = ref(Node, 'panel/status_list/0/d1434');
  private _index = 0;

  override start(): void {
    super.start();
    this._show();
  }

  onPre(): void {
    this._turnTo(this._index - 1);
  }

  onNext(): void {
    this._turnTo(this._index + 1);
  }

  onClose(): void {
    EventCenter.instance.emit(EventEnum.NEW_WORLD_DESC_CLOSE_STATE);
    this.disposeSelf();
  }

  private _turnTo(index: number): void {
    // With five pictures the indices 0 to 4 pass, while -1 and 5 do not, so a turn beyond either
    // end changes nothing.
    if (index in this._spList) {
      this._index = index;
      this._show();
    }
  }

  private _show(): void {
    // There is a single mark, moved from dot to dot; the dots are named by page index.
    this._dots.find(String(this._index))?.addChild(this._mark);
    this._cur.path = this._spList[this._index];
    this._text.text = getText(this._texts[this._index]);
  }
}
