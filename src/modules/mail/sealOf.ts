import { getText } from '@/utils/getText';

/** The four signs of somebody's seal, read from the upper right down; short names are filled up. */
export function sealOf(name: string): string {
  const signs = Array.from(name).slice(0, 4);
  const [first, second, third, fourth] = [
    ...signs,
    ...getText('mail.seal').slice(signs.length - 1),
  ];
  return `${third}${first}\n${fourth}${second}`;
}
