import { open, openTab, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { EditBox, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

async function openSkills(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
  server.answer(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, {
    point_num: 5,
    point_ary: [5, 5, 5, 5, 5],
    skill_info_ary: [{ skill_type: 1, effect_type: EFFECT_TYPE.IGNORE_DEFENSE, point: 3 }],
  });
  return window;
}

async function openRenaming(): Promise<Node> {
  const { node } = await openView(ViewModule.ROLE_CHANGE_NAME_VIEW);
  node.getComponentInChildren(EditBox)!.text = '燕人翼德';
  return node;
}

async function openTicket(): Promise<Node> {
  const { node } = await openView(ViewModule.GIFT_TICKET_VIEW);
  node.getComponentInChildren(EditBox)!.text = 'SG2024';
  return node;
}

testButtons([
  ['add_btn', openSkills, 'C_2_S_MASTER_ALLOC_SKILL'],
  ['resetBtn', openSkills, 'C_2_S_MASTER_RESET_SKILL'],
  ['price', open(ViewModule.ROLE_BUY_AVATAR_VIEW), 'C_2_S_MASTER_IMG_BUY'],
  ['sureBtn', openRenaming, 'C_2_S_MODITY_ACCOUNT_NAME'],
  ['btnSure', openTicket, 'C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY'],
]);
