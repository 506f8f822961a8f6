import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';

export interface DispatchTaskRow {
  ident: number;
  name: string;
  /** The grade of the tasks that can have it. */
  grade: number;
  /** The arms that it asks for, joined by ",". */
  soldierType: string;
  /** The picture that it shares with others. */
  scene: number;
  /** What is to be done, and what the first general tells afterwards. */
  Content: TextContent[];
}

/** The tasks for which generals are dispatched. */
export class DispatchTaskJson extends BaseStaticDataJson<DispatchTaskRow> {
  static readonly FILE_NAME = 'DispatchTask';
  protected readonly topKey = 'Task';
}
