/*
 * Delivers chat lines to the players whom a channel reaches. tellAll stores a remark in the memory
 * of its server, then asks hears about each player from everyone() and passes the remark to tell
 * for those who match. tell and echo build a head from the speaker, and sendLine packs it with the
 * text into one message; tellAbsence sends a head alone. The stored remarks are the only state,
 * shared through memoryOf.
 */
import { ChatMsgType, ChatShowType, PrivateMsgType } from '@/core/enum/ChatEnum';
import { RoleTitleEnum } from '@/core/enum/RoleEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ChatMsg } from '@/network/protocol/ProtocolChat';
import type { PracticeLink } from '../../link/PracticeLink';
import { areTeammates } from '../crossbattle/teammates';
import type { Service } from '../feature';
import { portraitOf } from '../homes';
import type { Player } from '../Player';

const { CHAT_COUNTRY, CHAT_CROPS, CHAT_AREA, CHAT_PRIVATE, CHAT_TEAM } = ChatMsgType;
const { CHAT_REDLAND_WORLD, CHAT_REDLAND_COUNTRY, CHAT_REDLAND_LEGION } = ChatMsgType;

/** Result for a private message to an absent player. */
const NOT_ONLINE = 2;
/** Number of remarks sent to players who join later. */
const REMEMBERED = 20;

/** Chat line, or an announcement without a speaker. */
export interface Remark {
  readonly channel: ChatMsgType;
  readonly text: string;
  readonly speaker?: Player;
  /** Player whose country, area or corps gets an announcement. */
  readonly about?: Player;
  readonly type?: ChatShowType;
}

/** Latest remarks by server. */
const memories = new WeakMap<readonly Player[], Remark[]>();

/**
 * The array itself is the key, compared by identity, so a copy of the list would start with an
 * empty memory. Callers get the live array, and their changes to it stay.
 */
export function memoryOf(lords: readonly Player[]): Remark[] {
  const memory = memories.get(lords) ?? [];
  memories.set(lords, memory);
  return memory;
}

/** Sends a remark to everybody whom its channel reaches. */
export function tellAll(remark: Remark, { everyone, lords }: Service): void {
  const memory = memoryOf(lords());
  memory.push(remark);
  // Drops the oldest remarks in place: at 21 entries one goes, while at 5 the count is -15, which
  // splice takes as 0.
  memory.splice(0, memory.length - REMEMBERED);
  for (const { player, send } of everyone()) {
    if (hears(player, remark)) tell(send, remark);
  }
}

export function hears(player: Player, { channel, speaker, about = speaker }: Remark): boolean {
  const { info } = player;
  switch (channel) {
    case CHAT_COUNTRY:
      return info.country_id === about?.info.country_id;
    case CHAT_AREA:
      return info.world_area_id === about?.info.world_area_id;
    case CHAT_CROPS:
      // Without the check for 0, players who both have no corps would hear each other.
      return info.corps_id > 0 && info.corps_id === about?.info.corps_id;
    case CHAT_TEAM:
      return areTeammates(player, about);
    case CHAT_REDLAND_WORLD:
      return player.isAbroad;
    case CHAT_REDLAND_COUNTRY:
      return player.isAbroad && info.country_id === about?.info.country_id;
    case CHAT_REDLAND_LEGION:
      // The identity test lets a player without a legion still get his own remark; the null test
      // keeps two such players from matching.
      return player === about || (player.legion !== null && player.legion === about?.legion);
    default:
      return true;
  }
}

export function tell(send: PracticeLink['send'], { channel, speaker, text, type }: Remark): void {
  sendLine(send, { ...headOf(speaker), msg_type: channel }, text, type);
}

/** Shows a player his own private message. */
export function echo(send: PracticeLink['send'], speaker: Player, to: string, text: string): void {
  // The addressee's name must come after the spread to replace the speaker's.
  const head = { ...headOf(speaker), playerName: to, playerType: PrivateMsgType.YOU_SAY };
  sendLine(send, { ...head, msg_type: CHAT_PRIVATE }, text);
}

export function tellAbsence(send: PracticeLink['send'], playerName: string): void {
  const head = { playerName, msg_type: CHAT_PRIVATE, feedbackInfo: NOT_ONLINE };
  send(Protocol.S_2_C_CHAT_MSG, { ...new Protocol_S2C_ChatMsg(), ...head, contentTypeNum: 0 });
}

const headOf = (speaker?: Player): Partial<Protocol_S2C_ChatMsg> =>
  speaker
    ? {
        ...portraitOf(speaker),
        ...titleOf(speaker),
        country_id: speaker.info.country_id,
        playerName: speaker.name,
      }
    : {};

const titleOf = ({ title, office }: Player) =>
  title === RoleTitleEnum.OFFICER ? { title_type: title, officer: office } : {};

function sendLine(
  send: PracticeLink['send'],
  head: Partial<Protocol_S2C_ChatMsg>,
  text: string,
  type = ChatShowType.TEXT,
): void {
  const content = Buffer.from(text);
  const element = Buffer.alloc(4);
  element.writeInt16LE(type);
  // Counts UTF-8 bytes, not characters: 战 takes 3. The field is signed, so writeInt16LE throws
  // above 32767.
  element.writeInt16LE(content.length, 2);
  const values = { ...new Protocol_S2C_ChatMsg(), ...head, contentTypeNum: 1 };
  send(Protocol.S_2_C_CHAT_MSG, values, element, content);
}
