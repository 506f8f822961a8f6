/*
 * Splits one text at its line breaks and adds a cloned node to the scrolled content for each line.
 * Whether a line contains a dot decides which of two templates is cloned and where its label is
 * found: on the clone itself or on a child.
 */
import { UIView } from '@/core/common/UIView';
import { UIManager } from '@/core/manager/UIManager';
import { cloneNode, Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** The rules of the stable: numbered ones as lines of a list, others as paragraphs. */
export class StableDescUI extends UIView {
  private _content = ref(Node, 'panel/scrollview/view/content');
  private _descLb = ref(Label, 'descLb');
  private _layout2 = ref(Node, 'layout2');
  private _btnClose = ref(Node);

  override onLoad(): void {
    super.onLoad();
    const { realWidth, realHeight } = UIManager.instance;
    this.node.setSize(realWidth, realHeight);
    this._btnClose.on('click', this.disposeSelf, this);
    for (const line of getText('horse.info.text28').split('\n')) {
      this._addLine(line);
    }
  }

  private _addLine(line: string): void {
    const isRule = line.includes('.');
    const entry = cloneNode(isRule ? this._descLb.node : this._layout2);
    entry.active = true;
    this._content.addChild(entry);
    const label = isRule ? entry.getComponent(Label) : entry.find('descLb2')?.getComponent(Label);
    if (label) {
      // Only what follows the last dot is kept, so "2.Feed it" is written as "Feed it".
      label.text = isRule ? line.slice(line.lastIndexOf('.') + 1) : line;
    }
  }
}
