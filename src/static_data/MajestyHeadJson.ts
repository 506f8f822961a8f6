import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface MajestyHeadRow {
  ident: number;
  name: string;
  /** The group of the portrait, above 2: the lower kinds are generals. */
  type: number;
  icon: string;
  level: number;
}

/** The lord's portraits. */
export class MajestyHeadJson extends BaseStaticDataJson<MajestyHeadRow> {
  static readonly FILE_NAME = 'MajestyHead';
  protected readonly topKey = 'Head';

  getAvatarByType(type: number): MajestyHeadRow[] {
    return Object.values(this.json).filter((row) => row.type === type);
  }

  getAvatarByTypeAndIdent(type: number, ident: number): MajestyHeadRow | undefined {
    return this.getAvatarByType(type).find((row) => row.ident === ident);
  }
}
