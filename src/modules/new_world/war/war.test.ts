/*
 * Plays the war over one city through its views: answers are pushed in from a test server, the
 * clock is run by hand, and labels, toasts, lanes and sent requests are read afterwards. The stage
 * is opened once and its role, server and toasts are shared, so beforeEach sets the war, the city,
 * the player and his cooldowns again. Tests of the field go through openField, or through
 * openReady when the countdown must be over. An answer is followed by settle where the views need
 * time to take it in, and by clock.run where something has to move.
 */
import { confirm, findDeep } from '@test/buttons';
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import { EventEnum } from '@/core/enum/EventEnum';
import { CountryWarStateEnum as State, TroopsStateEnum } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, Picture, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarBattleHistory,
  NationalWarBattlePlayer,
  NationalWarBattlePlayerSimple,
  NationalWarCityBattleResult,
  Protocol_S2C_NewWorldPlayerMoveStatus,
} from '@/network/protocol/ProtocolNewWorld';
import { CountryWarArmyIdle } from './CountryWarArmyIdle';
import { CountryWarBattleTeam } from './CountryWarBattleTeam';
import { CountryWarTroop } from './CountryWarTroop';
import type { WarReport } from './WarLords';

const { role, server, toasts } = await openTestStage();
const { SHU, WU, WEI } = COUNTRY_TYPE;
const {
  NEW_WORLD_COUNTRY_WAR_VIEW: FIELD,
  NEW_WORLD_COUNTRY_WAR_RESULT_VIEW: RESULT,
  NEW_WORLD_COUNTRY_WAR_REWARD_VIEW: REWARD,
} = ViewModule;
const XIANGYANG = 402;
const SERVER = '桃园结义';
const SELF = '赵子龙';

beforeEach(() => {
  furnish(role);
  // Assigned after furnish, so that these two values hold whatever the sample player brings.
  Object.assign(role, { countryId: SHU, accName: SELF });
  // A record is the player's own only if name and server both match. The fighters built below
  // carry the same server.
  vi.spyOn(PeerList.get(), 'serverName', 'get').mockReturnValue(SERVER);
  tellState(State.COUNTRY_WAR_FIGHT);
  const city = { city_id: XIANGYANG, country_id: WU, defense: 900, protect_time: 0 };
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_LIST, { city_num: 1, city_ary: [city] });
  tellMove({ life: 20 });
  // Cooldowns are kept in a single shared manager, so an attack in one test could otherwise block
  // the button in the next.
  CDManager.instance.clearCD();
  toasts.length = 0;
});

function tellState(war_status: State): void {
  server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });
}

/**
 * Later spreads win: the defaults of the class, then a player who stands in the city, then the
 * values of the test. So { life: 0, to_city_id: 101 } keeps from_city_id at 402 and changes only
 * where he goes.
 */
function tellMove(values: Partial<Protocol_S2C_NewWorldPlayerMoveStatus>): void {
  const place = { status: 1, from_city_id: XIANGYANG, to_city_id: XIANGYANG };
  const status = { ...new Protocol_S2C_NewWorldPlayerMoveStatus(), ...place, ...values };
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, status);
}

/** Sends the number of troops in the city, which Wu owns. */
function tellPlayers(shu_num: number, wu_num: number, wei_num = 0, names = [SELF, '关云长']): void {
  // The first name belongs to Wu and the rest to Shu. The list is independent of the troop
  // numbers: openReady tells of 4 and 6 troops, but names three players.
  const player_info_ary = ['甘兴霸', ...names].map((name, index) => ({
    ...{ name_len: 0, name, country_id: index === 0 ? WU : SHU },
  }));
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, {
    ...{ city_id: XIANGYANG, shu_num, wu_num, wei_num, country_id: WU },
    ...{ count: player_info_ary.length, player_info_ary },
  });
}

async function openField(): Promise<Node> {
  const { node } = await openView(FIELD, XIANGYANG);
  // Requests made while the view opens are dropped, so that a count in a test covers only what the
  // test itself causes.
  server.requests.length = 0;
  return node;
}

/** Opens the battlefield after its countdown. */
async function openReady(): Promise<Node> {
  const node = await openField();
  tellPlayers(4, 6);
  await settle();
  clock.run(6, 1 / 30);
  return node;
}

const textOf = (root: Node, name: string) => findDeep(root, name)!.getComponent(Label)!.text;

// The field

