/*
 * Plays the team screen on a test stage: answers are fed in as if from the server, nodes are
 * tapped or dragged, and the tests compare the requests sent, the toasts and the visible nodes. A
 * test of the screen usually starts with enter, which opens it against NPC, or with join, which
 * goes on from there to membership of team 7. Role, server and toasts are created once and shared,
 * so what a test changes on them stays for the next one unless it is put back.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NpcMutiBattlePlayerInfo,
  NpcMutiBattleTeamInfo,
} from '@/network/protocol/ProtocolMutiBattle';
import { meritOfTeamFight } from '@/rules/troopTeams';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { MemberFaces } from './MemberFaces';
import { TeamCreation } from './TeamCreation';

const lord = (name: string, level: number) =>
  Object.assign(new NpcMutiBattlePlayerInfo(), { name, level });
const ME = lord('刘备', 50);
const FRIENDS = ['关羽', '张飞', '赵云'].map((name, index) => lord(name, 40 + index));
/** The player's team; servers number them as they like. */
const OWN_ID = 7;

/**
 * Several tests lean on these numbers: five members fill a team, two are the least that may march,
 * and teamType 1 leaves a team open to anybody.
 */
const NPC: MapObjectRow = {
  ident: 84,
  name: '黄天余众',
  type: 4,
  level: 30,
  x: 0,
  y: 0,
  premiseObjectId: 0,
  troops: '84,81,82',
  headIcon: 'General/officer_5.png',
  qtyLimit: 5,
  baseMerit: 100,
  Reward: [{ costType: 3, value: 30 }],
  DropItem: [{ itemId: 1221, rate: 0.5 }],
  Legion: [{ teamType: 1, maxVictory: 10, minPlayer: 2, maxPlayer: 5 }],
};

const { role, server, toasts } = await openTestStage();
Object.assign(role, { accId: 5, accName: ME.name, countryId: 1, militaryOrder: 5 });

beforeEach(() => {
  // The level is read through a getter, so it is replaced by a spy and not assigned with the
  // fields above.
  vi.spyOn(role, 'level', 'get').mockReturnValue(ME.level);
  toasts.length = 0;
});
// Campaign, battle and cooldowns outlive a test; the wait after an invitation, for one, must not
// reach the next.
afterEach(() => {
  role.campaign.clear();
  role.battle.skipReport = false;
  role.battle.stopWaiting();
  CDManager.instance.clearCD();
});
/**
 * The changes are assigned last and so win over the defaults. The name is the id as text, 108 for
 * team 108, by which the paging test tells teams apart.
 */
const teamOf = (create_id: number, server_id = '', changes: Partial<NpcMutiBattleTeamInfo> = {}) =>
  Object.assign(
    new NpcMutiBattleTeamInfo(),
    { create_id, server_id, name: `${create_id}` },
    changes,
  );
/**
 * A further call adds to the teams already known: listing 109 alone leaves 108 in place.
 */
const list = (...team_info_ary: NpcMutiBattleTeamInfo[]) =>
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_TEAM_INFO, { team_info_ary });
const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;

/** Opens the teams against an enemy, with some fights left today. */
async function enter(npc: Partial<MapObjectRow> = {}, counts = 3): Promise<Node> {
  const place = { instance_id: 1, npc_id: 84 };
  const info = { ...place, counts, force_couts: 0, is_can_atk: 1, is_pass: 1, evaluate: 0 };
  const { node } = await openView(ViewModule.TROOP_TEAM_VIEW, 1, { ...NPC, ...npc }, info);
  // What the opening itself asked for is dropped, so a test compares only later requests.
  server.requests.length = 0;
  return node;
}

/** Joins a team of some friends; its leader is the first member. */
async function join(isLeader = true, count = 3): Promise<Node> {
  const node = await enter();
  const friends = FRIENDS.slice(0, count);
  // The order decides who leads: with three friends the player stands at place 0 as leader and at
  // place 3 as member.
  const player_info_ary = isLeader ? [ME, ...friends] : [...friends, ME];
  // The team is listed before its members arrive, so that teamInfoAry holds it; the test of
  // invitations changes that entry.
  list(teamOf(OWN_ID));
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, {
    server_id: '',
    create_id: OWN_ID,
    player_info_ary,
  });
  await settle();
  return node.find('self_place/self_team_comp')!;
}
/**
 * Unused places stay in the grid but are inactive; the indexes below count the visible ones, with
 * the leader at 0.
 */
const placesOf = (team: Node) => team.find('grid_layout')!.children.filter(({ active }) => active);

