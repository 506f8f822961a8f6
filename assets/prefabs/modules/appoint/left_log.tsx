/*
 * Builds the drawer on side -1 and hands its script the log_scroll prefab to use.
 */
import { AppointLeftLogItem } from '@/modules/appoint/AppointLeftLogItem';
import { LogDrawer } from '@/modules/appoint/LogDrawer';
import list from './log_scroll';

export default (
  <LogDrawer name="left_log" text="#appoint.log.own#" side={-1}>
    <AppointLeftLogItem _logScrollPfb={list} />
  </LogDrawer>
);
