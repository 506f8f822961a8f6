/*
 * Tests the stable from the server's messages to the cache and the screen, on one stage that all
 * tests share. The first group reads the cached horses, costs and inspiration directly; the second
 * opens the view, taps its controls, lets the clock run and compares labels, toasts and sent
 * requests. Messages are fed in through tell and answerRush, and beforeEach clears what an earlier
 * test left behind.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, storage } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_RankPowerAttriInfo } from '@/network/protocol/ProtocolGeneral';
import { getText } from '@/utils/getText';
import { StableSelItem } from './StableSelItem';

/** 黄骠 at its first level and at its next, 紫骝, and the last 踏雪: 10 stars each, the first for 600 experience. */
const [PALE, PALE_2, CHESTNUT, SNOW_5] = [1, 2, 6, 15];
/**
 * Ten stars of 600 experience each; exp counts through the whole level and not from the last star.
 */
const FULL = 6000;
const { C_2_S_HORSE_TRAIN_RUSH: RUSH, C_2_S_HORSE_INFO: INFO } = Protocol;

const { role, server, toasts } = await openTestStage();
// Above the level of 160 that the first horse demands, so that it can be unlocked.
vi.spyOn(role, 'level', 'get').mockReturnValue(170);

// The stage outlives each test, so the stored selection, the toasts and the requests are emptied
// here. The arrays are cut to length 0 rather than replaced because the tests hold references to
// them.
beforeEach(() => {
  role.resetVars();
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  role.gold = 1000;
  storage.removeItem('stable_sel');
  toasts.length = 0;
  server.requests.length = 0;
});

type Horse = [ident: number, exp: number, isTrain?: number];
/**
 * The values in info come last and so override the defaults, for instance rushTrainNum.
 */
const tell = (horses: Horse[], info = {}) =>
  server.answer(Protocol.S_2_C_HORSE_INFO, {
    ...{ rushTrainNum: 0, rushTotalNum: 20, trainNum: 0, achSorce: 0, forageNum: 8 },
    horseInfos: horses.map(([ident, exp, isTrain = 0]) => ({ ident, exp, isTrain })),
    ...info,
  });
/**
 * The blood is 1 whatever ident is given, so a different ident means another level of the same
 * line.
 */
const answerRush = (ident: number, exp: number, rushTrainNum = 1, rate = 1) =>
  server.answer(Protocol.S_2_C_HORSE_TRAIN_RUSH, {
    ...{ ident, blood: 1, exp, rushTrainNum, rushTotalNum: 20, rate },
  });

