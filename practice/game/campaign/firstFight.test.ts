/*
 * Checks the help that a new lord gets in his first fight, by sending battle requests and looking
 * at the messages, the generals and the formation that result. One test covers the hero of each
 * country and that he joins only once, the other a formation without a free place.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import formations from '../formation/formations.feature';
import { makeGeneral } from '../general/generals';
import { placesOf } from '../places';
import campaign from './campaign.feature';
import fights from './campaignFights.feature';

test.each([
  [COUNTRY_TYPE.SHU, 18, 203],
  [COUNTRY_TYPE.WEI, 41, 223],
  [COUNTRY_TYPE.WU, 57, 243],
])(
  'in country %i a hero rides to help in the first fight, and stays',
  (country, companion, hero) => {
    const { player, ask } = play([formations, campaign, fights], false, companion);
    // The country can be set after the features have started, since it is read anew for each
    // fight.
    player.info.country_id = country;
    const attack = (npc_id: number) => {
      const request = { battle_type: 0, instance_id: 1, npc_id, is_force_atk: 0, is_show: 1 };
      return ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, request);
    };
    const joined = attack(71).get(Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES);
    expect(joined).toMatchObject({ genaral_id: hero });
    const fighters = [...(player.formations.get(player.defaultFormation)?.generals.values() ?? [])];
    // The hero takes a free place, so the companion stays and comes first in the map's order of
    // insertion.
    expect(fighters).toEqual([companion, hero]);
    // Neither another fight against the same enemy nor one against the next may add a hero again.
    attack(71);
    attack(72);
    expect(player.generals.map(({ id }) => id)).toEqual([companion, hero]);
  },
);

test('in a full army somebody makes room for the hero', () => {
  const { player, ask } = play([formations, campaign, fights], false, 14);
  const { generals } = player.formations.get(player.defaultFormation)!;
  // The first place is left to the general whom the account starts with.
  const [, ...free] = placesOf(player.defaultFormation, 1);
  const recruits = [27, 65];
  for (const [at, id] of recruits.entries()) {
    player.generals.push(makeGeneral(id, 1));
    generals.set(free[at], id);
  }
  const request = { battle_type: 0, instance_id: 1, npc_id: 71, is_force_atk: 0, is_show: 1 };
  const joined = ask(Protocol.C_2_S_REQUEST_BATTLE_PVE, request).get(
    Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES,
  );
  // With 14, 27 and 65 filling the places, the hero takes the last one, and the message names 65
  // as the general replaced.
  expect(joined).toMatchObject({ genaral_id: 203, effect_genaral_id: 65 });
});
