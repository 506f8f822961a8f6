/*
 * Shows a number between a caption and an arrow. The root starts inactive, and the fitting Layout
 * keeps the three side by side however wide the number becomes.
 */
import { Layout, Picture } from '@/engine';
import { FightForcePanel } from '@/modules/common_ui/FightForcePanel';
import { Title, ValueBand } from '@/theme';

export default (
  <node name="fight_force_panel" active={false}>
    <FightForcePanel />
    <ValueBand width={460} />
    <node name="layout" size={[0, 48]}>
      <Layout type="horizontal" fits spacing={12} />
      <Title name="caption" text="#12504#" size={30} />
      <Title name="forceLb" text="0" size={34} />
      <node name="arrow" size={[28, 34]}>
        <Picture sizing="custom" path="ui/arena/ui_d_1024" />
      </node>
    </node>
  </node>
);
