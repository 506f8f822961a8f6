import { SOUL_TYPE } from '@/rules/souls';

/** Text for the bonus of a soul, by the value in the table. */
export function bonusText(type: SOUL_TYPE, value: number): string {
  const percent = `${(100 * value).toFixed(1)}%`;
  if (type === SOUL_TYPE.DRAGON) {
    return `+${percent}`;
  }
  return type === SOUL_TYPE.BASALTIC ? `-${percent}` : `+${value}`;
}
