import { BaseStaticDataJson } from './BaseStaticDataJson';
import { handedIn } from './handedIn';

export interface GeneralLinkRow {
  ident: number;
  name: string;
  /** Ids in all qualities, separated by "|". */
  general: string;
}

/** The persons behind the generals: each groups all qualities of one man, who share bonds and looks. */
export class GeneralLinkCfgJson extends BaseStaticDataJson<GeneralLinkRow> {
  static readonly FILE_NAME = 'GeneralLinkCfg';
  protected readonly topKey = 'GeneralLink';

  /** Ids of all generals that belong to the person. */
  readonly linkGenerals: number[] = [];
  private readonly _linkMap = new Map<number, GeneralLinkRow>();

  init(): void {
    for (const row of Object.values(this.json)) {
      for (const id of row.general.split('|').map(Number)) {
        this.linkGenerals.push(id);
        this._linkMap.set(id, row);
      }
    }
  }

  /** The group of a general, 0 when he has none. */
  getLinkGeneralIdByGeneralId(generalId: number): number {
    return this._linkMap.get(generalId)?.ident ?? 0;
  }

  /** The person of that name. */
  getLinkByName(name: string): GeneralLinkRow | undefined {
    return Object.values(this.json).find((row) => row.name === name);
  }

  /** Whether a general has anybody to swear with. */
  canJieYi(generalId: number): boolean {
    const linkId = this.getLinkGeneralIdByGeneralId(generalId);
    return handedIn.tables().generalLinkData.getDataByLinkId(linkId).length > 0;
  }
}
