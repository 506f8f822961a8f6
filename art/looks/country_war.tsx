/*
 * Paints a siege from fixed sample data, in layers from back to front: land, those who wait, the
 * fight, the standings and the controls. LANES gives the height of each lane to everyone who
 * stands in it, and onWall the points for the guards, so the figures keep to the painted ground
 * when the scene's geometry changes. Bars and their texts are separate literals that have to
 * agree: 13260/20000 is 0.663, 16/20 is 0.8, and 214 attackers are 126 and 88.
 */
import { Bar, INK, Part, Plate, RoundButton, Seal, Text, Title } from '@/theme';
import { LANES, onWall } from '../scenes/country_war';
import { at, Pic } from './kit';

/** Attackers who wait for their turn beside the lanes, two in each. */
const WAITING = [
  ['赵子龙', '张文远'],
  ['锦马超', '卧龙先...'],
  ['许仲康', '关云长'],
  ['黄汉升', '夏侯渊'],
];
/** Defenders on the wall: how far along it. */
const GUARDS = [
  ['甘兴霸', -190],
  ['周公瑾', -104],
  ['陆伯言', 156],
] as const;

/**
 * The index in WAITING is the lane, so the four pairs fill lanes 0 to 3 and the fifth has nobody
 * waiting. The two of a pair stand at x 50 and 150.
 */
const Waiting = () => (
  <node>
    {GUARDS.map(([name, along]) => {
      // Guards are given by one number along the wall, and onWall turns it into a point, so they
      // need no heights of their own.
      const [x, y] = onWall(along);
      return (
        <node {...at(x, y)}>
          <Pic path="ui/scenes/country_war/idle/defenders" size={[100, 70]} y={15} />
          <Text text={name} size={16} outline={4} y={42} />
        </node>
      );
    })}
    {WAITING.map((names, lane) =>
      names.map((name, column) => (
        <node {...at(50 + column * 100, LANES[lane]!.y)}>
          <Pic path="ui/scenes/country_war/idle/attackers" size={[100, 70]} y={11} />
          <Text text={name} size={16} outline={4} y={-36} />
        </node>
      )),
    )}
    <Pic path="ui/scenes/country_war/flag/shu" size={[80, 136]} {...at(228, 216)} />
    <Pic path="ui/scenes/country_war/flag/wei" size={[80, 136]} {...at(228, 382)} />
  </node>
);

/**
 * One troop in a lane, read twice: TroopBody draws the figures, TroopSign what floats above them.
 * Missing flags mean an attacker who waits and whose fight is still open.
 */
interface Troop {
  /**
   * Index into LANES, from 0 to 4; a lane that does not exist there has no height to stand at.
   */
  lane: number;
  x: number;
  name: string;
  /**
   * A single character, as it has to fit on a seal of 22 by 22.
   */
  country: string;
  /** The places of its formation that are taken. */
  places: string;
  /**
   * Picks the folder of the picture, defenders or attackers; the sign looks the same for both
   * sides.
   */
  defends?: boolean;
  strikes?: boolean;
  /** Fights won in a row. */
  wins?: number;
  /**
   * Sets the mark beside the name; a troop that lost is also faded to opacity 140.
   */
  result?: 'won' | 'lost';
}

/**
 * Lanes 0 and 3 hold a pair that meets, the others a lone attacker. The marks in Fight are placed
 * by hand to suit these x values, so move them together.
 */
const TROOPS: readonly Troop[] = [
  { lane: 0, x: 412, name: '庞令明', country: '蜀', places: '24568', strikes: true, wins: 3 },
  { lane: 0, x: 604, name: '凌公绩', country: '吴', places: '12358', strikes: true, defends: true },
  { lane: 1, x: 726, name: '徐公明', country: '魏', places: '12358', strikes: true },
  { lane: 2, x: 500, name: '魏文长', country: '蜀', places: '24578', wins: 5 },
  { lane: 3, x: 680, name: '张儁乂', country: '魏', places: '24568', strikes: true, result: 'won' },
  {
    lane: 3,
    x: 876,
    name: '韩义公',
    country: '吴',
    places: '24578',
    defends: true,
    result: 'lost',
  },
  { lane: 4, x: 976, name: '百战老将', country: '蜀', places: '13579', strikes: true, wins: 2 },
];

/**
 * Side, formation and stance make up the path: the first troop asks for
 * "troop/attackers/24568/strikes". Each combination used in TROOPS therefore needs its own
 * picture.
 */
const TroopBody = ({ lane, x, places, defends, strikes, result }: Troop) => (
  <Pic
    path={`ui/scenes/country_war/troop/${defends ? 'defenders' : 'attackers'}/${places}/${strikes ? 'strikes' : 'waits'}`}
    size={[220, 160]}
    opacity={result === 'lost' ? 140 : 255}
    {...at(x, LANES[lane]!.y - 2)}
  />
);

/**
 * All widths follow the name at 18 for each character. Three characters give a plate of 98 with
 * the seal at -33, and the result at 69, which is 20 past the plate's edge for a name of any
 * length. Wins are compared with undefined, so a 0 would be shown as well.
 */
