/*
 * Pairs buttons of the corps screens with the requests they must send. A row of the table names
 * the button, a function that brings up the node holding it, and the request. Those functions
 * first put the shared role into a fitting state through `enter`, then open a window and give the
 * server answers that the button depends on.
 */
import { findDeep, open, openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { settle } from '@test/testStage';
import { CropInfo } from '@/cache/crops/CropInfo';
import { CropsPositionEnum, CropsStateEnum as State } from '@/core/enum/CropsEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { EditBox, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { CropsMemberInfo } from '@/network/protocol/ProtocolCrops';

const { LEADER, PU_TONG } = CropsPositionEnum;

/** Enters a server with one corps; a member is its leader. */
function enter(state: State): CropInfo {
  role.countryId = COUNTRY_TYPE.SHU;
  const info = Object.assign(new CropInfo(7), { crops_name: '桃园', country_id: COUNTRY_TYPE.SHU });
  // The leader is the only member, because a leader with comrades is not allowed to leave and the
  // row for `sign_out_btn` would send nothing.
  Object.assign(info, { isLoaded: true, current_num: 1, crops_leader_name: role.accName });
  const isMember = state === State.CROPS;
  const { crops } = role;
  // Id 0 stands for no corps, so an applicant has it too.
  Object.assign(crops, { cropsState: state, cropsId: isMember ? 7 : 0, cropsIdNameAry: [info] });
  crops.positionId = LEADER;
  crops.selfCropsInfo = info;
  return info;
}

/**
 * Returns a function instead of opening at once: the state must be set when the row is run, not
 * when the table is built, or the last row would decide it for all.
 */
const openList = (state: State) => async () => {
  enter(state);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_CROP_WORLD);
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
  return window;
};

async function openFounding(): Promise<Node> {
  enter(State.NONE);
  // Ample money, so that the price of founding does not keep the request back.
  role.money = 1e9;
  const view = await open(ViewModule.CROPS_CREATE_VIEW)();
  findDeep(view, 'name_box')!.getComponent(EditBox)!.type('燕赵豪杰');
  return view;
}

/** Opens the editor of one of the two texts. */
const openSheet = (tab: MOUDLE_TYPE, part: string) => async () => {
  enter(State.CROPS);
  const window = await openTab(tab);
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
  // Both texts have a button called `btn`, so it is looked for inside the given part only.
  tap(findDeep(findDeep(window, part)!, 'btn')!);
  await settle();
  // The editor is a view of its own outside the window, so it is fetched from the manager once it
  // has opened. It is returned in place of the window because `change_btn` is on it.
  const sheet = UIManager.instance.getView(ViewModule.CROPS_NOTICE_VIEW)!.node;
  findDeep(sheet, 'edit_box')!.getComponent(EditBox)!.type('今晚喝酒');
  return sheet;
};

/** Opens the member list with another member or the player selected. */
const openMembers = (post: CropsPositionEnum, isOwn: boolean) => async () => {
  enter(State.CROPS);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_CROP_INFO);
  const own = { ...new CropsMemberInfo(), acc_id: role.accId, position_id: post, rank: 1 };
  const other = { ...new CropsMemberInfo(), acc_id: 5, position_id: PU_TONG };
  // The list selects its first member, so the order decides whom the buttons concern: the other
  // one for dismissing and handing over, the player himself for rising.
  const crops_member_info_list = isOwn ? [own, other] : [other, own];
  // The ids come first and fix the order of the list; the details follow in a second message.
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, {
    crops_member_id: crops_member_info_list.map(({ acc_id }) => acc_id),
  });
  server.answer(Protocol.S_2_C_LOAD_CROPS_MEMBER_INFO_PER_PAGE, { crops_member_info_list });
  return window;
};

async function openApplicants(): Promise<Node> {
  enter(State.CROPS);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
  // The id alone is enough: accepting and refusing work before the details of the applicant have
  // arrived.
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID, { apply_member_id: [5] });
  return window;
}

async function openTechnology(): Promise<Node> {
  enter(State.CROPS);
  role.vipLevel = 5;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY);
  const crops_tech_list = [{ tech_id: 31, tech_level: 5, cost_plan: 0 }];
  server.answer(Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY, { default_tech_id: 0, crops_tech_list });
  return window;
}

const openGift = (button: string) => async () => {
  // The popup exists only after a research button on the technology page has been tapped; which of
  // the two it was decides between coins and gold.
  tap(findDeep(await openTechnology(), button)!);
  await settle();
  const popup = UIManager.instance.getView(ViewModule.CROPS_CONTRIBUTE_VIEW)!.node;
  // Fills in the largest amount allowed, so that there is something to confirm.
  tap(findDeep(popup, 'max_btn')!);
  return popup;
};

// Some names occur twice, such as `change_btn` and `confirm`. The function beside them makes the
// difference: the same button sends another request depending on where its popup was opened.
testButtons([
  ['apply_btn', openList(State.NONE), 'C_2_S_APPLY_JOIN_CROPS'],
  ['cancel_apply_btn', openList(State.APPLY), 'C_2_S_APPLY_EXIT_CROPS'],
  ['sign_out_btn', openList(State.CROPS), 'C_2_S_EXIT_CROPS'],
  ['create_btn', openFounding, 'C_2_S_CREATE_CROPS'],
  [
    'change_btn',
    openSheet(MOUDLE_TYPE.MOUDLE_CROP_WORLD, 'declarationNode'),
    'C_2_S_DECLARE_MESSAGE',
  ],
  [
    'change_btn',
    openSheet(MOUDLE_TYPE.MOUDLE_CROP_INFO, 'boardNode'),
    'C_2_S_UPDATE_BOARD_MESSAGE',
  ],
  ['kick_btn', openMembers(LEADER, false), 'C_2_S_FIRE_MEMBER'],
  ['pass_leader_btn', openMembers(LEADER, false), 'C_2_S_TRANSFER_CROPS_POSITION'],
  ['position_up_btn', openMembers(PU_TONG, true), 'C_2_S_ADVANCE_POSITION'],
  ['confirm', openGift('coin_research_btn'), 'C_2_S_CONTRIBUTE'],
  ['confirm', openGift('gold_research_btn'), 'C_2_S_GOLD_CONTRIBUTE'],
  ['default_research_btn', openTechnology, 'C_2_S_DEFAULT_CONTRIBUTE'],
  ['accept_btn', openApplicants, 'C_2_S_CONFIRM_APPLY'],
  ['refuse_btn', openApplicants, 'C_2_S_REFUSE_APPLY'],
  ['ok_btn', open(ViewModule.CROPS_AUTO_JOIN_VIEW), 'C_2_S_CROPS_AUTO_JION_SETTING'],
]);
