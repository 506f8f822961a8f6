import type { JarTierRow } from '@/static_data/HitTankJson';
import { StaticData } from '@/static_data/StaticData';

/** The jars of the stall from the plainest to the finest, by the names of their pictures; the place is the `jarType`. */
export const LEVELS = ['normal', 'advanced', 'super'] as const;
export type JarLevel = (typeof LEVELS)[number];

export const tierOf = (level: number): JarTierRow =>
  StaticData.instance.hitTankJson.json[level + 1];

/** Folder of the stall's pictures. */
export const STALL = 'ui/scenes/jar/';
