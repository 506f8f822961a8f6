/** Places of the rebels' armies on their field, in the order of the fights. */
export const ARMY_POS_X = [-120, -39, -40, 35, 34, 109, 187, 172, 250, 289, 283, 309] as const;
export const ARMY_POS_Y = [122, 164, -71, -30, -124, -70, -19, -115, -62, 14, -131, 119] as const;

/** Middle of the field on the screen, and its scale. */
export const FIELD = { x: 172, y: -42, scale: 1.2 } as const;
