/*
 * Checks that the campaign map copes with interruptions: a change between ordinary and elite
 * chapters, a player who leaves before the answer comes, and detours to other chapters or windows.
 * Each step pairs a call on the campaign with the server's answer, then waits before it looks at
 * the open views. The stage is opened once, so views and campaign state can carry over from one
 * test to the next.
 */
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, expect, test } from 'vitest';
import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { CampaignNpcStateEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { TroopView } from './TroopView';

const { PASS, PLAYING } = CampaignNpcStateEnum;

const { role, server } = await openTestStage();
Object.assign(role.charInfo!, { counterpart_loc: [1, 2, 3], counts: 3 });

afterEach(() => {
  clock.run(0.5);
});

/**
 * Settles several times, as one finished wait may start another, then moves the clock on by a
 * second and settles again for what that has set off.
 */
async function arrive(): Promise<void> {
  for (let round = 0; round < 4; round++) {
    await settle();
  }
  clock.run(1);
  await settle();
}

/**
 * The ids are those of enemies already beaten: with 71 the map shows that troop as passed.
 */
async function enter(...npc_id_ary: number[]): Promise<void> {
  role.campaign.enterInstance(1, CampaignTypeEnum.NORMAL);
  server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 1, npc_id_ary });
  await arrive();
}

/**
 * An elite chapter has its own answer, which carries an index in place of the list of beaten
 * enemies.
 */
async function enterElite(): Promise<void> {
  role.campaign.enterInstance(1, CampaignTypeEnum.ELITE);
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_PROCESS, { ident: 1, index: 0 });
  await arrive();
}

/** The troops on the map, by their state. */
const troops = (): Record<string, number> =>
  Object.fromEntries(
    UIManager.instance
      .getView(ViewModule.CAMPAIGN_VIEW)!
      .node.getComponentsInChildren(TroopView)
      .map(({ node, state }) => [node.name, state]),
  );

test('an elite chapter and the ordinary one of the same number take turns', async () => {
  await enter(71);
  await enterElite();
  expect(troops()).toHaveProperty('90101');

  // The number of the chapter stays 1 while its kind changes, so the number alone cannot tell
  // whether the right map is loaded.
  role.campaign.showCampaign(1, 71);
  server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 1, npc_id_ary: [] });
  await arrive();
  expect(UIManager.instance.getView(ViewModule.PRE_FIGHT_VIEW)).not.toBeNull();
});

test('whoever leaves the map before the next chapter has come stays away', async () => {
  await enter(71);
  role.campaign.enterInstance(1, CampaignTypeEnum.ELITE);
  // The request is out and its answer still to come: when it arrives, it must not bring the map
  // back.
  UIManager.instance.hideAll();
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_PROCESS, { ident: 1, index: 0 });
  await arrive();
  expect(UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW)).toBeNull();
  await enterElite();
  expect(troops()).toHaveProperty('90101');
});

test('whoever leaves the entrance of an elite chapter stays where he is, and can come back', async () => {
  // Leaving comes first, so the second round also proves that an abandoned entry does not block a
  // later one.
  for (const isGone of [true, false]) {
    await openView(ViewModule.ELITE_VIEW);
    role.campaign.enterInstance(1, CampaignTypeEnum.ELITE);
    if (isGone) {
      UIManager.instance.hide(ViewModule.ELITE_VIEW);
    }
    server.answer(Protocol.S_2_C_ELITE_INSTANCE_PROCESS, { ident: 1, index: 0 });
    await arrive();
    expect(UIManager.instance.getView(ViewModule.CAMPAIGN_VIEW) === null).toBe(isGone);
  }
});

test.each([
  {
    what: 'a look at an enemy of another chapter',
    detour: async () => {
      role.campaign.showCampaign(2, 201);
      server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 2, npc_id_ary: [] });
      await arrive();
      UIManager.instance.getView(ViewModule.PRE_FIGHT_VIEW)!.disposeSelf();
    },
  },
  {
    what: 'a look at somebody of another chapter who still hides behind others',
    detour: async () => {
      role.campaign.showCampaign(2, 203);
      server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 2, npc_id_ary: [] });
      await arrive();
      // Nobody in chapter 2 is beaten yet, so 203 cannot be fought and no window opens.
      expect(UIManager.instance.getView(ViewModule.PRE_FIGHT_VIEW)).toBeNull();
    },
  },
  {
    what: 'the list of sweeps',
    detour: async () => {
      const { SKILL_BOOK_TYPE } = SWEEP_POP_TYPE;
      const { node } = await openView(ViewModule.GENERAL_SWEEP_VIEW, 1, SKILL_BOOK_TYPE);
      await arrive();
      node.getComponentInChildren(CommonFirstUIItem)!.closeFun!();
    },
  },
])('the map goes on after $what', async ({ detour }) => {
  await enter(71);
  await detour();
  await arrive();
  // This answer belongs to chapter 1, though a detour may have asked for chapter 2 in between. 71
  // was passed on entry, 72 is added now, and 73 becomes the next to fight only if the map still
  // follows its own chapter.
  server.answer(Protocol.S_2_C_ADD_PASS_NPCID, { instance_id: 1, npc_id: 72 });
  await arrive();
  expect(troops()).toMatchObject({ 71: PASS, 72: PASS, 73: PLAYING });
});
