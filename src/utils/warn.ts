import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { getText } from './getText';

/** Tells the player in a red toast why something cannot be done. */
export function warn(key: string, ...values: (string | number)[]): void {
  UIManager.instance.showHyperText(getText(key, ...values), HYPER_TEXT_TYPE.WARNING);
}
