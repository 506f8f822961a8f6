/*
 * Plays the altar page against a scripted server. The `tell` helpers send answers, `press` and
 * `choose` act as the player, and the tests compare requests, toasts and shown texts. One stage
 * serves all tests; `goThere` resets the role before each and empties the recorded requests and
 * toasts, so that a test counts only its own. Two clocks are in play: the system time is set to
 * `NOW`, and the engine's clock moves only where a test runs it.
 */
import { beginActivity } from '@test/beginActivity';
import { confirm, findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, Picture, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { NationBar } from './NationBar';

const TYPE = ACTIVITY_TYPE.SACRIFICE;
/**
 * Counted in seconds like the times in the answers; `setSystemTime` takes milliseconds, hence the
 * factor 1000 there.
 */
const NOW = Date.UTC(2027, 0, 1) / 1000;
const DAY = 86_400;
const { SHU } = COUNTRY_TYPE;
const {
  C_2_S_SACRIFICE_HEAVEN_DONATE: DONATE,
  C_2_S_SACRIFICE_HEAVEN_ITEM_NUM: HOW_MANY,
  C_2_S_SACRIFICE_HEAVEN_OLD_ALL_RANK: RANK,
} = Protocol;
/** Number of the present period; two others came before it. */
const PERIOD = 9;

/**
 * One portion of the first gift is 10 pieces and brings 30 points. The thresholds 100, 300 and 600
 * ascend, and the last one is the full height of a column.
 */
const OFFER = {
  donate: [
    { getDonate: 30, rewards: [[26, 0, 10]] },
    { getDonate: 5, rewards: [[1, 1, 7]] },
  ],
  nation: [
    { donate: 100, rewards: [[2, 0, 5]] },
    { donate: 300, rewards: [[2, 0, 10]] },
    { donate: 600, rewards: [[2, 0, 20]] },
  ],
  contributionExchange: [
    { military: 50, exchangeCount: 10, rewards: [[6, 1221, 1]] },
    { military: 0, exchangeCount: 10, rewards: [[1, 0, 5]] },
  ],
  rank: [[[2, 0, 150]]],
};

const { role, server, toasts } = await openTestStage();
/**
 * Set anew by `goThere`, so helpers have to read it at the time of the call.
 */
let panel: Node;

beforeEach(async () => {
  vi.setSystemTime(NOW * 1000);
  vi.spyOn(role, 'level', 'get').mockReturnValue(150);
  await goThere();
});

// Unanswered requests run out.
afterEach(() => clock.run(6));

/** Opens the page while gifts are taken for `left` more seconds. */
async function goThere(left = 3600, periods = [7, 8, PERIOD]): Promise<void> {
  // Old views and the old role go first, so that nothing from the previous test reaches the new
  // event.
  UIManager.instance.hideAll();
  role.resetVars();
  role.countryId = SHU;
  beginActivity(server, TYPE, OFFER);
  const { node } = await openView(ViewModule.COLORFUL_ACTIVITY_VIEW, TYPE);
  panel = node.find('container/rightView')!.children[0];
  // Emptied between opening and answering: requests made by the opening are dropped, while those
  // set off by the first list of periods stay for the tests to see.
  server.requests.length = 0;
  tell();
  tellPeriods(periods, left);
  await settle();
  toasts.length = 0;
}

/**
 * `values` is spread last and so overrides the defaults, for example `boxIndex` for chests opened
 * elsewhere.
 */
const tell = (values: { sacrificeNum?: number; boxIndex?: number[]; index?: number } = {}) =>
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_INFO, {
    ...{ sacrificeNum: 120, sacrificeAddNum: 120, index: PERIOD, boxIndex: [] },
    shops: [
      { shopIndex: 1, num: 3 },
      { shopIndex: 5, num: 3 },
    ],
    ...values,
  });
const tellPeriods = (numbers: number[], left: number) =>
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_TIME_LIST, {
    times: numbers.map((activityIndex) => ({
      activityIndex,
      beginTime: NOW - DAY,
      endTime: NOW + left + DAY,
    })),
  });
/**
 * The arguments follow the order of the columns, Shu, Wu, Wei. The totals are followed by the
 * message that ends the ranking of the same period.
 */
const tellTotals = (shuPoint: number, wuPoint: number, weiPoint: number) => {
  const activityIndex = PERIOD;
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK, {
    ...{ activityIndex, beginTime: NOW, endTime: NOW + DAY },
    ...{ shuPoint, wuPoint, weiPoint },
  });
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_SUB_RANK_END, { activityIndex });
};

const press = (name: string, root = panel) => tap(findDeep(root, name)!);
/**
 * Gives `undefined` if the node is not found or carries neither kind of text.
 */
const says = (name: string, root = panel) => {
  const node = findDeep(root, name);
  return (node?.getComponent(Label) ?? node?.getComponent(RichText))?.text;
};
const gifts = () => findDeep(panel, 'content')!.children;

