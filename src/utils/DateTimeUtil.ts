/*
 * Turns durations and moments into texts in a colon style or a Chinese style, and works out when a
 * game day is over. Most writers prepare the parts and hand `inStyle` one function for each style,
 * of which only the chosen one runs. The longer date formats are put together from the shorter
 * ones, so a change to `dateMonthDay` or `dateHourMin` shows in those as well. Durations and
 * `secToString` take seconds; the other methods count in milliseconds.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { SHOW_DOWN_TIME_TYPE, TIME_TO_STR_TYPE } from '@/core/enum/TypeEnum';
import { getText } from './getText';

const { COLON, CHINESE } = SHOW_DOWN_TIME_TYPE;

/** The local hour at which a game day begins. */
const REFRESH_HOUR = 4;

/**
 * Keys of the words for durations. `dateHourMinSce` and `dateHourMin` use them for times of day,
 * too, whereas the dates have `time.` keys of their own.
 */
const DURATION_WORDS = {
  day: 'paritebusiness.day',
  hour: 'paritebusiness.hour',
  minute: 'paritebusiness.minute',
  second: 'paritebusiness.second',
};

/** Writes durations and moments as texts, by the device's calendar, and knows when a game day ends. */
export class DateTimeUtil {
  /** Writes a duration; what a hidden part would hold goes into the next one shown. */
  static downTime(
    seconds: number,
    style = COLON,
    showHours = true,
    showDays = false,
    showMinutes = true,
    showSeconds = true,
  ): string {
    // A countdown that has run out reads as zero, and fractions are dropped: 59.9 gives 59
    // seconds.
    let rest = Math.max(0, Math.floor(seconds));
    const parts = [
      { isShown: showDays, size: CommonConfig.DAY, word: DURATION_WORDS.day },
      { isShown: showHours, size: CommonConfig.HOUR, word: DURATION_WORDS.hour },
      { isShown: showMinutes, size: CommonConfig.MINUTE, word: DURATION_WORDS.minute },
      { isShown: showSeconds, size: 1, word: DURATION_WORDS.second },
    ]
      .filter(({ isShown }) => isShown)
      .map(({ size, word }) => {
        // This relies on the parts running from the largest to the smallest, as each takes its
        // share of `rest` and leaves the remainder to the next. The first part shown has no upper
        // bound: 3,725 seconds without hours give 62 minutes and 5 seconds. What is left after the
        // last part shown is lost, so the same duration without seconds reads 01:02.
        const value = Math.floor(rest / size);
        rest -= value * size;
        return { value, word };
      });
    return inStyle(
      style,
      () => parts.map(({ value }) => twoDigits(value)).join(':'),
      () => parts.map(({ value, word }) => value + getText(word)).join(''),
    );
  }

  static dateYearMonthDay(milliseconds: number, style = COLON): string {
    const year = new Date(milliseconds).getFullYear();
    return inStyle(
      style,
      () => `${year}.${DateTimeUtil.dateMonthDay(milliseconds)}`,
      () => year + getText('time.year') + DateTimeUtil.dateMonthDay(milliseconds, CHINESE),
    );
  }

  /**
   * The Chinese form is written out here instead of building on `dateYearMonthDay`, because its
   * month and day have no leading zeros: 2024年3月7日9时, not 03月07日.
   */
  static dateYearMonthDayHour(milliseconds: number, style = COLON): string {
    const date = new Date(milliseconds);
    return inStyle(
      style,
      () => `${DateTimeUtil.dateYearMonthDay(milliseconds)} ${twoDigits(date.getHours())}`,
      () =>
        date.getFullYear() +
        getText('time.year') +
        (date.getMonth() + 1) +
        getText('time.month') +
        date.getDate() +
        getText('time.day') +
        date.getHours() +
        getText('time.hour'),
    );
  }

  static dateMonthDay(milliseconds: number, style = COLON): string {
    const date = new Date(milliseconds);
    const month = twoDigits(date.getMonth() + 1);
    const day = twoDigits(date.getDate());
    return inStyle(
      style,
      () => `${month}.${day}`,
      () => month + getText('time.month') + day + getText('time.day'),
    );
  }

  static dateHourMinSce(milliseconds: number, style = COLON): string {
    const seconds = new Date(milliseconds).getSeconds();
    return inStyle(
      style,
      () => `${DateTimeUtil.dateHourMin(milliseconds)}:${twoDigits(seconds)}`,
      () =>
        DateTimeUtil.dateHourMin(milliseconds, CHINESE) + seconds + getText(DURATION_WORDS.second),
    );
  }

  /**
   * The hour has no leading zero in either style, and the minute has one only with colons: 9:05 or
   * 9时5分.
   */
  static dateHourMin(milliseconds: number, style = COLON): string {
    const date = new Date(milliseconds);
    return inStyle(
      style,
      () => `${date.getHours()}:${twoDigits(date.getMinutes())}`,
      () =>
        date.getHours() +
        getText(DURATION_WORDS.hour) +
        date.getMinutes() +
        getText(DURATION_WORDS.minute),
    );
  }

  /** Writes a moment, given in seconds, as a date with the time of day. */
  static secToString(seconds: number, type = TIME_TO_STR_TYPE.TYPE1): string {
    const date = new Date(seconds * 1000);
    const days = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
    const time = `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
    switch (type) {
      case TIME_TO_STR_TYPE.TYPE1:
        // Year, month and day fill the markers of the template from left to right, so a text in
        // another language must keep that order.
        return days.reduce(putNext, getText('time.string.desc1')) + time;
      case TIME_TO_STR_TYPE.TYPE2:
        return `${days.join('-')} ${time}`;
      default:
        return '';
    }
  }

  static getNowTime(): number {
    return Date.now();
  }

  /** The moment at which the game day of an earlier moment ends. */
  static getRefreshTime(lastTime: number, refreshHour = REFRESH_HOUR): number {
    const date = new Date(lastTime);
    // From the refresh hour on, the day ends tomorrow; before it, later today. `setDate` carries
    // over the ends of months and years: 23:30 on 31 December gives 4:00 on 1 January.
    if (date.getHours() >= refreshHour) {
      date.setDate(date.getDate() + 1);
    }
    return date.setHours(refreshHour, 0, 0, 0);
  }

  /** Whether the game day of an earlier moment is over. */
  static checkIsLastDay(lastTime: number): boolean {
    // The comparison includes the end itself, so the new day begins at exactly 4:00:00.
    return DateTimeUtil.getNowTime() >= DateTimeUtil.getRefreshTime(lastTime);
  }
}

/**
 * A style other than these two gives an empty text.
 */
function inStyle(style: SHOW_DOWN_TIME_TYPE, colon: () => string, chinese: () => string): string {
  switch (style) {
    case COLON:
      return colon();
    case CHINESE:
      return chinese();
    default:
      return '';
  }
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}

/** Fills the first marker left. A year has no comma, as other numbers in texts do. */
const putNext = (text: string, part: number): string => text.replace(/%[sd]/, String(part));
