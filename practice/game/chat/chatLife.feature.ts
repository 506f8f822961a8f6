/*
 * Makes the simulated lords seem alive: they raid each other, find generals, chat and challenge
 * the player. The client's keep-alive messages drive this; when the pause is over, one of them
 * announces conquered areas and then lets a weighted draw pick one event. The time of the next
 * event and the last owners are shared by the players of a server, whereas challenges and deeds
 * are tracked for each player. Remarks mostly pass through speak(), which adds a pause.
 */
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SPEAKING_LEVELS } from '@/rules/chat';
import { GeneralJson } from '@/static_data/GeneralJson';
import type { Deed } from '@/static_data/TaskGoal';
import { canRaid, raidLord } from '../area/lordRaid';
import { draw, drawByWeight, roll } from '../dice';
import { feature } from '../feature';
import { makeGeneral } from '../general/generals';
import type { Player } from '../Player';
import { table } from '../table';
import { type Area, worldOf } from '../world/world';
import { tell, tellAll } from './chatLines';
import {
  CEDED,
  CHALLENGES,
  CHAT,
  CONQUERED,
  DEEDS,
  DEFENDED,
  ENVY,
  LOST,
  RAIDED,
  type Sayings,
  WON,
} from './chatTexts';
import { later, pause, speakAs } from './chatVoices';

const { CHAT_ALL, CHAT_COUNTRY, CHAT_PRIVATE, CHAT_SYSTEM } = ChatMsgType;

/** Seconds between two events. */
const EVENT_PAUSE = { least: 15, more: 25 };
/** Milliseconds between two challenges to the player. */
const CHALLENGE_PAUSE = 600_000;
/** Lowest level that may speak to everybody. */
const LOWEST = SPEAKING_LEVELS[CHAT_ALL] ?? 0;
/** Probability of a comment on the player's deeds. */
const COMMENT_CHANCE = 0.3;
/** Rare generals. */
const famous = Object.values(table(GeneralJson).json).filter(
  ({ qualityType, type }) => qualityType >= 5 && type === 1,
);

/** Time of the next event and last owners of the areas, by server. */
const lives = new WeakMap<readonly Player[], { nextAt: number; holders: Map<number, number> }>();
/**
 * Copies the owners into a new map, so that a later state of the world can be compared with it.
 */
const holdersOf = (areas: readonly Area[]) =>
  new Map(areas.map(({ row, country }) => [row.ident, country]));

