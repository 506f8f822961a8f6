/*
 * Plays the recruiting tab through with two own generals and three recruits, from search and
 * choice to hiring and dismissal. Role and server are shared by all tests, so `beforeEach` sets
 * back what the cases change, opens the tab and empties toasts and requests last. The helpers look
 * up nodes at each call, by name or by the general shown, because the lists are filled anew in
 * between.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test } from 'vitest';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, EditBox, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { getText } from '@/utils/getText';
import { GeneralHeadItem } from '../com/GeneralHeadItem';
import { GeneralRecruitIdItem } from './GeneralRecruitIdItem';

/** 姜维 and 周仓 serve the player. */
const OWNED = [509, 105];
/** 周仓 (white), 马岱 (white) and 马岱 (green) can be recruited. */
const WAITING = [5, 16, 216];

/**
 * Only the type is filled in, as the tab asks no more than whether a general wears anything.
 */
const WORN = { type: ITEM_TYPE.ITEM_WEAPON } as EquipmentData;

const { role, server, toasts } = await openTestStage();
let page: Node;

beforeEach(async () => {
  role.generalMaxNum = 10;
  role.geste = 500;
  role.equipment.equipWearList.clear();
  role.general.inheritCellGenerals.clear();
  own(OWNED);
  // Each number packs two values, the id in the lower 16 bits and 60 above them: 16 is sent as
  // 3932176.
  server.answer(Protocol.S_2_C_CRUITEGENRALIDS, { ids: WAITING.map((id) => id + 60 * 2 ** 16) });
  const window = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT);
  await settle();
  // Gives the lists some frames to finish their heads, which the tests look up without waiting.
  for (let frame = 0; frame < 20; frame++) {
    clock.tick();
  }
  page = window.node.find(`container/${MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT}`)!;
  toasts.length = 0;
  server.requests.length = 0;
});

function own(ids: readonly number[]): void {
  const generals = ids.map((id) => Object.assign(new GeneralInfo(), { id, level: 50 }));
  server.answer(Protocol.S_2_C_ALLGENERAL_INFO, { is_over: -1, generals });
}

const find = (name: string): Node => {
  // The loop runs over an array that grows as it goes, so the search is breadth first and the node
  // nearest to the page wins.
  const nodes = [page];
  for (const node of nodes) {
    if (node.name === name) {
      return node;
    }
    nodes.push(...node.children);
  }
  throw new Error(`no "${name}"`);
};
const press = (name: string) => tap(find(name));
/**
 * Cells without a recruit stay in the list but are inactive, so they are left out.
 */
const entries = () =>
  page.getComponentsInChildren(GeneralRecruitIdItem).filter(({ node }) => node.active);
const waiting = () => entries().map(({ general_data }) => general_data?.ident);
const choose = (id: number) =>
  tap(
    entries()
      .find(({ general_data }) => general_data?.ident === id)!
      .node.find('btn')!,
  );
const chooseOwned = (id: number) => {
  const heads = page.getComponentsInChildren(GeneralHeadItem);
  tap(heads.find(({ general_data }) => general_data?.id === id)!.node);
};

test('a name is found by its letters, but not behind a filter; a second tap lifts the filter', () => {
  expect(waiting()).toEqual(WAITING);
  find('editbox').getComponent(EditBox)!.text = 'madai';
  press('btnSearch');
  expect(waiting()).toEqual([16, 216]);

  press('btnScreen');
  press('quality3');
  // The text is still "madai", and behind a filter only the written name counts.
  expect(waiting()).toEqual([]);
  find('editbox').getComponent(EditBox)!.text = '马';
  press('btnSearch');
  // Both 马岱 match the text, but only 216 is of the chosen quality.
  expect(waiting()).toEqual([216]);
  press('quality3');
  expect(waiting()).toEqual([16, 216]);

  // A tap beside the buttons reaches the page itself, which closes the filters.
  tap({ x: 500, y: 400 });
  expect(find('screenNode').active).toBe(false);
});

