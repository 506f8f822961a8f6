import { CanvasTextMetrics, type ICanvasRenderingContext2D } from 'pixi.js';
import { withoutSquares } from '../textWidth';

// Texts are drawn on a canvas of the page. Measured on one off the page, as the renderer does by itself, letters
// have other widths as soon as the page names its language, and the ends of texts are cut off.
if (typeof document !== 'undefined') {
  Object.assign(CanvasTextMetrics, { __canvas: document.createElement('canvas') });
}

// The letters that a font is measured by. Those with accents are not in ours: the system would have to find another
// font for each size, which takes longer than all else about a text.
CanvasTextMetrics.METRICS_STRING = '|q';

const measure = CanvasTextMetrics._measureText.bind(CanvasTextMetrics);

/** Asks the browser only for the signs whose width is not known: that takes most of the time of a long list. */
function measureOthers(text: string, spacing: number, pen: ICanvasRenderingContext2D): number {
  const { squares, others, gaps } = withoutSquares(text);
  if (squares === 0) {
    return measure(text, spacing, pen);
  }
  const width = squares * (Number.parseFloat(/[\d.]+(?=px)/.exec(pen.font)?.[0] ?? '0') + spacing);
  if (others === '') {
    return width - spacing;
  }
  return width + measure(others, spacing, pen) - gaps * (measure(' ', spacing, pen) + spacing);
}
CanvasTextMetrics._measureText = measureOthers;
