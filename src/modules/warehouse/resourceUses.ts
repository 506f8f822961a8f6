/*
 * Decides whether a kind of goods can be used and carries the use out. One table ties kinds to
 * places, and both exported functions look it up through placeOf, so a button shown by canUseGoods
 * has somewhere to lead. The cash gift stands outside the table, since it is a request to the
 * server and not a place.
 */
import { ask } from '@/core/common/ask';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Protocol } from '@/network/protocol/Protocol';
import { INSIGHT_FOODS } from '@/rules/insight';

const { MOUDLE_GENERAL_GENERAL, MOUDLE_GENERAL_FEAST, MOUDLE_EQUIP_INTENSIFY } = MOUDLE_TYPE;

/** Places where goods are used: a tab of the module window, or a screen. */
const PLACES: readonly (readonly [place: MOUDLE_TYPE | ViewModule, kinds: readonly Kind[]])[] = [
  [MOUDLE_GENERAL_GENERAL, [Kind.REINFORCED, Kind.SKILL_CARD, Kind.SUPER_GENERAL]],
  [MOUDLE_GENERAL_FEAST, [...INSIGHT_FOODS.map(({ kind }) => kind), Kind.KAOSHANG]],
  [MOUDLE_EQUIP_INTENSIFY, [Kind.ORANGE_JADE, Kind.CLOTH]],
  [MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON, [Kind.EW_STONE]],
  [MOUDLE_TYPE.MOUDLE_GENERAL_POINT, [Kind.IRON_VOUCHER]],
  [MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL, [Kind.ARMYSOUL, Kind.TIGER_AMULET]],
  [MOUDLE_TYPE.MOUDLE_STONE_INJECT, [Kind.ATTSTONE]],
  [MOUDLE_TYPE.MODULE_EQUIP_CAST, [Kind.STONE, Kind.PURPLE_JADE]],
  [MOUDLE_TYPE.MODULE_TOWER, [Kind.TRIEDTO]],
  [MOUDLE_TYPE.MOUDLE_TOWER_GENERAL, [Kind.SOULWILL]],
  [MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT, [Kind.EXPLOIT]],
  [MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL, [Kind.ARENA_INTEGRAL]],
  [MOUDLE_TYPE.MOUDLE_SEA_PORT, [Kind.SEAFOOD]],
  [MOUDLE_TYPE.MOUDLE_ELITE_FORCE, [Kind.ELITE_FORCE1, Kind.ELITE_FORCE2, Kind.ELITE_FORCE3]],
  [MOUDLE_TYPE.MOUDLE_MILITARY_BOOK, [Kind.MILITARY_BOOK_FRAGS, Kind.MILITARY_BOOK_EXP]],
  [ViewModule.CONFIDANT_VIEW, [Kind.RARE]],
  [ViewModule.EMPEROR_EDICT_VIEW, [Kind.PASSPORT_POINT]],
  [
    ViewModule.TAVERN_VIEW,
    [Kind.LEADERTAVERN, Kind.STRENGTHTAVERN, Kind.INTELLECTTAVERN, Kind.SOLDIERSTAVERN],
  ],
];

/** Whether these goods can be used on their own. */
export const canUseGoods = (kind: Kind): boolean =>
  kind === Kind.CASH_GIFT || placeOf(kind) !== undefined;

/** Takes the player to where he can use them; a cash gift is paid in at once. */
export function useGoods(kind: Kind): void {
  const place = placeOf(kind);
  // Has to be asked by itself, as the cash gift has no line in PLACES and its place is undefined.
  if (kind === Kind.CASH_GIFT) {
    ask(Protocol.C_2_S_USE_CASH_GIFT, {}, Protocol.S_2_C_USE_CASH_GIFT);
  } else if (typeof place === 'number') {
    // A number is a tab of the module window; the screens of ViewModule fall through to the next
    // branch.
    UIManager.instance.showMoudle(place);
  } else if (place) {
    UIManager.instance.open(place);
  }
}

/**
 * Takes the first line that lists the kind, so a kind entered twice would go to the upper one. A
 * kind without a line, such as TOKEN, gives undefined; canUseGoods compares with just that, so a
 * tab numbered 0 would still count as a place.
 */
const placeOf = (kind: Kind) => PLACES.find(([, kinds]) => kinds.includes(kind))?.[0];
