import { getText } from './getText';
import { StringUtil } from './StringUtil';

/** A text with "%s" and "%d" in the places of its values, which may have markup. */
export const markedText = (key: string, ...values: (string | number)[]): string =>
  StringUtil.fillMarkers(getText(key), ...values);
