/*
 * Checks that buttons of the appointment windows send their requests to the server. Each row of
 * the table names a button, a function that brings its window into the needed state, and the
 * protocol expected after the tap. The openers feed the window with server answers or arguments,
 * so that the button has something to act on.
 */
import { openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { GeneralAppointStageChooseGeneralAvatarView } from '@/modules/general/stage/GeneralAppointStageChooseGeneralAvatarView';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { ProtocolInheritGeneralCell } from '@/network/protocol/ProtocolGeneralAppoint';

const ZHOU_CANG = 5;

/** The appointment stage, where a general has left his post a moment ago. */
async function openStage(): Promise<Node> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(200);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_GENERAL_POINT);
  // The post is empty (general_id 0) and its waiting time ends 60 seconds from now. The time is in
  // seconds, hence the division of the milliseconds by 1000.
  const post = { type: 1, pos: 0, general_id: 0, cd_time: Math.floor(Date.now() / 1000) + 60 };
  server.answer(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {
    stage_lvl: 1,
    pur_gen_num: 9,
    base_general_cell: [],
    inherit_cell: [Object.assign(new ProtocolInheritGeneralCell(), post)],
  });
  return window;
}

/** A general is chosen for the first post of the main generals. */
async function openChoice(): Promise<Node> {
  // The generals have to be known before the view opens, as it offers them for choice.
  const generals = [Object.assign(new GeneralInfo(), { id: ZHOU_CANG })];
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const stage = { base_general_cell: [], inherit_cell: [] };
  const view = ViewModule.GENERAL_POINT_CHOOSE_GENERAL_VIEW;
  const { node } = await openView(view, 1, 0, stage as never);
  // Picks the only general on offer, so that the tap on confirm has somebody to appoint.
  tap(node.getComponentInChildren(GeneralAppointStageChooseGeneralAvatarView)!.node);
  return node;
}

async function openFarewell(): Promise<Node> {
  const post = Object.assign(new ProtocolInheritGeneralCell(), { type: 1, general_id: ZHOU_CANG });
  return (await openView(ViewModule.GENERAL_POINT_DOWN_GENERAL_VIEW, post)).node;
}

// Two rows tap a button named confirm; they differ in the window, one filling a post and the other
// clearing it.
testButtons([
  ['up', openStage, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE'],
  ['general_pos_ui', openStage, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_CD'],
  ['confirm', openChoice, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP'],
  ['confirm', openFarewell, 'C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN'],
  ['one', () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED), 'C_2_S_APPOINT_ITEM'],
  ['wish', () => openTab(MOUDLE_TYPE.MOUDLE_EQUIP_DELEGATED), 'C_2_S_EXCLUSIVE_WEAPON_APPOINT'],
]);
