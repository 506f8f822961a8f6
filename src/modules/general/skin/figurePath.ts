import { VexaPath } from '@/config/VexaPath';
import { pictureName } from '@/static_data/picturePath';

/** Path of a person's painting to below the belt, by the path of his head. */
export const figurePath = (headPath: string): string =>
  VexaPath.GENERAL_FIGURE + pictureName(headPath);
