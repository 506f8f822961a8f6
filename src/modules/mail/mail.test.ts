/*
 * Plays the mailbox and the letter sheet against a test server. Most tests go through openMailbox:
 * tellList announces ids, the view opens, and deliver brings the texts. Then they tap nodes and
 * compare what the server was sent, the toasts and the rows. Role, server and toasts are shared by
 * the whole file, so a test that counts requests after a certain step empties server.requests
 * first.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { MAIL_STATE, MailDrawResult } from '@/core/enum/MailEnum';
import { MAIL_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, Label, type Node, RichText, ScrollView } from '@/engine';
import { Connection } from '@/network/Connection';
import { DataBuffer } from '@/network/DataBuffer';
import { numberFor } from '@/network/exactId';
import { Protocol } from '@/network/protocol/Protocol';
import { MailRecord } from '@/network/protocol/ProtocolMail';
import { getText } from '@/utils/getText';
import { pack } from '../../../practice/link/codec';
import { writeLetter } from './writeLetter';

const { MAIL_TYPE_SYS, MAIL_TYPE_PLAYER, MAIL_TYPE_BATTLE, MAIL_TYPE_SYSTEM } = MAIL_TYPE;
/** Larger than 32 bits hold. */
const FIRST = 2 ** 52;
/**
 * Two rewards, split at the semicolon: 500 of kind 1, and 3 of kind 24 with id 5.
 */
const GOODS = '1,0,500;24,5,3';

const { role, server, toasts } = await openTestStage();

/**
 * Builds a record whose place gives both id and title; a higher place counts as newer. Values in
 * more win, since they are spread last.
 */
const mail = (place: number, more: Partial<MailRecord> = {}): MailRecord =>
  Object.assign(new MailRecord(), {
    id: FIRST + place,
    type: MAIL_TYPE_SYS,
    title: `第${place}封`,
    ...more,
  });

/**
 * Announces ids and types without any text. The order of the argument is kept, so a test can send
 * an unsorted list, and one status holds for all of its mails.
 */
function tellList(mails: readonly MailRecord[], mail_status = MAIL_STATE.MAIL_UNREAD): void {
  const MailIdTypes = mails.map(({ id, type }) => {
    return { mail_id: id, mail_type: type, mail_status, mail_sendtime: 0, get_status: 0 };
  });
  server.answer(Protocol.S_2_C_MAILLIST_ID, { MailIdTypes });
}

/** Sends the texts as the server does: several to a message. */
function deliver(mails: readonly MailRecord[]): void {
  server.answer(Protocol.S_2_C_MAIL_BEGIN, {});
  // The last message takes what remains: 4 mails go out as 3 and 1. data_len counts the packed
  // bytes of all records in the message, not the records.
  for (let start = 0; start < mails.length; start += 3) {
    const records = Buffer.concat(
      mails.slice(start, start + 3).map((one) => pack(MailRecord, one)),
    );
    const rest = new DataBuffer(Uint8Array.from(records));
    server.answer(Protocol.S_2_C_MAIL_INFO, { data_len: records.length }, rest);
  }
  server.answer(Protocol.S_2_C_MAIL_END, {});
}

/**
 * The list has to be told before the view opens and the texts after it, so that the view starts
 * with known ids and fills in late. rows sorts by height, topmost first, because the order of the
 * children need not be the order on screen. row finds a mail by its id, which is the name of its
 * node; a mail that no row shows at the moment is not found.
 */
async function openMailbox(mails: readonly MailRecord[]) {
  tellList(mails);
  const { node } = await openView(ViewModule.ALL_MAIL_VIEW);
  deliver(mails);
  await settle();
  const list = node.find('mail_list_bg/ScrollView')!.getComponent(ScrollView)!;
  const rows = () => list.content!.children.toSorted((one, other) => other.y - one.y);
  const row = (place: number) => list.content!.find(String(FIRST + place))!;
  return { node, list, rows, row, letter: node.find('letter')! };
}

const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
const contentOf = (letter: Node) =>
  letter.find('content_layout/view/content/content')!.getComponent(RichText)!;
const answerQuestion = (button: 'confirm' | 'cancel') =>
  tap(question()!.node.find(`spBg/bottomBar/layout/${button}`)!);

