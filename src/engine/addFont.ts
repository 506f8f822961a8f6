import { CanvasTextMetrics } from 'pixi.js';
import { Label } from './Label';
import { RichText } from './RichText';
import { screen } from './Screen';

/** Loads a font under a family name. Texts with letters in a stand-in font are drawn anew. */
export async function addFont(family: string, address: string): Promise<void> {
  // The one face serves every weight, so that browsers do not thicken its letters themselves.
  const face = new FontFace(family, `url("${address}")`, { weight: '100 900' });
  document.fonts.add(await face.load());
  CanvasTextMetrics.clearMetrics();
  for (const type of [Label, RichText]) {
    for (const text of screen.root.getComponentsInChildren<Label | RichText>(type)) {
      text.refresh();
    }
  }
}
