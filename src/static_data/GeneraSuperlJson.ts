import { BaseStaticDataJson } from './BaseStaticDataJson';
import type { SimpleRow } from './SimpleJsonData';

/** The super generals that the shop sells. */
export class GeneralSuperJson extends BaseStaticDataJson<SimpleRow> {
  static readonly FILE_NAME = 'GeneralSuper';
  protected readonly topKey = 'General';
}
