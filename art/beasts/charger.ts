import { picture } from '../brush';
import type { Drawing } from '../Drawing';
import { HORSES, type HorseLook, paintHorse } from './horse';

/** The horses of the stable by their blood lines, which count from 1. */
const NAMES = ['黄骠', '紫骝', '踏雪', '爪黄飞电', '绝影', '的卢', '赤兔'];

export const chargerOf = (blood: string): HorseLook | undefined =>
  HORSES[NAMES[Number(blood) - 1] ?? ''];

/** A horse of the stable by the path of its atlas. One frame does: its screen lets it breathe. */
export function chargerFrames(path: string): Record<string, Drawing> | undefined {
  const look = chargerOf(/Horses\/horse_(\d+)$/.exec(path)?.[1] ?? '');
  return look && { stand: { ...standing(look), density: 1.1 } };
}

/** Horse with its hooves at y 510 of 540. */
const standing = (look: HorseLook) =>
  picture(640, 540, (pen) => {
    pen.translate(320, 510);
    paintHorse(pen, look);
  });
