/*
 * Builds the help once, on load, from two template nodes: each title becomes a copy of descLb, and
 * each text is split at its line breaks into copies of layout2. Copies are appended to the
 * scrolled content, so the order of TEXTS is the reading order.
 */
import { UIView } from '@/core/common/UIView';
import { UIManager } from '@/core/manager/UIManager';
import { cloneNode, Label, Node, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const TEXTS = ['title0', 'text0', 'title1', 'text1'] as const;

/** Rules and rewards of the fight against the demon. */
export class WorldBossExplainView extends UIView {
  private _content = ref(Node, 'panel/scrollview/view/content');
  private _descLb = ref(Node, 'panel/scrollview/view/content/descLb');
  private _layout2 = ref(Node, 'panel/scrollview/view/content/layout2');
  private _btnClose = ref(Node, 'panel/btnClose');

  override onLoad(): void {
    super.onLoad();
    this.node.setSize(UIManager.instance.realWidth, UIManager.instance.realHeight);
    // Both templates lie in the content themselves, so they are hidden, and _add switches on each
    // copy.
    this._descLb.active = false;
    this._layout2.active = false;
    this._btnClose.on('click', this.disposeSelf, this);
    for (const key of TEXTS) {
      const text = getText(`world.boss.battle.help.desc.${key}`);
      if (key.startsWith('title')) {
        this._add(this._descLb, text);
      } else {
        // Two line breaks give three copies; an empty piece also gets one.
        for (const piece of text.split('\n')) {
          this._add(this._layout2, piece);
        }
      }
    }
    StringUtil.convertLanguage(this.node);
  }

  /** Appends a copy of a template with another text. */
  private _add(template: Node, text: string): void {
    const line = cloneNode(template);
    // The label sits on the copy itself or on its child descLb2.
    const label = line.getComponent(Label) ?? line.find('descLb2')?.getComponent(Label);
    if (label) {
      label.text = text;
    }
    line.active = true;
    this._content.addChild(line);
  }
}
