/*
 * Lets the assistant work on real features of the game and checks both its codes and what the
 * player owns afterwards. Each test hires an assistant in a game with just the features it names,
 * then overwrites those values of the veteran account on which its numbers depend. Chores are
 * mostly finished twice, since the second code shows why nothing more can be done. Where days must
 * pass, only Date is faked, and the clock is moved by hand.
 */
import { expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { ASSISTANT_TYPE, REWARD_GOODS_TYPE as Kind, VIP_LEVEL } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import ancientCity from '../ancient_city/ancientCity.feature';
import ancientCityMeetings from '../ancient_city/ancientCityMeetings.feature';
import { explorationsLeft } from '../ancient_city/explorations';
import playerFights from '../area/playerFights.feature';
import arena from '../arena/arena.feature';
import campaign from '../campaign/campaign.feature';
import campaignFights from '../campaign/campaignFights.feature';
import dispatch from '../command/dispatch.feature';
import confidantBonds from '../confidant/confidantBonds.feature';
import confidantSearch from '../confidant/confidantSearch.feature';
import confidantTalks from '../confidant/confidantTalks.feature';
import corps from '../crops/corps.feature';
import corpsTechnology from '../crops/corpsTechnology.feature';
import draft from '../draft/draft.feature';
import caravan from '../etched_house/caravan.feature';
import { feature } from '../feature';
import formations from '../formation/formations.feature';
import { Game } from '../Game';
import { ATTACKED } from '../homes';
import huntingGround from '../hunting/hunting.feature';
import jar from '../jar/jar.feature';
import city from '../main_city/city.feature';
import farm from '../main_city/farm.feature';
import patrol from '../main_city/patrol.feature';
import { armyPowerOf } from '../rank/ranks';
import seaTrade from '../sea_trade/seaTrade.feature';
import tavern from '../tavern/tavern.feature';
import { people } from '../tavern/tavernGuests';
import world from '../world/world.feature';
import assistant from './assistant.feature';
import { isWanted } from './chores/tavern';

const { FARM, FREEDRAFT, HUNT, INVEST, JAR, PATROL, TAVERN_TALK, TRAVELING } = ASSISTANT_TYPE;
const { LEGION, PIRATE, SEASHIP, SEATRADE } = ASSISTANT_TYPE;
const { NONE, DONE, RESTING, LACKS_GOODS, NOT_OPEN, NOTHING_TO_DO, TOO_STRONG } = CHORE_REFUSAL;

/** Milliseconds of a day on this server. */
const DAY = 24 * 60_000;
/** Id of an area. */
const XIANGYANG = 32;

/** Hunting feature with a price above the settings' limit. */
const hunting = feature((_player, { on, send, pay }) => {
  // Three hunts in all, so hunting at 50 gold costs 150 before the count is used up.
  let leftCount = 3;
  on(Protocol.C_2_S_HUNTING_COUNT_INFO, () =>
    send(Protocol.S_2_C_HUNTING_COUNT_INFO, { leftCount, generalId: 0 }),
  );
  on(Protocol.C_2_S_HUNTING_START, ({ huntingType }) => {
    // An unpaid hunt gets no reply and leaves the count as it was.
    if (!pay({ costType: Kind.GOLD, value: huntingType ? 50 : 0 })) return;
    leftCount--;
    send(Protocol.S_2_C_HUNTING_START, { huntingRate: 1, animalIds: [] });
  });
});

/** Logs in a veteran account with these features and the assistant. */
function employ(...features: ConstructorParameters<typeof Game>[0]) {
  const game = new Game([assistant, ...features]);
  const [{ player, deputy }] = game.seatsOn('1');
  // Gives the code alone, or undefined if no reply came.
  const finish = (ident: number) =>
    deputy.ask(Protocol.C_2_S_ASSISTANT_FINISH, { ident }, Protocol.S_2_C_ASSISTANT_FINISH)
      ?.errCode;
  // Asks for the codes without doing the chores; they come in the order of the idents.
  const look = (...ids: number[]) =>
    deputy.ask(
      Protocol.C_2_S_ASSISTANT_EXECUTABLE_INFO,
      { count: ids.length, ids },
      Protocol.S_2_C_ASSISTANT_EXECUTABLE_INFO,
    )?.errCodes;
  // Replaces all settings at once: chores missing from the new object lose theirs.
  const set = (settings: object) =>
    deputy.ask(
      Protocol.C_2_S_ASSISTANT_SETTING,
      { settingInfoLen: 0, settingInfo: JSON.stringify(settings) },
      Protocol.S_2_C_ASSISTANT_SETTING,
    );
  return { player, deputy, finish, look, set, lords: game.lordsOn('1') };
}

test('chores are done by the rules of their features, until nothing is left', () => {
  const { player, finish, look } = employ(caravan, draft, farm, patrol);
  const { goods, info } = player;
  // Food and soldiers start at zero, so any amount found later was brought by the chores.
  goods.add(Kind.FOOD, -goods.get(Kind.FOOD));
  info.soldier_num = 0;
  const gold = goods.get(Kind.GOLD);
  const chores = [FARM, FREEDRAFT, PATROL, TRAVELING];
  // Hunting is NOT_OPEN because this game was built without a feature for it.
  expect(look(...chores, HUNT)).toEqual([NONE, NONE, NONE, NONE, NOT_OPEN]);
  expect(chores.map(finish)).toEqual([NONE, NONE, NONE, NONE]);
  expect(goods.get(Kind.FOOD)).toBeGreaterThan(0);
  expect(info.soldier_num).toBeGreaterThan(0);
  // The patrol earns gold.
  expect(goods.get(Kind.GOLD)).toBeGreaterThan(gold);
  // All four are used up, but farm and draft name a code of their own for that, while the others
  // fall back to DONE.
  expect(look(...chores)).toEqual([RESTING, RESTING, DONE, DONE]);
  expect([...chores, HUNT].map(finish)).toEqual([RESTING, RESTING, DONE, DONE, NOT_OPEN]);
});

test('where a lord can do nothing, the assistant speaks neither of done nor of waiting chores', () => {
  const { player, finish, look } = employ(campaign, campaignFights, ancientCity, dispatch, city);
  const { AUTO_BUILD, DISPATCH, EXPLORE, HARD_CAMP } = ASSISTANT_TYPE;
  const chores = [HARD_CAMP, EXPLORE, AUTO_BUILD, DISPATCH];
  expect(look(...chores)).toEqual([NONE, NONE, NONE, NONE]);
  // Takes away what the first three chores build on: no beaten campaigns, no depths, and no
  // building below the lord's level.
  player.beaten.clear();
  player.depths.clear();
  for (const id of player.buildings.keys()) player.buildings.set(id, player.level);
  // Dispatch is used up instead, so that the last line can tell a waiting chore from one that has
  // nothing to do.
  expect(finish(DISPATCH)).toBe(NONE);
  expect(look(...chores)).toEqual([NOTHING_TO_DO, NOTHING_TO_DO, NOTHING_TO_DO, RESTING]);
});

test('the arena rewards a lord once a day', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { deputy, finish } = employ(arena);
  const { ARENA_REWARD } = ASSISTANT_TYPE;
  expect(finish(ARENA_REWARD)).toBe(NOTHING_TO_DO);
  // Moves on by one server day, 24 real minutes, as ranks are paid at the end of a day.
  vi.setSystemTime(Date.now() + DAY);
  deputy.ask(Protocol.C_2_S_KEEP_ALIVE, {}, Protocol.S_2_C_KEEP_ALIVE);
  // The calls run from left to right: the first takes the reward, the second finds none.
  expect([finish(ARENA_REWARD), finish(ARENA_REWARD)]).toEqual([NONE, NOTHING_TO_DO]);
  vi.useRealTimers();
});

