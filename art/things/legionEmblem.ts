import type { Drawing } from '../Drawing';
import { findIcon, plaquePicture } from '../icon';
import type { Material } from '../palette';

/** Signs from which legions choose. */
const SIGNS =
  'dragon wolf fire horse wave tiger snake turtle bear lotus elephant swords phoenix wheat boar drum deer lightning lion'.split(
    ' ',
  );
/** No two emblems are alike, and neighbours have other colours. */
const MATERIALS: readonly Material[] = ['red', 'blue', 'jade', 'gem', 'gold', 'bronze'];

/** Emblem of a legion by its number, from 1. */
export function legionEmblem(number: number): Drawing | undefined {
  const icon = findIcon(SIGNS[number - 1]);
  const material = MATERIALS[(number - 1) % MATERIALS.length]!;
  return icon && plaquePicture({ ...icon, material });
}
