import type { KeyedRows, TextContent } from './BaseStaticDataJson';
import type { RewardRow } from './RewardRow';
import type { JsonFile } from './StaticDataInfo';

/** The `NpcTypeEnum` values that count differently from ordinary NPCs. */
const HIDE = 0;
const CROPS = 4;

/** Share of a chapter's progress for each NPC of the corps, in percent. */
const CROPS_PERCENT = 5;

/** An NPC on a campaign map. Numbers may also come as their digits. */
export interface MapObjectRow {
  ident: number;
  name: string;
  /** A `NpcTypeEnum`. */
  type: number;
  /** Level, set only for enemies of teams. */
  level?: number;
  /** Place on the map, from its top left corner. */
  x: number;
  y: number;
  /** The NPC that must be passed before this one, 0 for none. */
  premiseObjectId: number;
  /** Ids of its troops, separated by ","; the first one is the NPC's own. */
  troops: number | string;
  headIcon: string;
  /** The portrait and the figure of an NPC of an elite map. */
  GeneralIcon?: string;
  dieIconId?: string;
  /** Attacks a day, 0 for any number. */
  qtyLimit?: number;
  /** The front that an NPC of the eight troops holds. */
  fronts?: number;
  Talk?: TextContent[];
  Reward?: RewardRow[];
  /** Additional reward for the first victory. */
  First?: RewardRow[];
  /** The rules of an NPC that a team fights. */
  Legion?: { teamType: number; maxVictory: number; minPlayer: number; maxPlayer: number }[];
  /** Possible finds with their chances. */
  DropItem?: { itemId: number; rate: number }[];
  baseMerit?: number;
}

export interface MapTroopRow {
  ident: number;
  name: string;
  /** Battleground, such as "forest"; by default that of the chapter. */
  land?: string;
  formationId: number;
  masterSkill?: number;
  /** 1: its armies strike first. */
  fastAttack?: number;
  /** Bonuses of weapon souls: two shares, then plain numbers, of the last two only one. */
  dragonSoul?: number;
  basaltSoul?: number;
  rosefinchSoul?: number;
  tigerSoul?: number;
  rocSoul?: number;
  /** Generals, the leader first, at open places of the formation. */
  Army: {
    location: number;
    generalId: number;
    level: number;
    soldierId: number;
    soldierNum: number;
  }[];
}

export interface InstanceMapFile {
  background: string;
  Object: KeyedRows<MapObjectRow>;
  Troop: KeyedRows<MapTroopRow>;
}

/** The campaign map that was loaded last. There is one for the whole client. */
export class InstanceMap {
  private _json: InstanceMapFile = { background: '', Object: {}, Troop: {} };
  /** Ids of the NPCs in the order in which they open. */
  private _sortAry: number[] = [];

  get data(): InstanceMapFile {
    return this._json;
  }

  getMapJson(): InstanceMapFile {
    return this._json;
  }

  setMapjson(asset: JsonFile): void {
    this._json = asset.json as InstanceMapFile;
  }

  getObjectById(id: number | string): MapObjectRow | null {
    return this._objects.find((npc) => Number(npc.ident) === Number(id)) ?? null;
  }

  /** Troop with this id; of several that an NPC leads, his own. */
  getTroopById(id: number | string): MapTroopRow | null {
    const own = Number.parseInt(`${id}`, 10);
    return Object.values(this._json.Troop).find(({ ident }) => Number(ident) === own) ?? null;
  }

  /** Battleground of a troop in a report, by name; undefined without one of its own. */
  landOf(troop: string): string | undefined {
    return Object.values(this._json.Troop).find(({ name }) => name === troop)?.land;
  }

  getNpcCounts(isElite = false): number {
    return isElite ? this._objects.length : this._objects.filter((npc) => !isHide(npc)).length;
  }

  /** Number of beaten NPCs that completes the chapter: those on the way to the corps' NPC. */
  getPassCounts(): number {
    const others = this._objects.filter((npc) => !isCrops(npc));
    const premise = Number(this._objects.findLast(isCrops)?.premiseObjectId ?? 0);
    const beside = others.filter((npc) => Number(npc.premiseObjectId) === premise);
    return others.filter((npc) => !isHide(npc)).length - beside.length;
  }

  /** Progress in a chapter in whole percent. */
  getCampaignProgress(passIds: readonly number[], isElite = false): number {
    const count = this.getNpcCounts(isElite);
    if (passIds.length === count) {
      return 100;
    }
    const cropsCount = this._objects.filter(isCrops).length;
    const passed = passIds.map((id) => this.getObjectById(id)).filter((npc) => npc !== null);
    const cropsPassed = passed.filter(isCrops).length;
    const othersPassed = passed.length - cropsPassed;
    const othersPercent = 100 - CROPS_PERCENT * cropsCount;
    const others = Math.max(count - cropsCount, 1);
    return Math.floor((othersPassed * othersPercent) / others) + cropsPassed * CROPS_PERCENT;
  }

  /** Builds the order in which the NPCs open, one after the other from the first. */
  sortMapObject(): void {
    this._sortAry = [];
    let premise = 0;
    for (;;) {
      const next = this._objects.find((npc) => Number(npc.premiseObjectId) === premise);
      const ident = Number(next?.ident);
      // A map whose links run in a circle ends where the circle closes.
      if (!next || this._sortAry.includes(ident)) {
        return;
      }
      this._sortAry.push(ident);
      premise = ident;
    }
  }

  /** The first NPCs of that order. */
  getSortAryByIndex(index: number): number[] {
    return this._sortAry.slice(0, index);
  }

  private get _objects(): MapObjectRow[] {
    return Object.values(this._json.Object);
  }
}

const isHide = (npc: MapObjectRow) => Number(npc.type) === HIDE;
const isCrops = (npc: MapObjectRow) => Number(npc.type) === CROPS;
