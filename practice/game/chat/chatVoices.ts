import { rowsOf } from '../../tables';
import { areaOf } from '../homes';
import type { Player } from '../Player';
import { type Sayings, sayingOf } from './chatTexts';

/** Home of those who are at war far from theirs. */
const CAMP = '军中';
const HOURS = '子丑寅卯辰巳午未申酉戌亥';

const countries = rowsOf<{ name: string }>('Types', 'Country.0.Type');

/** Lets a lord speak about another, with the markers that fit him and the hour. */
export function speakAs(
  speaker: Player,
  sayings: Sayings,
  facts: { you?: Player; foe?: Player; area?: string; first?: Player },
): string {
  const { name, level, info, cityLook } = speaker;
  return sayingOf(sayings, speaker, {
    me: name,
    level,
    country: countries[info.country_id]?.name ?? '',
    area: facts.area ?? areaOf(info.world_area_id)?.name ?? CAMP,
    flag: cityLook.flag,
    hour: HOURS[Math.floor((new Date().getHours() + 1) / 2) % HOURS.length],
    you: facts.you?.name ?? '',
    foe: facts.foe?.name ?? '',
    first: facts.first?.name ?? '',
  });
}

/** Runs a function after some seconds, without keeping the process alive. */
export function later(seconds: number, act: () => void): void {
  setTimeout(act, seconds * 1000).unref();
}

/** Random seconds for reading and answering a line. */
export const pause = (): number => 1.5 + 3 * Math.random();
