import { fillInTurns } from '@/core/common/fillInTurns';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { loadFor } from '@/core/manager/loadFor';
import {
  AnimationClip,
  Animator,
  instantiate,
  Node,
  prefabRef,
  SpriteAtlas,
  tween,
  WrapMode,
} from '@/engine';

const GALLOP = 'anim/module/world_boss/soldier_run';
/** Frames a second of the gallop, and pixels. */
const SAMPLE = 16;
const RIDE_SPEED = 1000;
/** Field from beyond the left edge to the demon's feet. */
const FIELD = { left: -880, right: -60, top: -158, bottom: -276 };
/** Number of riders side by side, and seconds between two rows. */
const LANES = 8;
const FILE = 0.09;
/** Random offset of a rider in his row, in pixels. */
const UNEVEN = 170;
/** The last steps, in which a rider vanishes in the dust. */
const DUST = 0.14;
/** The most who ride at once. */
const MOST_RIDERS = 50;

/** Lords ride against the demon: one whose strike has been told, or all of them. */
export class LordsCharge extends UIItem {
  _riderPrefab = prefabRef();

  /** Layers of the riders, the farther ones behind. */
  private readonly _lanes = Array.from({ length: LANES }, (_, lane) => new Node(`lane_${lane}`));
  /** Waiting riders by lane, beyond the edge. */
  private readonly _waiting = this._lanes.map((): Node[] => []);
  private _gallop: AnimationClip | null = null;
  /** The lanes in which nobody has ridden lately. */
  private _leftPosIndex: number[] = [];

  override onLoad(): void {
    super.onLoad();
    // Moving parts are drawn separately from the others.
    this.node.view.enableRenderGroup();
    for (const [index, lane] of this._lanes.entries()) {
      lane.y = FIELD.top + ((FIELD.bottom - FIELD.top) * index) / (LANES - 1);
      this.node.addChild(lane);
    }
    loadFor(this, GALLOP, SpriteAtlas, (atlas) => {
      this._gallop = AnimationClip.fromAtlas(atlas, SAMPLE);
      this._saddle(this._gallop);
    });
  }

  /** Creates all riders before the charge, since that would disturb its animation. */
  private _saddle(gallop: AnimationClip): void {
    const places = Array.from({ length: MOST_RIDERS }, (_, index) => index % LANES);
    fillInTurns(this, places, 0, (lane) => {
      const rider = instantiate(this._riderPrefab);
      rider.x = FIELD.left - UNEVEN;
      this._lanes[lane].addChild(rider);
      const horse = rider.find('horse')?.getComponent(Animator);
      horse?.addClip(gallop);
      horse?.play(gallop.name, WrapMode.Loop);
      horse?.pause();
      this._waiting[lane].push(rider);
    });
  }

  /** Sends one out, who is known by his name; the hit comes when he has reached the demon. */
  ride(name: string, onHit: () => void): void {
    if (this._leftPosIndex.length === 0) {
      this._leftPosIndex = [...this._lanes.keys()];
    }
    const place = Math.floor(Math.random() * this._leftPosIndex.length);
    const [lane] = this._leftPosIndex.splice(place, 1);
    this._sendOut(lane, name, onHit);
  }

  /** Sends all out, the first ones in front. The hit comes with the middle of the crowd. */
  rideAll(names: readonly string[], onHit: () => void): void {
    const middle = Math.floor(names.length / 2);
    for (const [index, name] of names.slice(0, MOST_RIDERS).entries()) {
      const isFirst = index < LANES;
      const delay = (Math.floor(index / LANES) + Math.random()) * FILE;
      const hit = index === middle ? onHit : null;
      this.scheduleOnce(() => this._sendOut(index % LANES, isFirst ? name : '', hit), delay);
    }
  }

  private _sendOut(lane: number, name: string, onHit: (() => void) | null): void {
    const rider = this._waiting[lane].shift();
    if (!rider) {
      onHit?.();
      return;
    }
    const horse = rider.find('horse')?.getComponent(Animator);
    writeText(rider, 'name', name);
    const { x } = rider;
    const right = FIELD.right - Math.random() * UNEVEN;
    horse?.resume();
    tween(rider)
      .to((right - x) / RIDE_SPEED, { x: right })
      .call(() => onHit?.())
      .by(DUST, { x: RIDE_SPEED * DUST, opacity: -255 })
      .call(() => {
        horse?.pause();
        rider.x = x;
        rider.opacity = 255;
        this._waiting[lane].push(rider);
      })
      .start();
  }
}
