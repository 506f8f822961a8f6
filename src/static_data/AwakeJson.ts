import type { AwakeRow } from './AwakeData';
import { BaseStaticDataJson } from './BaseStaticDataJson';

/** The events of a child's awakening. */
export class AwakeJson extends BaseStaticDataJson<AwakeRow> {
  static readonly FILE_NAME = 'Awake';
  protected readonly topKey = 'Awake';
}
