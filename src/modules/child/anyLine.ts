import { getText } from '@/utils/getText';

/** One of the lines of a text, by chance. */
export function anyLine(key: string, ...values: (string | number)[]): string {
  const lines = getText(key, ...values).split('\n');
  return lines[Math.floor(Math.random() * lines.length)];
}
