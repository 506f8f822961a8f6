/*
 * Turns two text tables, one of cities and one of roads, into the table RedLandMap, and then works
 * out the places of the resource lands for RLRes1 and RLRes2. The work is done at import, from top
 * to bottom: cities are parsed first because the roads look up their ends among them. No chance is
 * involved; bends and places come from list positions, so moving an entry in a list changes what
 * is written.
 */
import { NEW_WORLD_CITY_TYPE, RedLandType } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './writeTable';

/** Between `LAND_RES` and `WU_KUI` lie the cities that countries fight over. */
const KINDS = {
  ducheng: { cityType: 2, defend: 20000 },
  yiji: { cityType: 3, defend: 12000 },
  erji: { cityType: 4, defend: 8000 },
  guan2: { cityType: 5, defend: 15000 },
  lingtian: { cityType: NEW_WORLD_CITY_TYPE.LAND_RES, defend: 0 },
  wukui: { cityType: NEW_WORLD_CITY_TYPE.WU_KUI, defend: 0 },
  shanyue: { cityType: NEW_WORLD_CITY_TYPE.SHAN_YUE, defend: 0 },
};

/** The cities: id, name, kind, country, place from the top left corner of the map. */
const CITIES = `
11 成都 ducheng SHU 430 1260
12 汉中 yiji SHU 830 900
13 梓潼 erji SHU 590 1040
14 江州 yiji SHU 740 1370
15 永安 erji SHU 1040 1180
16 建宁 erji SHU 450 1590
21 建业 ducheng WU 2360 1050
22 柴桑 yiji WU 1960 1250
23 会稽 yiji WU 2630 1300
24 庐江 erji WU 2110 1000
25 长沙 erji WU 1640 1450
26 交州 erji WU 1300 1670
31 邺城 ducheng WEI 1660 300
32 晋阳 yiji WEI 1290 230
33 蓟城 erji WEI 2060 170
34 北海 erji WEI 2260 400
35 许昌 yiji WEI 1790 700
36 宛城 erji WEI 1530 840
41 洛阳 yiji NEUTRAL 1480 600
42 长安 yiji NEUTRAL 980 600
43 襄阳 yiji NEUTRAL 1390 1020
44 江陵 erji NEUTRAL 1370 1250
45 寿春 erji NEUTRAL 2020 820
46 徐州 erji NEUTRAL 2250 690
47 虎牢关 guan2 NEUTRAL 1640 560
48 潼关 guan2 NEUTRAL 1220 640
51 灵田 lingtian NEUTRAL 760 380
52 武魁台 wukui NEUTRAL 1890 470
53 山越洞 shanyue NEUTRAL 2230 1500
54 孤山 erji NEUTRAL 2820 1640
`;

/** The roads between them; "~" marks a way by water. */
const ROADS = `
11-13 11-14 11-16 13-12 13-14 14~15 12-42 12-15 15~44 16-26
21-24 21-23 21~22 24-22 24-45 22~25 25-44 25-26 23-53 22-53
31-32 31-33 31-47 31-52 33-34 34-46 35-36 35-47 35-45 36-43 36-41
41-47 41-48 48-42 42-51 32-48 43-44 43~22 45-46 46-21 52-35 41-43
`;

const cities = CITIES.trim()
  .split('\n')
  .map((line) => {
    // Splits at single blanks, so a name must not contain one, and two blanks in a row would shift
    // the fields.
    const [ident, name, icon, country, x, y] = line.split(' ');
    // The kind also names the picture and settles the strength: 20000 gives a repair of 200 and
    // makes the city open to attack, 0 gives 0 for both.
    const { cityType, defend } = KINDS[icon as keyof typeof KINDS];
    return {
      ident: Number(ident),
      name,
      x: Number(x),
      y: Number(y),
      country: COUNTRY_TYPE[country as keyof typeof COUNTRY_TYPE],
      icon: `NewWorld/${icon}.png`,
      defend,
      canAttack: defend > 0 ? 1 : 0,
      cityType,
      repair: Math.round(defend / 100),
      origin: 0,
    };
  });

/**
 * Both ends of a road must be listed in CITIES, since the result is used without a test for
 * undefined.
 */
const cityOf = (ident: string) => cities.find((city) => city.ident === Number(ident))!;

/** A road swings a little to one side, so that the net looks grown and not ruled. */
const roads = ROADS.trim()
  .split(/\s+/)
  .map((road, index) => {
    const [from, to] = road.split(/[-~]/).map(cityOf);
    const swing = index % 2 ? 0.12 : -0.12;
    // The sine is 0 at both ends, so a road meets its cities exactly, and 1 in the middle, where
    // it lies aside by 0.12 of its length. For 11-13, the first road, the middle is (510, 1150)
    // before the swing and (484, 1131) after it.
    const bend = (share: number) => {
      const aside = swing * Math.sin(share * Math.PI);
      return {
        x: Math.round(from.x + (to.x - from.x) * share - (to.y - from.y) * aside),
        y: Math.round(from.y + (to.y - from.y) * share + (to.x - from.x) * aside),
      };
    };
    const pathType = road.includes('~') ? 1 : 0;
    return {
      ident: index + 1,
      fromCity: from.ident,
      toCity: to.ident,
      Point: [0, 0.25, 0.5, 0.75, 1].map(bend),
      Line: [0, 1, 2, 3].map(() => ({ pathType })),
    };
  });

writeTable('RedLandMap', { Object: byIdent(cities), Path: byIdent(roads) });

// The resource lands, spread over the same map.
const LANDS = [
  { file: 'RLRes1', type: RedLandType.HUGE, name: '天府沃野', icon: 'huge', count: 4 },
  { file: 'RLRes1', type: RedLandType.BIG, name: '万顷良田', icon: 'big', count: 10 },
  { file: 'RLRes2', type: RedLandType.SMALL, name: '山间田亩', icon: 'small', count: 20 },
];
/**
 * The remainders keep x within 300 to 2699 and y within 250 to 1549, while the type shifts the
 * start so that the kinds do not fall on the same places.
 */
const lands = LANDS.flatMap(({ count, icon, ...land }) =>
  Array.from({ length: count }, (_, index) => ({
    ...land,
    icon: `NewWorld/land_${icon}.png`,
    x: 300 + ((index * 997 + land.type * 401) % 2400),
    y: 250 + ((index * 613 + land.type * 257) % 1300),
  })),
);
for (const name of ['RLRes1', 'RLRes2']) {
  const rows = lands.filter((land) => land.file === name);
  // Numbers restart at 1 in each file: RLRes1 holds 1 to 14, the huge lands first. The field
  // `file` only sorts the rows and is dropped here.
  writeTable(name, {
    Map: byIdent(rows.map(({ file, ...land }, index) => ({ ident: index + 1, ...land }))),
  });
}