/**
 * A tap only asks how many pieces the player holds; the chooser opens with the answer, which has
 * to name the kind that was tapped.
 */
async function choose(held: number): Promise<Node> {
  tap(gifts()[0]);
  server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM, {
    ...{ itemType: 26, itemId: 0 },
    itemValue: held,
  });
  await settle();
  clock.run(0.5, 0.05);
  return findDeep(panel, 'SacrificeDonatePanel')!;
}

describe('gifts', () => {
  // One second before closing the gift is asked for; one second after, or without any period, a
  // toast appears instead. Each row thus expects either one request or one toast, which `1 -
  // count` expresses.
  test.each([
    [1, [7, 8, PERIOD], 1, '活动剩余：0天0时0分1秒'],
    [-1, [7, 8, PERIOD], 0, '活动已结束'],
    [1, [], 0, '活动已结束'],
  ])(
    'are taken until a day before the end: with %i seconds left in the periods %j, %i are asked for',
    async (left, periods, count, text) => {
      // The page is opened a second time here, after `beforeEach`, now with the values of the row.
      await goThere(left, periods);
      server.requests.length = 0;
      tap(gifts()[0]);
      expect([server.sent(HOW_MANY).length, toasts.length]).toEqual([count, 1 - count]);
      expect(findDeep(panel, 'activityTime')?.find('label')?.getComponent(Label)?.text).toBe(text);
    },
  );

  test('are refused from whoever is still too small', () => {
    // The refusal text names level 100, so 99 is the highest level that is still refused.
    vi.spyOn(role, 'level', 'get').mockReturnValue(99);
    server.requests.length = 0;
    tap(gifts()[0]);
    expect([server.requests, toasts]).toEqual([[], ['100级方可登坛献祭']]);
  });

  // The chooser starts at one portion. With 25 pieces two portions of 10 are whole, worth 2 * 30 =
  // 60 points, and 5 pieces stay behind; 9 pieces do not make even one.
  test.each([
    ['btnMax', 25, '2', '可得祭天值 60'],
    ['btnAdd', 25, '2', '可得祭天值 60'],
    ['btnSub', 25, '0', '可得祭天值 0'],
    ['btnMax', 9, '0', '可得祭天值 0'],
  ])('are counted in whole portions: %s with %i held', async (button, held, count, gain) => {
    const chooser = await choose(held);
    press(button, chooser);
    expect(findDeep(chooser, 'editbox')!.getComponent(EditBox)!.text).toBe(count);
    expect(chooser.find('panel/donateValLb')!.getComponent(RichText)!.text).toBe(gain);
  });

  // Two hundred pieces are 20 portions, the cap for 999. Letters are dropped, and an empty field
  // counts as 0.
  test.each([
    ['1a2', '12'],
    ['999', '20'],
    ['', '0'],
  ])('can be typed: "%s" means %s', async (typed, count) => {
    const field = findDeep(await choose(200), 'editbox')!.getComponent(EditBox)!;
    field.focus();
    field.type(typed);
    field.blur();
    expect(field.text).toBe(count);
  });

  test('go into the fire once the player has said so, and make the points grow', async () => {
    const chooser = await choose(25);
    press('btnSure', chooser);
    await confirm();
    // The request counts pieces, not portions: one portion is 10.
    expect(server.sent(DONATE)).toEqual([{ itemType: 26, itemId: 0, itemNum: 10 }]);
    server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_DONATE, {
      sacrificeNum: 150,
      sacrificeAddNum: 150,
    });
    // A path with a dot in it is taken as a picture that was not found.
    const missing = panel.getComponentsInChildren(Picture).filter(({ path }) => path.includes('.'));
    expect(missing).toEqual([]);
    clock.run(2, 0.05);
    // The toast shows the gain, 150 - 120 = 30, while the plate shows the new sum.
    expect([toasts, says('value', panel.find('bottomBar/plate')!)]).toEqual([['祭天值+30'], '150']);
  });

  test('that the server does not take are not reported as given', async () => {
    press('btnSure', await choose(25));
    await confirm();
    // This general answer is what `orSay` names as the refusal, so it stands for a gift that was
    // not taken.
    tell();
    clock.run(2, 0.05);
    expect(toasts).toEqual(['祭品未被收下，请再看一眼案上']);
  });

  test('of another kind than the one that was tapped open nothing', () => {
    tap(gifts()[0]);
    // Type 1 with id 1 is the second gift of the offer, but the first was tapped.
    server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_ITEM_NUM, {
      itemType: 1,
      itemId: 1,
      itemValue: 9,
    });
    expect(findDeep(panel, 'SacrificeDonatePanel')).toBeUndefined();
  });
});

