/*
 * Adds up the bonuses of the given confidants by attribute and lays the sums out as a column of
 * lines. Lines are kept between calls and rebuilt only if the set of attributes changes; otherwise
 * they just get new values.
 */
import { UIItem } from '@/core/common/UIItem';
import { addCopy, prefabRef } from '@/engine';
import { bonusesOf } from '@/rules/confidants';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { type AddedAttribute, ConfidantStateItem } from './ConfidantStateItem';

const LINE = 26;

/** Sum of all confidants' bonuses, one line for each attribute. It is empty without any. */
export class AddedAttributes extends UIItem {
  _linePrefab = prefabRef();

  private _lines: ConfidantStateItem[] = [];

  override onLoad(): void {
    super.onLoad();
    this.node.active = false;
  }

  show(confidants: readonly ConfidantData[]): void {
    const groups = groupByAttribute(confidants);
    // Types are compared as joined text such as "1,3". This works because the groups arrive
    // sorted, so equal sets give equal text.
    if (this._lines.map(({ type }) => type).join() !== groups.map(({ type }) => type).join()) {
      this.node.destroyChildren();
      this._lines = groups.map(() => addCopy(this.node, this._linePrefab, ConfidantStateItem));
    }
    for (const [index, line] of this._lines.entries()) {
      line.initData(groups[index]);
      // The first line is at the top: three lines stand at 65, 39 and 13 in a height of 78.
      line.node.y = LINE * (groups.length - index - 0.5);
    }
    this.node.active = groups.length > 0;
    this.node.height = LINE * groups.length;
  }
}

function groupByAttribute(confidants: readonly ConfidantData[]): AddedAttribute[] {
  const groups = new Map<number, AddedAttribute>();
  for (const { attrType, effectValue, effectValue2, dearLv, happyLv } of confidants) {
    const name = StaticData.instance.types.getEffectTypeName(attrType);
    const group = groups.get(attrType) ?? { name, type: attrType, attr: 0, happy: 0 };
    // The level is the index into the bonuses; a level without an entry adds 0.
    group.attr += bonusesOf(effectValue)[dearLv] ?? 0;
    group.happy += bonusesOf(effectValue2)[happyLv] ?? 0;
    groups.set(attrType, group);
  }
  return [...groups.values()].sort((one, other) => one.type - other.type);
}
