/*
 * Answers the requests for the ancient cities, from the daily tries to the way home.
 * `player.exploration` holds the one exploration under way and decides what most handlers may do;
 * it is null outside. An exploration goes down floor by floor until `isThrough` is set, after
 * which its reward can be multiplied and fetched. A sweep runs through the same floors at once,
 * without waiting for the player. Depths are kept with the player, whereas the first-pass rewards
 * already taken are kept here.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { AncientBattleType, AncientRewardType, FirstPass } from '@/core/enum/AncientCityEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  PRICE_OF_REPAIR,
  PRICE_OF_SWEEP,
  priceOfExploration,
  purchasesOfDay,
} from '@/rules/ancientCity';
import { AncientCityJson } from '@/static_data/AncientCityJson';
import { drawByWeight } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import { Exploration } from './Exploration';
import {
  dayOf,
  explorationsBought,
  explorationsLeft,
  findTreasure,
  goDown,
  goHome,
  isWon,
  notePurchase,
  openCities,
  tellFight,
  tellOutside,
  tellScene,
  tellTroop,
  winFloor,
} from './explorations';

const cities = table(AncientCityJson);

/** Depth that a veteran account has reached in each city. */
const VETERAN = [7, 6, 3];

/** Multipliers of the final reward, by the price of the draw. */
const DRAWS = {
  small: {
    price: CommonConfig.EXPLORE_SECRETS_SMALL_RATE_COST,
    rates: [
      { weight: 55, rate: 1 },
      { weight: 35, rate: 2 },
      { weight: 10, rate: 3 },
    ],
  },
  large: {
    price: CommonConfig.EXPLORE_SECRETS_BIG_RATE_COST,
    rates: [
      { weight: 45, rate: 2 },
      { weight: 30, rate: 3 },
      { weight: 20, rate: 5 },
      { weight: 5, rate: 10 },
    ],
  },
};

