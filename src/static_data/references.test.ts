import { expect, test } from 'vitest';
import { BattleBallisticExtraEnum as Part } from '@/core/enum/BattleEnum';
import { LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { REWARD_GOODS_TYPE as Goods } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { readAllTables, readTable, rowsOf } from '../../practice/tables';
import type { CampaignRow } from './CampaignRow';
import type { DropRow } from './DropListJson';
import type { InstanceMapFile } from './InstanceMap';
import type { LevelLimitInfo } from './LevelLimit';
import type { MapRow } from './MapCfg';
import type { WorldObjectRow } from './WorldMapJson';

const tables = new Map(readAllTables().map((file) => [file.name, file.json]));

// The maps of all campaigns count as one table.
const campaigns = Object.values(rowsOf<CampaignRow>('Campaign', 'Campaign'));
const mapOf = (campaign?: CampaignRow) =>
  readTable(`instance/${campaign?.map.file}`).json as InstanceMapFile;
tables.set('maps', campaigns.map(mapOf));
tables.set('ViewModule', { ViewModule });

/**
 * "Table column > other table": what stands in the column are ids of rows of the other table, alone or
 * joined by "," or "|"; 0 is none. The column is found wherever it lies in the table.
 */
const REFERENCES = `
Ancient formationId > Formation
AttrStone effectType > Types.Effect
Awake ident > Types.EventType
BattleFlagCompose itemId > Equipment
Campaign buffType > Types.Buff
Campaign parentId > Campaign
CastleMap ident > H5Cfg
ChildAwakeSkill skillId > Skill
ChildAwakeSkill seriesId > Types.Series
ChildSkill seriesId > ChildTrainSeries
ChildSkill skillId > Skill
ChildTrainSeries serid > Types.Series
ChildTrainSeries soldier1 > Soldier
ChildTrainSeries soldier2 > Soldier
Coexist skill > Skill
EliteCfg ident > EliteCard
EliteForce connectSoldier > Soldier
EliteForce skillId1 > Skill
EliteForce skillId2 > Skill
EliteForce skillId3 > Skill
EliteForceLvUp eliteForceId > EliteForce
Enchant effectType > Types.Effect
Enchant itemId1 > Equipment
Equipment effectType > Types.Effect
Equipment battleFlag > Types.BattleFlag
Equipment qualityType > Types.ItemQuality
EventHit event1 > Awake
EventHit event2 > Awake
EventHit event3 > Awake
EventHit event4 > Awake
EventHit event5 > Awake
EventHit eventRewardType > Types.EventReward
ExclusiveWeapon drawingId > ExclusiveWeaponDrawing
ExclusiveWeapon skillId > Skill
ExclusiveWeaponAttrs effectType > Types.Effect
ExclusiveWeaponDrawing needDrawing > ExclusiveWeaponDrawing
Formation techId > Tech
General nextId > General
General occupationType > Types.Occupation
General skillId > Skill
GeneralCardCfg eqId > Equipment
GeneralLinkCfg general > General
GeneralLinkData generalId > GeneralLinkCfg
GeneralLinkData effectType > Types.Effect
GeneralSkin generalId > GeneralLinkCfg
GeneralSkin skillID > Skill
Hobby effectValue > Types.ChildTrain
Horse blood > HorseBlood
Horse nextID > Horse
ItemCast oriItemId > Equipment
ItemCast toItemId > Equipment
ItemCast itemId1 > Equipment
ItemCast itemId2 > Equipment
ItemComposite itemId1 > Equipment
ItemComposite toItemId > Equipment
Liveness forwardId > Types.Forward
MainCityDialog menusId > MainCityDialog.MenuItem
MajestySkill gSkillId > Skill
maps formationId > Formation
maps generalId > General
maps masterSkill > Skill
maps soldierId > Soldier
Medal effectType > Types.Effect
Medal techId > Tech
MilitaryBooks skillId > Skill
MilitaryBooks type > Types.Effect
NewGuide relyId > NewGuide
NewGuide view > ViewModule
PassPortData forwardId > Types.Forward
PrestigeCfg generalId > General
PurpleAchievement skillId > Skill
PurpleChildrenSkill skillId > Skill
PurpleChildrenSkill weapon > ExclusiveWeapon
RedChildrenCity quarter1 > RequirementIncident
RedChildrenSkill skillId > Skill
RedLandMap cityType > Types.NewWorldCity
RedLandMap fromCity > RedLandMap
RedLandMap toCity > RedLandMap
ReinforcedSoldier oriId > Soldier
ReinforcedSoldier toId > Soldier
ReinforcedSoldier ident > Material
RequirementIncident valueType > RequirementType
ResourceMap yieldType > ResourceMap.Yield
SeniorMedal mm1 > Medal
SeniorMedal mm2 > Medal
SeniorMedal attrType1 > Types.Effect
SevenRegister forwardId > Types.Forward
shanyueshili generalId > General
shanyue2 generalId > General
SkillUpgrade skillId > Skill
SpecialEvt type > Types.WomanTempera
Skill buffType > Types.Buff
Skill range > Types.SkillTargetType
Skill target > Types.SkillTarget
Soldier connectSoldier > Soldier
Soldier type > Types.Soldier
Task taskType > Types.TaskType
TaskSection forwardId > Types.Forward
Token generalId > General
Types forward > Types.Forward
Types soldierId1 > Soldier
Types soldierId2 > Soldier
Women attrType > Types.Effect
Women famousType > Famous
Women temperaType > Types.WomanTempera
WorldMap premiseCampaignId > Campaign
WorldMap type > Types.WorldObject
`;

const references = REFERENCES.trim()
  .split('\n')
  .map((line) => line.split(/ >? ?/) as [string, string, string]);

test.each(references)('%s: %s names rows of %s', (table, column, target) => {
  const ids = columnOf(tables.get(table), column);
  expect(ids).not.toEqual([]);
  const known = idsOf(target);
  expect(ids.filter((id) => id !== '0' && !known.has(id))).toEqual([]);
});

/** The kinds of goods that name a thing. */
const THINGS: Partial<Record<Goods, string>> = {
  [Goods.EQUIPMENT]: 'Equipment',
  [Goods.GENERAL]: 'General',
  [Goods.MATERIAL]: 'Material',
  [Goods.REINFORCED]: 'Material',
  [Goods.STONE]: 'Material',
  [Goods.ELITE_FORCE1]: 'Material',
  [Goods.ELITE_FORCE2]: 'Material',
  [Goods.MILITARY_BOOK_FRAGS]: 'Material',
  [Goods.RARE]: 'Famous',
  [Goods.ATTSTONE]: 'AttrStone',
  [Goods.SKILL_CARD]: 'SkillCard',
  [Goods.SOLDIER_SKIN]: 'Soldier',
  [Goods.MAJESTY_HEAD]: 'MajestyHead',
  [Goods.CITYFACADE]: 'CityFacade',
  [Goods.TOKEN]: 'Token',
  [Goods.EX_DRAWING]: 'ExclusiveWeaponDrawing',
  [Goods.GENERAL_SKIN]: 'GeneralSkin',
  [Goods.SUPER_GENERAL]: 'GeneralSuper',
};

test('Whatever is given or paid exists', () => {
  const kinds = idsOf('Types.Cost');
  const missing: string[] = [];
  for (const [name, table] of tables) {
    for (const row of rowsIn(table)) {
      const columns = row as Record<string, number | undefined>;
      const { value, costValue, valueId } = columns;
      const kind = columns.costType ?? columns.resourceType ?? columns.toType;
      if (kind === undefined) continue;
      const thing = THINGS[kind as Goods];
      const isKnown = !kind || kinds.has(String(kind));
      if (!isKnown || (thing && !idsOf(thing).has(String(valueId ?? costValue ?? value)))) {
        missing.push(`${name}: ${JSON.stringify(row)}`);
      }
    }
  }
  expect(missing).toEqual([]);
});

test('The NPCs that tables name stand on their maps', () => {
  const byId = (id: number) => campaigns.find((row) => row.ident === id);
  const dropRows = Object.values(rowsOf<DropRow>('DropList', 'Drop'));
  const drops = dropRows
    .filter((drop) => drop.campaignType === 'Campaign')
    .map((drop) => [campaigns.find((row) => row.mapId === drop.mapId), drop.objId] as const);
  const garrisons = Object.values(rowsOf<WorldObjectRow>('WorldMap', 'Object'))
    .filter((place) => place.defObjectId)
    .map((place) => [byId(place.premiseCampaignId), place.defObjectId] as const);
  const limits = Object.values(rowsOf<Partial<LevelLimitInfo>>('LevelLimit', 'Limit'))
    .flatMap((limit) => limit.Condition ?? [])
    .filter((condition) => condition.type === LevelLimitTypeEnum.CAMPAIGN)
    .map((condition) => [byId(condition.value0), condition.value1] as const);

  const npcs = [...drops, ...garrisons, ...limits];
  expect(npcs.filter(([campaign, npc]) => !mapOf(campaign).Object[npc])).toEqual([]);

  const raids = rowsOf<MapRow>('MapCfg', 'Raid.0.Map');
  const raidDrops = dropRows.filter((drop) => drop.campaignType === 'Raid');
  expect(raidDrops).not.toEqual([]);
  const standsThere = ({ mapId, objId }: DropRow) =>
    rowsOf(`instance/${raids[mapId].file}`, 'Object')[objId] !== undefined;
  expect(raidDrops.filter((drop) => !standsThere(drop))).toEqual([]);
});

test('The battlefield has a place for every effect that skills and buffs name', () => {
  const places = new Set(columnOf(tables.get('TxCfg'), 'name'));
  const named = (table: string, column: string, ending = '') =>
    columnOf(tables.get(table), column).map(
      (path) => path.replace(/^.*\/|\.\w+$/g, '').toUpperCase() + ending,
    );
  const effects = [
    ...['launchIcon', 'effectIcon', 'effectBuffIcon'].flatMap((column) => named('Skill', column)),
    ...Object.values(Part).flatMap((part) => named('Skill', 'shotIcon', part)),
    ...named('Types', 'iconClass'),
  ];
  expect(effects.filter((effect) => !places.has(effect))).toEqual([]);
});

/** The ids under the first section of a table, or under the one that is named. */
function idsOf(target: string): Set<string> {
  const [name, section] = target.split('.');
  const table = tables.get(name) as Record<string, unknown>;
  let rows = section ? table[section] : Object.values(table)[0];
  while (Array.isArray(rows) && rows.length === 1) [rows] = Object.values(rows[0]);
  if (Array.isArray(rows)) return new Set(rows.map((row: { id: number }) => String(row.id)));
  return new Set(Object.keys(rows as object));
}

function columnOf(table: unknown, column: string): string[] {
  return rowsIn(table)
    .map((row) => (row as Record<string, unknown>)[column])
    .filter((value) => typeof value !== 'object' && value !== undefined && value !== '')
    .flatMap((value) => String(value).split(/[,|]/));
}

function rowsIn(value: unknown): object[] {
  if (typeof value !== 'object' || value === null) return [];
  return [value, ...Object.values(value).flatMap(rowsIn)];
}
