import { GameData } from '@/cache/account/GameData';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  type CONFIDANT_BREAK_TYPE,
  CONFIDANT_WOMEN_TALK_TYPE as Situation,
} from '@/core/enum/ConfidantEnum';
import { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import type { WomenTalkRow } from '@/static_data/WomenTalkJson';

// Lines of confidants and others, never the same twice in a row; empty if the tables have none.

/** Line for a kind of talk; `rank` is the next friendship rank. */
export function wordsOfTalk(record: ConfidantData, kind: number, rank: number): string {
  return anyOf(
    talksOf(Situation.TYPE_0).filter(
      ({ temperaType, talkType, dear }) =>
        temperaType === record.temperaType && talkType === kind && dear === rank,
    ),
    record,
  );
}

export const wordsOfWife = (wife: ConfidantData): string => anyOf(talksOf(Situation.TYPE_1), wife);

/** Line for a gift. A stranger with a favourite gift says whether this is it. */
export function wordsOfGift(record: ConfidantData, gift: number, isWife: boolean): string {
  const isStranger = record.dearLv < CommonConfig.CONFIDANT_BASE_LV;
  if (!isWife && isStranger && record.famousType > 0) {
    return speechOf(record.temperaType, record.famousType === gift ? 1 : 2);
  }
  const thanks = talksOf(Situation.TYPE_2, Number(isWife));
  return anyOf(isWife ? thanks : thanks.filter(isOfTemper(record)), record);
}

export const wordsOfFarewell = (record: ConfidantData): string =>
  anyOf(talksOf(Situation.FAREWELL).filter(isOfTemper(record)));

export const wordsOfBreak = (record: ConfidantData, way: CONFIDANT_BREAK_TYPE): string =>
  anyOf(talksOf(Situation.BREAK, way).filter(isOfTemper(record)));

/**
 * Line of a leaving wife: `way` is 0 for a plain divorce, 1 for a paid one, 2 for a return to
 * strangers.
 */
export const wordsOfDivorce = (way: number): string => anyOf(talksOf(Situation.DIVORCE, way));

/** Line of the mother at a birth. */
export const wordsOfBirth = (sex: number): string => anyOf(talksOf(Situation.BIRTH, sex));

/** Line of the matchmaker when both agree. */
export const blessing = (): string => talksOf(Situation.TYPE_6, 1)[0]?.Content[0].content ?? '';

/** Line of the matchmaker about the result. */
export const wordsOfMatchmaker = (isAgreed: boolean): string =>
  anyOf(talksOf(Situation.TYPE_6, Number(isAgreed)));

/** Greeting of the lady in the city, by the hour or the season. */
export function wordsOfWelcome(id: number, hour: number): string {
  const bySeason = Math.random() < 0.5;
  const moment = bySeason ? 5 + GameData.instance.season : 1 + timeOfDay(hour);
  return speechOf(id, moment, 1 + Math.floor(Math.random() * 2));
}

/** Copy of a record with a line to say. */
export function speaker(row: ConfidantData, talkDesc: string): ConfidantData {
  const { id, name, nameColor, filePath } = row;
  return Object.assign(new ConfidantData(), { id, name, nameColor, filePath, talkDesc });
}

/** Index of the time of day: morning from 5, noon from 11, evening from 17, night from 22. */
function timeOfDay(hour: number): number {
  return hour < 5 ? 3 : [11, 17, 22].filter((start) => hour >= start).length;
}

/** Lines for a situation, or for one of its cases. */
const talksOf = (situation: Situation, sendTo?: number): WomenTalkRow[] =>
  sendTo === undefined
    ? StaticData.instance.womenTalkJson.getTalkListByType(situation)
    : StaticData.instance.womenTalkJson.getTalksByTypeAndSendTo(situation, sendTo);

/** Filter for a character; lines without one suit everybody. */
const isOfTemper =
  ({ temperaType }: ConfidantData) =>
  (row: WomenTalkRow): boolean =>
    !row.temperaType || row.temperaType === temperaType;

const speechOf = (...digits: number[]): string =>
  StaticData.instance.womenSpeakTalkJson.getItemById(digits.join(''))?.content ?? '';

function anyOf(rows: readonly WomenTalkRow[], speaker?: ConfidantData): string {
  const lines = rows.map(({ Content: [{ content }] }) => content);
  const others = lines.filter((line) => line !== speaker?.talkDesc);
  const choices = others.length > 0 ? others : lines;
  return choices[Math.floor(Math.random() * choices.length)] ?? '';
}
