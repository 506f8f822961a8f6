/*
 * Gives the picture paths of a pool's chest, shut and open, by putting the shared folder before
 * the names that `CHESTS` holds for the pool.
 */
import { VexaPath } from '@/config/VexaPath';
import { AppointType } from '@/core/enum/TavernEnum';

const CHESTS: Record<AppointType, readonly [shut: string, open: string]> = {
  [AppointType.BT_SILVER]: ['d926', 'd928'],
  [AppointType.BT_GOLD]: ['d927', 'd929'],
  [AppointType.BT_FINAL]: ['d927_1', 'd929_1'],
};

/** The pictures of a pool's chest. */
export function chestOf(pool: AppointType): { shut: string; open: string } {
  const [shut, open] = CHESTS[pool].map((name) => `${VexaPath.UI}common/d/${name}`);
  return { shut, open };
}
