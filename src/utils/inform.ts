import { UIManager } from '@/core/manager/UIManager';
import { getText } from './getText';

/** Tells the player in a toast what has happened. What cannot be done is told by `warn`. */
export function inform(key: string, ...values: (string | number)[]): void {
  UIManager.instance.showHyperText(getText(key, ...values));
}
