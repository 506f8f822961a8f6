/*
 * Brings the painted harbour to life with figures that move along straight lines. Each group is a
 * table of heights, sizes and starting values, and each entry becomes a node with a picture or
 * frame animation and a Passage that moves it. Clouds, cranes and junks cross the whole width in
 * one direction, while porters walk shorter ways with returns set.
 */
import { onPage } from '@/core/common/onPage';
import { Picture } from '@/engine';
import { FrameLoop } from '@/modules/main_city/FrameLoop';
import { Passage } from '@/modules/main_city/Passage';

type Place = readonly [x: number, y: number];
/**
 * Tables give positions as on the painted page; onPage turns them into the node coordinates that
 * Passage gets.
 */
const place = (x: number, y: number): Place => {
  const { x: right, y: up } = onPage(x, y);
  return [right, up];
};

/**
 * Shared ends of the way for clouds, cranes and junks, in page coordinates.
 */
const [LEFT, RIGHT] = [-320, 1600];
const CLOUDS = [
  { y: 150, scale: 0.62, begun: 0.56 },
  { y: 112, scale: 0.5, begun: 0.78 },
  { y: 190, scale: 0.4, begun: 0.2 },
];
/**
 * The close values of begun keep the three together as a flock. Their way is slanted by 60 at both
 * ends: the first goes from page y 180 to 60.
 */
const CRANES = [
  { y: 120, scale: 0.6, begun: 0.62 },
  { y: 100, scale: 0.48, begun: 0.645 },
  { y: 130, scale: 0.42, begun: 0.665 },
];
/**
 * Size goes with the height on the page: 0.22 at y 274, 0.3 at 284 and 0.4 at 296, so the smaller
 * ships look farther away. Keep the two in step when moving one.
 */
const JUNKS = [
  { picture: 'junk_blue', y: 274, scale: 0.22, begun: 0.66 },
  { picture: 'junk_red', y: 296, scale: 0.4, begun: 0.8 },
  { picture: 'junk_wei', y: 284, scale: 0.3, begun: 0.35 },
];

/** Clouds, cranes and far ships, which pass before the painted harbour. */
export const HarbourLife = () => (
  <>
    {CLOUDS.map(({ y, scale, begun }) => (
      <node scale={scale} opacity={225}>
        <Picture path="ui/world/cloud" />
        <Passage from={place(LEFT, y)} to={place(RIGHT, y)} speed={6} begun={begun} />
      </node>
    ))}
    {CRANES.map(({ y, scale, begun }) => (
      <node scale={scale}>
        <FrameLoop atlas="ui/world/crane" sample={7} />
        <Passage from={place(LEFT, y + 60)} to={place(RIGHT, y - 60)} speed={38} begun={begun} />
      </node>
    ))}
    {JUNKS.map(({ picture, y, scale, begun }) => (
      <node scale={scale}>
        <Picture path={`ui/world/${picture}`} />
        <Passage from={place(LEFT, y)} to={place(RIGHT, y)} speed={6} begun={begun} />
      </node>
    ))}
  </>
);

/** Way and height of each porter, by his picture. */
const PORTERS = [
  { look: 1, from: 60, to: 1010, y: 472, scale: 1.15, begun: 0.2 },
  { look: 3, from: 300, to: 1230, y: 478, scale: 1.2, begun: 0.72 },
  { look: 4, from: 940, to: 1330, y: 496, scale: 1.3, begun: 0.45 },
  { look: 2, from: 1000, to: 1400, y: 506, scale: 1.35, begun: 0.1 },
];

/** Porters on their way between the stores and the ship. */
export const Porters = () => (
  <>
    {PORTERS.map(({ look, from, to, y, scale, begun }) => (
      <node scale={scale} anchor={[0.5, 0.1]}>
        <FrameLoop atlas={`effect/ui/patrol/npc${look}_right`} />
        <Passage from={place(from, y)} to={place(to, y)} speed={26} returns begun={begun} />
      </node>
    ))}
  </>
);
