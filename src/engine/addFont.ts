import { CanvasTextMetrics } from 'pixi.js';
import { BRUSH_DIGITS } from './fonts';
import { refreshTexts } from './refreshTexts';

/** The brush's own digits and letters can hardly be read: those of the texts, a little smaller, stand in for them. */
export function addBrushDigits(textFont: string): Promise<void> {
  const unicodeRange = 'U+30-39, U+41-5A, U+61-7A';
  return addFont(BRUSH_DIGITS, textFont, { unicodeRange, sizeAdjust: '86%' });
}

/** Loads a font under a family name. Texts with letters in a stand-in font are drawn anew. */
export async function addFont(
  family: string,
  address: string,
  looks: FontFaceDescriptors & { sizeAdjust?: string } = {},
): Promise<void> {
  // The one face serves every weight, so that browsers do not thicken its letters themselves.
  const face = new FontFace(family, `url("${address}")`, { weight: '100 900', ...looks });
  document.fonts.add(await face.load());
  CanvasTextMetrics.clearMetrics();
  refreshTexts();
}
