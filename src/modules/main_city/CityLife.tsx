/*
 * Turns the constant tables below into nodes for the map: each gets a picture or a frame
 * animation, and whatever travels also gets a Passage with two ends and a speed. Boat, people and
 * flags share the street layer, while smoke, cranes and clouds lie in the sky layer. The component
 * keeps no state; once the nodes exist, their own components move them.
 */
import { Picture } from '@/engine';
import { FrameLoop } from './FrameLoop';
import { Passage } from './Passage';
import { Smoke } from './Smoke';

type Place = readonly [x: number, y: number];

/** Drawing order above the ground and the shadows, and below the buildings. */
const STREET_Z = 200;
/**
 * Far above STREET_Z, so that smoke, cranes and clouds are drawn over everything on the streets.
 */
const SKY_Z = 20_000;
/** Beyond the edge of the map, so that nobody sees a cloud turn up. */
const BESIDE = 1_100;

const CLOUDS = [
  { y: 560, scale: 0.9, begun: 0.2 },
  { y: 470, scale: 0.62, begun: 0.62 },
  { y: 150, scale: 0.74, begun: 0.9 },
  { y: -430, scale: 0.8, begun: 0.42 },
];
/**
 * Here `y` is the height at the middle of the flight, which climbs by 240 in all: 380 leads from
 * (-1100, 260) to (1100, 500). Clouds keep their `y` from end to end.
 */
const CRANES = [
  { y: 380, scale: 0.62, begun: 0 },
  { y: 352, scale: 0.8, begun: 0.025 },
  { y: 392, scale: 0.54, begun: 0.05 },
];

/** The people of the city on their streets, each with the look of his animation. */
const PEOPLE: readonly { look: number; from: Place; to: Place; begun: number }[] = [
  { look: 1, from: [-150, -125], to: [450, 175], begun: 0.3 },
  { look: 2, from: [-205, -138], to: [-685, 102], begun: 0.7 },
  { look: 3, from: [10, -246], to: [440, -461], begun: 0.1 },
  { look: 4, from: [-290, -386], to: [60, -561], begun: 0.5 },
  { look: 2, from: [-400, -268], to: [-740, -438], begun: 0.9 },
  { look: 3, from: [-450, -240], to: [-900, -15], begun: 0.2 },
  { look: 1, from: [530, 178], to: [890, -2], begun: 0.6 },
];
/**
 * The anchor is near the lower left corner of the picture, so a place marks that corner and not
 * the middle of the flag.
 */
const FLAGS: readonly Place[] = [
  [-567, 262],
  [-210, 440],
  [420, 370],
];
const CHIMNEYS: readonly Place[] = [
  [472, -408],
  [195, -300],
  [862, -385],
];

/** Animated parts of the main city's map. */
export function CityLife() {
  // For people, `look` is taken out to name the atlas and the rest of the row goes to Passage as
  // it is, so a field added to PEOPLE arrives there too.
  return (
    <>
      <node name="boat" z={STREET_Z}>
        <Picture path="ui/world/boat" />
        <Passage from={[-15, -172]} to={[560, 115]} speed={12} returns />
      </node>
      {PEOPLE.map(({ look, ...way }) => (
        <node name="citizen" scale={0.6} z={STREET_Z} anchor={[0.5, 0.1]}>
          <FrameLoop atlas={`effect/ui/patrol/npc${look}_right`} />
          <Passage speed={13} returns {...way} />
        </node>
      ))}
      {FLAGS.map(([x, y]) => (
        <node name="flag" x={x} y={y} scale={0.6} anchor={[0.12, 0.04]} z={STREET_Z}>
          <FrameLoop atlas="ui/world/flag_red" sample={8} />
        </node>
      ))}
      {CHIMNEYS.map(([x, y]) => (
        <node name="smoke" x={x} y={y} z={SKY_Z}>
          <Smoke />
          {[0, 1, 2].map(() => (
            <node>
              <Picture path="ui/world/cloud" />
            </node>
          ))}
        </node>
      ))}
      {CRANES.map(({ y, scale, begun }) => (
        <node name="crane" scale={scale} z={SKY_Z}>
          <FrameLoop atlas="ui/world/crane" sample={7} />
          <Passage from={[-BESIDE, y - 120]} to={[BESIDE, y + 120]} speed={55} begun={begun} />
        </node>
      ))}
      {CLOUDS.map(({ y, scale, begun }) => (
        <node name="cloud" scale={scale} opacity={225} z={SKY_Z}>
          <Picture path="ui/world/cloud" />
          <Passage from={[-BESIDE, y]} to={[BESIDE, y]} speed={6} begun={begun} />
        </node>
      ))}
    </>
  );
}
