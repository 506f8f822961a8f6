/*
 * Plays the military books together with the formations and checks the answers along with the
 * materials that remain. A refused request shows up as undefined, because the expected answer is
 * then missing from the replies. Within an array the calls run from left to right, so a count that
 * stands after a call shows the stock after it.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type AnswerId, Protocol, type RequestId } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import { addItem } from '../equipment/items';
import formations from '../formation/formations.feature';
import militaryBooks from './militaryBooks.feature';

const BOX = 1481;
const [FRAGMENTS, OTHERS, NOTES] = [88, 89, 91];

/**
 * Starts each test with a fresh player and short forms of the requests, which by default concern
 * book 1.
 */
function begin() {
  const { player, ask } = play([militaryBooks, formations]);
  const call = <Request extends object, Reply extends object>(
    request: RequestId<Request>,
    values: NoInfer<Request>,
    answer: AnswerId<Reply>,
  ) => ask(request, values).get(answer) as Reply | undefined;
  const rankUp = (bookId = 1) =>
    call(Protocol.C_2_S_MILITARY_BOOK_RANK_UP, { bookId }, Protocol.S_2_C_MILITARY_BOOK_RANK_UP);
  const study = (itemNum: number) =>
    call(
      Protocol.C_2_S_MILITARY_BOOK_LEVEL_UP,
      { bookId: 1, itemType: 1, itemNum },
      Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP,
    );
  // Adds the difference to the present stock, so it sets the count exactly, upwards or downwards.
  const hold = (id: number, count: number) =>
    player.goods.add(Kind.MATERIAL, count - player.goods.get(Kind.MATERIAL, id), id);
  const held = (id: number) => player.goods.get(Kind.MATERIAL, id);
  return { player, call, rankUp, study, hold, held };
}

test('a book is opened from its fragments, studied, and completed for the next rank', () => {
  const { player, rankUp, study, hold, held } = begin();
  hold(FRAGMENTS, 19);
  // Opening the book costs 20 fragments; with 19 it is refused and none are lost.
  expect([rankUp(), held(FRAGMENTS)]).toEqual([undefined, 19]);
  hold(FRAGMENTS, 45);
  expect([rankUp(), held(FRAGMENTS)]).toEqual([{ bookId: 1, rank: 1, level: 1, exp: 0 }, 25]);
  // The book is open but only at level 1, so the next rank isn't due yet, although 25 fragments
  // would pay for it.
  expect([rankUp(), held(FRAGMENTS)]).toEqual([undefined, 25]);
  expect(player.powerShares.bookVal).toBe(60);

  // The first levels take 200, 300 and so on; each note is worth 100.
  hold(NOTES, 100);
  expect([study(3), held(NOTES)]).toEqual([{ bookId: 1, rank: 1, level: 2, exp: 100 }, 97]);
  // One note more than the 97 in stock: nothing is studied, not even with the notes that are
  // there.
  expect([study(98), held(NOTES)]).toEqual([undefined, 97]);
  // These 9700 points are far more than the rank can use, so it ends at level 10 and the excess is
  // dropped.
  expect(study(97)).toMatchObject({ level: 10, exp: 0 });
  // At the top level a further note is refused, and the rank can rise; it takes 20 of the 25
  // fragments.
  expect([study(1), rankUp(), held(FRAGMENTS)]).toEqual([
    undefined,
    { bookId: 1, rank: 2, level: 1, exp: 0 },
    5,
  ]);
});

test('the set book goes to war; nobody sets a book that he lacks', () => {
  const { player, call, rankUp, hold } = begin();
  const set = (bookId: number) =>
    call(Protocol.C_2_S_MILITARY_BOOK_SET, { bookId }, Protocol.S_2_C_MILITARY_BOOK_SET)?.bookId;
  expect(set(1)).toBe(-1);
  hold(FRAGMENTS, 20);
  rankUp();
  // The army is read between the two calls: first with book 1 set at rank 1, then after 0 has
  // cleared the choice.
  expect([set(1), armyOf(player).bookRank, set(0), armyOf(player).bookId]).toEqual([1, 1, 0, 0]);
});

test('fragments are traded one for one, and come from chests', () => {
  const { player, call, hold, held } = begin();
  const trade = (oldFragId: number, newFragId: number, num: number) =>
    call(
      Protocol.C_2_S_MILITARY_BOOK_EXCHANGE,
      { oldFragId, newFragId, num },
      Protocol.S_2_C_MILITARY_BOOK_EXCHANGE,
    );
  hold(FRAGMENTS, 5);
  // Refused for three reasons: more than the stock of 5, a target that is no fragment, and a
  // negative count.
  expect([
    trade(FRAGMENTS, OTHERS, 6),
    trade(FRAGMENTS, NOTES, 1),
    trade(FRAGMENTS, OTHERS, -1),
  ]).toEqual([undefined, undefined, undefined]);
  expect(trade(FRAGMENTS, OTHERS, 5)).toMatchObject({ oldNum: 0, newNum: 5 });

  player.buildings.set(BuildEnum.MAIN_CITY, 240);
  const [{ id: eqId }] = addItem(player, BOX);
  const open = () =>
    call(
      Protocol.C_2_S_MILITARY_BOOK_BOX_USE,
      { eqId, num: 1, index: 1 },
      Protocol.S_2_C_MILITARY_BOOK_BOX_USE,
    );
  // The second call finds no chest left. The first one added 10 fragments to the 5 from the trade,
  // which makes 15.
  expect([open()?.epNum, open(), held(OTHERS)]).toEqual([1, undefined, 15]);
});
