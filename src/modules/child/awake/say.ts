import { UIManager } from '@/core/manager/UIManager';
import { markedText } from '@/utils/markedText';

/** Shows a toast; the text has a marker for each value. */
export const say = (key: string, ...values: (string | number)[]): void =>
  UIManager.instance.showHyperText(markedText(key, ...values));
