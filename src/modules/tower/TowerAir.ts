import { Component, Node, ref } from '@/engine';
import type { TowerFloor } from '@/static_data/TowerFloor';
import { Weather } from './Weather';

/** Light and colour of the mist, from the foot of the tower upwards. */
const HEIGHTS = [
  { light: 0xffffff, mist: 0xf3ead0 },
  { light: 0xffffff, mist: 0xf4f5e4 },
  { light: 0xffdcb8, mist: 0xf8dcae },
  { light: 0xa3b5c1, mist: 0xa6b2ac },
  { light: 0xe6f0f7, mist: 0xf4f5f0 },
  { light: 0xffecc8, mist: 0xfff3d2 },
  { light: 0x8c9dd0, mist: 0x86a3be },
  { light: 0xe6caec, mist: 0xffe0c4 },
] as const;

/** Distance by which mist drifts to both sides, and the period in seconds. */
const DRIFT = 46;
const DRIFT_MS = 17_000;

/** The air round the tower: it lights the building, and mist and weather pass over it. */
export class TowerAir extends Component {
  building = ref(Node, 'building');
  mists = ref(Node, 'mists');
  weather = ref(Weather, 'weather');

  private _places: readonly number[] = [];
  private _time = 0;

  override onLoad(): void {
    this._places = this.mists.children.map(({ x }) => x);
  }

  override update(seconds: number): void {
    this._time += (seconds * 1000) / DRIFT_MS;
    for (const [index, mist] of this.mists.children.entries()) {
      const phase = 2 * Math.PI * this._time + index * 2.2;
      mist.x = (this._places[index] ?? 0) + DRIFT * Math.sin(phase);
    }
  }

  /** The number in the picture's name tells how high the floor lies. */
  show({ background, weather }: Pick<TowerFloor, 'background' | 'weather'>): void {
    const { light, mist } = HEIGHTS[Number(background.slice(-1)) - 1] ?? HEIGHTS[0];
    this.building.color = light;
    for (const node of this.mists.children) {
      node.color = mist;
    }
    this.weather.show(weather);
  }
}
