import { BaseStaticDataJson } from './BaseStaticDataJson';

/** The insignia that each level of a senior seal costs; row 0 leads from level 1 to level 2. */
export class JunYinEXPJson extends BaseStaticDataJson<{ exp: number }> {
  static readonly FILE_NAME = 'JunYinEXP';
  protected readonly topKey = 'Effect';
}
