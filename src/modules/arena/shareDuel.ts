import { Account } from '@/cache/account/Account';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';

/** The channels by the buttons of the panel that asks for one. */
const CHANNELS: Readonly<Record<string, ChatMsgType>> = {
  btnRegion: ChatMsgType.CHAT_AREA,
  btnCountry: ChatMsgType.CHAT_COUNTRY,
  btnCorps: ChatMsgType.CHAT_CROPS,
  btnServer: ChatMsgType.CHAT_ALL,
};

export interface SharedDuel {
  readonly reportId: string;
  readonly offense: string;
  readonly defence: string;
  /** Whether its report lies where those of the arena do. */
  readonly isOfArena: boolean;
}

/** Shows a duel to the others in the chat, in the channel of that button. */
export function shareDuel(button: string, duel: SharedDuel): void {
  const { reportAddress } = Account.get().role.arena;
  const host = duel.isOfArena && reportAddress ? `http://${reportAddress}` : '';
  Connection.get().send(Protocol.C_2_S_CHAT_MSG, {
    msg_type: CHANNELS[button] ?? ChatMsgType.CHAT_ALL,
    server_id: '',
    contactPlayerName: '',
    contentTypeNum: 1,
    type: ChatShowType.MATCH_REPORT,
    content: `${host}/BattleReport/${[duel.reportId, duel.offense, duel.defence].join(',')}`,
  });
  UIManager.instance.showHyperText(getText('battle.share.new') + getText('lk.tech.text5'));
}
