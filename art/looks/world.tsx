/*
 * Draws the world map with cities, resource points and marching columns, and the panel of one
 * chosen city over it. Cities, points and marches all give their place in map coordinates, which
 * go through placeOf and then spot to reach the screen. The map layers come first, then the bars,
 * the panel and the round buttons, so the controls lie above the map. The panel's facts are fixed
 * text and do not follow the choice of city.
 */
import { Picture } from '@/engine';
import {
  DialogFrame,
  GoldButton,
  GreenButton,
  INK,
  Part,
  PictureFrame,
  RedButton,
  RoundButton,
  Seal,
  Text,
} from '@/theme';
import { CITIES, placeOf } from '../scenes/world';
import type { Point } from '../world/Space';
import { at, type Fact, Facts, MainMenu, Pic, TopBar } from './kit';

/** A place of the map, whose middle stands in the middle of the screen. */
const spot = (place: Point) => {
  // The land picture is 1600 by 900 and the screen 1280 by 720, so 160 and 90 are cut off at each
  // side: (1600 - 1280) / 2 and (900 - 720) / 2. The point 800, 450 of the picture thus lands on
  // 640, 360, the middle of the screen.
  const [x, y] = placeOf(place);
  return at(x - 160, y - 90);
};

/**
 * Has to be spelt like a key of CITIES. Otherwise the panel still shows it as a title, but no city
 * gets the gold ring and the triangle.
 */
const CHOSEN = '襄阳';
/** Where the player may move. */
const OPEN = ['江陵', '汉中'];
/**
 * Number of each side in the file names of the city pictures: wei gives country_3_1. A side used
 * in CITIES needs an entry here as well as a name plate picture of its own.
 */
const PICTURES = { qun: 0, shu: 1, wu: 2, wei: 3 };

/**
 * Draws the cities in the order of CITIES, so where two overlap the later one lies on top. Within
 * a city the rings come first and lie under the picture. The name stands outside the scaled node,
 * which keeps its letters the same size for great and small cities; just its distance changes, 41
 * below against 35.
 */
const Cities = () => (
  <node>
    {Object.entries(CITIES).map(([name, [side, place, isGreat]]) => (
      <node {...spot(place)}>
        {name === CHOSEN && <Pic path="ui/scenes/marks/ring/gold" size={[150, 76]} y={-2} />}
        {OPEN.includes(name) && <Pic path="ui/scenes/marks/ring/jade" size={[118, 60]} y={-2} />}
        <node scale={isGreat ? 0.56 : 0.46}>
          <Picture path={`images/common/country/country_${PICTURES[side]}_1`} />
        </node>
        <Pic path={`ui/scenes/marks/name/${side}`} size={[74, 30]} y={isGreat ? -41 : -35}>
          <Text text={name} size={19} outline={3} x={-3} />
        </Pic>
        {name === CHOSEN && <Part part="ui/kit/triangle" scale={1.9} y={56} />}
      </node>
    ))}
  </node>
);

/** Resource points, the tower and the raid; some wear the flag of the corps that holds them. */
const POINTS = [
  ['江汉良田', 'farm', [113.5, 31], '汉'],
  ['关中沃土', 'farm', [106.5, 36.1], ''],
  ['太行银场', 'mine', [112.3, 36.35], '虎'],
  ['朱提银山', 'mine', [106.1, 28.9], ''],
  ['千里走单骑', 'tower', [109.75, 36.75], ''],
  ['跨服讨伐', 'raid', [103.9, 33.55], ''],
] as const;

/** Columns on the roads, for the eye alone. */
const MARCHES = [
  ['shu', [109.15, 32.45]],
  ['wei', [114.4, 34.8]],
  ['wu', [117.4, 30.75]],
] as const;

/**
 * The panel cuts this list after the fifth entry, the first half going left and the rest right.
 * Entries n and n + 5 therefore share a line, as 军团 and 军团等级 do, and an insertion shifts all that
 * follow.
 */
const FACTS: readonly Fact[] = [
  ['所属', '魏国'],
  ['军团', '虎豹骑'],
  ['繁荣', '12,860'],
  ['商业', '620'],
  ['军事', '750'],
  ['等级', '60级'],
  ['军团等级', '5级'],
  ['本周', '+1,240'],
  ['生产', '480'],
  ['城门', '已关'],
];

/**
 * Both columns of facts use the same y and step, which keeps their lines level. The button 迁入 is
 * drawn as not interactable.
 */
const CityPanel = () => (
  <DialogFrame title={CHOSEN} size={[372, 500]} {...at(1080, 336)}>
    <PictureFrame picture="ui/scenes/world/city" size={[344, 140]} y={154} />
    <Facts facts={FACTS.slice(0, 5)} width={166} step={29} size={18} x={-84} y={66} />
    <Facts facts={FACTS.slice(5)} width={166} step={29} size={18} x={86} y={66} />
    <Text text="开发冷却 00:12:36" size={18} color={INK.gold} y={-83} />
    <GoldButton text="进入" size={[164, 54]} x={-86} y={-126} />
    <RedButton text="攻打" size={[164, 54]} x={86} y={-126} />
    <GreenButton small text="迁入" interactable={false} size={[108, 46]} x={-114} y={-186} />
    <GreenButton small text="开发" size={[108, 46]} y={-186} />
    <GreenButton small text="开门" size={[108, 46]} x={114} y={-186} />
  </DialogFrame>
);

/** The empire on silk, with the chosen city's panel over the sea. */
export default (
  <node name="world" size="full">
    <Pic path="ui/scenes/world/land" size={[1600, 900]} />
    <Cities />
    {POINTS.map(([name, picture, place, flag]) => (
      <node {...spot(place)}>
        <node scale={0.42}>
          <Picture path={`images/MapIcon/WorldIcon/${picture}`} />
        </node>
        {flag !== '' && <Seal text={flag} size={[24, 24]} x={24} y={16} />}
        <Text text={name} size={18} outline={4} y={-27} />
      </node>
    ))}
    {MARCHES.map(([side, place]) => (
      <node {...spot(place)}>
        <Pic path={`ui/scenes/marks/march/${side}`} size={[70, 64]} y={6} />
      </node>
    ))}
    <TopBar />
    <MainMenu great="征战" />
    <CityPanel />
    <RoundButton colour="red" radius={36} icon="主城" caption="主城" {...at(48, 660)} />
    <RoundButton colour="bronze" radius={29} icon="农田" caption="资源" {...at(48, 567)} />
    <RoundButton colour="blue" radius={29} icon="城池" caption="郡县" {...at(48, 479)} />
    <RoundButton radius={20} {...at(48, 408)}>
      <Part part="ui/kit/eyeOpen" size={[26, 22]} />
    </RoundButton>
  </node>
);
