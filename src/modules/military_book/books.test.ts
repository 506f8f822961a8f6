/*
 * Drives the book page and its pop-ups on a test stage, with a simulated server and clock. The
 * stage is opened once and shared, while `beforeEach` resets stock, books and recorded traffic for
 * each test. Tests then tap nodes, feed server answers by hand and compare requests, toasts and
 * what the views show. Views open asynchronously, so a test that opens one by a tap awaits
 * `settle` before it looks for the view.
 */
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, ProgressBar, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { powerOfBooks } from '@/rules/militaryBooks';
import { DialogUtil } from '@/utils/DialogUtil';
import { getText } from '@/utils/getText';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { BookBoxItemView } from './BookBoxItemView';

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(300);
let page: Node;

// The page must be open before the book list arrives, and the records are emptied last, so that a
// test sees only the requests and toasts it causes itself. Each test starts with 59 fragments of
// each kind, book 1 at rank 3, level 10, and book 2 at rank 2, level 4; book 3 is not owned.
beforeEach(async () => {
  hold(59);
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_MILITARY_BOOK);
  page = node.find(`container/${MOUDLE_TYPE.MOUDLE_MILITARY_BOOK}`)!;
  own([1, 3, 10], [2, 2, 4]);
  clock.run(0.1);
  server.requests.length = 0;
  toasts.length = 0;
});

/** Gives the player fragments of each book, and fifty notes of each kind. */
const hold = (fragments: number) =>
  role.material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [
    ...[88, 89, 90].map((id): [number, number] => [id, fragments]),
    ...[91, 92, 93].map((id): [number, number] => [id, 50]),
  ]);
/**
 * Answers with the full list of books, which replaces the former one. Book 1 is named as the set
 * book, whatever books are passed.
 */
const own = (...books: [bookId: number, rank: number, level: number][]) =>
  server.answer(Protocol.S_2_C_MILITARY_BOOK_INFO, {
    bookId: 1,
    books: books.map(([bookId, rank, level]) => ({ bookId, rank, level, exp: 0 })),
  });
/**
 * Books count from 1 and the list's children from 0, so book 2 is child 1.
 */
const choose = (book: number) => tap(page.find('books/view/content')!.children[book - 1]);
const captionOf = (name: string) => page.find(`board/${name}`)!.getComponentInChildren(Label)!.text;
const press = (name: string) => tap(page.find(`board/${name}`)!);

// Book 1 is at level 10 and needs 60 fragments for its next rank: 59 leave the button disabled, 60
// enable it. Book 2 is at level 4, where notes are wanted instead, so it is ready with 0 fragments
// and hides the need.
test.each<[string, number, number, string, boolean, boolean]>([
  ['complete but for fragments', 1, 59, 'military.rankup', false, true],
  ['complete with its fragments', 1, 60, 'military.rankup', true, true],
  ['on the way', 2, 0, 'military.levelup', true, false],
  ['not owned', 3, 20, 'military.open', true, true],
])('a book that is %s', (_, book, fragments, caption, isReady, isNeedShown) => {
  hold(fragments);
  choose(book);
  expect(captionOf('up_btn')).toBe(getText(caption));
  expect(page.find('board/up_btn')!.getComponent(Button)!.interactable).toBe(isReady);
  expect(page.find('board/need')!.active).toBe(isNeedShown);
});

// Level 0 must not be taken for a book that isn't owned, nor for one that is complete: either
// would bring back the demand for fragments.
test('a book that begins a higher rank at level 0 has its skill, and asks for no fragments', () => {
  hold(0);
  own([1, 2, 0]);
  expect(page.find('board/desv')!.getComponent(RichText)!.text).toContain('提高8%');
  expect(page.find('board/up_btn')!.getComponent(Button)!.interactable).toBe(true);
  expect(page.find('board/need')!.active).toBe(false);
});

// Book 1 is set at the start, so the first press asks for book 0, which means none. The second
// asks for book 2, but the answer -1 is a refusal, and the current book stays 0.
test('the set book can be taken off, another one put on; a refusal changes nothing', () => {
  press('set_btn');
  server.answer(Protocol.S_2_C_MILITARY_BOOK_SET, { bookId: 0 });
  choose(2);
  clock.run(0.4);
  press('set_btn');
  server.answer(Protocol.S_2_C_MILITARY_BOOK_SET, { bookId: -1 });
  expect(server.requests.map(([, request]) => request)).toEqual([{ bookId: 0 }, { bookId: 2 }]);
  expect(role.militaryBook.curBookId).toBe(0);
  expect(toasts).toEqual([getText('military.setdown.sucess'), getText('military.set.failure')]);
});

