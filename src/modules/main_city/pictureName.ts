import { withoutExtension } from '@/static_data/picturePath';

/** The name of a picture that a table gives with folder and extension. */
export function pictureName(path: string): string {
  return withoutExtension(path).slice(path.lastIndexOf('/') + 1);
}
