/*
 * Loads the player's military books and changes them: raising rank or level, setting one book,
 * exchanging fragments and using boxes. The info answer lists the books and names the set one, and
 * the later answers carry the new values for a single book or item.
 */
import { count, int, objects, ppclass } from './ProtocolBase';

// Military books.

export class Protocol_C2S_Military_Info extends ppclass('C_2_S_MILITARY_BOOK_INFO') {}

export class Protocol_C2S_Military_RankUp extends ppclass('C_2_S_MILITARY_BOOK_RANK_UP') {
  bookId = int();
}

export class Protocol_C2S_Military_LevelUp extends ppclass('C_2_S_MILITARY_BOOK_LEVEL_UP') {
  bookId = int();
  itemType = int();
  itemNum = int();
}

export class Protocol_C2S_Military_Set extends ppclass('C_2_S_MILITARY_BOOK_SET') {
  bookId = int(); // book to set; 0 takes the set book off
}

export class Protocol_C2S_Military_Exchange extends ppclass('C_2_S_MILITARY_BOOK_EXCHANGE') {
  oldFragId = int();
  newFragId = int();
  num = int();
}

export class Protocol_C2S_Military_Box_Use extends ppclass('C_2_S_MILITARY_BOOK_BOX_USE') {
  eqId = int();
  num = int();
  index = int();
}

/**
 * The rank-up and level-up answers have these same four fields, so either one can replace a book's
 * whole entry.
 */
export class MilitaryInfo {
  bookId = int();
  rank = int();
  level = int();
  exp = int();
}

export class Protocol_S2C_Military_Info extends ppclass('S_2_C_MILITARY_BOOK_INFO') {
  bookId = int(); // the set book, 0 = none
  /**
   * Number of records in books; the set book above it is not part of this count.
   */
  bookCount = count(int());
  books = objects(MilitaryInfo);
}

export class Protocol_S2C_Military_RankUp extends ppclass('S_2_C_MILITARY_BOOK_RANK_UP') {
  bookId = int();
  rank = int();
  level = int();
  exp = int();
}

export class Protocol_S2C_Military_LevelUp extends ppclass('S_2_C_MILITARY_BOOK_LEVEL_UP') {
  bookId = int(); // the book, 1 to 3
  /**
   * Compare rank before level, as level counts inside the rank: rank 2 level 0 is further on than
   * rank 1 level 10.
   */
  rank = int(); // rank 1 to 5
  level = int(); // level 0 to 10 inside the rank
  exp = int();
}

export class Protocol_S2C_Military_Set extends ppclass('S_2_C_MILITARY_BOOK_SET') {
  bookId = int();
}

export class Protocol_S2C_Military_Exchange extends ppclass('S_2_C_MILITARY_BOOK_EXCHANGE') {
  oldFragId = int();
  oldNum = int();
  newFragId = int();
  newNum = int();
}

export class Protocol_S2C_Military_Box_Use extends ppclass('S_2_C_MILITARY_BOOK_BOX_USE') {
  /**
   * Spelled epId here but eqId in the request, so copying between the two by field name would miss
   * it.
   */
  epId = int();
  epNum = int();
  index = int();
}
