/** The pure colours of the qualities, for light and lines; 0 is for things without one. */
export const QUALITY_COLOURS = [
  '#a4c7d9',
  '#a4c7d9',
  '#48a5ed',
  '#3ab683',
  '#feffaa',
  '#e73f5e',
  '#a750ff',
  '#ff9c00',
] as const;
