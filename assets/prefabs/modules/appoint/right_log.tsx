/*
 * Builds the drawer on side 1, using the same log_scroll prefab as the left one.
 */
import { AppointRightLogItem } from '@/modules/appoint/AppointRightLogItem';
import { LogDrawer } from '@/modules/appoint/LogDrawer';
import list from './log_scroll';

export default (
  <LogDrawer name="right_log" text="#appoint.log.weapon#" side={1}>
    <AppointRightLogItem _logScrollPfb={list} />
  </LogDrawer>
);
