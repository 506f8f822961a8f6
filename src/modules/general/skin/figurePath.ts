import { VexaPath } from '@/config/VexaPath';

/** Path of a person's painting to below the belt, by the path of his head. */
export const figurePath = (headPath: string): string =>
  VexaPath.GENERAL_FIGURE + headPath.slice(headPath.lastIndexOf('/') + 1);
