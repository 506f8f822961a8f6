import { BaseSequencer, type TestSpecification } from 'vitest/node';

const SOURCE = `${process.cwd()}/src/`;

/** Browsers, painters and the test of all prefabs take longest: nobody shall wait for them alone at the end. */
export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const isShort = ({ moduleId }: TestSpecification) => moduleId.startsWith(SOURCE);
    return [...sorted.filter((file) => !isShort(file)), ...sorted.filter(isShort)];
  }
}
