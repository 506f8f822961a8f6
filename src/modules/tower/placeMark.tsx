import { instantiate, Label, type Node } from '@/engine';

const STEP = 38;

/**
 * Mark on a place of the enemy's formation, 1 to 9; the board's origin is its lower left corner.
 */
export const placeMark = (place: number, text: string): Node =>
  instantiate(
    <node
      size={[36, 36]}
      x={((place - 1) % 3) * STEP + 37}
      y={113 - STEP * Math.floor((place - 1) / 3)}
      color={0xffff99}
    >
      <Label text={text} fontSize={21} lineHeight={21} outlineWidth={1} outlineColor={0x000000} />
    </node>,
  );
