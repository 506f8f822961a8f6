import type { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';

/** The stages of the player's rise, which open functions of the game. */
export class Supremacy {
  isFunctionOpen(_type: SUPREMACY_FUNTION_TYPE): boolean {
    return true;
  }
}
