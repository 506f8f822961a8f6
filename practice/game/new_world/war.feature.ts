/*
 * Answers the messages of one player about the war at a city: watching it, listing enemies,
 * attacking them or the wall, and reading past fights. The handlers fetch the warlord and the
 * realm anew for each message, and most call live() before they look up a war. Both kinds of
 * attack pass through the same check and share one rest time. The watch timer and the rest time
 * live in this closure, so they belong to a single player.
 */
import { CountryWarCdTimeEnum as Rest } from '@/core/enum/NewWorldEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { NationalWarBattleHistory } from '@/network/protocol/ProtocolNewWorld';
import { armyOf } from '../../battle/armies';
import { feature } from '../feature';
import { batchesOf, presenceIn } from './news';
import { realmOf, warlordOf } from './Realm';
import type { Warlord } from './Warlord';

/** Milliseconds by which an attack may come early, as the client's clock runs ahead. */
const EARLY_ATTACK = 1000;
/** Milliseconds between two updates of a watched war. */
const UPDATE_INTERVAL = 1000;

/** War at the player's city, and the view of any other one. */
export default feature((player, service) => {
  const { on, send } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);
  // Shared by attacks on enemies and on the wall, so either one delays the other. Zero lets the
  // first attack through.
  let readyAt = 0;
  let looks: NodeJS.Timeout | undefined;

  /** Updates the watched war until the player leaves it. */
  const look = () => {
    const warlord = self();
    if (warlord?.watched && warlord.isThere(Date.now())) realm().live();
    else clearInterval(looks);
  };

  // A warlord on the march has no war, even if there is one at the place stored for him.
  const warOf = ({ place, march }: Warlord) => (march ? undefined : realm().wars.get(place));

  on(Protocol.C_2_S_NEWWORLD_ENTER_CITY, ({ city_id }) => {
    const warlord = self();
    realm().live();
    const war = realm().wars.get(city_id);
    if (!warlord || !war) return;
    warlord.watched = city_id;
    // Without this, entering a second city would leave the earlier timer running with no handle to
    // stop it.
    clearInterval(looks);
    // unref() keeps the timer from holding the Node process open.
    looks = setInterval(look, UPDATE_INTERVAL).unref();
    send(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, presenceIn(war));
  });
  on(Protocol.C_2_S_NEWWORLD_CITY_LEAVE, () => {
    const warlord = self();
    // Zero makes the next look() clear the timer, so it isn't stopped here.
    if (warlord) warlord.watched = 0;
  });

  on(Protocol.C_2_S_NEWWORLD_REFRESH_TEAM, () => {
    const warlord = self();
    realm().live();
    const war = warlord && warOf(warlord);
    // The index sent for an enemy is his id and not his position in the list, because the attack
    // handler searches for battle_index among the ids.
    const enemies = (war && warlord ? war.enemiesOf(warlord, Date.now()) : []).map(
      ({ id, name, server, legion, level, country, power, life }) => ({
        name,
        server_name: server.name,
        legion_name: legion?.name ?? '',
        level,
        country_id: country,
        power,
        life,
        index: id,
      }),
    );
    for (const batch of batchesOf(enemies)) {
      send(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN, { battle_player_ary: batch });
    }
    send(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, { city_id: warlord?.place ?? 0 });
  });

  /** War in which the player can attack now; it needs his troop there, alive and rested. */
  const fieldOf = (warlord: Warlord | undefined) => {
    realm().live();
    const war = warlord && warOf(warlord);
    const isReady =
      realm().isWar &&
      warlord &&
      warlord.life > 0 &&
      Date.now() >= readyAt &&
      armyOf(player, warlord.formation).units.length > 0;
    return isReady && war && war.city.protectedUntil <= Date.now() ? war : undefined;
  };
  const rest = () => {
    // With a rest of 10 seconds, for example, the next attack is accepted after 9 seconds.
    readyAt = Date.now() + 1000 * Rest.ATTACK_CD - EARLY_ATTACK;
  };

  on(Protocol.C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM, ({ battle_index }) => {
    const warlord = self();
    const war = fieldOf(warlord);
    // Searches the enemies of this moment, so an id from an outdated list finds nobody and the
    // attack fails with result 1.
    const enemy =
      warlord && war?.enemiesOf(warlord, Date.now()).find(({ id }) => id === battle_index);
    const bout = enemy && war?.fight(warlord, enemy, Date.now());
    if (bout) {
      rest();
      player.deeds.add('raid');
      if (bout.isWon) player.deeds.add('victory');
    }
    // Built after the fight, so life, wins and score already include it. A failed attack is
    // answered too, with the unchanged figures.
    send(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM, {
      result: bout ? 0 : 1,
      battle_index,
      win_num: warlord?.wins ?? 0,
      life: warlord?.life ?? 0,
      cur_integral: warlord?.score ?? 0,
      status: 0,
      opp_life: enemy?.life ?? 0,
      opp_status: 0,
      history: [warlord?.memories[0] ?? new NationalWarBattleHistory()],
    });
    if (bout) realm().report();
  });

  on(Protocol.C_2_S_NEWWORLD_ATTACK_WALL, () => {
    const warlord = self();
    const war = fieldOf(warlord);
    // The wall can be stormed only in a city that allows it, that another country holds, and where
    // no enemy is left to fight.
    const isOpen =
      warlord &&
      war?.city.row.canAttack &&
      war.city.country !== warlord.country &&
      war.enemiesOf(warlord, Date.now()).length === 0;
    if (isOpen) {
      war.storm(warlord, Date.now());
      rest();
      player.deeds.add('siege');
      // Sends the remaining strength of the wall at once.
      realm().report();
    }
    send(Protocol.S_2_C_NEWWORLD_ATTACK_WALL, {
      result: isOpen ? 0 : 1,
      status: 0,
      city_id: warlord?.place ?? 0,
      life: warlord?.life ?? 0,
      cur_integral: warlord?.score ?? 0,
    });
  });

  on(Protocol.C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD, () => {
    for (const history_ary of batchesOf(self()?.memories ?? [])) {
      send(Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN, { history_ary });
    }
    // Sent even when there are no memories, and so no batches.
    send(Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END, {});
  });
});
