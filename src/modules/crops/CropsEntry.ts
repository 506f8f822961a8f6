import type { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import type { CropInfo } from '@/cache/crops/CropInfo';
import type { CropMemberInfo } from '@/cache/crops/CropMemberInfo';

/** An entry in one of the corps lists. */
export type CropsEntry = CropInfo | CropMemberInfo | CropApplyMemberInfo;

/** Id of the corps, or of the player. */
export const idOf = (entry: CropsEntry): number =>
  'acc_id' in entry ? entry.acc_id : entry.crops_id;
