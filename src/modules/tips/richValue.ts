import { StringUtil } from '@/utils/StringUtil';

const VALUE_GREEN = 0x00ff6c;
const NAME_CONTOUR = 0x1a0b07;

/** Bonus in green letters. */
export function richValue(value: string | number): string {
  return StringUtil.rich(value, VALUE_GREEN);
}

/** A name that can be read on the light of its own colour. */
export function richName(name: string, color: number): string {
  return StringUtil.richOutLine(StringUtil.rich(name, color), NAME_CONTOUR, 2);
}

/** A number without the traces of its calculation, such as 7.000000000000001. */
export function plain(value: number): number {
  return Number(value.toFixed(4));
}