// The new list moves the choice back to book 1 without a tap. Book 2 was the last one tapped, and
// a second tap on it must still count.
test('a book can be chosen again after the list has led back to the set one', () => {
  choose(2);
  own([1, 3, 10], [2, 2, 4]);
  expect(role.militaryBook.chooseBookId).toBe(1);
  choose(2);
  expect([role.militaryBook.chooseBookId, captionOf('up_btn')]).toEqual([
    2,
    getText('military.levelup'),
  ]);
});

// The same message serves both cases. Book 3 is new at first, so the list grows from 2 to 3 and a
// view opens without a toast; when it comes again with rank 2, the list stays at 3 and a toast
// appears.
test('a book that is opened is shown, one that rises is told', async () => {
  const answer = { bookId: 3, rank: 1, level: 1, exp: 0 };
  server.answer(Protocol.S_2_C_MILITARY_BOOK_RANK_UP, answer);
  await settle();
  expect([role.militaryBook.haveBookInfo.length, toasts.length]).toEqual([3, 0]);
  tap(UIManager.instance.getView(ViewModule.MILITARYBOOK_GET)!.node.find('won/ground/mainBg')!);
  expect(UIManager.instance.getView(ViewModule.MILITARYBOOK_GET)).toBeNull();
  server.answer(Protocol.S_2_C_MILITARY_BOOK_RANK_UP, { ...answer, rank: 2 });
  expect([role.militaryBook.haveBookInfo.length, toasts.length]).toEqual([3, 1]);
});

// The request is answered only by a list in which book 3 is still absent. The player is told after
// the clock has run on, not at once.
test('the player reads that a book is not opened after all', () => {
  choose(3);
  press('up_btn');
  own([1, 3, 10], [2, 2, 4]);
  clock.run(2, 0.1);
  expect(toasts).toEqual([getText('military.changed')]);
});

// One note already lifts the book from level 4 to 5. The largest useful number lifts it by 6 to
// level 10 and fills the bar, with fewer than the 50 notes held.
test('notes are chosen up to what is useful, and what they do is seen before', async () => {
  const { node } = await openView(ViewModule.MILITARYBOOK_LEVELUP, 2, 2, 4, 100);
  const bg = node.find('bg')!;
  const level = () => bg.find('level')!.getComponent(Label)!.text;
  const chosen = () => bg.find('input')!.getComponent(EditBox)!.text;
  expect([level(), chosen()]).toEqual(['Lv4(+1)', '1']);
  tap(bg.find('Max Button')!);
  expect(level()).toBe('Lv4(+6)');
  expect(bg.find('exp ProgressBar')!.getComponent(ProgressBar)!.progress).toBe(1);
  const useful = Number(chosen());
  expect(useful).toBeLessThan(50);

  // For this kind of note the whole stock of 50 can be used, so here the stock sets the limit.
  tap(bg.find('item1')!);
  tap(bg.find('Max Button')!);
  expect(chosen()).toBe('50');
  tap(bg.find('Sure Button')!);
  // The second tap comes before any answer and must not send the notes again; a single request is
  // expected.
  tap(bg.find('Sure Button')!);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_MILITARY_BOOK_LEVEL_UP, { bookId: 2, itemType: 1, itemNum: 50 }],
  ]);
  // Experience without a new level keeps the view open and silent. Only the rise to level 5 closes
  // it with a toast.
  server.answer(Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP, { bookId: 2, rank: 2, level: 4, exp: 9 });
  expect([toasts.length, node.isValid]).toEqual([0, true]);
  server.answer(Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP, { bookId: 2, rank: 2, level: 5, exp: 0 });
  expect([toasts.length, node.isValid]).toEqual([1, false]);
});

