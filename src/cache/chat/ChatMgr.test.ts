/*
 * Drives `ChatMgr` from both of its entrances: lines that the stage's server sends and lines that
 * the client appends. The tests read back the stored lines, so parsing, markup and storing are
 * checked together. The stage, the player's name and the forbidden words are set up once and
 * shared, while the model is new for each test. Small helpers here spell out the expected markup
 * without calling the chat's own functions, so a change of colours or tags there has to be
 * repeated here.
 */
import { say } from '@test/say';
import { openTestStage } from '@test/testStage';
import { beforeEach, expect, it, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { ChatItemType, ChatMsgType, ChatShowType, PrivateMsgType } from '@/core/enum/ChatEnum';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { ChatMgr } from './ChatMgr';

const { CHAT_ALL, CHAT_COUNTRY, CHAT_PRIVATE, CHAT_SYSTEM } = ChatMsgType;
const { SYSTEM, MY_SELF, OTHER } = ChatItemType;
const { TEXT, PERSONAL_REPORT, MATCH_REPORT, NEW_CORPS_REPORT, SKILL_REPORT } = ChatShowType;
const ME = '百战老将';
const PATH = '/BattleReport/270101090807123';

let chat: ChatMgr;

const stage = await openTestStage();
stage.role.accName = ME;
StaticData.instance.sensitiveMap = StaticData.instance.makeSensitiveMap(['外挂']);
beforeEach(() => {
  chat = new ChatMgr();
});

const link = (label: string) =>
  ` <on click="_chatItemClick"><color=#01f003><underline>${label}</underline></color></on>`;
const green = (name: string) => `<color=#20EF4C>${name}</color>`;
/**
 * Leaves out the anchor that follows the link, since the test of reports strips it before
 * comparing.
 */
const fight = (first: string, second: string) =>
  `[${green(first)}<color=#FFFFFF>对战</color>${green(second)}]${link('查看战报')}`;
const broken = '<color=#ff0000>战报有误</color>';
/**
 * The kind of team, 18, stands directly behind the marker without a comma; the other fields follow
 * it.
 */
const invitation = 'multibattle.label.attackLink18,3,12,77,5';

// In the first row the text splits at "&" with two digits into a, 10, b&5, 12 and 3&. The odd
// pieces become pictures, and the others lose their stray "&", which leaves b5 and 3.
it.each([
  ['faces', 'a&10b&5&123&', 'a<img src="10"/>b5<img src="12"/>3'],
  ['an apostrophe', "it's", 'its'],
  [
    'foreign markup',
    '<on click="x">&<img src=1/>',
    '&lt;on click=&quot;x&quot;&gt;&lt;img src=1/&gt;',
  ],
  ['breaks and towers of accents', 'a\n\n\nb\u0301\u0301\u0301\u0301', 'a b\u0301\u0301'],
  ['a forbidden word', '收外挂', '收**'],
  [
    'an invitation',
    `吕布(<font color='#FFFFCC'>虎符 </font>)${invitation}`,
    `吕布(<color=#FFFFCC>虎符 </color>)${link('加入队伍')}`,
  ],
])('shows %s in what a player says', (_, text, markup) => {
  say(stage.server, text, { playerName: '甲' });
  expect(chat.chatMessageList[0]).toMatchObject({ s_content: text, show_content: markup });
});

// Only the last anchor becomes tappable, so 玉 stays as it is. The invitation remains plain text,
// because its marker is looked for only in what players say.
it('lets names and things be tapped in what the server tells', () => {
  const text =
    "<font color='#20EF4C'>甲</font>得到<br/><a href='event:28,1,0'>玉</a>和<a href='event:28,2,0'>珠</a>";
  say(stage.server, text + invitation);
  const [line] = chat.chatMessageList;
  expect(line.playerName).toBe('甲');
  expect(line.show_content).toBe(
    `<on click="_playerClick">${green('甲')}</on>得到<br/><a href=event:28,1,0>玉</a>和` +
      `<a href=event:28,2,0><on click="_chatItemClick"><underline>珠</underline></on></a>${invitation}`,
  );
});

it.each([
  ['who attacked', PERSONAL_REPORT, '甲', '甲,乙', fight('甲', '乙')],
  ['who was attacked', MATCH_REPORT, '乙', '甲,乙', fight('甲', '乙')],
  ['others, by somebody with a comma', PERSONAL_REPORT, '丙,一', '甲,乙', fight('甲', '乙')],
  ['nobody named', PERSONAL_REPORT, '甲', '', broken],
  ['a corps, which needs no names', NEW_CORPS_REPORT, '甲', '', fight('甲', '')],
])('shows the report of %s', (_, type, playerName, names, markup) => {
  // Without names the text is the path alone, and the missing fields are filled up as empty ones.
  // A comma in the sharer's name is widened before the fields are joined, or it would shift the
  // path and both names.
  say(stage.server, [PATH, names].filter(Boolean).join(','), { playerName }, type);
  const [line] = chat.chatMessageList;
  expect(line.show_content.replace(/<a href=[^>]*>/, '')).toBe(markup);
});

it('shows fights at the top of the arena with the place fought for', () => {
  // With the sharer in front this makes six fields, the number at which the place is shown. The
  // next line has only four and lacks the second name, hence the error.
  say(stage.server, `${PATH},2,甲,乙,1`, { playerName: '丙' }, SKILL_REPORT);
  say(stage.server, `${PATH},2,甲`, { playerName: '丙' }, SKILL_REPORT);
  expect(chat.chatMessageList.map((line) => line.show_content)).toEqual([
    `[${green('甲')}<color=#FFFFFF>对战</color>${green('乙')}],<color=#FFFFFF>争夺魁首</color>` +
      `${link('观看巅峰之战')}<a href='event:27,${PATH},2'>`,
    broken,
  ]);
});

it('reads nothing of a line to somebody who is not there, and drops one that is cut off', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const pp = new DataBuffer();
  pp.writeShort(TEXT);
  pp.writeShort(99);
  // The buffer must still be at 0 after this answer, as the next one reads the same head and finds
  // 99 bytes announced but none left.
  stage.server.answer(Protocol.S_2_C_CHAT_MSG, { feedbackInfo: 2, playerName: '' }, pp);
  expect([chat.chatMessageList[0].show_content, pp.readPos]).toEqual(['对方不在线，或查无此人', 0]);
  stage.server.answer(Protocol.S_2_C_CHAT_MSG, { feedbackInfo: 0, playerName: '' }, pp);
  expect([chat.chatMessageList.length, log.mock.calls.length]).toEqual([1, 1]);
});

