/** Whether a text is a number to which a code can be sent. */
export function isMobileNumber(text: string): boolean {
  return /^1\d{10}$/.test(text);
}
