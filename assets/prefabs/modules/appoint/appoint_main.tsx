/*
 * The tab for drawing: a wide ground and an empty row for the pools, with the three pools and two
 * logs given to the component as prefabs.
 */
import { Layout, Picture } from '@/engine';
import { AppointUI } from '@/modules/appoint/AppointUI';
import final from './appoint_final';
import gold from './appoint_gold';
import silver from './appoint_silver';
import leftLog from './left_log';
import rightLog from './right_log';

/** The tab's middle lies so far below that of the screen. */
const BELOW = 50;

/**
 * Raising the ground by BELOW centres it on the screen. The layout sets pools side by side in
 * child order.
 */
export default (
  <node name="appoint_main" size={[1224, 568]}>
    <AppointUI
      _silverPrefab={silver}
      _goldPrefab={gold}
      _finalPrefab={final}
      _leftLogPrefab={leftLog}
      _rightLogPrefab={rightLog}
    />
    <node size={[1600, 900]} y={BELOW}>
      <Picture sizing="custom" path="ui/scenes/draw/ground" />
    </node>
    <node name="pools" size={[1224, 604]} y={BELOW - 56}>
      <Layout type="horizontal" />
    </node>
  </node>
);
