/*
 * Checks that buttons of the city card and of the house card send their requests. The rows at the
 * end give testButtons the button's node, a function that opens its view, and the name of the
 * request. The openers first put the role or the spies into the state the button needs.
 */
import { opened, role, testButtons } from '@test/buttons';
import { vi } from 'vitest';
import { CountryWarStateEnum, NEW_WORLD_LEGION_POS } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { NationalWarCityMember } from '@/network/protocol/ProtocolNewWorld';

const HANZHONG = 102;

/** Opens a city of the player's country, for the commander of a legion. */
const openCity = (state: CountryWarStateEnum) => async () => {
  // Set inside the returned function, so that the state is prepared when the row's view is opened
  // and not while the table is built.
  const { newWorld } = role;
  Object.assign(role, { countryId: 1 });
  newWorld.myLegionId = 7;
  newWorld.legionPosition = NEW_WORLD_LEGION_POS.LEADER;
  newWorld.countryWarState = state;
  UIManager.instance.open(ViewModule.NEW_WORLD_CITY_INFO_VIEW, HANZHONG);
  return opened(ViewModule.NEW_WORLD_CITY_INFO_VIEW);
};

/**
 * The lord comes from country 2, so for a player of another country the card's first button is the
 * attack. showBattle is replaced, so an answer to the attack does not start a battle.
 */
async function openEnemy() {
  const enemy = Object.assign(new NationalWarCityMember(), { name: '吴下阿蒙', server_id: 's102' });
  vi.spyOn(role.battle, 'showBattle').mockReturnValue();
  UIManager.instance.open(ViewModule.NEW_WORLD_BUILDING_INFO_VIEW, enemy, 2);
  return opened(ViewModule.NEW_WORLD_BUILDING_INFO_VIEW);
}

// The two orders need different states of the war: moving in is tried in peace, the assembly
// during the fighting.
testButtons([
  ['moveInBtn', openCity(CountryWarStateEnum.NONE), 'C_2_S_NEWWORLD_MOVEIN_CITY'],
  [
    'assembleBtn',
    openCity(CountryWarStateEnum.COUNTRY_WAR_FIGHT),
    'C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY',
  ],
  ['btn_1', openEnemy, 'C_2_S_NEWWORLD_ATTACK_PLAYER'],
]);
