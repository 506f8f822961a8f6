/*
 * Handles a player's military books: opening them, raising rank and level, choosing the set book,
 * trading fragments and opening chests. The books live in the player's library and are changed in
 * place. After a change of rank or level the power shares and the level total are computed again
 * and sent before the answer. Most requests check everything first and pay last, and a refused one
 * is answered with the full list of books.
 */
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { MilitaryInfo } from '@/network/protocol/ProtocolMilitaryBook';
import { identOf, powerOfBooks, STUDIES, TOP_LEVEL, TOP_RANK } from '@/rules/militaryBooks';
import { MilitaryBookJson } from '@/static_data/MilitaryBookJson';
import { rowsOf } from '../../tables';
import { findItem, rewardsIn, rowOf, useItem } from '../equipment/items';
import { feature } from '../feature';
import { tellPower } from '../power';
import { table } from '../table';

const rows = table(MilitaryBookJson);
const fragments = rowsOf<{ value: number }>('Types', 'MilitaryBookFrags.0.Type');
/**
 * Read with STUDIES plus the item type as the key; the value is the experience that one such item
 * gives.
 */
const studies = rowsOf<{ value: number }>('Types', 'MilitaryBook.0.Type');

/** Progress of a veteran account's two books. */
const VETERAN_BOOKS = [
  { bookId: 1, rank: 3, level: 10, exp: 0 },
  { bookId: 2, rank: 2, level: 4, exp: 300 },
];

