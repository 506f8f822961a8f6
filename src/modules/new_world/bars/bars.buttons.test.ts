/*
 * Checks which request the save and retreat buttons send while the troop is away in a war.
 */
import { role, testButtons } from '@test/buttons';
import { openOver } from '@test/openOver';
import { vi } from 'vitest';
import { CountryWarStateEnum } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';

/** Opens the map during a war, with the troop away from home. */
const openAtWar = (isMarching: boolean) => () => {
  const { newWorld } = role;
  vi.spyOn(newWorld, 'isMarching', 'get').mockReturnValue(isMarching);
  vi.spyOn(newWorld, 'curCityId', 'get').mockReturnValue(403);
  newWorld.countryWarState = CountryWarStateEnum.COUNTRY_WAR_FIGHT;
  return openOver(ViewModule.NEW_WORLD_VIEW);
};

// The same retreat button is listed twice: a troop standing in a city retires from it, one on the
// march cancels its move.
testButtons([
  ['saveBtn', openAtWar(false), 'C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION'],
  ['retreat_btn', openAtWar(false), 'C_2_S_NEWWORLD_RETIRE_FROM_CITY'],
  ['retreat_btn', openAtWar(true), 'C_2_S_NEWWORLD_CANCEL_MOVE'],
]);
