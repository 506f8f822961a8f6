/*
 * Draws the war map with its cities, routes and marches, and the player's panels over it.
 * Everything on the map is a child of the land picture, which is shrunk by ZOOM and shifted so
 * that MIDDLE falls on the centre of the screen. Routes shrink with the land, while cities, names
 * and marches undo the scale through marks. The order of the layers matters: routes, cities,
 * marches, then the signs of the cities and the player's own march, so that names stay readable.
 */
import { Bar, INK, Note, Part, RoundButton, Seal, Text, Title } from '@/theme';
import { walk } from '../land/ways';
import { CITIES, frameOf, MAP, wayThrough } from '../scenes/new_world';
import { at, type Fact, Facts, MainMenu, Pic } from './kit';

/** How large the map is shown, and which of its places stands in the middle of the screen. */
const ZOOM = 0.64;
/**
 * In pixels of the map, counted from its upper left corner. The land is moved by the opposite of
 * this point's spot, times ZOOM, and the frame on the small map is centred on it too.
 */
const MIDDLE = { x: 1470, y: 905 };

/** A place of the map, seen from the map's middle. */
const spot = ({ x, y }: { x: number; y: number }) => ({
  x: x - MAP.width / 2,
  y: MAP.height / 2 - y,
});

/**
 * Indexed by the country number of a city, so the order must agree with the numbers in CITIES.
 */
const HOMES = ['qun', 'shu', 'wu', 'wei'];
/** Cities that have changed hands. */
const TAKEN: Readonly<Record<string, string>> = {
  襄阳: 'shu',
  江陵: 'shu',
  潼关: 'shu',
  宛城: 'shu',
  洛阳: 'wei',
  虎牢关: 'wei',
  寿春: 'wei',
  徐州: 'wu',
};
/**
 * An entry in TAKEN wins over the home country, so 洛阳 flies the flag of wei whatever its number
 * says. Flags on the map and dots on the small map both ask here and cannot disagree.
 */
const holderOf = ({ name, country }: (typeof CITIES)[number]) => TAKEN[name] ?? HOMES[country]!;

/** Cities that are fought for, and how much of their walls still stands. */
const FOUGHT: Readonly<Record<string, readonly [text: string, part: number]>> = {
  许昌: ['城防7260/1万', 0.6],
  寿春: ['城防5130/8000', 0.64],
};

/** How far a city reaches up and down, and how far left of its middle its flag stands. */
const REACH: Readonly<Record<string, readonly [tall: number, flag: number]>> = {
  ducheng: [40, 52],
  yiji: [36, 44],
  erji: [30, 36],
  guan2: [34, 32],
  lingtian: [30, 0],
  wukui: [42, 0],
  shanyue: [26, 0],
};

/**
 * Sorted from the top of the map downwards, so a city further down is drawn over the one behind
 * it. toSorted returns a new array and leaves the shared CITIES as it is.
 */
const cities = CITIES.toSorted((one, other) => one.y - other.y).map((city) => {
  // Cuts off everything up to the last slash and everything from the first dot after it: a path
  // ending in /erji.png becomes erji.
  const icon = city.icon.replace(/.*\/|\..*/g, '');
  // Each icon used in CITIES needs an entry in REACH; without one, taking the pair apart throws as
  // soon as the module loads.
  const [tall, flag] = REACH[icon]!;
  return { ...city, icon, tall, flag };
});

/** What is shown in pixels of the screen, however large the map is. */
const marks = (place: { x: number; y: number }) => ({ ...spot(place), scale: 1 / ZOOM });

/**
 * Inside marks a unit is a pixel of the screen, so the picture is multiplied by ZOOM to keep its
 * size on the map: 200 by 170 there, 128 by about 109 here. Ring, flag and fire keep their size at
 * any zoom. A flag distance of 0 means that the place has no flag.
 */
const City = ({ city }: { city: (typeof cities)[number] }) => (
  <node {...marks(city)}>
    {city.name === '襄阳' && <Pic path="ui/scenes/marks/ring/jade" size={[136, 72]} y={-4} />}
    <Pic path={`ui/scenes/new_world/city/${city.icon}`} size={[200 * ZOOM, 170 * ZOOM]} y={5} />
    {city.flag > 0 && (
      <Pic path={`ui/scenes/marks/flag/${holderOf(city)}`} size={[44, 76]} x={-city.flag} y={12} />
    )}
    {city.name in FOUGHT && <Pic path="ui/scenes/marks/fire" size={[120, 110]} y={20} />}
  </node>
);

