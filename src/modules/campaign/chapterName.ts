import type { Chapter } from './Chapter';

/** Of "讨伐董卓-虎牢关" the place; a chapter without a war of its own is called by its whole name. */
export function placeOf({ name }: Chapter): string {
  return name.split('-')[1] || name;
}
