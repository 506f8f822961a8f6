/*
 * Plays the elite chapters through protocol messages and checks the order of the enemies, the
 * daily allowance and the price of cards. The first test starts from a veteran's half-finished
 * chapter and completes it; the second compares a veteran with a new account.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import formations from '../formation/formations.feature';
import elite from './eliteChapters.feature';

/** Last chapter of a veteran account, with three of eight enemies beaten. */
const LAST = 6;

test('the enemies of an elite chapter fall one after another, then it can be fought at once', () => {
  const { player, ask } = play([formations, elite], true);
  const info = () =>
    ask(Protocol.C_2_S_ELITE_INSTANCE_INFO, { ident: LAST }).get(
      Protocol.S_2_C_ELITE_INSTANCE_INFO,
    );
  const attack = () => {
    // This number of soldiers beats every enemy.
    for (const general of player.generals) {
      Object.assign(general, { max_soldiers: 500_000, current_soldiers: 500_000 });
    }
    // A refused attack sends a different message, so this lookup gives undefined.
    return ask(Protocol.C_2_S_ELITE_INSTANCE_ATTACK, { ident: LAST, is_show: 0 }).get(
      Protocol.S_2_C_ELITE_INSTANCE_ATTACK,
    );
  };
  expect(info()).toMatchObject({ attack_left: 10, index: 3, auto_attack: 0 });
  // Five victories, from index 3 to 7, complete the chapter and use five of the ten daily attacks.
  const merits = [3, 4, 5, 6, 7].map((index) => {
    const before = player.goods.get(Kind.MILITARY);
    expect(attack()).toMatchObject({ ident: LAST, index, result: 1 });
    // From then on a festival doubles it, as in other chapters.
    player.bonuses.set(FS_INCOME_TYPE.FS_ADD_BATTLE_GESTE, 1);
    return player.goods.get(Kind.MILITARY) - before;
  });
  // The bonus is set after the first measured attack, so only the first entry is without it.
  expect(merits[1]).toBe(2 * merits[0]);
  // No enemy is left at index 8; the refusal costs nothing, which is why 5 attacks remain below.
  expect(attack()).toBeUndefined();
  expect(info()).toMatchObject({ attack_left: 5, index: 8, auto_attack: 1 });
});

test('a card is paid in gold, and only where the chapter is open', () => {
  const buy = (isVeteran: boolean) => {
    const { player, ask } = play([elite], isVeteran);
    player.goods.add(Kind.GOLD, 100);
    const before = player.goods.get(Kind.GOLD);
    ask(Protocol.C_2_S_ELITE_CARD_BUY, { card_id: 1, value: 3 });
    return before - player.goods.get(Kind.GOLD);
  };
  // Three cards cost 60 gold together; the new account has enough gold too, but chapter 1 is still
  // closed to it.
  expect([buy(true), buy(false)]).toEqual([60, 0]);
});