test('only those who serve the player can be shown to others', () => {
  expect(find('btnShare').active).toBe(true);
  choose(16);
  const tellDetails = () =>
    server.answer(Protocol.S_2_C_GENERALINFOS, {
      res: 0,
      data: Object.assign(new GeneralInfo(), { id: 16 }),
    });
  tellDetails();
  expect(find('btnShare').active).toBe(false);
  chooseOwned(105);
  expect(find('btnShare').active).toBe(true);
  // A late answer does not turn him away from his own general.
  tellDetails();
  expect(find('btnShare').active).toBe(true);
});

test('whoever is chosen stays so while the own generals are still being listed', () => {
  // The roster comes anew and the choice follows before a frame has passed, so the strip is still
  // busy when the recruit is chosen.
  own(OWNED);
  choose(16);
  clock.run(1);
  // The price is visible only as long as a recruit is chosen, so it tells whether the choice has
  // survived.
  expect(find('costNode').active).toBe(true);
});

test('who is recruited leaves the list, joins the others and is looked at; two taps pay once', () => {
  press('btnUp');
  expect(toasts).toEqual([getText('createAccount.notice.select')]);
  choose(16);
  expect(server.sent(Protocol.C_2_S_GENERAL_INFOS)).toHaveLength(1);
  // The price equals the 500 merit from `beforeEach`, the least that can pay it.
  expect(find('costLb').getComponent(Label)!.text).toBe('500');
  press('btnUp');
  press('btnUp');
  expect(server.sent(Protocol.C_2_S_RECRUIT_GENRAL)).toEqual([{ general_id: 16 }]);

  server.answer(Protocol.S_2_C_CRUITEGENERAL_RES, { res: 0, general_id: 16 });
  server.answer(Protocol.S_2_C_GENERALINFOS, { res: 0, data: { ...new GeneralInfo(), id: 16 } });
  clock.run(0.4);
  expect(waiting()).toEqual([5, 216]);
  expect(find('costNode').active).toBe(false);
  // The choice has gone with the recruit, so the button asks for one again.
  press('btnUp');
  expect(toasts.at(-1)).toBe(getText('createAccount.notice.select'));
});

test.each<[string, () => void, () => void, string]>([
  [
    'a full roster, whoever is chosen',
    () => {
      // The two own generals fill a roster of two.
      role.generalMaxNum = 2;
    },
    () => press('btnUp'),
    'general.recruit.tip.1',
  ],
  [
    'a post on the stage, before anything else',
    () => {
      role.general.inheritCellGenerals.set(105, 105);
      // He is the last general as well, so the message shows which check comes first.
      own([105]);
    },
    () => press('btnDown'),
    'generalAppoint.error.dismiss',
  ],
  [
    'a price above his merit',
    () => {
      // One less than the price of 500.
      role.geste = 499;
      choose(16);
    },
    () => press('btnUp'),
    'lk.tech.error2',
  ],
  ['the last general', () => own([105]), () => press('btnDown'), 'child.hint.text4'],
  ['nobody chosen', () => choose(5), () => press('btnDown'), 'createAccount.notice.select'],
  [
    'what he wears',
    () => role.equipment.equipWearList.set(105, new Map([[WORN.type, WORN]])),
    () => press('btnDown'),
    'child.hint.text5',
  ],
])('%s keeps the player from it', (_case, prepare, act, text) => {
  // An own general is chosen before each preparation, so a case about recruits has to choose its
  // own. Every case expects a single toast and neither of the two requests.
  chooseOwned(105);
  prepare();
  act();
  expect(toasts).toEqual([getText(text, '周仓')]);
  const sent = server.requests.map(([id]) => id);
  expect(sent).not.toContain(Protocol.C_2_S_DISMISSGENERAL);
  expect(sent).not.toContain(Protocol.C_2_S_RECRUIT_GENRAL);
});

test('who is sent away waits at the end of the list', async () => {
  chooseOwned(105);
  // The choice goes to a recruit and back, so the dismissal has to follow the last one made.
  choose(5);
  chooseOwned(105);
  press('btnDown');
  await settle();
  const box = question()!;
  expect(box.node.getComponentInChildren(RichText)!.text).toContain('<color = #33ccff>[周仓]</c>');
  box.onConfirm();
  server.answer(Protocol.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: 105 });
  expect(waiting()).toEqual([...WAITING, 105]);
});
