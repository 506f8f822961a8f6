import { limits } from '@/config/settings';
import type { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { HobbyJson } from '@/static_data/HobbyJson';
import { draw } from '../dice';
import { table } from '../table';

const projects = Object.keys(table(HobbyJson).json).map(Number);

/** The projects go through all that children do by turns. */
const DOINGS = 12;
export const doingOf = (project: number): number => ((project - 1) % DOINGS) + 1;

/** Projects in each of which a child does something else. */
function offer(): number[] {
  const doings = Array.from({ length: DOINGS }, (_, index) => index + 1);
  return draw(doings, limits.MAX_TRAIN_PROJECT).flatMap((doing) =>
    draw(
      projects.filter((project) => doingOf(project) === doing),
      1,
    ),
  );
}

/** A child's time at school. */
export class School {
  /** Where the child was in life when it came back for its attributes or skills alone. */
  constructor(readonly returnsTo?: CHILD_SECTION) {}

  /** Trainings since its attributes, or its skills, were begun. */
  trainings = 0;
  /** What it is offered to train in, rows of the hobbies. */
  projects = offer();
  isBlessed = false;
  /** How often it has had each lesson for its skills, rows of the training series. */
  readonly lessons = new Map<number, number>();

  exchange(): void {
    this.projects = offer();
  }

  /** Something new takes the place of a project. */
  replace(place: number): void {
    const present = this.projects.map(doingOf);
    const others = projects.filter((project) => !present.includes(doingOf(project)));
    [this.projects[place]] = draw(others, 1);
  }

  /** The lesson that it has had most often, and how often that is. */
  get favourite(): [lesson: number, times: number] | undefined {
    return [...this.lessons].sort(([, one], [, other]) => other - one)[0];
  }
}
