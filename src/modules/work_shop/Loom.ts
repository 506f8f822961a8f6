import { Component, ease, Node, ref, stopTweens, tween } from '@/engine';

/** Distance and seconds of the shuttle's flight. */
const SHUTTLE_DISTANCE = 150;
const SECONDS = 0.16;
/** Seconds between two throws while nobody asks for more. */
const PAUSE = 2.6;
const THROWS = 5;

/** The loom. Its weaver throws the shuttle now and then, and several times for a production. */
export class Loom extends Component {
  private _shuttle = ref(Node, 'shuttle');

  private _side = 1;

  override onEnable(): void {
    this.schedule(() => this._throw(1), PAUSE);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  work(): void {
    this._throw(THROWS);
  }

  private _throw(times: number): void {
    stopTweens(this._shuttle);
    const flight = tween(this._shuttle);
    for (let time = 0; time < times; time++) {
      this._side = -this._side;
      flight.to(SECONDS, { x: this._side * SHUTTLE_DISTANCE }, ease.sineInOut);
    }
    flight.start();
  }
}
