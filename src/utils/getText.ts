import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from './StringUtil';

/** A text of the interface: from all texts once they are loaded, before that from those of the start. */
export function getText(key: string, ...values: (string | number)[]): string {
  const { localText, preLoaded } = StaticData.instance;
  if (localText) {
    return localText.getLangByKey(key, ...values);
  }
  return StringUtil.format(preLoaded?.getLangByKey(key) ?? '', ...values);
}
