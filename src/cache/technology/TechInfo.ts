import { StaticData } from '@/static_data/StaticData';
import type { TechRow } from '@/static_data/TechJson';

/** A technology, and how far the player's scholars are with it. */
export class TechInfo {
  constructor(
    readonly techId: number,
    public techLevel: number,
  ) {}

  get techInfo(): TechRow | null {
    return StaticData.instance.tech.getItemById(this.techId);
  }
}
