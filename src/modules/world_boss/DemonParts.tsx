import type { Point, PrefabContent } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { DEMON, onDemon } from './demonFrame';
import { Flames } from './Flames';

/** A place by the measures of the demons' painters. */
type Spot = readonly [x: number, y: number];

/** Position relative to the middle of the frame, or to another point. */
const from = ([x, y]: Spot, origin?: Spot): Point => {
  const [place, start] = [onDemon(x, y), origin ? onDemon(...origin) : { x: 0, y: 0 }];
  return { x: place.x - start.x, y: place.y - start.y };
};

interface LimbProps extends Place {
  /** The demon and his part, by their names in the art book. */
  part: string;
  /** Round this it turns. */
  joint?: Spot;
  /** Degrees by which it sways. */
  sway?: number;
  /** Position of its joint; by default that of the part. */
  at?: Spot;
  /** The joint of the limb that carries it. */
  on?: Spot;
  children?: PrefabContent;
}

/** A part of a demon: the node turns, and its picture "limb", which sways, holds whatever lies on it. */
export const Limb = ({
  part,
  joint = [100, 190],
  at = joint,
  sway = 0,
  on,
  children,
  ...node
}: LimbProps) => {
  const { x, y } = from(joint);
  const { width, height } = DEMON;
  return (
    <node {...from(at, on)} {...node}>
      <Pic
        name="limb"
        path={`anim/module/world_boss/${part}`}
        size={[width, height]}
        anchor={[0.5 + x / width, 0.5 + y / height]}
      >
        {sway > 0 && <Wave of="angle" by={sway} every={3} />}
        {children}
      </Pic>
    </node>
  );
};

/** Flames that stand on his head, or where it has been. */
export const Crest = ({ x, y, scale = 1 }: { x: number; y: number; scale?: number }) => (
  <node scale={scale} {...from([x, y])}>
    <Flames />
  </node>
);

/** Picture of a wound with its position and angle. */
type Mark = readonly [picture: keyof typeof SIZES, x: number, y: number, angle?: number];

const SIZES = {
  bandage: [84, 64],
  plaster: [56, 56],
  tear: [36, 48],
  bruise: [84, 72],
  star: [56, 56],
  flag: [130, 200],
} as const;

interface WoundProps {
  /** Counted from 1, in the order in which he gets them. */
  step: number;
  marks: readonly Mark[];
  /** The joint of the limb on which it lies; without one it lies over all of him. */
  on?: Spot;
}

/** Wound on a demon. */
export const Wound = ({ step, marks, on }: WoundProps) => {
  const [, x, y] = marks[0];
  return (
    <node name={`wound_${step}`} active={false} {...from([x, y], on)}>
      {marks.map(([picture, toX, toY, angle = 0]) => (
        <Pic
          path={`ui/scenes/wound/${picture}`}
          size={SIZES[picture]}
          angle={angle}
          {...from([toX, toY], [x, y])}
        >
          {picture === 'star' && <Wave of="y" by={7} every={1.6} />}
          {picture === 'flag' && <Wave of="angle" by={5} every={1.8} />}
        </Pic>
      ))}
    </node>
  );
};
