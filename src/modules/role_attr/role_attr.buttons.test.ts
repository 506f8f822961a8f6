/*
 * Checks for each button in the table that a tap sends the right message. A row holds the name of
 * the button's node, a function that opens the view and gives the node to search in, and the key
 * of the expected message. The openers also prepare what a button needs before it will send
 * anything, such as points, a typed text or a chosen portrait.
 */
import { findDeep, open, opened, openTab, role, server, testButtons } from '@test/buttons';
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { EditBox, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { DialogUtil } from '@/utils/DialogUtil';
import { RoleAvatarItemView } from './RoleAvatarItemView';

/**
 * Serves both the adding and the reset: five points are free to spend, and three are already held
 * by a skill.
 */
async function openSkills(): Promise<Node> {
  const window = await openTab(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
  server.answer(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, {
    point_num: 5,
    point_ary: [5, 5, 5, 5, 5],
    skill_info_ary: [{ skill_type: 1, effect_type: EFFECT_TYPE.IGNORE_DEFENSE, point: 3 }],
  });
  return window;
}

/** The lord's strategies, one of which can rise. */
async function openStrategies(): Promise<Node> {
  // Strategies depend on a function of the supremacy stages, so that is reported as open. The high
  // level and the 99 points keep other limits from stopping the tap.
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  role.master.level = 99;
  const window = await openTab(MOUDLE_TYPE.MOUDLE_MASTER_STRATEGY);
  const points = { point_num: 99, point_ary: [99, 99, 99, 99, 99], skill_info_ary: [] };
  server.answer(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, points);
  return window;
}

/** The titles of somebody who is the first of his nation. */
async function openTitles(): Promise<Node> {
  const { node } = await openView(ViewModule.ROLE_ATTR_VIEW);
  // Only the officer's rank earns a title here, and it is his button that the table taps.
  const ranks = { officer: 1, athletics_rank: 0, tournament_rank: 0 };
  server.answer(Protocol.S_2_C_MASTER_TITLE_INFO, { select: 0, ...ranks });
  return node;
}

/** A chest of portraits, with one of them chosen. */
async function openChest(): Promise<Node> {
  // giveItem returns the key under which the chest is then found among the role's equipment.
  const chest = role.equipment.allEquipList.get(giveItem(server, 1452))!;
  DialogUtil.show(ViewModule.MASTER_AVATAR_BOX_VIEW, chest);
  // The chest's view appears within the common dialog, so that is the window to wait for.
  const node = await opened(ViewModule.COMMON_DIALOG_VIEW);
  tap(findDeep(node, 'master_avatar_box_item')!);
  return node;
}

/** All portraits, the last of them chosen. */
async function openPortraits(): Promise<Node> {
  const { node } = await openView(ViewModule.ROLE_AVATAR_VIEW);
  server.answer(Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, { portrait_type: [3] });
  // The items are made after the answer, so they can be searched only once the view has settled.
  await settle();
  tap(node.getComponentsInChildren(RoleAvatarItemView).at(-1)!.node);
  return node;
}

/**
 * Only types the name. The press on the button is left to the table's check.
 */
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

// Equal names such as 'confirm' are told apart by their openers, and 'icon' is searched only
// within the first disc.
testButtons([
  ['add_btn', openSkills, 'C_2_S_MASTER_ALLOC_SKILL'],
  ['add_btn', openStrategies, 'C_2_S_MASTER_ALLOC_TAOLUE'],
  [
    'icon',
    async () => findDeep(await openStrategies(), 'disc')!,
    'C_2_S_MASTER_SELECT_TAOLUE_SKILL',
  ],
  ['officer_btn', openTitles, 'C_2_S_MASTER_TITLE_SELECT'],
  ['resetBtn', openSkills, 'C_2_S_MASTER_RESET_SKILL'],
  ['confirm', openPortraits, 'C_2_S_MASTER_SET_HEAD_PORTRAIT'],
  ['price', open(ViewModule.ROLE_BUY_AVATAR_VIEW), 'C_2_S_MASTER_IMG_BUY'],
  ['confirm', openChest, 'C_2_S_MASTER_CHEST_USE'],
  ['sureBtn', openRenaming, 'C_2_S_MODITY_ACCOUNT_NAME'],
  ['btnSure', openTicket, 'C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY'],
]);
