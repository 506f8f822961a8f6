/*
 * Turns a path into a drawing for the gallery: the first segment picks the painter, the rest its
 * subject and colours. What no branch takes goes to the kit with its path whole.
 */
import { faceOf } from '@/art/faces';
import { isGlyph, paintGlyph } from '@/art/glyph';
import { findKitPicture } from '@/art/kit';
import { paintShape } from '@/art/paintShape';
import { GOLD_ICON, GOLD_INGOT, MATERIAL, SILVER_INGOT } from '@/art/palette';
import { headPicture, largePicture } from '@/art/portraits';
import type { Drawing, DrawingSource } from '@/engine';

const materials = new Map(Object.entries(MATERIAL));

/** Pictures for the gallery: "head/关羽", "large/关羽", "glyph/gems/gem", "ingot/gold", and the kit. */
function picture(path: string): Drawing | undefined {
  const [kind, name = '', material = ''] = path.split('/');
  if (kind === 'head') return headPicture(faceOf(name, { name }));
  if (kind === 'large') return largePicture(faceOf(name, { name }));
  // Any name but "gold" gives silver.
  if (kind === 'ingot') {
    const colours = name === 'gold' ? GOLD_INGOT : SILVER_INGOT;
    return { width: 64, height: 64, paint: (pen) => paintShape(pen, 'ingot', colours, { y: 2 }) };
  }
  // A name that is no glyph falls through to the kit, while an unlisted or absent material only
  // falls back to the gold icon colours.
  if (kind === 'glyph' && isGlyph(name)) {
    const colours = materials.get(material) ?? GOLD_ICON;
    return { width: 96, height: 96, paint: (pen) => paintGlyph(pen, name, 96, colours) };
  }
  return findKitPicture(path);
}

export const galleryPictures: DrawingSource = {
  picture,
  // This source draws single pictures only, so it answers every request for an atlas or for JSON
  // with undefined.
  atlas: () => undefined,
  json: () => undefined,
};
