import type { Renderer } from 'pixi.js';

/** Number of drawn texts kept after their last use. */
export const KEPT_TEXTS = 300;

/** Keeps texts that are no longer shown for a while: a window that opens again need not draw its texts again. */
export function keepTexts(renderer: Renderer): void {
  const { canvasText } = renderer;
  const take = canvasText.getManagedTexture.bind(canvasText);
  const giveBack = canvasText.decreaseReferenceCount.bind(canvasText);
  /** The keys of kept texts, the longest unused first; each still counts as shown once. */
  const kept = new Set<string>();

  canvasText.getManagedTexture = (text) => {
    const texture = take(text);
    if (kept.delete(text.styleKey)) {
      giveBack(text.styleKey);
    }
    return texture;
  };
  canvasText.decreaseReferenceCount = (key) => {
    if (canvasText.getReferenceCount(key) !== 1 || kept.has(key)) {
      giveBack(key);
      return;
    }
    kept.add(key);
    if (kept.size > KEPT_TEXTS) {
      const [oldest] = kept;
      kept.delete(oldest);
      giveBack(oldest);
    }
  };
  // Textures of a lost graphics card cannot be used again.
  renderer.runners.contextChange.add({
    contextChange() {
      for (const key of kept) {
        giveBack(key);
      }
      kept.clear();
    },
  });
}
