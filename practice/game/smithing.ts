import { intensifyPrice } from '@/rules/smithy';
import type { EquipmentRow } from '@/static_data/EquipmentJson';
import { IntensifyJson } from '@/static_data/IntensifyJson';
import { rowsOf } from '../tables';
import { table } from './table';

const { intensifyMap } = table(IntensifyJson);
const qualities = rowsOf<{ coef: number }>('Types', 'ItemQuality.0.Type');
const kinds = rowsOf<{ costCoefficient: number }>('Types', 'ItemType.0.Type');

/** The silver for the step of an item from a level, in the hands of a lord. */
export function priceOfStep(row: EquipmentRow, level: number, lordLevel: number): number {
  const { qualityType: quality, type } = row;
  const smithing = {
    quality,
    increase: intensifyMap.get(quality)?.get(type) ?? 0,
    kindFactor: kinds[type]?.costCoefficient ?? 0,
    qualityFactor: qualities[quality]?.coef ?? 0,
  };
  return intensifyPrice(smithing, level, lordLevel);
}

/** The sum over the steps from one level up to another. */
export function priceOfSteps(row: EquipmentRow, from: number, to: number, lordLevel: number) {
  let sum = 0;
  for (let level = from; level < to; level++) {
    sum += priceOfStep(row, level, lordLevel);
  }
  return sum;
}