describe('the horses of a player', () => {
  const owned = () => [...role.stable.horseDataMap.keys()];
  const loadPower = () => {
    role.general.fightForceAttrs = new Protocol_S2C_RankPowerAttriInfo();
  };

  // Ident 999 stands for a horse that the game does not know: it must neither be listed nor
  // disturb the sums.
  test('add to the fight power, whatever else the list names', () => {
    loadPower();
    role.clearFightLastRoleValue();
    tell([]);
    expect(role.fightEffectItems[6]).toBe(1);
    const report = vi.spyOn(role, 'requestChangeFightForce');
    tell([
      [PALE, 1200],
      [CHESTNUT, 0],
      [999, 5],
    ]);
    expect(owned()).toEqual([PALE, CHESTNUT]);
    const { stable, general } = role;
    const attributes = stable.getTotalEqAttrs()!;
    expect(general.fightForceAttrs).toMatchObject({
      horseEqAttr: attributes.reduce((sum, value) => sum + value),
      horseLeaderAttr: 2,
      horseAttackAttr: stable.getHorseEffectByType(EFFECT_TYPE.ATTACK),
    });
    expect(stable.getTotalHorseLvMap().get(EFFECT_TYPE.CRIT_PROBABILITY)).toBe(1);
    server.answer(Protocol.S_2_C_HORSE_TRAIN, { blood: 1, isTrain: 1 });
    // The count covers both the list and the start of training, so the two messages together ask
    // for the power just once.
    expect([stable.curTrainNum, report.mock.calls.length]).toEqual([1, 1]);
    // The role is shared, so a spy left in place would reach into the following tests.
    report.mockRestore();
  });

  // Levelling up, rushing and feeding can each name a new ident of the line. The horse goes from 1
  // to 2, 3 and 4, and each time the new one takes the place of the old.
  test('there is one of each blood line', () => {
    tell([[PALE, FULL, 1]]);
    server.answer(Protocol.S_2_C_HORSE_LEVEL_UP, { ident: PALE, nextId: PALE_2 });
    expect(owned()).toEqual([PALE_2]);
    expect(role.stable.getHorseById(PALE_2)).toMatchObject({ exp: 0, isTrain: true, isGot: true });
    answerRush(3, 700);
    expect(role.stable.getHorseByBloodId(1)).toMatchObject({ ident: 3, exp: 700 });
    server.answer(Protocol.S_2_C_HORSE_FEED_FORAGE, { ident: 4, blood: 1, exp: 900, num: 2 });
    expect(owned()).toEqual([4]);
    expect([role.stable.getHorseById(4)?.exp, role.stable.forageNum]).toEqual([900, 2]);
    // Answers about a horse no longer owned, or an unknown one, change nothing.
    server.answer(Protocol.S_2_C_HORSE_LEVEL_UP, { ident: PALE, nextId: 5 });
    answerRush(999, 1);
    expect(owned()).toEqual([4]);
    expect(
      role.stable
        .getShowList()
        .map(({ ident }) => ident)
        .slice(0, 3),
    ).toEqual([4, 6, 11]);
  });

  // The two costs are for the next rush and for the next three. Beyond the ladder each costs 70,
  // so three make 210. At 0.55 a discount on the sum of 60 would give 33; the expected 32 shows
  // that each rush is rounded down by itself.
  test.each([
    ['each rush by its step of the ladder', {}, 1, [10, 60]],
    ['all beyond it by the last', { rushTrainNum: 99 }, 1, [70, 210]],
    ['a discount for each by itself', {}, 0.55, [5, 32]],
  ])('rushes cost %s', (_, info, discount, costs) => {
    tell([], info);
    vi.spyOn(role, 'getDiscountById').mockReturnValueOnce(discount).mockReturnValue(discount);
    expect([role.stable.getCurPaymentVal(), role.stable.getRushCost(3)]).toEqual(costs);
    vi.mocked(role.getDiscountById).mockRestore();
  });

  // The time may come as seconds left or as a moment in Unix seconds, and both must lead to about
  // 40 seconds left.
  test.each([
    ['what is left of it', 40],
    ['the moment of its end', Math.floor(Date.now() / 1000) + 40],
  ])('the server tells of an inspiration %s', (_, effectTime) => {
    server.answer(Protocol.S_2_C_HORSE_INSPIRE, { effectId: 1, effectTime });
    expect(role.stable.buffId).toBe(1);
    // The moment is computed when the tests are collected, some time before this one runs, hence
    // the tolerance.
    expect(Math.abs(role.stable.buffLeftTime - 40)).toBeLessThan(10);
  });
});

