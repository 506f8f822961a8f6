import { withCommas } from './withCommas';

/** Visible form of a text: many texts contain "银两*510000", which is drawn as "银两×510,000". */
export function drawnSigns(text: string): string {
  if (!text.includes('*')) {
    return text;
  }
  return text
    .replace(/(^|[^*])\*(?!\*)/g, '$1×')
    .replace(/×(\d{4,})/g, (_, amount) => `×${withCommas(Number(amount))}`);
}