/** The name of a city and what is going on there; nothing covers it. */
const CitySigns = ({ city: { name, tall, ...place } }: { city: (typeof cities)[number] }) => {
  // Undefined for a city at peace, which then shows its name alone. The signs keep clear of the
  // picture by its tall value: for yiji with 36 the name stands at -38 and the bar of the walls at
  // 44.
  const walls = FOUGHT[name];
  return (
    <node {...marks(place)}>
      <Text text={name} size={20} outline={5} y={-tall - 2} />
      {walls && (
        <node y={tall + 8}>
          <Pic path="ui/sign/征战" size={[46, 46]} y={28} />
          <Bar colour="red" width={126} height={18} progress={walls[1]} />
          <Text text={walls[0]} size={16} outline={4} />
        </node>
      )}
      {name === '江陵' && (
        <Pic path="ui/scenes/marks/pennon" size={[92, 40]} y={tall + 24}>
          <Title text="集结" size={24} y={3} />
        </Pic>
      )}
      {name === '襄阳' && <Part part="ui/kit/triangle" scale={1.9} y={tall + 20} />}
    </node>
  );
};

/** Country, route, how much of it is done, and how many march. */
const MARCHES = [
  ['wu', '柴桑-庐江-江夏', 0.32, 96],
  ['wu', '柴桑-夏口-襄阳', 0.42, 64],
  ['wei', '邺城-白马津-许昌', 0.3, 210],
  ['shu', '汉中-长安', 0.5, 150],
  ['shu', '永安-夷陵', 0.5, 88],
] as const;
/**
 * The stops, joined by hyphens, serve both as the way to follow and as the end of the route
 * picture's path. Route and OwnMarch share this constant, so the marker stays on its road.
 */
const OWN = '襄阳-宛城-许昌';

/**
 * The picture is as large as the frame round its way and is centred on that frame's middle. It
 * goes through spot and not marks, because a road has to shrink with the land beneath it.
 */
const Route = ({ side, cities: stops }: { side: string; cities: string }) => {
  const { size, middle } = frameOf(wayThrough(stops));
  const [x, y] = middle;
  return (
    <Pic path={`ui/scenes/new_world/route/${side}/${stops}`} size={size} {...spot({ x, y })} />
  );
};

/**
 * Finds where a march stands after a portion of its way, from 0 to 1; anything beyond would pick a
 * step that is not there. With 51 steps, 0.32 gives index 16. A heading steeper than a quarter
 * turn to either side counts as left, and straight up or down as right.
 */
function placeOn(stops: string, part: number) {
  const steps = walk(wayThrough(stops), 6);
  const step = steps[Math.round(part * (steps.length - 1))]!;
  return { ...step, side: Math.abs(step.angle) > Math.PI / 2 ? 'left' : 'right' };
}

/**
 * Two different sides meet here: the first names the country, and place.side tells which way the
 * marching picture faces.
 */
const March = ({ march: [side, stops, part, men] }: { march: (typeof MARCHES)[number] }) => {
  const place = placeOn(stops, part);
  return (
    <node {...marks(place)}>
      <Pic path={`ui/scenes/marks/march/${side}/${place.side}`} size={[86, 79]} y={27} />
      <Text text={`${men}人`} size={16} outline={4} y={-12} />
    </node>
  );
};

/**
 * Stands at 0.7 of the player's route. It is larger than the other marches, has a golden ring
 * under it and shows a time in place of a number of men.
 */
const OwnMarch = () => (
  <node {...marks(placeOn(OWN, 0.7))}>
    <Pic path="ui/scenes/marks/ring/gold" size={[116, 60]} />
    <Pic path="ui/scenes/marks/march/shu" size={[120, 110]} y={37} />
    <Part part="ui/kit/levelPlate" size={[96, 26]} y={-32}>
      <Text text="00:01:26" size={18} />
    </Part>
  </node>
);

/** The whole map at a tenth, with a frame round what the screen shows. */
const SmallMap = () => {
  // Pixels of the small map for each pixel of the whole one. The screen shows 1280 / 0.64 = 2000
  // by 1125 pixels of the map, so the frame becomes 176 by 99.
  const scale = 0.088;
  // The same turn to a middle origin as on the large map, then shrunk, so dots and frame agree
  // with the picture beneath them.
  const small = ({ x, y }: { x: number; y: number }) => ({
    x: spot({ x, y }).x * scale,
    y: spot({ x, y }).y * scale,
  });
  return (
    <Part part="ui/kit/panelPlain" size={[284, 176]} {...at(1134, 91)}>
      <Pic path="ui/scenes/new_world/small" size={[MAP.width * scale, MAP.height * scale]} />
      {cities.map((city) => (
        <Pic path={`ui/scenes/marks/dot/${holderOf(city)}`} size={[11, 11]} {...small(city)} />
      ))}
      <Pic
        path="ui/scenes/marks/frame"
        size={[(1280 / ZOOM) * scale, (720 / ZOOM) * scale]}
        {...small(MIDDLE)}
      />
    </Part>
  );
};

/**
 * Caption, icon and colour of each round button, set 58 apart from x 358. The tick is given to 自动
 * by its caption, so renaming that entry would lose it.
 */
const ORDERS = [
  ['奖励', 'ui/sign/宝箱', 'bronze'],
  ['定位', 'glyph/compass/gold', 'blue'],
  ['集结', 'glyph/flying-flag/gold', 'red'],
  ['自动', 'glyph/crossed-swords/gold', 'green'],
] as const;

