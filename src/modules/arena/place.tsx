import { Picture, type PrefabContent } from '@/engine';
import type { Place, Size } from '@/theme/place';

/** A place on the screen, 1280 × 720, from its upper left corner. */
export const at = (x: number, y: number) => ({ x: x - 640, y: 360 - y });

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
