/** Milliseconds of work that may follow each other. */
const SHARE = 8;

/** Does small pieces of work in their order, and pauses between them when there are many: else everything would halt. */
export class Turns {
  private readonly _waiting: (() => void)[] = [];
  private _spent = 0;
  private _isPausing = false;

  /** Whether the next piece is done at once. */
  get isFree(): boolean {
    return this._waiting.length === 0 && this._spent < SHARE;
  }

  add(work: () => void): void {
    if (this.isFree) {
      this._do(work);
    } else {
      this._waiting.push(work);
    }
  }

  /** Does at once all that still waits. */
  finish(): void {
    for (const work of this._waiting.splice(0)) {
      work();
    }
  }

  private _do(work: () => void): void {
    const start = performance.now();
    work();
    this._spent += performance.now() - start;
    if (this._spent > 0 && !this._isPausing) {
      this._isPausing = true;
      setTimeout(() => this._goOn());
    }
  }

  private _goOn(): void {
    this._isPausing = false;
    this._spent = 0;
    while (this._spent < SHARE) {
      const work = this._waiting.shift();
      if (!work) {
        return;
      }
      this._do(work);
    }
  }
}
