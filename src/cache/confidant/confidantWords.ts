import { GameData } from '@/cache/account/GameData';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  type CONFIDANT_BREAK_TYPE,
  CONFIDANT_WOMEN_TALK_TYPE as Situation,
} from '@/core/enum/ConfidantEnum';
import { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import type { WomenTalkRow } from '@/static_data/WomenTalkJson';

// What confidants and others say; an empty text when the tables have nothing for them. Nobody repeats himself.

/** What she says in a talk of that kind; `rank` is the dear rank that lies before her. */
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

/** How she takes a gift. A stranger with a favourite says whether this is it. */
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

/** A wife who leaves: `way` is 0 after a plain divorce, 1 after one that she has been paid for, 2 for strangers again. */
export const wordsOfDivorce = (way: number): string => anyOf(talksOf(Situation.DIVORCE, way));

/** What a mother says of her new child. */
export const wordsOfBirth = (sex: number): string => anyOf(talksOf(Situation.BIRTH, sex));

/** What the matchmaker says when both are willing. */
export const blessing = (): string => talksOf(Situation.TYPE_6, 1)[0]?.Content[0].content ?? '';

/** ... and of how it has ended. */
export const wordsOfMatchmaker = (isAgreed: boolean): string =>
  anyOf(talksOf(Situation.TYPE_6, Number(isAgreed)));

/** How the chosen beauty of the bronze pavilion greets the player in his city: by the hour, or by the season. */
export function wordsOfWelcome(id: number, hour: number): string {
  const bySeason = Math.random() < 0.5;
  const moment = bySeason ? 5 + GameData.instance.season : 1 + timeOfDay(hour);
  return speechOf(id, moment, 1 + Math.floor(Math.random() * 2));
}

/** Somebody with a line to say, in a record of its own. */
export function speaker(row: ConfidantData, talkDesc: string): ConfidantData {
  const { id, name, nameColor, filePath } = row;
  return Object.assign(new ConfidantData(), { id, name, nameColor, filePath, talkDesc });
}

/** Morning from 5, noon from 11, evening from 17 and night from 22 on: 0 to 3. */
function timeOfDay(hour: number): number {
  return hour < 5 ? 3 : [11, 17, 22].filter((start) => hour >= start).length;
}

/** The lines of a situation, or of one of its cases. */
const talksOf = (situation: Situation, sendTo?: number): WomenTalkRow[] =>
  sendTo === undefined
    ? StaticData.instance.womenTalkJson.getTalkListByType(situation)
    : StaticData.instance.womenTalkJson.getTalksByTypeAndSendTo(situation, sendTo);

/** Lines without a temper suit everybody. */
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
