import type { March } from '@/cache/new_world/March';
import { loadFor } from '@/core/manager/loadFor';
import {
  Component,
  clock,
  type Point,
  Ribbon,
  ref,
  SpriteFrame,
  stopTweens,
  tween,
} from '@/engine';
import { Way } from '@/rules/Way';
import type { CityPath } from '@/static_data/CityPath';
import { Lane } from './Lane';

/** Distance between the dots of two countries on a shared road. */
const COUNTRY_SHIFT = 20 / 3;
/** Speed of the signs on the player's own road, in units of the map a second. */
const SIGN_SPEED = 46;
/** Width of the broadest road. */
const BROAD = 40;
const FADE = 0.5;

/** Place of an army, whether it faces left, and whether it is on a ship. */
export interface MarchPlace extends Point {
  looksLeft: boolean;
  isAfloat: boolean;
}

/** Road of a marching army: dots in its country's colour, red ones for the player. */
export class PlayerPathItem extends Component {
  /** Pictures for the road, by country id; the last one is the player's. */
  _pieces: readonly string[] = [];

  pathName = '';
  countryId = 0;
  /** The army on this road. */
  moveInfo: March | null = null;

  private _road = ref(Ribbon, 'road');
  /** Part of his own road that the player has already covered. */
  private _behind = ref(Ribbon, 'behind');
  private _lane = new Lane(new Way([]));
  private _isOwn = false;
  private _isLaid = false;

  /** Sets the roads from the first city to the last one; the list may be empty. */
  init(roads: readonly CityPath[]): void {
    this._lane = new Lane(new Way(roads));
    this._measure();
    this._lay();
  }

  get isOwn(): boolean {
    return this._isOwn;
  }
  set isOwn(isOwn: boolean) {
    if (isOwn !== this._isOwn) {
      this._isOwn = isOwn;
      this._lay();
    }
  }

  /** Place of the army; null if its road is unknown. */
  get place(): MarchPlace | null {
    if (!this.moveInfo || !this._lane.length) {
      return null;
    }
    const covered = this.moveInfo.share * this._lane.length;
    return {
      ...this._lane.at(covered),
      looksLeft: this._lane.leadsLeft(covered),
      isAfloat: this._lane.isWaterAt(covered),
    };
  }

  /** Shows the road for an army; a repeated call updates it. */
  begin(march: March, isOwn: boolean): void {
    this.moveInfo = march;
    this.isOwn = isOwn;
    stopTweens(this.node);
    this.node.active = true;
    this.node.opacity = 255;
  }

  /** Hides the road after the army has arrived or turned back. */
  end(): void {
    this.moveInfo = null;
    tween(this.node)
      .to(FADE, { opacity: 0 })
      .call(() => {
        this.node.active = this.moveInfo !== null;
      })
      .start();
  }

  override update(): void {
    if (this._isOwn && this._isLaid && this.moveInfo) {
      const { length } = this._lane;
      const covered = this.moveInfo.share * length;
      const shift = (clock.now / 1000) * SIGN_SPEED;
      this._road.show(covered, length, shift);
      this._behind.show(0, covered, shift);
    }
  }

  /** Sets the node's size to that of the road, so that it can be hidden outside the window. */
  private _measure(): void {
    const { places } = this._lane;
    if (!places.length) {
      return;
    }
    const [xs, ys] = [places.map(({ x }) => x), places.map(({ y }) => y)];
    const [left, bottom] = [Math.min(...xs), Math.min(...ys)];
    const [width, height] = [Math.max(...xs) - left, Math.max(...ys) - bottom];
    this.node.setPosition(left + width / 2, bottom + height / 2);
    this.node.setSize(width + BROAD, height + BROAD);
    for (const { node } of [this._road, this._behind]) {
      node.setPosition(-this.node.x, -this.node.y);
    }
  }

  private _lay(): void {
    this._isLaid = false;
    const { _isOwn: isOwn, _pieces: pieces } = this;
    const piece = (isOwn ? pieces.at(-1) : pieces[this.countryId]) ?? pieces[0];
    loadFor(this, piece, SpriteFrame, (frame) => {
      if (isOwn !== this._isOwn || !this._lane.length) {
        return;
      }
      this._isLaid = true;
      this._road.lay(this._lane, frame);
      this._behind.node.active = isOwn;
      if (isOwn) {
        this._behind.lay(this._lane, frame);
      } else {
        this._road.show(0, this._lane.length, this.countryId * COUNTRY_SHIFT);
      }
    });
  }
}
