import type { Service } from './feature';
import type { Player } from './Player';

/** Whether a lord's city has the level for an offer. The setting opens all offers. */
export const isGrown = ({ level }: Player, from: number): boolean =>
  Boolean(process.env.PRACTICE_ACTIVITIES) || level >= from;

/**
 * Tells at login what is on offer. New lords meet the offers one after another: one waits until the main city has a
 * level.
 */
export function whenGrown(
  player: Player,
  { atLogin }: Pick<Service, 'atLogin'>,
  level: number,
  tell: () => void,
): void {
  let isWaiting = !isGrown(player, level);
  atLogin(() => {
    if (isGrown(player, level)) tell();
  });
  player.deeds.onAdd(() => {
    if (isWaiting && isGrown(player, level)) {
      isWaiting = false;
      tell();
    }
  });
}
