import { Picture, type PrefabContent } from '@/engine';
import type { Place, Size } from './place';

interface PicProps extends Place {
  /** Left out where a component sets it. */
  path?: string;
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