test('new mail is announced once a list, and the newest stands first; several new ones ask for one list', () => {
  const heard: string[] = [];
  // The same function and listener are handed to off at the end, which takes these handlers out
  // again before other tests run.
  const listener = { isValid: true };
  const onTips = () => heard.push('tips');
  const onList = () => heard.push('list');
  EventCenter.instance.on(EventEnum.NEW_MAIL_TIPS, onTips, listener);
  EventCenter.instance.on(EventEnum.NEW_MAIL, onList, listener);
  tellList([mail(5), mail(9), mail(7)], MAIL_STATE.MAIL_NEW);
  // The array is kept to show that a later list replaces it: after the empty list it still holds
  // its three entries, while the role has none. The mark for new mail also outlasts the empty
  // list.
  const former = role.mail.allMailList;
  expect(heard).toEqual(['tips', 'list']);
  expect(former.map(({ mail_id }) => mail_id - FIRST)).toEqual([9, 7, 5]);

  tellList([]);
  expect([role.mail.isHasNewMail, role.mail.allMailList.length, former.length]).toEqual([
    true,
    0,
    3,
  ]);
  // Both messages arrive before the clock runs, so the single request shows that they are gathered
  // and answered together.
  server.answer(Protocol.S_2_C_NEW_MAIL, {});
  server.answer(Protocol.S_2_C_GLOBAL_COMPENSATION_MAIL_INFO, {});
  clock.run(1);
  expect(server.sent(Protocol.C_2_S_MAIL_INFO)).toHaveLength(1);
  EventCenter.instance.off(EventEnum.NEW_MAIL_TIPS, onTips, listener);
  EventCenter.instance.off(EventEnum.NEW_MAIL, onList, listener);
});

test('the newest mail lies open and is read once; each tab has its own, also when answers are late', async () => {
  // Sent out of order and with a battle report among them, so the rows can only come out as 4, 3,
  // 2, 1 if the mailbox sorts them.
  const mails = [mail(1), mail(3, { type: MAIL_TYPE_BATTLE }), mail(2), mail(4)];
  const { node, rows, letter } = await openMailbox(mails);
  expect(role.mail.isHasNewMail).toBe(false);
  expect(rows().map(({ name }) => Number(name) - FIRST)).toEqual([4, 3, 2, 1]);
  expect(textOf(letter, 'title_bg/mail_title_value')).toBe('第4封');
  expect(server.sent(Protocol.C_2_S_READL_MAIL)).toEqual([{ mail_id: FIRST + 4 }]);

  tap(node.find('btn_group/btn_3')!);
  expect(server.sent(Protocol.C_2_S_RECV_MAIL).at(-1)).toEqual({ recvMailId: [FIRST + 3] });
  // The texts come again, in full and then twice for the same mail. Neither the mails of another
  // tab nor a second row for mail 3 may appear.
  deliver(mails);
  deliver([mails[1]]);
  deliver([mails[1]]);
  expect(rows().map(({ name }) => Number(name) - FIRST)).toEqual([3]);

  // A tab without mails must not ask for an empty list of texts; it shows the hint instead.
  server.requests.length = 0;
  tap(node.find('btn_group/btn_2')!);
  expect([server.sent(Protocol.C_2_S_RECV_MAIL), rows().length]).toEqual([[], 0]);
  expect(node.find('tips')!.active).toBe(true);
});

// Titles are cut to four signs in a row, so six become 一二三四. The time is in seconds: 3661 is one
// hour, one minute and one second, and 360000 gives 100 hours, which do not wrap round at 24.
// Season 0 is spring and season 3 winter.
test.each<[string, Partial<MailRecord>, string, string]>([
  ['the system', { title: '一二三四五六' }, '[公文] 一二三四', '184 春 01:01:01'],
  ['the other system', { type: MAIL_TYPE_SYSTEM, title: '一' }, '[公文] 一', '184 春 01:01:01'],
  ['nobody known', { type: 9, title: '一二' }, '[ 一二', '184 春 01:01:01'],
  ['long ago', { title: '一', season: 3, send_time: 360_000 }, '[公文] 一', '184 冬 100:00:00'],
])('a row tells of a mail from %s', async (_, more, title, time) => {
  const { row } = await openMailbox([mail(1, { year: 184, season: 0, send_time: 3661, ...more })]);
  expect([textOf(row(1), 'title'), textOf(row(1), 'time')]).toEqual([title, time]);
});

