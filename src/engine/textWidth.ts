import { DOMAdapter, type ICanvasRenderingContext2D } from 'pixi.js';

/** Chinese signs and their punctuation are as wide as the font size, in every font. */
export const SQUARE = /[\u2e80-\ud7ff\uf900-\uff60\uffe0-\uffe6]/g;

let pen: ICanvasRenderingContext2D | null = null;

/** @param font as CSS writes it, of that size */
export function textWidth(text: string, font: string, fontSize: number): number {
  const others = text.replace(SQUARE, '');
  const squares = (text.length - others.length) * fontSize;
  if (others === '') {
    return squares;
  }
  pen ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d');
  if (!pen) {
    return squares + (others.length * fontSize) / 2;
  }
  pen.font = font;
  return squares + pen.measureText(others).width;
}
