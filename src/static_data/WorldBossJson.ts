import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';

export interface WorldBossRow {
  ident: number;
  name: string;
  /** Description of its skill with markup. */
  desc: string;
  icon: string;
  /** Words of the boss: while nothing happens, when he is hit, and when he strikes. */
  Talk: TextContent[];
  Struck: TextContent[];
  Strike: TextContent[];
  /** Words about each wound, in the order of the damage achievements. */
  Wound: TextContent[];
}

/** The world bosses. */
export class WorldBossJson extends BaseStaticDataJson<WorldBossRow> {
  static readonly FILE_NAME = 'WorldBoss';
  protected readonly topKey = 'Boss';
}
