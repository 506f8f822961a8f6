/*
 * Plays the tower's recruiting page against a test server: each test feeds it an answer, taps
 * where needed, and reads the page back from its scene nodes. One stage serves the whole file,
 * while beforeEach opens the page anew, restores 300 weapon souls and clears the toasts. The
 * helpers state and shownName turn the page into plain values that a test can compare at once.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Button, clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralCardRow } from '@/static_data/GeneralCard';
import { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

const card = (ident: number, countryId: number, generalId: number, eqId = 0): GeneralCardRow => {
  // Price and floor follow from the ident: card 3 needs 300 souls and floor 30, exactly what the
  // tests start from.
  return { ident, countryId, generalId, eqId, needSoul: ident * 100, preLayerId: ident * 10 };
};
/** Cards, among them an item of equipment and a general of another country. */
const CARDS = [
  card(1, 0, 171),
  card(2, COUNTRY_TYPE.WEI, 175),
  card(3, 0, 1, 110),
  card(4, 1, 176),
];

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(200);
// For this country card 2 is expected to stay out of the list. The entries are then cards 1, 3 and
// 4, so an index in the list does not give the ident.
vi.spyOn(role, 'countryId', 'get').mockReturnValue(COUNTRY_TYPE.SHU);
vi.spyOn(StaticData.instance.generalCard, 'json', 'get').mockReturnValue(
  Object.fromEntries(CARDS.map((row) => [row.ident, row])),
);
let page: Node;

beforeEach(async () => {
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_TOWER_GENERAL);
  page = node.find(`container/${MOUDLE_TYPE.MOUDLE_TOWER_GENERAL}`)!;
  role.weaponSoul = 300;
  toasts.length = 0;
});

/**
 * latestRecGeneralId takes the ident of the card won last, with 0 for none: 4 stands for three won
 * cards here. The souls are read from the role at the call, so a test must set role.weaponSoul
 * first.
 */
async function tell(latestRecGeneralId: number, passLayerId = 30): Promise<void> {
  const info = { soul: role.weaponSoul, passLayerId, latestRecGeneralId };
  server.answer(Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO, info);
  await settle();
}
const entries = () => page.find('svlist/view/content')!.children;
const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
/** Selected card, number of won cards, and whether the selected one can be recruited. */
const state = () => [
  entries().findIndex((entry) => entry.find('border')!.active),
  entries().filter((entry) => entry.find('achieve_icon')!.active).length,
  page.find('choose_bg/btn_choose')!.getComponent(Button)!.interactable,
];
const shownName = () => textAt(page, 'right_info/right/name');
const recruit = () => tap(page.find('choose_bg/btn_choose')!);
const requests = () => server.sent(Protocol.C_2_S_RECRUIT_TOWER_GENERAL).length;

test.each([
  ['nobody yet', 0, [0, 0, true], '华雄'],
  ['the first', 1, [1, 1, true], '青龙偃月刀'],
  ['all', 4, [2, 3, false], '严颜'],
])('who has won %s sees the next card', async (_, latest, shown, name) => {
  await tell(latest);
  // The same answer told twice must leave three entries, not six, and the same selection.
  await tell(latest);
  expect(entries().map((entry) => textAt(entry, 'name'))).toEqual(['华雄', '青龙偃月刀', '严颜']);
  expect([state(), shownName()]).toEqual([shown, name]);
});

test('only the next card can be recruited, whatever the player looks at', async () => {
  await tell(1);
  tap(entries()[0]);
  // The first card is won already, so looking at it disables the button without changing the
  // count.
  expect([state(), shownName()]).toEqual([[0, 1, false], '华雄']);
  tap(entries()[1]);
  expect(state()).toEqual([1, 1, true]);
});

test.each([
  ['too few souls', 299, 30, 'tower.generalChoose.notice2', 0],
  ['a floor too low', 300, 29, 'tower.generalChoose.notice1', 0],
  ['just enough', 300, 30, '', 1],
])('a card and %s', async (_, souls, floor, why, asked) => {
  role.weaponSoul = souls;
  await tell(1, floor);
  server.requests.length = 0;
  recruit();
  expect([toasts, requests()]).toEqual([why ? [getText(why)] : [], asked]);
});

test('who comes back to the hall from the tower finds his card, and the floors that he has passed', async () => {
  await tell(1, 29);
  tap(entries()[0]);
  await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MODULE_TOWER);
  // Empties the log, so that the one load request expected below can only come from the return to
  // the page.
  server.requests.length = 0;
  await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_TOWER_GENERAL);
  expect(server.sent(Protocol.C_2_S_LOAD_TOWER_RECRUIT_INFO)).toHaveLength(1);
  // Floor 30 replaces the 29 told before. If the page still went by the old floor, the recruiting
  // below would end in a toast.
  await tell(1, 30);
  expect([state(), shownName()]).toEqual([[0, 1, false], '华雄']);
  tap(entries()[1]);
  recruit();
  expect([toasts, requests()]).toEqual([[], 1]);
});

/**
 * Answers a recruit request, even one that was never sent. A ret of 0 wins the next card; the
 * clock then runs on a little before the page is read.
 */
const answer = (ret: number) => {
  server.answer(Protocol.S_2_C_RECRUIT_TOWER_GENERAL, { ret, costType: 0, ident: 0 });
  clock.run(0.1);
};

test('who looks at the next card before this one is won can go on with it', async () => {
  await tell(0);
  tap(entries()[1]);
  answer(0);
  expect([state(), shownName()]).toEqual([[1, 1, true], '青龙偃月刀']);
});

test('one card after another is won, to the last', async () => {
  await tell(0);
  answer(0);
  expect([state(), shownName()]).toEqual([[1, 1, true], '青龙偃月刀']);
  // These two codes leave the page as it was and together bring a single toast.
  answer(2);
  answer(5);
  expect([state(), toasts]).toEqual([[1, 1, true], [getText('tower.generalChoose.notice3')]]);
  answer(0);
  answer(0);
  expect(state()).toEqual([2, 3, false]);
});

test('the card of a general who serves already is won with a word about it', async () => {
  const serving = Object.assign(new GeneralData(), { id: 171, name: '华雄' });
  // Just one lookup finds the serving general; later ones reach the real method again.
  vi.spyOn(role.general, 'getGeneralById').mockReturnValueOnce(serving);
  await tell(0);
  recruit();
  answer(0);
  expect(toasts).toEqual([getText('tower.generalChoose.serves', '华雄')]);
});
