import { RankTypeEnum } from '@/core/enum/RankEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { RANKS_ON_PAGE } from '@/rules/ranks';
import { feature } from '../feature';
import { neighbours, portraitOf } from '../homes';
import type { Player } from '../Player';
import { armyPowerOf, letThemGrow, meritOf } from './ranks';

const { ATTACK, LEVEL, POWER } = RankTypeEnum;
/** The client shows two pages of each answer. */
const PAGE = 2 * RANKS_ON_PAGE;
/** The part of somebody's merit that he has won for his corps. */
const FOR_LEGION = 10;

const MEASURES: Partial<Record<RankTypeEnum, (player: Player) => number>> = {
  [ATTACK]: meritOf,
  [LEVEL]: ({ level }) => level,
  [POWER]: armyPowerOf,
};
const contributionOf = (player: Player) => Math.floor(meritOf(player) / FOR_LEGION);

/** The lists of honour: everybody of the server, and the corps. */
export default feature((player, service) => {
  const { on, send, lords } = service;

  /** From the best one down; whoever came first stays before his equals. */
  const ranked = (measure: (one: Player) => number, all = neighbours(service)) => {
    letThemGrow(lords());
    return all
      .map((one) => ({ one, value: Math.round(measure(one)) }))
      .sort((a, b) => b.value - a.value);
  };

  on(Protocol.C_2_S_LOAD_RANK_INFO, ({ rank_type, page_id }) => {
    const measure = MEASURES[rank_type as RankTypeEnum];
    if (!measure) return;
    const list = ranked(measure);
    send(Protocol.S_2_C_LOAD_RANK_INFO, {
      rank_type,
      player_total_num: list.length,
      rank_info_ary: list.slice((page_id - 1) * PAGE, page_id * PAGE).map(({ one, value }) => {
        return { player_name: one.name, country_id: one.info.country_id, attack_value: value };
      }),
    });
    const place = list.findIndex(({ one }) => one === player);
    send(Protocol.S_2_C_RANK_SELF_INFO, { value: list[place]?.value ?? 0, rank: place + 1 });
  });

  on(Protocol.C_2_S_NEWWORLD_PLAYER_RANK_INFO, ({ rank_type }) => {
    const rank_ary = ranked(contributionOf, [...lords()]).map(({ one, value }, place) => {
      const { id: acc_id, name, info } = one;
      const { country_id } = info;
      return { acc_id, rank: place + 1, country_id, value, name, server_id: '', server_name: '' };
    });
    send(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO, { rank_ary });
    send(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END, { rank_type, rank: 0, value: 0 });
  });

  on(Protocol.C_2_S_NEWWORLD_LEGION_RANK_INFO, () => {
    const legions = new Map<string, { country_id: number; value: number }>();
    for (const { one, value } of ranked(contributionOf, [...lords()])) {
      if (!one.corps) continue;
      const { name, country: country_id } = one.corps;
      legions.set(name, { country_id, value: value + (legions.get(name)?.value ?? 0) });
    }
    const rank_ary = [...legions]
      .sort(([, a], [, b]) => b.value - a.value)
      .map(([legion_name, legion], place) => ({ ...legion, legion_name, rank: place + 1 }));
    send(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO, { rank_ary });
    send(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO_END, { rank: 0, value: 0, legion_name: '' });
  });

  /** A lord's card in the new world. */
  on(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO, ({ acc_id }) => {
    const lord = lords().find(({ id }) => id === acc_id);
    if (!lord) return;
    const { name, level, info } = lord;
    send(Protocol.S_2_C_NEWWORLD_PLAYER_INFO, {
      name,
      level,
      country_id: info.country_id,
      server_name: '',
      legion_name: lord.corps?.name ?? '',
      leave_msg: '',
      ...portraitOf(lord),
    });
  });
});
