import { SpeechBubble } from '@/theme';
import type { Place } from '@/theme/place';
import { TipBubble } from './TipBubble';

/** What an enemy calls out over his wall; its `TipBubble` says when. */
export const Speech = (place: Place) => (
  <node active={false} {...place}>
    <TipBubble />
    <SpeechBubble name="bubble" size={[256, 92]} />
  </node>
);
