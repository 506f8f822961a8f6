import { Layout } from '@/engine';

/** Layout for the rewards of a row, from its left edge. */
export const Rewards = ({ x }: { x: number }) => (
  <node name="reward_list" size={[0, 68]} anchor={[0, 0.5]} x={x}>
    <Layout type="horizontal" fits spacing={12} />
  </node>
);
