/**
 * Ranking that the server sends in parts, followed by an end message. Later parts start a new one.
 */
export class RankingInParts<Row> {
  /** Last complete ranking; null until then. */
  rows: readonly Row[] | null = null;
  private _parts: Row[] = [];

  add(part: readonly Row[]): void {
    this._parts.push(...part);
  }

  end(): void {
    this.rows = this._parts;
    this.forget();
  }

  /** Drops an incomplete ranking, whose rest will not come. */
  forget(): void {
    this._parts = [];
  }
}
