export interface LevelFunctionRow {
  name: string;
  desc: string;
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
