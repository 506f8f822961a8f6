import { type PrefabContent, Sprite } from '@/engine';
import { Part, Text } from '@/theme';
import type { Place } from '@/theme/place';
import { ArenaPlaceView } from './ArenaPlaceView';

const SIZE = 92;

interface ArmyPlaceProps extends Place {
  children?: PrefabContent;
}

/** A place in somebody's army, with the general who stands there. */
export const ArmyPlace = ({ children, ...place }: ArmyPlaceProps) => (
  <node {...place}>
    <ArenaPlaceView />
    {children}
    <Part part="ui/kit/cellEmpty" size={[SIZE, SIZE]} y={10} />
    <node name="general">
      <node name="frame" size={[SIZE, SIZE]} y={10}>
        <Sprite sizing="custom" />
      </node>
      <node name="icon" size={[82, 82]} y={10}>
        <Sprite sizing="custom" />
      </node>
      <Text name="name" outline={4} width={110} shrink y={-44} />
    </node>
  </node>
);

/** The names of the nine places, the front rank first. */
export const ARMY_PLACES = Array.from({ length: 9 }, (_, place) => String(place));

/** All nine places, with their distance. */
export const ArmyPlaces = ({ step, ...place }: Place & { step: number }) => (
  <node {...place}>
    {ARMY_PLACES.map((name, index) => (
      <ArmyPlace name={name} x={((index % 3) - 1) * step} y={(1 - Math.floor(index / 3)) * step} />
    ))}
  </node>
);
