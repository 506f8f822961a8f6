/*
 * Fans out the children of a node, which rise while fading in and out; the closing delay makes the
 * motion last as long as their separately started tweens.
 */
import { ease, type Motion, tween } from '@/engine';

const SECONDS = 1.1;

/** Movement of the petals that rise from the bar. */
export const petalsRise: Motion = (node) =>
  tween(node).parallel(
    ...node.children.map((petal, index) => {
      // Petal 2 starts in the middle, petal 0 at -124.
      petal.setPosition((index - 2) * 62, 0);
      petal.angle = index * 70;
      petal.opacity = 0;
      const way = { x: 40 - 16 * index, y: 90 + 24 * (index % 3), angle: 150 };
      return tween(node).call(() => {
        tween(petal).to(0.15, { opacity: 255 }).delay(0.35).to(0.6, { opacity: 0 }).start();
        tween(petal).by(SECONDS, way, ease.sineOut).start();
      });
    }),
    tween(node).delay(SECONDS),
  );
