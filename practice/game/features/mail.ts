import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';

/** The player's mailbox; it is empty. */
export default feature((_player, { on, send }) => {
  on(Protocol.C_2_S_MAIL_INFO, () => send(Protocol.S_2_C_MAILLIST_ID, { MailIdTypes: [] }));
});
