// Plays all sounds of the game into assets/sound. Run: npx tsx tools/sound/main.ts
import { mkdirSync, writeFileSync } from 'node:fs';
import { effects } from './effects';
import { encodeFlac } from './encodeFlac';
import { playMusic } from './music';
import { RATE, Track } from './Track';

const FOLDER = 'assets/sound';

function write(name: string, samples: Float32Array): void {
  const file = encodeFlac(samples, RATE);
  writeFileSync(`${FOLDER}/${name}.flac`, file);
  const seconds = (samples.length / RATE).toFixed(1);
  console.log(`${name}: ${seconds} s, ${Math.round(file.length / 1024)} KB`);
}

mkdirSync(FOLDER, { recursive: true });
for (const [name, score] of Object.entries(effects)) {
  write(name, Track.of(score).finish(0.1));
}
for (const [name, track] of Object.entries(playMusic())) {
  write(name, track.finish(0.06));
}