test('among 200 mails a tick belongs to its mail, not to the row that shows another one', async () => {
  const { node, list, row, rows } = await openMailbox(
    Array.from({ length: 200 }, (_, index) => mail(index)),
  );
  // Far fewer rows than mails exist, since rows are used again for other mails while scrolling.
  // Their number has to stay the same afterwards, with no mail shown twice.
  const count = rows().length;
  expect(count).toBeLessThan(12);
  tap(row(198).find('mail_toggle')!);
  const ticked = row(198);
  list.scrollToOffset({ y: 3000 });
  clock.tick();
  expect(rows()).toHaveLength(count);
  expect(new Set(rows().map(({ name }) => name)).size).toBe(count);
  // The node that was tapped now bears another mail, which proves that it was used again and makes
  // the next steps meaningful.
  expect(ticked.name).not.toBe(String(FIRST + 198));
  // The middle row is taken because rows at the edges may lie outside the visible part.
  const inView = rows()[Math.floor(count / 2)];
  tap(inView.find('mail_toggle')!);
  const chosen = Number(inView.name);
  server.requests.length = 0;
  tap(node.find('btn_layout/btn_delall')!);
  await settle();
  answerQuestion('confirm');
  expect(server.sent(Protocol.C_2_S_DEL_MAIL)).toEqual([{ mail_id: chosen }]);
  expect(server.sent(Protocol.C_2_S_MAIL_INFO)).toHaveLength(1);
});

test('deleting ends at a mail whose rewards wait; without a tick all others of the tab go', async () => {
  const { node, row, rows, letter } = await openMailbox([
    mail(1),
    mail(2, { reward: GOODS, type: MAIL_TYPE_PLAYER, senderName: '甲' }),
    mail(3),
  ]);
  // All three are ticked, but only mail 3 is deleted: mail 2 still holds rewards and ends the run,
  // so mail 1 behind it stays too. The player gets a toast, and the list is not asked for again.
  for (const place of [3, 2, 1]) {
    tap(row(place).find('mail_toggle')!);
  }
  tap(node.find('btn_layout/btn_delall')!);
  await settle();
  answerQuestion('confirm');
  expect(server.sent(Protocol.C_2_S_DEL_MAIL)).toEqual([{ mail_id: FIRST + 3 }]);
  expect([server.sent(Protocol.C_2_S_MAIL_INFO), toasts]).toEqual([
    [],
    [getText('dialog.mail.error4')],
  ]);
  server.answer(Protocol.S_2_C_DELMAIL_RES, { res: 0, delMailId: FIRST + 3 });
  await settle();
  // Only active rows count, as the node of a deleted mail may remain as a hidden one.
  expect(rows().filter(({ active }) => active)).toHaveLength(2);
  expect(textOf(node, 'mail_time')).toBe(`${getText('mail.count')}2/60`);

  // A second tap takes the ticks of mails 2 and 1 away, so what follows runs without any tick.
  for (const place of [2, 1]) {
    tap(row(place).find('mail_toggle')!);
  }
  // Empties the recorded requests first, so that each run is judged by its own.
  const clear = async () => {
    server.requests.length = 0;
    tap(node.find('btn_layout/btn_delall')!);
    await settle();
    answerQuestion('confirm');
  };
  await clear();
  // While mail 2 holds rewards, the message that clears everything is not used; mail 1 is deleted
  // by its id instead.
  expect(server.sent(Protocol.C_2_S_DEL_ALLMAIL)).toEqual([]);
  expect(server.sent(Protocol.C_2_S_DEL_MAIL)).toEqual([{ mail_id: FIRST + 1 }]);
  // With the reward of mail 2 drawn, nothing holds the mailbox back, and one message for all types
  // is enough. The count falls to 0 without waiting for an answer, and the open letter loses its
  // sender and reply box.
  server.answer(Protocol.S_2_C_GET_REWARD_REPLY, { mail_id: FIRST + 2, reply: 1 });
  await clear();
  expect(server.sent(Protocol.C_2_S_DEL_ALLMAIL)).toEqual([{ mail_type: MAIL_TYPE.MAIL_TYPE_ALL }]);
  expect(textOf(node, 'mail_time')).toBe(`${getText('mail.count')}0/60`);
  expect(['sender', 'reply_box'].map((name) => letter.find(name)!.active)).toEqual([false, false]);
});

test('mail that arrives while the player is asked about all others is not deleted with them', async () => {
  const mails = [mail(2), mail(1)];
  const { node } = await openMailbox(mails);
  tap(node.find('btn_layout/btn_delall')!);
  await settle();
  // In a full mailbox it takes the place of the oldest one.
  tellList([mail(3), mails[0]]);
  deliver([mail(3), mails[0]]);
  // The question was put for mails 2 and 1. Mail 1 has left the list meanwhile and mail 3 was
  // never part of the question, so only mail 2 is deleted. The message for the whole mailbox would
  // have taken mail 3 along.
  answerQuestion('confirm');
  expect(server.sent(Protocol.C_2_S_DEL_ALLMAIL)).toEqual([]);
  expect(server.sent(Protocol.C_2_S_DEL_MAIL)).toEqual([{ mail_id: mails[0].id }]);
});

