/*
 * Answers requests about the cities of the new world: sieges, legion shares, a legion's move and
 * the lords living in a quarter. Each handler fetches the realm and the player's warlord afresh,
 * so nothing is remembered between requests. Of the requests, the move alone is refused by rules
 * of its own; it sets the legion's waiting time before it settles it.
 */
import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { endOf } from '../time';
import { batchesOf, statusOf } from './news';
import { memberIn, quartersOf } from './quarters';
import { realmOf, warlordOf } from './Realm';

/** Seconds until a legion can move again. */
const SETTLED = 86_400;
/** Answers to a request for a quarter: found, or out of range at either end. */
const QUARTER = { found: 0, before: 1, behind: 2 };

/** Cities of the new world: shares of the legions, and inhabitants. */
export default feature((player, service) => {
  const { on, send } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);

  on(Protocol.C_2_S_NEWWORLD_REQUEST_CITY_STATUS, () => {
    realm().live();
    const city_status_ary = realm().burning.map(statusOf);
    send(Protocol.S_2_C_NEWWORLD_CITY_STATUS_REFRESH, { city_status_ary });
  });

  on(Protocol.C_2_S_NEWWORLD_REQUEST_CITY_LEGION_OCCUPY_INFO, ({ city_id }) => {
    const war = realm().wars.get(city_id);
    // A city without an entry among the wars gets no answer at all.
    if (!war) return;
    const numberOf = (country: number) =>
      war.troops.filter((troop) => troop.country === country).length;
    const city_legion_ary = [...war.city.shares].map(([{ name }, integral]) => ({
      legion_name: name,
      integral,
    }));
    send(Protocol.S_2_C_NEWWORLD_CITY_LEGION_OCCUPANCY, {
      city_id,
      country_id: war.city.country,
      legion_num: city_legion_ary.length,
      shu_num: numberOf(1),
      wu_num: numberOf(2),
      wei_num: numberOf(3),
      city_legion_ary,
    });
  });

  // Homes of the legions

  on(Protocol.C_2_S_NEWWORLD_MOVEIN_CITY, ({ city_id }) => {
    const { legion, post, country } = self() ?? {};
    // An unknown city gives undefined, which equals no warlord's country. Without a warlord both
    // sides may be undefined and match, but then the post is missing too and the next check
    // refuses.
    const isOwn = realm().cities.get(city_id)?.country === country;
    const mayMove = post === Post.COMMANDER && isOwn && !realm().isOpen;
    // Naming the present home is refused here, so it does not start a new waiting time.
    if (legion && mayMove && legion.settledUntil <= Date.now() && legion.city !== city_id) {
      legion.settledUntil = endOf(SETTLED);
      realm().settle(legion, city_id);
    }
    // The answer names the present home, whether the legion has moved or not.
    send(Protocol.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY, { city_id: legion?.city ?? 0 });
  });

  on(Protocol.C_2_S_NEWWORLD_CITY_LEGION_INFO, ({ city_id, area_index, move }) => {
    const quarters = quartersOf(city_id, realm(), self());
    // With three quarters, index 2 and move 1 give 3, which is answered as behind; index 0 and
    // move -1 give -1, which is before.
    const area = area_index + move;
    const quarter = quarters[area];
    for (const city_legion_ary of batchesOf(quarter?.members.map(memberIn) ?? [])) {
      send(Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_BEGIN, { city_legion_ary });
    }
    const refusal = area < 0 ? QUARTER.before : QUARTER.behind;
    // Follows the batches in every case, even when no quarter was found.
    send(Protocol.S_2_C_NEWWORLD_CITY_LEGION_INFO_END, {
      result: quarter ? QUARTER.found : refusal,
      legion_id: quarter?.id ?? 0,
      flag: quarter?.icon ?? 0,
      country_id: realm().cities.get(city_id)?.country ?? 0,
      area_index: area,
      legion_name: quarter?.name ?? '',
    });
  });
});
