import { ease } from './ease';

/** Seconds in which a free run loses most of its speed. */
const FADE = 0.35;
/** Strength that pulls back content beyond its end. */
const SPRING = 16;
/** Beyond its ends the content follows the finger only in part. */
const RESISTANCE = 0.4;
/** Slower is at rest, in pixels per second. */
const REST_SPEED = 12;

/**
 * Movement of scrolled content along one axis: it follows the finger, glides on, and springs back
 * from its ends.
 */
export class ScrollAxis {
  /** The distance scrolled from the start; outside 0 … `limit` while it is drawn beyond an end. */
  at = 0;
  limit = 0;

  /** Pixels per second. */
  private _speed = 0;
  private _pulled = 0;
  private _lead: { from: number; to: number; seconds: number; passed: number } | null = null;

  get isBeyond(): boolean {
    return this.at < 0 || this.at > this.limit;
  }

  get speed(): number {
    return this._lead ? 0 : this._speed;
  }

  /** Target of the movement, or the present position. */
  get goal(): number {
    return this._lead?.to ?? this.at;
  }

  hasRoom(way: number): boolean {
    return way > 0 ? this.at < this.limit - 0.5 : this.at > 0.5;
  }

  stayWithin(): void {
    this.at = this._within(this.at);
  }

  /** Letters between two pixels look soft. A whole one beyond the end would not be at rest. */
  settle(): void {
    this.at = Math.min(Math.round(this.at), Math.floor(this.limit));
  }

  /** Follows a finger. */
  pull(distance: number, bounces: boolean): void {
    this._pulled += distance;
    this.at += this.isBeyond ? distance * RESISTANCE : distance;
    if (!bounces) {
      this.at = this._within(this.at);
    }
  }

  /** Measures the finger's speed, frame by frame. */
  feel(seconds: number): void {
    this._speed += (this._pulled / seconds - this._speed) * 0.5;
    this._pulled = 0;
  }

  goTo(target: number, seconds: number): void {
    this._speed = 0;
    const to = this._within(target);
    if (seconds > 0) {
      this._lead = { from: this.at, to, seconds, passed: 0 };
    } else {
      this._lead = null;
      this.at = to;
    }
  }

  stop(): void {
    this._lead = null;
    this._speed = 0;
    this._pulled = 0;
  }

  /** Moves on by itself; false once it rests. */
  advance(seconds: number, bounces: boolean): boolean {
    if (this._lead) {
      return this._follow(this._lead, seconds);
    }
    if (this.isBeyond) {
      return this._springBack(seconds);
    }
    const fading = Math.exp(-seconds / FADE);
    this.at += this._speed * FADE * (1 - fading);
    this._speed *= fading;
    if (!bounces) {
      this.at = this._within(this.at);
    }
    if (Math.abs(this._speed) > REST_SPEED || this.isBeyond) {
      return true;
    }
    this._speed = 0;
    return false;
  }

  private _follow(
    lead: { from: number; to: number; seconds: number; passed: number },
    seconds: number,
  ): boolean {
    lead.passed += seconds;
    const share = Math.min(1, lead.passed / lead.seconds);
    this.at = lead.from + (lead.to - lead.from) * ease.quintOut(share);
    if (share < 1) {
      return true;
    }
    this._lead = null;
    return false;
  }

  /** A damped spring, exact for frames of any length. */
  private _springBack(seconds: number): boolean {
    const end = this._within(this.at);
    const beyond = this.at - end;
    const drive = this._speed + SPRING * beyond;
    const fading = Math.exp(-SPRING * seconds);
    const left = (beyond + drive * seconds) * fading;
    this._speed = (this._speed - SPRING * drive * seconds) * fading;
    if (Math.abs(left) > 0.5 && left > 0 === beyond > 0) {
      this.at = end + left;
      return true;
    }
    this.at = end;
    this._speed = 0;
    return false;
  }

  private _within(value: number): number {
    return Math.max(0, Math.min(this.limit, value));
  }
}
