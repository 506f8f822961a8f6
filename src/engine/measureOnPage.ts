import { CanvasTextMetrics } from 'pixi.js';

// Texts are drawn on a canvas of the page. Measured on one off the page, as the renderer does by itself, letters
// have other widths as soon as the page names its language, and the ends of texts are cut off.
if (typeof document !== 'undefined') {
  Object.assign(CanvasTextMetrics, { __canvas: document.createElement('canvas') });
}
