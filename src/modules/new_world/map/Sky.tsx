/*
 * Lays out the moving decoration of the map as nodes, each with a picture or frame animation and a
 * Passage that moves it. Data flows one way: the tables give place, size and start, the component
 * maps them to nodes, and nothing changes them afterwards. A cloud and its shadow get the same
 * scale, speed and begun, so they keep their distance. Both flocks use the same formation, which
 * makes 2 × 4 = 8 cranes.
 */
import { Picture } from '@/engine';
import { FrameLoop } from '@/modules/main_city/FrameLoop';
import { Passage } from '@/modules/main_city/Passage';

/** Drawing order: birds above everything, clouds below the cities. */
const [SKY_Z, CLOUD_Z] = [20_000, 2_000];
/** Distance beyond the map's edge at which clouds start. */
const BESIDE = 1_750;

/**
 * A cloud keeps its y all the way from -1750 to 1750. The shadow of the first runs at 620 - 150 =
 * 470, from -1690 to 1810.
 */
const CLOUDS = [
  { y: 620, scale: 1.5, begun: 0.3 },
  { y: 330, scale: 1.1, begun: 0.72 },
  { y: 40, scale: 1.7, begun: 0.55 },
  { y: -260, scale: 1.2, begun: 0.12 },
  { y: -480, scale: 1.6, begun: 0.85 },
  { y: -760, scale: 1.3, begun: 0.42 },
];
/** Offset and opacity of a cloud's shadow. */
const SHADOW = { x: 60, y: -150, opacity: 34 };

/** Positions of the cranes in their formation. */
const CRANES = [
  { aside: 0, scale: 1.2, behind: 0 },
  { aside: -44, scale: 1, behind: 0.02 },
  { aside: 40, scale: 0.9, behind: 0.026 },
  { aside: -80, scale: 0.8, behind: 0.041 },
];
/**
 * Heights at the left and right end, to which each crane adds its aside. The last crane of the
 * first flock flies from -640 to 40 and has begun at 0.45 - 0.041 = 0.409.
 */
const FLOCKS = [
  { from: -560, to: 120, begun: 0.45 },
  { from: 140, to: 560, begun: 0.95 },
];

/** Ships along the coast. */
const JUNKS = [
  { picture: 'junk_blue', from: [1380, -300], to: [1190, 560], scale: 0.3, begun: 0.3 },
  { picture: 'junk_red', from: [1230, 330], to: [1420, -620], scale: 0.32, begun: 0.62 },
] as const;

/** Decoration of the map: clouds with shadows, cranes and ships. */
export const Sky = () => (
  <>
    {CLOUDS.map(({ y, scale, begun }) => (
      <>
        <node name="shadow" scale={scale} opacity={SHADOW.opacity} color={0x1c2a20} z={CLOUD_Z}>
          <Picture path="ui/world/cloud" />
          <Passage
            from={[SHADOW.x - BESIDE, y + SHADOW.y]}
            to={[SHADOW.x + BESIDE, y + SHADOW.y]}
            speed={11}
            begun={begun}
          />
        </node>
        <node name="cloud" scale={scale} opacity={215} z={CLOUD_Z}>
          <Picture path="ui/world/cloud" />
          <Passage from={[-BESIDE, y]} to={[BESIDE, y]} speed={11} begun={begun} />
        </node>
      </>
    ))}
    {JUNKS.map(({ picture, scale, ...way }) => (
      <node name="junk" scale={scale}>
        <Picture path={`ui/world/${picture}`} />
        <Passage speed={9} returns {...way} />
      </node>
    ))}
    {FLOCKS.flatMap(({ from, to, begun }) =>
      CRANES.map(({ aside, scale, behind }) => (
        <node name="crane" scale={scale} z={SKY_Z}>
          <FrameLoop atlas="ui/world/crane" sample={7} />
          <Passage
            from={[-BESIDE, from + aside]}
            to={[BESIDE, to + aside]}
            speed={74}
            begun={begun - behind}
          />
        </node>
      )),
    )}
  </>
);
