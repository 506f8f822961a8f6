import { clock } from '@/engine';
import type { AreaInfo } from '@/network/protocol/ProtocolArea';

/** The moments at which the records of cities were right about their protection. */
const counted = new WeakMap<AreaInfo, number>();

/** The protection in a record counts from now. */
export function startProtection(city: AreaInfo): void {
  counted.set(city, clock.now);
}

/** The seconds of protection that a city has left; its record follows. */
export function protectionLeft(city: AreaInfo): number {
  const since = counted.get(city) ?? clock.now;
  const passed = Math.floor((clock.now - since) / 1000);
  city.protectTime = Math.max(0, city.protectTime - passed);
  counted.set(city, since + passed * 1000);
  return city.protectTime;
}
