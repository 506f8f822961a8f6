/*
 * Answers who has beaten an enemy of the campaign by letting simulated lords of the wanted country
 * fight him. Both requests go through winners, which picks the lords, runs the fights and keeps
 * the result; they differ in the order of the lords and in the form of the reply. The report ids
 * come from those fights.
 */
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { GeneralAvatarTypeEnum } from '@/core/enum/GeneralEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import { findEnemy } from '../chapters';
import { feature } from '../feature';
import type { Player } from '../Player';
import { powerOf } from '../power';

/** How many winners are told, and how many lords try at most. */
const RECORDS = 6;
const TRIES = 16;
const SERVER = '桃园结义';

interface Victory {
  readonly lord: Player;
  readonly report_id: string;
}

/** How other lords have beaten the enemies of the campaign. They fight when somebody asks for the first time. */
export default feature((_player, { on, send, lords, battlefield }) => {
  // Kept for as long as the feature lives, so later growth of a lord does not change a list once
  // told.
  const known = new Map<string, readonly Victory[]>();

  /** Those of one country who have won; the weakest are the best teachers, the strongest the most famous. */
  const winners = (
    chapter: number,
    npcId: number,
    country: number,
    order: 'weakest' | 'strongest',
  ) => {
    const key = [chapter, npcId, country, order].join();
    const enemy = findEnemy(chapter, npcId);
    const found = known.get(key);
    // An empty list is truthy, so a search without winners is not repeated either. An unknown
    // enemy gives an empty list that is not stored.
    if (found || !enemy) return found ?? [];
    // Strength is judged by level alone, and lords below the level of the enemy's army are left
    // out. The filter makes a new array, so sorting does not disturb the shared list of lords.
    const candidates = lords()
      .filter(({ info, level }) => info.country_id === country && level >= enemy.army.level)
      .sort((one, other) => (one.level - other.level) * (order === 'weakest' ? 1 : -1));
    const victories: Victory[] = [];
    // Fights are run only until six are won, and 16 at most, even if fewer than six lords have won
    // by then.
    for (const lord of candidates.slice(0, TRIES)) {
      const { result, reportId } = battlefield.fight(armyOf(lord), enemy.army);
      if (result === BattleResultEnum.WIN) victories.push({ lord, report_id: reportId });
      if (victories.length === RECORDS) break;
    }
    known.set(key, victories);
    return victories;
  };

  on(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_GUIDE, ({ instance_id, npc_id, country_id }) =>
    send(Protocol.S_2_C_INSTANCE_NPC_GUIDE, {
      instance_id,
      npc_id,
      npc_guide_ary: winners(instance_id, npc_id, country_id, 'weakest').map(
        ({ lord, report_id }) => ({ attacker_name: lord.name, level: lord.level, report_id }),
      ),
    }),
  );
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
