/*
 * Puts the result of a voyage into one coloured sentence: state of the boat, its load limit,
 * experience and merit, then a find if there is one.
 */
import type { BoatReturn } from '@/cache/BorrowArrow';
import { BorrowArrowBackStatus as Status } from '@/core/enum/BorrowArrowEnum';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const PLAIN = 0xabdddb;
const VALUE = 0xffffdd;
const GAIN = 0x11cf6f;

const STATUS_TEXTS: Partial<Record<Status, string>> = {
  [Status.NORMAL]: 'borrow.arrow.back.text2',
  [Status.FULL]: 'borrow.arrow.back.text3',
  [Status.OVERLOAD]: 'borrow.arrow.back.text4',
};

/** Result of a voyage as a text with markup; the level is the present one. */
export function describeReturn(
  { status, addExp, addIntergate, costType, value, num }: BoatReturn,
  level: number,
): string {
  // A status without a text of its own gives an empty string, and the rest of the report still
  // stands.
  const key = STATUS_TEXTS[status as Status];
  const load = StaticData.instance.cheatingBoat.getArrowByLevel(level);
  const report = StringUtil.format(
    getText('borrow.arrow.back.text1'),
    StringUtil.rich(key ? getText(key) : '', GAIN),
    StringUtil.rich(load, VALUE),
    StringUtil.rich(addExp, VALUE),
    StringUtil.rich(addIntergate, GAIN),
  );
  // A costType of 0 means nothing extra; with one above 0, a num of 2 adds the item's name and *2.
  const extra =
    costType > 0
      ? `，${StringUtil.rich(`${getCostInfo(costType, value).name}*${num}`, VALUE)}`
      : '';
  // The outer colour serves the words between the parts that have their own.
  return StringUtil.rich(`${report}${extra}。`, PLAIN);
}
