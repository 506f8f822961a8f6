/*
 * Checks how tables look up, join and format their rows, on tiny files made up here. The shared
 * `StaticData.instance` is filled first, because texts and skills each draw on two files; the
 * other tables are built on their own. The calls under test run while the list of cases is put
 * together, so every table must be filled above that list. A case itself then only compares two
 * finished values.
 */
import { expect, test } from 'vitest';
import { CityFeatureJson } from './CityFeatureJson';
import type { MapObjectRow } from './InstanceMap';
import { InstanceMap } from './InstanceMap';
import { NewGuideJson } from './NewGuideJson';
import { ReinforcedSoldierJson } from './ReinforcedSoldierJson';
import { SoulsJson } from './SoulsJson';
import { StaticData } from './StaticData';
import { VipFunc } from './VipFunc';

const file = (name: string, json: object) => ({ name, json });

/**
 * Of 25 levels two are tens (10 and 20) and grow by the second row; the other 23 grow by the
 * first.
 */
const growth = (effectId: number, one: number, ten: number) => ({
  effectId,
  Level: [
    { level: 1, value1: one, value2: 1 },
    { level: 10, value1: ten, value2: 5 },
  ],
});
const store = StaticData.instance;
// `both` has another value in LocalText, which shows which table wins; `boot` stands only here.
store.initPreLoaded(
  file('PreLoaded', {
    Texts: [{ Text: { boot: { value: '进入' }, both: { value: '旧' } } }],
    loadItems: [{ loadItem: [] }],
  }),
);
// The colour lacks its third part, and skill 2 has no growth row: cases below rely on both gaps.
store.init([
  file('LocalText', {
    Text: { 5: { key: 'order', value: '{1}败{0}', color: '255,0' }, both: { value: '新' } },
  }),
  file('ResourceMap', { Object: {} }),
  file('Skill', {
    Skill: {
      1: { ident: 1, tooltip: '{1%}%,{2},{3}', Effect: { 1: { value: 0.5 }, 2: { value: 2 } } },
      2: { ident: 2, tooltip: '{1}' },
    },
  }),
  file('SkillUpgrade', {
    Skill: { 1: { skillId: 1, Effect: [growth(1, 0.01, 0.02), growth(2, 1, 3)] } },
  }),
]);
const { localText, skill } = store;

/**
 * The links stand in reverse order, and one has its ids as strings. Asked from the middle, the
 * chain must still come out as the numbers 1, 2, 3.
 */
const soldiers = new ReinforcedSoldierJson(
  file('', {
    Reinforced: [
      { oriId: '2', toId: '3', Item: [] },
      { oriId: 1, toId: 2, Item: [] },
    ],
  }),
);
soldiers.init();

/**
 * The lookup goes by `costType` 7, not by the row's key 1. Reaching a threshold exactly counts: 20
 * gives level 2, while 9 gives 0.
 */
const souls = new SoulsJson(
  file('', { Soul: { 1: { costType: 7, Level: [{ exp: 10 }, { exp: 20 }] } } }),
);
const features = new CityFeatureJson(
  file('', { Feature: { 2: { name: '富' }, 3: { name: '险' } } }),
);
const vip = new VipFunc(file('', { VipFunc: { 1: { ident: 1, content: '2,4,6' } } }));

/**
 * "w-1" is no numbered step and drops out; "1-2" and "1-02" are equal by number and keep their
 * given order.
 */
const guide = new NewGuideJson(
  file('', {
    NewGuide: ['1-10', 'w-1', '2-1', '1-2', '1-02'].map((ident) => ({ ident, speOpen: '' })),
  }),
);
guide.initData();

/** A map of NPCs given as "id type premise"; the types are those of `NpcTypeEnum`. */
function mapOf(...npcs: string[]): InstanceMap {
  const rows = npcs.map((npc) => {
    const [ident, type, premiseObjectId] = npc.split(' ').map(Number);
    return [ident, { ident, type, premiseObjectId } as MapObjectRow];
  });
  const map = new InstanceMap();
  map.setMapjson(file('', { background: '', Object: Object.fromEntries(rows), Troop: {} }));
  return map;
}
/**
 * The three visible NPCs besides the corps share 95 percent, so one of them gives 31, the fraction
 * cut off; the corps adds the last 5.
 */
const chapter = mapOf('1 1 0', '2 1 1', '3 0 2', '4 1 2', '5 4 2');

test.each<[string, unknown, unknown]>([
  [
    'text: placeholders in any order, missing values empty',
    localText.getLangByKey('order', 'A'),
    '败A',
  ],
  ['text: a value is no pattern', localText.getLangByKey('order', '{1}', '$&'), '$&败{1}'],
  ['text: without values its placeholders stay', localText.getLangById(5), '{1}败{0}'],
  ['text: the boot table has it', localText.getLangByKey('boot'), '进入'],
  ['text: the language table first', localText.getLangByKey('both'), '新'],
  ['text: no such key', localText.getLangByKey('constructor'), ''],
  ['text: a broken colour is white', localText.getColorByKey('order'), 0xffffff],
  // 0.5 x (2 x 0.02 + 23 x 0.01); 2 x 5 + 23 x 1; 2 x (2 x 3 + 23 x 1)
  ['skill: tens and ones', skill.getSkillDescById(1, 25), '13.5%,33,58'],
  ['skill: growth alone', skill.getSkillDescById(1, 25, true), '27%,33,29'],
  ['skill: level 0', skill.getSkillDescById(1, 0), '0%,0,0'],
  ['skill: one that cannot grow', skill.getSkillDescById(2, 5), '{1}'],
  ['soldiers: the whole chain', soldiers.getAllSoldierId(2), [1, 2, 3]],
  ['soldiers: the end of the chain', soldiers.getToSoldierId(3), 0],
  ['soul: below the first level', souls.getSoulLevel(7, 9), 0],
  ['soul: at a level', souls.getSoulLevel(7, 20), 2],
  [
    'city: features in the given order, unknown ones left out',
    features.getFeatures('3,9,2'),
    '险,富',
  ],
  ['vip: the level of its column', vip.getVipPowerCountByLevel(1, 3), 6],
  ['vip: past the last column', vip.getVipPowerCountByLevel(1, 4), Number.NaN],
  ['guide: steps by number, not by letter', guide.allForceKeys, ['1-2', '1-02', '1-10', '2-1']],
  ['map: hidden NPCs do not count', chapter.getNpcCounts(), 4],
  ['map: passed without what stands beside the corps', chapter.getPassCounts(), 1],
  ['map: one of three, and none of the corps', chapter.getCampaignProgress([1]), 31],
  ['map: all but the corps', chapter.getCampaignProgress([1, 2, 4]), 95],
  ['map: everything', chapter.getCampaignProgress([1, 2, 4, 5]), 100],
])('%s', (_name, found, expected) => {
  // `toEqual` compares lists by content and takes NaN as equal to NaN, which the case past the
  // last VIP column needs.
  expect(found).toEqual(expected);
});
