import { Picture, type PrefabContent } from '@/engine';
import type { Place, Size } from '@/theme/place';

/** The tab's middle lies so far below that of the screen. */
const BELOW = 50;

/** A place on the screen, 1280 × 720, from its upper left corner. */
export const at = (x: number, y: number) => ({ x: x - 640, y: 360 + BELOW - y });

interface PicProps extends Place {
  path: string;
  size: Size;
  children?: PrefabContent;
}

/** A painted picture, filling its size. */
export const Pic = ({ path, children, ...node }: PicProps) => (
  <node {...node}>
    <Picture sizing="custom" path={path} />
    {children}
  </node>
);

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
