import { withCommas } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { fillPlain } from './plainText';

/**
 * A text of the interface: from all texts once they are loaded, before that from those of the start. Its placeholders
 * take names as they are written, and numbers with their commas; for markup there is `StringUtil.format`.
 */
export function getText(key: string, ...values: (string | number)[]): string {
  const { localText, preLoaded } = StaticData.instance;
  const written = values.map((value) => (typeof value === 'number' ? withCommas(value) : value));
  if (localText) {
    return localText.getLangByKey(key, ...written);
  }
  return fillPlain(preLoaded?.getLangByKey(key) ?? '', ...written);
}
