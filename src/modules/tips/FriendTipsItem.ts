import type { WomanRow } from '@/static_data/WomenJson';
import { getText } from '@/utils/getText';
import { ConfidantTipsItem } from './ConfidantTipsItem';
import { effectLine } from './effectLine';
import { plain, richValue } from './richValue';

/** The tip of a confidant: what she adds to her attribute, and to a formation that she joins. */
export class FriendTipsItem extends ConfidantTipsItem {
  protected override _gainsOf(row: WomanRow, level: number): string[] {
    const { attrType = 0, effectValue = '', effectAddRate = 0 } = row;
    const value = Number(effectValue.split('|')[level] ?? 0);
    const share = plain(level * effectAddRate);
    return [
      effectLine(attrType, value),
      getText('confidant.tip.formation') + richValue(`  +${share}%`),
    ];
  }
}
