/** Whether two numbers mean one area of the world: some messages have but a signed byte for it. */
export const isSameArea = (one: number, other: number): boolean => ((one ^ other) & 0xff) === 0;
