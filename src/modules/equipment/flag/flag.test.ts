/*
 * Plays the flag hall and its compose window against a fake server, from the order of the racks to
 * selling, drawing and making flags. Flags are given with `own` or `giveItem`, mostly before
 * `open` shows the hall, and the tests then compare places, lines and sent requests. The bag is
 * emptied before each test, since the role and the server are shared. Updates of the hall are put
 * off, so the clock has to move after an answer before the racks are read.
 */
import { giveItem, takeItems } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EQUIPMENT_BIND_TYPE, LOCK_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { EquipmentFlagIconItem } from './EquipmentFlagIconItem';

/** Rows of flags for shields, for all troops, and for the commander. */
const [SHIELDS, ALL, COMMANDER] = [1101, 1106, 1116];
const HOUR = 3600;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(250);
// A small limit, so that a few flags are enough to fill the bag.
vi.spyOn(Formula, 'maxFlagNum').mockReturnValue(5);
let page: Node;

beforeEach(() => {
  takeItems(server, role);
});

/**
 * Gives the role a flag and returns its id. With the default of -1 second the flag is permanent.
 */
const own = (kind: number, seconds = -1, level = 0) => giveItem(server, kind, { level, seconds });

async function open(): Promise<void> {
  const type = MOUDLE_TYPE.MOUDLE_EQUIP_WAR_FLAG;
  const window = await openView(ViewModule.COMMON_VIEW, type);
  await settle();
  page = window.node.find(`container/${type}`)!;
  server.requests.length = 0;
  toasts.length = 0;
}

/**
 * Hidden places of the last row are left out; empty ones that are in sight count.
 */
const places = () =>
  page.getComponentsInChildren(EquipmentFlagIconItem).filter(({ node }) => node.activeInScene);
/** The flags from place to place; 0 is for an empty one. */
const shown = () => places().map(({ itemData }) => itemData?.dbId ?? 0);
const line = (name: string) => page.find(`nodeInfo/${name}`)!.getComponent(RichText)!.text;
async function confirm(): Promise<void> {
  await settle();
  question()?.onConfirm();
}

test('flags that stay come before those that expire, and empty places last', async () => {
  const late = own(ALL, 2 * HOUR);
  const soon = own(SHIELDS, HOUR);
  const kept = [own(SHIELDS), own(ALL), own(ALL)];
  await open();
  // The permanent ones come with the higher kind first and, for the same kind, the later one
  // first. Three of five permanent places are taken, which leaves two empty places at the end.
  expect(shown()).toEqual([kept[2], kept[1], kept[0], soon, late, 0, 0]);

  const flag_effect = [0.07, 0.29, 0.58].map((effect_value) => ({ effect_type: 1, effect_value }));
  const details = { ep_db_id: kept[0], ep_value: 450, flag_effect, is_new: 1 };
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
  clock.tick();
  // Place 2 holds `kept[0]`, the new flag. The tap on place 5, an empty one, must neither change
  // the choice nor send anything.
  tap(places()[2].node);
  tap(places()[5].node);
  expect([line('line0'), line('line3')].join()).toMatch(/刀盾战旗.*\+7%/);
  // Three effects fill the fourth line and two extras. The last extra is empty, so the joined text
  // ends with a comma.
  expect([line('extra0/rt'), line('extra1/rt'), line('extra2/rt')].join()).toMatch(/29%.*58%.*,$/);
  expect(server.sent(Protocol.C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW)).toEqual([{ ident: kept[0] }]);

  // A flag without details is requested again.
  const effect = () => places()[2].node.find('effect')!.getComponent(Label)!.text;
  server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW, { ident: kept[0], isNew: 0 });
  clock.tick();
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, { ...details, is_new: 0 });
  clock.tick();
  expect(effect()).toContain('+450');

  // New items move the flags, but keep the selection.
  own(COMMANDER);
  // The commander's flag has the highest kind and takes the first place, yet the chosen flag stays
  // on show.
  clock.tick();
  expect(line('line0')).toContain('刀盾战旗');
});

test('a flag without effects does not show those of another one', async () => {
  // The second flag has the lower kind, so it stands in place 1 while the first is chosen on
  // opening.
  const [first, second] = [own(ALL), own(SHIELDS)];
  const flag_effect = [{ effect_type: 1, effect_value: 0.07 }];
  const details = { ep_db_id: first, flag_effect, is_new: 0 };
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, details);
  await open();
  expect(line('line3')).toContain('7%');
  tap(places()[1].node);
  expect([shown()[1], line('line3')]).toEqual([second, '']);
});

