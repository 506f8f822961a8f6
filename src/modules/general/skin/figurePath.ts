import { VexaPath } from '@/config/VexaPath';

/** The painting to below his belt of whoever has the head at that path. */
export const figurePath = (headPath: string): string =>
  VexaPath.GENERAL_FIGURE + headPath.slice(headPath.lastIndexOf('/') + 1);
