import { limits } from '@/config/settings';
import type { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { HobbyJson } from '@/static_data/HobbyJson';
import { draw } from '../dice';
import { table } from '../table';

const projects = Object.keys(table(HobbyJson).json).map(Number);

/** Number of activities, through which the project rows cycle. */
const DOINGS = 12;
export const doingOf = (project: number): number => ((project - 1) % DOINGS) + 1;

/** Random projects, each with a different activity. */
function offer(): number[] {
  const doings = Array.from({ length: DOINGS }, (_, index) => index + 1);
  return draw(doings, limits.MAX_TRAIN_PROJECT).flatMap((doing) =>
    draw(
      projects.filter((project) => doingOf(project) === doing),
      1,
    ),
  );
}

/** A child's state at school. */
export class School {
  /** @param returnsTo Stage to return to, if only attributes or skills are learnt anew. */
  constructor(readonly returnsTo?: CHILD_SECTION) {}

  /** Number of trainings in the present subject. */
  trainings = 0;
  /** Offered projects, as rows of the hobbies. */
  projects = offer();
  isBlessed = false;
  /** Number of times that each lesson was taken, by row of the training series. */
  readonly lessons = new Map<number, number>();

  exchange(): void {
    this.projects = offer();
  }

  /** Replaces a project of the offer. */
  replace(place: number): void {
    const present = this.projects.map(doingOf);
    const others = projects.filter((project) => !present.includes(doingOf(project)));
    [this.projects[place]] = draw(others, 1);
  }

  /** Lesson that was taken most often, with its count. */
  get favourite(): [lesson: number, times: number] | undefined {
    return [...this.lessons].sort(([, one], [, other]) => other - one)[0];
  }
}
