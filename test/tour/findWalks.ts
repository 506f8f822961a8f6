import { readdirSync } from 'node:fs';
import type { Missed, Stop } from './Stop';

/** The screens of one feature. */
export interface Walk {
  /** Path of its rows, such as "arena/arena". */
  readonly place: string;
  readonly stops: readonly Stop[];
  readonly missed: readonly Missed[];
}

const FOLDER = 'src/modules';
const ENDING = '.tour.ts';

/** Reads the rows that lie beside the features. */
export function findWalks(): Promise<Walk[]> {
  const files = readdirSync(FOLDER, { recursive: true, encoding: 'utf8' });
  const ours = files.filter((file) => file.endsWith(ENDING)).sort();
  return Promise.all(ours.map(readWalk));
}

async function readWalk(file: string): Promise<Walk> {
  const path = `${process.cwd()}/${FOLDER}/${file}`;
  const { default: rows } = (await import(/* @vite-ignore */ path)) as {
    default: readonly (Stop | Missed)[];
  };
  const isMissed = (row: Stop | Missed): row is Missed => 'miss' in row;
  return {
    place: file.slice(0, -ENDING.length),
    stops: rows.filter((row): row is Stop => !isMissed(row)),
    missed: rows.filter(isMissed),
  };
}
