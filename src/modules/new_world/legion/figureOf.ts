import { VexaPath } from '@/config/VexaPath';

const FIGURES = [
  'zhaoyun',
  'sunshangxiang',
  'xiahoudun',
  'taishici',
  'guanyinping',
  'machao',
  'huanggai',
  'zhanghe',
  'zhurong',
  'weiyan',
  'zhoutai',
  'xuhuang',
];

/** Picture of the general who represents a player, always the same for a name. */
export function figureOf(name: string): string {
  const sum = Array.from(name).reduce((sum, letter) => sum + (letter.codePointAt(0) ?? 0), 0);
  return VexaPath.GENERAL_IMG + FIGURES[sum % FIGURES.length];
}
