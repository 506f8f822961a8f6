/*
 * Puts `ChatMsgOtherItem` into a `Speech` with the head left.
 */
import { ChatMsgOtherItem } from '@/modules/chat/ChatMsgOtherItem';
import { Speech } from '@/modules/chat/Speech';

export default (
  <Speech name="other" head="left">
    <ChatMsgOtherItem />
  </Speech>
);
