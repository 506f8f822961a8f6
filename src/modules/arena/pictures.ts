import { ArenaCountry } from '@/config/CountryConfig';
import { VexaPath } from '@/config/VexaPath';
import type { Sprite } from '@/engine';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';

export const WON_PICTURE = `${VexaPath.UI}arena/ui_d_143`;
export const LOST_PICTURE = `${VexaPath.UI}arena/ui_d_144`;
export const RISE_PICTURE = `${VexaPath.UI}arena/ui_d_1024`;

/** Frames somebody in the colours of his country; who has none gets no frame. */
export function showCountry(frame: Sprite, countryId: number): void {
  const border = ArenaCountry.COUNTRY[countryId]?.border;
  if (border) {
    showAsyncImage(frame, VexaPath.UI + border);
  } else {
    clearAsyncImage(frame);
  }
}
