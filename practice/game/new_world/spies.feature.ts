/*
 * Lets a player send spies abroad, collect their reports, and search his own country's cities for
 * foreign ones and fight them. The spies themselves live in the realm's ring, which all players
 * share, while the day's numbers of spies sent, sought and attacked are kept with the player.
 * Nothing here runs on a timer: the client's regular sign of life is what brings spies home.
 * Nearly every action ends by sending the counts again, so that the client's numbers stay right
 * even after a refusal.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import type { NationalWarCitySpyInfo } from '@/network/protocol/ProtocolNewWorld';
import { armyOf } from '../../battle/armies';
import { feature } from '../feature';
import { portraitOf } from '../homes';
import { clockOf, presenceIn, slowClockOf } from './news';
import { realmOf, warlordOf } from './Realm';
import type { Spy } from './SpyRing';

const { BASE_SPY_NUM, BASE_SEEK_NUM } = CommonConfig;
/**
 * These words are the keys of the player's daily counters, so two actions with the same word would
 * share one limit.
 */
const [SENT, SOUGHT, ATTACKED] = ['spies sent', 'spies sought', 'spies attacked'];
/** Share of spies who are caught on arrival. */
const KNOWN = 0.15;
/** Merits for a report or for a captured spy. */
const NEWS = { costType: Kind.EXPLOIT, value: 20 };
const CAPTURE = { costType: Kind.EXPLOIT, value: 10 };
/** Largest number of generals in a report on a troop. */
const SHOWN = 5;