test('however often the city is told of, one countdown runs, and only then he fights', async () => {
  const field = await openField();
  // Three tellings half a second apart, the last with a new attacker. The countdown is still
  // running after these 1.5 seconds, and a restart at each of them would show as more than one
  // effect below.
  for (const wei of [0, 0, 3]) {
    tellPlayers(4, 6, wei);
    await settle();
    clock.run(0.5, 1 / 30);
  }
  expect(textOf(field, 'def_txt')).toBe('6人');
  // Only countries that do not own the city are listed here. Wu, the owner, has its 6 troops in
  // def_txt.
  expect(findDeep(field, 'atk_txt')!.getComponent(RichText)!.text).toContain(
    '(蜀国4人  魏国3人  )',
  );
  const call = findDeep(field, 'start_eff')!;
  expect(call.children.filter(({ name }) => name === 'SingleEffectNode')).toHaveLength(1);
  tap(findDeep(field, 'fight_btn')!);
  // The tap comes after 1.5 seconds, before the countdown is over, and must not reach the server.
  // The same tap after 5 more seconds sends one request.
  expect(server.sent(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM)).toHaveLength(0);
  clock.run(5, 1 / 30);
  expect(call.active).toBe(false);
  tap(findDeep(field, 'fight_btn')!);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM)).toHaveLength(1);
});

test('whoever is beaten while nothing is known of the city reads so, and looks on', async () => {
  const field = await openField();
  // Tells him of an attack on his team, with the life that is left and his wins in a row.
  const attacked = (life: number, win_num = 0) =>
    server.answer(Protocol.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM, { life, win_num, cur_integral: 0 });
  // No numbers of troops have been sent yet, so the view has to cope without any record of the
  // city.
  attacked(3, 5);
  const life = () => textOf(findDeep(field, 'fight_info')!, 'label');
  expect([life(), toasts]).toEqual(['3/20', ['5连胜，势如破竹！']]);
  attacked(2, 6);
  // Five wins in a row bring a toast, while the sixth adds none.
  expect(toasts).toHaveLength(1);
  tellPlayers(4, 6);
  await settle();
  clock.run(6, 1 / 30);
  attacked(0);
  // Life 0 together with another target city is how the server sends a beaten player away. The
  // field must stay open all the same.
  tellMove({ life: 0, to_city_id: 101 });
  await settle();
  expect(textOf(findDeep(field, 'news')!, 'title')).toBe('溃败');
  tap(findDeep(field, 'fight_btn')!);
  expect(toasts.at(-1)).toBe('你已经被击败');
  // Even with life regained elsewhere he is still an onlooker, and the view is not closed under
  // him.
  tellMove({ life: 5, to_city_id: 101 });
  await settle();
  expect(UIManager.instance.getView(FIELD), 'he sees how it ends').not.toBeNull();
});

test('where no enemy stands he storms the wall; a list of enemies begins anew', async () => {
  const field = await openReady();
  const tellEnemies = (...names: string[]) => {
    const battle_player_ary = names.map((name) => ({ ...new NationalWarBattlePlayer(), name }));
    const count = names.length;
    server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN, { count, battle_player_ary });
    server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, { city_id: XIANGYANG });
  };
  tap(findDeep(field, 'fight_btn')!);
  // An empty list means that nobody stands in the way. The end of the list itself sets off the
  // attack on the wall, without a second tap.
  tellEnemies();
  expect(server.sent(Protocol.C_2_S_NEWWORLD_ATTACK_WALL)).toHaveLength(1);
  const answer = { result: 0, city_id: XIANGYANG, life: 20, cur_integral: 50 };
  server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_WALL, answer);
  clock.run(1, 1 / 30);
  // Against the wall he is the only fighter on the lanes, with no opponent beside him.
  expect(fightersOn(field)).toEqual([SELF]);
  tap(findDeep(field, 'fight_btn')!);
  expect(toasts).toEqual(['正在攻击冷却中。']);
  // The tap one second after the attack was refused. Six more seconds let the cooldown run out, so
  // the next tap asks for enemies again.
  clock.run(6, 1 / 30);
  tap(findDeep(field, 'fight_btn')!);
  tellEnemies('甘兴霸', '凌公绩');
  await settle();
  const list = UIManager.instance.getView(ViewModule.NEW_WORLD_ENEMY_INFO_VIEW)!;
  // The enemies have changed while he looks at them.
  tellEnemies('周公瑾');
  await settle();
  // One row is left of the two shown before: BEGIN has to replace the old list, since adding to it
  // would give three.
  expect(findDeep(list.node, 'content')!.children.map((row) => textOf(row, 'name'))).toEqual([
    '[]周公瑾',
  ]);
  tap(findDeep(list.node, 'attack_btn')!);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM)).toHaveLength(1);
  // Choosing an enemy also closes the list, so that the fight can be seen on the field.
  expect(list.isValid).toBe(false);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_ENTER_CITY), 'he has never left').toHaveLength(0);
});

