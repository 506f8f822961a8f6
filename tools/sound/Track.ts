/** Samples per second. */
export const RATE = 22050;
/** The highest sample: three sounds at a time still leave room. */
const PEAK = 0.6;
/** Seconds for which the ear takes loudness together. */
const MOMENT = 0.2;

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
    const dry = this.samples.slice();
    for (let times = 1, volume = strength; times <= 4; times++, volume *= strength) {
      this.add(soften(dry, 0.35), seconds * times * 1.07 ** times, volume);
    }
    return this;
  }

  /**
   * Makes its fullest moment as loud as that of all others, unless single samples would get too high, and lets a sound
   * that does not loop end in silence.
   */
  finish(loudness: number): Float32Array {
    const { samples } = this;
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-9);
    const factor = Math.min(loudness / fullness(samples), PEAK / peak);
    const fade = this._isLoop ? 0 : Math.round(0.03 * RATE);
    return samples.map((sample, i) => {
      const left = samples.length - i;
      return sample * factor * (left < fade ? left / fade : 1);
    });
  }
}

/** The power of a sound where it is greatest for a moment, as a mean sample. Small speakers have no deep tones. */
function fullness(samples: Float32Array): number {
  const deep = soften(samples, 0.06);
  const heard = samples.map((sample, i) => sample - deep[i]);
  const moment = Math.round(MOMENT * RATE);
  let [sum, most] = [0, 1e-9];
  for (const [i, sample] of heard.entries()) {
    sum += sample ** 2 - (heard[i - moment] ?? 0) ** 2;
    most = Math.max(most, sum);
  }
  return Math.sqrt(most / moment);
}

/** Takes away the high tones; the smaller the share, the more. */
export function soften(sound: Float32Array, share: number): Float32Array {
  let last = 0;
  return sound.map((sample) => {
    last += (sample - last) * share;
    return last;
  });
}
