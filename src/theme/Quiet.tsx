import type { PrefabHandler } from '@/engine';
import { Appear } from './Appear';
import { GreenButton } from './buttons';
import { FitAround } from './FitAround';
import { Part } from './Part';
import { Pic } from './Pic';
import type { Place } from './place';
import { ON_PAPER, Text } from './text';

interface QuietProps extends Omit<Place, 'scale'> {
  /** Words of the angler. */
  text: string;
  /** Leads to where the list is filled. */
  way?: string;
  click?: PrefabHandler;
  /** Makes the lake smaller, for boards below 1000 × 440; his words stay as they are. */
  scale?: number;
}

/** Left of the words, and below them the tail of their bubble. */
const BUBBLE = { left: -218, foot: 96, side: 22, tail: 29 } as const;
const WIDEST = 320;

/** Stands in place of a list that has nothing to show: somebody fishes in the moonlight, and says so. */
export const Quiet = ({ text, way, click, scale = 1, ...place }: QuietProps) => {
  const [left, foot] = [BUBBLE.left * scale, BUBBLE.foot * scale];
  return (
    <node {...place}>
      <Pic path="ui/scenes/quiet/lake" size={[1000 * scale, 440 * scale]}>
        <Appear way="rise" />
      </Pic>
      <node name="bubble">
        <Appear after={0.12} />
        <Part part="ui/kit/speechBubble" anchor={[0, 0]} size={[364, 72]} x={left} y={foot}>
          <FitAround around="words" room={2 * BUBBLE.side} roomAbove={42} />
        </Part>
        <Text
          name="words"
          text={text}
          size={22}
          width={WIDEST}
          lineHeight={30}
          anchor={[0, 0]}
          {...ON_PAPER}
          x={left + BUBBLE.side}
          y={foot + BUBBLE.tail}
        />
      </node>
      {way !== undefined && (
        <GreenButton name="way" text={way} size={[180, 56]} y={-222 * scale} click={click} />
      )}
    </node>
  );
};