test("the day's silver goes to the corps at once", () => {
  const { player, finish } = employ(corps, corpsTechnology);
  const before = player.info.corps_contribute;
  expect([finish(LEGION), finish(LEGION)]).toEqual([NONE, NOTHING_TO_DO]);
  // One run gives the whole day's share, 10 for each level: 1000 at level 100.
  expect(player.info.corps_contribute - before).toBe(10 * player.level);
});

test('explorations follow the settings of one-key runs', () => {
  const { player, finish, set } = employ(ancientCity);
  const { goods } = player;
  const { EXPLORE } = ASSISTANT_TYPE;
  // Returns the code, the gold spent and the explorations left. These carry over from one call to
  // the next.
  const spend = (cfg: object) => {
    set({ [EXPLORE]: { cfg } });
    const before = goods.get(Kind.GOLD);
    return [finish(EXPLORE), before - goods.get(Kind.GOLD), explorationsLeft(player)];
  };
  player.info.vip_level = 0;
  // Two of the day's three explorations at 5 gold each, which leaves one.
  expect(spend({ s0: 2 })).toEqual([NONE, 2 * 5, 1]);
  // The last exploration costs 5 again, and the choice s5 adds 20.
  expect(spend({ s5: 1 })).toEqual([NONE, 5 + 20, 0]);
  // Without s1, the run ends with the day's explorations, even though nine were asked for.
  expect(spend({ s0: 9 })).toEqual([DONE, 0, 0]);
  // With s1 it goes on beyond them, for 75 gold, and the number left stays at 0.
  expect(spend({ s0: 9, s1: true })).toEqual([NONE, 5 * (10 + 5), 0]);
});

