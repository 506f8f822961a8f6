/*
 * Runs the chat features together on a faked clock and checks who hears, answers and comments.
 * enter() builds a game, and say() sends a line like a client would. Answers from lords are
 * delayed, so the tests advance the timers before looking at the last chat message or at the
 * memory that the lords' server keeps.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_C2S_ChatMsg } from '@/network/protocol/ProtocolChat';
import { addItem } from '../equipment/items';
import type { Feature } from '../feature';
import formations from '../formation/formations.feature';
import { warlordOf } from '../new_world/Realm';
import chat from './chat.feature';
import chatLife from './chatLife.feature';
import { memoryOf } from './chatLines';
import chatShows from './chatShows.feature';

const { CHAT_ALL, CHAT_CROPS, CHAT_PRIVATE, CHAT_SYSTEM } = ChatMsgType;
const { CHAT_REDLAND_COUNTRY, CHAT_REDLAND_LEGION } = ChatMsgType;
const HALBERD = 101;

beforeEach(() => {
  // Fakes the timers as well as Date, since both the lords' pauses and the times of events depend
  // on them.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

function enter(isVeteran = true, isAbroad = false) {
  /** An account that starts in the new world has a legion there. */
  const goAbroad: Feature = (player, service) => {
    player.isAbroad = isAbroad;
    // Called for its effect on the player, whose legion the test of the new world relies on.
    if (isAbroad) warlordOf(player, service);
  };
  const game = play([goAbroad, formations, chat, chatLife, chatShows], isVeteran);
  const say = (content: string, msg_type: number, contactPlayerName = '') => {
    const line = { ...new Protocol_C2S_ChatMsg(), type: ChatShowType.TEXT };
    const answers = game.ask(Protocol.C_2_S_CHAT_MSG, {
      ...line,
      content,
      msg_type,
      contactPlayerName,
    });
    // Returns a function so that the same line can be looked at twice: first for the echo, later
    // for the lord's answer.
    return () => answers.get(Protocol.S_2_C_CHAT_MSG);
  };
  return { ...game, say, memory: () => memoryOf(game.lords()) };
}

test('a lord who is spoken to answers in private, and fights whoever wants it', () => {
  const { say, lords } = enter();
  const { name: playerName } = lords()[100];
  // The text contains 战, so after his answer the lord also fights and sends a report.
  const heard = say('可敢一战', CHAT_PRIVATE, playerName);
  expect(heard()).toMatchObject({ playerName, playerType: 1, msg_type: CHAT_PRIVATE });
  vi.advanceTimersByTime(5000);
  expect(heard()).toMatchObject({ playerName, playerType: 0 });
  expect(say('在吗', CHAT_PRIVATE, '无此人')()).toMatchObject({ feedbackInfo: 2 });
});

test('a line reaches those whom its channel reaches, and only from players who may speak there', () => {
  const veteran = enter();
  // Naming the lord makes his answer certain; without a name it would be left to chance.
  veteran.say(`${veteran.lords()[200].name}在吗`, CHAT_ALL);
  vi.advanceTimersByTime(5000);
  expect(veteran.memory().map(({ speaker }) => speaker)).toEqual([
    veteran.player,
    veteran.lords()[200],
  ]);
  // The count of 2 below shows that this line was not remembered.
  veteran.say('弟兄们', CHAT_CROPS);
  const beginner = enter(false);
  beginner.say('大家好', CHAT_ALL);
  expect([veteran.memory().length, beginner.memory().length]).toEqual([2, 0]);
});

test('in the new world countrymen and comrades answer, no strangers', () => {
  const { say, memory, player } = enter(true, true);
  // An answer comes with a chance of 0.7, so nine lines in one channel all stay unanswered with a
  // chance of 0.3 ** 9, about 0.00002.
  for (let times = 0; times < 9; times++) {
    say('诸位安好', CHAT_REDLAND_COUNTRY);
    say('诸位安好', CHAT_REDLAND_LEGION);
  }
  vi.advanceTimersByTime(5000);
  const speakers = (wanted: number) =>
    memory().flatMap(({ channel, speaker }) => (channel === wanted && speaker ? speaker : []));
  // The player's own lines alone would satisfy the checks of country and legion, so somebody else
  // must have spoken.
  expect(memory().some(({ speaker }) => speaker !== player)).toBe(true);
  const countries = speakers(CHAT_REDLAND_COUNTRY).map(({ info }) => info.country_id);
  expect(new Set(countries)).toEqual(new Set([player.info.country_id]));
  const legions = speakers(CHAT_REDLAND_LEGION).map(({ legion }) => legion);
  expect(new Set(legions)).toEqual(new Set([player.legion]));
  // Had nobody a legion, the comparison above would hold with null on both sides.
  expect(player.legion).not.toBeNull();
});

test('only what a player owns can be shown', () => {
  const { player, ask, memory } = enter();
  const [item] = addItem(player, HALBERD);
  ask(Protocol.C_2_S_SHOW_EQUIPMENT, { type1: CHAT_ALL, itemId: item.id });
  ask(Protocol.C_2_S_SHOW_EQUIPMENT, { type1: CHAT_ALL, itemId: item.id + 1 });
  expect(memory().map(({ text }) => text)).toEqual([
    expect.stringContaining(`<a href='event:${ChatShowType.EQUIPMENT},${HALBERD},1'>`),
  ]);
});

test('the lords talk about what has happened, and leave nothing out of their sentences', () => {
  const { ask, memory, lords } = enter();
  const remarks = new Set<ReturnType<typeof memory>[number]>();
  // A minute is longer than the 15 + 25 seconds that EVENT_PAUSE adds up to, so each round can
  // bring an event. The set keeps a remark once, even if the memory returns it again.
  for (let minute = 0; minute < 60; minute++) {
    ask(Protocol.C_2_S_KEEP_ALIVE, {});
    vi.advanceTimersByTime(60_000);
    for (const remark of memory()) remarks.add(remark);
  }
  const all = [...remarks];
  // Catches unfilled placeholders, missing values, empty quotation marks and empty or overlong
  // texts.
  expect(all.filter(({ text }) => /\{|undefined|“”|^$/.test(text) || text.length > 300)).toEqual(
    [],
  );
  const reports = all.filter(({ type }) => type === ChatShowType.PERSONAL_REPORT);
  expect(reports.length).toBeGreaterThan(3);
  for (const { text, speaker } of reports) {
    // The text reads path, attacker, victim; the path is skipped.
    const [, attacker, victim] = text.split(',');
    expect([speaker?.name, lords().some(({ name }) => name === victim)]).toEqual([attacker, true]);
  }
  expect(all.some(({ channel }) => channel === CHAT_SYSTEM)).toBe(true);
});
