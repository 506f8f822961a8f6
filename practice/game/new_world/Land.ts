import { RedLandType } from '@/core/enum/NewWorldEnum';
import { harvestOf, harvestOfSmallLand, shareOfLand } from '@/rules/lands';
import type { ResourceLandRow } from '@/static_data/RLRes1Json';
import type { Warlord } from './Warlord';

export interface Harvest {
  readonly silver: number;
  readonly food: number;
}

/**
 * A land whose workers, all of one country, get a harvest after a fixed time. The first worker is
 * its owner.
 */
export class Land {
  workers: Warlord[] = [];
  /** Time of the harvest, in milliseconds since 1970. */
  end = 0;
  /** Number of plunderings, the owner's losses, and the end of his protection. */
  plundered = 0;
  stolen: Harvest = { silver: 0, food: 0 };
  protectedUntil = 0;

  constructor(
    /** Page of the map on which the land lies. */
    readonly page: number,
    readonly row: ResourceLandRow,
  ) {}

  get owner(): Warlord | undefined {
    return this.workers[0];
  }

  /** Country of the workers; 0 without any. */
  get country(): number {
    return this.owner?.country ?? 0;
  }

  get isSmall(): boolean {
    return this.row.type === RedLandType.SMALL;
  }

  take(owner: Warlord, end: number): void {
    const stolen = { silver: 0, food: 0 };
    Object.assign(this, { workers: [owner], end, plundered: 0, stolen, protectedUntil: 0 });
  }

  /** Takes a part of the owner's harvest, and protects the land for a while. */
  lose({ silver, food }: Harvest, protectedUntil: number): void {
    this.plundered++;
    this.stolen = { silver: this.stolen.silver + silver, food: this.stolen.food + food };
    this.protectedUntil = protectedUntil;
  }

  harvestFor(worker: Warlord): Harvest {
    const { workers, row, stolen } = this;
    if (this.isSmall) return harvestOfSmallLand(worker.level);
    const isOwner = worker === this.owner;
    const { silver, food } = harvestOf(
      row.type,
      worker.level,
      shareOfLand(isOwner, workers.length),
    );
    return isOwner
      ? { silver: silver - stolen.silver, food: food - stolen.food }
      : { silver, food };
  }
}
