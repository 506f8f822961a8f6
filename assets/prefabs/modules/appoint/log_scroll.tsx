/*
 * Panel for a list of log lines, which AppointLogScroll gets as the log_item prefab; the empty
 * note and the list share the panel's centre.
 */
import { AppointLogScroll } from '@/modules/appoint/AppointLogScroll';
import { Note, Part, ScrollArea } from '@/theme';
import line from './log_item';

export default (
  <Part part="ui/kit/panelPlain" name="log_scroll" size={[320, 350]} y={-74}>
    <AppointLogScroll _logItemPb={line} />
    <Note name="empty" text="#appoint.log.empty#" width={260} lineHeight={28} />
    <ScrollArea name="lines" size={[290, 314]} spacing={4} />
  </Part>
);