/** Military books, composed from fragments and upgraded with notes. */
export default feature((player, { on, send, pay, gain }) => {
  const { library, powerShares, progress } = player;
  const { books } = library;
  if (player.isVeteran) {
    // Copies each entry, because later upgrades write into the book objects and would otherwise
    // change the shared constant for other players.
    books.push(...VETERAN_BOOKS.map((book) => ({ ...book })));
    library.set = books[0].bookId;
  }
  const rowNow = ({ bookId, rank, level }: MilitaryInfo) =>
    rows.getBookInfoByIdent(identOf(bookId, rank, level));
  // Adds up the attributes of all books, whether set or not. A book without a row in the table
  // contributes nothing.
  const count = () => {
    const { value, rate } = powerOfBooks(books.flatMap((book) => rowNow(book)?.Attribute ?? []));
    Object.assign(powerShares, { bookVal: value, bookRate: rate });
    // Lower ranks count as completed, with ten levels each. The veteran's books give 10 * 2 + 10 =
    // 30 and 10 * 1 + 4 = 14, together 44.
    progress.book_level_total = books.reduce(
      (sum, { rank, level }) => sum + TOP_LEVEL * (rank - 1) + level,
      0,
    );
  };
  count();
  /** Sends the progress before the book, so that the client calculates the right fight power. */
  const tellProgress = () => {
    count();
    tellPower(player, send);
  };

  const find = (id: number) => books.find(({ bookId }) => bookId === id);
  // A step that costs no fragments succeeds without calling pay.
  const takeFragments = (id: number, num: number) =>
    num === 0 || pay({ costType: Kind.MATERIAL, value: fragments[id].value, num });
  /** Sends all books, also as the answer to a refused request. */
  const tell = () => send(Protocol.S_2_C_MILITARY_BOOK_INFO, { bookId: library.set, books });
  on(Protocol.C_2_S_MILITARY_BOOK_INFO, tell);

  // Id 0 means that no book is set and is accepted at any time. A refusal is answered with -1 and
  // leaves the former choice in place.
  on(Protocol.C_2_S_MILITARY_BOOK_SET, ({ bookId }) => {
    const mayBeSet = bookId === 0 || find(bookId) !== undefined;
    if (mayBeSet) library.set = bookId;
    send(Protocol.S_2_C_MILITARY_BOOK_SET, { bookId: mayBeSet ? bookId : -1 });
  });

  on(Protocol.C_2_S_MILITARY_BOOK_RANK_UP, ({ bookId }) => {
    const book = find(bookId);
    // The row of the present state holds the fragments needed for the next step. A book that the
    // player lacks is looked up as rank 1, level 0.
    const row = rows.getBookInfoByIdent(
      book ? identOf(bookId, book.rank, book.level) : identOf(bookId, 1, 0),
    );
    const isDue = !book || (book.level === TOP_LEVEL && book.rank < TOP_RANK);
    // Payment is the last condition, so fragments are taken only when the row exists and the step
    // is due.
    if (!row || !isDue || !takeFragments(bookId, row.fragment)) {
      tell();
      return;
    }
    // A new book starts at rank 1 and an owned one goes up by one rank; both begin at level 1
    // without experience.
    const next = { bookId, rank: (book?.rank ?? 0) + 1, level: 1, exp: 0 };
    if (book) Object.assign(book, next);
    else books.push(next);
    tellProgress();
    send(Protocol.S_2_C_MILITARY_BOOK_RANK_UP, next);
  });

  on(Protocol.C_2_S_MILITARY_BOOK_LEVEL_UP, ({ bookId, itemType, itemNum }) => {
    const book = find(bookId);
    const study = studies[STUDIES + itemType]?.value ?? 0;
    const cost = { costType: Kind.MATERIAL, value: STUDIES + itemType, num: itemNum };
    // An unknown item type gives a study of 0 and is refused here before anything is paid.
    const isUseful = book !== undefined && book.level < TOP_LEVEL && study > 0 && itemNum > 0;
    if (!isUseful || !pay(cost)) {
      tell();
      return;
    }
    // Keeps the old level for both lookups below, since book.level is overwritten before the
    // second one.
    const { rank, level } = book;
    // At level 1 with no experience, three notes worth 100 each make 300; level 2 takes 200 of it
    // and 100 remain.
    const total = book.exp + study * itemNum;
    book.level = rows.getLevelByExpvalue(bookId, rank, level, total) ?? level;
    // Excess experience is lost with a completed rank.
    book.exp = rows.getLeftExpByExpvalue(bookId, rank, level, total) ?? 0;
    tellProgress();
    send(Protocol.S_2_C_MILITARY_BOOK_LEVEL_UP, { ...book });
  });

  on(Protocol.C_2_S_MILITARY_BOOK_EXCHANGE, ({ oldFragId, newFragId, num }) => {
    const isFragment = (id: number) => Object.values(fragments).some(({ value }) => value === id);
    // Both ids must belong to fragments, so other materials such as notes can't be traded.
    const mayTrade = num > 0 && oldFragId !== newFragId && [oldFragId, newFragId].every(isFragment);
    if (!mayTrade || !pay({ costType: Kind.MATERIAL, value: oldFragId, num })) {
      tell();
      return;
    }
    gain({ costType: Kind.MATERIAL, value: newFragId, num });
    const held = (id: number) => player.goods.get(Kind.MATERIAL, id);
    const answer = { oldFragId, newFragId, oldNum: held(oldFragId), newNum: held(newFragId) };
    send(Protocol.S_2_C_MILITARY_BOOK_EXCHANGE, answer);
  });

  on(Protocol.C_2_S_MILITARY_BOOK_BOX_USE, ({ eqId, num, index }) => {
    const box = findItem(player, eqId);
    const isBox = box !== undefined && rowOf(box).type === ITEM_TYPE.ITEM_BOOK_BOX;
    // An index without a reward gives undefined, which refuses the request before a box is used
    // up.
    const reward = isBox ? rewardsIn(player, eqId)[index] : undefined;
    if (!box || !reward || num <= 0 || !useItem(player, send, eqId, num)) {
      tell();
      return;
    }
    // A reward without a count is a single piece; opening several boxes multiplies it.
    gain({ ...reward, num: (reward.num ?? 1) * num });
    send(Protocol.S_2_C_MILITARY_BOOK_BOX_USE, { epId: box.kind, epNum: num, index });
  });
});
