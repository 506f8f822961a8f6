import type { SkillGrowth, SkillGrowthLevel } from '@/static_data/SkillUpgradeJson';

/** "{1}" or "{1%}": the first value of a skill's first effect; "{2}" its second, "{3}" the first of the second effect. */
const PLACEHOLDER = /\{(\d+)(%?)\}/g;
/** An effect grows by a small step each level, and by a great one each tenth. */
const TENTH = 10;

/**
 * Fills the placeholders of a skill's text. With `is_float` percentages count in hundredths; with `is_ten` the text
 * tells what the next tenth level adds. With `is_exact` plain values have two decimals as well.
 */
export function fillSkillText(
  toolTip: string,
  level: number,
  effects: readonly SkillGrowth[] | null | undefined,
  is_float = false,
  is_ten = false,
  is_exact = false,
): string {
  return toolTip.replace(PLACEHOLDER, (placeholder, number: string, percent: string) => {
    const place = Number(number);
    const effect = effects?.find(({ effectId }) => Number(effectId) === Math.ceil(place / 2));
    if (!effect) {
      return placeholder;
    }
    if (effect.Level.length !== 2) {
      return is_float ? place.toFixed(2) : number;
    }
    const column = place % 2 ? 'value1' : 'value2';
    const thousandths = Math.abs(growthOf(effect.Level, column, level, is_ten));
    if (is_exact || (is_float && percent)) {
      return (thousandths / (percent ? 10 : 1000)).toFixed(2);
    }
    return String(Math.trunc(thousandths / 1000));
  });
}

/** Growth in thousandths. */
function growthOf(
  [step, greatStep]: readonly SkillGrowthLevel[],
  column: 'value1' | 'value2',
  level: number,
  isTen: boolean,
): number {
  const great = 1000 * Number(greatStep[column]);
  const greatSteps = Math.floor(level / TENTH);
  return isTen ? great : greatSteps * great + (level - greatSteps) * 1000 * Number(step[column]);
}