it.each([
  ['of the game', { playerNameLen: 0, playerName: '' }, SYSTEM],
  ['of his own', { playerName: ME }, MY_SELF],
  ['of his own, by way of other servers', { playerName: ME, server_id: '1' }, MY_SELF],
  ['of a namesake on another server', { playerName: ME, server_id: '9' }, OTHER],
  ['of somebody else', { playerName: '甲' }, OTHER],
  [
    'of his own to somebody',
    { playerName: '甲', msg_type: CHAT_PRIVATE, playerType: PrivateMsgType.YOU_SAY },
    MY_SELF,
  ],
])('tells a line %s', (_, header, type) => {
  vi.spyOn(PeerList.get(), 'serverId', 'get').mockReturnValue('1');
  say(stage.server, '好', header);
  expect(chat.getItemType(chat.chatMessageList[0])).toBe(type);
});

it('gives the lines of a channel but for what the player hides', () => {
  say(stage.server, '一', { playerName: '甲' });
  say(stage.server, '二', { playerName: '甲', msg_type: CHAT_COUNTRY });
  say(stage.server, invitation, { playerName: '甲' });
  const texts = (channel?: ChatMsgType) =>
    chat.getMsgByChannel(channel).map((line) => line.s_content);
  expect([texts(), texts(CHAT_COUNTRY)]).toEqual([['一', '二', invitation], ['二']]);
  // 21 is the group of the invitation, which hides it although its channel stays visible.
  chat.disabledChatTypes.push(21, CHAT_COUNTRY);
  expect([texts(), texts(CHAT_COUNTRY)]).toEqual([['一'], []]);
});

it('takes lines of the client, with what they lack', () => {
  const heard = vi.spyOn(EventCenter.instance, 'emit');
  const line = { s_content: '<color=#ffffff>好</c>' };
  chat.appendMsg({ s_content: '' });
  chat.appendMsg(line);
  // The record passed in is completed and stored itself, not a copy.
  expect(chat.chatMessageList[0]).toBe(line);
  expect(line).toMatchObject({ msg_type: CHAT_SYSTEM, show_content: line.s_content, officer: 0 });
  expect(heard).not.toHaveBeenCalled();
});

it('keeps the last lines of each channel', () => {
  chat.appendMsg({ s_content: '旧' });
  // Sends 501 lines, so 0 drops out. The older 旧 belongs to another channel and survives: 500 and
  // 1 make 501.
  for (let count = 0; count <= 500; count++) {
    chat.appendMsg({ s_content: `${count}`, msg_type: CHAT_ALL });
  }
  const [first, second] = chat.chatMessageList;
  expect([first.s_content, second.s_content, chat.chatMessageList.length]).toEqual([
    '旧',
    '1',
    501,
  ]);
});
