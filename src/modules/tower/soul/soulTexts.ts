import { SOUL_TYPE } from '@/rules/souls';

/** What a soul adds at a level, by the value that the table gives. */
export function bonusText(type: SOUL_TYPE, value: number): string {
  const percent = `${(100 * value).toFixed(1)}%`;
  if (type === SOUL_TYPE.DRAGON) {
    return `+${percent}`;
  }
  return type === SOUL_TYPE.BASALTIC ? `-${percent}` : `+${value}`;
}
