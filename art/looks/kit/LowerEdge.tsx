import { LowerEdge as Edge } from '@/theme';
import { at } from './place';

/** The theme's edge along the foot of the screen, from y down. */
export const LowerEdge = ({ x = 640, y = 650, radius = 0 }) => (
  <Edge radius={radius} {...at(x, y)} />
);
