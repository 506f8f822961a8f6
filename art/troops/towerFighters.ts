import type { Drawing } from '../Drawing';
import { findScene } from '../scenes';
import { fighterLoop } from './fighter';
import type { Action } from './moves';

/** Guards of the knight tower, each a single picture that the game animates. */
const GUARDS: Readonly<Record<string, string>> = {
  ld_mojiang_2: 'ui/scenes/figure/守关魔将/standing/left',
  ld_yaolong_2: 'ui/scenes/knight_tower/neck',
};

/** Duration of each frame of a rider's actions; waiting riders breathe slowly. */
const HOLDS = { idle: 4, walk: 1, attack: 1, dead: 1 } satisfies Partial<Record<Action, number>>;
/** Guards are as large as scenes. */
const GUARD_DENSITY = 1.25;
const RIDER_SIZE = 1.62;
const FRAMES_PER_SECOND = 14;

/** The frames are painted for armies, whose pictures look to the left. */
const turned = (drawing: Drawing): Drawing => ({
  ...drawing,
  paint(pen) {
    pen.translate(drawing.width, 0);
    pen.scale(-1, 1);
    drawing.paint(pen);
  },
});

const riderLoop = (action: string): [string, Drawing][] =>
  Object.values(fighterLoop('lance_teal', action as Action, RIDER_SIZE, 'left')).map(
    (frame, index) => [`${action}_${index}`, turned(frame)],
  );

/** The frames of a guard, or of the riders who set out against him. */
export function towerFrames(name: string): Record<string, Drawing> {
  const guard = GUARDS[name] && findScene(GUARDS[name]);
  return guard
    ? { idle_0: { ...guard, density: GUARD_DENSITY } }
    : Object.fromEntries(Object.keys(HOLDS).flatMap(riderLoop));
}

export function towerActions(name: string): Record<string, number | string[]> {
  if (name in GUARDS) return { sample: 1, idle: ['idle_0'] };
  const loops = Object.entries(HOLDS).map(([action, hold]) => {
    const frames = riderLoop(action).map(([frame]) => frame);
    return [action, frames.flatMap((frame) => Array<string>(hold).fill(frame))] as const;
  });
  return { sample: FRAMES_PER_SECOND, ...Object.fromEntries(loops) };
}
