import { Layout, Sprite } from '@/engine';
import { Text } from '@/theme';
import type { Place } from '@/theme/place';

/** Template of a reward's cell: the picture, and the number beside it. */
export const RewardCell = ({ name = 'cell' }: { name?: string }) => (
  <node name={name} size={[112, 40]} active={false}>
    <node name="icon" size={[32, 32]} x={-40}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lb_count" align="left" width={76} shrink x={-20} />
  </node>
);

/** A row of them, from its left end. */
export const RewardList = ({ name = 'reward_list', ...place }: Place) => (
  <node name={name} size={[0, 40]} anchor={[0, 0.5]} {...place}>
    <Layout type="horizontal" fits spacing={4} />
  </node>
);
