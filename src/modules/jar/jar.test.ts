/*
 * Plays the jar stall against a simulated server and clock: the tests touch nodes by name, answer
 * requests by hand and read back requests, toasts and labels. One stage serves them all, but the
 * view is opened anew before each. `tell` sets a board and empties the recorded requests and
 * toasts, so that later checks see only what followed. '015' is jar 15 of level 0, '13' jar 3 of
 * level 1.
 */
import { confirm, findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_PlayJarInfo } from '@/network/protocol/ProtocolJar';
import { TankJar } from './TankJar';

const { C_2_S_PLAY_JAR_INFO: INFO, C_2_S_PLAY_JAR_HIT: HIT } = Protocol;
const { C_2_S_PLAY_JAR_BOMB: BOMB, C_2_S_PLAY_JAR_RESET: RESET } = Protocol;
/** A board on which only the jar 15 is whole, and only the prize 0 has not been won. */
const LAST = { jarInfo: 0x7fff, rewardInfo: 0xfffe };

const { role, server, toasts } = await openTestStage();
let stall: Node;
/**
 * Factor on prices; the mock reads it at each call, so a test can change it after the set-up.
 */
let discount = 1;

beforeAll(() => {
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
  vi.spyOn(role, 'getDiscountById').mockImplementation(() => discount);
});
beforeEach(async () => {
  discount = 1;
  Object.assign(role, { gold: 1000, vipLevel: 6 });
  stall = (await openView(ViewModule.HIT_TANK_VIEW)).node;
});

/** Tells how things are, and waits until the cloths are down. */
function tell(info: Partial<Protocol_S2C_PlayJarInfo> = {}): void {
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, { ...new Protocol_S2C_PlayJarInfo(), ...info });
  clock.run(0.5, 0.05);
  server.requests.length = 0;
  toasts.length = 0;
}
const hit = (pos: number, index: number, jarType = 0) =>
  server.answer(Protocol.S_2_C_PLAY_JAR_HIT, { pos, index, jarType });
const textOf = (node: Node, name: string) => findDeep(node, name)?.getComponent(Label)?.text;
const says = (name: string) => textOf(stall, name);
const touch = (name: string) => tap(findDeep(stall, name)!);
const jar = (name: string) => findDeep(stall, name)?.getComponent(TankJar);
/**
 * `ishit` turns 1 when the jar bursts, so this count lags behind the server's answer.
 */
const brokenJars = () =>
  findDeep(stall, 'jars')!.children.filter((node) => node.getComponent(TankJar)?.ishit).length;
const wonPrizes = () =>
  findDeep(stall, 'rewardBox')!.children.filter((node) => node.find('geted')?.active).length;
const sent = () => server.requests.map(([id, values]) => [id, values]);

// Prices are rounded down: at 0.55, 10 gives 5.5 and shows 5, and 527 gives 289.85 and shows 289.
// Mask 5 is binary 101, so jars 0 and 2 are gone and the bomb asks 14/16 of 680, which is 595.
test.each([
  [{}, 1, '10', '527'],
  [{ times: 8 }, 1, '50', '680'],
  [{ times: 20, jarInfo: 5 }, 1, '50', '595'],
  [{}, 0.55, '5', '289'],
  [{ hitCount: 1 }, 1, '今日剩余 1', '484'],
  [{ hitCount: 16 }, 1, '今日剩余 16', '0'],
])(
  'with %j and a price factor of %f a blow says %s, and the bomb %s',
  (info, factor, blow, bomb) => {
    discount = factor;
    tell(info);
    expect([says('costHammerGoldLable'), says('costBombGoldLable')]).toEqual([blow, bomb]);
  },
);

// The second touch on '03' meets a blow already under way, and '00' is broken by mask 5, so one
// request goes out. The answer arrives while the mallet is still up: 0.2 seconds later the jar,
// the toasts and the shown 1,000 gold must not betray it, although the role already owns 1,028.
test('a jar breaks under the mallet, and nobody sees before what was in it', () => {
  tell({ hitCount: 2, jarInfo: 5, rewardInfo: 1 });
  expect([brokenJars(), wonPrizes()]).toEqual([2, 1]);
  touch('03');
  touch('03');
  touch('00');
  expect(sent()).toEqual([[HIT, { pos: 3, jarType: 0 }]]);
  hit(3, 15);
  role.gold += 28;
  EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE);
  clock.run(0.2, 0.05);
  const gold = () =>
    findDeep(stall, 'item_layout')!.children.map((item) => textOf(item, 'res_value'));
  expect([jar('03')?.ishit, toasts, says('costHammerGoldLable')]).toEqual([0, [], '今日剩余 1']);
  expect(gold()).toContain('1,000');
  clock.run(0.8, 0.05);
  expect([jar('03')?.ishit, toasts]).toEqual([1, ['获得 黄金*28']]);
  expect(gold()).toContain('1,028');
  clock.run(1, 0.05);
  expect(wonPrizes()).toBe(2);
});

// The price is 10: 9 ends in a toast, exactly 10 brings the question. Refusing must leave the jar
// free for another touch.
test('a blow has its price, which the player can pay to the last piece, and refuse', async () => {
  role.gold = 9;
  tell();
  touch('01');
  expect([toasts, sent()]).toEqual([['黄金不足，罐子笑出了声'], []]);
  role.gold = 10;
  touch('01');
  await settle();
  const box = question()!;
  clock.run(0.5);
  tap(findDeep(box.node, 'cancel')!);
  expect(sent()).toEqual([]);
  clock.run(0.5);
  touch('01');
  await confirm();
  expect(sent()).toEqual([[HIT, { pos: 1, jarType: 0 }]]);
});

