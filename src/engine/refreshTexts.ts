import { leastLetters } from './letterSizes';
import { screen } from './Screen';
import { TextLooks } from './TextLooks';

let least = 0;

/** Measures and draws all texts anew. */
export function refreshTexts(): void {
  for (const text of screen.root.getComponentsInChildren(TextLooks)) {
    text.refresh();
  }
}

/** Redraws all texts when a change of the window requires another size for small letters. */
export function keepTextsReadable(): void {
  if (least !== leastLetters(true)) {
    least = leastLetters(true);
    refreshTexts();
  }
}
