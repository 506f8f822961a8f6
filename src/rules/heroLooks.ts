/** The `skinType` of the look that a general is born with. */
export const BASE_LOOK = 1;
