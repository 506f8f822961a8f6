/*
 * Pairs each control of the stable with the request that it has to send. Every row names a node, a
 * function that opens the screen in a suitable state and the expected message.
 */
import { findDeep, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import type { Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** Opens the stable with 黄骠 at an experience of up to 6000, in training or not. */
const openStable =
  (exp: number, isTrain: number, ident = 1) =>
  async () => {
    vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
    vi.spyOn(role, 'level', 'get').mockReturnValue(200);
    // An ident of 0 stands for a player without horses, as the row for unlocking needs.
    const horseInfos = ident > 0 ? [{ ident, exp, isTrain }] : [];
    const rushes = { rushTrainNum: 0, rushTotalNum: 9, trainNum: 0 };
    server.answer(Protocol.S_2_C_HORSE_INFO, { ...rushes, achSorce: 0, forageNum: 9, horseInfos });
    return (await openView(ViewModule.STABLE_VIEW)).node;
  };

async function openHay(): Promise<Node> {
  // The panel with btnSure does not exist until btnEat has been tapped.
  const stable = await openStable(0, 0)();
  tap(findDeep(stable, 'btnEat')!);
  await settle();
  return stable.find('stable_add_forage_panel')!;
}

// Each state must make its control usable: trainStopBtn needs a horse in training, upStepBtn the
// full 6000 experience.
testButtons([
  ['unlock', openStable(0, 0, 0), 'C_2_S_HORSE_UNLOCK'],
  ['trainBtn', openStable(0, 0), 'C_2_S_HORSE_TRAIN'],
  ['trainStopBtn', openStable(0, 1), 'C_2_S_HORSE_TRAIN'],
  ['interactBtn', openStable(0, 1), 'C_2_S_HORSE_TRAIN_RUSH'],
  ['upStepBtn', openStable(6000, 0), 'C_2_S_HORSE_LEVEL_UP'],
  ['interactBuffBtn', openStable(999_999, 0, 5), 'C_2_S_HORSE_INSPIRE'],
  ['posAddBtn', openStable(0, 0), 'C_2_S_HORSE_BUY_TRAIN_NUM'],
  ['btnSure', openHay, 'C_2_S_HORSE_FEED_FORAGE'],
]);
