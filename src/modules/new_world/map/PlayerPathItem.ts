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

/** How far the dots of one country lie from those of the next on a road that both use. */
const COUNTRY_SHIFT = 20 / 3;
/** The signs on the player's own road run on, in units of the map a second. */
const PACE = 46;
/** Of the broadest road. */
const BROAD = 40;
const FADE = 0.5;

/** Where an army is, whether it goes to the left, and whether it does so by ship. */
export interface MarchPlace extends Point {
  looksLeft: boolean;
  isAfloat: boolean;
}

/** The road on which an army marches, in dots of its country's colour; that of the player's own army is red. */
export class PlayerPathItem extends Component {
  /** The pieces that roads are laid of: by the number of the country, and last the player's own. */
  _pieces: readonly string[] = [];

  pathName = '';
  countryId = 0;
  /** The army on this road. */
  moveInfo: March | null = null;

  private _road = ref(Ribbon, 'road');
  /** What of his own road lies behind the player. */
  private _behind = ref(Ribbon, 'behind');
  private _lane = new Lane(new Way([]));
  private _isOwn = false;
  private _isLaid = false;

  /** Takes the roads from the first city to the last one; there may be none. */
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

  /** Null for an army that does not know the way. */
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

  /** Shows the road for an army, also once more. */
  begin(march: March, isOwn: boolean): void {
    this.moveInfo = march;
    this.isOwn = isOwn;
    stopTweens(this.node);
    this.node.active = true;
    this.node.opacity = 255;
  }

  /** The army has arrived, or turned back. */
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
      const shift = (clock.now / 1000) * PACE;
      this._road.show(covered, length, shift);
      this._behind.show(0, covered, shift);
    }
  }

  /** Gives the node the room that the road takes, so that it is left out of the picture where nobody sees it. */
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
