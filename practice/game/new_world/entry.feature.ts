import { CommonConfig } from '@/core/config/CommonConfig';
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE, NEW_WORLD_PALYER_STATUS as World } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  Protocol_S2C_NewWorldEnter,
  Protocol_S2C_NewWorldStatus,
} from '@/network/protocol/ProtocolNewWorld';
import { feature } from '../feature';
import { endOf, secondsUntil } from '../time';
import { enter, realmOf, warlordOf } from './Realm';

const { SHU, WEI, WU } = COUNTRY_TYPE;
/** From this level on a player can set out. */
const LEVEL = 210;
/** Where he is then, for the client. */
const ABROAD = 131;
/** Answers to somebody who wants to set out. */
const ENTRY = { done: 3, notReady: 4, closed: 5 };
/** Seconds for which somebody who has come home rests before he can set out again. */
const REST = 7200;

/** The way into the new world and back, and how things are there. */
export default feature((player, service) => {
  const { on, send, atLogin } = service;
  const realm = () => realmOf(player, service);
  const self = () => warlordOf(player, service);
  let restEnd = 0;

  const tellTimes = () => {
    const { calendar } = realm();
    const season = calendar.seasonAt(calendar.now);
    const war = calendar.warAt(calendar.now);
    const isOn = calendar.stateAt(calendar.now) === State.COUNTRY_WAR_FIGHT;
    send(Protocol.S_2_C_NEWWORLD_TIME_REFRESH, {
      season_start_time: calendar.toClock(season.start),
      season_end_time: calendar.toClock(season.end),
      // The client knows how long a war takes where time does not fly.
      war_start_time: isOn
        ? calendar.toClock(war.end) - CommonConfig.BATTLE_ACTION_TIME
        : calendar.toClock(war.start),
      season_name: season.name,
    });
  };
  const tellWorld = () =>
    send(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, {
      cross_index: self() ? ABROAD : World.OLD_WORLD,
      cd_time: Math.ceil(restEnd / 1000),
    });

  atLogin(() => {
    tellWorld();
    tellTimes();
  });

  on(Protocol.C_2_S_NEWWORLD_GETSTATUS, () => {
    const { legion, post = 0, country = 0 } = self() ?? {};
    send(Protocol.S_2_C_NEWWORLD_STATUS, {
      ...new Protocol_S2C_NewWorldStatus(),
      legion_id: legion?.id ?? country,
      position: post,
      war_status: realm().calendar.stateAt(realm().calendar.now),
    });
  });

  /** Nobody sets out in the middle of a war. */
  const mayEnter = (): number => {
    const { calendar } = realm();
    const isWar = [State.COUNTRY_WAR_READY, State.COUNTRY_WAR_FIGHT].includes(
      calendar.stateAt(calendar.now),
    );
    if (self()) return ENTRY.done;
    if (player.level < LEVEL || player.corps) return ENTRY.notReady;
    return isWar || secondsUntil(restEnd) > 0 ? ENTRY.closed : ENTRY.done;
  };

  on(Protocol.C_2_S_NEWWORLD_ENTER, () => {
    const answer = new Protocol_S2C_NewWorldEnter();
    answer.enter_status = mayEnter();
    if (answer.enter_status === ENTRY.done) {
      const warlord = self() ?? enter(player, service);
      answer.contribution = warlord.contribute;
      answer.legion_id = warlord.legion?.id ?? warlord.country;
      answer.city_id = realm().homeOf(warlord);
    }
    send(Protocol.S_2_C_NEWWORLD_ENTER, answer);
  });

  on(Protocol.C_2_S_NEWWORLD_RETURN_OLD_WORLD, () => {
    const warlord = self();
    // The client takes every answer for a farewell.
    if (!warlord || warlord.legion) {
      tellWorld();
      return;
    }
    realm().leave(warlord);
    restEnd = endOf(REST);
    const cd_time = Math.ceil(restEnd / 1000);
    send(Protocol.S_2_C_NEWWORLD_RETURN_OLD_WORLD, { result: 0, cd_time });
    tellWorld();
  });

  // How things are

  on(Protocol.C_2_S_NEWWORLD_GET_CITIES_LIST, () => {
    const { cities, calendar } = realm();
    const city_ary = [...cities.values()].map((city) => ({
      city_id: city.id,
      country_id: city.country,
      defense: city.defence,
      protect_time: calendar.toClock(city.protectedUntil),
    }));
    send(Protocol.S_2_C_NEWWORLD_CITY_LIST, { city_num: city_ary.length, city_ary });
  });

  on(Protocol.C_2_S_NEWWORLD_COUNTRY_SCORE_INFO, () => {
    const { scores } = realm();
    send(Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, {
      shuScore: scores.get(SHU) ?? 0,
      weiScore: scores.get(WEI) ?? 0,
      wuScore: scores.get(WU) ?? 0,
    });
  });
});
