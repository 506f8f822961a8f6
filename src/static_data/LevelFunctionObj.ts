export interface LevelFunctionRow {
  name: string;
  desc: string;
  /** The word of its sign. */
  sign: string;
  /** The one whose doors open with it, in lower case as in `BuildEnum`. */
  building?: string;
  /** The way there; see `forwardToUI`. Some functions have no place of their own. */
  forwardId?: number;
}

/** The functions that open at one level. */
export class LevelFunctionObj {
  readonly funcItemAry: LevelFunctionRow[] = [];

  constructor(
    readonly buildType: number,
    readonly level: number,
  ) {}

  addFuncItem(row: LevelFunctionRow): void {
    this.funcItemAry.push(row);
  }
}
