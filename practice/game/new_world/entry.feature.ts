/*
 * Lets a player into the new world and out of it, and keeps his client informed of the war's phase
 * and the season. Whether he is inside depends on whether he has a warlord. Two variables are
 * shared by the handlers: the end of his rest, set on departure and checked at entry, and the news
 * sent last, which keeps the regular messages from repeating it.
 */
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { NEW_WORLD_PALYER_STATUS as World } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  Protocol_S2C_NewWorldEnter,
  Protocol_S2C_NewWorldStatus,
} from '@/network/protocol/ProtocolNewWorld';
import { NEW_WORLD_LEVEL } from '@/rules/newWorld';
import { feature } from '../feature';
import { endOf, secondsUntil } from '../time';
import { LegionTent } from './LegionTent';
import { citiesOf, clockOf, scoresOf, timesOf } from './news';
import { enter, realmOf, warlordOf } from './Realm';

/** Answers to a request to enter. */
const ENTRY = { done: 3, notReady: 4, closed: 5 };
/** Seconds until a player who has left can enter again. */
const ENTRY_COOLDOWN = 7200;

/** Entering and leaving the new world, and its state. */
export default feature((player, service) => {
  const { on, send, atLogin } = service;
  const realm = () => realmOf(player, service);
  const self = () => warlordOf(player, service);
  // Time at which the rest after a departure ends; 0 before any departure.
  let restEnd = 0;

  const tellTimes = () => send(Protocol.S_2_C_NEWWORLD_TIME_REFRESH, timesOf(realm()));
  const tellWorld = () =>
    send(Protocol.S_2_C_NEWWORLD_PLAYER_STATUS, {
      cross_index: self() ? World.NEW_WORLD : World.OLD_WORLD,
      cd_time: clockOf(restEnd),
    });

  /** State of the war; a player outside gets only its phase by the calendar. */
  const stateNow = () => (self() ? realm().state : realm().calendar.stateAt(Date.now()));
  /** Phase of the war and season as sent last. */
  let told: readonly number[] = [];
  // Makes a new array at each call, so its items must be compared one by one, not the arrays.
  const news = () => [stateNow(), realm().calendar.seasonAt(Date.now()).index];

  atLogin(() => {
    tellWorld();
    tellTimes();
  });

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    const warlord = self();
    if (warlord) {
      // Set before the realm goes on, so that isThere already finds the player present during that
      // call.
      warlord.seenAt = Date.now();
      realm().live();
    }
    const [state, season] = news();
    // Before any news is sent, told is empty and both comparisons fail, so the first message
    // passes.
    if (state === told[0] && season === told[1]) return;
    told = news();
    tellTimes();
    send(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status: state });
  });

  on(Protocol.C_2_S_NEWWORLD_GETSTATUS, () => {
    const { legion, post = 0, country = 0 } = self() ?? {};
    // This answer carries the phase itself, so the next regular message need not send it again.
    told = news();
    send(Protocol.S_2_C_NEWWORLD_STATUS, {
      ...new Protocol_S2C_NewWorldStatus(),
      legion_id: legion?.id ?? country,
      position: post,
      war_status: stateNow(),
    });
  });

  /** Answer to a request to enter; closed during a war. */
  const mayEnter = (): number => {
    // A player who is already inside is accepted before the war or his rest is considered, so he
    // can return to the world during a war.
    const isWar = [State.COUNTRY_WAR_READY, State.COUNTRY_WAR_FIGHT].includes(stateNow());
    if (self()) return ENTRY.done;
    if (player.level < NEW_WORLD_LEVEL || player.corps) return ENTRY.notReady;
    return isWar || secondsUntil(restEnd) > 0 ? ENTRY.closed : ENTRY.done;
  };

  on(Protocol.C_2_S_NEWWORLD_ENTER, () => {
    const answer = new Protocol_S2C_NewWorldEnter();
    answer.enter_status = mayEnter();
    if (answer.enter_status === ENTRY.done) {
      // A repeated request finds the existing warlord and does not enter him twice.
      const warlord = self() ?? enter(player, service);
      answer.contribution = warlord.contribute;
      const { legion } = warlord;
      // A lord without a legion is given his country's number in place of a legion's id.
      answer.legion_id = legion?.id ?? warlord.country;
      answer.city_id = realm().homeOf(warlord);
      answer.res_attack_time = clockOf(warlord.vigourAt);
      answer.move_time = clockOf(legion?.settledUntil ?? 0);
      answer.assembly_city_id = legion?.muster ?? 0;
      answer.assembly_cd_time = clockOf(legion?.musterRest ?? 0);
    }
    send(Protocol.S_2_C_NEWWORLD_ENTER, answer);
  });

  on(Protocol.C_2_S_NEWWORLD_RETURN_OLD_WORLD, () => {
    const warlord = self();
    // The client treats every answer as a confirmed departure, so a refusal gets none.
    const isBusy =
      warlord && (realm().spies.sentBy(warlord).length > 0 || realm().lands.of(warlord));
    // A lord must first quit his legion, have no spies under way and hold no land.
    if (!warlord || warlord.legion || isBusy) {
      tellWorld();
      return;
    }
    // The order matters: tellWorld reads both the warlord and the end of the rest, so it comes
    // after both have changed. The constant keeps the warlord at hand for the tent once he has
    // left the realm.
    realm().leave(warlord);
    new LegionTent(player, service).forget(warlord);
    restEnd = endOf(ENTRY_COOLDOWN);
    const cd_time = clockOf(restEnd);
    send(Protocol.S_2_C_NEWWORLD_RETURN_OLD_WORLD, { result: 0, cd_time });
    tellWorld();
  });

  // State of the world

  on(Protocol.C_2_S_NEWWORLD_GET_CITIES_LIST, () => {
    realm().live();
    send(Protocol.S_2_C_NEWWORLD_CITY_LIST, citiesOf(realm()));
  });
  on(Protocol.C_2_S_NEWWORLD_COUNTRY_SCORE_INFO, () =>
    send(Protocol.S_2_C_NEWWORLD_COUNTRY_SCORE_INFO, scoresOf(realm())),
  );
});
