/*
 * Lists the attributes that refining can give to one type of equipment: a template node is cloned
 * for each effect, and the clones fill the lines from the top, while lines left empty are hidden.
 */
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import type { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { cloneNode, Node, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

const LINE = 4;

/** Possible attributes from refining for a type of equipment. */
export class RefineAttrsHelpPopView extends UIView {
  private _itemNode = ref(Node, 'itemNode');
  private _lines = ref(Node, 'container/lines');

  override init(type: ITEM_TYPE): void {
    this._updateLayout(type);
  }

  private _updateLayout(type: ITEM_TYPE): void {
    const effects = StaticData.instance.enchantJson.enchantMap1.get(type)?.values() ?? [];
    [...effects].forEach(({ name }, index) => {
      const item = cloneNode(this._itemNode);
      item.active = true;
      writeText(item, 'lb', name);
      // With LINE at 4, indexes 0 to 3 go into line0, and index 4 opens line1.
      this._lines.find(`line${Math.floor(index / LINE)}`)?.addChild(item);
    });
    for (const line of this._lines.children) {
      line.active = line.children.length > 0;
    }
  }
}
