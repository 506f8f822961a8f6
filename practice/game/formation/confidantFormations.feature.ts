/*
 * Keeps two things on the player: the companions, which map each formation's places to confidants,
 * and the bonds, which pair a general with a confidant. Requests by hand and automatic ones both
 * pass through place, which settles the wishes and sends the result. Bonds take effect only when
 * arrange turns them into wishes, so a new pair leaves the present places as they are.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { BattleInfo } from '@/network/protocol/ProtocolFormation';
import { FREE_BONDS, MOST_BONDS_FOR_SALE, priceOfBond } from '@/rules/battleFormations';
import { feature } from '../feature';
import { placesOf } from '../places';
import { practise } from './practise';

/**
 * Marks an empty place or the open half of a bond, so no real id may be 0.
 */
const NOBODY = 0;
type Wish = [place: number, confidant: number];

/**
 * Confidants behind the generals of each formation, and fixed pairs, which automatic arrangements
 * keep together.
 */
export default feature((player, { on, send, pay }) => {
  const { formations, generals, confidants, companions, bonds } = player;
  const addBond = () => bonds.push({ generalId: NOBODY, bosomFriendId: NOBODY });
  // Only tops up: bonds that the player already has are kept, and none are added once the free
  // number is reached.
  while (bonds.length < FREE_BONDS) addBond();

  const battleOf = (formationId: number): BattleInfo[] =>
    placesOf(formationId).map((index) => {
      const id = companions.get(formationId)?.get(index) ?? NOBODY;
      // The lady may have left the player since.
      return { index, id: confidants.has(id) ? id : NOBODY };
    });

  /** Places confidants as requested: open places only, and each of the player's own once. */
  const settle = (formationId: number, wishes: Iterable<Wish>) => {
    // A formation that the player does not have counts as level 0.
    const open = placesOf(formationId, formations.get(formationId)?.level ?? 0);
    const placed = new Map<number, number>();
    // Earlier wishes win: if places 2 and 4 both ask for confidant 1, she stands at 2 and the
    // other wish is dropped without notice. NOBODY falls out here too, as it is no confidant's id.
    for (const [at, id] of wishes) {
      const isFree = open.includes(at) && ![...placed.values()].includes(id);
      if (isFree && confidants.has(id)) placed.set(at, id);
    }
    // Replaces the whole arrangement, so a place without a granted wish ends up empty.
    companions.set(formationId, placed);
  };
  const place = (formation_id: number, wishes: Iterable<Wish>, is_auto = 0) => {
    settle(formation_id, wishes);
    send(Protocol.S_2_C_BOSOM_FRIEND_BATTLE, {
      is_auto,
      formation_id,
      battle: battleOf(formation_id),
    });
  };

  /** Arranges the fixed pairs first, and the remaining confidants behind the others. */
  const arrange = (formationId: number): Wish[] => {
    const members = formations.get(formationId)?.generals ?? new Map<number, number>();
    const bound = bonds.map(({ bosomFriendId }) => bosomFriendId);
    // A bound confidant is held back even if her general is not in this formation.
    const others = [...confidants].filter((id) => !bound.includes(id));
    return placesOf(formationId).map((at) => {
      const bond = bonds.find(({ generalId }) => generalId && generalId === members.get(at));
      // A pair without a confidant has 0 here, so its general is served from the others like an
      // unbound one. The queue is only drawn on when needed, and once it is empty the place gets
      // NOBODY.
      return [at, bond?.bosomFriendId || (others.shift() ?? NOBODY)];
    });
  };

  const tell = () =>
    send(Protocol.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, {
      battle_info: [...formations].map(([formation_id, { level }]) => {
        return { formation_id, open_loc_info: 0, lvl: level, battle: battleOf(formation_id) };
      }),
    });
  on(Protocol.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE, () => {
    // Settling gives each formation an entry, even an empty one, so this runs once and does not
    // undo later choices.
    if (player.isVeteran && companions.size === 0) {
      for (const id of formations.keys()) settle(id, arrange(id));
    }
    tell();
  });
  let level = practise(player);
  player.deeds.onAdd(() => {
    // Many deeds leave the level as it was; the list is sent again only when it has changed.
    if (practise(player) === level) return;
    level = practise(player);
    tell();
  });
  on(Protocol.C_2_S_BOSOM_FRIEND_BATTLE, ({ formation_id, battle }) =>
    place(
      formation_id,
      battle.map(({ pos, id }) => [pos, id]),
    ),
  );
  on(Protocol.C_2_S_AUTO_BOSOM_FRIEND_BATTLE, ({ formation_id }) =>
    place(formation_id, arrange(formation_id), 1),
  );

  const tellBonds = () => send(Protocol.S_2_C_CONFIDANT_BIND_GENERAL, { bosomFriendBind: bonds });
  on(Protocol.C_2_S_CONFIDANT_BIND_GENERAL_NUM_INFO, tellBonds);
  on(Protocol.C_2_S_CONFIDANT_BIND_GENERAL, ({ generalId, bosomFriendI: bosomFriendId, pos }) => {
    // An id of 0 is let through, so that a pair can be dissolved.
    const isOwn = !generalId || generals.some(({ id }) => id === generalId);
    if (bonds[pos] && isOwn && (!bosomFriendId || confidants.has(bosomFriendId))) {
      // A new pair removes both from their former ones.
      for (const bond of bonds) {
        // Must come before the new pair is written, or the pair would be cleared with the old
        // ones.
        if (bond.generalId === generalId) bond.generalId = NOBODY;
        if (bond.bosomFriendId === bosomFriendId) bond.bosomFriendId = NOBODY;
      }
      bonds[pos] = { generalId, bosomFriendId };
    }
    tellBonds();
  });
  on(Protocol.C_2_S_CONFIDANT_BIND_GENERAL_NUM_ADD, () => {
    const bought = bonds.length - FREE_BONDS;
    const price = { costType: Kind.GOLD, value: priceOfBond(bought) };
    // The limit is checked before paying, so nothing is charged beyond it. The answer goes out
    // either way, with the old number if no bond was added.
    if (bought < MOST_BONDS_FOR_SALE && pay(price)) addBond();
    send(Protocol.S_2_C_CONFIDANT_BIND_GENERAL_NUM, { bindGeneralNum: bonds.length - FREE_BONDS });
  });
});
