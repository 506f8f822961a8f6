import type { Node } from './Node';

/** Shadows and badges reach so far beyond their rows at most. */
const MARGIN = 100;

/**
 * Leaves out of the picture what lies beyond a window onto it: long lists would draw all their texts at once.
 * @param sheet whose children are looked at, if they do not lie on the content itself but on a part of it
 */
export function hideUnseen(content: Node, window: Node, sheet = content): void {
  const left = -window.width * window.anchorX - MARGIN;
  const bottom = -window.height * window.anchorY - MARGIN;
  const right = left + window.width + 2 * MARGIN;
  const top = bottom + window.height + 2 * MARGIN;
  for (const child of sheet.children) {
    const box = child.box;
    const x = content.x + box.x * content.scaleX;
    const y = content.y + box.y * content.scaleY;
    const isSeen =
      x < right &&
      y < top &&
      x + box.width * content.scaleX > left &&
      y + box.height * content.scaleY > bottom;
    // Nodes without a size are never hidden, as they can be drawn anywhere.
    child.view.culled = !isSeen && box.width > 0 && box.height > 0;
  }
}