test('a flag is sold for its cloth and that of its levels, unless it is bound', async () => {
  const flag = own(COMMANDER, -1, 2);
  const other = own(SHIELDS);
  await open();
  const bind = (leavetime: number) =>
    server.answer(Protocol.S_2_C_EQUIP_BIND, {
      eqid: flag,
      leavetime,
      bindtype: EQUIPMENT_BIND_TYPE.NORMAL,
    });
  const sell = () => tap(page.find('btnSell')!);
  // A locked flag and one with 100 left on its lock are refused alike, each with its own toast.
  for (const time of [LOCK_TYPE.LOCKED, 100]) {
    bind(time);
    sell();
  }
  expect(toasts).toEqual([getText('flag.sale.tip.0'), getText('flag.sale.tip.0')]);
  bind(LOCK_TYPE.UNLOCK);
  sell();
  await settle();
  const box = question()!;
  const asked = getText('equip.flag.tip.3', '全军帅旗', 120);
  expect(box.node.getComponentsInChildren(RichText).map(({ text }) => text)).toContain(asked);
  await confirm();
  expect(server.sent(Protocol.C_2_S_BATTLE_FLAG_SELL)).toEqual([{ eqId: flag }]);
  server.answer(Protocol.S_2_C_BATTLE_FLAG_SELL, { ret: 0, eqId: flag, costCloth: 120 });
  clock.tick();
  // The sold flag stood first and was chosen; the remaining one takes over both.
  expect([shown()[0], line('line0').includes('刀盾战旗')]).toEqual([other, true]);
});

test('waiting flags are drawn one after another, as long as there is room', async () => {
  for (let flag = 0; flag < 3; flag++) {
    own(SHIELDS);
  }
  // Expiring after 3, 1 and 2 hours, they must be drawn in the order 1, 2. The three permanent
  // flags leave room for just these two.
  const waiting = [3, 1, 2].map((hours) => own(ALL, hours * HOUR));
  await open();
  const draw = () => tap(page.find('nodeList/btnGet')!);
  const answer = (ep_db_id: number) => {
    server.answer(Protocol.S_2_C_DRAW_EQUIPMENT, { ret: 0, ep_db_id });
    clock.tick();
  };
  draw();
  // A second tap while the first draw is still unanswered must not send the same requests again.
  draw();
  answer(waiting[1]);
  answer(waiting[2]);
  expect(server.sent(Protocol.C_2_S_DRAW_EQUIPMENT)).toEqual([
    { ep_db_id: waiting[1] },
    { ep_db_id: waiting[2] },
  ]);
  // Both drawn flags are permanent now, so the five places are full. The third one still waits,
  // which makes six places in sight.
  draw();
  expect([toasts, shown().length]).toEqual([[getText('eq.utensils.notice4')], 6]);
});

test('a new flag is shown also when it comes behind the answer', async () => {
  await open();
  const eqId = 99;
  server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE, { ident: 2, eqId, eqNum: 1 });
  // The flag arrives after the answer that named it, so the card can open only with the next
  // update of the hall.
  giveItem(server, SHIELDS, { id: eqId });
  clock.run(0.1);
  await settle();
  expect(UIManager.instance.getView(ViewModule.GENERAL_FLAG_INFO_VIEW)).not.toBeNull();
});

test('flags are made of cloth, on two pages; the new one is shown', async () => {
  await open();
  role.cloth = 100;
  tap(page.find('nodeList/btnCompose')!);
  await settle();
  const pop = UIManager.instance
    .getView(ViewModule.EQUIP_FLAG_COMPOSE_VIEW)!
    .node.find('container')!;
  // The second choice of page 1, the row with `ident` 2, which 100 cloth can pay for.
  tap(pop.find('content/item1')!);
  tap(pop.find('compose_btn')!);
  expect(server.sent(Protocol.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE)).toEqual([{ ident: 2 }]);
  // Here `own` puts the flag into the bag before the answer is sent, the reverse of the test
  // above.
  const answer = { ident: 2, eqId: own(SHIELDS), eqNum: 1 };
  server.answer(Protocol.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE, answer);
  await settle();
  UIManager.instance.hide(ViewModule.GENERAL_FLAG_INFO_VIEW);

  clock.run(0.4);
  tap(pop.find('selcet_node/right_btn')!);
  // The button is off on the last page, so the second tap leads nowhere.
  tap(pop.find('selcet_node/right_btn')!);
  // The first flag of page 2 is chosen without a tap and costs more than 100, so a toast appears
  // and the count of requests stays at one.
  tap(pop.find('compose_btn')!);
  expect(server.sent(Protocol.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE)).toHaveLength(1);
  expect(toasts).toEqual([getText('equip.flag.cloth')]);
});
