import { Model } from './Model';

/** Drafts soldiers. */
export class DraftSoldier extends Model {
  destroy(): void {}

  constructor() {
    super('DraftSoldier');
  }
}
