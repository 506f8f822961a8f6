/*
 * Plays the knight tower through from the lobby to the outcome of a fight, on one test stage that
 * all tests share. A test feeds server messages in through server.answer, touches nodes with tap
 * or drag, lets time pass with clock.run and then compares sent requests, toasts, texts and active
 * nodes. The helpers choose, listTeams, listMembers, move and strike build the messages, while
 * gather and fight bring the stage to a led team or a running fight. As role and server outlive a
 * single test, the hooks reset the level, the remembered boss and the fight.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, settle } from '@test/testStage';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { VexaConfig } from '@/config/VexaConfig';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  KnightTowerAttackResultEnum,
  KnightTowerTeamEnum,
  type KnightTowerTeamCountryLimitEnum as Limit,
} from '@/core/enum/KnightTowerEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { followLink } from '@/modules/chat/followLink';
import { Protocol } from '@/network/protocol/Protocol';
import {
  KnightMoveInfo,
  NpcMutiBattlePlayerInfo,
  NpcMutiBattleTeamInfo,
} from '@/network/protocol/ProtocolKnightTower';
import { KnightTowerFightView } from './KnightTowerFightView';
import { KnightTowerLevelItem } from './KnightTowerLevelItem';

const ME = '关云长';
const { NONE, TEAM_LEADER, TEAM_MEMBER } = KnightTowerTeamEnum;
const { KNIGHT_TOWER_VIEW, KNIGHT_FIGHT_VIEW, MESSAGE_BOX_VIEW } = ViewModule;

const { role, server, toasts } = await openTestStage();
let level = 250;

// Makes the player ME on server s1 for the whole run. The helpers below put teams, members and
// riders on s1 too, so a test that needs a stranger of the same name has to pass another server.
beforeAll(() => {
  PeerList.get();
  server.answer(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id: 's1', name: '', peer_name: '' });
  role.accName = ME;
  // The getter reads the variable at each access, so a test changes the player's level by a plain
  // assignment to level.
  vi.spyOn(role, 'level', 'get').mockImplementation(() => level);
});
beforeEach(() => {
  level = 250;
});
// The remembered boss and the fight live outside the stage's windows and would leak into the next
// test. A result ends the fight; the last test checks that one clears isBattle and teamNumInfo.
afterEach(() => {
  VexaConfig.KNIGHT_SELECT_BOSS_ID = -1;
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_RESULT, { state: 3, reward_ary: [] });
});

const tower = () => role.knightTower;
/**
 * Gives undefined for a window that is not open, which the tests use to prove that something
 * stayed closed.
 */
const view = (id: ViewModule) => UIManager.instance.getView(id)?.node;
const textAt = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;

/**
 * The server's answer about the chosen boss. With is_re_connect at 0 it brings up the tower's
 * window, with 1 the fight that is already running.
 */
const choose = (ident: number, chaos_level: number, is_re_connect = 0) =>
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM, {
    ...{ ident, chaos_level, is_re_connect, count: 0, num: 3 },
  });

/**
 * A team of three on the player's server by default. The values of more are spread last and
 * therefore win over these defaults.
 */
const team = (create_id: number, name: string, more: Partial<NpcMutiBattleTeamInfo> = {}) =>
  Object.assign(new NpcMutiBattleTeamInfo(), {
    ...{ create_id, name, server_id: 's1', limit_level: 205, player_count: 3 },
    ...more,
  });
/**
 * Without arguments it sends an empty list, which differs from no list at all: only after an empty
 * one does the window say that there is no team.
 */
const listTeams = (...battle_team_info_ary: NpcMutiBattleTeamInfo[]) =>
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, { battle_team_info_ary });

const listMembers = (create_id: number, ...names: string[]) =>
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_INFO, {
    server_id: 's1',
    create_id,
    player_data_ary: names.map((name) =>
      Object.assign(new NpcMutiBattlePlayerInfo(), { name, player_level: 200, server_id: 's1' }),
    ),
  });

