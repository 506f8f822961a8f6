import { Account } from '@/cache/account/Account';
import { lineTo } from '@/cache/chat/lineTo';
import { ask } from '@/core/common/ask';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { tellShared } from '@/modules/chat/speak';
import { Protocol } from '@/network/protocol/Protocol';

/** The channels by the buttons of the panel that asks for one. */
const CHANNELS: Readonly<Record<string, ChatMsgType>> = {
  btnRegion: ChatMsgType.CHAT_AREA,
  btnCountry: ChatMsgType.CHAT_COUNTRY,
  btnCorps: ChatMsgType.CHAT_CROPS,
  btnServer: ChatMsgType.CHAT_ALL,
};

type Kind = ChatShowType.MATCH_REPORT | ChatShowType.PERSONAL_REPORT;

export interface SharedDuel {
  readonly reportId: string;
  /** A duel, unless the report is that of a battle. */
  readonly kind?: Kind;
  readonly offense: string;
  readonly defence: string;
  /** Whether its report lies where those of the arena do. */
  readonly isOfArena: boolean;
}

/** Shows a duel or a battle to the others in the chat, in the channel of that button. */
export function shareDuel(button: string, duel: SharedDuel): void {
  const channel = CHANNELS[button] ?? ChatMsgType.CHAT_ALL;
  const { reportAddress } = Account.get().role.arena;
  const host = duel.isOfArena && reportAddress ? `http://${reportAddress}` : '';
  const content = `${host}/BattleReport/${[duel.reportId, duel.offense, duel.defence].join(',')}`;
  const line = lineTo(channel, content, duel.kind ?? ChatShowType.MATCH_REPORT);
  ask(Protocol.C_2_S_CHAT_MSG, line, Protocol.S_2_C_CHAT_MSG);
  tellShared(channel);
}
