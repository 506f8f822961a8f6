import { BaseStaticDataJson } from './BaseStaticDataJson';

/** The bonuses of the extreme VIP time, numbers written as text; row 4 is that of the levy. */
export class ExpowerJson extends BaseStaticDataJson<{ ident: number; content: string }> {
  static readonly FILE_NAME = 'Expower';
  protected readonly topKey = 'item';
}
