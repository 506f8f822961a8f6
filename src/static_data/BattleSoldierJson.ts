/*
 * Turns the two row lists of the file into maps once, at construction, so that lookups by name
 * need no search.
 */
import { type JsonFile, StaticDataInfo } from './StaticDataInfo';

interface BattleSoldierFile {
  Soldier: { filename: string }[];
  Skill: { skillname: string }[];
}

/** The effects of the battle: atlases of soldiers and pictures of skills, by names in capitals. */
export class BattleSoldierJson extends StaticDataInfo<BattleSoldierFile> {
  static readonly FILE_NAME = 'BattleSoldier';

  readonly battleSoldierMap: ReadonlyMap<string, BattleSoldierFile['Soldier'][number]>;
  private readonly _battleSkillMap: ReadonlyMap<string, BattleSoldierFile['Skill'][number]>;

  constructor(file: JsonFile) {
    super(file);
    const { Soldier, Skill } = this._data;
    // Of rows whose names differ only in case, the last one stays.
    this.battleSoldierMap = new Map(Soldier.map((row) => [row.filename.toUpperCase(), row]));
    this._battleSkillMap = new Map(Skill.map((row) => [row.skillname.toUpperCase(), row]));
  }

  /**
   * The name is not converted here: "fire" gives undefined even where "FIRE" finds a row.
   */
  getBattleEffectInfoByName(name: string) {
    return this._battleSkillMap.get(name);
  }
}
