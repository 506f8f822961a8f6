import type { PrefabContent } from '@/engine';
import { Pic } from '@/theme/Pic';
import { BELOW } from './onPage';

interface TradePlaceProps {
  name: string;
  /** The painting of the place, which covers the whole window. */
  scene: string;
  children?: PrefabContent;
}

/** A tab without a frame: everything in it stands where the trade is carried on. */
export const TradePlace = ({ name, scene, children }: TradePlaceProps) => (
  <node name={name} size={[1224, 568]}>
    <Pic name="scene" path={scene} size={[1600, 900]} y={BELOW} />
    {children}
  </node>
);
