import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { getText } from './getText';

/** Tells the player in a red toast why something cannot be done. */
export function warn(key: string, ...values: (string | number)[]): void {
  warnOf(getText(key, ...values));
}

/** Warns in words that come from elsewhere, such as a web service. */
export function warnOf(text: string): void {
  UIManager.instance.showHyperText(text, HYPER_TEXT_TYPE.WARNING);
}
