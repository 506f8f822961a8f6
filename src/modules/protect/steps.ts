import { GRADES } from '@/rules/nobility';

/** Width and height of a step, in design pixels. */
export const [WIDE, RISE] = [85, 27];
/** Offset from the near edge of a step to the far one. */
export const [ASIDE, DEEP] = [56, 66];

/** A step for each grade; they end on the terrace of the next title. */
export const STEPS = GRADES;

/** The left end of a step's near edge. */
export const cornerOf = (step: number) => ({ x: 150 + step * WIDE, y: 642 - step * RISE });

/** The middle of a step, where somebody stands, and below it that of its mark. */
export const stepAt = (step: number) => {
  const { x, y } = cornerOf(step);
  return { x: x + (WIDE + ASIDE) / 2, y: y - DEEP / 2, mark: { x: x + WIDE / 2, y: y + 27 } };
};
