/*
 * Checks the screen of an elite chapter against a simulated server: which buttons and texts its
 * state brings, how it leads to neighbouring chapters, and how cards, auto attacks and a single
 * attack are requested. Before each test the view is opened and told its state through an answer;
 * the tests then tap nodes and compare the requests recorded by the server and the toasts shown.
 * Stage and role are shared by all tests here.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';

const { role, server, toasts } = await openTestStage();
let view: Node;

beforeEach(async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(100);
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [[32, 7]]);
  view = (await openView(ViewModule.ELITE_VIEW)).node;
  tell(5, 0);
  // Both arrays belong to the stage and are emptied in place, after the opening and the first
  // answer, so that a test sees just what it causes itself.
  toasts.length = 0;
  server.requests.length = 0;
});

/**
 * Sends the state of the elite chapters at level 100, whose second chapter is the last open one.
 */
function tell(attack_left: number, auto_attack: number, ident = 2): void {
  server.answer(Protocol.S_2_C_ELITE_INSTANCE_INFO, { ident, attack_left, index: 0, auto_attack });
}
const textAt = (path: string) => view.find(path)!.getComponent(Label)!.text;

async function press(button: string): Promise<void> {
  tap(view.find(button)!);
  await settle();
}
/**
 * Taps the add button count - 1 times, reads the tips while the picker is still open, then
 * confirms. The result is the text shown for the final choice.
 */
async function choose(button: string, count: number): Promise<string> {
  await press(button);
  const picker = UIManager.instance.getView(ViewModule.ELITE_MAX_VIEW)!.node;
  for (let step = 1; step < count; step++) {
    tap(picker.find('bg/count/add_btn')!);
  }
  const tips = picker.find('bg/tips')!.getComponent(Label)!.text;
  tap(picker.find('bg/ok_btn')!);
  clock.run(0.5);
  return String(tips);
}

test.each([
  { left: 3, auto: 0, shown: 'attack_btn', label: '挑战', canAttack: true },
  { left: 0, auto: 0, shown: 'attack_btn', label: '已尽', canAttack: false },
  { left: 3, auto: 1, shown: 'mop_out_btn', label: '挑战', canAttack: true },
  { left: 0, auto: 1, shown: '', label: '已尽', canAttack: false },
])('with $left attacks left and auto attack $auto there is "$shown"', (state) => {
  tell(state.left, state.auto);
  // Joining the names of the active buttons checks both at once: the expected text matches only if
  // the other button is hidden, and an empty text means that neither shows.
  const buttons = ['attack_btn', 'mop_out_btn'].filter((name) => view.find(name)!.active);
  expect(buttons.join()).toBe(state.shown);
  expect(textAt('attack_btn/label')).toBe(state.label);
  expect(view.find('attack_btn')!.getComponent(Button)!.interactable).toBe(state.canAttack);
  expect(textAt('left_count_txt')).toBe(`今日剩余 ${state.left}`);
});

test('leads to the neighbours that are open, each with its stones', async () => {
  expect([view.find('pre_btn')!.active, view.find('next_btn')!.active]).toEqual([true, false]);
  expect(textAt('stone_count')).toBe('*7');
  await press('pre_btn');
  // The answer is still to come.
  await press('pre_btn');
  expect(server.sent(Protocol.C_2_S_ELITE_INSTANCE_INFO)).toEqual([{ ident: 1 }]);
  tell(5, 0, 1);
  expect(textAt('title')).toBe(StaticData.instance.eliteCfg.getItemById(1)!.name);
  expect([view.find('pre_btn')!.active, view.find('next_btn')!.active]).toEqual([false, true]);
  expect(textAt('stone_count')).toBe('');
});

test('cards cost whole gold, and no more of them can be chosen than can be paid', async () => {
  Object.assign(role, { gold: 20 });
  vi.spyOn(StaticData.instance.eliteCard, 'getCardPriceById').mockReturnValue(7);
  vi.spyOn(role, 'getDiscountById').mockReturnValue(0.8);
  // A card costs 7 * 0.8 = 5.6. Three make 16.8, shown as 16, while a fourth would bring 22.4 and
  // exceed the 20 gold, so eight taps on the add button still end at three.
  expect(await choose('card_btn', 9)).toContain('花费16黄金');
  expect(server.sent(Protocol.C_2_S_ELITE_CARD_BUY)).toEqual([{ card_id: 2, value: 3 }]);
  Object.assign(role, { gold: 5 });
  // One card at 5.6 is refused with 5 gold, although its price rounded down would be 5. The
  // recorded requests still hold just the earlier purchase.
  await choose('card_btn', 1);
  expect(server.sent(Protocol.C_2_S_ELITE_CARD_BUY)).toHaveLength(1);
  expect(toasts).toEqual(['黄金不足']);
});

test('a refused purchase of cards tells of no rewards', async () => {
  server.answer(Protocol.S_2_S_ELITE_CARD_BUY, { card_id: 2, num: 0 });
  expect(toasts).toEqual(['精英卡未能购得']);
});

test('tells what all auto attacks have brought together, and asks what is left', async () => {
  tell(5, 1);
  // Nothing is added here, yet the request carries 5: for auto attacks the picker starts with all
  // that are left.
  await choose('mop_out_btn', 1);
  expect(server.sent(Protocol.C_2_S_ELITE_INSTANCE_AUTO_ATTACK)).toEqual([
    { ident: 2, attack_num: 5 },
  ]);
  server.requests.length = 0;
  const answer = (count: number) => {
    toasts.length = 0;
    const result = { ident: 2, geste: 9, count };
    server.answer(Protocol.S_2_C_ELITE_INSTANCE_AUTO_ATTACK, result);
    // A copy, because the next call empties the shared array.
    return [...toasts];
  };
  expect(answer(2).slice(-2)).toEqual(['寒铁精晶*22', '战功*9']);
  expect(answer(0)).toEqual(['战功*9', '合计战功9']);
  // One request of each kind per answer, also for the answer with count 0.
  expect(server.sent(Protocol.C_2_S_ELITE_INSTANCE_INFO)).toHaveLength(2);
  expect(server.sent(Protocol.C_2_S_SHOW_DAILY_INFO)).toHaveLength(2);
});

test('enters the chapter once the player has agreed', async () => {
  await press('attack_btn');
  expect(server.sent(Protocol.C_2_S_ELITE_INSTANCE_ENTER)).toEqual([]);
  const box = question()!.node;
  tap(box.find('spBg/bottomBar/layout/confirm')!);
  clock.run(0.5);
  expect(server.sent(Protocol.C_2_S_ELITE_INSTANCE_ENTER)).toEqual([{ ident: 2 }]);
});
