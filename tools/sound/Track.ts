import { loudness } from './loudness';

/** Samples per second. */
export const RATE = 22050;
/** The highest sample, and from where on higher ones are pressed below it, as a full drum does by itself. */
const PEAK = 0.85;
const BEND = 0.45;
/** Seconds for which the ear takes loudness together. */
export const MOMENT = 0.2;

/** Sounds with their moments in seconds and their loudness. */
export type Score = readonly (readonly [seconds: number, sound: Float32Array, volume: number])[];

/** What is mixed sample by sample. A loop's sounds run on over its end into its beginning. */
export class Track {
  readonly samples: Float32Array;

  constructor(
    seconds: number,
    private readonly _isLoop = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  /** As long as it takes for every sound to end. */
  static of(score: Score): Track {
    const ends = score.map(([seconds, sound]) => seconds + sound.length / RATE);
    const track = new Track(Math.max(...ends));
    for (const [seconds, sound, volume] of score) {
      track.add(sound, seconds, volume);
    }
    return track;
  }

  /** Mixes a sound in at a moment. */
  add(sound: Float32Array, seconds: number, volume = 1): this {
    const { samples } = this;
    const start = Math.round(seconds * RATE);
    for (let i = 0; i < sound.length; i++) {
      const place = start + i;
      if (place < samples.length) {
        samples[place] += sound[i] * volume;
      } else if (this._isLoop) {
        samples[place % samples.length] += sound[i] * volume;
      }
    }
    return this;
  }

  /** Lets each sound come back a few times, as in a hall. */
  echo(seconds: number, strength: number): this {
    const dull = this._soften(0.35);
    for (let times = 1, volume = strength; times <= 4; times++, volume *= strength) {
      this.add(dull, seconds * times * 1.07 ** times, volume);
    }
    return this;
  }

  /**
   * Gives it its loudness in decibels: that of its fullest moment or, for a loop, on the whole. Without the slow sway
   * that nobody hears; a sound that does not loop ends in silence.
   */
  finish(decibels: number): Float32Array {
    const sway = this._soften((2 * Math.PI * 25) / RATE);
    const level = this.samples.map((sample, i) => sample - sway[i]);
    let finished = level;
    // What is pressed loses some of its loudness, so once is not enough.
    for (let factor = 1, round = 0; round < 4; round++) {
      finished = level.map((sample) => press(sample * factor));
      factor *=
        10 ** ((decibels - loudness(finished, RATE, this._isLoop ? Infinity : MOMENT)) / 20);
    }
    return this._isLoop ? finished : fadeAtEnds(finished);
  }

  /** A loop begins as it has ended. */
  private _soften(share: number): Float32Array {
    const end = this._isLoop ? soften(this.samples, share).at(-1) : 0;
    return soften(this.samples, share, end);
  }
}

function press(sample: number): number {
  const over = Math.abs(sample) - BEND;
  const room = PEAK - BEND;
  return over <= 0 ? sample : Math.sign(sample) * (BEND + room * Math.tanh(over / room));
}

function fadeAtEnds(sound: Float32Array): Float32Array {
  const [rise, fall] = [0.0005 * RATE, 0.03 * RATE];
  return sound.map((sample, i) => sample * Math.min(1, i / rise, (sound.length - 1 - i) / fall));
}

/** Takes away the high tones; the smaller the share, the more. */
export function soften(sound: Float32Array, share: number, last = 0): Float32Array {
  return sound.map((sample) => {
    last += (sample - last) * share;
    return last;
  });
}
