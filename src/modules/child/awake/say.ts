import { UIManager } from '@/core/manager/UIManager';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/** Shows a toast; the text has a marker for each value. */
export const say = (key: string, ...values: (string | number)[]): void =>
  UIManager.instance.showHyperText(StringUtil.fillMarkers(getText(key), ...values));