/** Opens the tower with the player as leader of team 7. */
async function gather(...others: string[]): Promise<Node> {
  choose(2, 205);
  await settle();
  tap(view(KNIGHT_TOWER_VIEW)!.find('master_show/teams')!);
  listTeams(team(7, ME));
  listMembers(7, ME, ...others);
  await settle();
  clock.run(0.5);
  return view(KNIGHT_TOWER_VIEW)!.find('team_view')!;
}

/** Starts the fight of three players against the dragon with 50 million soldiers. */
async function fight(): Promise<Node> {
  choose(2, 205, 1);
  await settle();
  // Channel 0 lets the knights rest. TowerFight keeps them in the order of their first message, so
  // ME becomes attacker_0, the node in which later tests look for him.
  move([ME, 0], ['张翼德', 0], ['赵子龙', 0]);
  clock.run(0.4);
  // From here on a test counts only the requests that it causes itself.
  server.requests.length = 0;
  return view(KNIGHT_FIGHT_VIEW)!;
}
/**
 * Tells where knights ride: channel is the bridge counted from 1, and 0 means resting. A ride
 * takes 7 seconds unless given; for a resting knight takeMoves sets the time to 0 anyway.
 */
function move(...rides: [name: string, channel: number, time?: number][]): void {
  const knight_move_info_ary = rides.map(([name, channel, time = 7]) =>
    Object.assign(new KnightMoveInfo(), { name, channel, time, server_id: 's1' }),
  );
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, { knight_move_info_ary });
}
/**
 * The number is all that the boss has lost so far, not the loss by this strike. After 20,000,000 a
 * message with 50,000,000 credits its sender with 30,000,000. The report lies on s2, apart from
 * the striker's s1, so that a test can tell the two servers apart.
 */
const strike = (name: string, boss_soldier_num: number, server_id = 's1') =>
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK, {
    ...{ name, server_id, main_server_id: 's2', report_id: '240b02030405600' },
    boss_soldier_num,
  });

// Way to the tower

test.each([
  { at: 250, asks: 2 },
  { at: 150, asks: 1 },
  { at: 250, last: 1, asks: 1 },
  { at: 99, asks: undefined },
])('at level $at the tower asks for boss $asks', ({ at, last = -1, asks }) => {
  level = at;
  // A last of -1 means that no boss is remembered, and the level decides: 250 gives boss 2, 150
  // gives boss 1. A remembered boss 1 wins even at level 250.
  VexaConfig.KNIGHT_SELECT_BOSS_ID = last;
  tower().enterKnightTower();
  // With asks undefined nothing may be sent at all, and the toast takes the place of the request.
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM)).toEqual(asks ? [{ ident: asks }] : []);
  expect(toasts).toEqual(asks ? [] : ['主公等级达到100级方可参加']);
});

test('a new day brings new rewards', async () => {
  choose(2, 205);
  await settle();
  // Drops what opening the tower has sent, so that the request below can come only from the event.
  server.requests.length = 0;
  EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM)).toEqual([{ ident: 2 }]);
});

test('whoever leaves the tower before another boss has come stays away', async () => {
  choose(2, 205);
  await settle();
  tower().chooseBoss(1);
  // The player goes while the answer for boss 1 is still outstanding. When it comes it must not
  // open the window again.
  UIManager.instance.hideAll();
  choose(1, 150);
  await settle();
  expect(view(KNIGHT_TOWER_VIEW)).toBeUndefined();
});