/** Spies of the player in other countries' cities, and his search for foreign ones. */
export default feature((player, service) => {
  const { on, send, gain, battlefield } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);
  const { today } = player;

  const tellCounts = () => {
    // A player without a warlord still gets an answer, with his counters and an empty list.
    const warlord = self();
    const city_info_ary = (warlord ? realm().spies.sentBy(warlord) : []).map(({ city, end }) => ({
      city_id: city.id,
      end_time: slowClockOf(end),
    }));
    send(Protocol.S_2_C_NEWWORLD_PLAYER_SPY_INFO, {
      spy_num: today.get(SENT),
      spy_limit_num: 0,
      search_spy_num: today.get(SOUGHT),
      search_spy_limit: 0,
      spy_attack_num: today.get(ATTACKED),
      city_info_ary,
    });
  };
  on(Protocol.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO, tellCounts);

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    const warlord = self();
    // Leaves early for a player without spies abroad, or each sign of life would send the counts.
    if (!warlord || realm().spies.sentBy(warlord).length === 0) return;
    for (const { city } of realm().spies.takeHome(warlord)) {
      const war = realm().wars.get(city.id);
      // The city's presence is sent again for each spy who has left it, and each of them earns his
      // own reward.
      if (war) send(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, presenceIn(war));
      gain(NEWS);
    }
    tellCounts();
  });

  on(Protocol.C_2_S_NEWWORLD_SPY, ({ to_city_id }) => {
    const warlord = self();
    const city = realm().cities.get(to_city_id);
    // Spying is possible only while the realm isn't open, in a city of another country, within the
    // daily number and with no more than one spy of his per city.
    const isPossible =
      warlord &&
      city &&
      !realm().isOpen &&
      city.country !== warlord.country &&
      today.get(SENT) < BASE_SPY_NUM &&
      !realm()
        .spies.sentBy(warlord)
        .some((spy) => spy.city === city);
    // The attempt is counted before the draw, so a spy who is caught on arrival uses up one of the
    // day's spies too.
    if (isPossible) {
      today.add(SENT);
      player.deeds.add('spy');
    }
    // A draw of 0.1 is below 0.15 and means caught, one of 0.5 gets him in. The client sees result
    // 1 both for a caught spy and for a refused request.
    const isIn = isPossible && Math.random() >= KNOWN;
    if (isIn) realm().spies.send(warlord, city);
    send(Protocol.S_2_C_NEWWORLD_SPY_INFO, {
      city_id: to_city_id,
      result: isIn ? 0 : 1,
      spy_num: today.get(SENT),
    });
    tellCounts();
  });

  // Foreign spies

  const tellFound = (cityId: number) => {
    const city = realm().cities.get(cityId);
    const found = city ? realm().spies.foundIn(city) : [];
    // A message holds only one record, since each is large.
    for (const spy of found) {
      send(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN, { spy_info_ary: [describe(spy)] });
    }
    // The end is sent even if nobody was found, as it also carries the searches left today and the
    // time until which the city can't be searched again.
    send(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END, {
      search: BASE_SEEK_NUM - today.get(SOUGHT),
      find_spy_time: city ? clockOf(realm().spies.quietUntil(city)) : 0,
    });
  };
  on(Protocol.C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO, ({ city_id }) => tellFound(city_id));

  on(Protocol.C_2_S_NEWWORLD_INVESTIGATE_SPY, ({ city_id }) => {
    const { cities, spies, warlords } = realm();
    const warlord = self();
    const city = cities.get(city_id);
    const isPossible =
      warlord &&
      city &&
      !realm().isOpen &&
      city.country === warlord.country &&
      today.get(SOUGHT) < BASE_SEEK_NUM &&
      spies.quietUntil(city) <= Date.now();
    // A search counts against the day's number even if it finds nobody.
    if (isPossible) {
      today.add(SOUGHT);
      player.deeds.add('scout');
    }
    const others = warlords.filter((one) => !one.send && one.country !== warlord?.country);
    // Success is the number of spies found, so 0 stands for a vain search as well as for a
    // forbidden one.
    const success = isPossible ? spies.search(city, warlord, others).length : 0;
    send(Protocol.S_2_C_NEWWORLD_SPY_RESULT, { success, city_id });
    tellCounts();
  });

  on(Protocol.C_2_S_NEWWORLD_ATTACK_SPY, ({ city_id, index }) => {
    const city = realm().cities.get(city_id);
    const spy =
      city &&
      realm()
        .spies.foundIn(city)
        .find((one) => one.index === index);
    const army = armyOf(player, self()?.formation);
    let [result, report_id] = [1, ''];
    // Each found spy can be fought once. Without such a spy, or with an empty army, there is no
    // fight and the answer keeps result 1 and no report.
    if (spy && !spy.isAttacked && army.units.length > 0) {
      // The same function gives the rewards for the report and those really paid, so the two can't
      // differ.
      const spoilsOf = (end: BattleResultEnum) => (end === BattleResultEnum.WIN ? [CAPTURE] : []);
      const outcome = battlefield.fight(army, armyOf(spy.master.player), {
        kind: ReportFieldTypeEnum.PVP_WORLD_CITY_BATTLE,
        rewards: spoilsOf,
      });
      // Marked whatever the outcome, so a lost fight can't be repeated against the same spy.
      spy.isAttacked = true;
      today.add(ATTACKED);
      report_id = outcome.reportId;
      if (outcome.result === BattleResultEnum.WIN) result = 0;
      gain(...spoilsOf(outcome.result));
    }
    send(Protocol.S_2_C_NEWWORLD_ATTACK_SPY_RESULT, {
      ...{ result, city_id, index, report_id, add_ress: '' },
    });
    tellCounts();
  });
});

function describe({
  index,
  master,
  finder,
  foundAt,
  start,
  isAttacked,
}: Spy): Draft<NationalWarCitySpyInfo> {
  const { player, formation } = master;
  // The formation chosen for the new world goes first, the player's default one second. If neither
  // is found, the list of generals is empty.
  const places = player.formations.get(formation ?? player.defaultFormation)?.generals ?? [];
  const generals = [...places].map(([pos, general_id]) => {
    const skin = player.generals.find(({ id }) => id === general_id)?.general_skin_id;
    return { general_id, skinId: skin ?? 0, pos };
  });
  return {
    index,
    name: master.name,
    server_name: master.server.name,
    finder_name: finder?.name ?? '',
    finder_server_name: finder?.server.name ?? '',
    ...portraitOf(player),
    find_time: clockOf(foundAt),
    spy_time: clockOf(start),
    power: master.power,
    is_attack: Number(isAttacked),
    country_id: master.country,
    level: master.level,
    formation_ary: Array.from({ length: SHOWN }, (_, place) => {
      // The list always has five records: a troop of three generals is followed by two with zeros.
      return generals[place] ?? { general_id: 0, skinId: 0, pos: 0 };
    }),
  };
}
