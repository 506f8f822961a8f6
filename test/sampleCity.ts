/*
 * Fills the models of a role with fixed values, so that screens of the city have something to show
 * without a server. Only what depends on the clock differs between runs.
 */
import type { Role } from '@/cache/role/Role';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { clock } from '@/engine';
import { Protocol_S2C_CharLoadResult } from '@/network/protocol/ProtocolChar';
import { StaticData } from '@/static_data/StaticData';

/** The level of the main hall, which is the player's own. */
const LEVEL = 86;

/** Gives the player on the stage a city with every building, people in it, and queues at work. */
export function furnishCity(role: Role): void {
  const { mainCity, master, patrol } = role;
  for (const { ident, type } of Object.values(StaticData.instance.castleMap.data.Object)) {
    // Spreads the levels from 20 to 79 without chance: ident 10 gives 20 + 70 % 60, which is 30.
    const cur_level = ident === BuildEnum.MAIN_CITY ? LEVEL : 20 + ((ident * 7) % 60);
    mainCity.buildMap.set(ident, { id: ident, build_type: type, cur_level });
  }
  mainCity.timeList = [0, 754, 0];
  mainCity.timeNum = mainCity.timeList.length;
  Object.assign(mainCity, { _timeStamp: clock.now });

  role.accName = '关中云长';
  role.vipLevel = 8;
  role.fightForce = 3_586_420;
  role.farmLandHarvestNum = 3;
  role.charInfo = Object.assign(new Protocol_S2C_CharLoadResult(), {
    vip_level: 8,
    income_find_state: 1,
    farmland_harvest_num: 0,
    tavern_talk_nums: 6,
    counterpart_loc: [1, 2, 3, 18, 19],
  });
  // In seconds, and 900 of them ago, to agree with the daily online time below.
  role.onlineSince = Math.floor(Date.now() / 1000) - 900;
  role.walletInfo = {
    daily_online_time: 900,
    len: 8,
    wallet: [60, 300, 600, 900, 1_200, 1_800, 2_700, 3_600].map((show_time, index) => ({
      show_time,
      reward_status: 1 + (index % 2),
    })),
  };
  master.level = 86;
  master.exp = 900;
  // The index counts the people from 0 to 4, whatever their ident is.
  patrol.npcInfos = [0, 1, 4, 5, 9].map((ident, index) => ({ ident, eventId: 0, index }));
}