test('an invitation of the chat leads into its team, also past a boss who was chosen before', async () => {
  await gather();
  // The player has to be free first, because whoever belongs to a team stays with its boss, as the
  // next test shows.
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, { create_id: 7 });
  const heard = vi.fn();
  EventCenter.instance.on(EventEnum.KNIGHT_TOWER_TEAM_INFO, heard, 'test');
  // The end of the link names boss 1, server s1 and team 77; the same three values come back in
  // the join request.
  followLink({ s_content: '来战multibattle.label.attackLink19,1,s1,77' } as never);
  choose(1, 150);
  expect(tower().teamInfoMap.size).toBe(0);
  listTeams(team(77, '马孟起'));
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_JOIN)).toEqual([
    { ident: 1, create_id: 77, server_id: 's1' },
  ]);
  // The list that was fetched for the invitation serves the join alone and is not announced to the
  // windows.
  expect(heard).not.toHaveBeenCalled();
  EventCenter.instance.off(EventEnum.KNIGHT_TOWER_TEAM_INFO, heard, 'test');
});

test('whoever waits with a team stays with its boss; after a lost link he has one only if he is told so', async () => {
  choose(1, 150);
  listMembers(8, '马孟起', ME);
  await settle();
  UIManager.instance.hideAll();
  // The link calls to boss 2, but the player is a member of team 8 against boss 1, so the only
  // request is for boss 1.
  followLink({ s_content: '来战multibattle.label.attackLink19,2,s1,77' } as never);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM)).toEqual([{ ident: 1 }]);
  // After a new login the membership counts as unknown until the server lists it again, hence NONE
  // and the team id -1.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect([tower().teamState, tower().selfTeamId]).toEqual([NONE, -1]);
  // The invitation has no effect later either.
  server.requests.length = 0;
  choose(1, 150);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO)).toEqual([]);
});

// Teams

test('whoever leads a team is known by name and server', () => {
  // Team 5 is led by someone called ME on s2, so the name alone must not make the player its
  // leader. Only team 6, from s1, does so.
  listTeams(team(5, ME, { server_id: 's2' }));
  expect(tower().teamState).toBe(NONE);
  listMembers(5, '马孟起', ME);
  expect(tower().teamState).toBe(TEAM_MEMBER);
  listTeams(team(6, ME));
  listMembers(6, ME);
  expect([tower().teamState, tower().selfTeamId]).toEqual([TEAM_LEADER, 6]);
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, { create_id: 6 });
  expect([tower().teamState, tower().selfTeamId]).toEqual([NONE, -1]);
});

test('the buttons are those of a player without a team, of a leader and of a member', async () => {
  choose(2, 205);
  await settle();
  const window = view(KNIGHT_TOWER_VIEW)!;
  tap(window.find('master_show/teams')!);
  // Gives four flags in the order leave, create, fight and the note that no team exists. A leader
  // has only the fight button of these, a member only the one to leave.
  const seen = async () => {
    await settle();
    const nodes = [
      'sign_out_btn',
      'btn_group/create_btn',
      'btn_group/fire_btn',
      'team/team_list/no_team',
    ];
    return nodes.map((path) => window.find(`team_view/${path}`)!.active);
  };
  expect(await seen()).toEqual([true, true, false, false]);
  listTeams();
  expect(await seen()).toEqual([true, true, false, true]);
  listTeams(team(7, ME));
  listMembers(7, ME);
  expect(await seen()).toEqual([false, false, true, false]);
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, { name: '别人', server_id: 's1' });
  // Makes the leader of team 7 a member of team 8 without a dismissal in between; the buttons must
  // follow the newest membership.
  listMembers(8, '马孟起', ME);
  expect(await seen()).toEqual([true, false, false, false]);
});

test('a team that leaves under the finger does not make the player join the next one', async () => {
  choose(2, 205);
  await settle();
  const window = view(KNIGHT_TOWER_VIEW)!;
  tap(window.find('master_show/teams')!);
  listTeams(team(7, '马孟起'), team(8, '张翼德'), team(9, '赵子龙'));
  await settle();
  // Row 1 of the list belongs to team 8, as the tap at the end proves.
  const join = window.find('team_view/team/team_list/list/view/content')!.children[1].find('join')!;
  const letGo = drag(middleOf(join));
  // While the finger is down team 7 goes and the rows move up, which brings team 9 to the place of
  // the finger. Letting go there must join neither team; a fresh tap on the same button joins team
  // 8.
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, { create_id: 7 });
  await settle();
  letGo();
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_JOIN)).toEqual([]);
  tap(join);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_JOIN)).toMatchObject([{ create_id: 8 }]);
});

