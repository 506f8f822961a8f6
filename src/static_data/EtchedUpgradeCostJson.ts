import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface EtchedCostRow {
  ident: number;
  /** The stamp level that is upgraded. */
  upgradeLevel: number;
  /** Orange jade. */
  jade: number;
  coin: number;
}

/** Price of upgrading an etched stamp. */
export class EtchedUpgradeCostJson extends BaseStaticDataJson<EtchedCostRow> {
  static readonly FILE_NAME = 'EtchedUpgradeCost';
  protected readonly topKey = 'Cost';

  private _costMap?: Map<number, EtchedCostRow>;

  getEtchedCost(upgradeLevel: number): EtchedCostRow | undefined {
    this._costMap ??= new Map(Object.values(this.json).map((row) => [row.upgradeLevel, row]));
    return this._costMap.get(upgradeLevel);
  }
}
