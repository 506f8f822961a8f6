import { Account } from '@/cache/account/Account';
import { Model } from '@/cache/Model';
import type { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { DropRow } from '@/static_data/DropListJson';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { EquipmentLinkData } from './EquipmentLinkData';

type Links = EquipmentLinkData[];

/** Largest number of shown enemies on passed maps, the last ones first. */
const MOST_PASSED = 15;

/**
 * Places where items and skill cards can be won: the part of the item model that reads the maps.
 */
export abstract class EquipmentSources extends Model {
  /** The enemies found so far, by what they drop. Screens write into these records what the server says. */
  private readonly _dropEquipments = new Map<DropRow, EquipmentLinkData>();

  /** The enemies who drop equipment of a type and can be fought at once. */
  getdropEquipmentData(type: ITEM_TYPE): Promise<Links | undefined> {
    return this.getEquipmentsTypeById(type, true);
  }

  /** The enemies who drop an item. */
  getLinkData(id: number): Promise<Links> {
    return this._updateEquipmentLinkData(id);
  }

  /** The enemies who drop a skill card. */
  getSkillLinkData(id: number): Promise<Links> {
    return this._updateSkillLinkData(id);
  }

  /** The enemies for every type of item. The lists fill while their maps are loading. */
  async getDropEquipmentsType(): Promise<ReadonlyMap<number, Links>> {
    const { dropListJson, equipment } = StaticData.instance;
    const lists = new Map<number, Links>();
    for (const [id, rows] of dropListJson.dropItemMap) {
      const item = equipment.getItemById(id);
      if (item) {
        const links = lists.get(item.type) ?? [];
        lists.set(item.type, links);
        void this._find(rows, links);
      }
    }
    return lists;
  }

  /** The enemies for one type of item, on demand only those on maps that the player has passed. */
  async getEquipmentsTypeById(type: ITEM_TYPE, isPass = false): Promise<Links | undefined> {
    const { dropListJson, equipment } = StaticData.instance;
    const items = [...dropListJson.dropItemMap].filter(
      ([id]) => equipment.getItemById(id)?.type === type,
    );
    const rows = items.flatMap(([, places]) => places);
    if (rows.length === 0) {
      return undefined;
    }
    return this._find(isPass ? this._lastPassed(rows) : rows);
  }

  async _updateEquipmentLinkData(id: number): Promise<Links> {
    return this._find(StaticData.instance.dropListJson.dropItemMap.get(id) ?? []);
  }

  async _updateSkillLinkData(id: number): Promise<Links> {
    return this._find(StaticData.instance.dropListJson.dropSkillMap.get(id) ?? []);
  }

  private _lastPassed(rows: readonly DropRow[]): DropRow[] {
    const { campaign } = Account.get().role;
    const latest = (one: DropRow, other: DropRow) =>
      toInt(other.mapId) - toInt(one.mapId) || toInt(other.objId) - toInt(one.objId);
    const inOrder = rows.length < MOST_PASSED ? [...rows] : [...rows].sort(latest);
    return inOrder
      .filter((row) => campaign.isPassInstance(mapOf(row)?.ident ?? 0))
      .slice(0, MOST_PASSED);
  }

  /** Finds one enemy after another and adds them to the list. */
  private async _find(rows: readonly DropRow[], links: Links = []): Promise<Links> {
    for (const row of rows) {
      const link = this._dropEquipments.get(row) ?? (await linkOf(row));
      if (link) {
        // Another search may have added the enemy meanwhile.
        const known = this._dropEquipments.get(row) ?? link;
        this._dropEquipments.set(row, known);
        links.push(known);
      }
    }
    return links;
  }
}

/** The map of a drop, if the player may go there by land. */
function mapOf({ campaignType, mapId }: DropRow) {
  const { campaign, raidCfgJson } = StaticData.instance;
  const maps = { Campaign: campaign, Raid: raidCfgJson, Tower: undefined }[campaignType];
  const map = maps?.campaignsMap.get(toInt(mapId));
  const isAbroad = map?.countryType && map.countryType !== Account.get().role.countryId;
  return map?.isSea === 'true' || isAbroad ? undefined : map;
}

async function linkOf(row: DropRow): Promise<EquipmentLinkData | undefined> {
  const map = mapOf(row);
  if (!map || row.campaignType === 'Tower') {
    return undefined;
  }
  const { mapCfg, equipment } = StaticData.instance;
  const file = mapCfg.getMapName(row.campaignType, toInt(row.mapId));
  const npcs = file && (await StaticData.instance.readInstanceMap(`instance/${file}`));
  const npc = npcs ? npcs.getObjectById(toInt(row.objId)) : null;
  if (!npc) {
    return undefined;
  }
  const link = new EquipmentLinkData();
  link.campaignName = map.name;
  link.campaignId = map.ident;
  link.npcName = npc.name;
  link.npcIcon = npc.headIcon;
  link.npcId = npc.ident;
  link.totalTime = npc.qtyLimit;
  link.linkType = toInt(npc.type);
  if (row.costType === REWARD_GOODS_TYPE.EQUIPMENT) {
    const item = equipment.getItemById(row.valueId);
    link.campaignType = toInt(map.type);
    link.equipId = row.valueId;
    link.equipName = item?.name;
    link.equipQuality = item?.qualityType;
  }
  return link;
}
