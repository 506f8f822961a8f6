/*
 * Keeps the level it is given and, once started, builds one item for each function opened at that
 * level. Without any such function only the title is filled.
 */
import { PopView } from '@/core/common/PopView';
import { shine } from '@/core/common/shine';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { getText } from '@/utils/getText';
import { NewFunctionItem } from './NewFunctionItem';
import { functionsOpenedAt } from './nextLevel';

/** Celebrates what the main hall's new level has opened, and leads there. */
export class NewFunctionView extends PopView {
  _itemPrefab = prefabRef();

  private _title = ref(Label, 'panel/title');
  private _list = ref(Node, 'panel/list');

  private _level = 0;

  override init(level: number): void {
    // Only stored: `start` reads it for both the title and the list, so it has to be set before
    // then.
    this._level = level;
  }

  override start(): void {
    super.start();
    this._title.text = getText('build.opened', this._level);
    for (const row of functionsOpenedAt(this._level)) {
      const node = instantiate(this._itemPrefab);
      this._list.addChild(node);
      node.getComponent(NewFunctionItem)?.init(row);
    }
    shine(this._title.node, '34-Develop');
  }
}
