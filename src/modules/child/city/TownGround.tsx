/*
 * Builds the town as a tree of pieces on a slanted ground plan, for `Town` to paint. Spots are
 * given along the two streets and turned into sheet positions by `onSheet`, while their sum
 * decides which piece covers which. `Town.show` then sets the season's pictures and activates the
 * pieces whose stage has been reached. It finds the land, wall, hall and name by path, so those
 * node names must stay as they are.
 */
import { BRUSH_FONT, Label, Picture, type PrefabContent } from '@/engine';
import { Passage } from '@/modules/main_city/Passage';
import { INK } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { Slanted } from './Slanted';
import { Town } from './Town';
import { TownPiece } from './TownPiece';

/** Place on the ground of the town, from its middle along both streets. */
type Spot = readonly [x: number, y: number];

/** Size and foot of the pictures. */
const SHEET = { size: [300, 280], anchor: [0.5, 1 - 200 / 280] } as const;
/** Size and foot of the near walls. */
const WALLS = { size: [1010, 410], anchor: [0.5, 1 - 150 / 410] } as const;

/** Houses, four for each stage of prosperity. */
const HOMES: readonly (readonly [look: string, ...Spot])[] = [
  ['thatch', 64, 168],
  ['slateTurned', 178, 96],
  ['slate', -182, -60],
  ['thatchTurned', 186, 170],
  ['slate', 122, 132],
  ['slateTurned', -184, 10],
  ['red', 128, 66],
  ['slate', 64, 96],
  ['slateTurned', 186, 20],
  ['slate', -108, -176],
  ['redTurned', 128, 180],
  ['slate', -178, -120],
];
/**
 * The order of `HOMES` decides when a house appears: indexes 0 to 3 get stage 1, 4 to 7 stage 2
 * and 8 to 11 stage 3. Inserting a house in the middle shifts the later ones.
 */
const HOMES_A_STAGE = 4;

/** Places of the affairs. */
const PLACES: readonly (readonly [look: string, ...Spot])[] = [
  ['security', -134, 44],
  ['business', 122, -70],
  ['military', -130, 140],
  ['news', 172, -164],
];

/**
 * Plants get no stage of their own, so `Piece` gives them stage 1 and they show from the first
 * stage on.
 */
const GREEN: readonly (readonly [look: string, ...Spot])[] = [
  ['poplar', -96, -30],
  ['pine', 62, -120],
  ['elm', 96, -168],
  ['poplar', -150, -150],
  ['plum', -60, -180],
  ['pine', 36, 60],
  ['poplar', 40, 140],
  ['elm', -32, 176],
  ['plum', 200, -110],
  ['pine', -206, 70],
  ['elm', 160, 60],
  ['plum', 92, 160],
];

/**
 * These people stay at their spots and, like the plants, belong to stage 1.
 */
const FOLK: readonly (readonly [look: string, ...Spot])[] = [
  ['woman', 60, 8],
  ['man', 110, 14],
  ['elder', 90, 24],
  ['woman', 140, 8],
  ['man', -110, 156],
  ['elder', -6, -30],
];
/** People who walk up and down the two streets. */
const WALKERS: readonly { look: string; from: Spot; to: Spot; begun: number }[] = [
  { look: 'man', from: [0, 190], to: [0, 20], begun: 0.4 },
  { look: 'woman', from: [-190, 10], to: [60, 10], begun: 0.2 },
  { look: 'elder', from: [6, 20], to: [210, 12], begun: 0.7 },
];

/** Way of the boat on the river outside the gate. */
const RIVER = { y: 316, from: -60, to: 620 } as const;
/** Height of the sky above the painting. */
const SKY = 900;
/**
 * Each y serves both ends of the passage, so a cloud drifts level from -900 to 900, beyond the
 * land's edges at -800 and 800.
 */
const CLOUDS = [
  { y: 152, scale: 0.9, begun: 0.12 },
  { y: 160, scale: 0.66, begun: 0.6 },
] as const;

/**
 * Going along x leads right and down, along y left and down, each falling one unit for two
 * sideways. The spot [64, 168] becomes [-104, -116].
 */
const onSheet = ([x, y]: Spot): Spot => [x - y, -(x + y) / 2];

/** Piece of the town; nearer ones are drawn in front. */
const Piece = ({
  look,
  at,
  stage = 1,
  children,
  ...place
}: Place & { look: string; at: Spot; stage?: number; children?: PrefabContent }) => {
  // The sheet position only places the node; depth needs the untouched spot.
  const [x, y] = onSheet(at);
  // A larger sum lies lower on the sheet and is drawn later: [64, 168] gets z 232 and covers
  // [-182, -60] with -242. Since `place` is spread last, a given z wins. The bridge needs this, as
  // its own sum of 316 would put it before most houses instead of behind them.
  return (
    <node x={x} y={y} z={at[0] + at[1]} {...SHEET} {...place}>
      <Picture sizing="custom" />
      <TownPiece look={look} stage={stage} />
      {children}
    </node>
  );
};

/** Node of a `Town`: a small walled town between river and fields. */
export const TownGround = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <node {...place}>
    <Town />
    <Pic name="land" path="" size={[1600, 900]} />
    {CLOUDS.map(({ y, begun, scale }) => (
      <Pic path="ui/world/cloud" size={[150, 60]} scale={scale} opacity={225} y={y}>
        <Passage from={[-SKY, y]} to={[SKY, y]} speed={5} begun={begun} />
      </Pic>
    ))}
    <node name="court" x={-124} y={-24}>
      <Piece look="boat" at={[RIVER.from, RIVER.y]} z={-999}>
        <Passage
          from={onSheet([RIVER.from, RIVER.y])}
          to={onSheet([RIVER.to, RIVER.y])}
          speed={8}
          begun={0.3}
        />
      </Piece>
      <Piece look="bridge" at={[0, RIVER.y]} z={-998} />
      <Piece name="hall" look="cityWhite" at={[-30, -92]} />
      {PLACES.map(([look, ...at]) => (
        <Piece look={look} at={at} />
      ))}
      {HOMES.map(([look, ...at], index) => (
        <Piece look={look} at={at} stage={1 + Math.floor(index / HOMES_A_STAGE)} />
      ))}
      {[...GREEN, ...FOLK].map(([look, ...at]) => (
        <Piece look={look} at={at} />
      ))}
      {WALKERS.map(({ look, from, to, begun }) => (
        <Piece look={look} at={to}>
          <Passage from={onSheet(from)} to={onSheet(to)} speed={13} begun={begun} returns />
        </Piece>
      ))}
      <node name="wall" z={999} {...WALLS}>
        <Picture sizing="custom" />
        <node name="board" x={-223} y={-75.5}>
          <Slanted />
          <node name="name" color={INK.gold}>
            <Label fontFamily={BRUSH_FONT} fontSize={13} maxWidth={42} shrink />
          </node>
        </node>
      </node>
    </node>
    {children}
  </node>
);
