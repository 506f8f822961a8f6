/*
 * Resolves a slash-separated picture path to a Drawing. The first part picks the kind, and the
 * other two give a name and a detail. Whatever no branch takes goes with its whole path to
 * pictures.picture, which also decides what comes back for an unknown path.
 */
import type { Drawing } from '../Drawing';
import { faceOf } from '../faces';
import { isGlyph, paintGlyph } from '../glyph';
import { paintShape } from '../paintShape';
import { GOLD_ICON, GOLD_INGOT, MATERIAL, SILVER_INGOT } from '../palette';
import { pictures } from '../pictures';
import { headPicture, largePicture, roundPicture } from '../portraits';

const materials = new Map(Object.entries(MATERIAL));

/** The game's pictures and, in short, "head/关羽", "large/关羽", "round/关羽/5", "glyph/gems/gem" and "ingot/gold". */
export function findLookPicture(path: string): Drawing | undefined {
  const [kind, name = '', detail = ''] = path.split('/');
  // Kept as a function so that faceOf runs just for the three portrait kinds.
  const face = () => faceOf(name, { name });
  if (kind === 'head') return headPicture(face());
  if (kind === 'large') return largePicture(face());
  // A path without a third part passes 0 here, since Number('') is 0.
  if (kind === 'round') return roundPicture(face(), Number(detail));
  if (kind === 'ingot') {
    // Any name but "gold" gives silver, a misspelt one too.
    const colours = name === 'gold' ? GOLD_INGOT : SILVER_INGOT;
    return { width: 64, height: 64, paint: (pen) => paintShape(pen, 'ingot', colours, { y: 2 }) };
  }
  if (kind === 'glyph' && isGlyph(name)) {
    // A detail that is no key of MATERIAL, or is left out, is painted in gold.
    const colours = materials.get(detail) ?? GOLD_ICON;
    return { width: 96, height: 96, paint: (pen) => paintGlyph(pen, name, 96, colours) };
  }
  // A glyph path whose name fails isGlyph also ends up here.
  return pictures.picture(path);
}
