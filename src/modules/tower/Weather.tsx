import { Component, clock, instantiate, type Node, Picture } from '@/engine';
import type { TowerWeather } from '@/static_data/TowerFloor';

/** Speed of a kind of particles in pixels a second, to the right and up. */
interface Flight {
  picture: string;
  size: number;
  count: number;
  x: number;
  y: number;
  /** Distance by which they sway. */
  sway?: number;
}

const FLIGHTS: Readonly<Record<TowerWeather, Flight>> = {
  petal: { picture: 'petal', size: 16, count: 20, x: 46, y: -54, sway: 26 },
  leaf: { picture: 'leaf', size: 20, count: 14, x: -60, y: -70, sway: 34 },
  rain: { picture: 'rain', size: 40, count: 44, x: -170, y: -820 },
  storm: { picture: 'rain', size: 54, count: 70, x: -320, y: -1250 },
  snow: { picture: 'snow', size: 14, count: 46, x: 18, y: -62, sway: 16 },
  spark: { picture: 'spark', size: 18, count: 20, x: 10, y: 34, sway: 20 },
  star: { picture: 'star', size: 70, count: 3, x: -210, y: -360 },
};

interface Speck {
  node: Node;
  x: number;
  y: number;
  /** Near ones are larger and faster: 0.6 to 1.4. */
  pace: number;
}

/** Half the painting over which they fly; who leaves it comes back on the other side. */
const HALF = { x: 800, y: 450 } as const;
const SWAY_MS = 900;

/** Objects that fall, rise or fly round the tower. */
export class Weather extends Component {
  private _specks: readonly Speck[] = [];
  private _flight: Flight | null = null;

  show(kind?: TowerWeather): void {
    const flight = kind ? FLIGHTS[kind] : null;
    if (flight !== this._flight) {
      this._flight = flight;
      this.node.destroyChildren();
      this._specks = Array.from({ length: flight?.count ?? 0 }, () => this._addSpeck());
    }
  }

  override update(seconds: number): void {
    if (!this._flight) {
      return;
    }
    const { x, y, sway = 0 } = this._flight;
    for (const speck of this._specks) {
      speck.x = within(speck.x + x * speck.pace * seconds, HALF.x);
      speck.y = within(speck.y + y * speck.pace * seconds, HALF.y);
      const swing = sway && sway * Math.sin(clock.now / SWAY_MS / speck.pace + speck.pace * 9);
      speck.node.setPosition(speck.x + swing, speck.y);
      speck.node.angle = 2 * swing;
    }
  }

  private _addSpeck(): Speck {
    const { picture = '', size = 0 } = this._flight ?? {};
    const pace = 0.6 + 0.8 * Math.random();
    const node = instantiate(
      <node size={[size, size]} scale={pace}>
        <Picture sizing="custom" path={`ui/scenes/tower/air/${picture}`} />
      </node>,
    );
    this.node.addChild(node);
    const place = (half: number) => half * (2 * Math.random() - 1);
    return { node, pace, x: place(HALF.x), y: place(HALF.y) };
  }
}

const within = (place: number, half: number): number =>
  Math.abs(place) > half ? -Math.sign(place) * half : place;
