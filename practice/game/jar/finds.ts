/*
 * Keeps one list of recent finds for each array of lords and fills it on demand, without a timer.
 * Callers must pass the same array to share a list, and they get the list itself, so what they
 * push stays in it.
 */
import { JARS } from '@/rules/jars';
import { HitTankJson } from '@/static_data/HitTankJson';
import { roll } from '../dice';
import type { Player } from '../Player';
import { table } from '../table';

export interface Find {
  readonly name: string;
  readonly costType: number;
  readonly value: number;
}

const SHOWN = 10;
/** Milliseconds between two jars that simulated lords break. */
const PAUSE = 20_000;

const tiers = Object.values(table(HitTankJson).json);
const fairs = new WeakMap<readonly Player[], { finds: Find[]; at: number }>();

/** Latest finds in jars by simulated lords, the newest last. */
export function findsOf(lords: readonly Player[]): Find[] {
  const fair = fairs.get(lords) ?? { finds: [], at: 0 };
  fairs.set(lords, fair);
  // After 50 seconds two finds are added; a first call, with `at` 0, adds ten.
  const count = Math.min(SHOWN, Math.floor((Date.now() - fair.at) / PAUSE));
  for (let found = 0; found < count; found++) {
    const lord = lords[roll(lords.length)];
    const open = tiers.filter(({ beginLv }) => beginLv <= lord.level);
    const { Reward } = open[open.length - 1] ?? tiers[0];
    fair.finds.push({ name: lord.name, ...Reward[roll(JARS)] });
    fair.at = Date.now();
  }
  // A negative count removes nothing.
  fair.finds.splice(0, fair.finds.length - SHOWN);
  return fair.finds;
}
