/*
 * Adds up the overlaps of one box with several others; places that overlap each other count twice.
 */
import type { Box } from '@/engine';

/** Area of some boxes that another box covers. */
export function coverOf(box: Box, places: readonly Box[]): number {
  return places.reduce((sum, place) => {
    const width = shared(box.x, box.width, place.x, place.width);
    return sum + width * shared(box.y, box.height, place.y, place.height);
  }, 0);
}

/**
 * Length shared by two spans, 0 if they are apart: 0 to 10 and 6 to 20 share 4.
 */
const shared = (start: number, length: number, other: number, otherLength: number): number =>
  Math.max(0, Math.min(start + length, other + otherLength) - Math.max(start, other));
