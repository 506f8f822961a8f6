/** How much of something there has been since an activity began. */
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
