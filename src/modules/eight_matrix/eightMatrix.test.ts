/*
 * Tests the way of the light by itself, and the board and its preview on a test stage. Before each
 * test the activity is begun and the board opened, and the logs of toasts and requests are emptied
 * last, so that messages from the opening do not count. tell() plays the server's info, lit()
 * reads the cells back from the nodes, and clock.run moves the animation by hand.
 */
import { beginActivity } from '@test/beginActivity';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { MATRIX_STATE } from '@/core/enum/ActivityEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { wayOfLight } from './wayOfLight';

const { TO_CHARGE, TO_GET, HAS_GET } = MATRIX_STATE;
const activityType = ACTIVITY_TYPE.EIGHT_MATRIX;

const { role, server, toasts } = await openTestStage();
let board: Node;

beforeEach(async () => {
  const silver = (amount: number) => [Kind.COIN, 0, amount];
  // The amounts name their source: cell n gives n silver, trigram n gives 99 + n.
  const offer = {
    common: Array.from({ length: 16 }, (_, index) => ({ rewards: [silver(index + 1)] })),
    extraRewards: Array.from({ length: 8 }, (_, index) => [silver(100 + index)]),
    greatRewards: [[silver(1000), silver(2000)], [[Kind.GOLD, 0, 5]]],
  };
  // 90,061 seconds are one day, one hour, one minute and one second, which the test of the time
  // label looks for.
  beginActivity(server, activityType, offer, { endTime: Date.now() / 1000 + 90_061 });
  board = (await openView(ViewModule.EIGHT_MATRIX_VIEW)).node;
  toasts.length = 0;
  server.requests.length = 0;
});

/**
 * Pads the cells with zeros to 16 entries; the great reward is told as not won.
 */
const tell = (drawState: MATRIX_STATE, cell: number[] = [], bigCell: number[] = []) =>
  server.answer(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, {
    ...{ drawState, greatReward: 0, cell: [...cell, ...Array(16 - cell.length).fill(0)], bigCell },
  });
/** The cells that are lit now. */
const lit = () =>
  board
    .find('disc/matrixSpr')!
    .children.flatMap((trigram) => ['left', 'right'].map((half) => trigram.find(half)!.active))
    .flatMap((isLit, index) => (isLit ? [index + 1] : []));
const amounts = () => toasts.map((text) => /([\d,]+)<\/c>$/.exec(text)?.[1]);

it.each([
  [[2, 5, 9], 5, [2, 5, 9, 2]],
  [[2, 5, 9], 2, [2, 5, 9]],
  [[7], 7, [7]],
  // The server has drawn what was open already
  [[2, 5], 3, [2, 5]],
])('the light runs over %j to %i', (closed, drawn, way) => {
  expect(wayOfLight(closed, drawn)).toEqual(way);
});

test('a draw lets the light run, and opens what it has won', async () => {
  const open = Array.from({ length: 16 }, (_, index) => index + 1).filter(
    (cell) => ![2, 5, 9].includes(cell),
  );
  tell(TO_GET, open, [2]);
  tap(board.find('btnOpen')!);
  // The second tap must not send a second request while the first is unanswered.
  tap(board.find('btnOpen')!);
  expect(server.requests.map(([id]) => id)).toEqual([
    Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW,
  ]);
  // Cell 5 gives 5, the great reward 1,000 and 5, and trigram 3 gives 99 + 3 = 102, told in that
  // order.
  const drawn = { index: 5, bigIndex: 3, greatReward: 1 };
  server.answer(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW, drawn);
  expect(board.find('btnOpen')?.getComponent(Button)?.interactable).toBe(false);
  expect(role.activity.getEightMatrixInfo()?.drawState).toBe(HAS_GET);
  const seen: number[][] = [];
  for (let step = 0; step < 5; step++) {
    // The first step is half as long, so that each look falls in the middle of a cell's 0.1
    // seconds: at 0.05, 0.15, 0.25 and 0.35, and at 0.45 once the light has come to rest.
    clock.run(step === 0 ? 0.05 : 0.1, 0.01);
    seen.push(lit().filter((cell) => !open.includes(cell)));
  }
  expect(seen).toEqual([[2], [5], [9], [2], [5]]);
  // The great reward shows the first of each entry
  expect(amounts()).toEqual(['5', '1,000', '5', '102']);
  expect(board.find('disc/matrixSpr/reward3/reward')?.active).toBe(true);
  await settle();
  const lights = () =>
    ['bigReward', 'greatRewardEff'].map((name) => board.find(`disc/${name}`)?.active);
  expect(lights()).toEqual([true, true]);
  // This info has greatReward 0, so both lights must go out.
  tell(TO_GET);
  expect(lights()).toEqual([false, false]);
});

test('without a recharge the button leads to one', async () => {
  tell(TO_CHARGE);
  const pay = vi.spyOn(role.pay, 'goToPay').mockReturnValue();
  tap(board.find('btnOpen')!);
  await settle();
  const box = question()!;
  tap(box.node.find('spBg/bottomBar/layout/confirm')!);
  expect(pay).toHaveBeenCalledOnce();
  expect(server.requests).toEqual([]);
  expect(board.find('time/leftTimeLb')?.getComponent(Label)?.text).toMatch(/1天1时1分\d秒$/);
});

test('the preview shows what repeats only once', async () => {
  const { node } = await openView(ViewModule.EIGHT_MATRIX_REWARD_VIEW);
  const counts = [1, 2, 3].map(
    (group) => node.find(`panel/scrollview/view/content/layout${group}/items`)?.children.length,
  );
  // Silver repeats and shows once: the great rewards keep silver and gold, the other two groups
  // silver alone.
  expect(counts).toEqual([2, 1, 1]);
});