test('rewards leave the mail that they were drawn from, and stay where they have no room', async () => {
  const { node, row, letter } = await openMailbox([
    mail(1, { reward: '1,0,70' }),
    mail(2, { reward: GOODS }),
  ]);
  tap(letter.find('reward_box/get_box/btn_get_reward')!);
  // Another mail is opened before the answer comes, so the answer has to find its mail by id and
  // not by what lies open.
  tap(row(1));
  const mail_id = FIRST + 2;
  server.answer(Protocol.S_2_C_GET_REWARD_REPLY, { mail_id, reply: MailDrawResult.NO_ROOM });
  server.answer(Protocol.S_2_C_GET_REWARD_REPLY, { mail_id, reply: MailDrawResult.REFUSED });
  expect(toasts).toEqual([getText('dialog.mail.error5'), getText('mail.reward.refused')]);
  expect(row(2).find('reward')!.active).toBe(true);

  server.answer(Protocol.S_2_C_GET_REWARD_REPLY, { mail_id, reply: MailDrawResult.GRANTED });
  // One toast for each of the two goods in mail 2. The reward box stays, because the open letter
  // is mail 1, whose own reward still waits.
  expect(toasts.slice(2)).toHaveLength(2);
  expect([1, 2].map((place) => row(place).find('reward')!.active)).toEqual([true, false]);
  expect(letter.find('reward_box/get_box')!.active).toBe(true);

  tap(node.find('btn_layout/btn_one_key_get')!);
  // Emptied after the tap, so only what the answer sets off is counted: a read message for each of
  // the two mails, and one request for the list.
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_MAIL_DRAW_ALL_REWARD, {
    err_code: 0,
    draw_mail_ids: [FIRST + 1, FIRST + 2],
    mail_rewards: [{ cost_type: 1, item_id: 0, num: 70 }],
  });
  expect(server.sent(Protocol.C_2_S_READL_MAIL)).toHaveLength(2);
  expect(server.sent(Protocol.C_2_S_MAIL_INFO)).toHaveLength(1);
  expect(toasts.at(-1)).toMatch(/\*70$/);
});

test('what players write is only text', async () => {
  // Mixes tags that could act, a click handler and a link, with a colour. The first two must come
  // out letter by letter, while the colour tags vanish from the text because they are obeyed.
  const content = "<on click='destroy'>x</on><a href='event:5,我'>奖</a><color=#ff0000>红</c>";
  const player = { type: MAIL_TYPE_PLAYER, senderName: '<b>甲', title: '<img src=10>', content };
  const { letter } = await openMailbox([mail(1, player)]);
  const { segments } = contentOf(letter);
  expect(segments.map(({ text }) => text).join('')).toBe(
    "<on click='destroy'>x</on><a href='event:5,我'>奖</a>红",
  );
  expect(segments.some(({ click }) => click)).toBe(false);
  // Since a player's mail yields no links, a tap on its text has nothing to list.
  tap(contentOf(letter).node);
  expect(letter.parent!.find('report_menu')!.active).toBe(false);
});

test('what the server writes keeps its lines', async () => {
  // Both spellings of the break have to become line ends, not visible text.
  const { letter } = await openMailbox([mail(1, { content: '主公<br/>请查收<br>谢' })]);
  const { segments } = contentOf(letter);
  expect(segments.map(({ text }) => text).join('')).toBe('主公\n请查收\n谢');
});

test('new mail leaves the open letter at the line that is being read', async () => {
  // Sixty lines make the letter long enough to be scrolled by 300. The same record is delivered
  // again along with the new one, and showing it afresh must not send the reader back to the top.
  const long = mail(1, { content: '报<br/>'.repeat(60) });
  const { letter } = await openMailbox([long]);
  const page = letter.find('content_layout')!.getComponent(ScrollView)!;
  page.scrollToOffset({ y: 300 });
  tellList([mail(2), long]);
  deliver([mail(2), long]);
  clock.tick();
  expect(page.offset.y).toBe(300);
});

/**
 * An array in a template is joined by commas, so type 1 with one name gives event:1,马超.
 */
const link = (type: number, ...args: string[]) => `<a href='event:${[type, ...args]}'>…</a>`;