// The field may stay empty while it has the focus, so that a new number can be typed; the least
// amount, 1, returns on blur. Both views that take a number are checked.
test('an emptied number shows what will be used as soon as the player leaves it', async () => {
  for (const { node } of [
    await openView(ViewModule.MILITARYBOOK_LEVELUP, 2, 2, 4, 100),
    await openView(ViewModule.MILITARYBOOK_EXCHANGE, 2),
  ]) {
    const input = node.find('bg/input')!.getComponent(EditBox)!;
    input.focus();
    input.type('');
    expect(input.text).toBe('');
    input.blur();
    expect(input.text).toBe('1');
  }
});

// The same list arrives twice. Before the player confirms, it is mere news and the pop-up stays;
// afterwards, with a request pending, it counts as a refusal, which closes the pop-up and tells
// the player.
test('only a refusal closes the notes, not whatever the server tells of the books', async () => {
  choose(2);
  press('up_btn');
  await settle();
  const popUp = () => UIManager.instance.getView(ViewModule.MILITARYBOOK_LEVELUP);
  own([1, 3, 10], [2, 2, 4]);
  clock.run(2, 0.1);
  expect([popUp() === null, toasts]).toEqual([false, []]);
  tap(popUp()!.node.find('bg/Sure Button')!);
  own([1, 3, 10], [2, 2, 4]);
  clock.run(2, 0.1);
  expect([popUp(), toasts]).toEqual([null, [getText('military.changed')]]);
});

// Book 1 is chosen on the page, so its material 88 is the one wanted. The second entry of the
// choices stands for 90, and the maximum is the whole stock of 59.
test('fragments of another book are given for those of the chosen one', async () => {
  press('exchange_btn');
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.MILITARYBOOK_EXCHANGE)!;
  tap(node.find('bg/book1')!);
  await settle();
  const choices = UIManager.instance.getView(ViewModule.MilitaryBook_FRAGSCHOOSE)!;
  tap(choices.node.find('bg/list')!.children[1]);
  tap(node.find('bg/max')!);
  tap(node.find('bg/confirm')!);
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_MILITARY_BOOK_EXCHANGE,
    { oldFragId: 90, newFragId: 88, num: 59 },
  ]);
});

// The request counts the choices from 0, so the third item is sent as index 2, with the chest's
// own id 9 and all 3 chests. The notice is replaced by a mock and must receive material and amount
// from the answer: 30 of 90.
test('a chest gives the fragments of the chosen book', async () => {
  const told = vi.spyOn(NoticeUtil, 'showReward').mockReturnValue();
  DialogUtil.show(ViewModule.BOOK_BOX_VIEW, giveItem(server, 1481, { id: 9, count: 3 }));
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!;
  const items = node.getComponentsInChildren(BookBoxItemView);
  tap(items[2].node);
  tap(items[0].node.parent!.parent!.find('max')!);
  tap(node.find('bg/bottom_parent/layout/confirm')!);
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_MILITARY_BOOK_BOX_USE,
    { eqId: 9, num: 3, index: 2 },
  ]);
  server.answer(Protocol.S_2_C_MILITARY_BOOK_BOX_USE, { epId: 90, epNum: 30, index: 3 });
  expect(node.isValid).toBe(false);
  expect(told.mock.calls).toEqual([[REWARD_GOODS_TYPE.MILITARY_BOOK_FRAGS, 90, 30]]);
});

// The colour tag is the gold with which `describeSkill` begins a reached level. At rank 3 that
// holds for the first three lines.
test('the skill shows five levels, those beyond the rank in grey', async () => {
  const { node } = await openView(ViewModule.MILITARYBOOK_SKILL, 2, 3);
  const lines = node.getComponentsInChildren(RichText).map(({ text }) => text);
  expect(lines.map((line) => line.startsWith('<color=#f1be36>'))).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
});

test('enemies without a country count twice, soldiers not at all', () => {
  const attributes = [
    { type: EFFECT_TYPE.ATK_QUN, value: 0.02 },
    { type: EFFECT_TYPE.ATK_SHU, value: 0.01 },
    { type: EFFECT_TYPE.MILITARY_STRENGTH, value: 200 },
    { type: EFFECT_TYPE.ALL_ATTACK, value: 30 },
  ];
  // The value is the 30 of the general attack alone; the 200 of strength is left out. The rate is
  // 2 × 0.02 + 0.01 = 0.05.
  expect(powerOfBooks(attributes)).toEqual({ value: 30, rate: 0.05 });
});