test('a conquest names the legion that won it, in whatever order the server tells of both', async () => {
  const field = await openReady();
  // As sent here, this message names a legion but no city. It can only be matched to a conquest by
  // when it arrives.
  const legion = (legion_name: string) =>
    server.answer(Protocol.S_2_C_NEWWORLD_CITY_BATTLE_RESULT, { legion_name });
  const taken = (cityId = XIANGYANG) =>
    server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, { cityId, countryId: SHU });
  // All the news is told without a pause and settled only afterwards, so the messages of one call
  // count as one moment.
  const line = async (...news: (() => void)[]) => {
    for (const tell of news) {
      tell();
    }
    await settle();
    return textOf(findDeep(field, 'news')!, 'line');
  };
  const won = '蜀国虎步攻下襄阳，城头已换旗！';
  expect(await line(() => legion('虎步'), taken)).toBe(won);
  // The legion of the conquest before must not linger: without a new name the line speaks of the
  // country alone.
  expect(await line(taken)).toBe('蜀国攻下襄阳！');
  expect(await line(taken, () => legion('虎步'))).toBe(won);
  // Another city falls in the same moment.
  const other = [() => legion('白马'), () => taken(XIANGYANG + 1)];
  // Four messages arrive together: legion and conquest of this city, then legion and conquest of
  // city 403. The line must keep the first pair and not take over the second legion.
  expect(await line(() => legion('虎步'), taken, ...other)).toBe(won);
});

// The lanes

const fighter = (name: string, country_id: number) =>
  Object.assign(new NationalWarBattlePlayerSimple(), {
    ...{ name, country_id, server_name: SERVER, formation_id: 2, win_num: 0 },
  });
/**
 * The attacker is of Shu and the defender of Wu, and the attacker wins unless is_win is given as
 * 0.
 */
const fight = (attacker: string, defender: string, is_win = 1) =>
  Object.assign(new NationalWarCityBattleResult(), {
    ...{ is_win, atk_player: [fighter(attacker, SHU)], def_player: [fighter(defender, WU)] },
  });

function tellFights(...battle_result_ary: NationalWarCityBattleResult[]): void {
  const battle_num = battle_result_ary.length;
  server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_RESULT, { battle_num, battle_result_ary });
}

const lanesOf = (field: Node) => field.getComponentsInChildren(CountryWarBattleTeam);
/**
 * Names from both sides of the lanes, so a lane with a full fight counts twice.
 */
const fightersOn = (field: Node) =>
  lanesOf(field).flatMap(({ fighters }) => fighters.map(({ name }) => name));

test('of more fights than lanes can play the player sees his own, and the field comes to rest', async () => {
  const field = await openReady();
  // Far more fights than the five lanes can hold at once. His own is told last, behind 200 others,
  // and must still be on the field a tenth of a second later.
  tellFights(...Array.from({ length: 200 }, (_, index) => fight(`攻${index}`, `守${index}`)));
  tellFights(fight(SELF, '守199', 0));
  clock.run(0.1, 1 / 30);
  expect(fightersOn(field)).toContain(SELF);
  clock.run(3, 1 / 30);
  const names = fightersOn(field);
  // Five lanes with two fighters each make ten. 守199 has been told of in two fights, so the names
  // are also checked for doubles.
  expect(names).toHaveLength(10);
  expect(new Set(names).size, 'nobody twice').toBe(10);
  clock.run(12, 1 / 30);
  // On five lanes 201 fights would take about 40 rounds. The lanes are empty after some 15
  // seconds, so the surplus must not be played to the end.
  expect(fightersOn(field)).toEqual([]);
});

