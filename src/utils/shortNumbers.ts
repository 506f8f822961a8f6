import { inShort } from './inShort';

/** The long numbers of a text in ten thousands or hundred millions: "1,234,567,890 / 30" becomes "12.34亿 / 30". */
export const shortNumbers = (text: string): string =>
  text.replace(/\d{1,3}(,\d{3})+/g, (number) => inShort(Number(number.replaceAll(',', ''))));
