import { BaseStaticDataJson } from './BaseStaticDataJson';

export interface WorldBossRow {
  ident: number;
  name: string;
  /** Its skill, in rich text. */
  desc: string;
  icon: string;
}

/** The world bosses. */
export class WorldBossJson extends BaseStaticDataJson<WorldBossRow> {
  static readonly FILE_NAME = 'WorldBoss';
  protected readonly topKey = 'Boss';
}
