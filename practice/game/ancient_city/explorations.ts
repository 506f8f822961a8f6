/*
 * Holds the steps of an exploration that several features share: counters of the day, open cities,
 * the way down, spoils and the return home. Finds are first collected in the exploration's haul,
 * and `goHome` alone hands them to the player. The `tell` functions only send messages, while the
 * others also change the exploration, the day or the player's progress, and then report it.
 */
import { AncientBattleType, AncientRewardType } from '@/core/enum/AncientCityEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_AncientCity_Get_Reward } from '@/network/protocol/ProtocolAncientCity';
import type { Draft } from '@/network/protocol/ProtocolBase';
import { explorationsOfDay, LAST_FLOOR, MERCHANTS_OF_DAY } from '@/rules/ancientCity';
import { AncientCityJson, type AncientCityRow } from '@/static_data/AncientCityJson';
import type { RewardRow } from '@/static_data/RewardRow';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import type { Exploration } from './Exploration';

const cities = Object.values(table(AncientCityJson).json);

const USED = 'explorations';
const BOUGHT = 'explorations bought';
const MERCHANTS = 'merchants in ancient cities';

// The day

/** Number of explorations left today. */
export const explorationsLeft = (player: Player): number =>
  explorationsOfDay(player.info.vip_level) - player.today.get(USED) + explorationsBought(player);

/**
 * Purchases have a counter of their own and do not lower the used one: with 3 allowed, 3 used and
 * 5 bought, 3 - 3 + 5 = 5 are left.
 */
export const explorationsBought = ({ today }: Player): number => today.get(BOUGHT);
export const notePurchase = ({ today }: Player): void => today.add(BOUGHT);

export const dayOf = ({ today }: Player) => ({
  used_times: today.get(USED),
  extra_times: today.get(BOUGHT),
  merchantNum: today.get(MERCHANTS),
});

/** Ends an exploration on the client, and sends the counters of the day. */
export function tellOutside(player: Player, send: Service['send']): void {
  const { used_times: times, extra_times } = dayOf(player);
  send(Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES, { times, extra_times });
}

/**
 * `depths` holds the deepest floor won in each city; a city without an entry counts as 0.
 */
export const isWon = ({ depths }: Player, city: number): boolean =>
  (depths.get(city) ?? 0) >= LAST_FLOOR;

/** Open cities: each opens after the one before it is completed. */
export const openCities = (player: Player): AncientCityRow[] =>
  cities.filter(({ ident }) => ident === 1 || isWon(player, ident - 1));

// The way

export const tellScene = (send: Service['send'], { detours, floor }: Exploration): void =>
  send(Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE, { detour_times: detours, cur_layer: floor });

export function goDown({ today }: Player, send: Service['send'], way: Exploration): void {
  way.goDown(today.get(MERCHANTS) < MERCHANTS_OF_DAY);
  // Known only after `goDown`, which was told whether the day still allows a merchant. He is
  // counted when the floor is entered, whether or not the player gets to him.
  if (way.hasMerchantAhead) today.add(MERCHANTS);
  tellScene(send, way);
}

const { CUR, FINAL } = AncientRewardType;

/** Sends the floor's spoils, or the way behind the last floor. */
export function tellSpoils(
  send: Service['send'],
  { isThrough, room }: Exploration,
  spoils: readonly RewardRow[] = [],
): void {
  const exists = Number(room !== 'none');
  // The room is reported only behind the last floor; the reward message follows in both cases,
  // even with an empty list.
  if (isThrough) send(Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM, { exists });
  tellReward(send, CUR, spoils);
}

export function findTreasure(send: Service['send'], way: Exploration): void {
  const treasure = way.drawTreasure();
  way.find(treasure);
  // The treasure is already in the haul, so nothing is left to decide here.
  way.present = undefined;
  send(Protocol.S_2_C_ANCIENT_CITY_MEET_TREASURE, { rewards: wired(treasure) });
}

export const tellFight = (
  send: Service['send'],
  battle_type: AncientBattleType,
  isWon: boolean,
): void => send(Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES, { battle_type, res: Number(isWon) });

export function tellTroop(send: Service['send'], { troopAt, isBeaten }: Exploration): void {
  send(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: troopAt });
  // A player who returns to a lost fight is shown the defeat again, because his choices depend on
  // it.
  if (isBeaten) tellFight(send, AncientBattleType.NPC, false);
}

export function winFloor({ depths }: Player, send: Service['send'], way: Exploration): void {
  // Read before `passTroop` changes the way, so that they belong to the troop just beaten.
  const { city, floor, spoils } = way;
  way.find(spoils);
  way.passTroop();
  // A weaker second visit must not undo progress: after floor 6, a victory on floor 2 leaves 6.
  depths.set(city.ident, Math.max(depths.get(city.ident) ?? 0, floor));
  tellSpoils(send, way, spoils);
}

/** Ends an exploration, and pays its spoils. One without any does not count for the day. */
export function goHome(player: Player, { send, gain }: Service, type: AncientRewardType): void {
  // Taken before the exploration is cleared. A second call finds none and has nothing to pay.
  const haul = player.exploration?.haul ?? [];
  player.exploration = null;
  // A completed way counts even with an empty haul.
  if (type === FINAL || haul.length > 0) {
    player.today.add(USED);
    player.deeds.add('explore');
  }
  gain(...haul);
  tellReward(send, type, haul);
}

/**
 * A reward with `num` has its item id in `value`: value 12 and num 3 are sent as id 12, value 3. A
 * plain value of 50 is sent as id 0, value 50.
 */
export const tellReward = (
  send: Service['send'],
  reward_type: AncientRewardType,
  rewards: readonly RewardRow[],
): void => send(Protocol.S_2_C_ANCIENT_CITY_GET_REWARD, { reward_type, rewards: wired(rewards) });

/** Rewards in the messages' format. */
const wired = (
  rewards: readonly RewardRow[],
): Draft<Protocol_S2C_AncientCity_Get_Reward>['rewards'] =>
  rewards.map(({ costType, value, num }) =>
    num ? { cost_type: costType, id: value, value: num } : { cost_type: costType, id: 0, value },
  );
