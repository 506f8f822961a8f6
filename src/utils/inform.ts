import { UIManager } from '@/core/manager/UIManager';
import { getText } from './getText';

/** Tells the player in a toast what has happened. What cannot be done is told by `warn`. */
export function inform(key: string, ...values: (string | number)[]): void {
  informOf(getText(key, ...values));
}

/** Tells it in words that come from elsewhere, such as a story of a table. */
export function informOf(text: string): void {
  UIManager.instance.showHyperText(text);
}
