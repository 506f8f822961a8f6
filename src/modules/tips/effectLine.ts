import { withCommas } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { plain, richValue } from './richValue';

/** Bonus for an attribute as a line of text. Values below 1 are shares. */
export function effectLine(effectType: number, value: number): string {
  const display = StaticData.instance.types.getEffectTypeDisplay(effectType);
  const gain = value > 0 && value < 1 ? `${plain(value * 100)}%` : withCommas(value);
  return display.replace(/\(.*/, '') + richValue(`  +${gain}`);
}
