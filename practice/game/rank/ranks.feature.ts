/*
 * Answers a request for a ranking with one page of the list and the player's own place. Each
 * request lets the simulated lords grow, measures the players anew and sorts them, so no ranking
 * is stored between requests.
 */
import { RankTypeEnum } from '@/core/enum/RankEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { RANKS_ON_PAGE } from '@/rules/ranks';
import { powerOfLord } from '../arena/arenaFights';
import { feature } from '../feature';
import { neighbours } from '../homes';
import type { Player } from '../Player';
import { letThemGrow, meritOf } from './ranks';

const { ATTACK, LEVEL, POWER } = RankTypeEnum;
/** Number of ranks in an answer, two pages of the client. */
const PAGE = 2 * RANKS_ON_PAGE;

/** Rankings of the server. */
export default feature((player, service) => {
  const { on, send, lords } = service;
  const measures: Partial<Record<RankTypeEnum, (one: Player) => number>> = {
    [ATTACK]: meritOf,
    [LEVEL]: ({ level }) => level,
    // Tells powerOfLord whether the player is one of the simulated lords.
    [POWER]: (one) => powerOfLord(one, lords().includes(one)),
  };

  /** Ranked players, the best first; among equals the earlier one comes first. */
  const ranked = (measure: (one: Player) => number) => {
    letThemGrow(lords());
    return neighbours(service)
      .map((one) => ({ one, value: Math.round(measure(one)) }))
      .sort((a, b) => b.value - a.value);
  };

  on(Protocol.C_2_S_LOAD_RANK_INFO, ({ rank_type, page_id }) => {
    const measure = measures[rank_type as RankTypeEnum];
    // Unknown kinds of ranking get no answer.
    if (!measure) return;
    const list = ranked(measure);
    send(Protocol.S_2_C_LOAD_RANK_INFO, {
      rank_type,
      player_total_num: list.length,
      rank_info_ary: list.slice((page_id - 1) * PAGE, page_id * PAGE).map(({ one, value }) => {
        return { player_name: one.name, country_id: one.info.country_id, attack_value: value };
      }),
    });
    // The place is sought in the whole list, not the page. A player who isn't in it gets -1 here,
    // and so rank 0 and value 0.
    const place = list.findIndex(({ one }) => one === player);
    send(Protocol.S_2_C_RANK_SELF_INFO, { value: list[place]?.value ?? 0, rank: place + 1 });
  });
});