describe('the periods', () => {
  test('are asked for once, and what was given in each with the first list and after a lost link', () => {
    // `activityIdenx` is how the request spells its field, so the test has to spell it the same
    // way.
    const asked = [7, 8, PERIOD].map((activityIdenx) => ({ activityIdenx }));
    expect(server.sent(RANK)).toEqual(asked);
    tellTotals(0, 0, 0);
    server.requests.length = 0;
    // A repeated list with the same periods must not ask again; `ROLE_LOAD` below does make all
    // three be asked for anew.
    tell();
    tellPeriods([7, 8, PERIOD], 100);
    expect(server.requests).toEqual([]);
    EventCenter.instance.emit(EventEnum.ROLE_LOAD);
    expect(server.sent(RANK)).toEqual(asked);
  });

  test('may lack the present one, until that is asked for', () => {
    const text = () => panel.find('activityTime/label')!.getComponent(Label)!.text;
    tellTotals(0, 0, 0);
    server.requests.length = 0;
    // Period 10 is not in the list, so the event reads as over until a new list arrives. Three
    // seconds pass, yet the list is asked for only once, as the comparison at the end shows.
    tell({ index: 10 });
    clock.run(3, 0.5);
    expect(text()).toBe('活动已结束');
    tellPeriods([10], 60);
    expect(text()).toContain('1分');
    const asked = [Protocol.C_2_S_SACRIFICE_HEAVEN_TIME_LIST, RANK];
    expect(server.requests.map(([id]) => id)).toEqual(asked);
  });
});

describe('the nations', () => {
  const openRanks = async () => {
    press('rankBtn');
    await settle();
    return UIManager.instance.getView(ViewModule.SACRIFICE_RANK_VIEW)!.node;
  };
  const canOpen = (ranks: Node) =>
    [1, 2, 3].map(
      (box) => findDeep(ranks, `box${box}`)!.find('button')!.getComponent(Button)!.interactable,
    );

  test('fill their columns, and chests open for the player whose nation has reached them', async () => {
    tellTotals(150, 0, 900);
    const ranks = await openRanks();
    const filled = ranks.getComponentsInChildren(NationBar).map(({ progress }) => progress);
    // Shu has 150 of 600, which is 0.25, and Wei 900 of 600, which is 1.5: progress is not capped
    // at 1. Only Shu's total counts for the chests, and it has passed just the first.
    expect([filled, canOpen(ranks)]).toEqual([
      [0.25, 0, 1.5],
      [true, false, false],
    ]);
    expect(findDeep(panel, 'redPoint')?.active).toBe(true);
    press('button', findDeep(ranks, 'box1'));
    server.answer(Protocol.S_2_C_SACRIFICE_HEAVEN_COUNTRY_REWARD_BOX, { box: 100 });
    expect([canOpen(ranks), toasts]).toEqual([[false, false, false], ['黄金*5']]);
    expect(findDeep(panel, 'redPoint')).toBeUndefined();
    // Reaching a threshold exactly is enough: 300 opens the second chest, while the first stays
    // taken.
    tellTotals(300, 0, 900);
    expect(canOpen(ranks)).toEqual([false, true, false]);
    // He has opened it elsewhere.
    tell({ boxIndex: [100, 300] });
    expect(canOpen(ranks)).toEqual([false, false, false]);
  });

  test('are looked at in the present period first, and in former ones', async () => {
    const ranks = await openRanks();
    // `findDeep` passes over inactive nodes, so a hidden `curIcon` means that a former period is
    // on view.
    const seal = () => (findDeep(ranks, 'curIcon') ? 'now' : 'closed');
    const seals = [seal()];
    // The view starts at the last of three periods, so the first press to the right changes
    // nothing.
    for (const button of ['btnRight', 'btnLeft', 'btnRight']) {
      press(button, ranks);
      seals.push(seal());
    }
    expect(seals).toEqual(['now', 'now', 'closed', 'now']);
  });
});

describe('points', () => {
  test('buy as often as they last, and a new offer does not forget what was taken', async () => {
    const open = async () => {
      const data = role.sacrifice.exchangeDataMap.get(1)!;
      await openView(ViewModule.SACRIFICE_ONE_KEY_EXCHANGE_VIEW, { data });
      return UIManager.instance.getView(ViewModule.SACRIFICE_ONE_KEY_EXCHANGE_VIEW)!.node;
    };
    const chooser = await open();
    press('btnAdd10', chooser);
    press('btnSure', chooser);
    // The 120 points pay for two purchases at 50 each, so a step of ten ends at 2, although seven
    // of the ten allowed are left.
    expect(server.sent(Protocol.C_2_S_SACRIFICE_HEAVEN_BUY)).toEqual([{ shopIndex: 1, num: 2 }]);
    server.requests.length = 0;
    beginActivity(server, TYPE, OFFER);
    await settle();
    // A new offer makes the client ask for its state once more; the answer restores the three
    // purchases already made.
    expect(server.sent(Protocol.C_2_S_SACRIFICE_HEAVEN_INFO)).toHaveLength(1);
    tell();
    expect(role.sacrifice.exchangeDataMap.get(1)?.buyNum).toBe(3);
  });
});
