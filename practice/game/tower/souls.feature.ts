/*
 * Keeps the experience of the weapon souls and turns it into levels, which feed the player's power
 * and progress. Injected souls and resets both end in `take`, which replaces the experience,
 * recalculates the levels and informs the client. The order of `rows` ties together experience,
 * limits and gains, so all these arrays must keep it. A lock blocks resets, but not injections.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { nameSouls, priceOfReset, SoulReset, UNLOCK_SECONDS } from '@/rules/souls';
import { SoulsJson } from '@/static_data/SoulsJson';
import { sum } from '@/utils/sum';
import { feature } from '../feature';
import { table } from '../table';
import { endOf, secondsUntil } from '../time';

const POWER_OF_LEVEL = 10;
const LOCKED = -1;
/** Experience of a veteran account's souls, and its unspent weapon souls. */
const VETERAN = { exp: [46_000, 21_500, 63_000, 14_200, 33_000], souls: 900_000 };

const souls = table(SoulsJson);
const rows = Object.values(souls.json);
/** Largest experience of each soul. */
const TOPS = rows.map(({ ident }) => souls.getTopExp(ident));

/** Five weapon souls, which strengthen all generals and armies. */
export default feature((player, { on, send, pay }) => {
  // A copy, so that the shared constant is not tied to this player's state.
  let exp = player.isVeteran ? [...VETERAN.exp] : rows.map(() => 0);
  /** End of the lock: `LOCKED` without end, 0 if unlocked. */
  let lock = 0;
  if (player.isVeteran) player.goods.add(Kind.SOULWILL, VETERAN.souls);

  const levels = () => rows.map(({ costType }, i) => souls.getSoulLevel(costType, exp[i]));
  // Must follow each change of `exp`, since levels, power and progress are stored on the player
  // and not derived when read.
  const reckonPower = () => {
    for (const [i, level] of levels().entries()) player.soulLevels.set(rows[i].ident, level);
    const level = sum(levels());
    player.powerShares.generalSoulVal = level * POWER_OF_LEVEL;
    player.progress.general_soul_total = level;
  };
  const isLocked = () => lock === LOCKED || secondsUntil(lock) > 0;
  const tell = () => {
    // A lock that has run out is cleared here, so that the client gets 0 and not a past time. The
    // end is held in milliseconds and sent in seconds, rounded up.
    if (!isLocked()) lock = 0;
    const astrology = lock === LOCKED ? LOCKED : Math.ceil(lock / 1000);
    send(Protocol.S_2_C_GENERAL_SOUL_INFO, { ...nameSouls(exp), astrology });
  };
  const take = (next: number[]) => {
    exp = next;
    reckonPower();
    tell();
  };
  const isOpen = () => player.level >= CommonConfig.GENERAL_SOUL_OPEN_LEVEL;
  // Sets the player's levels and power before the first request arrives.
  reckonPower();

  on(Protocol.C_2_S_GENERAL_SOUL_INFO, tell);

  on(Protocol.C_2_S_GENERAL_SOUL_LEVELUP, ({ value }) => {
    const room = exp.map((held, i) => TOPS[i] - held);
    // The price follows from what was really dealt out, so an amount beyond the free room is not
    // charged. Negative amounts and full souls give a price of 0 and are refused.
    const gains = deal(Math.floor(value / CommonConfig.SOUL_MULIPLE_COUNT), room);
    const price = sum(gains) * CommonConfig.SOUL_MULIPLE_COUNT;
    if (!isOpen() || price <= 0 || !pay({ costType: Kind.SOULWILL, value: price })) return;
    // This answer carries the gains; the new totals follow from `take`.
    send(Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP, { ...nameSouls(gains), extraExp: 0 });
    take(exp.map((held, i) => held + gains[i]));
  });

  on(Protocol.C_2_S_GENERAL_SOUL_RESET, ({ resetType }) => {
    const total = sum(exp);
    const isKnown = resetType in SoulReset;
    if (!isKnown || !isOpen() || isLocked() || total === 0) return;
    if (!pay(priceOfReset(resetType, levels()))) return;
    const share = Math.floor(total / rows.length);
    // The first soul takes the remainder: 103 among five gives 23, 20, 20, 20 and 20. No
    // experience is lost.
    const even = rows.map((_, i) => (i === 0 ? total - share * (rows.length - 1) : share));
    const next = resetType === SoulReset.EVENLY ? even : deal(total, TOPS);
    send(Protocol.S_2_C_GENERAL_SOUL_RESET, nameSouls(next));
    take(next);
  });

  on(Protocol.C_2_S_GENERAL_SOUL_LOCK, () => {
    // From the endless lock this starts the countdown. In any other state, even during a
    // countdown, it locks again without end.
    lock = lock === LOCKED ? endOf(UNLOCK_SECONDS) : LOCKED;
    tell();
  });
});

/** Random distribution of an amount, up to the room of each part. */
function deal(amount: number, room: readonly number[]): number[] {
  const shares = room.map(() => 0);
  // Without this limit the loop could not end once all parts are full.
  let left = Math.min(amount, sum(room));
  while (left > 0) {
    // Full parts drop out, and what they could not take is dealt again in the next round.
    const open = room.flatMap((most, i) => (shares[i] < most ? [i] : []));
    // The base of 0.2 keeps each weight above zero, so that no open part goes empty by a tiny
    // random number.
    const weights = open.map(() => 0.2 + Math.random());
    // Rounding up makes each round progress, but can promise too much: 10 among three equal
    // weights gives 4, 4 and 4. The minimum with `left` below cuts the last to 2.
    const portions = weights.map((weight) => Math.ceil((left * weight) / sum(weights)));
    for (const [at, i] of open.entries()) {
      const portion = Math.min(portions[at], left, room[i] - shares[i]);
      shares[i] += portion;
      left -= portion;
    }
  }
  return shares;
}
