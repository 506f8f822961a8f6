import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { CDManager } from '@/cache/role/CDManager';

/** Counts under a name down to a moment of the server's clock, also when it has been counting to another one. */
export function countDownTo(moment: number, name: string): void {
  CDManager.instance.removeCD(name);
  CDManager.instance.setCD(name, Math.ceil(moment - KeepAlive.instance.serverUTCTime));
}

/** The countdown of an item that waits outside the bag. */
export const expiryOf = ({ dbId }: EquipmentData): string => `store_equip_${dbId}`;
