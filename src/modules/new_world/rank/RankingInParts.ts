/** A ranking that the server tells in several parts and then ends. What follows the end is a new one. */
export class RankingInParts<Row> {
  /** The last one that has come in whole; null until then. */
  rows: readonly Row[] | null = null;
  private _parts: Row[] = [];

  add(part: readonly Row[]): void {
    this._parts.push(...part);
  }

  end(): void {
    this.rows = this._parts;
    this.forget();
  }

  /** The rest of what has begun will never come. */
  forget(): void {
    this._parts = [];
  }
}
