/*
 * Builds a small dialog with a column for buttons, which DevType receives as a prefab.
 */
import { Layout } from '@/engine';
import { DevType } from '@/modules/world/DevType';
import { Dim, Panel } from '@/theme';
import button from './dev_type_btn';

/**
 * Three stacked buttons take 7 + 3 * 58 + 2 * 16 = 213 of the 220 available.
 */
export default (
  <node name="dev_type" size="full">
    <DevType _btnPb={button} />
    <Dim />
    <Panel name="bg" size={[300, 260]}>
      <node name="layout" size={[240, 220]}>
        <Layout spacing={16} paddingTop={7} />
      </node>
    </Panel>
  </node>
);
