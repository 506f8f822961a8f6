/*
 * Splits one long text at its blank lines and adds the pieces to a scrolling list, the first at
 * once and the others by timer.
 */
import { UIView } from '@/core/common/UIView';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** Seconds between two paragraphs. */
const NEXT = 0.001;

/** Rules of the children's education, built one paragraph a frame. */
export class ChildDescUI extends UIView {
  _descLb = prefabRef();

  private _content = ref(Node, 'panel/scrollview/view/content');

  private _paragraphs: string[] = [];
  private _index = 0;

  override onLoad(): void {
    super.onLoad();
    this._paragraphs = getText('wifeandson.childNotice.instruction').split('\n\n');
    this._addNext();
  }

  /**
   * An arrow function, so that this stays bound when the timer calls it.
   */
  private readonly _addNext = (): void => {
    const node = instantiate(this._descLb);
    const label = node.getComponent(Label);
    if (label) {
      label.text = this._paragraphs[this._index++];
    }
    this._content.addChild(node);
    // With three paragraphs the third call leaves the index at 3 and the chain ends.
    if (this._index < this._paragraphs.length) {
      this.scheduleOnce(this._addNext, NEXT);
    }
  };
}
