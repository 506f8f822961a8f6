import { onScreen } from '@/core/common/onScreen';
import { LowerEdge } from '@/theme';

/**
 * Lacquered edge along the lower border of the screen, raised round a large button right of the
 * middle.
 */
export const TableEdge = ({ z = 0 }: { z?: number }) => (
  <node z={z}>
    <LowerEdge {...onScreen(-140, 650)} />
    <LowerEdge radius={72} {...onScreen(800, 650)} />
  </node>
);
