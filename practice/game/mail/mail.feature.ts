/*
 * Serves the mailbox of one player and the letters that he writes. A letter is new until its
 * record has been sent, then unread until the client reports it as read, and a request can delete
 * it only when it holds no goods. What the player writes goes into the mailbox of the lord named;
 * if nobody plays that lord, an answer is put in a queue. The queue has no timer of its own and is
 * looked through whenever the client sends its sign of life.
 */
import { MAIL_STATE, MailDrawResult } from '@/core/enum/MailEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import { MailRecord } from '@/network/protocol/ProtocolMail';
import type { RewardRow } from '@/static_data/RewardRow';
import { plainText } from '@/utils/plainText';
import { pack } from '../../link/codec';
import { hasRoomFor } from '../equipment/items';
import { feature } from '../feature';
import { neighbours } from '../homes';
import { comradesOf } from '../new_world/Realm';
import type { Player } from '../Player';
import { answerTo } from './letterTexts';
import type { Mail } from './Mailbox';

const { SUCCESS, FAILED } = ServerRetEnum;
const { REFUSED, GRANTED, NO_ROOM } = MailDrawResult;
const { MAIL_NEW, MAIL_UNREAD, MAIL_READED } = MAIL_STATE;

/** Largest number of letters in the list, and number in one message. */
const IN_LIST = 127;
const IN_MESSAGE = 10;
/** Milliseconds until a simulated lord answers. */
const ANSWER_TIME = 8000;
/** Food with a countryman's first answer of a day, for each level of the reader. */
const GIFT = 40;

/** Mailbox of the player, and his letters to others, which simulated lords answer. */
export default feature((player, service) => {
  const { on, send, gain, everyone } = service;
  const { mailbox } = player;
  // Answers still to come, the earliest first. The order holds because each is added at the end
  // with the same delay, and the sender below relies on it by looking only at the first.
  const answers: { at: number; writer: Player; title: string; text: string }[] = [];

  // The mailbox has a single place for a listener, and this feature takes it.
  mailbox.onPost = ({ id, type }) =>
    send(Protocol.S_2_C_NEW_MAIL, { mail_Id: id, mail_type: type });

  // The newest letters are last, so the slice leaves out the oldest. The mailbox can outgrow its
  // capacity when no letter in it is without goods.
  on(Protocol.C_2_S_MAIL_INFO, () =>
    send(Protocol.S_2_C_MAILLIST_ID, { MailIdTypes: mailbox.mails.slice(-IN_LIST).map(entryOf) }),
  );

  on(Protocol.C_2_S_RECV_MAIL, ({ recvMailId }) => {
    // Ids without a letter are dropped, as flatMap flattens the empty array to nothing.
    const mails = recvMailId.flatMap((id) => mailbox.find(id) ?? []);
    send(Protocol.S_2_C_MAIL_BEGIN, {});
    // With 23 letters this sends messages of 10, 10 and 3 records. With none it sends no records,
    // but the begin and the end still go out.
    for (let start = 0; start < mails.length; start += IN_MESSAGE) {
      const records = mails
        .slice(start, start + IN_MESSAGE)
        .map((mail) => pack(MailRecord, recordOf(mail)));
      // Total length of the packed records that follow this message.
      const data_len = records.reduce((sum, { length }) => sum + length, 0);
      send(Protocol.S_2_C_MAIL_INFO, { data_len }, ...records);
    }
    send(Protocol.S_2_C_MAIL_END, {});
    for (const mail of mails) mail.isKnown = true;
  });

  on(Protocol.C_2_S_READL_MAIL, ({ mail_id }) => {
    const mail = mailbox.find(mail_id);
    if (mail) mail.isRead = true;
  });

  on(Protocol.C_2_S_DEL_MAIL, ({ mail_id }) => {
    const mail = mailbox.find(mail_id);
    // A letter that still has goods stays, so that they are not lost by mistake; the client is
    // then told that it failed, as for an unknown id.
    if (mail?.isEmpty) mailbox.remove(mail);
    const res = mail?.isEmpty ? SUCCESS : FAILED;
    send(Protocol.S_2_C_DELMAIL_RES, { res, delMailId: mail_id });
  });

  on(Protocol.C_2_S_DEL_ALLMAIL, ({ mail_type }) => {
    // True if the request names the letter's own type or the one that stands for all.
    const isMeant = ({ type }: Mail) => [type, MAIL_TYPE.MAIL_TYPE_ALL].includes(mail_type);
    // The filter makes a new array, so removing letters from the mailbox during the loop skips
    // none.
    for (const mail of mailbox.mails.filter((one) => one.isEmpty && isMeant(one))) {
      mailbox.remove(mail);
    }
  });

  /** Takes the goods of a letter; those without room in the bag stay in it. */
  const open = (mail: Mail | undefined): MailDrawResult => {
    if (!mail || mail.isEmpty) return REFUSED;
    const goods = mail.goods ?? [];
    // All or nothing: a single piece of equipment without room keeps the whole letter closed.
    // Other kinds of goods are not checked for room.
    const hasRoom = goods.every(
      ({ costType, value }) => costType !== Kind.EQUIPMENT || hasRoomFor(player, value),
    );
    if (!hasRoom) return NO_ROOM;
    gain(...goods);
    // From now on the letter can be deleted, and another request for its goods is refused.
    mail.isEmpty = true;
    return GRANTED;
  };

  on(Protocol.C_2_S_MAIL_REWARD, ({ mail_id }) =>
    send(Protocol.S_2_C_GET_REWARD_REPLY, { mail_id, reply: open(mailbox.find(mail_id)) }),
  );

  on(Protocol.C_2_S_MAIL_DRAW_ALL_REWARD, () => {
    // Letters are opened one after another, so the room for each is checked after the goods of
    // those before it have been gained.
    const results = mailbox.mails.map((mail) => ({ mail, result: open(mail) }));
    const drawn = results.flatMap(({ mail, result }) => (result === GRANTED ? [mail] : []));
    // One letter without room is enough for NO_ROOM, even if others have been opened; their ids
    // and goods are listed all the same.
    send(Protocol.S_2_C_MAIL_DRAW_ALL_REWARD, {
      err_code: results.some(({ result }) => result === NO_ROOM) ? NO_ROOM : SUCCESS,
      draw_mail_ids: drawn.map(({ id }) => id),
      mail_rewards: sumUp(drawn.flatMap(({ goods = [] }) => goods)),
    });
  });

  // Letters to others

  on(Protocol.C_2_S_SEND_MAIL, ({ recver_name, title, content }) => {
    // A letter can reach only neighbours and comrades, who are found by their exact name.
    const known = [...neighbours(service), ...comradesOf(player, service)];
    const reader = known.find(({ name }) => name === recver_name);
    if (!reader) {
      // Nobody by that name is known, so the player gets a notice that quotes his own text, and
      // nothing is queued.
      mailbox.post({
        type: MAIL_TYPE.MAIL_TYPE_SYS,
        title: '查无此人',
        content: plainText(`驿使寻遍各州，无人识得“${recver_name}”。\n原信奉还：\n${content}`),
      });
      return;
    }
    const letter = { type: MAIL_TYPE.MAIL_TYPE_PLAYER, sender: player.name, title, content };
    reader.mailbox.post(letter);
    // A lord with a seat is played by someone who can reply himself; only for the others is an
    // answer made up.
    if (!everyone().some((seat) => seat.player === reader)) {
      // Title and content are joined, so a word in either can decide the topic of the answer.
      answers.push({ at: Date.now() + ANSWER_TIME, writer: reader, title, text: title + content });
    }
  });

  const answer = (writer: Player, title: string, text: string) => {
    const isFriend = writer.info.country_id === player.info.country_id;
    const gift = `gift of ${writer.id}`;
    // Has to be read before the counter goes up in the next line, or no answer would ever bring a
    // gift. At level 10 the first one of a day from a countryman brings 400 food.
    const isGenerous = isFriend && player.today.get(gift) === 0;
    player.today.add(gift);
    // Marks of earlier answers are taken off the title before a new one is added, so 回：回：酒 becomes
    // 回：酒 and does not grow with every exchange. The result is cut to 15 characters.
    mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_PLAYER,
      sender: writer.name,
      title: `回：${title.replace(/^(回：)+/, '')}`.slice(0, 15),
      content: answerTo(player, writer, text),
      goods: isGenerous ? [{ costType: Kind.FOOD, value: GIFT * player.level }] : [],
    });
  };

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Sends every answer that is due, so several can arrive at once. Each comes with the first
    // sign of life after its time, not at the exact moment.
    while (answers.length > 0 && answers[0].at <= Date.now()) {
      const { writer, title, text } = answers.splice(0, 1)[0];
      answer(writer, title, text);
    }
  });
});

