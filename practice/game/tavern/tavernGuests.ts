import { TAVERN_NPC_TYPE as Type } from '@/core/enum/TavernEnum';
import { GeneralJson } from '@/static_data/GeneralJson';
import { NpcDialogJson, type NpcDialogRow } from '@/static_data/NpcDialogJson';
import { draw, drawByWeight, roll } from '../dice';
import type { Player } from '../Player';
import { table } from '../table';

export interface TavernGuest {
  readonly npcId: number;
  readonly npcType: Type;
}

interface Candidate extends TavernGuest {
  readonly name: string;
}

export const people = table(NpcDialogJson);

/** First type in the table for children of players and for enemies. */
const FIRST_OTHER_TYPE = 6;

/** Lowest form of each general, by name. */
const generals = new Map<string, Candidate>();
for (const { ident, name, type } of Object.values(table(GeneralJson).json)) {
  if (type < FIRST_OTHER_TYPE && !generals.has(name)) {
    generals.set(name, { npcId: ident, npcType: Type.GENERAL, name });
  }
}

/** Weights of the kinds of guests. */
const WEIGHTS: Readonly<Record<Type, number>> = {
  [Type.NORMAL]: 58,
  [Type.GENERAL]: 24,
  [Type.GOD]: 4,
  [Type.BACK]: 14,
  [Type.PERMANENT]: 8,
  [Type.ACTIVITY]: 8,
};

/** Number of guests, and the player's levels that add one each. */
const SEATS = 5;
const LEVELS_FOR_SEATS = [60, 120];

const guestOf = ({ ident, npcType, name }: NpcDialogRow): Candidate => ({
  npcId: ident,
  npcType,
  name,
});

const nameOf = ({ npcId, npcType }: TavernGuest): string | undefined =>
  npcType === Type.GENERAL
    ? [...generals.values()].find((general) => general.npcId === npcId)?.name
    : people.getItemById(npcId)?.name;

/**
 * Lets new guests come: nobody twice, nobody who has just been there, and no general who serves the
 * player already. Those whom one meets least sit in the middle.
 *
 * @param mayCome Whether somebody out of the table of guests comes at all.
 * @param isGodAsked Then one of them is a god.
 */
export function receiveGuests(
  player: Player,
  former: readonly TavernGuest[],
  mayCome: (row: NpcDialogRow) => boolean,
  isGodAsked = false,
): TavernGuest[] {
  const seen = new Set(former.map(nameOf));
  const own = new Set([...player.generals, ...player.recruits.values()].map(({ name }) => name));
  const candidates = [
    ...Object.values(people.json).filter(mayCome).map(guestOf),
    ...[...generals.values()].filter(({ name }) => !own.has(name)),
  ];
  const seats = SEATS + LEVELS_FOR_SEATS.filter((level) => player.level >= level).length;
  const guests: TavernGuest[] = [];
  while (guests.length < seats) {
    const left = candidates.filter(({ name }) => !seen.has(name));
    const types = [...new Set(left.map(({ npcType }) => npcType))];
    const [choice] = drawByWeight(types.map((type) => ({ type, weight: WEIGHTS[type] })));
    const type = isGodAsked && guests.length === 0 ? Type.GOD : choice.type;
    const ofType = left.filter(({ npcType }) => npcType === type);
    const { name, ...guest } = ofType[roll(ofType.length)];
    seen.add(name);
    guests.push(guest);
  }
  return guests.sort((one, other) => other.npcType - one.npcType);
}

/** Replaces one of the ordinary guests. */
export function changeGuest(guests: readonly TavernGuest[]): TavernGuest[] {
  const usual = guests.filter(({ npcType }) => npcType === Type.NORMAL);
  const [leaving] = draw(usual, 1);
  const others = people
    .getInfosByType(Type.NORMAL)
    .filter(({ ident }) => usual.every(({ npcId }) => npcId !== ident));
  const next = { npcId: others[roll(others.length)].ident, npcType: Type.NORMAL };
  return guests.map((guest) => (guest === leaving ? next : guest));
}