test('who has left a team sees before the boss the difficulty that he has taken over from it', async () => {
  choose(2, 205);
  await settle();
  const window = view(KNIGHT_TOWER_VIEW)!;
  tap(window.find('master_show/teams')!);
  // This team fights at 240 while the player had chosen 205, so the plaque can show 240 only if
  // the membership has changed his own choice.
  listTeams(team(8, '马孟起', { limit_level: 240 }));
  listMembers(8, '马孟起', ME);
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE, { name: ME, server_id: 's1' });
  await settle();
  tap(window.find('team_view/sign_out_btn')!);
  expect(textAt(window, 'master_show/plaque/level')).toBe('240级');
});

test('a team is made for whom the player allows; a corps needs one', async () => {
  choose(2, 205);
  await settle();
  const window = view(KNIGHT_TOWER_VIEW)!;
  tap(window.find('master_show/teams')!);
  await settle();
  const limits = window.find('team_view/team/team_info/team_limit')!;
  const create = () => tap(window.find('team_view/btn_group/create_btn')!);
  tap(limits.find('server_limit_item/d379')!);
  tap(limits.find('country_limit_item/d379')!);
  // The second tap on this limit arrives at the corps. As the player has none, create only warns
  // and no team comes about; a third tap moves on to a limit that he can use.
  tap(limits.find('country_limit_item/d379')!);
  create();
  expect(toasts).toEqual(['您尚未加入军团']);
  expect(tower().teamState).toBe(NONE);
  tap(limits.find('country_limit_item/d379')!);
  create();
  // In this request limit_level says who may join, and chaos_level carries the difficulty. In the
  // team lists limit_level is the difficulty instead, such as 205.
  const limit_level: Limit = 1;
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE)).toEqual([
    { ident: 2, limit_level, server_limit: 1, chaos_level: 205 },
  ]);
  // Making a team remembers its boss, and enterKnightTower asks for that one next time.
  expect(VexaConfig.KNIGHT_SELECT_BOSS_ID).toBe(2);
  // The server does not know the team yet.
  expect(tower().teamState).toBe(TEAM_LEADER);
  // A list without the player's own team must not take the lead from him: the button that
  // dissolves the team is still there and works.
  listTeams(team(9, '马孟起'));
  await settle();
  tap(window.find('team_view/btn_group/dissolution_btn')!);
  expect(tower().teamState).toBe(NONE);
});

test('a player whose team the server does not make can try again', async () => {
  choose(2, 205);
  await settle();
  const window = view(KNIGHT_TOWER_VIEW)!;
  tap(window.find('master_show/teams')!);
  listTeams(team(9, '马孟起'));
  await settle();
  const create = window.find('team_view/btn_group/create_btn')!;
  tap(create);
  // The list again lacks the player's team. The button stays hidden at first, since the answer may
  // still be on its way, and is back once six seconds have passed.
  listTeams(team(9, '马孟起'));
  await settle();
  expect(create.active).toBe(false);
  clock.run(6, 0.5);
  expect(create.active).toBe(true);
});

test('whoever was chosen stays chosen when others leave, and nobody sends himself away', async () => {
  const panel = await gather('张翼德', '赵子龙', '马孟起');
  const member = (index: number) =>
    panel.find('team/team_info/team_member/view/content')!.children[index];
  const kick = () => tap(panel.find('btn_group/kick_btn')!);
  kick();
  expect(toasts).toEqual(['请先选择一名队员']);
  // Row 0 is the player himself, who is leader here, so the button sends nothing.
  tap(member(0));
  kick();
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_KICK)).toEqual([]);
  // Row 2 is 赵子龙. After 张翼德 has left he stands in row 1 and 马孟起 in row 2, so a choice kept by row
  // number would send away the wrong knight.
  tap(member(2));
  listMembers(7, ME, '赵子龙', '马孟起');
  await settle();
  kick();
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_KICK)).toEqual([
    { player_name: '赵子龙', server_id: 's1' },
  ]);
});

