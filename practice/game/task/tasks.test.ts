/*
 * Plays chapter tasks, main tasks and targets through their requests and compares the coins and
 * answers that result. Battles, deeds and buildings are put straight into the player, so that
 * tasks count as done without being played. Coins are measured against the balance at the start of
 * the test.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import chapterTasks from '../new_task/chapterTasks.feature';
import targetTasks from './targetTasks.feature';
import tasks from './tasks.feature';

test('a chapter pays each task once, and the rest with its own reward', () => {
  const { player, ask } = play([chapterTasks]);
  const before = player.goods.get(Kind.COIN);
  const coins = () => player.goods.get(Kind.COIN) - before;
  const draw = (task_id: number) =>
    ask(Protocol.C_2_S_CHAPTER_TASK_DRAW_REWARD, { chapter_id: 1, task_id });
  // Nothing has been done yet, so neither the single task nor the request for the rest (-1) may
  // pay.
  draw(101);
  draw(-1);
  expect(coins()).toBe(0);

  player.beaten.set(1, new Set([71]));
  for (const deed of ['recruit', 'dress', 'harvest', 'levy'] as const) player.deeds.add(deed);
  player.buildings.set(0, 3);
  draw(101);
  // Task 101 is drawn a second time here; the coins below stay at its single reward of 200.
  expect(draw(101).get(Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO)).toMatchObject({
    chapter_id: 1,
    chapter_status: 1,
    finish_num: 6,
  });
  expect(coins()).toBe(200);
  draw(-1);
  expect(coins()).toBe(200 + 300 + 400 + 400 + 1200);
  expect(draw(-1).get(Protocol.S_2_C_CHAPTER_TASK_LOAD_INFO)).toBeUndefined();
});

test('main tasks follow one another; only those that are accepted and done are paid', () => {
  const { player, ask } = play([tasks]);
  const before = player.goods.get(Kind.COIN);
  const coins = () => player.goods.get(Kind.COIN) - before;
  const draw = () => ask(Protocol.C_2_S_DRAW_MAIN_TASK_REWARD, { task_id: 1 });
  player.beaten.set(1, new Set([71]));
  // The battle is already won, but the task has not been accepted, so this draw pays nothing.
  draw();
  ask(Protocol.C_2_S_ACCEPT_MAIN_TASK, { task_id: 1 });
  expect(coins()).toBe(0);
  expect(draw().get(Protocol.S_2_C_DRAW_MAIN_TASK_REWARD)).toMatchObject({
    task_id: 1,
    task_info_ary: [{ task_id: 2, is_complete: 0, state: 1 }],
  });
  draw();
  expect(coins()).toBe(400);
});

test('three targets wait at a time, and what has been reached stays reached', () => {
  const { player, ask } = play([targetTasks]);
  player.deeds.add('recruit');
  const draw = (task_id: number) =>
    ask(Protocol.C_2_S_DRAW_NEW_TASK_REWARD, { task_id }).get(Protocol.S_2_C_LOAD_NEW_TASK);
  expect(draw(5001)).toBeUndefined();
  // Target 5001 is not reached and keeps its place, while 5004 moves up for 5002, which has been
  // paid.
  expect(draw(5002)).toEqual({
    new_task_info_ary: [
      { task_id: 5001, is_complete: 0 },
      { task_id: 5003, is_complete: 0 },
      { task_id: 5004, is_complete: 0 },
    ],
  });
});
