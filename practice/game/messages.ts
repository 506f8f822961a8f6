/*
 * Turns a player's state into the messages that show it on the client. Each sender reads the
 * player afresh and sends complete totals rather than changes, so sending one twice does no harm.
 * Code that has changed the amount of some kind can ask messageOf for the sender that covers it,
 * and then call that sender with the player and his link.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { PracticeLink } from '../link/PracticeLink';
import type { Player } from './Player';

/** Function that sends a player's amounts, shared by several features. */
type Tell = (player: Player, send: PracticeLink['send']) => void;

/**
 * The field golden carries the gold that was paid for, not the gold in stock; tellBenefit sends
 * the latter.
 */
export const tellAccount: Tell = ({ name, paidGold, info, createdAt }, send) =>
  send(Protocol.S_2_C_ACCOUNT_INFO, {
    acc_name: name,
    golden: paidGold,
    vip_level: info.vip_level,
    create_time: createdAt,
  });

/** Sends the generals who can be recruited; each number contains an id and, above it, a level. */
export const tellRecruits: Tell = ({ recruits }, send) =>
  send(Protocol.S_2_C_CRUITEGENRALIDS, {
    ids: [...recruits.values()].map(({ id, level }) => id + level * 2 ** 16),
  });

/**
 * Combines stocked goods with two values from info, the soldiers and the silver cross. Those two
 * have no kind in MESSAGES, so code that changes them has to call this sender itself.
 */
export const tellBenefit: Tell = ({ goods, info }, send) =>
  send(Protocol.S_2_C_UPDATE_BENEFIT, {
    money: goods.get(Kind.COIN),
    goldenCoins: goods.get(Kind.GOLD),
    geste: goods.get(Kind.MILITARY),
    prestige: goods.get(Kind.PRESTIGE),
    militoryOrder: goods.get(Kind.ORDERS),
    food: goods.get(Kind.FOOD),
    soldier_num: info.soldier_num,
    tower_order: goods.get(Kind.TRIEDTO),
    soul_num: goods.get(Kind.SOULWILL),
    insignia_num: goods.get(Kind.ARMYSOUL),
    silver_cross: info.silver_cross,
    athletics_integral: goods.get(Kind.ARENA_INTEGRAL),
  });

/**
 * The position in the array tells the jades apart: purple comes first, then orange.
 */
export const tellJades: Tell = ({ goods }, send) =>
  send(Protocol.S_2_C_SHOW_JADES_NUM, {
    jades_mum: [goods.get(Kind.PURPLE_JADE), goods.get(Kind.ORANGE_JADE)],
  });

/**
 * The appoint tokens are a field of the player and not part of his goods, so no kind leads here
 * for them. The two zeros are constants.
 */
export const tellResources: Tell = ({ goods, appointTokens }, send) =>
  send(Protocol.S_2_C_RESOURCES_INFO, {
    cashGift: goods.get(Kind.CASH_GIFT),
    rewardBook: goods.get(Kind.KAOSHANG),
    yuanDan: 0,
    cloth: goods.get(Kind.CLOTH),
    snowLotus: goods.get(Kind.SNOW_LOTUS),
    ganoderma: goods.get(Kind.GANODERMA),
    polygonumMultiflorum: goods.get(Kind.POLYGONUM_MULTIFLORUM),
    weaponstone: 0,
    appointToken: appointTokens,
    jiuXi: goods.get(Kind.JIU_XI),
    tigerAmulet: goods.get(Kind.TIGER_AMULET),
  });

export const tellDelicacies: Tell = ({ goods }, send) =>
  send(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, {
    bun_num: goods.get(Kind.BUN),
    meat_num: goods.get(Kind.MEAT),
    wine_num: goods.get(Kind.WINE),
    reward_order: goods.get(Kind.KAOSHANG),
    pearl: goods.get(Kind.PEARL),
    jade: goods.get(Kind.JADE),
    censer: goods.get(Kind.CENSER),
    amber: goods.get(Kind.AMBER),
    sapphire: goods.get(Kind.SAPPHIRE),
    langyaJade: goods.get(Kind.LANGYA_JADE),
  });

/** Sends the goods for feasts: food at first, later a treasure. */
const tellRewardOrders: Tell = (player, send) => {
  // Both messages contain the amount of KAOSHANG, as reward_order and as rewardBook, so a change
  // of it needs both.
  tellDelicacies(player, send);
  tellResources(player, send);
};

const tellMaterials: Tell = ({ goods }, send) =>
  send(Protocol.S_2_C_MATERIALS_COUNT, {
    materail_ary: goods.thingsOf(Kind.MATERIAL).map(([id, num]) => ({ id, num })),
  });

const tellCredit: Tell = ({ goods }, send) =>
  send(Protocol.S_2_C_CITY_DEFENSE_BATTLE_SHOW_CREDIT, { credit: goods.get(Kind.EXPLOIT) });

/** Sends all goods in one text: "kind:amount" or "kind:id,count|id,count", joined by ";". */
export const tellStore: Tell = ({ goods }, send) => {
  // An entry with id 0 is a single amount and is written without its id. A kind 5 that holds 20 of
  // id 1 and 30 of id 2 becomes "5:1,20|2,30", and a kind 6 with the single amount 70 becomes
  // "6:70".
  const texts = goods.kinds.map((kind) => {
    const things = goods.thingsOf(kind).map(([id, count]) => (id ? `${id},${count}` : count));
    return `${kind}:${things.join('|')}`;
  });
  send(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: texts.join(';') });
};

/**
 * Maps kinds to their senders. The first entry that lists a kind wins, so a kind belongs in one
 * entry only. That is why KAOSHANG stands under tellRewardOrders and not under the two senders
 * which that one calls.
 */
const MESSAGES: [Tell, Kind[]][] = [
  [
    tellBenefit,
    [
      Kind.COIN,
      Kind.GOLD,
      Kind.MILITARY,
      Kind.PRESTIGE,
      Kind.ORDERS,
      Kind.FOOD,
      Kind.SOULWILL,
      Kind.ARMYSOUL,
      Kind.ARENA_INTEGRAL,
    ],
  ],
  [tellJades, [Kind.PURPLE_JADE, Kind.ORANGE_JADE]],
  [
    tellResources,
    [
      Kind.CASH_GIFT,
      Kind.CLOTH,
      Kind.SNOW_LOTUS,
      Kind.GANODERMA,
      Kind.POLYGONUM_MULTIFLORUM,
      Kind.JIU_XI,
      Kind.TIGER_AMULET,
    ],
  ],
  [
    tellDelicacies,
    [
      Kind.BUN,
      Kind.MEAT,
      Kind.WINE,
      Kind.PEARL,
      Kind.JADE,
      Kind.CENSER,
      Kind.AMBER,
      Kind.SAPPHIRE,
      Kind.LANGYA_JADE,
    ],
  ],
  [tellRewardOrders, [Kind.KAOSHANG]],
  [tellMaterials, [Kind.MATERIAL]],
  [tellCredit, [Kind.EXPLOIT]],
];

/** Function that sends the amount of a kind. */
export function messageOf(kind: Kind): Tell {
  // A kind without an entry, such as SKILL_CARD, falls back to tellStore, which sends the whole
  // store. FOOD, on the other hand, leads to tellBenefit.
  return MESSAGES.find(([, kinds]) => kinds.includes(kind))?.[0] ?? tellStore;
}
