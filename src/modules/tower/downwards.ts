/** A text whose letters stand below one another, as on a scroll. */
export const downwards = (text: string): string => [...text].join('\n');
