import { CommonConfig } from '@/core/config/CommonConfig';
import { NewWorldMoveStateEnum as MoveState } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type {
  NationalWarBattleHistory,
  NationalWarCityBattleResult,
  Protocol_S2C_NewWorldPlayerMoveStatus,
} from '@/network/protocol/ProtocolNewWorld';
import { secondsSince } from '../time';
import type { Realm } from './Realm';
import type { Bout, War } from './War';
import type { Warlord } from './Warlord';

// Message records of the new world, whose times are in seconds.

const { SHU, WEI, WU } = COUNTRY_TYPE;
/** Largest number of troops that are named for a city. */
const NAMED = 30;

/** Number of list records in one message. */
const BATCH = 10;

export const batchesOf = <Item>(list: readonly Item[]): Item[][] =>
  Array.from({ length: Math.ceil(list.length / BATCH) }, (_, index) =>
    list.slice(BATCH * index, BATCH * (index + 1)),
  );

export const clockOf = (time: number): number => Math.ceil(time / 1000);

/**
 * Converts an end time for a countdown whose length the client knows from its tables, which run
 * slower than this server.
 */
export const slowClockOf = (end: number): number =>
  clockOf(Date.now() + 1000 * secondsSince(Date.now(), end));

export function timesOf({ calendar, isWar }: Realm) {
  const season = calendar.seasonAt(Date.now());
  const war = calendar.warAt(Date.now());
  return {
    season_start_time: clockOf(season.start),
    season_end_time: clockOf(season.end),
    // The client subtracts the real length of a war, while this server's wars are shorter.
    war_start_time: isWar ? clockOf(war.end) - CommonConfig.BATTLE_ACTION_TIME : clockOf(war.start),
    season_name: season.name,
  };
}

export function citiesOf({ cities }: Realm) {
  const city_ary = [...cities.values()].map((city) => ({
    city_id: city.id,
    country_id: city.country,
    defense: city.defence,
    protect_time: clockOf(city.protectedUntil),
  }));
  return { city_ary };
}

export function scoresOf({ record }: Realm) {
  const [shuScore, weiScore, wuScore] = [SHU, WEI, WU].map(
    (country) => record.tallyOf(country).cityScore,
  );
  return { shuScore, weiScore, wuScore };
}

/** Place of a troop. The start of a recalled troop is 0. */
export function moveOf(
  { place, march, life, wins, score }: Warlord,
  isCalledBack = false,
): Draft<Protocol_S2C_NewWorldPlayerMoveStatus> {
  return {
    status: march ? MoveState.MARCHING : MoveState.IN_CITY,
    from_city_id: isCalledBack ? 0 : place,
    to_city_id: march?.to ?? place,
    move_end_time: march ? clockOf(march.end) : 0,
    prepare_cd: 0,
    battle_cd: 0,
    win_num: wins,
    life,
    cur_integral: score,
  };
}

/** All marches; troops that march together are one entry. */
export function marchesOf({ warlords }: Realm) {
  const marches = new Map<string, { member_num: number; end_time: number }>();
  for (const { march, country } of warlords) {
    if (!march) continue;
    const key = [march.from, march.to, country].join();
    const { member_num = 0, end_time = 0 } = marches.get(key) ?? {};
    marches.set(key, {
      member_num: member_num + 1,
      end_time: Math.max(end_time, clockOf(march.end)),
    });
  }
  return [...marches].map(([key, march]) => {
    const [from_city_id, to_city_id, country_id] = key.split(',').map(Number);
    return { from_city_id, to_city_id, country_id, ...march };
  });
}

const counter =
  (troops: readonly Warlord[]) =>
  (country: number): number =>
    troops.filter((one) => one.country === country).length;

/** Troops in a city. */
export function presenceIn({ city, troops }: War) {
  const numberOf = counter(troops);
  const player_info_ary = troops
    .slice(-NAMED)
    .map(({ name, country }) => ({ name, country_id: country }));
  return {
    city_id: city.id,
    shu_num: numberOf(SHU),
    wei_num: numberOf(WEI),
    wu_num: numberOf(WU),
    country_id: city.country,
    player_info_ary,
  };
}

export function statusOf({ city, attackers, defenders, merits }: War) {
  const pointsOf = (wanted: number) =>
    [...merits].reduce((sum, [{ country }, points]) => sum + (country === wanted ? points : 0), 0);
  return {
    city_id: city.id,
    atk_num: attackers.length,
    def_num: defenders.length,
    country_id: city.country,
    shu_integral: pointsOf(SHU),
    wei_integral: pointsOf(WEI),
    wu_integral: pointsOf(WU),
  };
}

/** History entry of a fight, from the view of one of both lords. */
export function memoryOf(
  own: Warlord,
  { attacker, defender, isWon, reportId }: Bout,
  city: number,
  time: number,
): Draft<NationalWarBattleHistory> {
  const isAttacker = own === attacker;
  const { name, server } = isAttacker ? defender : attacker;
  return {
    name,
    server_name: server.name,
    report_add_ress: '',
    report_id: reportId,
    is_win: Number(isWon === isAttacker),
    is_atk: Number(isAttacker),
    win_num: own.wins,
    city_id: city,
    battle_time: clockOf(time),
  };
}

/** Record of a fight for the watchers of a city, in which its defenders never attack. */
export function spectacleOf(bout: Bout, holder: number): Draft<NationalWarCityBattleResult> {
  const { attacker, defender, isWon, reportId } = bout;
  const isSally = attacker.country === holder;
  const [besieger, guard] = isSally ? [defender, attacker] : [attacker, defender];
  const sideOf = ({ name, server, country, player, formation, wins }: Warlord) => ({
    name,
    server_name: server.name,
    country_id: country,
    formation_id: formation ?? player.defaultFormation,
    win_num: wins,
  });
  return {
    report_id: reportId,
    is_win: Number(isWon !== isSally),
    add_ress: '',
    atk_player: [sideOf(besieger)],
    def_player: [sideOf(guard)],
  };
}
