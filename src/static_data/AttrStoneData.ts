import { SimpleJsonData } from './SimpleJsonData';

export interface AttrStoneRow {
  ident: number;
  name: string;
  icon: string;
  content: string;
  tip: string;
  qualityType: number;
  level: number;
  /** The rate that the stone improves: 8 critical hits, 9 counter-attacks, 10 injury reduction. */
  effectType: number;
  /** Stones that compose one stone of the next id, and that id. */
  compNum: number;
  compIdent: number;
  limitLevel: number;
  minLimit: number;
  maxLimit: number;
  minValue: number;
  maxValue: number;
}

const NUMBERS = [
  'qualityType',
  'level',
  'compIdent',
  'compNum',
  'effectType',
  'limitLevel',
  'maxLimit',
  'maxValue',
  'minLimit',
  'minValue',
] as const;

/** Kind of attribute stone. */
export class AttrStoneData extends SimpleJsonData<AttrStoneRow> {
  declare content: string;
  declare tip: string;
  declare qualityType: number;
  declare level: number;
  declare compIdent: number;
  declare compNum: number;
  declare effectType: number;
  declare limitLevel: number;
  declare maxLimit: number;
  declare maxValue: number;
  declare minLimit: number;
  declare minValue: number;

  protected override _parse(): void {
    this._parseKey('ident');
    this._parseKey('name');
    this._parseKey('icon');
    this._parseKey('content');
    this._parseKey('content', 'desc');
    this._parseKey('tip');
    for (const column of NUMBERS) {
      this[column] = Number(this._json[column] ?? 0);
    }
  }
}
