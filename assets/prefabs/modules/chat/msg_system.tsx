/*
 * Shows a system message as rich text without a head. The row and its text are anchored at the top
 * left, so longer text extends downwards from there.
 */
import { RichText } from '@/engine';
import { ChatItem } from '@/modules/chat/ChatItem';
import { ChatMsgSystemItem } from '@/modules/chat/ChatMsgSystemItem';
import { CHAT_PICTURES, LINE_WIDTH } from '@/modules/chat/Speech';
import { INK } from '@/theme';

export default (
  <node name="msg_system" size={[LINE_WIDTH, 38]} anchor={[0, 1]}>
    <ChatMsgSystemItem />
    <node name="msgText" anchor={[0, 1]} color={INK.sand} x={16}>
      <RichText atlas={CHAT_PICTURES} fontSize={20} lineHeight={30} maxWidth={456} />
      <ChatItem />
    </node>
  </node>
);
