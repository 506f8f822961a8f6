import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from './StringUtil';

/**
 * A text of the interface: from all texts once they are loaded, before that from those of the start. Its placeholders
 * take names as they are written; for markup there is `StringUtil.format`.
 */
export function getText(key: string, ...values: (string | number)[]): string {
  const { localText, preLoaded } = StaticData.instance;
  if (localText) {
    return localText.getLangByKey(key, ...values);
  }
  return StringUtil.formatPlain(preLoaded?.getLangByKey(key) ?? '', ...values);
}
