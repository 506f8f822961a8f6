/*
 * Shows how other lords of a country have beaten a campaign enemy. Nothing is recorded in advance:
 * suitable lords are made to fight the enemy at the first request, and the victories are kept in
 * `known` so that later requests get the same lists. The guide request asks for the weakest
 * winners and puts the player's own victory first; the honour roll asks for the strongest.
 */
import { GeneralAvatarTypeEnum } from '@/core/enum/GeneralEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { powerOf } from '../power';
import { findEnemy } from './chapters';
import { findWinners, type Victory } from './winners';

const SERVER = '桃园结义';

/** Victories of other lords over campaign enemies, simulated at the first request. */
export default feature((player, { on, send, lords, battlefield }) => {
  const known = new Map<string, readonly Victory[]>();

  /** Winners from one country: the weakest serve as guides, the strongest for the honour roll. */
  const winners = (
    chapter: number,
    npcId: number,
    country: number,
    order: 'weakest' | 'strongest',
  ) => {
    // The order is part of the key, because the same enemy and country have a different list for
    // each.
    const key = [chapter, npcId, country, order].join();
    const enemy = findEnemy(chapter, npcId);
    const found = known.get(key);
    // An empty list is truthy, so a search that found nobody is not repeated. Unknown enemies are
    // answered here without being stored.
    if (found || !enemy) return found ?? [];
    // `filter` makes a new array, so sorting it leaves the list from `lords` alone. Lords below
    // the level of the enemy's army are not tried.
    const candidates = lords()
      .filter(({ info, level }) => info.country_id === country && level >= enemy.army.level)
      .sort((one, other) => (one.level - other.level) * (order === 'weakest' ? 1 : -1));
    const victories = findWinners(candidates, enemy.army, battlefield);
    known.set(key, victories);
    return victories;
  };

  // Not kept in `known`: the player may beat the enemy between two requests, so it is worked out
  // each time.
  const ownVictory = (chapter: number, npcId: number, country: number) => {
    const enemy = findEnemy(chapter, npcId);
    const hasWon = country === player.info.country_id && player.beaten.get(chapter)?.has(npcId);
    return enemy && hasWon ? findWinners([player], enemy.army, battlefield) : [];
  };

  on(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_GUIDE, ({ instance_id, npc_id, country_id }) =>
    send(Protocol.S_2_C_INSTANCE_NPC_GUIDE, {
      instance_id,
      npc_id,
      npc_guide_ary: [
        ...ownVictory(instance_id, npc_id, country_id),
        ...winners(instance_id, npc_id, country_id, 'weakest'),
      ].map(({ lord, report_id }) => ({ attacker_name: lord.name, level: lord.level, report_id })),
    }),
  );
  // Takes the portrait from the first general, so each winner must have at least one. The power is
  // the sum over all his generals, rounded once at the end.
  on(Protocol.C_2_S_REMOTE_INSTANCE_NPC_GUIDE, ({ instance_id, npc_id, country_id }) =>
    send(Protocol.S_2_C_REMOTE_INSTANCE_NPC_GUIDE, {
      country_id,
      instance_id,
      npc_id,
      npc_guide_ary: winners(instance_id, npc_id, country_id, 'strongest').map(
        ({ lord, report_id }) => ({
          img_type: GeneralAvatarTypeEnum.INIT_GENERAL,
          img_id: lord.generals[0].id,
          power: Math.round(
            lord.generals.reduce((sum, general) => sum + powerOf(lord, general), 0),
          ),
          report_id,
          name: lord.name,
          server_name: SERVER,
          report_address: '',
        }),
      ),
    }),
  );
});
