import type { Play } from './Audio';

/** Seconds in which a loop comes and goes. It goes slowly, since the next one may still have to be loaded. */
const COMING = 0.8;
const GOING = 1.4;
/** A frame that takes longer, since something large is being built, is no reason to jump. */
const STEP = 0.05;

/** A loop, such as music, which neither begins nor ends all of a sudden. */
export class FadingPlay implements Play {
  /** Progress of the fade, from 0 to 1. */
  private _share = 0;
  private _isLeaving = false;
  private _isStopped = false;

  constructor(
    private readonly _play: Play,
    private _volume: number,
  ) {
    this._blend();
  }

  set volume(volume: number) {
    this._volume = volume;
    this._blend();
  }

  set paused(isPaused: boolean) {
    this._isLeaving = isPaused;
    if (!isPaused) {
      this._play.paused = false;
    }
  }

  stop(): void {
    this._isLeaving = true;
    this._isStopped = true;
  }

  /** False once it has been stopped and cannot be heard any more. */
  pass(seconds: number): boolean {
    const last = this._share;
    const step = Math.min(seconds, STEP) / (this._isLeaving ? -GOING : COMING);
    this._share = Math.max(0, Math.min(1, last + step));
    if (this._share !== last) {
      this._blend();
    }
    if (this._share > 0) {
      return true;
    }
    if (this._isStopped) {
      this._play.stop();
    } else if (last > 0) {
      this._play.paused = true;
    }
    return !this._isStopped;
  }

  /** Two pieces, one of which comes while the other one goes, are together about as loud as one. */
  private _blend(): void {
    this._play.volume = this._volume * Math.sin((Math.PI / 2) * this._share);
  }
}
