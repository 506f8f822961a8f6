/*
 * Checks the stages of a new account: progress and rewards of the first one, the opening of
 * functions, and the renewal of a stage's time. The tests change the player directly where another
 * feature would do so, and then ask for the stage list, whose request also brings the function
 * status.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import supremacy from './supremacy.feature';

/**
 * Twelve enemies make up the whole chapter, so the first six are 50 percent.
 */
const ROAD = [71, 72, 73, 74, 75, 76, 77, 78, 79, 80, 81, 82];

test('who passes the first chapter ends the first stage, and draws its reward once', async () => {
  const { player, ask } = play([supremacy]);
  const win = async (enemies: number[]) => {
    // The beaten enemies must be set before the deed is added, as the deed makes the feature
    // compute the progress from them.
    player.beaten.set(1, new Set(enemies));
    player.deeds.add('victory');
    // Lets pending microtasks run before the list is asked for.
    await null;
    const { S_2_C_SUPREMACY_LIST_INFO } = Protocol;
    return ask(Protocol.C_2_S_SUPREMACY_LIST_INFO, {}).get(
      S_2_C_SUPREMACY_LIST_INFO,
    ) as Answers['S_2_C_SUPREMACY_LIST_INFO'];
  };
  const draw = () => {
    const before = player.goods.get(Kind.COIN);
    // Both rewards of the stage are requested, so the difference in coins covers the two.
    ask(Protocol.C_2_S_SUPREMACY_DRAW_REWARD, { stateId: 1, rewardType: 0 });
    ask(Protocol.C_2_S_SUPREMACY_DRAW_REWARD, { stateId: 1, rewardType: 1 });
    return player.goods.get(Kind.COIN) - before;
  };
  const half = await win(ROAD.slice(0, 6));
  expect([half.curStateId, half.stateInfos[0].progress, draw()]).toEqual([1, 50, 0]);
  const whole = await win(ROAD);
  expect([whole.curStateId, whole.stateInfos[0].progress]).toEqual([2, 100]);
  // The calls run from left to right: the first takes the rewards, the second finds them gone.
  expect([draw() > 0, draw()]).toEqual([true, 0]);
});

test('special generals and the highest qualities open together with the gods of the tavern', () => {
  const { player, ask } = play([supremacy]);
  const status = () => {
    const { S_2_C_PURPLE_GENERAL_FUNCTION } = Protocol;
    return ask(Protocol.C_2_S_SUPREMACY_LIST_INFO, {}).get(S_2_C_PURPLE_GENERAL_FUNCTION);
  };
  expect(status()).toEqual({ status: 1 });
  // The function depends on stage and level, so the stage is set here without playing through the
  // goals.
  player.supremacyStage = 3;
  player.buildings.set(BuildEnum.MAIN_CITY, 60);
  expect(status()).toEqual({ status: 0 });
});

test('a stage goes on after its time until the player completes it', () => {
  const { ask } = play([supremacy]);
  // The stage would end on day 7; a request on day 30 moves its end to day 37.
  vi.setSystemTime(Date.now() + 30 * 86_400_000);
  const { S_2_C_SUPREMACY_LIST_INFO } = Protocol;
  const { curStateId, stateInfos } = ask(Protocol.C_2_S_SUPREMACY_LIST_INFO, {}).get(
    S_2_C_SUPREMACY_LIST_INFO,
  ) as Answers['S_2_C_SUPREMACY_LIST_INFO'];
  expect(curStateId).toBe(1);
  // endTime is in seconds, the clock in milliseconds.
  expect(stateInfos[0].endTime * 1000).toBeGreaterThan(Date.now());
});
