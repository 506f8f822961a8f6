import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';

export interface TrainSeriesRow {
  ident: number;
  /** The series that the project belongs to. */
  serid: number;
  /** The number by which child skills name the project. */
  seriesType: number;
  name: string;
  /** The soldiers that the series teaches to lead. */
  soldier1: number;
  soldier2: number;
  /** Words of the teacher about a success, followed by those of the child. */
  Before: TextContent[];
  After: TextContent[];
}

/** The projects of the training series. */
export class ChildTrainSeriesJson extends BaseStaticDataJson<TrainSeriesRow> {
  static readonly FILE_NAME = 'ChildTrainSeries';
  protected readonly topKey = 'Type';

  getSeriesById(seriesId: number): TrainSeriesRow[] {
    return Object.values(this.json).filter((row) => row.serid === seriesId);
  }

  getSeriesBySeriesType(seriesType: number): TrainSeriesRow | null {
    return Object.values(this.json).find((row) => row.seriesType === seriesType) ?? null;
  }
}
