import { Label } from './Label';
import { leastLetters } from './letterSizes';
import { RichText } from './RichText';
import { screen } from './Screen';

let least = 0;

/** Measures and draws all texts anew. */
export function refreshTexts(): void {
  for (const type of [Label, RichText]) {
    for (const text of screen.root.getComponentsInChildren<Label | RichText>(type)) {
      text.refresh();
    }
  }
}

/** Does so when the window has changed so much that small letters need another size. */
export function keepTextsReadable(): void {
  if (least !== leastLetters(true)) {
    least = leastLetters(true);
    refreshTexts();
  }
}
