import { onScreen } from '@/core/common/onScreen';
import { Button, Mask, Sprite } from '@/engine';
import type { PrefabHandler } from '@/engine/prefabHandler';
import { CellSelection, LowerEdge, Part, Pulse, RoundButton, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import { BracketFight } from './BracketFight';
import { BracketSeat } from './BracketSeat';
import { BracketStage } from './BracketStage';
import { FighterFigure } from './FighterFigure';
import { WAYS, Way, type WayKind, type WayProps } from './Way';
import { WayLight } from './WayLight';

/** Blocks of a bracket that runs in from both sides. All places are measured from the upper left of the screen. */

const PICTURES = 'ui/scenes/competition/';
const RIGHT = 1280;

/** Place of a seat or fight in the left half; the right half is mirrored. */
interface Spot {
  readonly x: number;
  readonly y: number;
  /** Start and direction of the way to the next fight; missing for the last ones. */
  readonly way?: { readonly kind: WayKind; readonly x: number; readonly down: number };
}

const spotAt = ({ x, y, way }: Spot, isLeft: boolean) => {
  const across = isLeft ? 1 : -1;
  return {
    place: onScreen(isLeft ? x : RIGHT - x, y),
    way: way && { kind: way.kind, across, down: way.down, x: across * (way.x - x) },
  };
};

/** Length to the bend, and time at which the light runs over each kind of way. */
const TURNS = { seat: [52, 0, 0.45], fight: [68, 0.45, 1], last: [94, 0, 1] } as const;

const Light = ({ kind }: { kind: WayKind }) => {
  const [turn, from, to] = TURNS[kind];
  const [across, down] = WAYS[kind];
  return (
    <node name="light" active={false}>
      <WayLight turn={turn} across={across} down={down} from={from} to={to} />
      <Pic path="ui/scenes/boards/blaze" size={[64, 64]} />
    </node>
  );
};

/** Is lit once somebody has won his way; along the player's own a light runs. */
const WonWay = ({ way }: { way?: WayProps }) =>
  way ? (
    <Way name="line" look="won" {...way} active={false}>
      <Light kind={way.kind} />
    </Way>
  ) : (
    <node name="line" active={false} />
  );

/** Both halves of a row, the left one first. */
const sides = (spots: readonly Spot[]) =>
  [true, false].flatMap((isLeft) => spots.map((spot) => ({ isLeft, ...spotAt(spot, isLeft) })));

/** Ways without a winner, drawn below everything else. */
export const OpenWays = ({ spots }: { spots: readonly Spot[] }) => (
  <node name="ways">
    {sides(spots).map(({ place, way }) => way && <Way {...way} x={place.x + way.x} y={place.y} />)}
  </node>
);

interface SeatsProps {
  spots: readonly Spot[];
  size: number;
  plate: readonly [width: number, height: number];
  letters: number;
}

/** The heads of those who take part: "8_0" to "8_7" for eight. */
export const Seats = ({ spots, size, plate, letters }: SeatsProps) =>
  sides(spots).map(({ isLeft, place, way }, index) => (
    <node name={`${2 * spots.length}_${index}`} size={[size, size]} {...place}>
      <BracketSeat ground={isLeft ? 'ui/kit/cells/2' : 'ui/kit/cells/5'} />
      <WonWay way={way} />
      <Part part="ui/kit/cellEmpty" name="quality" size={[size, size]} />
      <node name="icon" size={[size * 0.88, size * 0.88]}>
        <Sprite sizing="custom" />
      </node>
      <CellSelection size={size} active={false} />
      <Part part="ui/kit/plate" name="player" size={plate} y={-size / 2} />
      <Text name="label" size={letters} width={plate[0] - 10} shrink y={-size / 2} />
    </node>
  ));

interface FightsProps {
  spots: readonly Spot[];
  radius: number;
  /** Gets the number of the fight that is tapped. */
  click: PrefabHandler;
}

/** The fights between them: "4_0" to "4_3" for four. */
export const Fights = ({ spots, radius, click }: FightsProps) =>
  sides(spots).map(({ place, way }, index) => (
    <node name={`${2 * spots.length}_${index}`} {...place}>
      <BracketFight />
      <WonWay way={way} />
      <Part part="ui/kit/rounds/bronze" name="fight" size={[2 * radius, 2 * radius]}>
        <Pic name="sign" path="ui/sign/征战" size={[1.2 * radius, 1.2 * radius]} />
        <Face radius={radius} />
        <Button click={`${click}:${index}`} />
      </Part>
    </node>
  ));

/** Head of a winner, with swords below it that lead to the fight. */
const Face = ({ radius }: { radius: number }) => (
  <node name="face" active={false} scale={radius / 34}>
    <node name="mask" size={[70, 70]}>
      <Mask shape="ellipse" />
      <Part part="ui/kit/rounds/dark" size={[78, 78]} />
      <node name="icon" size={[74, 74]} y={-2}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/avatarRing" size={[78, 78]} />
    <Part part="ui/kit/rounds/dark" size={[34, 34]} y={-36}>
      <Pic path="ui/sign/征战" size={[22, 22]} />
    </Part>
  </node>
);

const Figure = ({ name, x, isLeft }: { name: string; x: number; isLeft: boolean }) => (
  <node name={name} scale={[isLeft ? 1 : -1, 1]} {...onScreen(x, 652)}>
    <FighterFigure />
    <node name="figure" size={[399, 522]} anchor={[0.5, 0]} opacity={0}>
      <Sprite sizing="custom" />
    </node>
  </node>
);

const Plate = ({ name, x }: { name: string; x: number }) => (
  <Part part="ui/kit/plate" name={name} size={[190, 38]} {...onScreen(x, 622)}>
    <Text name="name" size={24} width={176} shrink />
  </Part>
);

/** The platform with the two who fight, the disc of their fight between them, and the drum that calls for cheers. */
export const Platform = () => (
  <>
    <node name="stage">
      <BracketStage />
      <Pic
        name="glow"
        path="ui/scenes/boards/blaze"
        size={[470, 470]}
        opacity={190}
        {...onScreen(462, 330)}
      />
      <Figure name="left" x={485} isLeft />
      <Figure name="right" x={795} isLeft={false} />
      <Pic path={`${PICTURES}platform`} size={[720, 200]} {...onScreen(640, 600)} />
      <Plate name="left_name" x={470} />
      <Plate name="right_name" x={810} />
    </node>
    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <Pic path="ui/scenes/boards/blaze" size={[210, 210]} {...onScreen(640, 500)}>
      <Pulse />
    </Pic>
    <Pic name="center" path={`${PICTURES}final`} size={[120, 120]} {...onScreen(640, 500)}>
      <Title name="label" text="#competition.final#" size={32} width={270} y={-58} />
      <Button click="onCenter" />
    </Pic>
    <RoundButton
      name="cheer"
      radius={58}
      icon="drum"
      caption="#4833#"
      click="onCheer"
      {...onScreen(640, 650)}
    />
  </>
);
