/*
 * Plays requests against a practice game built from three features and checks the command model
 * that its answers fill. `send` passes a request on and settles the game, so a test can read the
 * model and the practice player's goods right afterwards. All tests share one `role`, which is why
 * it is reset and loaded again before each of them. The last two tests send nothing themselves and
 * call the rules for returning and fitting generals on tables of cases.
 */
import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { MATERIAL_TYPE, TRAIN_STATUS_TYPE as State } from '@/core/enum/CommandEnum';
import {
  COUNTRY_TYPE,
  REWARD_GOODS_TYPE,
  DISPATCH_STATUS_TYPE as Status,
} from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { chanceOfSuccess, fitSlots } from '@/rules/dispatch';
import { MATERIAL_COST_IDENT, MATERIAL_SPEED_IDENT } from '@/rules/eliteForces';
import { DispatchTaskInfo } from '@/static_data/DispatchTaskInfo';
import { fillStaticData } from '@/static_data/fillStaticData';
import dispatch from '../../../practice/game/command/dispatch.feature';
import eliteForces from '../../../practice/game/command/eliteForces.feature';
import goods from '../../../practice/game/warehouse/goods.feature';
import { prizesOf } from './prizesOf';
import { tellReturn } from './tellReturn';

const { role } = Account.get();
const DAY = 86_400_000;
/**
 * Replaced before each test; the helpers below read it when they are called, so they see the
 * present game.
 */
let game: ReturnType<typeof joinPractice>;

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
beforeEach(() => {
  vi.spyOn(UIManager.instance, 'showHyperText').mockReturnValue();
  vi.spyOn(UIManager.instance, 'open').mockReturnValue();
  game = joinPractice([eliteForces, dispatch, goods], true);
  // Clears what the last test left in the shared role; it must come before the loads, which fill
  // it from the new game.
  role.resetVars();
  role.command.loadForces();
  role.command.loadTasks();
  game.settle();
});

const send: Connection['send'] = (id, ...values) => {
  Connection.get().send(id, ...values);
  game.settle();
};
/**
 * Reads the stock on the practice server's side, not the count that the client keeps.
 */
const held = (id: number) => game.player.goods.get(REWARD_GOODS_TYPE.MATERIAL, id);
/**
 * Looks the force up anew at each call; an unknown id throws and so fails the test.
 */
const stateOf = (id: number) => {
  const { level, trainStatus, isReady } = role.command.soldiersMap.get(id)!;
  return { level, trainStatus, isReady };
};
/**
 * Moves the clock on from the present time, so calls add up. It sends no request and fires no
 * timers.
 */
const later = (milliseconds: number) => vi.setSystemTime(Date.now() + milliseconds);

test('a force is trained for books, hurries for cards, and begins anew for its books', () => {
  const [force] = role.command.soldiersMap.values();
  const { id: soldier_id } = force;
  const [books, cards] = [held(MATERIAL_COST_IDENT), held(MATERIAL_SPEED_IDENT)];
  // The price stands under level 6, which the force shows while it trains; it reaches 7 only when
  // the training ends.
  const price = force.lvUpMap.get(6)!.Reward[0].num!;
  send(Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION, { soldier_id });
  expect(stateOf(soldier_id)).toEqual({ level: 6, trainStatus: State.UPGRADE, isReady: true });
  expect(held(MATERIAL_COST_IDENT)).toBe(books - price);

  send(Protocol.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD, { soldier_id, num: 1 });
  expect(stateOf(soldier_id)).toEqual({ level: 7, trainStatus: State.NONE, isReady: true });
  expect(held(MATERIAL_SPEED_IDENT)).toBe(cards - 1);

  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET, { soldier_id });
  expect(stateOf(soldier_id).level).toBe(1);
  // `books` was counted before the training was paid for, so the reset must return more than that
  // last price.
  expect(held(MATERIAL_COST_IDENT)).toBeGreaterThan(books);
  const shown = () => role.material.getMaterialCountByMaterialId(MATERIAL_COST_IDENT);
  expect(shown()).toBe(held(MATERIAL_COST_IDENT));
  // Other servers count the books before they return them.
  const items = [{ id: MATERIAL_COST_IDENT, num: 9 }];
  const refund = Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET;
  // This answer lists 9 books, yet the count shown must still equal the stock; a client that added
  // them itself would be 9 too high.
  game.server.answer(refund, { soldier_id, items });
  game.settle();
  expect(shown()).toBe(held(MATERIAL_COST_IDENT));
  // The end of the wait is in seconds, hence the division of the milliseconds.
  expect(role.command.militaryResetCD).toBeGreaterThan(Date.now() / 1000);
});

test('a training ends on time, also when the server says nothing', () => {
  const training = [...role.command.soldiersMap.values()].find(
    ({ trainStatus }) => trainStatus === State.UPGRADE,
  )!;
  // Nothing is sent or settled after this, so the model has to find the end of the training by the
  // clock alone.
  later(DAY);
  expect(stateOf(training.id)).toEqual({ level: 4, trainStatus: State.NONE, isReady: true });
});

test('a force from elsewhere is won once, while there are quarters, and settles in before it can be led', () => {
  const { command } = role;
  const foreign = [...command.soldiersMap.values()].filter(
    ({ campId, lockStatus }) => campId !== COUNTRY_TYPE.SHU && !lockStatus,
  );
  // Plenty of books, so that a lack of them is not what stops the later forces.
  game.player.goods.add(REWARD_GOODS_TYPE.MATERIAL, 9999, MATERIAL_COST_IDENT);
  for (const { id: soldier_id } of foreign) {
    send(Protocol.C_2_S_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY, { soldier_id });
  }
  // Filters the same objects again, so the model must update its forces in place for the first to
  // appear here.
  expect(foreign.filter(({ lockStatus }) => lockStatus)).toEqual([foreign[0]]);
  expect([command.leftUnclokPos, command.allUnclokPos]).toEqual([2, 2]);
  expect(stateOf(foreign[0].id)).toEqual({ level: 0, trainStatus: State.UNLOCK, isReady: false });
});

