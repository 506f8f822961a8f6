import { onScreen } from '@/core/common/onScreen';
import { Component, clock } from '@/engine';
import { WAY_HOME } from './valley';

const JOURNEY_MS = 20_000;

/** Drives home with the harvest again and again, for as long as it is seen. */
export class HarvestCart extends Component {
  override update(): void {
    const place = ((clock.now % JOURNEY_MS) / JOURNEY_MS) * (WAY_HOME.length - 1);
    const [from, to] = WAY_HOME.slice(Math.floor(place));
    const share = place % 1;
    const [x, y] = [0, 1].map((axis) => from[axis] + (to[axis] - from[axis]) * share);
    this.node.position = onScreen(x, y);
  }
}
