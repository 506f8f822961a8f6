import { Component } from '@/engine';
import { QUALITY_LIGHT } from '@/theme';

const DEGREES_PER_SECOND = 7;

/** Rays that turn behind a weapon, in the light of its rank. */
export class WeaponHalo extends Component {
  set rank(rank: number) {
    this.node.active = rank > 0;
    this.node.color = QUALITY_LIGHT[Math.min(rank + 1, QUALITY_LIGHT.length - 1)];
  }

  override update(seconds: number): void {
    this.node.angle -= DEGREES_PER_SECOND * seconds;
  }
}