test.each([
  { crops_id: 5, country_limit: 1, channel: ChatMsgType.CHAT_CROPS },
  { crops_id: 0, country_limit: 1, channel: ChatMsgType.CHAT_COUNTRY },
  { crops_id: 0, country_limit: 0, channel: ChatMsgType.CHAT_ALL },
])('corps $crops_id and country $country_limit are invited in channel $channel', async (limits) => {
  const { channel, ...limit } = limits;
  const panel = await gather();
  // A corps limit goes before a country limit: the first case sets both, and its invitation goes
  // to the corps.
  listTeams(team(7, ME, limit));
  const invite = () => tap(panel.find('btn_group/invitation_btn')!);
  invite();
  // The second call comes 2.9 seconds after the first and is refused, the third after 3.1 seconds
  // and goes through. The refused one does not start the wait anew, so two messages are sent.
  clock.run(2.9);
  invite();
  expect(toasts).toEqual(['招募已发往聊天', '操作过于频繁，请稍后再试']);
  clock.run(0.2);
  invite();
  const calls = server.sent(Protocol.C_2_S_CHAT_MSG);
  expect(calls).toHaveLength(2);
  // The content ends in boss 2, server s1 and team 7, the form that followLink reads in the tests
  // above.
  expect(calls[0]).toMatchObject({
    msg_type: channel,
    content: expect.stringMatching(/^千里妖龙Boss（205级）.*3.*attackLink19,2,s1,7$/),
  });
});

test('a team sets out once it is large enough; whoever hears nothing comes back', async () => {
  const panel = await gather('张翼德');
  const start = () => tap(panel.find('btn_group/fire_btn')!);
  start();
  expect(toasts).toEqual(['队伍人数不足，无法开战']);
  // Two knights were too few, and a third makes the team large enough.
  listMembers(7, ME, '张翼德', '赵子龙');
  await settle();
  start();
  await settle();
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START)).toHaveLength(1);
  // Nobody answers the start, so after five seconds the fight's window closes again and the team
  // can try once more.
  clock.run(5.1);
  expect(view(KNIGHT_FIGHT_VIEW)).toBeUndefined();
  start();
  await settle();
  // A dismissal ends the second attempt at once, without that wait.
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, { create_id: 7 });
  expect(view(KNIGHT_FIGHT_VIEW)).toBeUndefined();
  expect(toasts.slice(1)).toEqual(['未能开战，请重新集结', '队伍已解散']);
});

test('a leader whom nobody tells that his fight runs stays in it as soon as the knights ride', async () => {
  const panel = await gather('张翼德', '赵子龙');
  tap(panel.find('btn_group/fire_btn')!);
  await settle();
  // No message confirms the start here. The riding knights are proof enough, so the window must
  // survive the 5.1 seconds after which an unanswered start is given up.
  move([ME, 0], ['张翼德', 0]);
  clock.run(5.1);
  expect([tower().isBattle, view(KNIGHT_FIGHT_VIEW) !== undefined]).toEqual([true, true]);
});

test('the difficulty follows the player without an answer, and is never one that the boss does not have', async () => {
  // Boss 1 has no difficulty 0, so the plaque shows 200 instead.
  choose(1, 0);
  await settle();
  const board = view(KNIGHT_TOWER_VIEW)!.find('master_show')!;
  const seen = [textAt(board, 'plaque/level')];
  const [, second] = board.find('board/levels')!.getComponentsInChildren(KnightTowerLevelItem);
  tap(second.node);
  // No answer has come since the tap, so the new level stems from the client itself, as
  // chooseLevel takes it over right after sending.
  seen.push(textAt(board, 'plaque/level'));
  expect(seen).toEqual(['200级', '190级']);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID)).toHaveLength(1);
});

