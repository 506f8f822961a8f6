import { writeText } from '@/core/common/writeText';
import { Component, Node, ref, withCommas } from '@/engine';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { StaticData } from '@/static_data/StaticData';

/** Attributes of a weapon at a rank and level, as many as there are lines. */
export class WeaponAttrPanel extends Component {
  private _content = ref(Node, 'content');

  show({ attackType, attr1, attr2, attr3 }: ExclusiveWeaponData, rank: number, level: number) {
    const { exclusiveWeaponAttrs, types } = StaticData.instance;
    const { attrs, effs } = exclusiveWeaponAttrs.getEffectsByRankLvlType(attackType, rank, level);
    const raised = [attr1, attr2, attr3].map((type, slot) => [type, attrs[slot]] as const);
    const entries = [...raised.filter(([, sum]) => sum > 0), ...effs];
    this._content.children.forEach((row, index) => {
      const entry = entries[index];
      writeText(row, 'lb0', entry ? types.getEffectTypeName(entry[0]) : '');
      writeText(row, 'lb1', entry ? `+${writeSum(entry[1])}` : '');
    });
  }
}

const writeSum = (sum: number): string =>
  Number.isInteger(sum) ? withCommas(sum) : sum.toFixed(1);
