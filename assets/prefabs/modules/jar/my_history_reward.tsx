/*
 * Shows the record of opened jars in a dialog, with a note for when there is none.
 */
import { Layout } from '@/engine';
import { HitTankHistoryView } from '@/modules/jar/HitTankHistoryView';
import { DialogFrame, Dim, Note, Text } from '@/theme';

const ROW = [500, 42] as const;

/**
 * The list starts with height 0 and is anchored at its top, so it grows downwards from 204 as rows
 * come in. `reward_item` is a hidden sample row outside the list, where the layout doesn't count
 * it.
 */
export default (
  <node name="my_history_reward" size="full">
    <HitTankHistoryView />
    <Dim />
    <DialogFrame name="panel" size={[560, 516]} title="开罐记录" onClose="disposeSelf">
      <node name="list" size={[ROW[0], 0]} anchor={[0.5, 1]} y={204}>
        <Layout type="vertical" fits />
      </node>
      <node name="reward_item" size={ROW} active={false}>
        <Text name="name" size={22} align="left" width={250} shrink x={-230} />
        <Text name="reward_name" size={22} align="right" x={230} />
      </node>
      <Note name="nothing" text="罐子都还没开过口。" size={22} />
    </DialogFrame>
  </node>
);
