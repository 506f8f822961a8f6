/*
 * Plays whole hunts against a test server and a clock that is moved by hand. The first tests check
 * the counts and gains in role.hunting, the next ones the screen, and the last ones the animals
 * and arrows on the field. They share one role, server and list of toasts, so the role is reset
 * before each test. tellCount, begin and finish speak for the server, and reports reads back what
 * the client has said about the animals.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';

const { C_2_S_HUNTING_START: START, C_2_S_HUNTING_ANIMAL_KILL: KILL } = Protocol;
const { C_2_S_HUNTING_ANIMAL_GETAWAY: GETAWAY } = Protocol;
const [RABBIT, DEER, WOLF] = [1, 3, 5];
/**
 * An id for which no animal appears.
 */
const UNKNOWN = 99;
/** Id of the general 姜维. */
const LEADER = 509;
/**
 * Seconds that suffice for an animal to leave the field and for the screen to stop waiting for a
 * result.
 */
const GONE = 30;

const { role, server, toasts } = await openTestStage();

// The fixed random number also settles the lanes: laneFor moves on by 1 + floor(0.3 * 4) = 2 lanes
// for each animal on the ground.
beforeEach(() => {
  role.resetVars();
  Object.assign(role, { gold: 100, vipLevel: 0 });
  // Makes all animals run to the right.
  vi.spyOn(Math, 'random').mockReturnValue(0.3);
});
afterEach(() => {
  // Gives timers and tweens that a test has left running time to play out before the next test.
  clock.run(6, 0.1);
});

const tellCount = (leftCount: number, generalId = 0) =>
  server.answer(Protocol.S_2_C_HUNTING_COUNT_INFO, { leftCount, generalId });
const begin = (...animalIds: number[]) =>
  server.answer(Protocol.S_2_C_HUNTING_START, { huntingRate: 1, animalIds });
const finish = (silverCoin = 0, geste = 0, order = 0) =>
  server.answer(Protocol.S_2_C_HUNTING_FINISH, { silverCoin, geste, order });
/**
 * Keeps the order of sending, so one list shows both who went first and how.
 */
const reports = () =>
  server.requests
    .filter(([id]) => id === KILL || id === GETAWAY)
    .map(([id, values]) => [id === KILL ? 'killed' : 'gone', (values as { ident: number }).ident]);

// The model

test('a run counts once, and its gains add up until the next one begins', () => {
  // Five hunts become four when the run begins, and its finish takes off no more. The second
  // finish has no start before it, so it counts as a run of its own and leaves three. The gains
  // are 10 + 5, 7 + 1 and 0 + 2.
  const { hunting } = role;
  tellCount(5);
  begin(RABBIT);
  finish(10, 7);
  finish(5, 1, 2);
  expect(hunting).toMatchObject({ leftTimes: 3, moneyVal: 15, achieveVal: 8, orderVal: 2 });
  tellCount(1);
  begin(RABBIT);
  finish();
  expect(hunting).toMatchObject({ leftTimes: 0, moneyVal: 0, achieveVal: 0, orderVal: 0 });
  // A further finish must not push the count below zero.
  finish();
  expect(hunting.leftTimes).toBe(0);
});

test('a run whose count the server has lowered before it begins counts no second time', async () => {
  const ground = await openHunt(2, LEADER);
  // The tap matters: it tells the model to await a run, so the news of 1 that follows is taken as
  // already counting it.
  tap(ground.find('btnLayout/btn1')!);
  tellCount(1, LEADER);
  begin(RABBIT);
  expect(role.hunting.leftTimes).toBe(1);
  finish();
  // Begins without a tap or fresh news, so this run takes one off by itself.
  begin(RABBIT);
  expect(role.hunting.leftTimes).toBe(0);
});

test('news of the hunts left say whether another general hunts', () => {
  // The first news brings a general where there was none, the second changes the count alone.
  const emit = vi.spyOn(EventCenter.instance, 'emit');
  tellCount(3, LEADER);
  tellCount(2, LEADER);
  const changes = emit.mock.calls.filter(([event]) => event === EventEnum.HUNTING_COUNT_INFO);
  expect(changes.map(([, payload]) => payload)).toEqual([
    { need_change: true },
    { need_change: false },
  ]);
  emit.mockRestore();
});

// The screen

