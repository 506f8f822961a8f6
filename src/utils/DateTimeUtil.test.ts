/*
 * Checks how durations and dates are written and when a game day ends. The words come from a small
 * mocked table, so the expected strings do not depend on the game's own texts. Moments are built
 * from local calendar parts, just as the code reads them, which keeps the expectations free of the
 * time zone.
 */
import { expect, test, vi } from 'vitest';
import { SHOW_DOWN_TIME_TYPE, TIME_TO_STR_TYPE } from '@/core/enum/TypeEnum';
import { DateTimeUtil } from './DateTimeUtil';

const { COLON, CHINESE } = SHOW_DOWN_TIME_TYPE;

vi.mock('@/static_data/StaticData', () => {
  const units = { year: '年', month: '月', hour: '时', minute: '分', second: '秒' };
  const getLangByKey = (key: string) => {
    // Dates and durations have different words for a day: `time.day` gives 日, `paritebusiness.day`
    // gives 天.
    const day = key.startsWith('time') ? '日' : '天';
    const texts: Record<string, string> = { ...units, day, string: '%s年%s月%d日' };
    return texts[key.split('.')[1]];
  };
  return { StaticData: { instance: { localText: { getLangByKey } } } };
});

// 90,061 seconds are 25 hours, 1 minute and 1 second; with days shown, the 25 hours split into 1
// day and 1 hour.
test.each<[Parameters<typeof DateTimeUtil.downTime>, string]>([
  [[-5], '00:00:00'],
  [[59.9], '00:00:59'],
  [[90_061], '25:01:01'],
  [[360_000], '100:00:00'],
  [[90_061, COLON, true, true], '01:01:01:01'],
  [[3_725, COLON, false], '62:05'],
  [[3_725, COLON, true, false, true, false], '01:02'],
  [[18_000, CHINESE, true, true], '0天5时0分0秒'],
])('a duration of %j reads %s', (duration, expected) => {
  expect(DateTimeUtil.downTime(...duration)).toBe(expected);
});

test('writes dates in both styles', () => {
  const moment = new Date(2024, 2, 7, 9, 5, 2).getTime();
  const both = (write: (milliseconds: number, style: SHOW_DOWN_TIME_TYPE) => string) => [
    write(moment, COLON),
    write(moment, CHINESE),
  ];
  // The methods are passed without their class, which works because they call each other by the
  // class name and not through `this`.
  expect(both(DateTimeUtil.dateYearMonthDay)).toEqual(['2024.03.07', '2024年03月07日']);
  expect(both(DateTimeUtil.dateYearMonthDayHour)).toEqual(['2024.03.07 09', '2024年3月7日9时']);
  expect(both(DateTimeUtil.dateHourMinSce)).toEqual(['9:05:02', '9时5分2秒']);
  expect(DateTimeUtil.secToString(moment / 1000)).toBe('2024年3月7日09:05');
  expect(DateTimeUtil.secToString(moment / 1000, TIME_TO_STR_TYPE.TYPE2)).toBe('2024-3-7 09:05');
});

test.each([
  [new Date(2024, 1, 29, 3, 59, 59), new Date(2024, 1, 29, 4)],
  [new Date(2024, 1, 29, 4), new Date(2024, 2, 1, 4)],
  [new Date(2024, 11, 31, 23, 30), new Date(2025, 0, 1, 4)],
])('the game day of %s ends at %s', (moment, end) => {
  expect(DateTimeUtil.getRefreshTime(moment.getTime())).toBe(end.getTime());
  // One millisecond before the end the day still runs; at the end itself it is over.
  vi.useFakeTimers({ now: end.getTime() - 1 });
  expect(DateTimeUtil.checkIsLastDay(moment.getTime())).toBe(false);
  vi.setSystemTime(end);
  expect(DateTimeUtil.checkIsLastDay(moment.getTime())).toBe(true);
  vi.useRealTimers();
});
