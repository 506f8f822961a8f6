import { KeepAlive } from '@/cache/connection/KeepAlive';

/** Moment on the server's clock at which a rest ends. Some servers send the seconds until then. */
export function momentOf(time: number): number {
  const now = KeepAlive.instance.serverUTCTime;
  return time > 0 && time < now / 2 ? now + time : time;
}
