/*
 * Writes a weapon's attributes into the rows that already stand under the content node and sets
 * the texts to the panel's edges. Filling and placing are independent, so show and the width
 * setter may be called in either order.
 */
import { writeText } from '@/core/common/writeText';
import { Component, Node, ref, withCommas } from '@/engine';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { StaticData } from '@/static_data/StaticData';

/** Distance of the heading's text, and of the lines, from the edge. */
const HEADING_INSET = 16;
const LINE_INSET = 6;

/** Attributes of a weapon at a rank and level, as many as there are lines. */
export class WeaponAttrPanel extends Component {
  private _heading = ref(Node, 'heading');
  private _content = ref(Node, 'content');

  set width(width: number) {
    // Places count from the middle. A width of 172 gives an edge of 86, so names stand at -80,
    // sums at 80 and the heading's text at -70.
    const edge = width / 2;
    this._heading.width = width;
    placeAt(this._heading, 'label', HEADING_INSET - edge);
    for (const row of this._content.children) {
      placeAt(row, 'lb0', LINE_INSET - edge);
      placeAt(row, 'lb1', edge - LINE_INSET);
    }
  }

  show({ attackType, attr1, attr2, attr3 }: ExclusiveWeaponData, rank: number, level: number) {
    const { exclusiveWeaponAttrs, types } = StaticData.instance;
    const { attrs, effs } = exclusiveWeaponAttrs.getEffectsByRankLvlType(attackType, rank, level);
    // Slots line up by index: attrs[1] belongs to attr2. Slots without a sum above 0 drop out, and
    // later entries move up.
    const raised = [attr1, attr2, attr3].map((type, slot) => [type, attrs[slot]] as const);
    const entries = [...raised.filter(([, sum]) => sum > 0), ...effs];
    this._content.children.forEach((row, index) => {
      // Rows beyond the last entry are emptied, so nothing remains of a weapon shown before.
      const entry = entries[index];
      writeText(row, 'lb0', entry ? types.getEffectTypeName(entry[0]) : '');
      writeText(row, 'lb1', entry ? `+${writeSum(entry[1])}` : '');
    });
  }
}

function placeAt(parent: Node, name: string, x: number): void {
  const node = parent.find(name);
  if (node) {
    node.x = x;
  }
}

/**
 * Whole sums get commas; others keep one decimal, so 12.34 becomes 12.3.
 */
const writeSum = (sum: number): string =>
  Number.isInteger(sum) ? withCommas(sum) : sum.toFixed(1);
