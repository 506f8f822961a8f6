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

/** One corps, whose leader the player is if he is a member. */
function enter(state: State): CropInfo {
  role.countryId = COUNTRY_TYPE.SHU;
  const info = Object.assign(new CropInfo(7), { crops_name: '桃园', country_id: COUNTRY_TYPE.SHU });
  Object.assign(info, { isLoaded: true, current_num: 1, crops_leader_name: role.accName });
  const isMember = state === State.CROPS;
  const { crops } = role;
  Object.assign(crops, { cropsState: state, cropsId: isMember ? 7 : 0, cropsIdNameAry: [info] });
  crops.positionId = CropsPositionEnum.LEADER;
  crops.selfCropsInfo = info;
  return info;
}

const openList = (state: State) => async () => {
  enter(state);
  const window = await openTab(MOUDLE_TYPE.MOUDLE_CROP_WORLD);
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
  return window;
};

async function openFounding(): Promise<Node> {
  enter(State.NONE);
  role.money = 1e9;
  const view = await open(ViewModule.CROPS_CREATE_VIEW)();
  findDeep(view, 'name_box')!.getComponent(EditBox)!.type('燕赵豪杰');
  return view;
}

/** The sheet on which one of the two texts is written. */
const openSheet = (tab: MOUDLE_TYPE, part: string) => async () => {
  enter(State.CROPS);
  const window = await openTab(tab);
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
  tap(findDeep(findDeep(window, part)!, 'btn')!);
  await settle();
  const sheet = UIManager.instance.getView(ViewModule.CROPS_NOTICE_VIEW)!.node;
  findDeep(sheet, 'edit_box')!.getComponent(EditBox)!.type('今晚喝酒');
  return sheet;
};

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
]);