test('members are called to the fight, and do not start it once more', async () => {
  choose(2, 205);
  listMembers(8, '马孟起', ME);
  // The server's message opens the fight for a member. His client then asks for the knights, but
  // must not send a start of its own.
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_START, {});
  await settle();
  expect(view(KNIGHT_FIGHT_VIEW)).toBeDefined();
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START)).toEqual([]);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO)).toHaveLength(1);
});

test('the lobby and the fight have their own music; whoever leaves hears again what was played before', async () => {
  const { instance: audio } = AudioMgr;
  audio.playBgm('zhucheng');
  const heard = [audio.bgm];
  const panel = await gather('张翼德', '赵子龙');
  heard.push(audio.bgm);
  tap(panel.find('btn_group/fire_btn')!);
  await settle();
  heard.push(audio.bgm);
  // The player leaves out of the fight, which he reached through the lobby. What returns is
  // zhucheng from before both, not the lobby's shilianta.
  UIManager.instance.hideAll();
  expect([...heard, audio.bgm]).toEqual(['zhucheng', 'shilianta', 'zhandou', 'zhucheng']);
});

// Fight

test('the clock runs on while the player is elsewhere, and a running fight is never forgotten', async () => {
  await fight();
  // The number of soldiers is again the loss: 50 million less 20 million leaves the 30 million on
  // the bar.
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT, {
    ...{ over_time: 100, num: 1, cur_boss_soldier_num: 20_000_000 },
  });
  clock.run(0.5);
  const bar = view(KNIGHT_FIGHT_VIEW)!.find('blood_ui')!;
  expect(textAt(bar, 'master_name_txt')).toBe('3000万/5000万');
  UIManager.instance.hideAll();
  // This would normally empty the cache, but a running fight has to outlast it, together with its
  // count of strikes.
  tower().clear();
  // Only the system time moves on, by 40 of the 100 seconds, and 60 must be left although no
  // window was open to count them.
  vi.setSystemTime(Date.now() + 40_000);
  expect([tower().downTime, tower().fightNum]).toEqual([60, 1]);
  tower().enterKnightTower();
  await settle();
  clock.run(1.2);
  expect(textAt(view(KNIGHT_FIGHT_VIEW)!, 'count_down_ui/time')).toBe('00:59');
  // Another answer keeps the boss of the team's fight.
  choose(1, 150);
  expect(tower().teamNumInfo?.ident).toBe(2);
});

test('whoever logs in again while his team fights comes there by his city', async () => {
  // Makes each window look open while the answer arrives, so that the fight does not come up right
  // away. The spy has to go before the checks, since view asks the same method.
  const find = vi.spyOn(UIManager.instance, 'getView').mockReturnValue({} as never);
  choose(2, 205, 1);
  find.mockRestore();
  await settle();
  expect(view(KNIGHT_FIGHT_VIEW)).toBeUndefined();
  // Only the loaded city opens the fight, after about a second.
  EventCenter.instance.emit(EventEnum.MAINCITY_LOAD, true);
  clock.run(1.1);
  await settle();
  expect(view(KNIGHT_FIGHT_VIEW)).toBeDefined();
});

