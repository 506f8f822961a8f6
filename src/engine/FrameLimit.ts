/** Tolerated milliseconds by which a frame can be early, as displays are not quite regular. */
const TOLERANCE = 2;

/** Picks from the frames of a display as many as are drawn. Faster displays would only cost power. */
export class FrameLimit {
  private readonly _gap: number;
  private _due = -Infinity;

  constructor(perSecond: number) {
    this._gap = 1_000 / perSecond;
  }

  /** Whether the frame at this time, in milliseconds, is one of them. */
  takes(now: number): boolean {
    if (now < this._due - TOLERANCE) {
      return false;
    }
    // A late frame does not delay the next one; after a pause the count starts again.
    this._due = Math.max(this._due, now - this._gap) + this._gap;
    return true;
  }
}
