import type { Chapter } from './Chapter';

/** Place in a chapter's name, such as the second part of "讨伐董卓-虎牢关"; otherwise the whole name. */
export function placeOf({ name }: Chapter): string {
  return name.split('-')[1] || name;
}