/** Chat of simulated lords: fights, finds, the war, and the player's deeds. */
export default feature((player, service) => {
  const { on, send, lords } = service;

  // Does nothing without a speaker, so the result of anyOf() can be passed on as it is. The text
  // is fixed before the pause.
  const speak = (speaker: Player | undefined, channel: ChatMsgType, text: string) =>
    speaker && later(pause(), () => tellAll({ channel, speaker, text }, service));
  const speakers = () => lords().filter(({ level }) => level >= LOWEST);
  const anyOf = (country?: number) =>
    draw(
      speakers().filter(({ info }) => country === undefined || info.country_id === country),
      1,
    )[0];

  const raid = () => {
    const attacker = anyOf();
    const [victim] = draw(
      speakers().filter(
        (lord) =>
          lord.info.world_area_id === attacker.info.world_area_id && canRaid(attacker, lord),
      ),
      1,
    );
    // Without a lord in the same area whom the attacker may raid, the event passes silently.
    if (!victim) return;
    const { reportId, result } = raidLord(attacker, victim, service);
    const hasWon = result === BattleResultEnum.WIN;
    tellAll(
      {
        channel: CHAT_ALL,
        speaker: attacker,
        type: ChatShowType.PERSONAL_REPORT,
        text: `/BattleReport/${reportId},${attacker.name},${victim.name}`,
      },
      service,
    );
    speak(attacker, CHAT_ALL, speakAs(attacker, hasWon ? WON : LOST, { foe: victim }));
    const reply = speakAs(victim, hasWon ? RAIDED : DEFENDED, { foe: attacker });
    // speak() waits as well, so the victim's reply comes after two pauses and the attacker's words
    // after one.
    later(pause(), () => speak(victim, CHAT_ALL, reply));
  };

  const find = () => {
    const lord = anyOf();
    const [general] = draw(
      famous.filter(({ ident }) => !lord.generals.some(({ id }) => id === ident)),
      1,
    );
    if (!general) return;
    // The general really joins the lord, so the filter above keeps the same lord from finding him
    // twice.
    lord.generals.push(makeGeneral(general.ident, lord.level));
    const name = `<a href='event:${ChatShowType.GENERAL},${general.ident},0'>${general.name}</a>`;
    const text = `<font color='#20EF4C'>${lord.name}</font>访得名将<font color='#ffb04a'>${name}</font>，群雄侧目！`;
    tellAll({ channel: CHAT_SYSTEM, text }, service);
    const envious = anyOf();
    speak(envious, CHAT_ALL, speakAs(envious, ENVY, { foe: lord }));
  };

  const chat = () => {
    const speaker = anyOf();
    // On equal levels the earlier lord stays first, because only a higher level replaces him.
    const first = lords().reduce((best, lord) => (lord.level > best.level ? lord : best));
    const channel = draw([CHAT_ALL, CHAT_COUNTRY], 1)[0];
    speak(speaker, channel, speakAs(speaker, CHAT, { first }));
  };

  let peaceUntil = 0;
  /** Invites the player to a friendly fight with a lord of similar strength. */
  const challenge = () => {
    // The limit belongs to this player; a challenge drawn too early is dropped, not postponed.
    if (Date.now() < peaceUntil) return;
    peaceUntil = Date.now() + CHALLENGE_PAUSE;
    const distance = (lord: Player) => Math.abs(lord.level - player.level);
    // Sorts a copy, as sort() would reorder the shared list of lords. For a player of level 50,
    // lords of 48, 50 and 55 come out as 50, 48, 55.
    const equals = [...lords()].sort((a, b) => distance(a) - distance(b)).slice(0, 12);
    const [speaker] = draw(equals, 1);
    const text = speakAs(speaker, CHALLENGES, { you: player });
    tell(send, { channel: CHAT_PRIVATE, speaker, text });
  };

  // The weights add up to 10, so a raid is drawn four times in ten and a challenge once.
  const NEWS = [
    { weight: 4, happen: raid },
    { weight: 2, happen: find },
    { weight: 3, happen: chat },
    { weight: 1, happen: challenge },
  ];

  /** Announces areas that have changed hands. */
  const tellSieges = (before: ReadonlyMap<number, number>) => {
    for (const { row, country, corps } of worldOf(lords())) {
      const loser = before.get(row.ident);
      // Skips areas that kept their owner and those without a corps to name as the conqueror.
      if (loser === country || !corps) continue;
      const text = `<font color='#ffb04a'>${corps.name}</font>攻克<font color='#48a5ed'>${row.name}</font>！`;
      tellAll({ channel: CHAT_SYSTEM, text }, service);
      const area = row.name;
      // Checks the speaker here too, because speakAs() would run before speak() could turn down an
      // undefined one.
      const comment = (speaker: Player | undefined, sayings: Sayings) =>
        speaker && speak(speaker, CHAT_COUNTRY, speakAs(speaker, sayings, { area }));
      comment(anyOf(country), CONQUERED);
      if (loser) comment(anyOf(loser), CEDED);
    }
  };

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // On a server's first message the snapshot is taken just now, so no siege is announced, but
    // with nextAt at 0 an event follows at once.
    const life = lives.get(lords()) ?? { nextAt: 0, holders: holdersOf(worldOf(lords())) };
    lives.set(lords(), life);
    if (Date.now() < life.nextAt) return;
    // Set before anything happens, so that messages from other players of the server bring no
    // second event within the pause.
    life.nextAt = Date.now() + (EVENT_PAUSE.least + roll(EVENT_PAUSE.more)) * 1000;
    tellSieges(life.holders);
    // Must follow tellSieges(), which needs the old owners; taken earlier, the snapshot would hide
    // every change.
    life.holders = holdersOf(worldOf(lords()));
    drawByWeight(NEWS)[0]?.happen();
  });

  // Deeds of the player

  const counts = new Map<Deed, number>();
  player.deeds.onAdd(() => {
    for (const deed of Object.keys(DEEDS) as (keyof typeof DEEDS)[]) {
      const count = player.deeds.ever(deed);
      const isNew = count > (counts.get(deed) ?? 0);
      // Stored before the draw, so a deed that got no comment is not taken for new next time. A
      // count going from 3 to 4 is new once.
      counts.set(deed, count);
      if (!isNew || Math.random() > COMMENT_CHANCE) continue;
      const speaker = anyOf(player.info.country_id);
      speak(speaker, CHAT_COUNTRY, speakAs(speaker, DEEDS[deed], { you: player }));
    }
  });
});
