/*
 * Answers the player's requests for four rankings and hands out the prizes for points in the war.
 * Personal and legion points come from the present war, while contributions are read from the
 * warlords and legions of the realm. Each ranking goes out as a list followed by a closing message
 * with the player's own place, where zeros and empty names stand for a player who isn't ranked.
 * Claimed prizes are remembered per player and forgotten once the realm has another war record.
 */
import { Protocol } from '@/network/protocol/Protocol';
import { RedLandBattleRewards } from '@/static_data/RedLandBattleRewards';
import { feature } from '../feature';
import { table } from '../table';
import { batchesOf } from './news';
import { realmOf, warlordOf } from './Realm';
import { placeOf, ranked } from './standings';
import type { WarRecord } from './WarRecord';

const scores = table(RedLandBattleRewards).getScores();

/** Rankings of the war and of contributions, and rewards for points. */
export default feature((player, service) => {
  const { on, send, gain } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);

  // Points, and the rewards that the player has claimed

  let war: WarRecord | undefined;
  const claimed = new Set<number>();
  /** Claimed rewards of the present war. */
  const claims = () => {
    // A new war is noticed by its record being another object, and only when someone asks. Reading
    // the set directly would therefore still show the claims of the previous war.
    if (war !== realm().record) claimed.clear();
    war = realm().record;
    return claimed;
  };

  on(Protocol.C_2_S_NEWWORLD_PERSONAL_INTEGRAL_RANK, () => {
    realm().live();
    const list = ranked(realm());
    const rows = list.map((one, place) => ({
      acc_id: one.id,
      rank: place + 1,
      country_id: one.country,
      integral: one.score,
      legion_id: one.legion?.id ?? 0,
      name: one.name,
      server_id: one.server.id,
      legion_name: one.legion?.name ?? '',
    }));
    for (const player_rank_ary of batchesOf(rows)) {
      send(Protocol.S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_BEGIN, { player_rank_ary });
    }
    const warlord = self();
    // The comparison is needed because a plain sort() orders numbers as text, with 1000 before
    // 200. The spread leaves the set itself untouched.
    const integral_ary = [...claims()].sort((one, other) => one - other);
    send(Protocol.S_2_C_NEWWORLD_PERSONAL_INTEGRAL_RANK_END, {
      rank: placeOf(warlord, realm()),
      integral: warlord?.score ?? 0,
      rank_max: list.length,
      legion_id: warlord?.legion?.id ?? 0,
      legion_name: warlord?.legion?.name ?? '',
      integral_ary,
    });
  });

  on(Protocol.C_2_S_NEWWORLD_GET_INTEGRAL_RANK_REWARD, ({ integral }) => {
    // The client names a prize by its exact score; a number that isn't in the table finds none and
    // gets result 1.
    const prize = scores.find(({ score }) => score === integral);
    const isDue = prize && (self()?.score ?? 0) > integral && !claims().has(integral);
    if (isDue) {
      // Recorded together with the gain, so that a repeated request finds the score in claims()
      // and is refused.
      claims().add(integral);
      gain(...prize.Reward);
    }
    send(Protocol.S_2_C_NEWWORLD_GET_INTEGRAL_RANK_REWARD, { result: isDue ? 0 : 1, integral });
  });

  on(Protocol.C_2_S_NEWWORLD_LEGION_INTEGRAL_RANK, () => {
    const { record } = realm();
    // The rank is the position in the record's own list, which isn't sorted again here.
    const legion_rank_ary = record.legions.map((legion, place) => ({
      rank: place + 1,
      country_id: legion.country,
      integral: record.scoreOf(legion),
      legion_id: legion.id,
      legion_name: legion.name,
    }));
    send(Protocol.S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_BEGIN, { legion_rank_ary });
    // A player without a legion compares undefined with the ids, finds no row and gets the zeros
    // below.
    const own = legion_rank_ary.find(({ legion_id }) => legion_id === self()?.legion?.id);
    const { rank = 0, integral = 0, legion_id = 0, legion_name = '' } = own ?? {};
    send(Protocol.S_2_C_NEWWORLD_LEGION_INTEGRAL_RANK_END, {
      ...{ rank, integral, legion_id, legion_name },
    });
  });

  // Ranking of contributions since each legion's founding, also for single cities

  on(Protocol.C_2_S_NEWWORLD_PLAYER_RANK_INFO, ({ rank_type }) => {
    // Lords without a legion are left out, so the ranks count only legion members.
    const list = realm()
      .warlords.filter(({ legion }) => legion)
      .toSorted((one, other) => other.contribute - one.contribute);
    const rank_ary = list.map((one, place) => ({
      acc_id: one.id,
      rank: place + 1,
      country_id: one.country,
      value: one.contribute,
      name: one.name,
      server_id: one.server.id,
      server_name: one.server.name,
    }));
    for (const batch of batchesOf(rank_ary)) {
      send(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO, { rank_ary: batch });
    }
    // The fallback to list[0] only gives indexOf a value when there is no warlord; the next line
    // then replaces that row's figures by zeros. A lord without a legion gives index -1 and thus
    // no row.
    const { rank = 0, value = 0 } = rank_ary[list.indexOf(self() ?? list[0])] ?? {};
    const own = self()?.legion ? { rank, value } : { rank: 0, value: 0 };
    send(Protocol.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END, { rank_type, ...own });
  });

  on(Protocol.C_2_S_NEWWORLD_LEGION_RANK_INFO, () => {
    // Adds up the members before sorting: legions with 30 + 20 and with 45 get the values 50 and
    // 45, and so ranks 1 and 2.
    const rank_ary = realm()
      .legions.map(({ name: legion_name, country: country_id, members }) => ({
        legion_name,
        country_id,
        value: members.reduce((sum, { contribute }) => sum + contribute, 0),
      }))
      .sort((one, other) => other.value - one.value)
      .map((legion, place) => ({ ...legion, rank: place + 1 }));
    send(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO, { rank_ary });
    // Matched by name, since these rows carry no legion id.
    const own = rank_ary.find(({ legion_name }) => legion_name === self()?.legion?.name);
    const { rank = 0, value = 0, legion_name = '' } = own ?? {};
    send(Protocol.S_2_C_NEWWORLD_LEGION_RANK_INFO_END, { rank, value, legion_name });
  });
});
