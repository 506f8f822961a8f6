import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { JsonFile } from './StaticDataInfo';
import { toInt } from './toInt';

/** The level that completes a grade. */
const TOP_LEVEL = 10;

export interface BookAttributeRow {
  /** An `EFFECT_TYPE`. */
  type: number;
  value: number;
}

export interface MilitaryBookRow {
  /** `bookId` + 50 × (`bookId` - 1) + 10 × (`grade` - 1) + `level`. */
  ident: number;
  bookId: number;
  /** 1 to 5. */
  grade: number;
  /** 0 to 10. */
  level: number;
  name: string;
  icon: string;
  /** Experience that completes the level. */
  experience: number;
  /** The book's fragments that the next step takes. */
  fragment: number;
  skillId: number;
  Attribute: BookAttributeRow[];
}

/** The military books, a row for each level of each grade. */
export class MilitaryBookJson extends BaseStaticDataJson<MilitaryBookRow> {
  static readonly FILE_NAME = 'MilitaryBooks';
  protected readonly topKey = 'MilitaryBook';

  private readonly _attributes: ReadonlyMap<number, BookAttributeRow[]>;

  constructor(file: JsonFile) {
    super(file);
    this._attributes = new Map(
      Object.entries(this.json).map(([key, row]) => [toInt(key), row.Attribute]),
    );
  }

  getAttInfoByType(ident: number): BookAttributeRow[] | null {
    return this._attributes.get(ident) ?? null;
  }

  getAllBooks(): MilitaryBookRow[] {
    return Object.values(this.json);
  }

  getAllBooksConfig(): MilitaryBookRow[] {
    return this.getAllBooks();
  }

  /** The first row of each book, up to the first book that has none. */
  getTypeOfBooks(): MilitaryBookRow[] {
    const books: MilitaryBookRow[] = [];
    for (const row of this.getAllBooks()) {
      if (row.bookId === books.length + 1 && row.level === 0) {
        books.push(row);
      }
    }
    return books;
  }

  getBookInfoOfBookId(bookId: number): MilitaryBookRow | null {
    return this._find((row) => row.bookId === bookId && row.skillId !== 0);
  }

  getBookInfoByIdent(ident: number): MilitaryBookRow | null {
    return this._find((row) => row.ident === ident);
  }

  getAttributeByIdent(ident: number): MilitaryBookRow | null {
    return this.getBookInfoByIdent(ident);
  }

  getBookInfoByBookIdWithLevel(
    bookId: number,
    grade: number,
    level: number,
  ): MilitaryBookRow | null {
    return this._find((row) => row.bookId === bookId && row.grade === grade && row.level === level);
  }

  getExpByIdent(ident: number): number | null {
    return this.getBookInfoByIdent(ident)?.experience ?? null;
  }

  /** Experience from the start of a level to the end of the grade. */
  getNowRankAllExpByBookId(bookId: number, grade: number, level: number): number {
    return this._getLevelsFrom(bookId, grade, level)
      .filter((row) => row.level < TOP_LEVEL)
      .reduce((total, row) => total + row.experience, 0);
  }

  /** The most experience items that are worth using before the grade is finished. */
  getMaxBookExpByBookId(
    bookId: number,
    grade: number,
    level: number,
    heldExp: number,
    itemExp: number,
  ): number {
    return Math.ceil((this.getNowRankAllExpByBookId(bookId, grade, level) - heldExp) / itemExp);
  }

  /** The level of the grade that an experience reaches from a level on. */
  getLevelByExpvalue(bookId: number, grade: number, level: number, exp: number): number | null {
    let left = exp;
    for (const row of this._getLevelsFrom(bookId, grade, level)) {
      if (left < row.experience) {
        return row.level;
      }
      if (row.level === TOP_LEVEL) {
        return TOP_LEVEL;
      }
      left -= row.experience;
    }
    return null;
  }

  /** Remaining experience at the level that a book reaches. */
  getLeftExpByExpvalue(bookId: number, grade: number, level: number, exp: number): number | null {
    let left = exp;
    for (const row of this._getLevelsFrom(bookId, grade, level)) {
      if (left < row.experience) {
        return left;
      }
      left -= row.experience;
    }
    return null;
  }

  private _find(isWanted: (row: MilitaryBookRow) => boolean): MilitaryBookRow | null {
    return this.getAllBooks().find(isWanted) ?? null;
  }

  private _getLevelsFrom(bookId: number, grade: number, level: number): MilitaryBookRow[] {
    return this.getAllBooks().filter(
      (row) => row.bookId === bookId && row.grade === grade && row.level >= level,
    );
  }
}
