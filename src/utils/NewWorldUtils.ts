import type { NationalWarBattleHistory } from '@/network/protocol/ProtocolNewWorld';
import { StaticData } from '@/static_data/StaticData';
import { getText } from './getText';
import { plainText } from './plainText';
import { StringUtil } from './StringUtil';

/** Number of digits in a report id before the day. */
const DAY_DIGITS = 6;

const WON = '<color=#00ff6c>';
const LOST = '<color=#ff667c>';
const END = '</color>';

export class NewWorldUtils {
  /** Fights that nobody has seen have an id without a day. */
  static hasReport(reportId: string): boolean {
    return Number.parseInt(reportId.slice(0, DAY_DIGITS), 10) > 0;
  }

  /** A fight of the country war in one line of rich text. */
  static getFightHistoryStr(history: NationalWarBattleHistory): string {
    const { report_id, city_id, battle_time, is_atk, is_win } = history;
    const city = grey(StaticData.instance.redLandMap.getCityName(city_id));
    const time = grey(timeOfDay(battle_time));
    const name = plainText(history.name);
    if (!NewWorldUtils.hasReport(report_id)) {
      return fill(is_atk ? 10 : 37, time, city, name);
    }
    const key = is_atk ? (is_win ? 11 : 12) : is_win ? 35 : 36;
    return fill(key, time, city, name, name, is_win ? WON : LOST, END, WON, END);
  }
}

const grey = (text: string) => `<color=#C9dfdb>[${text}]${END}`;

const fill = (key: number, ...values: string[]) =>
  StringUtil.format(getText(`newworld.countrywar.enemyinfo${key}`), ...values);

/** Time of day by the device's clock, without a leading zero. */
function timeOfDay(seconds: number): string {
  const date = new Date(seconds * 1000);
  return `${date.getHours()}:${String(date.getMinutes()).padStart(2, '0')}`;
}
