import type { HuntingAnimalData } from '@/static_data/HuntingAnimalData';

/** Lanes of the animals, from the middle of the field; nearer ones are larger. */
const LANES = [
  { y: -14, size: 0.78 },
  { y: -62, size: 0.95 },
  { y: -112, size: 1.1 },
  { y: -166, size: 1.25 },
  { y: -214, size: 1.32 },
] as const;
const SKY = { lowest: 90, height: 90, size: 1 } as const;
/** Growth of an animal for each arrow that it can take. */
const GROWTH = 0.05;

let last = 0;

/** Random lane for an animal, different from the last one. */
export function laneFor({ flies, blood }: HuntingAnimalData): { y: number; size: number } {
  if (flies) {
    return { y: SKY.lowest + Math.random() * SKY.height, size: SKY.size };
  }
  last = (last + 1 + Math.floor(Math.random() * (LANES.length - 1))) % LANES.length;
  const { y, size } = LANES[last];
  return { y, size: size * (1 + GROWTH * (blood - 1)) };
}
