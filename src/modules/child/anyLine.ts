import { anyOf } from '@/utils/anyOf';
import { getText } from '@/utils/getText';

/** Random line of a text with several. */
export function anyLine(key: string, ...values: (string | number)[]): string {
  return anyOf(getText(key, ...values).split('\n')) ?? '';
}
