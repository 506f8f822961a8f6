import { Layout, type PrefabContent } from '@/engine';
import { Pic } from '@/theme/Pic';

export const ROW = { width: 700, height: 80 } as const;

/** A row of the demon's rewards, with a layout for them. */
export const RewardRow = ({ name, children }: { name: string; children: PrefabContent }) => (
  <node name={name} size={[ROW.width, ROW.height]}>
    <Pic path="ui/scenes/offers/rowWaiting" size={[ROW.width, ROW.height]} />
    {children}
  </node>
);

/** Layout for the rewards of a row. */
export const Rewards = ({ x }: { x: number }) => (
  <node name="rewards" size={[0, 66]} anchor={[0, 0.5]} x={x}>
    <Layout type="horizontal" fits spacing={12} />
  </node>
);
