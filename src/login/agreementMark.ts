/** Under this key the device keeps the mark of the last day on which it showed the privacy agreement. */
export const AGREEMENT_KEY = 'agreement_key2';

export function agreementMark(): string {
  const today = new Date();
  return `agreement-${today.getFullYear()}-${today.getMonth()}-${today.getDay()}`;
}
