import type { Renderer, Text } from 'pixi.js';

/** Milliseconds of a frame in which new texts may be drawn. */
const SHARE = 10;

/**
 * Draws the new texts of a large window over several frames: all at once would halt everything that moves. Gives how
 * many still wait.
 */
export function drawTextsInTurn(renderer: Renderer): () => number {
  const { text: pipe } = renderer.renderPipes;
  const { canvasText, runners } = renderer;
  const add = pipe.addRenderable.bind(pipe);
  const shown = new WeakSet<Text>();
  const waiting = new Set<Text>();
  let spent = 0;

  pipe.addRenderable = (text, instructions) => {
    // A text that changes is drawn at once, else it would vanish for a moment.
    const isDrawn = shown.has(text) || canvasText.getReferenceCount(text.styleKey) > 0;
    if (!isDrawn && spent > SHARE) {
      waiting.add(text);
      return;
    }
    const start = performance.now();
    add(text, instructions);
    if (!isDrawn) {
      spent += performance.now() - start;
    }
    shown.add(text);
  };
  runners.prerender.add({
    prerender() {
      spent = 0;
      for (const { parentRenderGroup: group } of waiting) {
        if (group) {
          group.structureDidChange = true;
        }
      }
      waiting.clear();
    },
  });
  return () => waiting.size;
}