test('a knight rides to the boss and strikes; until then the player sends him once', async () => {
  const screen = await fight();
  const sign = (channel: number) => screen.find(`effect_${channel}`)!;
  const knight = screen.find('knights/attacker_0')!;
  const place = knight.position;
  // The signs count from 0 and the bridges from 1, so effect_1 sends channel 2. The first tap
  // already awaits an answer, and the two after it are dropped.
  tap(sign(1));
  tap(sign(1));
  tap(sign(2));
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE)).toEqual([{ channel: 2 }]);
  move([ME, 2]);
  // The ride is announced with 7 seconds, yet the strike is sent between 6.0 and 6.2 seconds after
  // the message.
  clock.run(6);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK)).toEqual([]);
  clock.run(0.2);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK)).toHaveLength(1);
  strike(ME, 4_000_000);
  clock.run(0.5);
  expect(textAt(screen, 'blood_ui/master_name_txt')).toBe('4600万/5000万');
  expect(knight.position).toEqual(place);
  const line = screen.find('report_panel/report_list/view/content')!.children[0];
  expect(line.getComponentInChildren(RichText)!.text).toMatch(/ 4,000,000<.c>$/);
  const play = vi.spyOn(role.battle, 'showBattle').mockReturnValue();
  // Gives the address of s2, which the strike named as main_server_id. The replay has to use this
  // one and not that of the striker's own server.
  server.answer(Protocol.S_2_C_PEER_STATE, { id: 's2', name: '', report_address: 'far:1' });
  tap(line);
  expect(play).toHaveBeenCalledWith('240b02030405600', 'far:1');
});

test('a namesake from another server is not the player', async () => {
  choose(2, 205, 1);
  await settle();
  const screen = view(KNIGHT_FIGHT_VIEW)!;
  const rides = () => server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE).length;
  const namesake = { name: ME, server_id: 's2', channel: 2, time: 7 };
  const knight_move_info_ary = [Object.assign(new KnightMoveInfo(), namesake)];
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_MOVE, { knight_move_info_ary });
  tap(screen.find('effect_0')!);
  // Only the knight from s2 is in the fight so far, so the player counts as absent and his tap
  // sends nothing.
  expect([rides(), toasts]).toEqual([0, ['您未参与此战']]);
  move([ME, 0]);
  clock.run(1.1);
  tap(screen.find('effect_0')!);
  expect(rides()).toBe(1);
  // The namesake costs the boss 20 million, and the player the rest up to 50, which is 30. The
  // rows put the greater loss first, although it came second.
  strike(ME, 20_000_000, 's2');
  strike(ME, 50_000_000);
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_RESULT, { ident: 2, state: 2, reward_ary: [] });
  clock.run(1);
  const strikers = screen.find('result_ui/strikers')!;
  const rows = [0, 1].map((row) => textAt(strikers, `row_${row}/number`));
  expect(rows).toEqual(['30,000,000', '20,000,000']);
});

test.each([
  { strikes: 3, price: 5, gold: 5 },
  { strikes: 6, price: 20, gold: 19 },
  { strikes: 9, price: 20, gold: 20 },
])('after $strikes strikes the next costs $price', async ({ strikes, price, gold }) => {
  const screen = await fight();
  // The count is set directly in place of fighting that often. The gold tries the edges: 5 for a
  // price of 5 is enough, 19 for 20 is not.
  tower().fightNum = strikes;
  role.gold = gold;
  tap(screen.find('effect_2')!);
  await settle();
  const box = view(MESSAGE_BOX_VIEW)!;
  expect(box.getComponentsInChildren(RichText)[0].text).toContain(`${price}黄金`);
  tap(box.find('spBg/bottomBar/layout/confirm')!);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE)).toEqual(
    gold < price ? [] : [{ channel: 3 }],
  );
});

test('whoever agrees to the price of a strike that is already made pays nothing; the end drops the question', async () => {
  const screen = await fight();
  tower().fightNum = 3;
  role.gold = 100;
  tap(screen.find('effect_2')!);
  await settle();
  // The question was about the fourth strike, which is made while the box is open. Agreeing now
  // must neither send a ride nor buy the fifth.
  tower().fightNum = 4;
  tap(view(MESSAGE_BOX_VIEW)!.find('spBg/bottomBar/layout/confirm')!);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE)).toEqual([]);
  tap(screen.find('effect_1')!);
  await settle();
  expect(view(MESSAGE_BOX_VIEW)).toBeDefined();
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_RESULT, { state: 4, reward_ary: [] });
  expect(view(MESSAGE_BOX_VIEW)).toBeUndefined();
});

