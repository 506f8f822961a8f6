import type { PrefabContent } from '@/engine';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

const SHEET = [90, 70] as const;
/** Paws and root of the tail in the dog's pictures. */
const PAWS = { x: 42, y: 10 } as const;
const TAIL = { x: 64, y: 28 } as const;

/** Dog that wags its tail, positioned by its paws and facing left. */
export const Puppy = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <node name="puppy" {...place}>
    <Pic
      path="ui/scenes/puppy/tail"
      size={SHEET}
      anchor={[TAIL.x / SHEET[0], TAIL.y / SHEET[1]]}
      x={TAIL.x - PAWS.x}
      y={TAIL.y - PAWS.y}
    >
      <Wave by={11} every={0.42} />
    </Pic>
    <Pic path="ui/scenes/puppy/body" size={SHEET} anchor={[PAWS.x / SHEET[0], PAWS.y / SHEET[1]]} />
    {children}
  </node>
);
