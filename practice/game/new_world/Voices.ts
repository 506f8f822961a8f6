/*
 * Turns events of the realm into world chat lines, spoken by simulated warlords and sent to all
 * players there. An event method picks a topic, a speaker and facts; the line is then drawn from
 * the texts for that topic and the speaker's manner. Ordinary remarks share one time limit through
 * `_spokenAt`, while results, greetings, answers and season news bypass it and don't reset it.
 */
import { ChatMsgType as Channel } from '@/core/enum/ChatEnum';
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { tell } from '../chat/chatLines';
import { later, pause } from '../chat/chatVoices';
import { draw } from '../dice';
import type { City } from './City';
import say from './data/say.json';
import { nameOf } from './nations';
import type { Realm } from './Realm';
import type { Reckoning } from './Reckoning';
import type { Bout } from './War';
import type { Warlord } from './Warlord';

type Topic = keyof typeof say;
type Facts = Record<string, string | number>;

/**
 * Shortest time between two remarks, and the silence after which one comes without an event, in
 * milliseconds.
 */
const REMARK_INTERVAL = 6000;
const SILENCE = 40_000;
/** Number of consecutive victories that earns a remark. */
const STREAK = 5;
const NEW_SEASON = '新赛季开启，三国各归本土，无主之城尽插白旗。';
const RESULTS = ['first', 'second', 'third'] as const;
/** Hours of a war with their own remarks. */
const HOURS: readonly (readonly [hour: string, Topic])[] = [
  ['12', 'noon'],
  ['18', 'dusk'],
  ['20', 'lastHour'],
];

/** Chat lines of simulated warlords, each in his manner. */
export class Voices {
  private _spokenAt = 0;

  constructor(private readonly _realm: Realm) {}

  onState(state: State): void {
    const { record } = this._realm;
    if (state === State.COUNTRY_WAR_READY) this._speak('ready');
    if (state === State.COUNTRY_WAR_FIGHT) this._speak('start');
    if (state !== State.COUNTRY_WAR_RECUPERATION) return;
    for (const [place, country] of record.countries.entries()) {
      // The factor staggers the results by place, and each speaker is drawn only once his delay is
      // over.
      later((place + 1) * pause(), () => this._say(this._anyOf(country), RESULTS[place]));
    }
  }

  /** Announces the results of a season; these lines have no speaker. */
  onSeason({ countries: [{ country, count }] }: Reckoning): void {
    // `countries` is sorted by size, so its first entry has the most cities; in a tie the lower
    // country number comes first.
    const lines = [`赛季落幕：${nameOf(country)}国得城${count}座，天下归心。`, NEW_SEASON];
    for (const text of lines) {
      this._realm.tell((send) => tell(send, { channel: Channel.CHAT_REDLAND_WORLD, text }));
    }
  }

  onFall({ name: city, country }: City, former: number): void {
    // A city without a former owner has nobody to mourn it, so its fall gets the topic 'taken'.
    const [speaker, topic]: [number, Topic] =
      former && Math.random() < 0.5 ? [former, 'lost'] : [country, 'taken'];
    this._speak(topic, this._anyOf(speaker), { city });
  }

  onBout({ attacker, defender, isWon }: Bout): void {
    const winner = isWon ? attacker : defender;
    // `War.fight` has already counted this victory, so remarks come at 5, 10, 15 and so on.
    // Players' warlords are skipped, since no words are put in their mouths.
    if (winner.wins % STREAK || winner.send) return;
    this._speak('streak', winner, { num: winner.wins });
  }

  onArrival({ name: you, country }: Warlord): void {
    later(pause(), () => this._say(this._anyOf(country), 'newcomer', { you }));
  }

  /** Lets somebody speak after a long silence. */
  chat(): void {
    if (Date.now() < this._spokenAt + SILENCE) return;
    const { isWar, calendar } = this._realm;
    const { hour } = calendar.hourAt(Date.now());
    const [, topic] = HOURS.find(([start]) => hour.startsWith(start)) ?? [];
    if (!isWar) this._speak('peace');
    else if (topic) this._speak(topic);
    else this._tease();
  }

  /** Lets a warlord mock another country, and somebody from there answer. */
  private _tease(): void {
    const [own, other] = draw([1, 2, 3], 2);
    this._speak('taunt', this._anyOf(own), { nation: nameOf(other) });
    // `chat` has just checked for 40 seconds of silence, so the 6-second limit can't drop the
    // taunt and leave this answer without one.
    later(pause(), () => this._say(this._anyOf(other), 'answer'));
  }

  private _speak(topic: Topic, speaker?: Warlord, facts: Facts = {}): void {
    // A remark that comes too early is dropped, not queued: 4 seconds after the last one it is
    // lost.
    if (Date.now() < this._spokenAt + REMARK_INTERVAL) return;
    this._spokenAt = Date.now();
    this._say(speaker ?? this._anyOf(draw([1, 2, 3], 1)[0]), topic, facts);
  }

  private _say({ player, manner }: Warlord, topic: Topic, facts: Facts = {}): void {
    const [line] = draw(say[topic][manner], 1);
    // With `num` 5, "{num}" becomes "5"; a placeholder without a fact becomes empty.
    const text = line.replace(/\{(\w+)\}/g, (_, fact) => String(facts[fact] ?? ''));
    const remark = { channel: Channel.CHAT_REDLAND_WORLD, speaker: player, text };
    this._realm.tell((send) => tell(send, remark));
  }

  private _anyOf(wanted: number): Warlord {
    const lords = this._realm.warlords.filter(({ send, country }) => !send && country === wanted);
    // `_say` destructures the result, so the country needs at least one simulated warlord.
    return draw(lords, 1)[0];
  }
}
