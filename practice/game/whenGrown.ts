import type { Service } from './feature';
import type { Player } from './Player';

/** With this setting nobody has to grow before something is offered to him. */
export const isForAll = (): boolean => Boolean(process.env.PRACTICE_ACTIVITIES);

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
  const isGrown = () => isForAll() || player.level >= level;
  let isWaiting = !isGrown();
  atLogin(() => {
    if (isGrown()) tell();
  });
  player.deeds.onAdd(() => {
    if (isWaiting && isGrown()) {
      isWaiting = false;
      tell();
    }
  });
}
