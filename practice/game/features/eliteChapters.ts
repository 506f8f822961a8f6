/*
 * Tells how often a player may attack an elite chapter and carries out automatic attacks. The
 * level opens a chapter, but only veterans can attack it automatically. The attacks left come from
 * eliteAttacks and are not counted per chapter; no fight is run, as each attack simply brings its
 * rewards.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { EliteCardRow } from '@/static_data/EliteCardJson';
import { EliteCfgJson } from '@/static_data/EliteCfgJson';
import { rowsOf } from '../../tables';
import { eliteAttacksLeft, noteEliteAttacks } from '../eliteAttacks';
import { feature } from '../feature';
import { table } from '../table';

const chapters = table(EliteCfgJson);
const cards = rowsOf<EliteCardRow>('EliteCard', 'EliteCard');
/** What each attack brings besides the rewards of the chapter. */
const MERIT = 200;

/** Elite chapters, as far as the lord's men fight them again by themselves: those that a veteran has behind him. */
export default feature((player, { on, send, gain }) => {
  // A chapter without a row needs an infinite level, so it is never open.
  const isOpen = (ident: number) =>
    player.level >= (chapters.getItemById(ident)?.needLevel ?? Infinity);
  const isMastered = (ident: number) => player.isVeteran && isOpen(ident);

  on(Protocol.C_2_S_ELITE_INSTANCE_INFO, ({ ident }) =>
    send(Protocol.S_2_C_ELITE_INSTANCE_INFO, {
      ident,
      attack_left: isOpen(ident) ? eliteAttacksLeft(player) : 0,
      index: 0,
      auto_attack: isMastered(ident) ? 1 : 0,
    }),
  );
  on(Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, ({ ident, attack_num }) => {
    const most = isMastered(ident) ? eliteAttacksLeft(player) : 0;
    // A request for more than is left is cut down, and a negative one becomes 0.
    const count = Math.max(0, Math.min(attack_num, most));
    noteEliteAttacks(player, count);
    const rewards = cards[ident]?.Reward ?? [];
    for (let attack = 0; attack < count; attack++) {
      gain(
        ...rewards.map(({ costType, value, minValue, maxValue, multiplyLv }) => {
          // The middle of the range is given in place of a random amount: 3 to 6 brings 4. If
          // value names a thing, the amount goes into num, otherwise into value itself.
          const amount = Math.floor((minValue + maxValue) / 2);
          return value
            ? { costType, value, num: amount, multiplyLv }
            : { costType, value: amount, multiplyLv };
        }),
      );
    }
    // The merit is gained in one sum after the loop: three attacks bring 600.
    const geste = MERIT * count;
    if (count > 0) gain({ costType: Kind.MILITARY, value: geste });
    send(Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, { ident, geste, count });
  });
});