test('one city after another is won, until a troop stands against him; then nothing is lost but men', () => {
  const { player, finish } = employ(ancientCity, ancientCityMeetings, formations);
  const { ANCIENT_BATTLE } = ASSISTANT_TYPE;
  player.info.vip_level = 0;
  player.depths.clear();
  // Each run wins just one city, so two runs reach depths 1 and 2 and use two of three
  // explorations.
  expect([finish(ANCIENT_BATTLE), finish(ANCIENT_BATTLE)]).toEqual([NONE, NONE]);
  expect([...player.depths.keys(), explorationsLeft(player)]).toEqual([1, 2, 1]);
  // One soldier for each general and no reserve make the next troop too strong.
  for (const general of player.generals) general.current_soldiers = 1;
  player.info.soldier_num = 0;
  // The lost attempt does not use up the last exploration.
  expect([finish(ANCIENT_BATTLE), explorationsLeft(player)]).toEqual([TOO_STRONG, 1]);
  // No exploration may stay open after the defeat, or the player would be stuck in it.
  expect(player.exploration).toBeNull();
});

test('the army attacks a city of the strength that was chosen, once it has rested', () => {
  // Each strength gets a game of its own, since an army that has attacked must rest.
  const strengths = [0, 4].map((s0) => {
    const { player, lords, finish, set } = employ(playerFights, formations);
    const { CITY_FIGHT } = ASSISTANT_TYPE;
    set({ [CITY_FIGHT]: { cfg: { s0 } } });
    const orders = player.goods.get(Kind.ORDERS);
    expect([finish(CITY_FIGHT), finish(CITY_FIGHT)]).toEqual([NONE, RESTING]);
    // Only the attack cost an order; the attempt while resting was free.
    expect(player.goods.get(Kind.ORDERS)).toBe(orders - 1);
    // The assistant does not tell whom it attacked, so the victim is found by his counter of
    // attacks.
    const victim = lords.find(({ today }) => today.get(ATTACKED) > 0)!;
    expect(victim.info.country_id).not.toBe(player.info.country_id);
    return armyPowerOf(victim);
  });
  // The greater choice must lead to the stronger victim.
  expect(strengths[0]).toBeLessThan(strengths[1]);
});

test('no more gold is spent than the settings allow', () => {
  const { player, finish, set } = employ(hunting, world);
  Object.assign(player.info, { world_area_id: XIANGYANG, vip_level: 8 });
  const { goods } = player;
  const spend = (ident: number) => {
    const before = goods.get(Kind.GOLD);
    return [finish(ident), before - goods.get(Kind.GOLD)];
  };
  set({ [HUNT]: { cfg: { s0: 1 } } });
  // The limit of choice 1 lies below the price of 50, so no hunt takes place and no gold is spent.
  expect(spend(HUNT)).toEqual([LACKS_GOODS, 0]);
  set({ [HUNT]: { cfg: { s0: 2 } }, [INVEST]: { cfg: { s0: 0, s1: 1 } } });
  // Choice 2 allows the price, and all three hunts are made: 3 * 50 = 150.
  expect(spend(HUNT)).toEqual([NONE, 150]);
  // The investment is made once for 100 gold; after that the chore waits.
  expect([spend(INVEST), spend(INVEST)]).toEqual([
    [NONE, 100],
    [RESTING, 0],
  ]);
});

test('the assistant hunts as richly as he may, and brings home what thirty arrows kill', () => {
  const { player, finish, set } = employ(huntingGround);
  player.info.vip_level = 2;
  set({ [HUNT]: { cfg: { s0: 3 } } });
  const { goods, deeds } = player;
  const [gold, merit] = [Kind.GOLD, Kind.MILITARY].map((kind) => goods.get(kind));
  expect([finish(HUNT), finish(HUNT)]).toEqual([NONE, DONE]);
  // The three hunts cost 150 gold together, and each is counted as a deed.
  expect([gold - goods.get(Kind.GOLD), deeds.ever('hunt')]).toEqual([150, 3]);
  expect(goods.get(Kind.MILITARY)).toBeGreaterThan(merit);
});

test('the assistant breaks the free jars of his level, and has new ones set up after the last', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { finish, set, deputy } = employ(jar);
  set({ [JAR]: { cfg: { s0: 1 } } });
  for (let day = 0; day < 4; day++) {
    expect(finish(JAR)).toBe(NONE);
    // Moves the clock after the run, so that the next round meets a new day with new free blows.
    vi.setSystemTime(Date.now() + DAY);
  }
  // The mask 0b1111 has one bit for each of the four broken jars of the next level.
  const info = deputy.look(Protocol.C_2_S_PLAY_JAR_INFO, {}, Protocol.S_2_C_PLAY_JAR_INFO);
  // Four days with five blows each: sixteen jars, and four of the next level.
  expect(info).toMatchObject({ hitCount: 5, times: 0, jarInfo: 0, jarInfoAd: 0b1111 });
  vi.useRealTimers();
});

