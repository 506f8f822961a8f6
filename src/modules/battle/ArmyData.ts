/** State of an army for its tip. */
export class ArmyData {
  generalId = 0;
  /** The item of its battle flag, 0 for none. */
  flag = 0;
  skillId = 0;
  level = 1;
  /** The general's name. */
  name = '';
  skillLevel = 0;
  soldierId = 0;
  /** Soldiers at full strength. */
  maxSoldierNum = 0;
  /** Has no bounds; the full bar stands for 100. */
  morale = 0;
  /** Number on the icon of each kind of buff. */
  readonly buffMap = new Map<number, number>();
  /** Number of applications of each kind of buff. */
  readonly buff2Map = new Map<number, { extra: number }>();

  private _curSoldierNum = 0;

  /** Number of soldiers, up to the full strength. */
  get curSoldierNum(): number {
    return this._curSoldierNum;
  }
  set curSoldierNum(value: number) {
    this._curSoldierNum = Math.min(value, this.maxSoldierNum);
  }

  /** Number of applications of a buff; -1 if it is not counted. */
  getBuff2Overlay(type: number): number {
    return this.buff2Map.get(type)?.extra ?? -1;
  }

  clear(): void {
    this.buffMap.clear();
    this.buff2Map.clear();
  }
}
