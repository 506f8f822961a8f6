import { Mask, type PrefabContent } from '@/engine';
import { Part, SpeechBubble } from '@/theme';

interface ShopKeeperProps {
  words: string;
  /** The pictures of him and of what lies behind him. */
  children: PrefabContent;
}

const PLACE = { x: -394, y: 20 } as const;

/** Keeper of an event's shop, in a frame at its left, with his speech. */
export const ShopKeeper = ({ words, children }: ShopKeeperProps) => (
  <>
    <node size={[270, 430]} {...PLACE}>
      <Mask />
      {children}
    </node>
    <Part part="ui/kit/pictureFrame" size={[286, 446]} {...PLACE} />
    <SpeechBubble name="speech" size={[262, 92]} text={words} x={PLACE.x} y={-142} />
  </>
);
