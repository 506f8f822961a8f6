import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';

/** Shows a toast; the text has a marker for each value. */
export const say = (key: string, ...values: (string | number)[]): void =>
  informOf(markedText(key, ...values));
