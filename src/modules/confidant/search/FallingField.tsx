import { Sprite } from '@/engine';
import { FIELD, type Weather } from '../places';
import { Falling } from './Falling';

/** Covered area: the screen and one pattern in each direction, so that no gap appears. */
const COVERED = [1600 + 2 * FIELD[0], 900 + 2 * FIELD[1]] as const;

interface FallingFieldProps {
  name: string;
  /** Initial weather; without one the layer is empty. */
  what?: Weather;
  /** Scale of the pattern, which also sets the speed. */
  size?: number;
  speed?: number;
  opacity?: number;
}

/** Weather over the whole screen. */
export const FallingField = ({
  name,
  what,
  size = 1,
  speed = 1,
  opacity = 255,
}: FallingFieldProps) => (
  <node name={name} scale={size} opacity={opacity}>
    <Falling what={what} speed={speed} />
    <node name="field" size={[COVERED[0] / size, COVERED[1] / size]}>
      <Sprite sizing="custom" tiled />
    </node>
  </node>
);
