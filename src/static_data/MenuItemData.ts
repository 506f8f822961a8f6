import { handedIn } from './handedIn';
import { toInt } from './toInt';

/** Tab of the module windows, by module type. */
export interface MenuItemRow {
  id: number;
  label: string;
  color?: number;
  /** The lord's level from which the module is open. */
  lvlLimit: number;
  passcam?: number;
  /** The prefab of the tab's screen; empty when the module has none of its own. */
  path: string;
  /** The reward kinds that the window's head shows meanwhile, separated by ",". */
  resType?: string;
}

/** A module and whether the player may open it. */
export class MenuItemData {
  readonly id: number;
  readonly label: string;
  readonly color: number;
  readonly lvl: number;
  readonly passcam: number;
  readonly path: string;
  readonly resType: string;

  constructor(readonly jsonData: MenuItemRow) {
    this.id = toInt(jsonData.id);
    this.label = jsonData.label;
    this.color = toInt(jsonData.color ?? 0);
    this.lvl = toInt(jsonData.lvlLimit);
    this.passcam = toInt(jsonData.passcam ?? 0);
    this.path = jsonData.path;
    this.resType = jsonData.resType ?? '';
  }

  get isLevelQualified(): boolean {
    return handedIn.player().level >= this.lvl;
  }

  /** Whether the module's own condition holds; most have none. */
  get isExtraQualified(): boolean {
    return handedIn.player().hasReached(this.id, this.jsonData);
  }

  get isQualified(): boolean {
    return this.isLevelQualified && this.isExtraQualified;
  }
}