test('after his third strike the knight falls, and gold would raise him', async () => {
  const screen = await fight();
  // Two strikes are behind him, so the one below is the third. It costs the boss a single soldier,
  // which keeps the fight going.
  tower().fightNum = 2;
  move([ME, 1]);
  clock.run(6.2);
  strike(ME, 1);
  clock.run(0.7);
  expect(screen.find('knights/attacker_0')!.active).toBe(false);
  await settle();
  expect(view(MESSAGE_BOX_VIEW)).toBeDefined();
  // He rides again when the server allows it.
  move([ME, 1]);
  clock.run(6.2);
  // The count covers both rides since fight emptied the requests, so the second one struck without
  // the box being confirmed.
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK)).toHaveLength(2);
});

test('neither a lost answer nor a lost link keeps the player from the next strike', async () => {
  const screen = await fight();
  const rides = () => server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE).length;
  tap(screen.find('effect_0')!);
  // A ride that the server leaves unanswered blocks further taps for about five seconds only.
  clock.run(5.1);
  tap(screen.find('effect_0')!);
  expect(rides()).toBe(2);
  // The server does not allow the ride.
  move([ME, 0]);
  tap(screen.find('effect_1')!);
  expect(rides()).toBe(3);
  move([ME, 1]);
  clock.run(3);
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO)).toHaveLength(1);
  move([ME, 0]);
  // With the 3 seconds before the lost link this makes 8, more than the old ride needed. If it had
  // not been forgotten, its strike would have been sent by now.
  clock.run(5);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK)).toEqual([]);
  tap(screen.find('effect_0')!);
  expect(rides()).toBe(4);
});

test('a boss whose strength is not known yet does not fall; later he does, and the outcome is shown', async () => {
  choose(2, 205, 1);
  await settle();
  const screen = view(KNIGHT_FIGHT_VIEW)!;
  move([ME, 0], ['张翼德', 0]);
  // The strike arrives before any time has passed in the new window, so the boss's strength is
  // still open and must not be taken for 0, which would fell him.
  strike('张翼德', 1_000_000);
  expect(screen.find('tower/boss')!.active).toBe(true);
  clock.run(0.8);
  expect(textAt(screen, 'blood_ui/master_name_txt')).toBe('4900万/5000万');
  // The total passes the 50 million that the boss had. The bar stops at width 0, but the striker
  // keeps the full sum of 1 and 59 million in the result.
  strike('张翼德', 60_000_000);
  clock.run(0.4);
  expect(screen.find('tower/boss')!.active).toBe(false);
  expect(screen.find('blood_ui/green_blood')!.width).toBe(0);
  server.answer(Protocol.S_2_C_KNIGHT_TOWER_RESULT, {
    ident: 2,
    state: KnightTowerAttackResultEnum.WIN,
    reward_ary: [{ costType: 1, value: 500, num: 0 }],
  });
  clock.run(1);
  const result = screen.find('result_ui')!;
  expect(textAt(result, 'outcome')).toBe('大捷');
  expect(textAt(result, 'strikers/row_0/number')).toBe('60,000,000');
  expect(result.find('strikers')!.active).toBe(true);
  expect(textAt(result.find('reward_list/items')!.children[0], 'item_name_txt')).toBe('500');
  // The cache has let go of the fight, while its window runs on to show the outcome.
  expect([tower().isBattle, tower().teamNumInfo]).toEqual([false, null]);
  expect(screen.getComponent(KnightTowerFightView)!.isRunning).toBe(true);
  // The next team forms against the same boss, and not against the one of the player's own last team.
  VexaConfig.KNIGHT_SELECT_BOSS_ID = 1;
  // As teamNumInfo is already null, the boss of the next request has to come from the finished
  // fight.
  tap(result.find('again')!);
  expect(server.sent(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM)).toEqual([{ ident: 2 }]);
});
