/*
 * Tests the altar of the souls and the window that shows the result of an injection or a reset. A
 * test tells the souls' experience and the lock time through the test server, opens the view and
 * reads labels and node states from the scene. The tests move time by hand on two clocks: the
 * system time, by which the lock is reckoned, and the engine's clock, which drives updates and
 * animations.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { SOUL_MAX_LVL } from '@/rules/souls';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';

const NOW = 1_800_000_000;
const NONE = { dragon: 0, tiger: 0, basaltic: 0, suzaku: 0, roc: 0 };

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  // NOW is in seconds, like the lock time in the server's answers, while setSystemTime takes
  // milliseconds.
  vi.setSystemTime(NOW * 1000);
  role.weaponSoul = 50_000;
});

/**
 * NONE comes first, so a test names just the souls it fills, and the others are told as 0.
 */
const tell = (exp: object, astrology = 0) =>
  server.answer(Protocol.S_2_C_GENERAL_SOUL_INFO, { ...NONE, ...exp, astrology });
/** The experience that reaches a level. */
const expOf = (level: number) => StaticData.instance.souls.getLevel(1, level)?.exp ?? 0;
const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
const levelsOf = (node: Node) =>
  [0, 1, 2, 3, 4].map((type) => Number(textAt(node, `rightNode/btn${type}/lv`)));
const gaining = (node: Node) =>
  [0, 1, 2, 3, 4].filter((type) => node.find(`rightNode/btn${type}/eff_exp`)?.active);

async function openAltar(exp: object = NONE, astrology = 0): Promise<Node> {
  tell(exp, astrology);
  return (await openView(ViewModule.TOWER_WEAPON_SOUL_VIEW)).node;
}

test('the souls stand in their own order, each with what it gives', async () => {
  const levels = { dragon: expOf(10), tiger: expOf(12), basaltic: expOf(7), suzaku: expOf(3) };
  const node = await openAltar(levels);
  // The view puts suzaku before basaltic, so level 3 stands before level 7, though the answer
  // names them the other way round.
  expect(levelsOf(node)).toEqual([10, 12, 3, 7, 0]);
  const lines = [0, 1, 2, 3, 4].map((type) => textAt(node, `leftUpNode/attrLb${type}`));
  // The dragon's share is shown as a gain and the basaltic's as a cut: 0.05 gives +5.0%, 0.014
  // gives -1.4%. The others are plain numbers.
  expect(lines).toEqual(['+5.0%', '+36', '+12', '-1.4%', '+0']);
});

test.each([
  ['shut', -1, '', 'generalsoul.text14'],
  ['on its way to open', NOW + 3661, '01:01:01', 'generalsoul.text18'],
])('the lock is %s', async (_, astrology, time, asks) => {
  const node = await openAltar(NONE, astrology);
  const lock = node.find('rightNode/lock/lockNode')!;
  expect([lock.active, textAt(lock, 'timeLb')]).toEqual([true, time]);
  // The app was hidden for an hour.
  vi.setSystemTime((NOW + 3600) * 1000);
  clock.tick(3600);
  // Of 3661 seconds 61 are left after the hour. A lock at -1 has no end to count down to, and &&
  // keeps its empty text empty.
  expect(textAt(lock, 'timeLb')).toBe(time && '00:01:01');
  tap(lock.children[0]);
  await settle();
  const box = question()!.node;
  const asked = box.find('spBg/texts/lines/content')?.getComponent(RichText)?.text;
  expect(asked).toContain(getText(asks));
});

test('a lock whose time is over asks until the server tells that it is open', async () => {
  const node = await openAltar(NONE, NOW + 1);
  const asked = () => server.sent(Protocol.C_2_S_GENERAL_SOUL_INFO).length;
  server.requests.length = 0;
  vi.setSystemTime((NOW + 1) * 1000);
  // The lock has 0 seconds left, yet it opens on the server's word alone. The view asks three
  // times in 3.1 seconds, and no more once a lock time of 0 is told.
  clock.run(3.1);
  expect(asked()).toBe(3);
  tell(NONE);
  clock.run(2);
  expect([asked(), node.find('rightNode/lock/unlockNode')!.active]).toEqual([3, true]);
});

