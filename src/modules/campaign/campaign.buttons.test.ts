/*
 * Prepares the campaign's windows so that their main buttons can be used, and hands testButtons a
 * table of button, opener and expected request. The openers build on one another: openBoard and
 * openRepeats both start from the enemy window that openEnemy brings up. Each opener sets the
 * player's means and the server's answer itself, so a row does not depend on the rows before it.
 */
import { findDeep, opened, openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { CampaignNpcStateEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { AttackLogic } from '@/modules/campaign/AttackLogic';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';

/** Opens the number dialog for attacks on an elite chapter, or for its cards. */
const openElite = (button: string) => async () => {
  // Level and gold are set before the window opens, because EliteView picks its chapter by the
  // level and works out the number of affordable cards from the gold.
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
  role.gold = 999;
  const { node } = await openView(ViewModule.ELITE_VIEW);
  // auto_attack other than 0 together with attacks left is what makes mop_out_btn appear. card_btn
  // also needs this answer, as it does nothing before one has come.
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_INFO, { ident: 1, attack_left: 9, auto_attack: 1 });
  tap(node.find(button)!);
  return opened(ViewModule.ELITE_MAX_VIEW);
};

async function openAchievements(): Promise<Node> {
  role.charInfo!.counterpart_loc = [1];
  const window = await openTab(MOUDLE_TYPE.MOUDLE_ACHIEVEMENT);
  // Some score and no claimed reward leave something for get_btn to claim.
  const record = { cur_score: 20, reward_list: [], npc_list: [] };
  server.answer(Protocol.S_2_C_LOAD_ACHIEVEMENT, record);
  await settle();
  return window;
}

/** Opens an enemy with some fights left today, whom the player can attack. */
const openEnemy =
  (counts: number, chapter = 1, npc_id = 82, type = CampaignTypeEnum.NORMAL) =>
  async () => {
    // Runs the attack at once in place of the real checks, so that the tap leads straight to the
    // request.
    vi.spyOn(AttackLogic.instance, 'attacklogic').mockImplementation((_step, _type, attack) => {
      attack?.();
      return true;
    });
    Object.assign(role, { gold: 5000, militaryOrder: 9 });
    role.campaign.curCampaignType = type;
    // Enemy and troop come from the chapter's own map, so the ids in the table below must exist
    // there, such as 82 in chapter 1 or 20103 in chapter 201.
    const { file } = StaticData.instance.campaign.getById(chapter)!.map;
    const map = (await StaticData.instance.readInstanceMap(`instance/${file}`))!;
    const npc = map.getObjectById(npc_id)!;
    const troop = map.getTroopById(npc.troops)!;
    // In an elite chapter only the next one can be fought.
    const is_pass = type === CampaignTypeEnum.ELITE ? 0 : 1;
    const { PASS, PLAYING } = CampaignNpcStateEnum;
    // is_pass decides the state handed to the window and is repeated in the server's answer, so
    // that the two agree.
    const params = [chapter, npc, troop, is_pass ? PASS : PLAYING] as const;
    const { node } = await openView(ViewModule.PRE_FIGHT_VIEW, ...params);
    const state = { counts, force_couts: 0, is_can_atk: 1, is_pass, evaluate: 1 };
    server.answer(Protocol.S_2_C_INSTANCE_NPCINFO, { instance_id: chapter, npc_id, ...state });
    return node;
  };

/**
 * Takes the same arguments as openEnemy and goes one tap further, to the formation.
 */
const openBoard =
  (...enemy: Parameters<typeof openEnemy>) =>
  async () => {
    tap(findDeep(await openEnemy(...enemy)(), 'formation_btn')!);
    return opened(ViewModule.PRE_FIGHT_FORMATION_VIEW);
  };

async function openRepeats(): Promise<Node> {
  Object.assign(role.charInfo!, { soldier_num: 99, military_order: 99 });
  tap(findDeep(await openEnemy(5)(), 'repeat_attack_btn')!);
  return opened(ViewModule.REPEAT_FIGHT_VIEW);
}

// The same button can lead to different requests: attack_btn sends one for a normal chapter and
// another for an elite one, and mop_up_btn sends a sweep in chapter 1 but a battle in chapter 201.
testButtons([
  ['ok_btn', openElite('mop_out_btn'), 'C_2_S_ELITE_INSTANCE_AUTO_ATTACK'],
  ['ok_btn', openElite('card_btn'), 'C_2_S_ELITE_CARD_BUY'],
  ['get_btn', openAchievements, 'C_2_S_DRAW_ACHIEVE_REWARD'],
  ['attack_btn', openEnemy(5), 'C_2_S_REQUEST_BATTLE_PVE'],
  ['attack_btn', openEnemy(5, 1, 82, CampaignTypeEnum.ELITE), 'C_2_S_ELITE_INSTANCE_ATTACK'],
  ['force_attack_btn', openEnemy(0), 'C_2_S_REQUEST_BATTLE_PVE'],
  ['mop_up_btn', openEnemy(5), 'C_2_S_INSTANCE_SWEEP'],
  ['mop_up_btn', openEnemy(3, 201, 20103), 'C_2_S_REQUEST_BATTLE_HARD_PVE'],
  ['reset_btn', openEnemy(0, 201, 20103), 'C_2_S_LOOKUP_INSTANCE_NPC_RESET'],
  ['fight_btn', openBoard(5), 'C_2_S_REQUEST_BATTLE_PVE'],
  ['fight_btn', openBoard(5, 171, 17101, CampaignTypeEnum.SHI_BING), 'C_2_S_EIGHT_TROOS_BATTLE'],
  ['start_btn', openRepeats, 'C_2_S_REPEATED_BATTLE_PVE'],
]);
