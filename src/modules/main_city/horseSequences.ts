import type { AniPlayData } from './AniPlayTotalData';

/** Actions of each horse at the mansion: its clips, each followed by the number of repetitions. */
const SEQUENCES = [
  'xtmj1_cc 2, xtmj1_tt 1, xtmj1_dj 2, xtmj1_sw 1, xtmj1_dj 3, xtmj1_dt 1',
  'xtmj1_dj 2, xtmj1_sw 1, xtmj1_dj 2, xtmj1_dt 1, xtmj1_cc 1, xtmj1_tt 1',
  'xtmj2_cc 1, xtmj2_tt 1, xtmj2_dj 4, xtmj2_sw 1, xtmj2_dj 2, xtmj2_sw 1, xtmj2_dt 1',
  'xtmj2_dj 4, xtmj2_sw 1, xtmj2_dj 2, xtmj2_sw 1',
  'xtmj2_dj 1, xtmj2_sw 1, xtmj2_dj 2, xtmj2_dt 1, xtmj2_cc 3, xtmj2_tt 1',
  'xtmj3_dj 4, xtmj3_sw 1, xtmj3_dj 2, xtmj3_dt 1, xtmj3_cc 3, xtmj3_tt 1',
];

export const HORSE_SEQUENCES: readonly (readonly AniPlayData[])[] = SEQUENCES.map((sequence) =>
  sequence.split(', ').map((play) => {
    const [aniFile, times] = play.split(' ');
    return { aniFile, times: Number(times) };
  }),
);
