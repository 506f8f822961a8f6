import { BaseStaticDataJson } from './BaseStaticDataJson';

/** The names of the tasks for which generals are dispatched. */
export class DispatchTaskJson extends BaseStaticDataJson<{ ident: number; name: string }> {
  static readonly FILE_NAME = 'DispatchTask';
  protected readonly topKey = 'Task';
}
