import { DOMAdapter, type ICanvasRenderingContext2D } from 'pixi.js';

/** Chinese signs and their punctuation are as wide as the font size, in every font. */
const SQUARE = /[\u2e80-\ud7ff\uf900-\uff60\uffe0-\uffe6]/g;
const SQUARES = new RegExp(`${SQUARE.source}+`, 'g');

/**
 * Text without its Chinese signs. A space replaces each row of them, as the letters on both sides
 * would otherwise be measured as neighbours, which stand closer together.
 */
export function withoutSquares(text: string): { squares: number; others: string; gaps: number } {
  const letters = text.replace(SQUARE, '');
  const others = letters && text.replace(SQUARES, ' ');
  const gaps = others.length - letters.length;
  return { squares: text.length - letters.length, others, gaps };
}

let pen: ICanvasRenderingContext2D | null = null;

/** @param font as CSS writes it, of that size */
export function textWidth(text: string, font: string, fontSize: number): number {
  const { squares, others, gaps } = withoutSquares(text);
  const width = squares * fontSize;
  if (others === '') {
    return width;
  }
  pen ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d');
  if (!pen) {
    return width + ((others.length - gaps) * fontSize) / 2;
  }
  pen.font = font;
  return width + pen.measureText(others).width - gaps * pen.measureText(' ').width;
}
