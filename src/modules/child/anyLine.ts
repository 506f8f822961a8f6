import { anyOf } from '@/utils/anyOf';
import { getText } from '@/utils/getText';

/** One of the lines of a text, by chance. */
export function anyLine(key: string, ...values: (string | number)[]): string {
  return anyOf(getText(key, ...values).split('\n')) ?? '';
}
