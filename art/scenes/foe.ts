import { paintDemon } from '../beasts/demons';
import { paintDragonHead } from '../beasts/dragon';
import { type Pen, picture } from '../brush';
import type { Drawing } from '../Drawing';
import { paintGuardNear } from '../people/tombGuards';
import figure from './figure';

/** Height of the visible part of the figure, behind his men. */
const HEIGHT = 350;

/** Bosses, who are no people of the tables, by the names of their heads. */
const BOSSES: Readonly<Record<string, (pen: Pen) => void>> = {
  boss_chiyou: (pen) => paintDemon(pen, 'chiyou'),
  boss_xingtian: (pen) => paintDemon(pen, 'xingtian'),
  boss_jiuying: (pen) => paintDemon(pen, 'jiuying'),
  boss_1: figure('守关魔将').paint,
  boss_3(pen) {
    pen.transform(-1, 0, 0, 1, 330, 0);
    paintDragonHead(pen, 222, 196, 0.96);
  },
};

/** Enemy who never belongs to the player, down to below the belt: "ui/scenes/foe/chengyuanzhi". */
export default (name: string): Drawing => {
  const { width, paint } = figure(name);
  const [, guard] = /^guard_(\d)$/.exec(name) ?? [];
  const paintGuard = guard && ((pen: Pen) => paintGuardNear(pen, guard, 152, 142, 1));
  return { ...picture(width, HEIGHT, BOSSES[name] ?? (paintGuard || paint)), isFleeting: true };
};
