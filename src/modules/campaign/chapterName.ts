import type { Chapter } from './Chapter';

/** The parts of a chapter's name, such as "讨伐董卓·虎牢关": the war and the place. */
export const partsOf = ({ name }: Chapter): string[] => name.split(/[·-]/);

/** The place in a chapter's name; otherwise the whole name. */
export const placeOf = (chapter: Chapter): string => partsOf(chapter)[1] || chapter.name;
