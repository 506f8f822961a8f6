/** Samples per second. */
export const RATE = 22050;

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

  /** Brings the loudest sample to the level, and lets a sound that does not loop end in silence. */
  finish(level: number): Float32Array {
    const { samples } = this;
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-9);
    const fade = this._isLoop ? 0 : Math.round(0.03 * RATE);
    return samples.map((sample, i) => {
      const left = samples.length - i;
      return (sample / peak) * level * (left < fade ? left / fade : 1);
    });
  }
}

/** Takes away the high tones; the smaller the share, the more. */
export function soften(sound: Float32Array, share: number): Float32Array {
  let last = 0;
  return sound.map((sample) => {
    last += (sample - last) * share;
    return last;
  });
}
