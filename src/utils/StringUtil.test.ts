/*
 * Checks the text helpers with tables of input and expected output: filling placeholders,
 * shortening numbers, reading report ids, measuring and cutting by bytes, and writing rich text.
 * The expected values fix the edge cases, such as surplus values, cutting instead of rounding, and
 * characters of several bytes.
 */
import { expect, test, vi } from 'vitest';
import { parseMarkup } from '@/engine/markup';
import { DataBuffer } from '@/network/DataBuffer';
import { fillPlain } from './plainText';
import { StringUtil } from './StringUtil';
import { shortNumbers } from './shortNumbers';

// Vitest lifts this call above the imports, so the texts are defined inside the factory. Only the
// two unit words are provided.
vi.mock('@/static_data/StaticData', () => {
  const texts: Record<string, string> = { 'playerinfo.count1': '万', 'playerinfo.count2': '亿' };
  const localText = { getLangByKey: (key: string) => texts[key] };
  return { StaticData: { instance: { localText } } };
});

// `{01}` counts as index 1, a missing parameter leaves nothing, and braces without plain digits
// stay. Inserted text is neither filled again nor read as a replacement pattern, so `$& {1}`
// survives.
test.each([
  ['{0}拜见{0}', ['刘备'], '刘备拜见刘备'],
  ['{01}、{0}、{2}', ['甲', 1.5], '1.5、甲、'],
  ['{a}{}{-1}', ['甲'], '{a}{}{-1}'],
  ['赏金{0}', ['$& {1}', '无'], '赏金$& {1}'],
])('fills %j with %j', (text, params, expected) => {
  expect(StringUtil.format(text, ...params)).toBe(expected);
});

// The angle brackets become full-width ones, so the parser finds a single piece of plain text.
test('lets no name act as markup', () => {
  const name = '<b>关羽</b>';
  expect(parseMarkup(fillPlain('{0}第{1}', name, 1))).toEqual([{ text: '＜b＞关羽＜/b＞第1' }]);
});

// A text value takes only `%s`, while a number takes the first marker of either kind. So in
// `%d级%s` the name skips `%d` and leaves it to the 9. A value that itself reads `%s` is not filled
// again.
test.each([
  ['%s攻打%d级城池', ['曹操', 9], '曹操攻打9级城池'],
  ['%d级%s', ['曹操', 9], '9级曹操'],
  ['%d级', ['曹操', 9], '9级 曹操'],
  ['%s年，%d银两', ['2027', 5000], '2027年，5,000银两'],
  ['%s得到%s', ['%s', '粮草'], '%s得到粮草'],
])('fills the markers of %j with %j', (text, values, expected) => {
  expect(StringUtil.fillMarkers(text, ...values)).toBe(expected);
});

// Digits are cut, not rounded: 19,999 with one decimal is 19.999 tenths, cut to 19, thus 1.9.
// Negative numbers are cut towards zero.
test.each([
  [9_999, 2, '9999'],
  [10_000, 0, '1万'],
  [11_500, 2, '1.15万'],
  [19_999, 1, '1.9万'],
  [-12_345, 1, '-1.2万'],
  [99_999_999, 0, '9999万'],
  [100_000_000, 2, '1亿'],
])('writes %d with %d decimals as %s', (number, decimals, expected) => {
  expect(StringUtil.toLocalNumeric(number, decimals)).toBe(expected);
});

test('long numbers of a text are written shorter', () => {
  expect(shortNumbers('铁 1,234,567,890/30,000 1.5')).toBe('铁 12.34亿/3万 1.5');
});

test.each([
  [[0x7b, 0, 5, 4, 3, 2, 11, 24], '240b02030405123'],
  [[0, 0, 0, 0, 0, 1, 12, 100], '1000c010000000'],
])('reads the report id %j as %s and moves on behind it', (bytes, expected) => {
  // The extra 9 behind the id shows that exactly eight bytes are consumed.
  const buffer = new DataBuffer(Uint8Array.from([...bytes, 9]));
  expect(StringUtil.getReportStr(buffer)).toBe(expected);
  expect(buffer.readUChar()).toBe(9);
});

test('measures texts as messages carry them, and cuts them between characters', () => {
  const text = 'a€😀';
  // 1 byte for the letter, 3 for the euro sign and 6 for the emoji. A limit of 9 therefore drops
  // the emoji whole and leaves 4 bytes.
  expect(StringUtil.stringUTFLen(text)).toBe(10);
  expect(StringUtil.bytesToString(StringUtil.stringToBytes(text))).toBe(text);
  expect(StringUtil.subStringByLen(text, 9)).toBe('a€');
  // Three characters of 3 bytes fill the limit of 9; the dots come on top of it.
  expect(StringUtil.strEllipsis('三国演义', 9)).toBe('三国演...');
  expect(StringUtil.strEllipsis('三国演', 9)).toBe('三国演');
});

test('writes what rich texts read', () => {
  expect(StringUtil.rich('胜', 0x00dc00)).toBe('<color=#00dc00>胜</c>');
  expect(StringUtil.richOutLine(StringUtil.rich('胜'))).toBe(
    '<outline color=#000000 width=1><color=#ffffff>胜</c></outline>',
  );
  expect(StringUtil.timeFormat(new Date(2024, 2, 7, 9, 5, 2))).toBe('2024-3-7 9:5:2');
  // Two characters are missing, so the fill text is added twice, and the result is longer than 3.
  expect(StringUtil.fillString('7', 3, 'ab')).toBe('abab7');
});