async function openHunt(leftCount = 3, generalId = 0): Promise<Node> {
  // Returns mainBg, so the paths in the tests below start from there and not from the root of the
  // view.
  const { node } = await openView(ViewModule.HUNTING_VIEW);
  tellCount(leftCount, generalId);
  await settle();
  return node.find('mainBg')!;
}
const seen = (ground: Node, ...paths: string[]) => paths.map((path) => ground.find(path)!.active);
const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;

test('merit counts twice during its event, also in what is told', async () => {
  // Stands for the running event. Of the gains only merit doubles, 7 to 14, and order, being 0, is
  // not told at all.
  vi.spyOn(role.activity, 'isBuiltInExit').mockReturnValue(true);
  const ground = await openHunt();
  begin(RABBIT);
  finish(12_000, 7);
  expect(toasts).toEqual(['获得银两*12,000', '获得战功*14']);
  // The label counts up to its value, so it is read after a second and not at once.
  clock.run(1);
  expect(textOf(ground, 'bottomBar/infoBar/achieve')).toBe('14');
});

test.each([
  [1, 30],
  [0, 0],
])('with %i hunts left there are %i arrows', async (left, arrows) => {
  const ground = await openHunt(left);
  expect(textOf(ground, 'leftTopBar/arrowNumLb')).toBe(String(arrows));
  expect(seen(ground, 'btnLayout', 'timesOver')).toEqual([left > 0, left === 0]);
});

// A row without asks expects no question, one without tells no toast, and one without kind no
// request. VIP defaults to 0 and gold to 20, which is just enough for btn2; one gold less is
// refused after the question.
test.each([
  { button: 'btn1', kind: 0 },
  { button: 'btn2', asks: '花费20黄金', kind: 1 },
  { button: 'btn2', vip: 6, gold: 0, asks: '无须花费', kind: 1 },
  { button: 'btn2', gold: 19, asks: '花费20黄金', tells: '黄金不足' },
  { button: 'btn3', vip: 0, tells: 'VIP1方可使用此功能' },
  { button: 'btn3', vip: 1, gold: 50, asks: '花费50黄金', kind: 2 },
  { button: 'btn4', vip: 2, tells: '三倍狩猎须VIP3且达150级' },
])(
  '$button with VIP $vip and $gold gold',
  async ({ button, vip = 0, gold = 20, asks, kind, tells }) => {
    Object.assign(role, { vipLevel: vip, gold });
    const ground = await openHunt();
    tap(ground.find(`btnLayout/${button}`)!);
    await settle();
    expect(question()?.contentStr ?? '').toContain(asks ?? '');
    expect(question() !== null).toBe(Boolean(asks));
    question()?.onConfirm();
    expect(toasts).toEqual(tells ? [tells] : []);
    // Compares with undefined because kind 0 is a real request.
    expect(server.sent(START)).toEqual(kind === undefined ? [] : [{ huntingType: kind }]);
  },
);

test('the hunter is shown, and what he learns', async () => {
  const generals = [Object.assign(new GeneralInfo(), { id: LEADER, level: 50 })];
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
  const general = role.general.getGeneralById(LEADER)!;
  // Kept before the general is renamed below, as the first message must still carry the old name.
  const { name } = general;
  const ground = await openHunt(3, LEADER);
  const { S_2_C_HUNTING_EXP: TAUGHT } = Protocol;
  expect(textOf(ground, 'bottomBar/generalHead/name')).toBe(name);
  server.answer(TAUGHT, { generalId: LEADER, exp: 12_000 });
  // A child has the name that the player has given him.
  general.name = '<b>';
  server.answer(TAUGHT, { generalId: LEADER, exp: 0 });
  expect(toasts).toEqual([`${name}历练一番，获得12,000经验`, '＜b＞此番没有长进，只当散心']);
  // News with general 0 takes the hunter away, so the add button replaces his head.
  tellCount(3, 0);
  expect(seen(ground, 'bottomBar/generalHead', 'bottomBar/addGeneralBtn')).toEqual([false, true]);
});

test('who leaves in the middle of a hunt is asked first', async () => {
  const ground = await openHunt();
  begin(DEER);
  tap(ground.find('btnClose')!);
  await settle();
  expect([question() !== null, ground.isValid]).toEqual([true, true]);
  question()!.onConfirm();
  await settle();
  // Leaving drops the hunt without reporting the animals still on the field as gone.
  expect([ground.isValid, reports()]).toEqual([false, []]);
});

