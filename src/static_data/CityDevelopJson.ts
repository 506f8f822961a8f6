import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface CityDevelopRow {
  ident: number;
  name: string;
  desc: string;
  /** The value at which a direction is fully developed. */
  maxValue: number;
}

/** The directions in which an area can be developed. */
export class CityDevelopJson extends BaseStaticDataJson<CityDevelopRow> {
  static readonly FILE_NAME = 'CityDevelop';
  protected readonly topKey = 'DevItem';
}
