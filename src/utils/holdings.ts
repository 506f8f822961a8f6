import { Account } from '@/cache/account/Account';
import type { Role } from '@/cache/role/Role';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { StringUtil } from './StringUtil';

type Holding = (role: Role) => number;

const REWARD_GOODS: Partial<Record<Kind, Holding>> = {
  [Kind.BUN]: ({ rewardResource }) => rewardResource.bunNum,
  [Kind.MEAT]: ({ rewardResource }) => rewardResource.meatNum,
  [Kind.WINE]: ({ rewardResource }) => rewardResource.wineNum,
  [Kind.PEARL]: ({ rewardResource }) => rewardResource.pearl,
  [Kind.JADE]: ({ rewardResource }) => rewardResource.jade,
  [Kind.CENSER]: ({ rewardResource }) => rewardResource.censer,
  [Kind.AMBER]: ({ rewardResource }) => rewardResource.amber,
  [Kind.SAPPHIRE]: ({ rewardResource }) => rewardResource.sapphire,
  [Kind.LANGYA_JADE]: ({ rewardResource }) => rewardResource.langyaJade,
};

const RESOURCES: Partial<Record<Kind, Holding>> = {
  ...REWARD_GOODS,
  [Kind.COIN]: (role) => role.money,
  [Kind.GOLD]: (role) => role.gold,
  [Kind.MILITARY]: (role) => role.geste,
  [Kind.FOOD]: (role) => role.food,
  [Kind.SOULWILL]: (role) => role.weaponSoul,
  [Kind.ORDERS]: (role) => role.militaryOrder,
  [Kind.FORAGE]: (role) => role.stable.forageNum,
};

const KINDS: readonly Kind[] = Object.keys(RESOURCES).map(Number);

/** Remembers what the player holds, and says later what has come since: some gifts don't tell what they are. */
export function noteHoldings(): () => readonly { kind: Kind; gain: number }[] {
  const before = KINDS.map(getResourceNum);
  return () =>
    KINDS.map((kind, index) => ({ kind, gain: getResourceNum(kind) - before[index] })).filter(
      ({ gain }) => gain > 0,
    );
}

/** Player's amount of a resource or, by its number, of a material. */
export function getResourceNum(kind: Kind): number {
  const { role } = Account.get();
  const holding = RESOURCES[kind];
  if (holding) {
    return holding(role);
  }
  const count = role.material.getItemById(kind);
  return typeof count === 'number' ? count : 0;
}

/** Player's amount of goods for generals, children and the mansion; -1 for others. */
export function getMaterialNumById(kind: Kind): number {
  return REWARD_GOODS[kind]?.(Account.get().role) ?? -1;
}

/** The player's silver or gold as it is shown. */
export function getResTypeValue(kind: Kind): string {
  const isMoney = kind === Kind.COIN || kind === Kind.GOLD;
  return isMoney ? StringUtil.toLocalNumeric(getResourceNum(kind), 2) : '0';
}
