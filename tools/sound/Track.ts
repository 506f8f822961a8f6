import { loudness } from './loudness';

/** Samples per second. */
export const RATE = 22050;
/** Highest sample, and the level above which samples are compressed below it, as in a real drum. */
const PEAK = 0.85;
const BEND = 0.45;
/** Seconds over which the ear adds up loudness. */
const MOMENT = 0.2;

/** Sounds with their times in seconds and their volumes. */
export type Score = readonly (readonly [seconds: number, sound: Float32Array, volume: number])[];

/** Mixed samples. In a loop, sounds at the end continue at the beginning. */
export class Track {
  readonly samples: Float32Array;

  constructor(
    seconds: number,
    private readonly _isLoop = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * RATE));
  }

  /** Creates a track that is long enough for all its sounds. */
  static of(score: Score): Track {
    const ends = score.map(([seconds, sound]) => seconds + sound.length / RATE);
    const track = new Track(Math.max(...ends));
    for (const [seconds, sound, volume] of score) {
      track.add(sound, seconds, volume);
    }
    return track;
  }

  /** Mixes in a sound at a time. */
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

  /** Adds some echoes, as in a hall. */
  echo(seconds: number, strength: number): this {
    const dull = this._soften(0.35);
    for (let times = 1, volume = strength; times <= 4; times++, volume *= strength) {
      this.add(dull, seconds * times * 1.07 ** times, volume);
    }
    return this;
  }

  /**
   * Sets the loudness in decibels: that of the loudest moment or, for a loop, the average. Removes
   * inaudible slow waves; a sound that does not loop ends in silence.
   */
  finish(decibels: number): Float32Array {
    const sway = this._soften((2 * Math.PI * 25) / RATE);
    const level = this.samples.map((sample, i) => sample - sway[i]);
    let finished = level;
    // Compression reduces the loudness, so the volume is adjusted several times.
    for (let factor = 1, round = 0; round < 4; round++) {
      finished = level.map((sample) => press(sample * factor));
      factor *=
        10 ** ((decibels - loudness(finished, RATE, this._isLoop ? Infinity : MOMENT)) / 20);
    }
    return this._isLoop ? finished : fadeAtEnds(finished);
  }

  /** Removes high tones; a loop is filtered across its ends. */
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

/** Removes high tones; a smaller share removes more. */
export function soften(sound: Float32Array, share: number, last = 0): Float32Array {
  return sound.map((sample) => {
    last += (sample - last) * share;
    return last;
  });
}
