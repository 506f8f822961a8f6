import { Animator, ease, type Motion, type Node, stopTweens, tween } from '@/engine';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

const ROWS = 17;
const STEP = 62;
/** Upper edge of the painting, and the height of the first row above it. */
const TOP = 510;
/** Size of a row, and the line below which it is opaque. */
const ROW = { size: [1700, 240], anchor: [0.5, 1 - 130 / 240] } as const;
const SECONDS = 0.9;
/** Pause in seconds after all rows have stopped, for slow phones. */
const END_PAUSE = 0.04;
/** Share of the time that one row needs. */
const MOVE = 0.55;

/** Movement of a row: the far ones start first, to alternate sides. */
const move =
  (isClosing: boolean, seconds: number): Motion =>
  (node) =>
    tween(node)
      .call(() => {
        node.children.forEach((row, index) => {
          slide(row, index, isClosing, seconds);
        });
      })
      .delay(seconds + END_PAUSE);

function slide(row: Node, index: number, isClosing: boolean, seconds: number): void {
  const outside = (index % 2 ? 1 : -1) * ROW.size[0];
  const after = (seconds * (1 - MOVE) * index) / (ROWS - 1);
  stopTweens(row);
  row.x = isClosing ? outside : 0;
  tween(row)
    .delay(after)
    .to(seconds * MOVE, { x: isClosing ? 0 : outside }, isClosing ? ease.sineOut : ease.sineIn)
    .start();
}

/** Clouds that close over the whole screen and part again, by the clips of the `Animator`. */
export const CityClouds = ({ seconds = SECONDS, ...place }: Place & { seconds?: number }) => (
  <node size={[1600, 900]} {...place}>
    <Animator motions={{ QT193_2: move(true, seconds), QT193_1: move(false, seconds) }} />
    {Array.from({ length: ROWS }, (_, index) => (
      <Pic path={`ui/scenes/child_city/clouds/${index % 2}`} y={TOP - index * STEP} {...ROW} />
    ))}
  </node>
);
