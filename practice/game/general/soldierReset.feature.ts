/*
 * Offers a general two random soldiers of the present level for a price, and swaps them in when
 * the lord accepts. The offer waits in the general's rebuild fields between the two requests, so
 * drawing it leaves the soldiers in use as they are. Free resets are spent before paid ones, and
 * the counters belong to the player, so generals share them.
 */
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind, SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { priceOfReset } from '@/rules/soldiers';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import type { Player } from '../Player';
import { tellPower } from '../power';
import { armsAt, isSkin, plainOf, skinsFor, soldierOf, troopsOf } from './troops';

/** One in this many offered soldiers has a new skin. */
const SKIN_IN = 4;
const LOCK = 0;
const TAKE = 0;

/** Exchange of a general's soldiers for two random kinds. One of the present kinds can be locked. */
export default feature((player, { on, send, pay }) => {
  const { soldierResets: resets } = player;
  const find = (id: number) => player.generals.find((general) => general.id === id);

  on(Protocol.C_2_S_GENERAL_EXTRA_SET_SOLDIER_LOCK, ({ general_id, soldier_id, state }) => {
    const general = find(general_id);
    if (!general || !ledBy(general).includes(soldier_id)) return;
    general.lock_soldier_id = state === LOCK ? soldier_id : 0;
    send(Protocol.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, { general_id, soldier_id, state });
  });
  on(Protocol.C_2_S_REBUILD_SOLDIER, ({ general_id }) => {
    const general = find(general_id);
    if (!general || levelOf(general) === SOLDIER_LEVEL.LVL_0) return;
    // The lock is compared with the soldiers led now, since the locked id may have been replaced
    // after it was stored.
    const isLocked = ledBy(general).includes(general.lock_soldier_id);
    const discount = player.discountOn(DISCOUNT_TYPE.SOLDIER_REBUILD);
    // Reckoned from the counters as they stand before this reset moves them.
    const price = priceOfReset({ ...resets, isLocked, discount });
    if (!pay({ costType: Kind.GOLD, value: price })) return;
    if (resets.free > 0) resets.free--;
    else resets.paid++;
    const [soldier_id_1, soldier_id_2] = offer(player, general);
    general.rebuild_soldier_id_1 = soldier_id_1;
    general.rebuild_soldier_id_2 = soldier_id_2;
    send(Protocol.S_2_C_REBUILD_SOLDIER_IDS, { general_id, soldier_id_1, soldier_id_2 });
  });
  on(Protocol.C_2_S_REBUILD_SOLDIER_RES, ({ general_id, op }) => {
    const general = find(general_id);
    // A 0 stands for no open offer, and the defaults cover an unknown general too.
    const { rebuild_soldier_id_1: first = 0, rebuild_soldier_id_2: second = 0 } = general ?? {};
    if (!general || op !== TAKE || !first || !second) return;
    // Has to be read before the ids are overwritten. The slot in use then stays in use, with its
    // new soldier.
    const isFirst = general.battle_soldier_id === general.soldier_id_1;
    general.soldier_id_1 = first;
    general.soldier_id_2 = second;
    general.battle_soldier_id = isFirst ? first : second;
    const troops = troopsOf(player, general_id);
    for (const id of [first, second].filter(isSkin)) troops.wear(id);
    tellPower(player, send);
    const ids = { soldier_id_1: first, soldier_id_2: second };
    send(Protocol.S_2_C_REBUILD_SOLDIER_RES, { general_id, op, ...ids });
  });
});

const ledBy = ({ soldier_id_1, soldier_id_2 }: GeneralInfo) => [soldier_id_1, soldier_id_2];
/**
 * Judged by the first soldier alone; an unknown id counts as level 0.
 */
const levelOf = ({ soldier_id_1 }: GeneralInfo): number => soldierOf(soldier_id_1)?.level ?? 0;

/** Two different kinds of the present level; a locked one stays. */
function offer(player: Player, general: GeneralInfo): [first: number, second: number] {
  const troops = troopsOf(player, general.id);
  const locked = general.lock_soldier_id;
  const lockedArm = soldierOf(locked)?.type;
  const arms = armsAt(Math.min(levelOf(general), SOLDIER_LEVEL.LVL_MAX));
  // Without this, the draw could offer the arm of the locked soldier a second time.
  const others = arms.filter(({ type }) => type !== lockedArm);
  const [one, other] = draw(others, 2).map(({ ident }) => {
    const form = troops.formOf(ident);
    const [skin] = skinsFor(plainOf(form)).filter((id) => !troops.skins.has(id));
    // A roll other than 0 gives the usual form, and so does a kind without a skin left to win.
    if (!skin || roll(SKIN_IN) > 0) return form;
    troops.skins.add(skin);
    return skin;
  });
  // A locked soldier keeps its slot: with 202 locked in the second, the offer is the first draw
  // and 202.
  if (locked === general.soldier_id_1) return [locked, other];
  return [one, locked === general.soldier_id_2 ? locked : other];
}
