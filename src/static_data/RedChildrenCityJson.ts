import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface ChildCityRow {
  ident: number;
  name: string;
  /** Description with markup. */
  desc: string;
  /** A `CHILD_CITY_QUALITY`. */
  quality: number;
  /** The incidents of each quarter, joined by ","; a quarter without any has no field. */
  [quarter: `quarter${number}`]: string | undefined;
}

/** The cities in which children practise. */
export class RedChildrenCityJson extends BaseStaticDataJson<ChildCityRow> {
  static readonly FILE_NAME = 'RedChildrenCity';
  protected readonly topKey = 'City';
}