test('namesakes of different servers both wait, also while one of them fights', async () => {
  const field = await openReady();
  const waiting = () =>
    field
      .getComponentsInChildren(CountryWarArmyIdle)
      .filter(({ playerInfo }) => playerInfo?.name === '关云长').length;
  // Two players called 关云长 are in the list, and each needs a place of his own among those who
  // wait.
  tellPlayers(3, 1, 0, [SELF, '关云长', '关云长']);
  await settle();
  expect(waiting()).toBe(2);
  tellFights(fight('关云长', '甘兴霸'));
  clock.run(1, 1 / 30);
  expect(waiting()).toBe(1);
  const other = fight('关云长', '凌公绩');
  // Same name, different server: this is the second man, while the first is still fighting.
  // Compared by name alone, the two would be taken for one.
  other.atk_player[0].server_name = '许昌';
  tellFights(other);
  clock.run(1, 1 / 30);
  // Nobody of that name waits any longer, and both are on the lanes.
  expect([waiting(), fightersOn(field).filter((name) => name === '关云长').length]).toEqual([0, 2]);
});

test('a war that ends during a fight lets it end, begins no other, and closes the field', async () => {
  const field = await openReady();
  // Nine fights for five lanes, so some have not begun when the war ends.
  tellFights(...Array.from({ length: 9 }, (_, index) => fight(`攻${index}`, `守${index}`)));
  clock.run(1, 1 / 30);
  const before = fightersOn(field);
  expect(before.length).toBeGreaterThan(0);
  tellState(State.COUNTRY_WAR_RECUPERATION);
  // The report arrives at once, yet the result may open only after the field has closed.
  server.answer(Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO, reportWith({}));
  clock.run(1.5, 1 / 30);
  // Whoever is still on the lanes must have been there before the end. Fighters may leave in the
  // meantime, but no new ones may come.
  expect(before).toEqual(expect.arrayContaining(fightersOn(field)));
  expect(UIManager.instance.getView(RESULT), 'the field has its last moments').toBeNull();
  clock.run(3, 1 / 30);
  expect(UIManager.instance.getView(FIELD)).toBeNull();
  await settle();
  expect(UIManager.instance.getView(RESULT)).not.toBeNull();
  // Closing the field also leaves the city, and does so exactly once.
  expect(server.sent(Protocol.C_2_S_NEWWORLD_CITY_LEAVE)).toHaveLength(1);
});

test('a troop stands on the places of its formation, and a lost one fades where it is', async () => {
  const field = await openReady();
  tellFights(fight('关云长', '甘兴霸'));
  clock.run(0.1, 1 / 30);
  const troops = field.getComponentsInChildren(CountryWarTroop);
  // Troops that are not in use stay in the tree as inactive nodes. Of the two active ones the
  // attacker comes first.
  const [attacker, defender] = troops.filter(({ node }) => node.active);
  const armies = attacker.node.children.filter(({ name }) => name === 'country_war_army');
  // Formation 2 fills five places. Other army nodes may exist but have to be inactive.
  expect(armies.filter(({ active }) => active)).toHaveLength(5);
  // With win_num 0 there is no sign for wins in a row at all, not merely a hidden one.
  expect(findDeep(attacker.node, 'win_num')).toBeUndefined();
  clock.run(0.9, 1 / 30);
  const { x } = attacker.node;
  // The callback fails the test if it runs: a troop that is beaten during its attack must not
  // finish it.
  attacker.attack(() => expect.unreachable());
  clock.run(0.15, 1 / 30);
  attacker.fail();
  const halted = attacker.node.x;
  // After 0.15 seconds it had already moved towards the defender, so the next check shows a halt
  // on the way and not a troop that never started.
  expect(halted).toBeGreaterThan(x);
  clock.run(1, 1 / 30);
  expect([attacker.node.x, attacker.node.opacity]).toEqual([halted, 0]);
  expect(defender.node.x).toBeGreaterThan(halted);
});

// Results