// The base merit is 100 in each case. An enemy 10 levels higher yields 200, one 15 higher only 150
// and one 5 lower 75, so merit does not simply grow with the gap.
test.each([
  [20, 10, 200],
  [25, 10, 150],
  [5, 10, 75],
])('a victory over level %i brings a lord of level %i merit', (level, player, merit) => {
  expect(meritOfTeamFight({ ...NPC, level }, player)).toBe(merit);
});

// Three readings show the whole cycle: with teamType 1 the second tap returns to the first choice,
// with teamType 2 the taps change nothing.
test.each([
  ['anybody', 1, ['不限', '同国', '不限']],
  ['countrymen', 2, ['同国', '同国', '同国']],
])('where %s may fight, a team can be limited to those left', async (_, teamType, choices) => {
  const node = await enter({ Legion: [{ ...NPC.Legion![0], teamType }] });
  const seen = choices.map(() => {
    const choice = textAt(node, 'creation_panel/team_limit/state_label');
    tap(node.find('creation_panel/team_limit/btn_bg')!);
    return choice;
  });
  expect(seen).toEqual(choices);
});

test('nobody asks for a level above his own', async () => {
  const node = await enter();
  const field = node.find('creation_panel/level_edit_box')!.getComponent(EditBox)!;
  // The player's level is 50, so 80 is cut to 50 and 30 stays; an empty field is left empty and
  // not turned into a number.
  for (const [typed, shown] of [
    ['30', '30'],
    ['80', '50'],
    ['', ''],
  ]) {
    field.text = typed;
    node.find('creation_panel')!.getComponent(TeamCreation)!._onLevelChanged();
    expect(field.text).toBe(shown);
  }
});

test('a new day brings new fights', async () => {
  await enter({}, 0);
  EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
  clock.tick();
  expect(server.sent(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO)).toEqual([
    { instance_id: 1, npc_id: 84 },
  ]);
});

test.each<[what: string, orders: number, counts: number, toast: string[]]>([
  ['without fights', 5, 0, ['今日攻打次数已尽，明日再来']],
  ['without orders', 0, 3, ['军令不足，不能再战此敌']],
  ['ready', 5, 3, []],
])(
  'who has beaten the enemy founds a team only with all it takes: %s',
  async (_, orders, counts, toast) => {
    vi.spyOn(role.campaign, 'isNpcPass').mockReturnValue(true);
    role.militaryOrder = orders;
    tap((await enter({}, counts)).find('creation_panel/create_team_btn')!);
    const terms = { limit: 1, level_limit: 1, server_limit: 0 };
    const request = { instance_id: 1, npc_id: 84, ...terms };
    expect(toasts).toEqual(toast);
    expect(server.sent(Protocol.C_2_S_MUTI_NPC_BATTLE_CREATE)).toEqual(
      toast.length ? [] : [request],
    );
    // Neither hook puts the orders back, so the test itself returns them to the 5 set at the top.
    role.militaryOrder = 5;
  },
);

test('nine teams fill three pages, and a full one takes nobody', async () => {
  const node = await enter();
  list(...Array.from({ length: 9 }, (_, index) => teamOf(index + 100, '', { players_count: 1 })));
  clock.tick();
  const teams = node.find('list_place/team_list_comp')!;
  const names = () =>
    teams
      .find('content')!
      .children.map((item) => textAt(item, 'team_name'))
      .join(' ');
  const pages = [names()];
  // Two taps reach the last page; the third shows that the list stops there and does not wrap
  // round to 100.
  for (let page = 0; page < 3; page++) {
    tap(teams.find('right_btn')!);
    clock.tick();
    pages.push(names());
  }
  expect(pages).toEqual(['100 101 102 103', '104 105 106 107', '108', '108']);
  // The player stays at his page when another team is founded.
  list(teamOf(109));
  clock.tick();
  expect(names()).toBe('108 109');

  const button = teams.find('content')!.children[0].find('join_btn')!;
  const state = { server_id: '', create_id: 108 };
  // At five members the button must do nothing; at four it sends the request.
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT, { ...state, count: 5 });
  tap(button);
  expect(server.sent(Protocol.C_2_S_MUTI_NPC_BATTLE_JION)).toEqual([]);
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT, { ...state, count: 4 });
  tap(button);
  expect(server.sent(Protocol.C_2_S_MUTI_NPC_BATTLE_JION)).toEqual([
    { npc_id: 84, instance_id: 1, create_id: 108, server_id: '' },
  ]);
  // Another player was faster.
  toasts.length = 0;
  // The request is still unanswered when the team fills up again; within 1.5 seconds the player is
  // told that he did not get in.
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT, { ...state, count: 5 });
  clock.run(1.5, 0.1);
  expect(toasts).toEqual(['队伍已解散或人数已满']);
});

