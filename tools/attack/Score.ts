import type { Walker } from './Walker';

/** Counts how often players have found back into the game, and how long they took. */
export class Score {
  private readonly _times: number[] = [];
  private readonly _failures: string[] = [];
  private readonly _errors = new Set<string>();

  /** Lets a player find back after an attack. Of one who is stuck it keeps a picture. */
  async count(walker: Walker, attack: string): Promise<void> {
    const time = await walker.findBack();
    if (time === undefined) {
      const picture = `shots/stuck_${this._failures.length}.png`;
      await walker.player.keepPicture(picture);
      console.log(`stuck after "${attack}": ${picture}`);
      this._failures.push(attack);
    } else {
      this._times.push(time);
    }
    for (const error of walker.player.errors.splice(0)) {
      this._errors.add(error);
    }
  }

  print(): void {
    const times = this._times.sort((one, other) => one - other);
    const seconds = (time = 0) => `${(time / 1000).toFixed(1)} s`;
    console.log(`back in the game: ${times.length} of ${times.length + this._failures.length}`);
    console.log(`median ${seconds(times[times.length >> 1])}, slowest ${seconds(times.at(-1))}`);
    for (const error of this._errors) {
      console.log('uncaught:', error);
    }
  }
}
