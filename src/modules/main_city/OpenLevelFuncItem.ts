import { UIItem } from '@/core/common/UIItem';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import type { LevelFunctionObj } from '@/static_data/LevelFunctionObj';
import { getText } from '@/utils/getText';
import { OpenLevelTxtItem } from './OpenLevelTxtItem';

/** Room for the title, and where the first line begins below the upper edge. */
const TITLE_HEIGHT = 45;
const FIRST_LINE = -43;
/** Distance of a separator from the upper edge of its line. */
const SEPARATOR = 13;

/** Functions that open at the same level. */
export class OpenLevelFuncItem extends UIItem {
  _txtItemPrefab = prefabRef();

  private _title = ref(Label, 'title_name');
  private _layout = ref(Node, 'layout');

  set levelFuncObj({ level, funcItemAry }: LevelFunctionObj) {
    this._title.text = getText('bug.other53', level);
    for (const row of funcItemAry) {
      const node = instantiate(this._txtItemPrefab);
      const line = node.getComponent(OpenLevelTxtItem);
      if (line) {
        line.itemObj = row;
      }
      this._layout.addChild(node);
    }
  }

  /** Places the lines; to be called once the texts have their final sizes. */
  updateHeight(): void {
    let y = FIRST_LINE;
    this._layout.getComponentsInChildren(OpenLevelTxtItem).forEach((line, index) => {
      line.updateHeight();
      line.node.y = y;
      const separator = this.node.find(`line_${index - 1}`);
      if (separator) {
        separator.active = true;
        separator.y = y - SEPARATOR;
      }
      y -= line.node.height;
    });
    this.node.height = TITLE_HEIGHT - y - SEPARATOR;
  }
}