/**
 * Uses a battle report, because links in a player's mail are not read. Entries are chosen by
 * index, the first one by default.
 */
async function openMenu(...links: string[]) {
  const content = `战报${links.join('')}`;
  const { node, letter } = await openMailbox([mail(1, { type: MAIL_TYPE_BATTLE, content })]);
  tap(contentOf(letter).node);
  const menu = node.find('report_menu')!;
  return { menu, choose: (index = 0) => tap(menu.find(String(index))!) };
}

// Type 99 is unknown, so it gets no entry. Choosing an entry does not close the menu: it is still
// there after 2.8 seconds and gone after 3.2.
test('a tap on a mail lists its links for three seconds', async () => {
  const { menu, choose } = await openMenu(link(1, '马超'), link(99, 'x'));
  expect(menu.children.map(({ name }) => [name, textOf(menu, `${name}/label`)])).toEqual([
    ['0', '[马超]'],
  ]);
  choose();
  expect(server.sent(Protocol.C_2_S_FOLLOWER_INFO)).toEqual([{ player_name: '马超' }]);
  clock.run(2.8, 0.1);
  expect(menu.active).toBe(true);
  clock.run(0.4, 0.1);
  expect(menu.active).toBe(false);
});

// Without an address the replay is asked for with an empty one. For a stranger showBattle is not
// called at all, so its first call is undefined.
test.each([
  ['of the own server', [], ['240b0203040560', '']],
  ['of a known one', ['10.0.0.7:5280'], ['240b0203040560', '10.0.0.7:5280']],
  ['of a stranger', ['evil.example'], undefined],
])('a replay %s is fetched only if the server is known', async (_, address, fetched) => {
  const peers = vi.spyOn(PeerList.get(), 'getPeerByReportAddress');
  peers.mockImplementation((reportAddr) =>
    reportAddr === '10.0.0.7:5280' ? { serverId: '7', name: '', reportAddr } : null,
  );
  // The reset drops calls recorded by earlier rows, since the role is shared; the mocked return
  // keeps a real battle from starting.
  const play = vi.spyOn(role.battle, 'showBattle').mockReset().mockReturnValue();
  const { choose } = await openMenu(link(2, '240b0203040560', ...address));
  choose();
  expect(play.mock.calls[0]).toEqual(fetched);
});

// Columns are the state of the role, the answer to the question, and how many attacks and
// purchases are sent. Lack of soldiers is asked about from level 16 on; at 15 the attack goes out
// at once. With null the question is left unanswered, so nothing is sent.
test.each<[string, object, 'confirm' | 'cancel' | null, number, number]>([
  ['at level 15 without soldiers', { level: 15, soldiers: 0, orders: 5 }, null, 1, 0],
  ['at level 16 without soldiers', { level: 16, soldiers: 0, orders: 5 }, null, 0, 0],
  ['once he has agreed to that', { level: 16, soldiers: 0, orders: 5 }, 'confirm', 1, 0],
  ['without an order that he buys', { level: 16, soldiers: 0, orders: 0 }, 'confirm', 0, 1],
])('the player attacks from a mail %s', async (_, state, answer, attacks, purchases) => {
  const { level, soldiers, orders } = state as Record<string, number>;
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  vi.spyOn(role, 'isCanBuyOrder').mockReturnValue(true);
  role.charInfo!.soldier_num = soldiers;
  Object.assign(role, { gold: 999, militaryOrder: orders });
  const { choose } = await openMenu(link(5, '马超'));
  // Two taps in a row must still lead to no more than one attack.
  choose();
  choose();
  await settle();
  if (answer) {
    answerQuestion(answer);
    await settle();
  }
  // Agreeing to fight without soldiers leads on to a second question, the one about buying an
  // order. The attack waits for the server's answer to the purchase, not just for the player's
  // consent.
  if (purchases) {
    expect(question()?.contentStr).toContain('黄金费用：免费');
    expect(server.sent(Protocol.C_2_S_BUY_MILITARY_ORDERS)).toEqual([]);
    // A quick second tap would not count: he has to read what it costs.
    answerQuestion('confirm');
    expect(server.sent(Protocol.C_2_S_BUY_MILITARY_ORDERS)).toEqual([]);
    clock.tick(0.4);
    answerQuestion('confirm');
    expect(server.sent(Protocol.C_2_S_REQUEST_BATLE_PVP)).toEqual([]);
    server.answer(Protocol.S_2_C_BUY_MILITYORDER_RES, { result: 0 });
    expect(server.sent(Protocol.C_2_S_REQUEST_BATLE_PVP)).toHaveLength(1);
  }
  // A purchase is followed by its attack, so the last row expects 0 + 1 attacks.
  expect(server.sent(Protocol.C_2_S_REQUEST_BATLE_PVP)).toHaveLength(attacks + purchases);
  expect(server.sent(Protocol.C_2_S_BUY_MILITARY_ORDERS)).toHaveLength(purchases);
});

