import { SoldierType } from '@/core/enum/ServerRetEnum';
import { BaseStaticDataJson, type TextContent } from './BaseStaticDataJson';
import { toInt } from './toInt';

/** Arrangement of a troop's soldiers on the battlefield. */
export enum SoldierFillTypeEnum {
  NEAT = 1,
  STAGGER = 2,
  BOSS = 3,
  MYTHICAL_ANIMALS = 4,
  WORLD_BOSS = 5,
  ELITE_ARMY = 6,
}

export interface SoldierRow {
  ident: number;
  name: string;
  /** The arm. */
  type: number;
  /** 0 to 4 by transfer, 5 and 6 by reinforcement. */
  level: number;
  /** A `SoldierType`. */
  isSkin: number;
  /** Soldiers that a skin belongs to. */
  connectSoldier: number;
  /** The name of the picture and of the battle atlas. */
  file: string;
  /** A `SoldierFillTypeEnum`. */
  fillType: number;
  Content: TextContent[];
  leaderAtkRate: number;
  leaderDefRate: number;
  strengthAtkRate: number;
  strengthDefRate: number;
  intellectAtkRate: number;
  intellectDefRate: number;
}

/** The grade from which soldiers can be reinforced. */
const INTENSIFY_LEVLE = 4;

const TEXT_COLORS: Partial<Record<number, string>> = {
  1: 'FF999',
  3: '9900FF',
  10: '66FF33',
  11: 'FFCC00',
  12: '33CCFF',
};

type SoldiersByType = Map<number, Map<number, SoldierRow>>;

/** Soldiers and their skins. */
export class SoldierJson extends BaseStaticDataJson<SoldierRow> {
  static readonly FILE_NAME = 'Soldier';
  static readonly FIGHT_ATTR_ARY = [
    'leaderAtkRate',
    'leaderDefRate',
    'strengthAtkRate',
    'strengthDefRate',
    'intellectAtkRate',
    'intellectDefRate',
  ] as const;
  protected readonly topKey = 'Soldier';

  /** Skins by id. */
  readonly soldierSkins = new Map<number, SoldierRow>();
  /** Skins by arm and id. */
  readonly skinsMap: SoldiersByType = new Map();
  /** The soldiers from which reinforcement starts, by arm and id. */
  readonly intensifySoldierMap: SoldiersByType = new Map();

  init(): void {
    for (const row of Object.values(this.json)) {
      const kind = toInt(row.isSkin);
      if (kind === SoldierType.SOLDIER_SKIN || kind === SoldierType.SOLDIER_BOX) {
        this.soldierSkins.set(toInt(row.ident), row);
        file(this.skinsMap, row);
      }
      if (row.level === INTENSIFY_LEVLE) {
        file(this.intensifySoldierMap, row);
      }
    }
  }

  getSoldierById(id: number | string): SoldierRow | null {
    return this.getItemById(id);
  }

  getSoldierFileNameById(id: number): string {
    return this.getItemById(id)?.file ?? '';
  }

  /** The six fight rates, in the order of `FIGHT_ATTR_ARY`. */
  getSoldierFightAttrAry(id: number): number[] {
    const row = this.getItemById(id);
    return SoldierJson.FIGHT_ATTR_ARY.map((attribute) => row?.[attribute] ?? 0);
  }

  /** The colour in which rich texts name a soldier. */
  getSoldierColorStr(id: number): string {
    return TEXT_COLORS[id] ?? '#FFFFFF';
  }
}

function file(soldiers: SoldiersByType, row: SoldierRow): void {
  const ofType = soldiers.get(row.type) ?? new Map<number, SoldierRow>();
  soldiers.set(row.type, ofType.set(toInt(row.ident), row));
}