// The field

async function hunt(...animalIds: number[]): Promise<Node> {
  const ground = await openHunt();
  begin(...animalIds);
  await settle();
  return ground.find('huntingLogicNode')!;
}
const animals = (field: Node) => field.children.filter(({ name }) => name === 'HuntingAnimalItem');
/** Shoots at the place where the animal will be when the arrow lands. */
function shootAt(animal: Node): void {
  tap(animal.toWorld({ x: 36, y: 40 }));
  clock.run(0.4);
}
const shootAside = () => {
  // A spot away from the animals, so the arrow is spent without a hit.
  tap(screen.root.toWorld({ x: 640, y: 700 }));
  clock.run(0.4);
};

test('animals come one after another, and the last one to go ends the hunt', async () => {
  const field = await hunt(RABBIT, UNKNOWN, DEER);
  // The second animal comes between 2.4 and 2.7 seconds. The unknown id yields neither an animal
  // nor a report, and does not keep the deer from coming.
  clock.run(2.4);
  expect(animals(field)).toHaveLength(1);
  clock.run(0.3);
  expect(animals(field)).toHaveLength(2);
  clock.run(GONE, 0.05);
  expect(reports()).toEqual([
    ['gone', RABBIT],
    ['gone', DEER],
  ]);
});

test('a player who has been away finds the animals where they were', async () => {
  const field = await hunt(DEER, DEER);
  clock.run(1);
  clock.tick(60, 1 / 60);
  clock.tick();
  expect([animals(field).length, reports()]).toEqual([2, []]);
});

test('it takes as many arrows as an animal has blood, and two quick taps are one', async () => {
  const field = await hunt(DEER);
  clock.run(1.2);
  const [deer] = animals(field);
  // No time passes between this tap and the one in shootAt, so the two cost one arrow, 30 to 29,
  // and one of the deer's two blood.
  tap(deer.toWorld({ x: 36, y: 40 }));
  shootAt(deer);
  expect([textOf(deer, 'hpVal'), role.hunting.arrowVal]).toEqual(['1/2', 29]);
  shootAt(deer);
  // The second hit kills, but the report follows a little later, so it is looked for again after a
  // second.
  expect(reports()).toEqual([]);
  clock.run(1);
  expect(reports()).toEqual([['killed', DEER]]);
});

test.each([
  ['killed', true],
  ['gone', false],
])('a wolf with its last blood leaps at the hunter, and is %s', async (end, isMet) => {
  const field = await hunt(WOLF);
  clock.run(1.6);
  const [wolf] = animals(field);
  // Two hits leave the wolf its last blood, which sets off the leap.
  shootAt(wolf);
  shootAt(wolf);
  clock.run(0.3);
  expect(field.find('feats/leap')!.opacity).toBe(255);
  if (isMet) {
    // A tap during the leap meets the wolf and kills it; without one it gets away.
    tap(wolf.toWorld());
  }
  clock.run(1.6);
  expect(reports()).toEqual([[end, WOLF]]);
});

test('with the last arrow the hunt is over: whoever is left gets away, also unseen', async () => {
  const field = await hunt(DEER, RABBIT, WOLF);
  clock.run(1);
  // Set by hand to save shooting the other arrows. The second shot below finds none left, and the
  // number stays at 0.
  role.hunting.arrowVal = 1;
  shootAside();
  shootAside();
  expect([animals(field).length, role.hunting.arrowVal]).toEqual([1, 0]);
  clock.run(4);
  // The two that never appeared are reported first, in their order; the deer already on the field
  // follows once it has run off.
  expect(reports()).toEqual([
    ['gone', RABBIT],
    ['gone', WOLF],
    ['gone', DEER],
  ]);
});

test.each([
  ['says nothing', () => clock.run(GONE, 0.05)],
  ['was lost', () => EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS)],
])('a hunt of which the server %s ends by itself', async (_, wait) => {
  // One case waits until the rabbit has gone and the timeout has passed, the other ends the hunt
  // at once by a new login. Both must lead to the same screen and the same single message.
  const field = await hunt(RABBIT);
  wait();
  expect([field.active, field.parent!.find('btnLayout')!.active]).toEqual([false, true]);
  expect(toasts).toEqual(['暮色已深，收弓回城']);
  expect(animals(field)).toEqual([]);
});
