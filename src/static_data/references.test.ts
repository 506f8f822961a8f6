/*
 * Checks the real tables on the disk against each other: ids that name rows of other tables, goods
 * that are given or paid, NPCs on maps and effects on the battlefield. All files are read into
 * `tables` as the module loads, and two entries are added there that are not files. The tests
 * gather values with `columnOf` and `rowsIn`, which search a table at any depth, and compare them
 * with the ids from `idsOf`. Most collect the offenders in a list that must be empty, so a failure
 * shows the broken rows themselves.
 */
import { expect, test } from 'vitest';
import { BattleBallisticExtraEnum as Part } from '@/core/enum/BattleEnum';
import { LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { REWARD_GOODS_TYPE as Goods } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { readAllTables, readTable, rowsOf } from '../../practice/tables';
import type { CampaignRow } from './CampaignRow';
import type { DropRow } from './DropListJson';
import type { GeneralCardRow } from './GeneralCard';
import type { InstanceMapFile } from './InstanceMap';
import type { LevelLimitInfo } from './LevelLimit';
import type { MapRow } from './MapCfg';
import type { TaskGoal } from './TaskGoal';
import type { SectionRow } from './TaskSectionJson';
import type { CostTypeRow } from './TypeSections';
import type { WorldObjectRow } from './WorldMapJson';

const tables = new Map(readAllTables().map((file) => [file.name, file.json]));

// The maps of all campaigns count as one table.
const campaigns = Object.values(rowsOf<CampaignRow>('Campaign', 'Campaign'));
/**
 * Loads the map that a campaign names. The campaign may be undefined when a look-up by id found
 * none; the path then names no real map.
 */
const mapOf = (campaign?: CampaignRow) =>
  readTable(`instance/${campaign?.map.file}`).json as InstanceMapFile;
// Has to be set before the tests run, since the lines that begin with "maps" look it up by this
// name. The fights lie deep inside each map, where `rowsIn` reaches them.
tables.set('maps', campaigns.map(mapOf));
// Wrapped in an object so that `idsOf` finds the enum as the first section and takes its member
// names as ids.
tables.set('ViewModule', { ViewModule });

/**
 * "Table column > other table": what stands in the column are ids of rows of the other table, alone or
 * joined by "," or "|"; 0 is none. The column is found wherever it lies in the table.
 */
const REFERENCES = `
Ancient formationId > Formation
AttrStone compIdent > AttrStone
AttrStone effectType > Types.Effect
Awake ident > Types.EventType
BattleFlagCompose itemId > Equipment
Campaign buffType > Types.Buff
Campaign countryType > Types.Country
Campaign parentId > Campaign
CastleMap ident > H5Cfg
CastleMap type > Types.Building
ChildAwakeSkill countryId > Types.Country
ChildAwakeSkill seriesId > Types.Series
ChildAwakeSkill skillId > Skill
ChildSkill countryId > Types.Country
ChildSkill seriesId > ChildTrainSeries
ChildSkill skillId > Skill
ChildTrainSeries serid > Types.Series
ChildTrainSeries soldier1 > Soldier
ChildTrainSeries soldier2 > Soldier
CityFightExchange refId > Types.Cost
Coexist skill > Skill
EliteCfg ident > EliteCard
EliteForce campId > Types.Country
EliteForce connectSoldier > Soldier
EliteForce skillId1 > Skill
EliteForce skillId2 > Skill
EliteForce skillId3 > Skill
EliteForceLvUp eliteForceId > EliteForce
Enchant effectType > Types.Effect
Enchant equipmentType > Types.ItemType
Enchant itemId1 > Equipment
Equipment battleFlag > Types.BattleFlag
Equipment effectType > Types.Effect
Equipment qualityType > Types.ItemQuality
Etched type > Types.Cost
EventHit event1 > Awake
EventHit event2 > Awake
EventHit event3 > Awake
EventHit event4 > Awake
EventHit event5 > Awake
EventHit eventRewardType > Types.EventReward
ExclusiveWeapon attackType > Types.ExclusiveWeaponAttackType
ExclusiveWeapon attr1 > Types.Effect
ExclusiveWeapon attr2 > Types.Effect
ExclusiveWeapon attr3 > Types.Effect
ExclusiveWeapon country > Types.Country
ExclusiveWeapon drawingId > ExclusiveWeaponDrawing
ExclusiveWeapon generalId > General
ExclusiveWeapon skillId > Skill
ExclusiveWeaponAttrs effectType > Types.Effect
ExclusiveWeaponDrawing needDrawing > ExclusiveWeaponDrawing
Formation techId > Tech
General nextId > General
General occupationType > Types.Occupation
General qualityType > Types.ItemQuality
General skillId > Skill
GeneralCardCfg countryId > Types.Country
GeneralCardCfg eqId > Equipment
GeneralCardCfg preLayerId > Tower
GeneralLinkCfg general > General
GeneralLinkData effectType > Types.Effect
GeneralLinkData generalId > GeneralLinkCfg
GeneralSkin generalId > GeneralLinkCfg
GeneralSkin skillID > Skill
Hobby effectType > Types.Effect
Hobby effectValue > Types.ChildTrain
Horse blood > HorseBlood
Horse effectType > Types.Effect
Horse nextID > Horse
Horse qualityType > Types.ItemQuality
HorseBlood qualityType > Types.ItemQuality
Intensify itemType > Types.ItemType
Intensify qualityType > Types.ItemQuality
ItemCast itemId1 > Equipment
ItemCast itemId2 > Equipment
ItemCast oriItemId > Equipment
ItemCast toItemId > Equipment
ItemComposite itemId1 > Equipment
ItemComposite toItemId > Equipment
Liveness forwardId > Types.Forward
MainCityDialog menusId > MainCityDialog.MenuItem
MajestySkill effectType > Types.Effect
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
NPCDialog effectType > Types.Effect
NPCDialog npcType > Types.TavernNpc
PassPortData forwardId > Types.Forward
PrestigeCfg countryType > Types.Country
PrestigeCfg generalId > General
PurpleAchievement skillId > Skill
PurpleChildrenSkill countryId > Types.Country
PurpleChildrenSkill seriesId > Types.Series
PurpleChildrenSkill skillId > Skill
PurpleChildrenSkill weapon > ExclusiveWeapon
RaidCfg mapId > MapCfg.Raid
RedChildrenCity quarter1 > RequirementIncident
RedChildrenSkill countryId > Types.Country
RedChildrenSkill seriesId > Types.Series
RedChildrenSkill skillId > Skill
RedLandMap cityType > Types.NewWorldCity
RedLandMap fromCity > RedLandMap
RedLandMap toCity > RedLandMap
ReinforcedSoldier ident > Material
ReinforcedSoldier oriId > Soldier
ReinforcedSoldier toId > Soldier
RequirementIncident valueType > RequirementType
ResourceMap yieldType > ResourceMap.Yield
SeniorArmiesLevel effectType > Types.Effect
SeniorMedal actType > Types.Effect
SeniorMedal actType2 > Types.Effect
SeniorMedal attrType1 > Types.Effect
SeniorMedal attrType2 > Types.Effect
SeniorMedal attrType3 > Types.Effect
SeniorMedal attrType4 > Types.Effect
SeniorMedal mm1 > Medal
SeniorMedal mm2 > Medal
SevenRegister forwardId > Types.Forward
shanyue2 generalId > General
shanyueshili generalId > General
Skill buffType > Types.Buff
Skill damageType > Types.Damage
Skill range > Types.SkillTargetType
Skill target > Types.SkillTarget
Skill type > Types.SkillType
SkillUpgrade skillId > Skill
Soldier connectSoldier > Soldier
Soldier fillType > Types.FillSoldier
Soldier type > Types.Soldier
SpecialEvt type > Types.WomanTempera
Supremacy conditionType > Types.SupremacyCondition
Supremacy type > Types.Function
Task after > Task
Task forwardId > Types.Forward
Task taskType > Types.TaskType
TaskSection forwardId > Types.Forward
Tech buildingType > Types.Building
Tech effectType > Types.Effect
Token generalId > General
Types forward > Types.Forward
Types soldierId1 > Soldier
Types soldierId2 > Soldier
Women attrType > Types.Effect
Women famousType > Famous
Women scene > Types.ConfidantScene
Women temperaType > Types.WomanTempera
WomenTalk temperaType > Types.WomanTempera
WorldMap initCountryType > Types.Country
WorldMap premiseCampaignId > Campaign
WorldMap type > Types.WorldObject
`;

/**
 * The pattern splits at a plain space and at " > " alike: "Awake ident > Types.EventType" gives
 * "Awake", "ident" and "Types.EventType". `trim` drops the line breaks at both ends, which would
 * otherwise become references without names.
 */
const references = REFERENCES.trim()
  .split('\n')
  .map((line) => line.split(/ >? ?/) as [string, string, string]);

/** Values for no row; "end" ends the guide. */
const NOTHING = ['0', 'end'];

test.each(references)('%s: %s names rows of %s', (table, column, target) => {
  const ids = columnOf(tables.get(table), column);
  // A misspelt table or column yields no ids, and the check below would then pass without having
  // compared anything.
  expect(ids).not.toEqual([]);
  const known = idsOf(target);
  expect(ids.filter((id) => !NOTHING.includes(id) && !known.has(id))).toEqual([]);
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
  // Compared as text throughout, because ids that are keys of an object are strings.
  const kinds = idsOf('Types.Cost');
  const missing: string[] = [];
  for (const [name, table] of tables) {
    for (const row of rowsIn(table)) {
      const columns = row as Record<string, number | undefined>;
      const { value, costValue, valueId } = columns;
      // Tables name the column of the kind differently. Objects without any of the three, such as
      // the sections that hold the rows, are skipped below.
      const kind = columns.costType ?? columns.resourceType ?? columns.toType;
      if (kind === undefined) {
        continue;
      }
      const thing = THINGS[kind as Goods];
      // Kind 0 stands for no goods and needs no entry among the cost types.
      const isKnown = !kind || kinds.has(String(kind));
      // For a kind that names a thing, the id is the first of the three columns that is present. A
      // row with `valueId` 12 and `value` 3 must therefore find 12 in the table of that thing.
      // With none of them the text is "undefined", which is no id, so the row is reported. Other
      // kinds need only be known.
      if (!isKnown || (thing && !idsOf(thing).has(String(valueId ?? costValue ?? value)))) {
        missing.push(`${name}: ${JSON.stringify(row)}`);
      }
    }
  }
  expect(missing).toEqual([]);
});

/** Tables of the goods at the end of the ways that lead to such. */
const GOODS_AT: Readonly<Record<string, readonly string[]>> = {
  1: ['maps'],
  6: ['ShopItem'],
  7: ['ArenaShop', 'CityFightExchange'],
  9: ['Tower'],
  10: ['Jug'],
  11: ['EliteCard', 'DropList'],
  14: ['Liveness'],
  18: ['Exchange'],
  19: ['Ancient', 'AncientNormalTrader', 'AncientGoldTrader'],
  20: ['HolyBattleTask', 'HolyBattleEnemy'],
  50: ['KnightTower'],
};

test('Whoever is sent somewhere for goods finds them there', () => {
  const isAt = (kind: number, table: string) =>
    rowsIn(tables.get(table)).some((row) => {
      // The kind may stand in any of four columns, and a match in one of them is enough.
      const columns = row as Record<string, number | undefined>;
      return [columns.costType, columns.resourceType, columns.toType, columns.refId].includes(kind);
    });
  const goods = Object.values(rowsOf<CostTypeRow>('Types', 'Cost.0.Type'));
  // `forward` lists ways joined by ",". Ways without an entry in `GOODS_AT` are not checked, and
  // an empty text drops out the same way. For "1,7" the goods must turn up in the maps and in at
  // least one of the two shops of way 7.
  const lost = goods.flatMap(({ ident, name, forward = '' }) =>
    forward
      .split(',')
      .filter((way) => GOODS_AT[way] && !GOODS_AT[way].some((table) => isAt(ident, table)))
      .map((way) => `${name}: ${way}`),
  );
  // Won in fights, and exchanged for another jade.
  expect(lost).toEqual(['声望: 7', '橙玉: 18', '竞技积分: 7']);

  const spoils = rowsIn(tables.get('KnightTower')) as { costType?: number; value?: number }[];
  const tokens = spoils.filter(({ costType }) => costType === Goods.TOKEN);
  // Turned into text to match the ids from `idsOf`; numbers would never be found in the comparison
  // below.
  const dropped = new Set(tokens.map(({ value }) => String(value)));
  // Every token of the table must be among the spoils of the tower, so adding a token without a
  // drop there fails here.
  expect([...idsOf('Token')].filter((token) => !dropped.has(token))).toEqual([]);
});

test('Chapters tell of soldiers and skills that exist, and tower cards give generals or equipment', () => {
  const unknown = (table: string, ids: readonly number[]) => {
    const known = idsOf(table);
    return ids.filter((id) => !known.has(String(id)));
  };
  // Chapters without the section add nothing.
  const told = (section: 'Soldier' | 'Skill') =>
    campaigns.flatMap((row) => row[section] ?? []).map(({ valueId }) => valueId);
  expect([unknown('Soldier', told('Soldier')), unknown('Skill', told('Skill'))]).toEqual([[], []]);

  const cards = Object.values(rowsOf<GeneralCardRow>('GeneralCardCfg', 'GeneralCard'));
  // Cards with an `eqId` give equipment, which the list of references covers; only the others must
  // name a general.
  const generals = cards.filter(({ eqId }) => !eqId).map(({ generalId }) => generalId);
  expect(unknown('General', generals)).toEqual([]);
});

test('The NPCs that tables name stand on their maps', () => {
  const byId = (id: number) => campaigns.find((row) => row.ident === id);
  const dropRows = Object.values(rowsOf<DropRow>('DropList', 'Drop'));
  // Drops name the campaign by its `mapId`, whereas the lists below use its `ident`. Mixing up the
  // two would look for the NPC on the wrong map.
  const drops = dropRows
    .filter((drop) => drop.campaignType === 'Campaign')
    .map((drop) => [campaigns.find((row) => row.mapId === drop.mapId), drop.objId] as const);
  // A `defObjectId` of 0 means that nobody is named, so such places are left out.
  const garrisons = Object.values(rowsOf<WorldObjectRow>('WorldMap', 'Object'))
    .filter((place) => place.defObjectId)
    .map((place) => [byId(place.premiseCampaignId), place.defObjectId] as const);
  const limits = Object.values(rowsOf<Partial<LevelLimitInfo>>('LevelLimit', 'Limit'))
    .flatMap((limit) => limit.Condition ?? [])
    .filter((condition) => condition.type === LevelLimitTypeEnum.CAMPAIGN)
    .map((condition) => [byId(condition.value0), condition.value1] as const);

  // Every group here becomes pairs of a campaign and an NPC, so that a single check serves them
  // all.
  const goals = campaigns.flatMap((row) =>
    [...(row.Challenge ?? []), ...(row.Record ?? [])].map(
      ({ objectId }) => [row, objectId] as const,
    ),
  );

  const tasks = [
    ...Object.values(rowsOf<TaskGoal>('Task', 'Task')),
    ...Object.values(rowsOf<SectionRow>('TaskSection', 'Section')).flatMap(({ Task }) =>
      Object.values(Task),
    ),
  ];
  // The defaults keep a goal that lacks its foe or its place in the list, so it has to pass the
  // check as well instead of being dropped.
  const foes = tasks
    .filter(({ goal }) => goal === 'enemy')
    .map(({ of = 0, at = 0 }) => [byId(at), of] as const);

  const npcs = [...drops, ...garrisons, ...limits, ...goals, ...foes];
  // The NPC's number is the key under `Object` on the map of its campaign, so a missing key means
  // that nobody stands there.
  expect(npcs.filter(([campaign, npc]) => !mapOf(campaign).Object[npc])).toEqual([]);

  // A hidden campaign is entered through an object on the map of another one. Its own map does not
  // count, since it cannot lead to itself.
  const leadsTo = (hidden: CampaignRow) => (from: CampaignRow) =>
    from !== hidden && mapOf(from).Object[hidden.bindObjectId] !== undefined;
  const hidden = campaigns.filter((row) => row.bindObjectId);
  expect(hidden.filter((row) => !campaigns.some(leadsTo(row)))).toEqual([]);

  const raids = rowsOf<MapRow>('MapCfg', 'Raid.0.Map');
  const raidDrops = dropRows.filter((drop) => drop.campaignType === 'Raid');
  // If the type were renamed in the table, the filter would find nothing and the last check would
  // pass emptily.
  expect(raidDrops).not.toEqual([]);
  // Raids have their own list of maps, and `mapId` is the key in it; the campaigns are not
  // involved.
  const standsThere = ({ mapId, objId }: DropRow) =>
    rowsOf(`instance/${raids[mapId].file}`, 'Object')[objId] !== undefined;
  expect(raidDrops.filter((drop) => !standsThere(drop))).toEqual([]);
});

test('The battlefield has a place for every effect that skills and buffs name', () => {
  // Taken as they are written, while the names looked up are put in capitals. An entry in small
  // letters would not be found.
  const places = new Set(columnOf(tables.get('TxCfg'), 'name'));
  // Cuts off folder and extension and puts the rest in capitals: "fx/Fire.png" becomes "FIRE". The
  // ending is added afterwards and so keeps its own case. A cell with several names has already
  // been split by `columnOf`.
  const named = (table: string, column: string, ending = '') =>
    columnOf(tables.get(table), column).map(
      (path) => path.replace(/^.*\/|\.\w+$/g, '').toUpperCase() + ending,
    );
  // A shot needs a place for each of its parts, so every `shotIcon` is checked once with each
  // value of `Part`; the other columns need one place for each name.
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
  // Without a section the first one in the file counts, so the order of sections matters for
  // tables that have several.
  let rows = section ? table[section] : Object.values(table)[0];
  // Unwraps lists that hold a single object, by taking that object's first value. In "Types.Cost"
  // the section is such a list, with the rows under `Type`, so the loop goes from the list to
  // those rows. The rows must be the first property of the wrapper.
  while (Array.isArray(rows) && rows.length === 1) {
    [rows] = Object.values(rows[0]);
  }
  // A list of several rows has no ids as keys, only positions, so the `id` field of each row is
  // used.
  if (Array.isArray(rows)) {
    return new Set(rows.map((row: { id: number }) => String(row.id)));
  }
  return new Set(Object.keys(rows as object));
}

function columnOf(table: unknown, column: string): string[] {
  // Numbers become text, and "3|5" gives "3" and "5". Nested objects, null, absent and empty cells
  // are left out, but 0 stays as "0" for the caller to judge.
  return rowsIn(table)
    .map((row) => (row as Record<string, unknown>)[column])
    .filter((value) => typeof value !== 'object' && value !== undefined && value !== '')
    .flatMap((value) => String(value).split(/[,|]/));
}

function rowsIn(value: unknown): object[] {
  if (typeof value !== 'object' || value === null) {
    return [];
  }
  // Returns the value itself and then everything nested in it, so a column is found at any depth.
  // Lists and sections are included as well; callers pick out rows by the columns they have.
  // Values must not contain themselves, or the walk would not end; data from JSON cannot.
  return [value, ...Object.values(value).flatMap(rowsIn)];
}
