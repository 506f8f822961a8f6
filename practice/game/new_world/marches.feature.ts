/*
 * Handles the marches of the player's troop during a war and the call of his legion to a gathering
 * place. Handlers fetch the realm through a helper that first lets it live up to the present, and
 * then pass the change to the realm. March requests end with the troop's resulting state, whether
 * or not they were granted.
 */
import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import { feature } from '../feature';
import { endOf } from '../time';
import { clockOf, moveOf } from './news';
import { realmOf, warlordOf } from './Realm';
import { marchTime } from './roads';

/** Seconds until an officer can gather the legion at another city. */
const CALL = 3600;

/** Marches of the player's troop, and the gathering place of his legion. */
export default feature((player, service) => {
  const { on, send } = service;
  const self = () => warlordOf(player, service);
  const realm = () => {
    const world = realmOf(player, service);
    world.live();
    return world;
  };

  const tellMove = (isCalledBack = false) => {
    const warlord = self();
    if (warlord) send(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, moveOf(warlord, isCalledBack));
  };
  on(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, () => tellMove());

  on(Protocol.C_2_S_NEWWORLD_MOVE_TO_CITY, ({ to_city_id }) => {
    const { isWar } = realm();
    const warlord = self();
    // A time of 0 stands for a refusal: the player is not in the realm, there is no war, the troop
    // is already marching, or no march time results for this city.
    const time = warlord && isWar && !warlord.march ? marchTime(warlord.place, to_city_id) : 0;
    if (warlord && time) {
      realm().setOut(warlord, to_city_id, Date.now());
      // Brings the realm up to date on arrival even if no request comes in; unref keeps the timer
      // from holding the process open.
      setTimeout(realm, time).unref();
    }
    // A refused march is answered with the troop's present place.
    tellMove();
    realm().report();
  });

  on(Protocol.C_2_S_NEWWORLD_CANCEL_MOVE, () => {
    const warlord = self();
    // Noted before the troop is stationed, because the answer must still tell whether a march was
    // called back.
    const isMarching = Boolean(warlord?.march);
    if (warlord && isMarching) realm().station(warlord, warlord.place);
    tellMove(isMarching);
  });

  on(Protocol.C_2_S_NEWWORLD_RETIRE_FROM_CITY, () => {
    const warlord = self();
    const isStanding = !warlord?.march;
    if (warlord && isStanding) realm().station(warlord, realm().homeOf(warlord));
    tellMove(isStanding);
  });

  on(Protocol.C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION, () => {
    const warlord = self();
    const isReady = warlord !== undefined && armyOf(player).units.length > 0;
    if (isReady) warlord.formation = player.defaultFormation;
    send(Protocol.S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION, { result: Number(isReady) });
  });

  // Gathering place

  on(Protocol.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, ({ city_id }) => {
    const { isOpen, cities } = realm();
    const { legion, post } = self() ?? {};
    const isPossible = isOpen && cities.get(city_id)?.row.canAttack && post !== Post.NORMAL;
    // A player without a warlord has no post and so passes the check for NORMAL; the check for a
    // legion stops him here.
    if (legion && isPossible && legion.musterRest <= Date.now()) {
      legion.musterRest = endOf(CALL);
      realm().muster(legion, city_id);
      return;
    }
    const { muster = 0, musterRest = 0 } = legion ?? {};
    const cd_time = clockOf(musterRest);
    send(Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id: muster, cd_time });
  });

  on(Protocol.C_2_S_NEWWORLD_SETUP_ASSEMBLY_PLAYER_COUNT, () => {
    const { muster: city_id = 0, members = [] } = self()?.legion ?? {};
    // A marching lord keeps the place he set out from, so he is left out even if that is the
    // gathering city.
    const player_count = members.filter(({ place, march }) => place === city_id && !march).length;
    send(Protocol.S_2_C_NEWWORLD_SETUP_ASSEMBLY_PLAYER_COUNT, { city_id, player_count });
  });
});