test.each<[what: string, isLeader: boolean, buttons: string[]]>([
  ['a leader', true, ['invite_btn', 'kick_btn', 'dissolution_btn', 'fire_btn']],
  ['a member', false, ['sign_out_btn']],
])('%s has his own controls', async (_, isLeader, buttons) => {
  const team = await join(isLeader);
  const shown = team.find('panel')!.children.filter(({ active }) => active);
  expect(shown.map(({ name }) => name).filter((name) => name.endsWith('_btn'))).toEqual(buttons);
  expect(placesOf(team)).toHaveLength(4);
});

test('only the end of his own team brings the player back to founding one', async () => {
  const team = await join();
  const creation = team.parent!.parent!.find('creation_panel')!;
  // A team is known by its server and its number together: number 7 of S2 is a different team, and
  // its end must change nothing here.
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS, { server_id: 'S2', create_id: OWN_ID });
  expect([creation.active, team.active]).toEqual([false, true]);
  server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS, { server_id: '', create_id: OWN_ID });
  expect([creation.active, team.active]).toEqual([true, false]);
  expect(role.troopTeam).toMatchObject({ selfCreateId: 0, isCreateTeam: false, teamInfoAry: [] });
});

test('a namesake from another server has a face of his own', () => {
  const faces = new MemberFaces();
  const namesake = { ...ME, server_id: 'far' };
  faces.meet([ME, namesake]);
  // Without this check a missing head would also count as different from the player's own.
  expect(faces.headOf(namesake)).toMatch(/./);
  expect(faces.headOf(namesake)).not.toBe(faces.headOf(ME));
});

test('the choice follows a member, and ends when he goes', async () => {
  const team = await join();
  const kick = team.find('panel/kick_btn')!;
  const change = (...others: typeof FRIENDS) =>
    server.answer(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_INFO, {
      server_id: '',
      create_id: OWN_ID,
      player_info_ary: [ME, ...others],
    });
  // Nobody is chosen yet, so this tap sends nothing; choosing the leader at place 0 does not
  // switch the button on either.
  tap(kick);
  tap(placesOf(team)[0]);
  expect(kick.getComponent(Button)!.interactable).toBe(false);
  // Place 2 holds 张飞. When 关羽 leaves, 张飞 moves up to place 1 and is still the one kicked, so the
  // choice is tied to the member and not to the place.
  tap(placesOf(team)[2]);
  change(FRIENDS[1], FRIENDS[2]);
  tap(kick);
  // With 张飞 gone the choice is empty, and the next tap adds no second request.
  change(FRIENDS[2]);
  tap(kick);
  expect(server.sent(Protocol.C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK)).toEqual([
    { player_name: '张飞', server_id: '' },
  ]);
});

// For the leader, place 1 holds 关羽, and a drop on place 3 goes out as new_pos 3, counted from 0. A
// drop on the first place or outside the grid sends nothing, and neither does a drag of the leader
// himself or one by a plain member.
test.each<[what: string, isLeader: boolean, from: number, to: number | null, moves: object[]]>([
  ['to another place', true, 1, 3, [{ player_name: '关羽', server_id: '', new_pos: 3 }]],
  ['to the first place', true, 1, 0, []],
  ['to nowhere', true, 1, null, []],
  ['who leads', true, 0, 2, []],
  ['by a member', false, 1, 2, []],
])('a member is carried %s', async (_, isLeader, from, to, moves) => {
  const team = await join(isLeader);
  clock.run(0.5);
  const places = placesOf(team);
  const start = middleOf(places[from]);
  const end = to === null ? { x: 640, y: 700 } : middleOf(places[to]);
  drag(start, { x: start.x, y: start.y + 40 }, end)();
  expect(server.sent(Protocol.C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE)).toEqual(moves);
});

test('too few do not march', async () => {
  const team = await join(true, 0);
  tap(team.find('panel/fire_btn')!);
  expect(toasts).toEqual(['人手不足，再等几位盟友']);
  expect(server.sent(Protocol.C_2_S_MUTI_NPC_BATTLE_START)).toEqual([]);
});

test.each([
  ['skips the reports', true, ['败于黄天余众之手，整军再战！']],
  ['is going to watch', false, []],
])('a defeat is told to a player who %s', async (_, isSkipping, told) => {
  await join();
  vi.spyOn(role.battle, 'playLastBattle').mockReturnValue();
  role.battle.skipReport = isSkipping;
  server.answer(Protocol.S_2_C_BATTLE_RES, { battle_type: 2, report_id: '2401' });
  server.answer(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: BattleResultEnum.FAIL });
  expect(toasts).toEqual(told);
});

