/*
 * Turns four server messages into text for the player: notices for dropped items and for help with
 * lanterns, and a chat line for a wish. The constructor ties each message to its handler. The
 * handlers keep no state and don't call each other, so the messages may come in any order. Account
 * is asked for the role each time, when the message arrives.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { ChatMsgType, InviteType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { escapeMarkup } from '@/engine';
import { exactId } from '@/network/exactId';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { warn } from '@/utils/warn';

/** The lantern that only some can light. */
const SENIOR = 2;
/** Largest number of rewards for helping others. */
const REWARDED_HELP = 5;
const LINK_COLOR = '#00FFB4';

/** Tells the player what happens in activities: wishes on lanterns, who helps them to rise, and what he has found. */
export class ActivityNews extends Model {
  constructor() {
    super('ActivityNews');
    this.hear(Protocol.S_2_C_ACTIVITY_DAY_ITEM_DROP, this._onActivityDayItemDrop);
    this.hear(Protocol.S_2_C_LATERN_PLAYER_INFO, this._s2cLaternPlayerInfo);
    this.hear(Protocol.S_2_C_LATERN_ASSIST, this._onLaternAssist);
    this.hear(Protocol.S_2_C_LATERN_ASSIST_PlAYER_INFO, this._onLaternAssistPlayer);
  }

  private _onActivityDayItemDrop({ item_res_ary }: Answers['S_2_C_ACTIVITY_DAY_ITEM_DROP']): void {
    const { level, battle } = Account.get().role;
    for (const { cost_type, value, num } of item_res_ary) {
      // For items the value is the id.
      const isForEachLevel = value === 1 && StaticDataUtil.getIsRes(cost_type);
      const { name } = getCostInfo(cost_type, value);
      // A resource with value 1 is given per level: num 30 at level 40 is told as 1200. Any other
      // thing shows num as it was sent.
      const count = isForEachLevel ? num * level : num;
      const find = `${getText('lucydial.newseven.text4')}:${name}*${count}`;
      // The text is complete before it is handed over, so a level gained in the meantime doesn't
      // change the number told.
      battle.tellAfter(() => informOf(find));
    }
  }

  /** Announces a player's request for help with his wish. */
  private _s2cLaternPlayerInfo({
    acc_id,
    name,
    server_id,
    wish_type,
  }: Answers['S_2_C_LATERN_PLAYER_INFO']): void {
    const wish = getText(wish_type === SENIOR ? 'lantern.new.tip.title.1' : 'latern.info16');
    // join() puts commas between the three fields, and their order is part of the click parameter.
    // They are escaped because they stand inside a quoted attribute.
    const fields = escapeMarkup([InviteType.LATERN, exactId(acc_id), server_id].join());
    const link = `<on click="_chatItemClick" param="${fields}">${getText('latern.info18')}</on>`;
    // The name is escaped as it is free text within markup. The link is markup already and would
    // show as plain text if it were escaped too.
    const s_content = `${colored(escapeMarkup(name))}${wish}${colored(link)}`;
    const { chatMgr } = Account.get().role;
    chatMgr.appendMsg({ msg_type: ChatMsgType.CHAT_ALL, playerNameLen: 0, s_content });
    // Sent after the append, so that whoever listens finds the message in the chat.
    EventCenter.instance.emit(EventEnum.ON_CHAT_MESSAGE);
  }

  private _onLaternAssist({ ret, assist_num }: Answers['S_2_C_LATERN_ASSIST']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      // An assist_num of 5 still gets the first text, 6 the second.
      const key = assist_num > REWARDED_HELP ? 'bug.other40' : 'bug.other39';
      inform(key);
    } else {
      warn('lantern.new.tip.title.3');
    }
  }

  private _onLaternAssistPlayer({ name }: Answers['S_2_C_LATERN_ASSIST_PlAYER_INFO']): void {
    // The player's own name gives no notice.
    if (name !== Account.get().role.accName) {
      inform('bug.other46', name);
    }
  }
}

/**
 * Inserts the text as it is, so callers escape what isn't markup. The constant is set after the
 * class is defined, which works because it is read only when a message is handled.
 */
const colored = (text: string) => `<color=${LINK_COLOR}>${text}</c>`;
