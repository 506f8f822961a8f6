import { limits } from '@/config/settings';
import type { CHILD_SECTION } from '@/core/enum/ChildEnum';
import { HobbyJson } from '@/static_data/HobbyJson';
import { draw } from '../dice';
import { table } from '../table';

const projects = Object.keys(table(HobbyJson).json).map(Number);

/** A child's time at school. */
export class School {
  /** Where the child was in life when it came back for its attributes or skills alone. */
  constructor(readonly returnsTo?: CHILD_SECTION) {}

  /** Trainings since its attributes, or its skills, were begun. */
  trainings = 0;
  /** What it is offered to train in, rows of the hobbies. */
  projects = draw(projects, limits.MAX_TRAIN_PROJECT);
  isBlessed = false;
  /** How often it has had each lesson for its skills, rows of the training series. */
  readonly lessons = new Map<number, number>();

  exchange(): void {
    this.projects = draw(projects, limits.MAX_TRAIN_PROJECT);
  }

  /** Something new takes the place of a project. */
  replace(place: number): void {
    const others = projects.filter((project) => !this.projects.includes(project));
    [this.projects[place]] = draw(others, 1);
  }

  /** The lesson that it has had most often, and how often that is. */
  get favourite(): [lesson: number, times: number] | undefined {
    return [...this.lessons].sort(([, one], [, other]) => other - one)[0];
  }
}
