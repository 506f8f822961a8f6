import { VexaPath } from '@/config/VexaPath';

/** A path or file name without its extension. */
export const withoutExtension = (path: string): string => path.replace(/\.\w+$/, '');

/** The name of a picture alone, without its folder and extension. */
export const pictureName = (path: string): string =>
  withoutExtension(path.slice(path.lastIndexOf('/') + 1));

/** Path of a picture named in a table; empty without one. */
export const picturePath = (icon: string | undefined): string =>
  icon ? VexaPath.IMAGES_UI + withoutExtension(icon) : '';

/** The picture of the same thing as it lies on the anvil, or appears when it has been won. */
export const largePicture = (icon: string): string => `ui/scenes/thing/${pictureName(icon)}`;
