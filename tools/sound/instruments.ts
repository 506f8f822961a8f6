import { RATE, soften } from './Track';

type Wave = (time: number) => number;

function make(seconds: number, wave: Wave): Float32Array {
  return new Float32Array(Math.round(seconds * RATE)).map((_, i) => wave(i / RATE));
}

/** Tone made of partials, each as [factor of the pitch, volume, fading per second]. */
function ring(hertz: number, partials: readonly (readonly [number, number, number])[]): Wave {
  const heard = partials.filter(([times]) => hertz * times < RATE * 0.45);
  return (time) => {
    let sum = 0;
    for (const [times, loudness, fading] of heard) {
      sum += Math.sin(2 * Math.PI * hertz * times * time) * loudness * Math.exp(-fading * time);
    }
    return sum;
  };
}

/** Noise that is the same each time, so that the built files do not change. */
function noise(seconds: number): Float32Array {
  let seed = 12345;
  return make(seconds, () => {
    seed = (Math.imul(seed, 1103515245) + 12345) & 0x7fffffff;
    return seed / 0x40000000 - 1;
  });
}

/** String of the zither, plucked near its end with a nail, with a slight vibrato. */
export function pluck(hertz: number, seconds = 2.4): Float32Array {
  const partials = Array.from({ length: 18 }, (_, i) => {
    const n = i + 1;
    const loudness = Math.sin(Math.PI * n * 0.17) / n ** 1.1;
    return [n * (1 + 0.0002 * n * n), loudness, 1.2 + 0.8 * n + hertz / 700] as const;
  });
  const string = ring(hertz, partials);
  const nail = tap(0.012, 0.7);
  return make(seconds, (time) => {
    const press = 0.00015 * Math.min(1, time * 3) * Math.sin(2 * Math.PI * 5.2 * time);
    const tone = string(time + press) * Math.min(1, time * 500) * fadeOut(time, seconds);
    return tone + nail(time) * 0.12;
  });
}

/** Bamboo flute. */
export function flute(hertz: number, seconds: number): Float32Array {
  return make(seconds, (time) => {
    const swing = (0.0035 * Math.min(1, time * 1.5) * Math.sin(2 * Math.PI * 4.8 * time)) / 4.8;
    const phase = 2 * Math.PI * hertz * (time + swing);
    const breath = Math.min(1, time * 9) * fadeOut(time, seconds, 0.25);
    return (Math.sin(phase) + 0.28 * Math.sin(2 * phase) + 0.1 * Math.sin(3 * phase)) * breath;
  });
}

/**
 * Two war horns with slightly different pitches: overtones grow after the start, then a vibrato
 * begins.
 */
export function horn(hertz: number, seconds: number): Float32Array {
  return make(seconds, (time) => {
    const sway = (0.0017 * Math.min(1, time * 1.6) ** 2 * Math.sin(2 * Math.PI * 4.6 * time)) / 4.6;
    const rise = 0.0016 * Math.exp(-18 * time);
    const swell = Math.min(1, time * 7);
    let sum = 0;
    for (const pitch of [hertz, hertz * 1.004]) {
      const phase = 2 * Math.PI * pitch * (time + sway + rise);
      for (let n = 1; n <= 12 && pitch * n < RATE * 0.45; n++) {
        sum += (Math.sin(n * phase) * swell ** (n / 2)) / n ** (n > 6 ? 1.3 : 0.9);
      }
    }
    return sum * Math.min(1, time * 30) * fadeOut(time, seconds, 0.12);
  });
}

/**
 * Overtone of a drum skin above its deepest tone: factor of the pitch, volume, and fading per
 * second.
 */
const SKIN = [
  [1, 1, 7],
  [1.59, 0.45, 14],
  [2.3, 0.35, 20],
  [3.6, 0.25, 32],
] as const;

/**
 * Skin drum, whose tone falls after the beat. The sounds of the stick and the overtones make it
 * audible on a phone.
 */
export function drum(hertz = 80, seconds = 0.6): Float32Array {
  const stick = tap(0.03, 0.4);
  return make(seconds, (time) => {
    const phase = 2 * Math.PI * (hertz * time + hertz * 0.035 * (1 - Math.exp(-28 * time)));
    const tone = SKIN.reduce(
      (sum, [above, strength, fading]) =>
        sum + Math.sin(phase * above) * strength * Math.exp(-fading * time),
      0,
    );
    return (tone + stick(time) * 0.9) * Math.min(1, time * 1000) * fadeOut(time, seconds);
  });
}

export function wood(hertz = 620): Float32Array {
  return make(
    0.16,
    ring(hertz, [
      [1, 1, 34],
      [2.7, 0.5, 60],
      [4.9, 0.2, 90],
    ]),
  );
}

/** Clash of steel. */
export function clink(hertz = 1900, seconds = 0.5): Float32Array {
  const metal = ring(hertz, [
    [1, 1, 9],
    [1.52, 0.7, 12],
    [2.31, 0.5, 17],
    [3.1, 0.3, 24],
  ]);
  return make(seconds, (time) => metal(time) * fadeOut(time, seconds));
}

/**
 * Large bronze gong: its tones come in slightly different pairs, the high ones after the stroke.
 */
export function gong(hertz = 130, seconds = 2): Float32Array {
  const metal = ring(hertz, [
    [1, 0.6, 1.6],
    [1.006, 0.5, 1.7],
    [1.49, 0.4, 2.2],
    [1.502, 0.3, 2.3],
    [2.04, 0.5, 2.8],
  ]);
  const shimmer = ring(hertz, [
    [2.9, 0.4, 3],
    [2.93, 0.3, 3],
    [4.1, 0.25, 3.6],
    [5.43, 0.18, 4.2],
    [6.8, 0.12, 5],
  ]);
  return make(
    seconds,
    (time) =>
      (metal(time) * Math.min(1, time * 120) + shimmer(time) * Math.min(1, time * 14)) *
      fadeOut(time, seconds),
  );
}

/** Sound of a blade, a sickle or a cloth in the air. */
export function swish(seconds = 0.25, softness = 0.5): Float32Array {
  return soften(noise(seconds), softness).map(
    (sample, i, all) => sample * Math.sin((Math.PI * i) / all.length) ** 2,
  );
}

export function boom(): Float32Array {
  const air = soften(soften(noise(1.1), 0.12), 0.2);
  const low = drum(52, 1.1);
  return air.map((sample, i) => sample * 5 * Math.exp((-5 * i) / RATE) + low[i]);
}

/** Hit between hard objects: a short noise. */
function tap(seconds: number, softness: number): Wave {
  const sound = soften(noise(seconds), softness);
  return (time) => (sound[Math.round(time * RATE)] ?? 0) * Math.exp((-5 * time) / seconds);
}

function fadeOut(time: number, seconds: number, over = 0.08): number {
  return Math.min(1, (seconds - time) / over);
}
