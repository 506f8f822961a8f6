/*
 * Builds one row of the chat: the speaker's head, then name, title and time over a bubble with the
 * words. Both sides share one layout. `head` picks a bubble edge and a direction, and the offsets
 * of head, seal, name and text are counted from these. The time alone keeps to the right end of
 * the row on either side.
 */
import { Mask, Picture, type PrefabContent, RichText, Sprite } from '@/engine';
import { INK, Part, Seal, Text } from '@/theme';
import { ChatItem } from './ChatItem';

/** The measures of what somebody says, from its upper edge. */
export const SPEECH = {
  /** Height above the bubble. */
  HEADLINE: 28,
  TITLE_GAP: 12,
  /** Margin of the bubble round its text. */
  BUBBLE: { across: 37, down: 16 },
  /** Distance below the bubble. */
  GAP: 14,
} as const;

export const CHAT_PICTURES = 'images/common/chat';
/** Width of a line in the list, and left edge of the bubbles. */
export const LINE_WIDTH = 490;
/**
 * The x of the bubble's edge nearest the head. Bubble and text are anchored there, so they grow
 * away from the head as they widen.
 */
const EDGE = { left: 84, right: 408 } as const;
/**
 * Text wraps here. With its inset the widest text ends at 84 + 23 + 346 = 453 beside a left head,
 * and at 408 - 23 - 346 = 39 beside a right one, both within the 490 of a line.
 */
const TEXT_WIDTH = 346;
const [TAIL_SIDE, TOP] = [23, 8];

interface SpeechProps {
  name: string;
  /** Side of the head; the player's own is on the right. */
  head: 'left' | 'right';
  children: PrefabContent;
}

export const Speech = ({ name, head, children }: SpeechProps) => {
  const isOwn = head === 'right';
  // Points from the head towards the bubble. The head stands 40 against it: at 84 - 40 = 44 on the
  // left, at 408 + 40 = 448 on the right.
  const way = isOwn ? -1 : 1;
  const edge = EDGE[head];
  return (
    <node name={name} size={[LINE_WIDTH, 88]} anchor={[0, 1]}>
      {children}
      <node name="headBg" size={[64, 64]} x={edge - way * 40} y={-32}>
        <node name="face" size={[56, 56]}>
          <Mask shape="ellipse" />
          <Part part="ui/kit/rounds/bronze" name="ground" size={[66, 66]} />
          <node name="head" size={[62, 62]}>
            <Sprite sizing="custom" />
          </node>
        </node>
        <Part part="ui/kit/avatarRing" size={[64, 64]} />
      </node>
      <Seal name="country_icon" size={[24, 24]} x={edge - way * 18} y={-54} />
      <node name="msg_layout">
        <node
          name="role_name"
          anchor={[isOwn ? 1 : 0, 0.5]}
          color={isOwn ? 0xa9d8c8 : INK.gold}
          x={edge + way * 6}
          y={-12}
        >
          <RichText atlas={CHAT_PICTURES} fontSize={20} lineHeight={24} />
        </node>
        <Text name="title" size={18} color={0xf0a878} align={isOwn ? 'right' : 'left'} y={-12} />
        <Text name="time" size={18} color={INK.dim} align="right" x={LINE_WIDTH - 18} y={-12} />
        <node
          name="msg_content"
          size={[80, 46]}
          anchor={[isOwn ? 1 : 0, 1]}
          x={edge}
          y={-SPEECH.HEADLINE}
        >
          <Picture sizing="custom" path={`ui/scenes/chat/${isOwn ? 'own' : 'said'}`} />
          <node
            name="text"
            anchor={[isOwn ? 1 : 0, 1]}
            color={INK.cream}
            x={way * TAIL_SIDE}
            y={-TOP}
          >
            <RichText atlas={CHAT_PICTURES} fontSize={20} lineHeight={30} maxWidth={TEXT_WIDTH} />
            <ChatItem />
          </node>
        </node>
      </node>
    </node>
  );
};
