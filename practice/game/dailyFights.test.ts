/*
 * Checks the daily limits of two kinds of repeated fights by sending the client's requests to a
 * few features and reading their answers. Each case asks for more than the day allows, and so
 * shows that the number is cut down and not refused as a whole.
 */
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { play } from '../../test/playFeatures';
import campaign from './features/campaign';
import enemies from './features/campaignEnemies';
import fights from './features/campaignFights';
import elite from './features/eliteChapters';
import formations from './features/formations';

const BRONZE = 20;

test('elite chapters are fought again ten times a day, by veterans only', () => {
  const attack = (isVeteran: boolean, attack_num: number) => {
    const { player, ask } = play([elite], isVeteran);
    // Only the difference counts at the end, whatever the account starts with.
    const before = player.goods.get(Kind.MATERIAL, BRONZE);
    const request = { ident: 1, attack_num };
    const answers = [1, 2].map(() =>
      ask(Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK, request).get(
        Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK,
      ),
    );
    return [...answers, player.goods.get(Kind.MATERIAL, BRONZE) - before];
  };
  // Two requests for 7 make 14, but the day allows 10, so the second one gets 3. The ten fights
  // bring 100 bronze together.
  expect(attack(true, 7)).toMatchObject([{ count: 7 }, { count: 3 }, 100]);
  expect(attack(false, 7)).toMatchObject([{ count: 0 }, { count: 0 }, 0]);
});

test('great enemies can be fought five times a day, and the player can ask how often still', () => {
  const { player, ask } = play([formations, campaign, enemies, fights], true);
  const boss = { instance_id: 1, npc_id: 84 };
  const left = () =>
    ask(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, boss).get(Protocol.S_2_C_INSTANCE_NPCINFO);
  expect(left()).toMatchObject({ counts: 5, is_pass: 1 });
  const request = { ...boss, fight_num: 10 };
  // Ten fights are asked for while five are left, and the count must stop at 0.
  ask(Protocol.C_2_S_INSTANCE_SWEEP, request);
  expect(left()).toMatchObject({ counts: 0 });
  expect(player.goods.get(Kind.ORDERS)).toBe(95);
});
