/** Three hats of each kind. In its picture each reaches so far below the middle of the head that wears it. */
const KIND = 3;
const DEPTHS = [-8, -8, -49, -8, -16, 16, 16, -36, -28] as const;

/** The hats of the offices, from county captains to supreme generals, among those of the titles. */
const OFFICE_HATS = [0, 9, 13, 15, 17, 20] as const;

export const hatOfOffice = (rank: number): number => OFFICE_HATS[rank] ?? OFFICE_HATS[0];

export const hatPicture = (hat: number): string => `ui/scenes/nobility/hat/${hat}`;

/** Height of a hat on a flat surface, above that on a head. */
export const restOf = (hat: number): number => DEPTHS[Math.floor(hat / KIND)] ?? 0;
