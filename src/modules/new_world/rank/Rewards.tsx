import { Layout } from '@/engine';

/** Where the rewards of a row lie, from their left edge on. */
export const Rewards = ({ x }: { x: number }) => (
  <node name="reward_list" size={[0, 68]} anchor={[0, 0.5]} x={x}>
    <Layout type="horizontal" fits spacing={12} />
  </node>
);
