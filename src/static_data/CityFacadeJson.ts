import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface CityFacadeRow {
  ident: number;
  name: string;
  explain: string;
  /** The picture below "MapBg/AreaIcon/". */
  file: string;
  type: number;
  /** The fight power that the skin adds, in thousandths. */
  increase: number;
}

/** The skins of the main city. */
export class CityFacadeJson extends BaseStaticDataJson<CityFacadeRow> {
  static readonly FILE_NAME = 'CityFacade';
  protected readonly topKey = 'Item';
}
