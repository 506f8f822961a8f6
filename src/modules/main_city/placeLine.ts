import type { Label } from '@/engine';

/** Start and width of a line on the plan, by what stands beside it. */
const PLACES = { tick: [-114, 252], button: [-146, 202], nothing: [-146, 292] } as const;

/** Gives a line of the building plan the room that its tick or its button leaves. */
export function placeLine(line: Label, beside: keyof typeof PLACES): void {
  const [x, width] = PLACES[beside];
  line.node.x = x;
  line.maxWidth = width;
}