test('he reads of his attacks or of those on him, and sees each fight that was reported', async () => {
  const showBattle = vi.spyOn(role.battle, 'showBattle').mockReturnValue();
  const { node } = await openView(ViewModule.NEW_WORLD_FIGHT_HISTORY_VIEW, TroopsStateEnum.DEFENSE);
  const record = (name: string, is_atk: number, report_id: string) => ({
    ...new NationalWarBattleHistory(),
    ...{ name, is_atk, report_id, report_add_ress: 'host:1', city_id: XIANGYANG, is_win: 1 },
  });
  const history_ary = [
    record('甘兴霸', 1, '240b0203040506'),
    record('凌公绩', 0, '0000000000000'),
    record('周公瑾', 0, '240b0203040507'),
  ];
  const tell = () =>
    server.answer(Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN, { count: 3, history_ary });
  // This list gets no END. After the link is lost the list is sent again in full, and rows kept
  // from the first time would make four defences instead of two.
  tell();
  // A lost link has taken the end of the list.
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  tell();
  server.answer(Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END, {});
  await settle();
  const rows = () => findDeep(node, 'content')!.children;
  // The names are cut out of the rich text, which holds more than the name. The attack by the
  // player, 甘兴霸, is absent because the view was opened for defences.
  expect(
    rows().map((row) => /甘兴霸|凌公绩|周公瑾/.exec(row.getComponent(RichText)!.text)?.[0]),
  ).toEqual(['凌公绩', '周公瑾']);
  for (const row of rows()) {
    tap(row);
  }
  tap(rows()[1].find('replay')!);
  const report = ['240b0203040507', 'host:1'];
  // Both rows were tapped, then the sign of the second. Only the second row and its sign lead to a
  // replay, each with the same report.
  expect(showBattle.mock.calls, 'by the row and its sign').toEqual([report, report]);
  tap(findDeep(node, 'atk_tab')!);
  await settle();
  expect(rows()).toHaveLength(1);
});

/** Report of a war that Wei has won, with Shu second. */
const reportWith = (values: Partial<WarReport>): WarReport => ({
  ...{ rank: 23, has_reward: 1, integral: 1280, player_rank_max: 110, war_end_time: 0 },
  battle_report_ary: [SHU, WEI, WU].map((country_id, index) => ({
    ...{ win_num: 1, failed_num: 2, atk_wall_num: 3, battle_integral: 1_305_000, city_integral: 4 },
    ...{ occupy_city_num: 5, occupied_city_num: 6, country_id, rank: [2, 1, 3][index] },
    top_legion_ary: [1, 2, 3].map((integral) => ({
      ...{ legion_name_len: 0, legion_name: `军团${country_id}${integral}`, integral },
    })),
  })),
  ...values,
});

test('a reward that was claimed is not offered again on the way back', async () => {
  role.gold = 500;
  // The first report has rank 0. The second, for the view that is already open, goes back to rank
  // 23 and has 99 points, and these are the values that the reward must show.
  const { node } = await openView(RESULT, reportWith({ rank: 0 }));
  // The server can send a second report, with what was missing.
  UIManager.instance.open(RESULT, reportWith({ integral: 99 }));
  await settle();
  // The reports come in the order Shu, Wei, Wu with ranks 2, 1, 3, so the winner has to be found
  // by rank and not by position.
  expect(findDeep(node, 'img_first')!.getComponent(Picture)!.path).toContain('wei');
  expect(textOf(node, 'name_txt')).toBe('军团11');
  tap(findDeep(node, 'close_btn')!);
  await settle();
  const openReward = () => UIManager.instance.getView(REWARD)!.node;
  // Rank 23 of 110 is 20.9 percent, which still falls into the class of 11 to 20 percent.
  expect([
    textOf(openReward(), 'reward_desc_0'),
    textOf(findDeep(openReward(), 'get_btn')!, 'label'),
  ]).toEqual(['积分99，排名11%~20%', '黄金领取']);
  const amounts = [4, 5, 6, 7].map((cell) =>
    textOf(findDeep(openReward(), `item_cell_${cell}`)!, 'num'),
  );
  expect(amounts).toEqual(['3,029', '10,850', '80', '1']);
  server.requests.length = 0;
  tap(findDeep(openReward(), 'get_btn')!);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD), 'it costs gold').toHaveLength(
    0,
  );
  // The request goes out only after he has agreed to pay, and then says so with use_gold.
  await confirm();
  expect(server.requests).toContainEqual([
    Protocol.C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD,
    { use_gold: 1 },
  ]);
  server.answer(Protocol.S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD, { result: 1 });
  server.answer(Protocol.S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD, { result: 0 });
  clock.run(1, 1 / 30);
  tap(findDeep(openReward(), 'return_btn')!);
  await settle();
  clock.run(1, 1 / 30);
  // The report behind this view still has has_reward 1. That the reward is gone must therefore be
  // known from the claim and not from the report.
  tap(findDeep(UIManager.instance.getView(RESULT)!.node, 'close_btn')!);
  await settle();
  expect(textOf(findDeep(openReward(), 'get_btn')!, 'label')).toBe('已领取');
});