describe('in the stall', () => {
  let view: Node;
  const open = async (horses: Horse[], info = {}) => {
    tell(horses, info);
    ({ node: view } = await openView(ViewModule.STABLE_VIEW));
    // Requests made while opening are dropped, so that a test counts only what it causes itself.
    server.requests.length = 0;
  };
  const read = (path: string) => String(view.find(path)?.getComponent(Label)?.text);
  // A node that does not exist gives undefined, which matches neither true nor false in the
  // expectations.
  const seen = (...paths: string[]) => paths.map((path) => view.find(path)?.active);
  const tapOn = (path: string) => {
    tap(view.find(path)!);
    clock.tick();
  };
  /** Orders a batch of all rushes that the player can pay. */
  const startBatch = () => {
    // The panel is given half a second to appear before its buttons are tapped.
    tapOn('bottomBar/oneKeyInteractBtn');
    clock.run(0.5, 0.1);
    tapOn('StableOneKeyInteractPanel/bg/stepper/max');
    tapOn('StableOneKeyInteractPanel/bg/btnSure');
  };

  // The answer to the unlocking alone must turn the screen over; no new list of horses is sent.
  test('who has no horse can unlock the first one', async () => {
    await open([]);
    expect(seen('lockNode', 'bottomBar/oneKeyInteractBtn')).toEqual([true, false]);
    expect(read('lockNode/midLayout/desc')).toBe('主公达到160级');
    expect(view.find('expBar/btnEat')?.getComponent(Button)?.interactable).toBe(false);
    tapOn('lockNode/midLayout/unlock');
    expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_HORSE_UNLOCK, { ident: PALE }]);
    server.answer(Protocol.S_2_C_HORSE_UNLOCK, { ident: PALE });
    expect(seen('lockNode', 'stepAdd')).toEqual([false, true]);
    expect(view.find('bottomBar/btnHorse/head/icon')?.color).toBe(0xffffff);
  });

  test('the horses are asked for once, and the one in training again as time goes by', async () => {
    tell([[PALE, 0, 1]]);
    // Opened without the helper, which would clear the very requests that are counted here.
    await openView(ViewModule.STABLE_VIEW);
    tell([[PALE, 5, 1]]);
    expect(server.sent(INFO)).toHaveLength(1);
    expect(server.sent(Protocol.C_2_S_HORSE_SINGLE_INFO)).toHaveLength(0);
    // Long enough for several of the 15-second intervals.
    clock.run(70, 1);
    expect(server.sent(Protocol.C_2_S_HORSE_SINGLE_INFO)).not.toHaveLength(0);
  });

  test('another horse comes from the row below, and is there again the next time', async () => {
    await open([
      [PALE, 0],
      [CHESTNUT, 0],
    ]);
    tap(view.getComponentsInChildren(StableSelItem)[1].node);
    expect(read('bottomBar/btnHorse/name')).toBe('紫骝');
    expect(seen('btnPanelPos/stable_sel_panel', 'bottomBar/story')).toEqual([false, true]);
    // The cached view is left, so the choice can only come back through the stored ident.
    UIManager.instance.hideAll();
    await open([
      [PALE, 0],
      [CHESTNUT, 0],
    ]);
    expect(read('bottomBar/btnHorse/name')).toBe('紫骝');
  });

  test('news of the stable leave the player with the horse that he looks at, also with a locked one', async () => {
    await open([[PALE, 0]]);
    // The second item is a horse that the player does not own, and the news that follow do not
    // name it either.
    tap(view.getComponentsInChildren(StableSelItem)[1].node);
    tell([[PALE, 5]]);
    expect([read('bottomBar/btnHorse/name'), ...seen('lockNode')]).toEqual(['紫骝', true]);
  });

  // The three controls exclude one another. An experience of 1250 is two full stars of 600 and 50
  // towards the third, hence 50/600.
  test.each([
    ['trains for its next star', PALE, 1250, ['50/600', '+46'], [true, false, false]],
    ['has all stars of its level', PALE, FULL, ['已满星', '已至上限'], [false, true, false]],
    ['has come to its end', SNOW_5, 999_999, ['已满星', '已至上限'], [false, false, true]],
  ])('a horse that %s', async (_, ident, exp, texts, controls) => {
    await open([[ident, exp, 1]]);
    expect([read('expBar/progressBar/expLb'), read('rightBar/nextLayout/line1/val')]).toEqual(
      texts,
    );
    expect(seen('expBar/interactBtn', 'upStepBtn', 'expBar/interactBuffBtn')).toEqual(controls);
  });

  test('a horse that training has led on is the one to be seen and raised', async () => {
    await open([[PALE, FULL, 1]]);
    // The screen still shows ident 1 when this answer names ident 2; the request to raise it must
    // carry the new ident.
    const horseInfo = { ident: PALE_2, exp: 999_999, isTrain: 1 };
    server.answer(Protocol.S_2_C_HORSE_SINGLE_INFO, { horseInfo });
    tapOn('upStepBtn');
    expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_HORSE_LEVEL_UP, { ident: PALE_2 }]);
  });

  test('a batch sends one rush for each answer, as long as there is gold', async () => {
    await open([[PALE, 0, 1]]);
    startBatch();
    // Lowered only after the batch was ordered with 1000. At 10 for each rush, 25, 15 and 5 are
    // left after the three answers, and 5 no longer pays for a fourth.
    role.gold = 35;
    // Goes on only while each answer has led to exactly one more rush; the limit of 9 keeps a
    // faulty batch from looping on.
    for (let rush = 1; rush <= 9 && server.sent(RUSH).length === rush; rush++) {
      role.gold -= 10;
      answerRush(PALE, rush * 100, 0);
      clock.run(1.1, 0.1);
    }
    expect(server.sent(RUSH)).toHaveLength(3);
    expect(toasts.slice(-2)).toEqual(['经验 +100', '黄金不足']);
    expect(read('bottomBar/oneKeyInteractBtn/label')).toBe('一键');
  });

  test('a lost answer ends the batch, and the truth is asked for', async () => {
    await open([[PALE, 0, 1]]);
    startBatch();
    expect(read('bottomBar/oneKeyInteractBtn/label')).toBe('停止');
    // No answer comes within these six seconds, so the batch gives up and asks for the whole list
    // instead.
    clock.run(6, 0.1);
    expect([server.sent(RUSH).length, server.sent(INFO).length]).toEqual([1, 1]);
    tell([[PALE, 300, 1]], { rushTrainNum: 1 });
    // The late answer must neither start another rush nor show a gain that the list has already
    // included.
    answerRush(PALE, 300);
    clock.run(2, 0.1);
    expect([server.sent(RUSH).length, toasts]).toEqual([1, []]);
    expect(read('expBar/progressBar/expLb')).toBe('300/600');
  });

  // The rush that is already under way still gets its answer, but no other may follow it.
  test.each<[string, () => void]>([
    ['a lost link', () => EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS)],
    [
      'the end of the training',
      () => server.answer(Protocol.S_2_C_HORSE_TRAIN, { blood: 1, isTrain: 0 }),
    ],
  ])('%s ends the batch: the next rush is the last one', async (_, happen) => {
    await open([[PALE, 0, 1]]);
    startBatch();
    happen();
    answerRush(PALE, 100);
    clock.run(2, 0.1);
    expect(server.sent(RUSH)).toHaveLength(1);
    expect(read('bottomBar/oneKeyInteractBtn/label')).toBe('一键');
  });

  // From 590 to 599 the first star is still incomplete; only 600 completes it and triggers the
  // request.
  test('one more star adds to every hour, so the truth is asked for', async () => {
    await open([[PALE, 590, 1]]);
    answerRush(PALE, 599);
    expect(server.sent(INFO)).toHaveLength(0);
    answerRush(PALE, 600);
    expect(server.sent(INFO)).toHaveLength(1);
  });

  // The cache counts two places, both taken. If the server starts a third horse, the label grows
  // to 3/3 without a warning; if not, it stays at 2/2 and the player is told.
  test.each([
    { isTrain: 1, told: [], places: '3/3' },
    { isTrain: 0, told: [getText('horse.error.full')], places: '2/2' },
  ])('the server decides whether there is a place left for training: $places', async (answer) => {
    await open([
      [PALE, 0],
      [CHESTNUT, 0, 1],
      [SNOW_5, 0, 1],
    ]);
    tapOn('trainBtn');
    server.answer(Protocol.S_2_C_HORSE_TRAIN, { blood: 1, isTrain: answer.isTrain });
    expect(toasts).toEqual(answer.told);
    expect(read('horsePosLb')).toContain(answer.places);
  });

  // With 8 in stock, 12 missing gives 8 and 5 missing gives 5. A horse 50 beyond its limit gives
  // 0, and then no request may be sent at all.
  test.each([
    ['what is in stock', 12, 8],
    ['what the horse can use', 5, 5],
    ['nothing once it has all its stars', -50, 0],
  ])('hay: no more than %s', async (_, missing, num) => {
    await open([[PALE, FULL - missing]]);
    tapOn('expBar/btnEat');
    clock.run(0.5, 0.1);
    tapOn('stable_add_forage_panel/bg/btnSure');
    const meals = num ? [{ blood: 1, num }] : [];
    expect(server.sent(Protocol.C_2_S_HORSE_FEED_FORAGE)).toEqual(meals);
  });
});
