import { KeepAlive } from '@/cache/connection/KeepAlive';

/** The record's word for souls that stay locked until the player opens them. */
const LOCKED = -1;

/** Seconds until the souls' lock opens, -1 when it does not open by itself, 0 when it is open. */
export function lockTimeOf(astrology: number): number {
  const isTime = astrology !== LOCKED && astrology !== 0;
  return isTime ? Math.max(0, Math.ceil(astrology - KeepAlive.instance.serverUTCTime)) : astrology;
}