test('a press on a soul tells of its next level, until the finger lifts', async () => {
  const node = await openAltar({ dragon: expOf(10) + 5, tiger: expOf(SOUL_MAX_LVL) });
  const tip = node.find('tipNode')!;
  const read = () => ['curLb', 'nextLb1', 'nextLb2'].map((name) => textAt(tip, name));
  // The finger stays down until the function that drag returns is called.
  const lift = drag(middleOf(node.find('rightNode/btn0')!));
  expect(read()).toEqual([
    '当前：全军攻势+5.0%',
    '下一级：全军攻势+5.5%',
    `下一级：${outOf(expOf(10) + 5, expOf(11))}`,
  ]);
  lift();
  expect(tip.active).toBe(false);
  drag(middleOf(node.find('rightNode/btn1')!))();
  expect(read().slice(1)).toEqual(['MAX', 'MAX']);
});

test('souls that are full take nothing more', async () => {
  const top = expOf(SOUL_MAX_LVL);
  const node = await openAltar({ dragon: top, tiger: top, basaltic: top, suzaku: top, roc: top });
  for (const name of ['injectBtn', 'resetBtn']) {
    tap(node.find(name)!);
  }
  expect(toasts).toEqual(Array(2).fill(getText('generalsoul.text22')));
});

test.each([
  { gained: 15_000, steps: [0, 10_000] },
  { gained: 600_000, steps: [0, 100_000, 200_000, 300_000, 400_000, 500_000] },
])('a gain of $gained counts up in steps and ends with the true level', async (row) => {
  const node = await openAltar();
  const { getSoulLevel } = StaticData.instance.souls;
  // Taken out of its object, getSoulLevel has lost its this, so call gives it back.
  const levelAt = (exp: number) => getSoulLevel.call(StaticData.instance.souls, 43, exp);
  const gains = { ...NONE, dragon: row.gained, extraExp: 0 };
  // The gain is answered before the new total, and the view counts up to the total in steps of 0.1
  // seconds: 15,000 goes 0, 10,000, 15,000, and 600,000 goes up by 100,000 at a time. The soul's
  // effect stays on until the true level stands.
  server.answer(Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP, gains);
  tell({ dragon: row.gained });
  for (const step of row.steps) {
    clock.run(0.1);
    expect([levelsOf(node)[0], gaining(node)]).toEqual([levelAt(step), [0]]);
  }
  clock.run(0.1);
  expect([levelsOf(node)[0], gaining(node)]).toEqual([levelAt(row.gained), []]);
});

test('who skips the animation sees the true levels and the result at once', async () => {
  const node = await openAltar();
  node.find('check_eff')!.getComponent(Toggle)!.isChecked = true;
  server.answer(Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP, { ...NONE, roc: 700_000, extraExp: 0 });
  tell({ roc: expOf(20) });
  clock.run(0.1);
  await settle();
  expect([levelsOf(node)[4], gaining(node)]).toEqual([20, []]);
  expect(UIManager.instance.getView(ViewModule.TOWER_RESULT_SOUL_VIEW)).not.toBeNull();
});

const GAINS = { dragon: 3, tiger: 0, basaltic: 4, suzaku: 5, roc: 0 };

// The souls gain 3 + 4 + 5 = 12. The role holds 50,000 now; if the window is told the same amount,
// the price is still to be taken off. If it is told 50,012, the stock has changed already and
// stays as it is. An answer without extraExp is a reset.
test.each([
  ['an injection costs what the souls gained', { ...GAINS, extraExp: 0 }, 50_000, 12],
  ['... once, when the server has taken it before', { ...GAINS, extraExp: 0 }, 50_012, 0],
  ['a reset costs none', GAINS, 50_000, 0],
])('%s', async (_, answer, held, price) => {
  const { node } = await openView(ViewModule.TOWER_RESULT_SOUL_VIEW, answer, held);
  clock.run(1);
  const shown = [0, 1, 2, 3, 4].map((type) => textAt(node, `panel/soul_item_${type}/add_value`));
  expect(shown).toEqual(['+3', '+0', '+5', '+4', '+0']);
  expect(role.weaponSoul).toBe(50_000 - price * CommonConfig.SOUL_MULIPLE_COUNT);
});
