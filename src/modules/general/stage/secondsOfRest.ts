import { KeepAlive } from '@/cache/connection/KeepAlive';

/** The seconds for which a post still rests, by the moment at which that ends. */
export const secondsOfRest = (end: number): number =>
  Math.max(0, Math.ceil(end - KeepAlive.instance.serverUTCTime));