test('at sea the assistant trades and helps, and robs nobody without an army', () => {
  const { player, finish, look, set } = employ(seaTrade);
  const chores = [SEATRADE, SEASHIP, PIRATE];
  // All three seem possible at first; that a robbery needs an army shows only when it is tried.
  expect(look(...chores)).toEqual([NONE, NONE, NONE]);
  set({ [SEATRADE]: { cfg: { s1: [1, 4, 1, 4, 1, 4, 1, 4] } } });
  const silver = player.goods.get(Kind.COIN);
  expect(finish(SEATRADE)).toBe(NONE);
  // Start minus end, so this is silver spent on goods.
  expect(silver - player.goods.get(Kind.COIN)).toBe(32_000);
  // The robbery was counted as possible, but its first attempt fails, and the chore's own code for
  // a lack replaces LACKS_GOODS.
  expect([finish(SEATRADE), finish(SEASHIP), finish(PIRATE)]).toEqual([
    RESTING,
    NONE,
    CHORE_REFUSAL.NOTHING_TO_DO,
  ]);
});

test('the assistant talks in the tavern for nothing, and for gold only if it was told so', () => {
  const { player, deputy, finish } = employ(tavern);
  const everybody = { isGeneral: '1', isNpc: '1', isBackNpc: [1], count: '0' };
  const talk = (autoBuyCount: string) => {
    // The tavern's settings travel in the general game configuration, not in the assistant's
    // message.
    const config_info = JSON.stringify({ tavern: { ...everybody, autoBuyCount } });
    const request = { config_len: 0, config_info };
    deputy.ask(Protocol.C_2_S_GAME_CONFIG, request, Protocol.S_2_C_GAME_CONFIG);
    return [finish(TAVERN_TALK), player.today.get('tavern talk')];
  };
  const free = CommonConfig.TAVERN_TALK_NUM;
  // The free talks come first. Allowing one purchase adds five more, and repeating the same
  // setting buys nothing further that day.
  expect([talk('0'), talk('0'), talk('1'), talk('1')]).toEqual([
    [NONE, free],
    [DONE, free],
    [NONE, free + 5],
    [DONE, free + 5],
  ]);
});

// Each row holds settings and the guests they admit. A special id in nNpc stands for guests with
// other ids, and 301 and 401 are admitted only together with isBackNpc. An empty list with
// isBackNpc admits everyone here but 102, who must be named.
test.each([
  [{ nNpc: [102] }, [102]],
  [{ nNpc: [CommonConfig.SPECIAL_GENERAL], isBackNpc: [1] }, [301, 401]],
  [{ nNpc: [CommonConfig.SPECIAL_DIALOG_NPC] }, [107]],
  [{ nNpc: [CommonConfig.SPECIAL_DIALOG_NPC_GM] }, [201]],
  [{ nNpc: [], isBackNpc: [1] }, [107, 201, 301, 401]],
])('of gods and special guests the assistant meets those of the settings %j', (choices, wanted) => {
  // Reads numbers as the assistant does. A list with one element counts as that element, so [1]
  // gives 1.
  const choice = (name: string) => Number((choices as Record<string, unknown>)[name]) || 0;
  const met = [102, 107, 201, 301, 401].filter((npcId) =>
    isWanted({ npcId, npcType: people.json[npcId].npcType }, { choice, choices }),
  );
  expect(met).toEqual(wanted);
});

test('the assistant meets one person after another on the bridge, or talks to whoever is dearest', () => {
  // Both chores run under the same conditions, each in a new game, and differ only in whether they
  // bring new acquaintances.
  for (const ident of [ASSISTANT_TYPE.AUTO_CONFIDANT, ASSISTANT_TYPE.CONFIDANT_TALK]) {
    const { player, finish } = employ(confidantBonds, confidantSearch, confidantTalks);
    const { courtship, goods, today } = player;
    player.info.vip_level = VIP_LEVEL.LEVEL_3;
    const gold = goods.get(Kind.GOLD);
    const known = courtship.ladies.length;
    // The first run uses all ten talks of the day, so the second has nothing left.
    expect([finish(ident), finish(ident), today.get('confidant talks')]).toEqual([NONE, DONE, 10]);
    // Neither chore may cost gold, though the talks may bring some.
    expect(goods.get(Kind.GOLD)).toBeGreaterThanOrEqual(gold);
    // Meetings on the bridge add ladies; talking to the dearest must leave their number as it was.
    expect(courtship.ladies.length > known).toBe(ident === ASSISTANT_TYPE.AUTO_CONFIDANT);
  }
});
