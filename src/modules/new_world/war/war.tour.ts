/*
 * Lists the war views for a tour, each with what must happen first and the parameters that it
 * opens with. The reward is the exception: it is reached by closing the result, as a player would
 * reach it.
 */
import { answerTo, tour } from '@test/tour/Stop';
import { setOut } from '@test/tour/setOut';
import { TroopsStateEnum } from '@/core/enum/NewWorldEnum';
import { Protocol } from '@/network/protocol/Protocol';

const XIANGYANG = 402;

const report = answerTo(
  Protocol.C_2_S_NEWWORLD_LEGION_REPORT_INFO,
  {},
  Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO,
);

export default tour(
  { see: 'NEW_WORLD_COUNTRY_WAR_VIEW', first: setOut, with: [XIANGYANG, true] },
  { see: 'NEW_WORLD_FIGHT_HISTORY_VIEW', first: setOut, with: [TroopsStateEnum.ATTACK] },
  {
    see: 'NEW_WORLD_ENEMY_INFO_VIEW',
    with: (role) => {
      const enemy = { server_name: '建业', legion_name: '江东水师', level: 304, country_id: 2 };
      const names = ['曲误必顾', '锦帆游侠', '东风已借'];
      const enemies = names.map((name, index) => ({
        ...{ ...enemy, name, power: 1_212_797, life: 20 - index, index },
        ...{ name_len: 0, server_name_len: 0, legion_name_len: 0 },
      }));
      // Written straight into the player's state, since no server list precedes this stop. The
      // index gives each enemy a different life: 20, 19 and 18.
      Object.assign(role.newWorld, { _battlePlayerAry: enemies });
      return [16];
    },
  },
  { see: 'NEW_WORLD_COUNTRY_WAR_RESULT_VIEW', first: setOut, with: report },
  {
    see: 'NEW_WORLD_COUNTRY_WAR_REWARD_VIEW',
    from: 'NEW_WORLD_COUNTRY_WAR_RESULT_VIEW',
    tap: 'close_btn',
  },
);
