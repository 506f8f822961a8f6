import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/** Texts of the stable take their values in the places of "%s", one after the other. */
export const stableText = (key: string, ...values: (string | number)[]): string =>
  StringUtil.fillMarkers(getText(key), ...values);
