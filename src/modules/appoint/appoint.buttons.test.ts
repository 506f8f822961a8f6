import { openTab, role, server, testButtons } from '@test/buttons';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { ProtocolInheritGeneralCell } from '@/network/protocol/ProtocolGeneralAppoint';

/** The appointment stage, where a general has left his post a moment ago. */
async function openStage(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_POINT);
  const post = { type: 1, pos: 0, general_id: 0, cd_time: Math.floor(Date.now() / 1000) + 60 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {
    stage_lvl: 1,
    pur_gen_num: 9,
    base_general_cell: [],
    inherit_cell: [Object.assign(new ProtocolInheritGeneralCell(), post)],
  });
  return window;
}

testButtons([
  ['up', openStage, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE'],
  ['general_pos_ui', openStage, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD'],
  ['one', () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED), 'C_2_S_APPOINT_ITEM'],
  ['wish', () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED), 'C_2_S_EXCLUSIVE_WEAPON_APPOINT'],
]);
