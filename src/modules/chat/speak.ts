import { Account } from '@/cache/account/Account';
import { lineTo } from '@/cache/chat/lineTo';
import { limits } from '@/config/settings';
import { ChatMsgType, ChatShowType } from '@/core/enum/ChatEnum';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { SPEAKING_LEVELS } from '@/rules/chat';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { faces } from './faces';

const { CHAT_ALL, CHAT_COUNTRY, CHAT_CROPS } = ChatMsgType;

/** Largest size of a message in bytes. */
const MOST_BYTES = 900;
/** Characters that stand for faces and the like. */
const SPECIAL = /[&*[\]]/g;

/** Text for players without a corps. */
export const NO_CORPS = 'chat.notin.crops';

/** Why the player cannot speak in a channel, as the key of a text; "" if he can. */
export function silenceIn(channel: number): string {
  const { level, isInstrctor, countryId, crops } = Account.get().role;
  const isTooLow = level < (SPEAKING_LEVELS[channel] ?? 0);
  if (channel === CHAT_ALL && isTooLow && !isInstrctor) {
    return 'chat.allTypeDisable';
  }
  if (channel === CHAT_COUNTRY && !countryId) {
    return 'notice.fighting.text8';
  }
  if (channel === CHAT_COUNTRY && isTooLow) {
    return 'chat.allTypeDisable1';
  }
  const isOutside = channel === CHAT_CROPS && crops.cropsState !== CropsStateEnum.CROPS;
  return isOutside ? NO_CORPS : '';
}

/** Tells that a battle has been shared in a channel, or why nobody there sees it. */
export function tellShared(channel: number): void {
  const silence = silenceIn(channel);
  if (silence) {
    warn(silence);
  } else {
    informOf(getText('battle.share.new') + getText('lk.tech.text5'));
  }
}

/** Sends a typed line; only a private one has a receiver. */
export function speak(channel: number, text: string, receiver = ''): void {
  const content = StringUtil.subStringByLen(withFaces(text), MOST_BYTES);
  const name = StringUtil.subStringByLen(receiver, limits.MAX_ACCOUNT_NAME_LEN);
  const line = lineTo(channel, content, ChatShowType.TEXT, name);
  Connection.get().send(Protocol.C_2_S_CHAT_MSG, line);
}

function withFaces(text: string): string {
  const { chatMgr } = Account.get().role;
  const masked = StaticData.instance.checkSensitiveWord(text.replace(SPECIAL, '')).str;
  return faces().reduce((line, { id, name }) => chatMgr._replaceAll(line, name, `&${id}`), masked);
}