/** The player in the war, in the upper left corner. */
const WarBar = () => (
  <node>
    <Part part="ui/kit/menuBoard" size={[590, 114]} scale={[-1, -1]} {...at(295, 57)} />
    <Part part="ui/kit/rounds/green" size={[96, 96]} {...at(60, 52)} />
    <Pic path="round/刘备" size={[90, 90]} {...at(60, 52)} />
    <Part part="ui/kit/avatarRing" {...at(60, 52)} />
    <Part part="ui/kit/expArc" {...at(60, 52)} />
    <Part part="ui/kit/levelPlate" size={[84, 24]} {...at(60, 99)}>
      <Text text="主公:86" size={17} />
    </Part>
    <Text text="百战老将" size={22} align="left" {...at(122, 24)} />
    <Seal text="蜀" {...at(230, 24)} />
    <Part part="ui/kit/goldTag" {...at(282, 24)}>
      <Text text="连捷" size={17} color={0x5a2d10} />
    </Part>
    <Note text="积分" align="left" {...at(122, 56)} />
    <Text text="1280" color={INK.gold} align="left" {...at(164, 56)} />
    <Note text="所在" align="left" {...at(226, 56)} />
    <Text text="襄阳" align="left" {...at(268, 56)} />
    <Bar colour="green" width={188} height={18} progress={0.8} {...at(216, 87)} />
    <Text text="生命 16/20" size={16} outline={4} {...at(216, 87)} />
    {ORDERS.map(([name, icon, colour], index) => (
      <RoundButton
        colour={colour}
        radius={24}
        icon={icon}
        caption={name}
        {...at(358 + index * 58, 40)}
      >
        {name === '自动' && <Part part="ui/kit/tick" scale={0.8} x={16} y={-12} />}
      </RoundButton>
    ))}
  </node>
);

/**
 * Typed as Fact because a row may carry a colour as its third value, as the last one does.
 */
const COUNTERS: readonly Fact[] = [
  ['占领次数', '1/2'],
  ['强占冷却', '00:18:42'],
  ['掠夺次数', '2/3'],
  ['刺探次数', '4/5'],
  ['搜查次数', '3/5'],
  ['国战结束', '00:42:16', INK.gain],
];

/**
 * Caption and the name of its picture under ui/sign, which often differ. The four stand 76 apart,
 * from 130 to 358, on a board 432 wide; a fifth at 434 would leave it.
 */
const LEFT_MENU = [
  ['郡县', '城池'],
  ['资源', '农田'],
  ['存阵', '阵'],
  ['帮助', '帮助'],
] as const;

/** The countries at war over a land of small cities; the only red road is the player's own march. */
export default (
  <node name="new_world" size="full">
    <Pic
      path="ui/scenes/new_world/land"
      size={[MAP.width, MAP.height]}
      scale={ZOOM}
      x={-spot(MIDDLE).x * ZOOM}
      y={-spot(MIDDLE).y * ZOOM}
    >
      {MARCHES.map(([side, stops]) => (
        <Route side={side} cities={stops} />
      ))}
      <Route side="own" cities={OWN} />
      {cities.map((city) => (
        <City city={city} />
      ))}
      {MARCHES.map((march) => (
        <March march={march} />
      ))}
      {cities.map((city) => (
        <CitySigns city={city} />
      ))}
      <OwnMarch />
    </Pic>
    <Pic path="ui/scenes/marks/dusk" size={[1280, 720]} />
    <SmallMap />
    <RoundButton
      colour="bronze"
      radius={27}
      icon="glyph/scroll-quill/gold"
      caption="战报"
      {...at(1242, 226)}
    />
    <RoundButton
      colour="red"
      radius={27}
      icon="glyph/exit-door/gold"
      caption="撤退"
      {...at(1242, 310)}
    />
    <WarBar />
    <Part part="ui/kit/panelPlain" size={[212, 190]} {...at(110, 215)}>
      <Facts facts={COUNTERS} width={184} step={27} size={18} y={67} />
    </Part>
    <Part part="ui/kit/arrow" size={[16, 24]} scale={[-1, 1]} {...at(229, 150)} />
    <MainMenu great="征战" />
    <Part part="ui/kit/menuBoard" size={[432, 84]} scale={[-1, 1]} {...at(216, 678)} />
    {LEFT_MENU.map(([name, sign], index) => (
      <node {...at(130 + index * 76, 670)}>
        <Pic path={`ui/sign/${sign}`} size={[50, 50]} y={8} />
        <Text text={name} size={18} outline={4} y={-29} />
      </node>
    ))}
    <RoundButton colour="red" radius={36} icon="主城" caption="主城" {...at(48, 660)} />
    <RoundButton radius={20} {...at(30, 588)}>
      <Part part="ui/kit/eyeOpen" size={[26, 22]} />
    </RoundButton>
  </node>
);
