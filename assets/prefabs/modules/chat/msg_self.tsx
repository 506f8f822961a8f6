/*
 * Puts `ChatMsgMyItem` into a `Speech` with the head right.
 */
import { ChatMsgMyItem } from '@/modules/chat/ChatMsgMyItem';
import { Speech } from '@/modules/chat/Speech';

export default (
  <Speech name="msg_self" head="right">
    <ChatMsgMyItem />
  </Speech>
);
