import { RedLandType } from '@/core/enum/NewWorldEnum';
import { harvestOf, harvestOfSmallLand, shareOfLand } from '@/rules/lands';
import type { ResourceLandRow } from '@/static_data/RLRes1Json';
import type { Warlord } from './Warlord';

export interface Harvest {
  readonly silver: number;
  readonly food: number;
}

/** A land on which lords of one country work until its harvest: its owner and, behind him, those who follow him. */
export class Land {
  workers: Warlord[] = [];
  /** When the harvest comes, in milliseconds since 1970. */
  end = 0;
  /** How often it has been plundered since it was taken, what its owner has lost, and until when he has peace. */
  plundered = 0;
  stolen: Harvest = { silver: 0, food: 0 };
  protectedUntil = 0;

  constructor(
    /** The page on which it lies. */
    readonly page: number,
    readonly row: ResourceLandRow,
  ) {}

  get owner(): Warlord | undefined {
    return this.workers[0];
  }

  /** Of those who work there; 0 for none. */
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

  /** Somebody carries a part of the owner's harvest off. */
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