test('an invitation leads to the team; the next one has to wait', async () => {
  const team = await join();
  // Entry 0 is the team listed by join. The country limit turns the line to the channel of
  // countrymen, msg_type 2, and is_first picks the opening words.
  role.troopTeam.teamInfoAry[0].country_limit = 1;
  role.troopTeam.teamInfoAry[0].is_first = 1;
  const label = () => textAt(team, 'panel/invite_btn/label');
  const invite = team.find('panel/invite_btn')!;
  tap(invite);
  tap(invite);
  // One message for two taps. Its link reads: kind 18, instance 1, an empty server id, team 7,
  // enemy 84, corps 0, country limit 1, level limit 0.
  expect(server.sent(Protocol.C_2_S_CHAT_MSG)).toMatchObject([
    {
      msg_type: 2,
      type: 1,
      content:
        "黄天余众(Lv.30  <font color='#FFFFCC'>战功</font> <font color='#48a5ed'>青铜宝箱</font> )" +
        '首战强敌，帐下现有4人，速来助战！multibattle.label.attackLink18,1,,7,84,0,1,0,',
    },
  ]);
  expect(label()).toBe('10');
  // After 4.5 of 10 seconds 5.5 remain, shown rounded up as 6; after 11.5 the wait is over and the
  // button works again.
  clock.run(4.5, 1 / 30);
  expect(label()).toBe('6');
  clock.run(7, 1 / 30);
  expect([label(), invite.getComponent(Button)!.interactable]).toEqual(['邀请', true]);
});

test.each<[what: string, prepare: () => Promise<Node>]>([
  ['his team', async () => (await join()).parent!.parent!],
  [
    'the team that is just taking him in',
    async () => {
      // The request to found a team is sent but not answered; closing the screen now must still
      // send the leave request.
      const tent = await enter();
      tap(tent.find('creation_panel/create_team_btn')!);
      server.requests.length = 0;
      return tent;
    },
  ],
])('whoever closes the tent leaves %s', async (_, prepare) => {
  tap((await prepare()).find('btn_close')!);
  await settle();
  expect(server.requests.map(([id]) => id)).toEqual([
    Protocol.C_2_S_MUTI_NPC_BATTLE_LEAVE,
    Protocol.C_2_S_MUTI_NPC_BATTLE_CLOSE,
  ]);
  expect(role.troopTeam).toMatchObject({ selfCreateId: 0, teamPlayerInfoAry: [] });
});

test.each([
  ['another chapter', 2],
  ['the very chapter', 1],
])('an invitation leads from %s to the enemy, and into the team', async (_, from) => {
  const { NORMAL } = CampaignTypeEnum;
  role.campaign.enterInstance(from, NORMAL, true);
  server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: from, npc_id_ary: [] });
  await settle();
  server.requests.length = 0;
  const team = { npc_id: 84, create_id: 9, instance_id: 1, server_id: '' };
  role.troopTeam.autoJoinCropsBattle(team);
  // From chapter 2 the data of chapter 1 have to be loaded first, so the way to the enemy goes on
  // only after this answer.
  if (from !== 1) {
    server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 1, npc_id_ary: [] });
  }
  await settle();
  await settle();
  expect(UIManager.instance.getView(ViewModule.TROOP_TEAM_VIEW)).not.toBeNull();
  // The join is sent when the wanted team appears in the list; team 10, listed after it, must not
  // cause a second one.
  list(teamOf(9));
  list(teamOf(10));
  expect(server.sent(Protocol.C_2_S_MUTI_NPC_BATTLE_JION)).toEqual([team]);
});

test('his own invitation leads nobody out of his team', async () => {
  await join();
  const team = { npc_id: 84, create_id: OWN_ID, instance_id: 1, server_id: '' };
  role.troopTeam.autoJoinCropsBattle(team);
  await settle();
  expect([server.requests, role.troopTeam.selfCreateId]).toEqual([[], OWN_ID]);
});

test('who leaves the map does not join any more', async () => {
  await openView(ViewModule.CAMPAIGN_VIEW, 1, CampaignTypeEnum.NORMAL);
  // A join is pending from here on. Hiding the map must drop it, or the listing of team 9 below
  // would send the request.
  role.troopTeam.joinObj = { npc_id: 84, create_id: 9, instance_id: 1, server_id: '' };
  UIManager.instance.hide(ViewModule.CAMPAIGN_VIEW);
  await enter();
  list(teamOf(9));
  expect(server.requests).toEqual([]);
});
