/*
 * Packs a line of chat into a buffer as type, length and text, and hands it to the game server
 * with the header's values, as an answer nobody has to request.
 */
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ChatMsg } from '@/network/protocol/ProtocolChat';
import { encodeText, textLength } from '@/network/text';
import type { GameServer } from './gameServer';

/** Lets somebody say a line, or the server tell something when nobody is named. */
export function say(
  server: GameServer,
  text: string,
  header: Partial<Protocol_S2C_ChatMsg> = {},
  type = ChatShowType.TEXT,
): void {
  const pp = new DataBuffer();
  pp.writeShort(type);
  pp.writeShort(textLength(text));
  // The length announced above and the room taken here both come from `textLength`, so they agree.
  encodeText(text, pp.append(textLength(text)), 0);
  const { playerName = '' } = header;
  // Later entries win: the header may replace even `msg_type`, and a name in it sets
  // `playerNameLen` unless it brings its own.
  const values = {
    ...new Protocol_S2C_ChatMsg(),
    msg_type: ChatMsgType.CHAT_ALL,
    contentTypeNum: 1,
    playerNameLen: textLength(playerName),
    ...header,
  };
  server.answer(Protocol.S_2_C_CHAT_MSG, values, pp);
}
