// Generals of the player whose buttons are tapped.
import { CommonConfig } from '@/core/config/CommonConfig';
import type { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { clock, type Node } from '@/engine';
import { GeneralListPanel } from '@/modules/general/com/GeneralListPanel';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { GeneralData } from '@/static_data/GeneralData';
import { openTab, role, server } from './buttons';
import { settle } from './testStage';

/** 姜维. */
export const LEADER = 509;

/** A general who leads these two kinds of soldiers, and has been offered as many others. */
export function loadLeader(soldier_id_1: number, soldier_id_2: number): GeneralData {
  const soldiers = { soldier_id_1, soldier_id_2, battle_soldier_id: soldier_id_1 };
  const offered = { rebuild_soldier_id_1: 302, rebuild_soldier_id_2: 402 };
  const general = Object.assign(new GeneralInfo(), { id: LEADER, level: 50 }, soldiers, offered);
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals: [general] });
  return role.general.getGeneralById(LEADER)!;
}

/** A tab of the generals' window, with one general who drills, another one, and one who waits to be recruited. */
export const openGenerals = (type: MOUDLE_TYPE) => async (): Promise<Node> => {
  const [other, waiting] = [105, 16];
  const generals = [
    { id: LEADER, level: 1, battle_soldier_id: 1, train_time: CommonConfig.DRILL_TIME },
    { id: other, battle_soldier_id: 1 },
  ].map((one) => Object.assign(new GeneralInfo(), one));
  GeneralListPanel.selGeneralId = LEADER;
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  server.answer(Protocol.S_2_C_CRUITEGENRALIDS, { ids: [waiting] });
  Object.assign(role, { generalMaxNum: 10, trainNums: 1, vipLevel: 9 });
  const window = await openTab(type);
  clock.run(1, 0.1);
  await settle();
  return window.find(`container/${type}`)!;
};

/** Whole drawings of any weapon, and the pieces of one more. */
export function tellDrawings(): void {
  const objects = [1010, 2, 1021, 1022, 1023, 1024].map((type) => ({ type, num: 99 }));
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, { objects });
  server.answer(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, { stone: 999 });
}
