import { StaticData } from '@/static_data/StaticData';
import type { WomanRow } from '@/static_data/WomenJson';
import { ConfidantTipsItem } from './ConfidantTipsItem';
import { plain, richValue } from './richValue';

/** The tip of a wife. She raises every attribute by the same share. */
export class WifeTipsItem extends ConfidantTipsItem {
  protected override _gainsOf({ iconType }: WomanRow, level: number): string[] {
    const { types, wifeEffectJson } = StaticData.instance;
    const percent = plain(wifeEffectJson.getEffectVal(level, iconType) / 10);
    return this._effects.map(
      (_, index) => types.getEffectTypeName(index + 1) + richValue(`      +${percent}%`),
    );
  }
}
