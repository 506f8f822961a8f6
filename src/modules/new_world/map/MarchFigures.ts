import { Component, instantiate, prefabRef, screen } from '@/engine';
import { MarchFigure } from './MarchFigure';
import type { PlayerPathItem } from './PlayerPathItem';

/** Seconds between two checks of which armies are in the window. */
const LOOK = 0.2;
/** Margin round the window in which figures are kept. */
const MARGIN = 130;
/** Largest number of figures; further armies show only their roads. */
const MOST = 50;
/** Number of groups; one of them moves in each frame. */
const PARTS = 4;

/** Shows riders for the armies in the window, and reuses them for others. */
export class MarchFigures extends Component {
  _walkAnimPrefab = prefabRef();

  private readonly _roads = new Set<PlayerPathItem>();
  private readonly _walkAnimMap = new Map<PlayerPathItem, MarchFigure>();
  /** Unused figures. */
  private readonly _resting: MarchFigure[] = [];
  /** Roads in the window that need a figure; one is made in each frame. */
  private _waiting: PlayerPathItem[] = [];
  private _made = 0;
  private _sinceLook = LOOK;
  private _part = 0;

  /** Shows an army that has started or changed. */
  show(road: PlayerPathItem): void {
    this._roads.add(road);
    this._walkAnimMap.get(road)?.refresh();
  }

  hide(road: PlayerPathItem): void {
    this._roads.delete(road);
    this._release(road);
  }

  override update(seconds: number): void {
    this._sinceLook += seconds;
    if (this._sinceLook >= LOOK) {
      this._sinceLook = 0;
      this._look();
    }
    const next = this._waiting.shift();
    if (next && this._roads.has(next)) {
      this._follow(next, this._make(next));
    }
    this._part = (this._part + 1) % PARTS;
    let index = 0;
    for (const figure of this._walkAnimMap.values()) {
      if (index++ % PARTS === this._part) {
        figure.advance();
      }
    }
  }

  private _look(): void {
    this._waiting = [];
    for (const road of this._roads) {
      if (!this._isInWindow(road)) {
        this._release(road);
      } else if (!this._walkAnimMap.has(road)) {
        const figure = this._takeRested(road.countryId);
        if (figure) {
          this._follow(road, figure);
        } else if (this._made < MOST || road.isOwn) {
          this._waiting.push(road);
        }
      }
    }
  }

  private _follow(road: PlayerPathItem, figure: MarchFigure): void {
    figure.follow(road);
    this._walkAnimMap.set(road, figure);
  }

  private _release(road: PlayerPathItem): void {
    const figure = this._walkAnimMap.get(road);
    if (figure) {
      figure.rest();
      this._walkAnimMap.delete(road);
      this._resting.push(figure);
    }
  }

  private _takeRested(countryId: number): MarchFigure | undefined {
    const index = this._resting.findIndex((figure) => figure.countryId === countryId);
    return index < 0 ? undefined : this._resting.splice(index, 1)[0];
  }

  private _make({ countryId }: PlayerPathItem): MarchFigure {
    const node = instantiate(this._walkAnimPrefab);
    const figure = node.getComponent(MarchFigure)!;
    figure.dress(countryId);
    this.node.addChild(node, this._made++);
    return figure;
  }

  /** Whether a road crosses the window, checked before the army's place is calculated. */
  private _isInWindow(road: PlayerPathItem): boolean {
    const { x, y, width, height } = road.node;
    if (!this._isSeen(x, y, width / 2, height / 2)) {
      return false;
    }
    const { place } = road;
    return place !== null && this._isSeen(place.x, place.y, MARGIN, MARGIN);
  }

  private _isSeen(x: number, y: number, halfWidth: number, halfHeight: number): boolean {
    const { parent: map } = this.node;
    const { width, height } = screen.visibleSize;
    return (
      map !== null &&
      Math.abs(map.x + x * map.scale) < width / 2 + halfWidth * map.scale &&
      Math.abs(map.y + y * map.scale) < height / 2 + halfHeight * map.scale
    );
  }
}
