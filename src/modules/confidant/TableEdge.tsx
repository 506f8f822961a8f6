import { onScreen } from '@/core/common/onScreen';
import { LowerEdge } from '@/theme';

/** The lacquered edge along the foot of the screen. It rises round a great button right of the middle. */
export const TableEdge = ({ z = 0 }: { z?: number }) => (
  <node z={z}>
    <LowerEdge {...onScreen(-140, 650)} />
    <LowerEdge radius={72} {...onScreen(800, 650)} />
  </node>
);
