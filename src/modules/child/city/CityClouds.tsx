import { Animator, ease, type Motion, type Node, stopTweens, tween } from '@/engine';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

const ROWS = 17;
const STEP = 62;
/** The upper edge of the painting, and how far above it the first row hangs. */
const TOP = 510;
/** A row, and the line below which it is closed. */
const ROW = { size: [1700, 240], anchor: [0.5, 1 - 130 / 240] } as const;
const SECONDS = 0.9;
/** Seconds in which all rows have come to rest, also on a slow phone. */
const REST = 0.04;
/** How much of them a row takes for its way. */
const MOVE = 0.55;

/** The far rows go first, one to each side by turns. */
const move =
  (isClosing: boolean, seconds: number): Motion =>
  (node) =>
    tween(node)
      .call(() => {
        node.children.forEach((row, index) => {
          slide(row, index, isClosing, seconds);
        });
      })
      .delay(seconds + REST);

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

/** Clouds that close over the whole screen and part again: the clips of its `Animator`. */
export const CityClouds = ({ seconds = SECONDS, ...place }: Place & { seconds?: number }) => (
  <node size={[1600, 900]} {...place}>
    <Animator motions={{ QT193_2: move(true, seconds), QT193_1: move(false, seconds) }} />
    {Array.from({ length: ROWS }, (_, index) => (
      <Pic path={`ui/scenes/child_city/clouds/${index % 2}`} y={TOP - index * STEP} {...ROW} />
    ))}
  </node>
);
