/** Size of the wall's view, which its painter uses as well. */
export const VIEW = { width: 780, height: 286 } as const;
