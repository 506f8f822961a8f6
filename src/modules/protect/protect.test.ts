/*
 * Plays both screens against a test server: messages are fed in, buttons tapped, and then labels,
 * visibility, sent requests and toasts are read. One stage and one role serve the whole file, so
 * values set on the role last from test to test unless beforeEach resets them. The small helpers
 * feed single records and hide the node paths from the tests.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '@/core/common/Toast';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { additionOfNobility, additionOfOffice } from '@/rules/nobility';
import { StaticData } from '@/static_data/StaticData';

const { role, server, toasts } = await openTestStage();
const centred: string[] = [];

beforeAll(() => {
  vi.spyOn(Toast, 'ShowText').mockImplementation((text) => void centred.push(text));
  vi.spyOn(role, 'level', 'get').mockReturnValue(300);
  role.countryId = COUNTRY_TYPE.SHU;
});
beforeEach(() => {
  centred.length = 0;
  role.money = 0;
  // With null the first nobility record of a test counts as no rise.
  role.protect.seenLevel = null;
});

const LAST_OFFICE = 9000;
const text = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
const canTap = (node: Node, path: string) => node.find(path)!.getComponent(Button)!.interactable;

const tellPrestige = (exp: number, point = 0, recruits: number[] = []) =>
  server.answer(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, { exp, point, recruits });
const tellOffice = (IsDrawSalary: number) =>
  server.answer(Protocol.S_2_C_LOAD_OFFICIALPOSITION, { IsDrawSalary, curCanGetPrestige: 0 });
const tellNobility = (values: Partial<Answers['S_2_C_BATTLE_PROTECT_INFO']>) => {
  // A week_reward of 1 means that nothing weekly is due; values given by a test win over these
  // defaults.
  const record = { level: 0, exp: 0, week_exp: 0, week_reward: 1, level_reward: 0, times: [] };
  server.answer(Protocol.S_2_C_BATTLE_PROTECT_INFO, { ...record, ...values });
};

async function openStairs(exp: number, point = 0): Promise<Node> {
  // Told before opening, so onLoad finds the record and chooses the stairs at once.
  tellPrestige(exp, point);
  const { node } = await openView(ViewModule.PROTECT_VIEW);
  // Requests sent by opening are dropped, so that later counts hold just what the test caused.
  server.requests.length = 0;
  return node;
}

const steps = (node: Node) =>
  Array.from({ length: 10 }, (_, step) => node.find(`middle/class_items/item_${step}`)!);
const lit = (node: Node) => steps(node).filter((step) => step.find('lit')!.active).length;
const gifts = (node: Node) =>
  steps(node).flatMap((step, place) => (step.find('gift')!.active ? [place] : []));

test('what fighting spirit adds', () => {
  // Each point adds 20 until 1000 is reached: 49 gives 980, 50 gives 1000, and 60 no more.
  expect([0, 49, 50, 60].map(additionOfOffice)).toEqual([0, 980, 1000, 1000]);
  // Level, spirit and expected sum. At level 30 the sum jumps from 300 to 500 between 49 and 50
  // points.
  const cases = [
    [30, 0, 300],
    [30, 49, 300],
    [30, 50, 500],
    [31, 100, 500],
    [71, 1000, 900],
  ] as const;
  for (const [level, spirit, sum] of cases) {
    expect(additionOfNobility(level, spirit)).toBe(sum);
  }
});

// Experience is counted within the grade: at 250 the way is 20 of 50, so this grade began at 230
// and the next begins at 280, where the count is 0 again. Grades run from 十阶 up to 一阶, which
// lights all ten steps.
test.each([
  { exp: 0, title: '白身', grade: null, lit: 0, way: '0/5', office: '白身' },
  { exp: 5, title: '县尉', grade: '十阶', lit: 1, way: '0/5', office: '县尉·十阶' },
  { exp: 250, title: '县尉', grade: '一阶', lit: 10, way: '20/50', office: '县尉·一阶' },
  { exp: 280, title: '都尉', grade: '十阶', lit: 1, way: '0/55', office: '都尉·十阶' },
])('with $exp of experience he is $office', async (row) => {
  const node = await openStairs(row.exp);
  expect(text(node, 'right/title')).toBe(row.title);
  expect(node.find('middle/class')!.active && text(node, 'middle/class/text')).toBe(
    row.grade ?? false,
  );
  expect([lit(node), text(node, 'right/exp')]).toEqual([row.lit, row.way]);
  expect(text(node, 'right/office')).toBe(row.office);
  expect(node.find('right/salary')!.active).toBe(row.exp > 0);
  // This page shows the offices, and ignores news about nobility.
  tellNobility({ level: 23, level_reward: 20, week_reward: 0 });
  expect([gifts(node), node.find('middle/icon')!.active]).toEqual([[], false]);
});

test('nobility opens only from a level on', async () => {
  const level = vi.spyOn(role, 'level', 'get').mockReturnValue(249);
  const node = await openStairs(LAST_OFFICE + 1000);
  expect(text(node, 'right/title')).toBe('上将军');
  expect(text(node, 'top/stage')).toBe('公士');
  // The spy outlives this test, and later ones need the higher level.
  level.mockReturnValue(300);
});

test('each step that is still due holds a gift; one wish takes them all, also after several records', async () => {
  const node = await openStairs(LAST_OFFICE + 1000);
  tellNobility({ level: 23, level_reward: 10 });
  // Level 23 stands on the fourth step of a title that begins at 20. Rewards taken up to 10 leave
  // all four due; taken up to 20, as below, they leave steps 1 to 3.
  expect([gifts(node), lit(node)]).toEqual([[0, 1, 2, 3], 4]);
  for (let times = 0; times < 3; times++) {
    tellNobility({ level: 23, level_reward: 20 });
  }
  expect([text(node, 'right/title'), text(node, 'per/stage')]).toEqual(['簪袅', '上造']);
  expect(gifts(node)).toEqual([1, 2, 3]);
  const lights = steps(node).map((step) => step.find('lit')!.children.length);
  // Repeated records must not pile up lights on a step.
  expect(Math.max(...lights)).toBe(1);
  // The first tap locks the gift buttons together, so the second sends nothing.
  tap(steps(node)[2]);
  tap(steps(node)[3]);
  expect(server.sent(Protocol.C_2_S_BATTLE_PROTECT_LEVEL_REWARD)).toHaveLength(1);

  server.answer(Protocol.S_2_C_BATTLE_PROTECT_LEVEL_REWARD, { draw_level: 4, cur_level: 6 });
  // An answer with levels 4 and 6 is paid from rows 5 to 7, and the silver of these three rows is
  // added up into one entry.
  const rewards = [5, 6, 7].flatMap((row) =>
    StaticData.instance.nobilityReward.getLevelReward(row),
  );
  const silver = rewards
    .filter(({ name }) => name === '银两')
    .reduce((sum, { num }) => sum + num, 0);
  expect(toasts[0].match(/银两/g)).toHaveLength(1);
  expect(toasts[0]).toContain(`银两*${silver.toLocaleString('en')}`);
  expect([gifts(node), server.sent(Protocol.C_2_S_BATTLE_PROTECT_INFO).length]).toEqual([[], 1]);
});

test('the reward of a week can be taken once', async () => {
  const node = await openStairs(LAST_OFFICE + 1000);
  tellNobility({ level: 5, week_reward: 0, week_exp: 100 });
  expect(canTap(node, 'middle/icon')).toBe(true);
  tap(node.find('middle/icon')!);
  expect(server.sent(Protocol.C_2_S_BATTLE_PROTECT_WEEK_REWARD)).toHaveLength(1);
  const reward = { money: 3000, cost_jade: 2, item_id: 999_999, item_num: 1 };
  server.answer(Protocol.S_2_C_BATTLE_PROTECT_WEEK_REWARD, reward);
  // The item with id 999,999 gets no line in the text.
  expect(toasts).toEqual(['银两3,000\n橙玉2']);
  expect(canTap(node, 'middle/icon')).toBe(false);
});

test('he sees how he has risen since he was here last', async () => {
  const node = await openStairs(LAST_OFFICE + 1000);
  // This record just sets the level last seen; the toasts are then cleared so that the next two
  // records speak for themselves.
  tellNobility({ level: 18 });
  toasts.length = 0;
  tellNobility({ level: 19 });
  expect(toasts.pop()).toBe('更上一阶！上造·一阶');
  tellNobility({ level: 20 });
  expect(toasts.pop()).toContain('受封簪袅！');
  expect(text(node, 'middle/class/text')).toBe('十阶');
});

test('a salary is drawn once; what is refused says nothing and shows how things are', async () => {
  const node = await openStairs(5);
  expect(canTap(node, 'right/salary_btn')).toBe(false);
  tellOffice(0);
  // The check for a full treasury comes before the request, so this tap adds nothing to the count
  // below.
  role.money = Number.MAX_SAFE_INTEGER;
  tap(node.find('right/salary_btn')!);
  expect(centred.pop()).toContain('银库已满');
  role.money = 0;
  for (const button of ['hat', 'salary_btn']) {
    tap(node.find(`right/${button}`)!);
  }
  expect(server.sent(Protocol.C_2_S_DRAW_SALARY)).toHaveLength(1);
  server.requests.length = 0;
  server.answer(Protocol.S_2_C_DRAW_SALARY, { ret: 1 });
  // A refusal gives no message, yet asks for the state again.
  expect([centred, server.sent(Protocol.C_2_S_LOAD_OFFICIALPOSITION).length]).toEqual([[], 1]);
  clock.run(1, 0.1);
  tap(node.find('right/salary_btn')!);
  server.answer(Protocol.S_2_C_DRAW_SALARY, { ret: 0 });
  expect(centred).toEqual(['领得俸禄2,000银两']);
  tellOffice(1);
  expect(canTap(node, 'right/salary_btn')).toBe(false);
});

test('the page of an office follows the prestige that comes and goes', async () => {
  const tellBenefit = (prestige: number) =>
    server.answer(Protocol.S_2_C_UPDATE_BENEFIT, { money: 0, goldenCoins: 0, prestige });
  tellBenefit(305_640);
  const { node } = await openView(ViewModule.OFFICER_VIEW);
  tellOffice(0);
  const read = (...names: string[]) => names.map((name) => text(node, `panel/${name}`));
  expect(read('info_item', 'info_item1', 'info_item2')).toEqual(['中郎将·二阶', '305,640', '9.5%']);
  expect(read('next/up_info_item2', 'next/up_info_item4')).toEqual([
    '316,477',
    '中郎将·一阶，可招:魏延',
  ]);
  expect(canTap(node, 'panel/btn_getfl')).toBe(true);
  tellBenefit(3);
  expect(read('info_item', 'info_item1')).toEqual(['白身', '3']);
  // Here the gain is a function of the office, while above it was a general, so both branches of
  // gainOf are read.
  expect(read('next/up_info_item4')).toEqual(['县尉·十阶，可占农田2']);
  expect(canTap(node, 'panel/btn_getfl')).toBe(false);
  tellBenefit(800_000);
  expect(node.find('panel/next')!.active).toBe(false);
});

test('a salary that was drawn before the player came is due again with the next day', async () => {
  role.prestige = 800_000;
  // The assistant's mark blocks the button although the server reports the salary as not drawn.
  role.assistant.isDrawSalary = true;
  const { node } = await openView(ViewModule.OFFICER_VIEW);
  const canDraw = (season: number) => {
    // The time is told first, because the answer about the office is what redraws the button. The
    // second call changes the season, and the mark no longer blocks.
    server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season });
    tellOffice(0);
    return canTap(node, 'panel/btn_getfl');
  };
  expect([canDraw(1), canDraw(2)]).toEqual([false, true]);
});

test('generals stand free once their office is reached, and are called once', async () => {
  // Experience 280 reaches the first general's office, and recruit 0 marks him as serving. The
  // next one is therefore selected at the start, with his border on.
  tellPrestige(280, 0, [0]);
  const { node } = await openView(ViewModule.OFFICER_VIEW);
  const items = node.find('generals/list/view/content')!.children;
  const see = (place: number, ...names: string[]) =>
    names.map((name) => items[place].find(name)!.active);
  expect(items.map((item) => text(item, 'name')).slice(0, 3)).toEqual(['周仓', '关平', '廖化']);
  expect(see(0, 'achieve_icon', 'achieve_icon/stamp', 'column')).toEqual([true, true, false]);
  expect(see(1, 'achieve_icon', 'column', 'border')).toEqual([false, true, true]);
  // His office lies nine grades above the one held.
  expect(text(items[1], 'bubble/label')).toBe('主公再进9阶，末将便来！');
  tap(items[0]);
  expect([...see(0, 'border'), ...see(1, 'border')]).toEqual([true, false]);
  expect(text(node, 'generals/right_info/name')).toBe('周仓');

  tellPrestige(LAST_OFFICE + 1000, 0, [0]);
  await settle();
  expect(see(1, 'achieve_icon', 'achieve_icon/recruit', 'column')).toEqual([true, true, false]);
  tap(items[1].find('achieve_icon/recruit')!);
  expect(server.requests.at(-1)?.[1]).toEqual({ index: 1 });
});
