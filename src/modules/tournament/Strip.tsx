import { Layout } from '@/engine';
import type { Place } from '@/theme/place';

/** Where rewards lie side by side, in the middle of their place. */
export const Strip = (place: Place) => (
  <node size={[0, 76]} {...place}>
    <Layout type="horizontal" fits spacing={14} />
  </node>
);
