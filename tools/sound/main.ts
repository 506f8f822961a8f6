// Writes all sounds of the game into assets/sound. Run: npx tsx tools/sound/main.ts
import { mkdirSync, writeFileSync } from 'node:fs';
import { effects } from './effects';
import { encodeFlac } from './encodeFlac';
import { playMusic } from './music';
import { RATE, Track } from './Track';

const FOLDER = 'assets/sound';
/**
 * Loudness of each rank in decibels. Music is much quieter than the sounds of the player's actions.
 */
const RANKS = [
  ['small', -16],
  ['middle', -14],
  ['great', -12],
] as const;
const MUSIC = -30.5;

function write(name: string, samples: Float32Array): void {
  const file = encodeFlac(samples, RATE);
  writeFileSync(`${FOLDER}/${name}.flac`, file);
  const seconds = (samples.length / RATE).toFixed(1);
  console.log(`${name}: ${seconds} s, ${Math.round(file.length / 1024)} KB`);
}

mkdirSync(FOLDER, { recursive: true });
for (const [rank, decibels] of RANKS) {
  for (const [name, score] of Object.entries(effects[rank])) {
    write(name, Track.of(score).finish(decibels));
  }
}
for (const [name, track] of Object.entries(playMusic())) {
  write(name, track.finish(MUSIC));
}