/** Ancient cities: entering, exploring floor by floor, and leaving with the spoils. */
export default feature((player, service) => {
  const { on, send, atLogin, pay, gain } = service;
  const { depths } = player;
  // A veteran starts with the first-pass reward of city 1 already taken.
  const taken = new Set(player.isVeteran ? [1] : []);
  for (const [index, floor] of player.isVeteran ? VETERAN.entries() : []) {
    // City ids start at 1, so the list gives city 1 depth 7, city 2 depth 6 and city 3 depth 3.
    depths.set(index + 1, floor);
  }
  const payGold = (value: number) => pay({ costType: Kind.GOLD, value });

  // The day

  const stateOf = (city: number) => {
    if (!isWon(player, city)) return FirstPass.AHEAD;
    return taken.has(city) ? FirstPass.TAKEN : FirstPass.READY;
  };
  on(Protocol.C_2_S_ANCIENT_CITY_ENTER, () => {
    // Returning to the gate ends the exploration.
    if (player.exploration?.found.length) goHome(player, service, AncientRewardType.ESCAPE);
    // Also drops an exploration that has found nothing, for which `goHome` is not called. Left in
    // place, it would keep `wayInto` from starting another one.
    player.exploration = null;
    send(Protocol.S_2_C_ANCIENT_CITY_ENTER, {
      ...dayOf(player),
      citys: openCities(player).map(({ ident: id }) => {
        return { id, layer: depths.get(id) ?? 0, first_pass: stateOf(id) };
      }),
    });
  });
  on(Protocol.C_2_S_ANCIENT_CITY_BUY_TIMES, () => {
    const bought = explorationsBought(player);
    const isOffered = bought < purchasesOfDay(player.info.vip_level);
    // The price depends on the tries bought so far, and gold is taken only once the limit for the
    // VIP level allows another.
    if (!isOffered || !payGold(priceOfExploration(bought))) return;
    notePurchase(player);
    // `bought` was read before the purchase was noted, hence the 1.
    send(Protocol.S_2_C_ANCIENT_CITY_BUY_TIMES, { extra_times: bought + 1 });
  });
  on(Protocol.C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD, ({ id }) => {
    if (stateOf(id) !== FirstPass.READY) return;
    // From here on `stateOf` returns TAKEN, so a repeated request gains nothing.
    taken.add(id);
    gain(...cities.getFirstPassReward(id));
    send(Protocol.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD, { id });
  });

  // Exploration

  /** New exploration of a city, if it is open and tries are left today. */
  const wayInto = (id: number, isSwept = false): Exploration | undefined => {
    // Nothing is stored or charged here; the caller does both once its own conditions are met.
    const city = openCities(player).find(({ ident }) => ident === id);
    const isFree = !player.exploration && explorationsLeft(player) > 0;
    return city && isFree ? new Exploration(city, isSwept) : undefined;
  };

  on(Protocol.C_2_S_ANCIENT_CITY_ENTER_SCENE, ({ city_id, layer }) => {
    const way = player.exploration;
    // Only an opened secret room leads further down by this request, and only to the very next
    // floor: from floor 7, layer 8 is accepted. Any other layer during an exploration just shows
    // the present scene again.
    if (way?.room === 'open' && layer === way.floor + 1) {
      goDown(player, send, way);
      // In a sweep the secret floor is played through at once as well.
      if (way.isSwept) sweepFloor(way);
    } else if (way) {
      tellScene(send, way);
    } else {
      // A new exploration starts at floor 0, and `goDown` then leads to the first floor; a request
      // for a deeper layer cannot start one.
      const begun = layer === 1 ? wayInto(city_id) : undefined;
      if (!begun) return tellOutside(player, send);
      player.exploration = begun;
      goDown(player, send, begun);
    }
  });
  atLogin(() => {
    if (player.exploration) player.exploration.isInterrupted = true;
  });

  // Automatic exploration of cities that were completed before

  const sweepFloor = (way: Exploration) => {
    // `goOn` takes encounters from the floor's queue until it is empty. In a sweep that is a
    // troop, at times with a treasure before it, so everything other than a treasure is the troop.
    for (let meeting = way.goOn(); meeting; meeting = way.goOn()) {
      send(Protocol.S_2_C_ANCIENT_CITY_MOVE, { step: way.floor });
      if (meeting === 'treasure') {
        findTreasure(send, way);
      } else {
        send(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: way.troopAt });
        tellFight(send, AncientBattleType.NPC, true);
        winFloor(player, send, way);
      }
    }
  };
  on(Protocol.C_2_S_ANCIENT_CITY_SWEEP, ({ id }) => {
    const way = wayInto(id, true);
    // Payment comes last: a closed city, a lack of tries, a running exploration or a city not yet
    // won costs no gold.
    if (!way || !isWon(player, id) || !payGold(PRICE_OF_SWEEP)) return;
    player.exploration = way;
    send(Protocol.S_2_C_ANCIENT_CITY_SWEEP, {});
    // Each `goDown` clears `isThrough`, and beating the troop of the last regular floor sets it,
    // which ends the loop. A secret room found there stays for the player to open.
    while (!way.isThrough) {
      goDown(player, send, way);
      sweepFloor(way);
    }
  });

  // Final reward

  on(Protocol.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM, () => {
    const way = player.exploration;
    if (!way || way.room === 'none') return;
    // Only a room that is found has to be paid for; asking again for an open one repeats the
    // answer for free.
    if (way.room === 'found' && !payGold(PRICE_OF_REPAIR)) return;
    way.room = 'open';
    send(Protocol.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM, {});
  });
  on(Protocol.C_2_S_ANCIENT_CITY_CHANGE_REWARD, ({ is_double }) => {
    const way = player.exploration;
    const { price, rates } = is_double ? DRAWS.small : DRAWS.large;
    // The draw can be repeated for the same price as long as the exploration stands at its end.
    if (!way?.isThrough || !payGold(price)) return;
    // A draw never lowers the multiplier: after a 3, a draw of 2 leaves 3, and a draw of 5 raises
    // it to 5.
    way.rate = Math.max(way.rate, ...drawByWeight(rates).map(({ rate }) => rate));
    send(Protocol.S_2_C_ANCIENT_CITY_CHANGE_REWARD, { rate: way.rate });
  });
  on(Protocol.C_2_S_ANCIENT_CITY_GET_REWARD, () => {
    // The multiplier counts in `haul` only while `isThrough` holds. In the middle of an
    // exploration the request gets no answer.
    if (player.exploration?.isThrough) goHome(player, service, AncientRewardType.FINAL);
    else if (!player.exploration) tellOutside(player, send);
  });

  // Leaving

  on(Protocol.C_2_S_ANCIENT_CITY_ESCAPE, () => {
    const way = player.exploration;
    if (!way) return tellOutside(player, send);
    if (way.isBeaten) {
      // After a defeat the exploration continues, with the troop still there.
      if (!way.present) way.goOn();
      tellTroop(send, way);
    } else if (!way.isThrough) {
      goHome(player, service, AncientRewardType.ESCAPE);
    }
  });
  on(Protocol.C_2_S_ANCIENT_CITY_QUIT_SCENE, () => {
    // Unlike the gate, this drops the exploration without calling `goHome`.
    player.exploration = null;
    tellOutside(player, send);
  });
});
