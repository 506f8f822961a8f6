import { BaseStaticDataJson, type Group } from './BaseStaticDataJson';

export interface TrainingPaymentRow {
  /** Number of rushes, with its price. */
  num: number;
  cost: number;
}

export interface MainCityAddRow {
  /** The lord's level from which the bonus holds. */
  level: number;
  /** The bonus as a fraction. */
  percentage: number;
}

interface HorseTraining {
  /** The experience of one minute of common training. */
  commonExp: number;
  TrainingPayment: Group<'Type', TrainingPaymentRow[]>;
  MainCityAdds: Group<'Type', MainCityAddRow[]>;
}

/** Prices and gains of training horses. */
export class HorseTrainingJson extends BaseStaticDataJson<TrainingPaymentRow, HorseTraining> {
  static readonly FILE_NAME = 'HorseTraining';
  protected readonly topKey = 'TrainingPayment';

  private _trainPaymentMap?: Map<number, number>;
  private _mainCityAdds?: MainCityAddRow[];

  /** The price of each listed number of rush trainings. */
  getTrainPaymentsMap(): ReadonlyMap<number, number> {
    this._trainPaymentMap ??= new Map(
      this._data.TrainingPayment[0].Type.map((row) => [row.num, row.cost]),
    );
    return this._trainPaymentMap;
  }

  getMainCityAdds(): readonly MainCityAddRow[] {
    this._mainCityAdds ??= [...this._data.MainCityAdds[0].Type];
    return this._mainCityAdds;
  }
}
