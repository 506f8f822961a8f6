import { Component, instantiate, type Node, stopTweens, tween } from '@/engine';
import { Pic } from '@/theme/Pic';
import { type Hit, NEW_HITS } from './straw';

/** Seconds in which the straw of one side fills, and in which the boat turns the other one to the camp. */
export const RAIN = { side: 1.3, turn: 0.5 } as const;
export const RAIN_SECONDS = 2 * RAIN.side + RAIN.turn;

/** Number of volleys, which share the arrows. */
const FLIGHTS = 3;
/** The way of an arrow out of the fog, and its seconds. */
const WAY = 460;
const FLIGHT = 0.4;
/** Number of additional arrows for a drumbeat. */
const SALVO = 5;
/** Size of the arrow's picture, whose head lies near the foot, and length of the arrow. */
const ARROW = { size: [14, 40], anchor: [0.5, 0.05], length: 30 } as const;

/**
 * A flight of arrows out of the camp. As long as it is seen, one after another hits the straw and stays there; when the
 * boat has turned, the other side fills.
 */
export class ArrowRain extends Component {
  /** Index of the volley. */
  flight = 0;

  private _hits: readonly Hit[] = [];
  /** Arrows, created at their first shot. */
  private readonly _arrows: Node[] = [];
  private _shot = 0;
  private _earlyShots = 0;
  private _passed = 0;
  private _isTurned = false;

  override onLoad(): void {
    this._hits = NEW_HITS.filter((_, index) => index % FLIGHTS === this.flight);
  }

  override onEnable(): void {
    this._passed = 0;
    this._isTurned = false;
    this._clear();
  }

  override update(seconds: number): void {
    this._passed += seconds;
    if (!this._isTurned && this._passed > RAIN.side + RAIN.turn / 2) {
      this._isTurned = true;
      this._clear();
    }
    const start = this._isTurned ? RAIN.side + RAIN.turn : 0;
    const share = (this._passed - start) / (RAIN.side - FLIGHT);
    this._shootUpTo(share * this._hits.length + this._earlyShots);
  }

  /** Speeds the volley up after a drum in the camp. */
  hurry(): void {
    this._earlyShots += SALVO;
  }

  private _shootUpTo(count: number): void {
    for (; this._shot < Math.min(count, this._hits.length); this._shot++) {
      const hit = this._hits[this._shot];
      this._arrows[this._shot] ??= this._makeArrow(hit);
      shoot(this._arrows[this._shot], hit);
    }
  }

  /** Removes the arrows, which are not visible from the other side. */
  private _clear(): void {
    this._shot = 0;
    this._earlyShots = 0;
    for (const arrow of this._arrows) {
      arrow.active = false;
    }
  }

  private _makeArrow({ length }: Hit): Node {
    const { size, anchor } = ARROW;
    const arrow = instantiate(<Pic path="ui/scenes/arrows/arrow" size={size} anchor={anchor} />);
    arrow.scaleY = length / ARROW.length;
    this.node.addChild(arrow);
    return arrow;
  }
}

/** Lets an arrow fly along its shaft, and quiver where it has hit. */
function shoot(arrow: Node, { x, y, lean }: Hit): void {
  const turn = (lean * Math.PI) / 180;
  stopTweens(arrow);
  arrow.active = true;
  arrow.angle = lean;
  arrow.opacity = 0;
  arrow.setPosition(x - WAY * Math.sin(turn), y + WAY * Math.cos(turn));
  tween(arrow)
    .to(FLIGHT, { x, y, opacity: 255 })
    .to(0.04, { angle: lean + 9 })
    .to(0.06, { angle: lean - 5 })
    .to(0.04, { angle: lean })
    .start();
}
