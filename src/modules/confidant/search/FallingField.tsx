import { Sprite } from '@/engine';
import { FIELD, type Weather } from '../places';
import { Falling } from './Falling';

/** More than the screen: half a row of fields comes in while another leaves. */
const COVERED = [1600 + 2 * FIELD[0], 900 + 2 * FIELD[1]] as const;

interface FallingFieldProps {
  name: string;
  /** Nothing falls before its `Falling` is told what. */
  what?: Weather;
  /** What is nearer is larger and faster. */
  size?: number;
  speed?: number;
  opacity?: number;
}

/** What falls through the air of the whole screen. */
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
