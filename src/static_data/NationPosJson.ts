import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface NationPosRow {
  ident: number;
  name: string;
  /** "0x" and six hexadecimal digits. */
  color: string;
  /** Bit n is set: the office holds right n of `NATION_RIGHT_TYPE`. */
  right: number;
  /** The row of the salary table that caps the office's salary, 0 for none. */
  salaryLevel: number;
}

/** The offices of the nation. */
export class NationPosJson extends BaseStaticDataJson<NationPosRow> {
  static readonly FILE_NAME = 'NationPos';
  protected readonly topKey = 'Position';

  haveNationRight(ident: number, right: number): boolean {
    if (!ident) {
      return false;
    }
    return ((this.getItemById(ident)?.right ?? 0) & (1 << right)) !== 0;
  }

  getOfficeAttrById<Column extends keyof NationPosRow>(
    ident: number,
    column: Column,
  ): NationPosRow[Column] | undefined {
    return this.getItemById(ident)?.[column];
  }
}
