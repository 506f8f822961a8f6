import { toInt } from './toInt';

/** The rank and level at which a weapon's skill gets better. */
export class ExclusiveWeaponLevelData {
  readonly ident: number;
  readonly cost: number;
  readonly skillId: number;
  readonly skillIcon: string;
  /** The skill track, 1 or 2. */
  readonly skillPos: number;

  constructor(
    row: Partial<ExclusiveWeaponLevelData>,
    readonly rank: number,
  ) {
    this.ident = toInt(row.ident);
    this.cost = toInt(row.cost);
    this.skillId = toInt(row.skillId);
    this.skillIcon = row.skillIcon ?? '';
    this.skillPos = toInt(row.skillPos);
  }
}
