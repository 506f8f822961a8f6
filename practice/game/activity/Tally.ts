/** Counter that starts with each run of an activity. */
export class Tally {
  private _before = 0;

  constructor(private readonly _total: () => number) {}

  begin(): void {
    this._before = this._total();
  }

  get count(): number {
    return this._total() - this._before;
  }
}
