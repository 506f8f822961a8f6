import { onScreen } from '@/core/common/onScreen';
import { Mask, type PrefabContent } from '@/engine';
import { Passage } from '@/modules/main_city/Passage';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

const SCENE = 'ui/scenes/child_purple/';
/** Size of the waterfall's moving part. */
const FALL = { width: 84, height: 240 } as const;
const STREAM = [0, 1];

/** Lengths of the wisteria from the middle to the sides. */
const LENGTHS = [50, 70, 90, 110, 130];
const CLUSTERS = Array.from({ length: 32 }, (_, index) => {
  const x = -156 + index * 50;
  const side = Math.min(1, Math.abs(x - 760) / 480);
  const length = LENGTHS[Math.min(4, Math.floor(side * 4 + (index % 3) * 0.45))];
  return { x: x + ((index * 7) % 11) - 5, length };
});
const LEAVES = [0, 1, 2, 3, 4, 5];
/** Heights of the leaf rows above the flowers, visible on high screens. */
const ROOF = [-66, -30, 4, 40, 74];
const PETALS = [
  [420, 300],
  [760, 260],
  [1080, 320],
  [560, 560],
  [900, 560],
] as const;

/** Post in the pond, positioned by the middle of its top. */
export const Post = ({ kind, ...place }: Place & { kind: 'small' | 'home' | 'great' }) => (
  <Pic path={`${SCENE}post/${kind}`} size={[310, 170]} anchor={[0.5, 1 - 40 / 170]} {...place} />
);

/** Background of the purple line: a garden with a pond below wisteria, which covers the content. */
export const PurpleGarden = ({ children, ...place }: Place & { children: PrefabContent }) => (
  <node size={[1600, 900]} {...place}>
    <Pic path={`${SCENE}garden`} size={[1600, 900]} />
    <node size={[FALL.width, FALL.height]} {...onScreen(486, 336)}>
      <Mask />
      <node>
        {STREAM.map((index) => (
          <Pic path={`${SCENE}stream`} size={[FALL.width, FALL.height]} y={index * FALL.height} />
        ))}
        <Passage from={[0, 0]} to={[0, -FALL.height]} speed={140} />
      </node>
    </node>
    {children}
    {PETALS.map(([x, y], index) => (
      <Pic path={`${SCENE}petals`} size={[300, 300]}>
        <Passage
          from={[x - 560, 460 - y]}
          to={[x - 760, 260 - y]}
          speed={20}
          begun={index * 0.23}
        />
      </Pic>
    ))}
    {CLUSTERS.map(({ x, length }) => (
      <Pic
        path={`${SCENE}cluster/${length}`}
        size={[60, 160]}
        anchor={[0.5, 1 - 12 / 160]}
        {...onScreen(x, 76)}
      >
        <Wave by={2} every={3.4} />
      </Pic>
    ))}
    {ROOF.map((y, row) =>
      LEAVES.map((index) => (
        <Pic
          path={`${SCENE}leaves`}
          size={[300, 50]}
          {...onScreen(-10 + index * 300 - (row % 2) * 130, y)}
        />
      )),
    )}
  </node>
);
