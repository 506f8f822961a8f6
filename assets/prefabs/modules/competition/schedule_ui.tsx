/*
 * Shows the schedule on a board over a dimmed screen, with a line of tips and a close button that
 * starts inactive below the list.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layout, RichText } from '@/engine';
import { ScheduleUI } from '@/modules/competition/ScheduleUI';
import { Dim, GreenButton, INK, Panel } from '@/theme';
import item from './schedule_item';

/**
 * Entries of 404 by 76 with a spacing of 8 fill the layout two across (816 of 824) and four down
 * (328 of 332). A ninth entry, or a larger one, would overflow it.
 */
export default (
  <node name="schedule_ui" size="full">
    <ScheduleUI _itemPfb={item} />
    <Dim />
    <Panel name="board" size={[880, 436]} {...onScreen(640, 398)}>
      <node name="layout" size={[824, 332]} y={32}>
        <Layout type="rows" spacing={8} />
      </node>
      <node name="tips" anchor={[0, 0.5]} color={INK.cream} x={-410} y={-174}>
        <RichText fontSize={20} lineHeight={26} maxWidth={640} />
      </node>
      <GreenButton
        name="close"
        text="#4831#"
        size={[140, 54]}
        click="onClose"
        x={324}
        y={-174}
        active={false}
      />
    </Panel>
  </node>
);
