import { ON_PAPER, Part, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import type { Place } from '@/theme/place';
import { SIDE, SpokenWords } from './SpokenWords';

/** Node of `SpokenWords`, positioned by the speaker's mouth. */
export const Spoken = ({ width = 300, ...place }: Place & { width?: number }) => (
  <node name="spoken" active={false} {...place}>
    <SpokenWords />
    <Part part="ui/kit/speechBubble" name="paper" anchor={[0, 0]} size={[120, 66]}>
      <FitAround around="words" room={2 * SIDE} roomAbove={40} minWidth={90} />
    </Part>
    <Text
      name="words"
      size={20}
      width={width}
      lineHeight={28}
      anchor={[0, 0]}
      {...ON_PAPER}
      x={SIDE}
      y={27}
    />
  </node>
);
