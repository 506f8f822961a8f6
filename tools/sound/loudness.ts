interface Filter {
  readonly b: readonly [number, number, number];
  readonly a: readonly [number, number];
}

/**
 * Loudness of a sound for the human ear, in decibels below full scale (ITU-R BS.1770): at its
 * loudest moment of some seconds, or on average.
 */
export function loudness(samples: Float32Array, rate: number, moment = Infinity): number {
  const heard = pass(pass(samples, headShelf(rate)), deepCut(rate));
  const length = Math.min(heard.length, Math.round(moment * rate));
  let [sum, most] = [0, 0];
  for (const [i, sample] of heard.entries()) {
    sum += sample ** 2 - (heard[i - length] ?? 0) ** 2;
    most = Math.max(most, sum);
  }
  return 10 * Math.log10(most / length + 1e-12) - 0.691;
}

function pass(samples: Float32Array, { b, a }: Filter): Float32Array {
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  return samples.map((x) => {
    const y = b[0] * x + b[1] * x1 + b[2] * x2 - a[0] * y1 - a[1] * y2;
    [x1, x2, y1, y2] = [x, x1, y, y1];
    return y;
  });
}

/** Filter that raises high tones, as the head reflects them to the ear. */
function headShelf(rate: number): Filter {
  const q = 0.7071752;
  const k = Math.tan((Math.PI * 1681.974) / rate);
  const high = 10 ** (3.999844 / 20);
  const middle = high ** 0.4996668;
  const a0 = 1 + k / q + k * k;
  return {
    b: [
      (high + (middle * k) / q + k * k) / a0,
      (2 * (k * k - high)) / a0,
      (high - (middle * k) / q + k * k) / a0,
    ],
    a: [(2 * (k * k - 1)) / a0, (1 - k / q + k * k) / a0],
  };
}

/** Filter that removes the deepest tones, which the ear hardly hears. */
function deepCut(rate: number): Filter {
  const q = 0.500327;
  const k = Math.tan((Math.PI * 38.13547) / rate);
  const a0 = 1 + k / q + k * k;
  return { b: [1, -2, 1], a: [(2 * (k * k - 1)) / a0, (1 - k / q + k * k) / a0] };
}
