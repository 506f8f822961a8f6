import { Mask, Picture, type PrefabContent, Sprite } from '@/engine';
import { Part } from '@/theme';
import type { Place } from '@/theme/place';

interface PinProps extends Omit<Place, 'scale'> {
  /** The width of the whole portrait. */
  size: number;
  children?: PrefabContent;
}

/**
 * Round portrait over a map, whose foot points at the place. Its picture is the sprite "face/icon".
 */
export const Pin = ({ size, children, ...place }: PinProps) => (
  <node scale={size / 100} {...place}>
    <node size={[36, 26]} y={-57}>
      <Picture sizing="custom" path="ui/scenes/boards/pinFoot" />
    </node>
    <node name="face" size={[88, 88]}>
      <Mask shape="ellipse" />
      <Part part="ui/kit/rounds/dark" size={[98, 98]} />
      <node name="icon" size={[92, 92]} y={-3}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/avatarRing" />
    {children}
  </node>
);
