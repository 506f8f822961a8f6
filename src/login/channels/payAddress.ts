/** A name that players choose must not end the part of the address that it stands in. */
export function escapeSegment(name: string): string {
  return name.replace(/[/?#]/g, encodeURIComponent);
}

/** Writes fields as the pay pages read them: "/name/value/name/value". */
export function writeSegments(fields: Readonly<Record<string, string | number>>): string {
  return Object.entries(fields)
    .map(([name, value]) => `/${name}/${value}`)
    .join('');
}