test('generals leave for a task, are away, and bring home what it promises', () => {
  const { command } = role;
  const [best, next] = command.tasksList.filter(({ status }) => status === Status.WILL);
  const [one] = game.player.generals;
  // An id of 0 leaves a place empty; one general is enough to leave.
  const request = { id: best.id, general_id1: one.id, general_id2: 0, general_id3: 0 };
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, { ...request, general_id4: 0 });
  const sent = () => command.tasksList.find(({ id }) => id === best.id);
  expect(sent()?.status).toBe(Status.ING);
  expect(command.disptachingGenerals).toContain(one.id);

  // A general on a mission cannot leave again.
  const again = { ...request, id: next.id, general_id4: 0 };
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, again);
  expect(command.tasksList.find(({ id }) => id === next.id)?.status).toBe(Status.WILL);

  const books = held(MATERIAL_COST_IDENT);
  later(DAY);
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH, { id: best.id, rate: 1 });
  expect(held(MATERIAL_COST_IDENT)).toBeGreaterThan(books);
  expect(command.disptachingGenerals).not.toContain(one.id);
  // The rewarded task is gone from the list, which nevertheless holds six.
  expect([sent(), command.tasksList.length]).toEqual([undefined, 6]);
});

test('a task that is called off frees its generals, and a wish is remembered until it is withdrawn', () => {
  const { command } = role;
  // Reads the third task afresh, since the list may have changed after an answer.
  const task = () => command.tasksList[2];
  const { id } = task();
  const ids = { general_id1: game.player.generals[0].id, general_id2: 0, general_id3: 0 };
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_DISPATCH, { id, ...ids, general_id4: 0 });
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH, { id });
  expect(task().status).toBe(Status.WILL);
  expect(command.disptachingGenerals).not.toContain(ids.general_id1);

  const wish = { wishType: MATERIAL_TYPE.SKILL, itemId: 75 };
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, wish);
  // Loads the tasks again to show that the wish comes back from the game and was not merely kept
  // by the client.
  command.loadTasks();
  game.settle();
  expect(command.dispatchSkillReward).toBe(75);
  expect(prizesOf(task())[1].count).toBe(task().rewardNums[1]);
  // Each mission brings at most one of these items.
  const hurry = { ...wish, itemId: MATERIAL_SPEED_IDENT };
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, hurry);
  expect(prizesOf(task())[1]).toEqual({ count: 1, more: 0 });
  const none = { wishType: MATERIAL_TYPE.CANCEL, itemId: 0 };
  send(Protocol.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, none);
  expect(command.dispatchSkillReward).toBe(0);
});

test.each([
  { brought: [8, 0], told: '城守住了。' },
  { brought: [4, 0], told: null },
  { brought: [8, 2], told: '城守住了。' },
])('generals who bring $brought tell how it was, and then what they bring', ({ brought, told }) => {
  // Forgets earlier calls, so that the indices below count only the texts of this return.
  const show = vi.mocked(UIManager.instance.showHyperText).mockClear();
  const [book, scroll] = brought;
  const entry = { id: 9, ident: 4, name_id: 4, state: Status.GET, fitNum: 4, cd_time: 0 };
  const generals = [{ soldier_type: 2, general_id: 1, isFitGeneral: 1 }];
  const found = [
    { id: 72, num: book },
    { id: 75, num: scroll },
  ].filter(({ num }) => num > 0);
  // The last argument multiplies the prizes: 8 books are announced as 16, and 2 scrolls as 4.
  tellReturn([new DispatchTaskInfo({ ...entry, generals })], found, 2);
  const words = show.mock.calls.map(([text]) => String(text));
  expect(words[0].startsWith('城守住了。')).toBe(told !== null);
  // One text for each kind found comes before the prizes. With books and scrolls, the first two
  // texts are skipped and two prizes follow.
  expect(words.slice(found.length)).toEqual([
    `恭喜获得：精锐操典×${2 * book}`,
    ...(scroll ? [`恭喜获得：鹤翼战策×${2 * scroll}`] : []),
  ]);
});

// A need of 0 is no slot: it never fits and does not count towards the grade. One general's 1
// fills only the first of two equal needs. The chances agree with 50 plus 50 times the share of
// slots filled, rounded down: 3 of 4 give 87.5, thus 87.
test.each([
  { needs: [1, 2, 0, 0], sent: [[1, 2]], fits: [true, true, false, false], chance: 100 },
  { needs: [1, 1, 0, 0], sent: [[1, 3]], fits: [true, false, false, false], chance: 75 },
  {
    needs: [1, 2, 3, 0],
    sent: [
      [2, 4],
      [3, 3],
    ],
    fits: [false, true, true, false],
    chance: 83,
  },
  {
    needs: [4, 3, 2, 1],
    sent: [
      [1, 2],
      [3, 5],
    ],
    fits: [false, true, true, true],
    chance: 87,
  },
] as const)('arms $sent for $needs succeed in $chance %', ({ needs, sent, fits, chance }) => {
  const found = fitSlots(needs, sent);
  expect(found).toEqual(fits);
  const grade = needs.filter(Boolean).length;
  expect(chanceOfSuccess(grade, found.filter(Boolean).length)).toBe(chance);
});
