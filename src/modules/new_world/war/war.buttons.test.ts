/*
 * Lists four buttons of the war views with the request that each belongs to. A row of the table at
 * the end joins a button, the function that opens its view, and the name of the message. The
 * openers first feed the server answers that their view draws on, so the order inside them
 * matters.
 */
import { role, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { CountryWarStateEnum as State } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { NationalWarBattlePlayer } from '@/network/protocol/ProtocolNewWorld';

const XIANGYANG = 402;

/** Opens the battlefield after its countdown. */
async function openField(): Promise<Node> {
  const place = { status: 1, from_city_id: XIANGYANG, to_city_id: XIANGYANG, life: 20 };
  const war_status = State.COUNTRY_WAR_FIGHT;
  server.answer(Protocol.S_2_C_NEWWORLD_COUNTRY_WAR_STATUS, { war_status });
  server.answer(Protocol.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, { ...place, move_end_time: 0 });
  const { node } = await openView(ViewModule.NEW_WORLD_COUNTRY_WAR_VIEW, XIANGYANG);
  // The numbers of troops come after the view is open. Shu and Wu have one troop each and Wu owns
  // the city, so there is an attacker and a defender.
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, {
    ...{ city_id: XIANGYANG, shu_num: 1, wu_num: 1, wei_num: 0, country_id: COUNTRY_TYPE.WU },
    ...{
      count: 1,
      player_info_ary: [{ name_len: 0, name: '甘兴霸', country_id: COUNTRY_TYPE.WU }],
    },
  });
  // Seven seconds in steps of a thirtieth outlast the countdown, during which fight_btn sends
  // nothing.
  clock.run(7, 1 / 30);
  return node;
}

async function openEnemies(): Promise<Node> {
  // The new record supplies the fields that are not named here. BEGIN carries the rows, and END
  // closes the list for the city.
  const battle_player_ary = [{ ...new NationalWarBattlePlayer(), name: '甘兴霸', index: 7 }];
  server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN, { count: 1, battle_player_ary });
  server.answer(Protocol.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, { city_id: XIANGYANG });
  role.newWorld.curlife = 20;
  return (await openView(ViewModule.NEW_WORLD_ENEMY_INFO_VIEW, 20)).node;
}

const openReward = async (): Promise<Node> => {
  const report = { rank: 1, has_reward: 1, integral: 500, player_rank_max: 9, war_end_time: 0 };
  const params = { ...report, battle_report_ary: [] };
  return (await openView(ViewModule.NEW_WORLD_COUNTRY_WAR_REWARD_VIEW, params)).node;
};

testButtons([
  ['fight_btn', openField, 'C_2_S_NEWWORLD_REFRESH_TEAM'],
  ['retreat_btn', openField, 'C_2_S_NEWWORLD_RETIRE_FROM_CITY'],
  ['attack_btn', openEnemies, 'C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM'],
  ['get_btn', openReward, 'C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD'],
]);
