/** The windows in which every screen is looked at, in points and device pixels for each. */
export const windows = {
  desktop: { width: 1280, height: 720, density: 1, isTouched: false },
  phone: { width: 844, height: 390, density: 2, isTouched: true },
  tablet: { width: 1024, height: 768, density: 1, isTouched: true },
} as const;

export type WindowName = keyof typeof windows;
