import type { Drawing } from '../Drawing';
import { fighterActions, fighterFrames } from './fighter';

/** Scale of fighters when ten troops stand on one field. */
const SIZE = 0.64;
/** Soldiers of a side by file, with the prefix of their frame names. */
const SOLDIERS: Readonly<Record<string, readonly [outfit: string, look: string]>> = {
  tz_atk_1: ['spear_teal_qingluan', 'left_'],
  tz_atk_2: ['spear_teal_qingluan', 'left_'],
  tz_def_3: ['spear_red', ''],
  tz_def_4: ['spear_red', ''],
};
/** Frame names of waiting soldiers, who stand still; troops in the field always march. */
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
