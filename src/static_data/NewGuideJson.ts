import { BaseStaticDataJson } from './BaseStaticDataJson';
import { toInt } from './toInt';

/** A screen that must be open for a guide step. */
export interface GuideViewRow {
  /** A member of `ViewModule`. */
  view: string;
  /** The `ViewShowType` with which the guide opens the screen itself. */
  showType: number;
  /** The screen's parameters, separated by "-"; ":1" behind them means the tab, not the window. */
  params: string;
}

export interface GuideRow {
  /** The step's key: "1-2" for a forced step, "w-2" for a hint. */
  ident: string;
  /** The group of a step that only a special occasion shows. */
  speOpen?: string;
  /** A `GUIDE_TYPE`. */
  showType: number;
  /** Outermost first; the target lies on the last one. */
  views: GuideViewRow[];
  desc?: string;
  /** The way from the last screen's root to the target, node by node. */
  btn?: string;
  /** A `GUIDE_CONDITION_TYPE` and its numbers, joined by "-". */
  condition?: string;
  /** The step at which a guide resumes instead of this one, or "end". */
  relyId?: string;
}

/** Prefix of the keys of hints. */
const WEAK = 'w-';

/** The steps that lead a new player, and the hints that wait on single buttons. */
export class NewGuideJson extends BaseStaticDataJson<GuideRow> {
  static readonly FILE_NAME = 'NewGuide';
  protected readonly topKey = 'NewGuide';

  /** The keys of the forced steps, in their order. */
  allForceKeys: string[] = [];
  /** The keys of the special steps by group, each group in order. */
  speOpenKeys = new Map<string, string[]>();
  dataMap = new Map<string, GuideRow>();

  init(): void {
    this.initData();
  }

  initData(): void {
    this.allForceKeys = [];
    this.speOpenKeys = new Map();
    this.dataMap = new Map();
    for (const row of Object.values(this.json)) {
      this.dataMap.set(row.ident, row);
      if (!row.ident.startsWith(WEAK)) {
        this._keysOf(row.speOpen).push(row.ident);
      }
    }
    for (const keys of [this.allForceKeys, ...this.speOpenKeys.values()]) {
      keys.sort(compareKeys);
    }
  }

  /** The step of a key. */
  override getItemById(key: string): GuideRow | null {
    return this.dataMap.get(key) ?? null;
  }

  /** The hints that wait on a tab of the module window. */
  getHintsOfTab(menuId: number): string[] {
    const isOnTab = ({ ident, views }: GuideRow) =>
      ident.startsWith(WEAK) && views.at(-1)?.params === `${menuId}:1`;
    return [...this.dataMap.values()].filter(isOnTab).map(({ ident }) => ident);
  }

  private _keysOf(group: string | undefined): string[] {
    if (!group) {
      return this.allForceKeys;
    }
    const keys = this.speOpenKeys.get(group) ?? [];
    this.speOpenKeys.set(group, keys);
    return keys;
  }
}

/** Compares guide keys by the number before the "-", then by the one behind it. */
export function compareKeys(left: string, right: string): number {
  const [leftType, leftId] = left.split('-').map(toInt);
  const [rightType, rightId] = right.split('-').map(toInt);
  return leftType - rightType || (leftId ?? 0) - (rightId ?? 0);
}
