import { Layout } from '@/engine';
import type { Place } from '@/theme/place';

/** Row of rewards, centred in its place. */
export const Strip = (place: Place) => (
  <node size={[0, 76]} {...place}>
    <Layout type="horizontal" fits spacing={14} />
  </node>
);
