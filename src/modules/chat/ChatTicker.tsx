/*
 * Draws the strip of latest chat lines and hands `ShowNewChatUI` the paths of the text nodes. Each
 * text starts at -172 and is at most 344 wide, so it ends by 172, inside the 350 wide content.
 */
import { BlockInput, Layout, Mask, Picture, RichText } from '@/engine';
import { INK, Well } from '@/theme';
import type { Place } from '@/theme/place';
import { ShowNewChatUI } from './ShowNewChatUI';
import { CHAT_PICTURES } from './Speech';

/**
 * Each number yields both a node's name and its path, such as `content/message_0`, so the two stay
 * in step.
 */
const LINES = [0, 1, 2];

/** The chat's latest lines, 418 × 72. A touch opens the chat. */
export const ChatTicker = (place: Place) => (
  <Well name="show_new_chat_msg" size={[418, 72]} {...place}>
    <ShowNewChatUI _messages={LINES.map((line) => `content/message_${line}`)} />
    <BlockInput />
    <node name="icon" size={[34, 34]} x={-184}>
      <Picture sizing="custom" path="ui/sign/聊天" />
    </node>
    <node name="content" size={[350, 66]} x={22}>
      <Mask />
      <Layout />
      {LINES.map((line) => (
        <node name={`message_${line}`} anchor={[0, 0.5]} color={INK.sand} x={-172}>
          <RichText
            atlas={CHAT_PICTURES}
            fontSize={20}
            lineHeight={22}
            maxWidth={344}
            hasLinks={false}
          />
        </node>
      ))}
    </node>
  </Well>
);
