import type { Drawing } from '../Drawing';
import { fighterActions, fighterFrames } from './fighter';

/** As small as ten troops on one field are. */
const SIZE = 0.64;
/** By file: what the soldiers of a side are, and how the names of their frames begin among those of both sides. */
const SOLDIERS: Readonly<Record<string, readonly [outfit: string, look: string]>> = {
  tz_atk_1: ['spear_teal_qingluan', 'left_'],
  tz_atk_2: ['spear_teal_qingluan', 'left_'],
  tz_def_3: ['spear_red', ''],
  tz_def_4: ['spear_red', ''],
};
/** Those who wait for their turn stand still; troops in the field are always on the march. */
const WAITING = /tz_(atk_1|def_3)/;
const ACTIONS = ['idle', 'walk', 'attack'] as const;

/** The soldiers of both sides of a siege. */
export function siegeFrames(file: string): Record<string, Drawing> {
  const [outfit, look] = SOLDIERS[file]!;
  const frames = Object.entries(fighterFrames(outfit, SIZE));
  return Object.fromEntries(
    frames.filter(([name]) => ACTIONS.some((action) => name.startsWith(`${look}${action}_`))),
  );
}

export function siegeActions(file: string): Record<string, number | string[]> {
  const { sample, ...actions } = fighterActions();
  const look = SOLDIERS[file]![1].replace('_', '/');
  const [idle, walk, attack] = ACTIONS.map((action) => actions[look + action]!);
  return { sample: sample!, idle: WAITING.test(file) ? idle! : walk!, attack: attack! };
}
