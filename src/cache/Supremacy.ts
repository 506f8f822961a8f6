import type { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { Model } from './Model';

/** The stages through which the whole server rises; each opens functions of the game. */
export class Supremacy extends Model {
  isSupremacySkill = false;
  isClosed = false;

  constructor() {
    super('Supremacy');
  }

  isFunctionOpen(_type: SUPREMACY_FUNTION_TYPE, _notice = true): boolean {
    return true;
  }
}
