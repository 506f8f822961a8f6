/*
 * Builds the function groups from the raw rows on first use and keeps them, so the full list and
 * the lookup by level share the same objects.
 */
import { LevelFunctionObj, type LevelFunctionRow } from './LevelFunctionObj';
import { StaticDataInfo } from './StaticDataInfo';

interface LevelFunctionGroup {
  buildType?: number;
  level?: number;
  Function: LevelFunctionRow[];
}

/** Functions by their opening level, as the preview lists them. */
export class LevelFunctionJson extends StaticDataInfo<{ Functions: LevelFunctionGroup[] }> {
  static readonly FILE_NAME = 'LevelFunction';

  private _levelFunctions?: LevelFunctionObj[];

  getLevelFunctions(): readonly LevelFunctionObj[] {
    this._levelFunctions ??= this._data.Functions.map((group) => {
      // A group without a level is stored under 0, so `getOpenedAt(0)` finds it.
      const functions = new LevelFunctionObj(group.buildType || 0, group.level || 0);
      for (const row of group.Function) {
        functions.addFuncItem(row);
      }
      return functions;
    });
    return this._levelFunctions;
  }

  /** Functions that open at a level of the main hall. */
  getOpenedAt(level: number): readonly LevelFunctionRow[] {
    // Matches the exact level, so a rise from 4 to 6 takes calls for 5 and 6.
    const groups = this.getLevelFunctions().filter((group) => group.level === level);
    return groups.flatMap(({ funcItemAry }) => funcItemAry);
  }
}