// The refusal is an INFO answer where a HIT answer was due.
test('a server that refuses a blow tells how things are, and the jar stays whole', () => {
  tell({ hitCount: 1 });
  touch('04');
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, new Protocol_S2C_PlayJarInfo());
  clock.run(1.5, 0.1);
  expect([toasts, jar('04')?.ishit]).toEqual([['罐子躲开了，这一锤不算'], 0]);
});

// Mask 16 is 1 << 4: jar 4 is broken and prize 4 won, which the toast must name. The same answer
// comes twice to prove that the prize is told once.
test('when the link is lost between a blow and its prize, the player hears of the prize afterwards', () => {
  tell({ hitCount: 2 });
  touch('04');
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  clock.tick();
  expect(sent()).toContainEqual([INFO, undefined]);
  const info = { ...new Protocol_S2C_PlayJarInfo(), hitCount: 1, jarInfo: 16, rewardInfo: 16 };
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, info);
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, info);
  expect([toasts, jar('04')?.ishit]).toEqual([['获得 黄金*2'], 1]);
});

// The reset waits until the last prize has landed, hence the 2 seconds. Its answer carries no
// board, so a request for INFO must follow.
test('after the last jar new ones come', () => {
  tell({ hitCount: 1, ...LAST });
  touch('015');
  hit(15, 0);
  clock.run(2, 0.05);
  expect(sent()).toEqual([
    [HIT, { pos: 15, jarType: 0 }],
    [RESET, { jarType: 0 }],
  ]);
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_PLAY_JAR_RESET, { jarType: 1 });
  expect(server.requests).toMatchObject([[Protocol.C_2_S_PLAY_JAR_INFO, undefined]]);
  tell();
  expect([brokenJars(), wonPrizes()]).toEqual([0, 0]);
});

// `hit` answers for level 0 while level 1 is shown: the toast names a prize of level 0, and no
// further jar of level 1 breaks.
test('a level opens with the city, and a prize of another one is named by its own table', () => {
  tell({ jarInfoAd: 5 });
  touch('super');
  expect([toasts, sent()]).toEqual([['120级方可砸超级罐子'], []]);
  touch('advanced');
  tell({ jarInfoAd: 5 });
  expect([jar('10')?.ishit, jar('11')?.ishit, jar('12')?.ishit]).toEqual([1, 0, 1]);
  hit(1, 15);
  expect([toasts, brokenJars()]).toEqual([['获得 黄金*28'], 2]);
});

// Here too the answer says level 0, but a blow on '13' is pending, so that jar must break.
test('a struck jar breaks on its own shelves, also when the answer names no level', () => {
  touch('advanced');
  tell({ hitCount: 1 });
  touch('13');
  hit(3, 15);
  clock.run(1, 0.05);
  expect(brokenJars()).toBe(1);
});

// After the confirmation, touches on the button and the last jar send nothing more. All three
// answers arrive before the explosion, yet the board must wait for it: 15 broken jars, then 16,
// then 0 with the new ones.
test('the bomb brings what is left, and new jars with a single request', async () => {
  role.vipLevel = 5;
  tell(LAST);
  touch('bombBtn');
  expect([toasts, sent()]).toEqual([['VIP6方可使用此功能'], []]);
  role.vipLevel = 6;
  touch('bombBtn');
  await confirm();
  touch('bombBtn');
  touch('015');
  const request = { jarType: 0 };
  const both = [
    [BOMB, request],
    [RESET, request],
  ];
  expect(sent()).toEqual(both);
  server.answer(Protocol.S_2_C_PLAY_JAR_BOMB, request);
  server.answer(Protocol.S_2_C_PLAY_JAR_RESET, request);
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, new Protocol_S2C_PlayJarInfo());
  expect(brokenJars()).toBe(15);
  clock.run(1.5, 0.05);
  expect(brokenJars()).toBe(16);
  clock.run(3, 0.05);
  expect([brokenJars(), wonPrizes(), sent()]).toEqual([0, 0, [...both, [INFO, undefined]]]);
});

// BOMB gets no answer here; an INFO with no jar broken is the sign that it worked.
test('what a bomb has brought before the link was lost the player hears afterwards', async () => {
  tell({ hitCount: 1, ...LAST });
  touch('bombBtn');
  await settle();
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  clock.run(1, 0.05);
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, new Protocol_S2C_PlayJarInfo());
  expect([toasts.length, brokenJars()]).toEqual([1, 0]);
});

// Unchanged masks tell a refused bomb from one that worked. Afterwards jar 15 must take blows
// again.
test('a bomb that the server does not allow goes out', async () => {
  tell(LAST);
  touch('bombBtn');
  await confirm();
  server.answer(Protocol.S_2_C_PLAY_JAR_INFO, { ...new Protocol_S2C_PlayJarInfo(), ...LAST });
  clock.run(4, 0.05);
  expect([toasts.at(-1), brokenJars()]).toEqual(['引线受了潮，炸弹没响', 15]);
  touch('015');
  await confirm();
  expect(sent().at(-1)).toEqual([HIT, { pos: 15, jarType: 0 }]);
});
