/*
 * Lists two stops: the mailbox, and the letter sheet reached by btn_new.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'ALL_MAIL_VIEW' },
  { see: 'MAIL_REPLY_PANEL', from: 'ALL_MAIL_VIEW', tap: 'btn_new' },
);