const entryOf = ({ id, sentAt, type, isKnown, isRead, isEmpty }: Mail) => {
  // Counts only for a letter that is known; one whose record has not been sent is reported as new,
  // even if it is marked as read.
  const known = isRead ? MAIL_READED : MAIL_UNREAD;
  return {
    mail_id: id,
    mail_sendtime: Math.floor(sentAt / 1000),
    mail_type: type,
    mail_status: isKnown ? known : MAIL_NEW,
    get_status: Number(isEmpty),
  };
};

/**
 * Full form of a letter for the client. Its get_state is 1 only if there were goods and they have
 * been taken, whereas the get_status of the list is also 1 for a letter that never had any.
 */
function recordOf(mail: Mail): Draft<MailRecord> {
  const { id, type, sender = '', title, content, goods = [], year, season } = mail;
  // Only the time of day is sent, in seconds since local midnight: 13:30:05 gives (13 * 60 + 30) *
  // 60 + 5 = 48605. The day itself is told by year and season.
  const date = new Date(mail.sentAt);
  return {
    id,
    senderName: sender,
    state: Number(mail.isRead),
    get_state: Number(mail.isEmpty && goods.length > 0),
    type,
    title,
    content,
    reward: goods.map((row) => amountOf(row).join()).join(';'),
    year,
    season,
    send_time: (date.getHours() * 60 + date.getMinutes()) * 60 + date.getSeconds(),
  };
}

/** Each kind of goods once, since the player reads them one after another. */
function sumUp(goods: readonly RewardRow[]) {
  // Keyed by kind and item id together, so different items of one kind stay apart.
  const totals = new Map<string, { cost_type: number; item_id: number; num: number }>();
  for (const [cost_type, item_id, num] of goods.map(amountOf)) {
    const key = `${cost_type} ${item_id}`;
    // Adds to what earlier letters brought: two gifts of 400 food become one entry of 800, at the
    // place of the first.
    totals.set(key, { cost_type, item_id, num: num + (totals.get(key)?.num ?? 0) });
  }
  return [...totals.values()];
}

/** Kind, item id and number of a reward; an amount has id 0. */
const amountOf = ({ costType, value, num }: RewardRow): [number, number, number] =>
  num ? [costType, value, num] : [costType, 0, value];
