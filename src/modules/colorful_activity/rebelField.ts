/** Where the armies of the rebels stand on their field, in the order in which they are beaten. */
export const ARMY_POS_X = [-120, -39, -40, 35, 34, 109, 187, 172, 250, 289, 283, 309] as const;
export const ARMY_POS_Y = [122, 164, -71, -30, -124, -70, -19, -115, -62, 14, -131, 119] as const;

/** Where the middle of that field lies on the screen, and how much larger it is there. */
export const FIELD = { x: 172, y: -42, scale: 1.2 } as const;