test('an attack in the new world is played, or the player hears that there is peace', async () => {
  const play = vi.spyOn(role.battle, 'showBattle').mockReset().mockReturnValue();
  // One more than 2 to the power of 53 is the first whole number that a plain number cannot hold;
  // it would be rounded down. The expected id therefore goes through numberFor.
  const attacker = 2n ** 53n + 1n;
  const { choose } = await openMenu(link(6, 's7', String(attacker)));
  choose();
  expect(server.sent(Protocol.C_2_S_NEWWORLD_ATTACK_PLAYER)).toEqual([
    { acc_id: numberFor(attacker), server_id: 's7' },
  ]);
  // The three answers together may give one toast and one battle; error 0 is the one that brings
  // the replay.
  for (const error of [4, 3, 0]) {
    const answer = { error, report_id: '240b0203040560', add_ress: 'host:1' };
    server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY, answer);
  }
  expect(toasts).toEqual([getText('battle.failed.text6')]);
  expect(play.mock.calls).toEqual([['240b0203040560', 'host:1']]);
});

// The long row has 13, 20 and 201 signs, of which 12, 15 and 200 are sent. A name of blanks sends
// nothing, warns, and leaves the sheet open.
test.each<[string, [name: string, title: string, content: string], object | null]>([
  ['with blanks', [' Bob  ', ' 你好 ', ''], { recver_name: 'Bob', title: '你好', content: '' }],
  [
    'that is too long',
    ['一二三四五六七八九十甲乙丙', '题'.repeat(20), '文'.repeat(201)],
    { recver_name: '一二三四五六七八九十甲乙', title: '题'.repeat(15), content: '文'.repeat(200) },
  ],
  ['to nobody', ['  ', '你好', '在么'], null],
])('a letter %s', async (_, [name, title, content], request) => {
  const { node } = await openView(ViewModule.MAIL_REPLY_PANEL, '', '');
  const fields = node.getComponentsInChildren(EditBox);
  [name, title, content].forEach((text, index) => {
    // Changed before the text is set, so that the field's former limit does not shorten it and the
    // cut made on sending is what gets tested.
    fields[index].maxLength = 0;
    fields[index].text = text;
  });
  tap(node.find('sheet/btn_send')!);
  expect(server.sent(Protocol.C_2_S_SEND_MAIL)).toEqual(request ? [request] : []);
  expect(toasts).toEqual([getText(request ? 'dialog.mail.text7' : 'dialog.mail.error1')]);
  expect(UIManager.instance.getView(ViewModule.MAIL_REPLY_PANEL) === null).toBe(request !== null);
});

test('a letter stays on the desk while the link is lost', async () => {
  const { node } = await openView(ViewModule.MAIL_REPLY_PANEL, '马超', '');
  // Only the first look at the link finds it lost. The second tap sends the name without its being
  // typed again, so the failed try has not emptied the field.
  vi.spyOn(Connection.get(), 'connected', 'get').mockReturnValueOnce(false);
  const send = node.find('sheet/btn_send')!;
  tap(send);
  expect([server.sent(Protocol.C_2_S_SEND_MAIL), toasts]).toEqual([[], [getText('mail.unsent')]]);
  tap(send);
  expect(server.sent(Protocol.C_2_S_SEND_MAIL)).toMatchObject([{ recver_name: '马超' }]);
});

test('whoever opens the mailbox to write finds the name on the sheet', async () => {
  tellList([]);
  await openView(ViewModule.ALL_MAIL_VIEW, MAIL_TYPE_PLAYER, { name: '马超', title: '西凉' });
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.MAIL_REPLY_PANEL)!;
  const [name, title] = node.getComponentsInChildren(EditBox);
  expect([name.text, title.text]).toEqual(['马超', `${getText('dialog.mail.text8')}西凉`]);
  // He may have come to somebody else from there, by a link in the chat.
  writeLetter('关羽');
  await settle();
  // The same two fields are read again, so the open sheet was filled anew, and the empty title has
  // cleared the old one.
  expect([name.text, title.text]).toEqual(['关羽', '']);
});
