import { SpeechBubble } from '@/theme';
import type { Place } from '@/theme/place';
import { TipBubble } from './TipBubble';

/** Speech bubble of an enemy behind his wall, shown by its `TipBubble`. */
export const Speech = (place: Place) => (
  <node active={false} {...place}>
    <TipBubble />
    <SpeechBubble name="bubble" size={[256, 92]} />
  </node>
);