const TroopSign = ({ lane, x, name, country, wins, result }: Troop) => (
  <node {...at(x, LANES[lane]!.y - 62)}>
    <Plate size={[name.length * 18 + 44, 28]}>
      <Seal text={country} size={[22, 22]} x={-name.length * 9 - 6} />
      <Text text={name} size={18} x={13} />
    </Plate>
    {wins !== undefined && (
      <Text text={`${wins}连胜`} size={17} color={0xffc94e} outline={4} y={23} />
    )}
    {result && (
      <Pic
        path={`ui/scenes/country_war/${result}`}
        size={[48, 48]}
        x={name.length * 9 + 42}
        y={2}
      />
    )}
  </node>
);

/**
 * Bodies and signs go in separate passes, so that stones, volleys and neighbours cannot cover a
 * name. Each meeting mark lies halfway between its two troops: 412 and 604 give 508, 680 and 876
 * give 778.
 */
const Fight = () => (
  <node>
    {TROOPS.map((troop) => (
      <TroopBody {...troop} />
    ))}
    <Pic path="ui/scenes/country_war/meeting" size={[120, 120]} {...at(508, 238)} />
    <Pic path="ui/scenes/country_war/meeting" size={[120, 120]} {...at(778, 487)} />
    <Pic path="ui/scenes/country_war/stone" size={[260, 110]} {...at(578, 117)} />
    {[1, 4].map((lane) => {
      // The volleys take both values from the lane, so they follow when it moves: 42 less than its
      // foot, and 57 less than its y.
      const { y, foot } = LANES[lane]!;
      return (
        <Pic
          path="ui/scenes/country_war/volley"
          size={[200, 110]}
          {...at(foot + 8 - 50, y - 62 + 5)}
        />
      );
    })}
    {TROOPS.map((troop) => (
      <TroopSign {...troop} />
    ))}
    <Text text="+200" size={26} color={INK.gain} outline={5} {...at(1160, 148)} />
  </node>
);

/** Who attacks, the city, who defends, and how much of its wall still stands. */
const Standings = () => (
  <node>
    <Part part="ui/kit/shade" size={[1280, 110]} y={305} />
    <Part part="ui/kit/titlePlaque" size={[230, 62]} {...at(640, 40)}>
      <Title text="建业" size={38} y={1} />
    </Part>
    <Plate size={[424, 42]} {...at(318, 38)}>
      <Title text="攻" size={30} x={186} y={1} />
      <Seal text="蜀" size={[28, 28]} x={-188} />
      <Seal text="魏" size={[28, 28]} x={-156} />
      <Text text="214人" size={22} color={INK.gold} align="left" x={-134} />
      <Text text="(蜀国126人  魏国88人  )" size={18} align="left" x={-68} />
    </Plate>
    <Plate size={[184, 42]} {...at(842, 38)}>
      <Title text="守" size={30} x={-66} y={1} />
      <Seal text="吴" size={[28, 28]} x={-28} />
      <Text text="128人" size={22} color={INK.gold} align="left" x={-4} />
    </Plate>
    <Plate size={[310, 40]} {...at(1046, 112)}>
      <Pic path="glyph/defensive-wall/steel" size={[34, 34]} x={-132} />
      <Bar colour="red" width={246} height={22} progress={0.663} x={20} />
      <Text text="13260/20000" size={18} outline={4} x={20} />
    </Plate>
  </node>
);

/**
 * Caption, colour, glyph, radius, x and y. The button for the attack is not in this list, since it
 * has a sign instead of a golden glyph.
 */
const BUTTONS = [
  ['离开', 'dark', 'exit-door', 27, 1240, 40],
  ['战报', 'bronze', 'scroll-quill', 32, 48, 656],
  ['撤退', 'blue', 'flying-flag', 32, 134, 656],
  ['自动', 'green', 'crossed-swords', 32, 1096, 656],
] as const;

/**
 * The lower shade is the one from Standings turned upside down, at -305 instead of 305, so that
 * both darken towards their edge of the screen.
 */
const Controls = () => (
  <node>
    <Part part="ui/kit/shade" size={[1280, 110]} scale={[1, -1]} y={-305} />
    {BUTTONS.map(([caption, colour, glyph, radius, x, y]) => (
      <RoundButton
        colour={colour}
        radius={radius}
        icon={`glyph/${glyph}/gold`}
        caption={caption}
        {...at(x, y)}
      />
    ))}
    <Plate size={[310, 40]} {...at(880, 672)}>
      <Pic path="glyph/hearts/red" size={[32, 32]} x={-130} />
      <Bar colour="green" width={240} height={22} progress={0.8} x={20} />
      <Text text="16/20" size={18} outline={4} x={20} />
    </Plate>
    <RoundButton radius={58} icon="征战" caption="攻打" {...at(1206, 646)} />
  </node>
);

/** A siege at sunset: five lanes lead to the wall of the city. */
export const CountryWar = ({ begun }: { begun: boolean }) => (
  <node name="country_war" size="full">
    <Pic path="ui/scenes/country_war/land/建业/吴" size={[1600, 900]} />
    <Waiting />
    {begun && <Fight />}
    <Standings />
    <Controls />
  </node>
);

/**
 * Shown with the fight under way; without begun, the land, the waiting troops, the standings and
 * the controls remain.
 */
export default <CountryWar begun />;
