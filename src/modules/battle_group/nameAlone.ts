/** A lord's name without that of his server, which reports of battles between servers have behind a comma. */
export function nameAlone(name: string): string {
  return name.split(',')[0];
}
