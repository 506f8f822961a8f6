/*
 * Lays out one log entry as two stacked lines: a gold title above, then a short note with the
 * content beside it.
 */
import { Layout } from '@/engine';
import { AppointLogItem } from '@/modules/appoint/AppointLogItem';
import { INK, Note, Text } from '@/theme';

const WIDTH = 284;
/**
 * Height of one line; an entry with both lines needs 60.
 */
const LINE = 30;

/**
 * Content starts at 52 - 142 = -90 and is 232 wide, so it ends at 142, the right edge.
 */
export default (
  <node name="log_item" size={[WIDTH, LINE]}>
    <Layout type="vertical" fits />
    <AppointLogItem />
    <node name="lord" size={[WIDTH, LINE]}>
      <Text name="title" color={INK.gold} width={WIDTH} shrink align="left" x={-WIDTH / 2} />
    </node>
    <node name="line" size={[WIDTH, LINE]}>
      <Note name="tips" align="left" x={-WIDTH / 2} />
      <Text name="content" width={WIDTH - 52} shrink align="left" x={52 - WIDTH / 2} />
    </node>
  </node>
);
