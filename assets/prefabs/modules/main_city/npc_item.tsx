/*
 * Gives a walking figure of the city its NpcMove component and a speech bubble up to its right.
 */
import { NpcMove } from '@/modules/main_city/NpcMove';
import { SpeechBubble } from '@/theme';

export default (
  <node name="npc_item" size={[64, 72]} anchor={[0.5, 0.1]}>
    <NpcMove />
    <SpeechBubble name="bubble" size={[124, 62]} scale={1.15} x={60} y={80} />
  </node>
);
