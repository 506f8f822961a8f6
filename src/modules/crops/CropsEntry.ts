import type { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import type { CropInfo } from '@/cache/crops/CropInfo';
import type { CropMemberInfo } from '@/cache/crops/CropMemberInfo';

/** What the lists of the corps' window hold. */
export type CropsEntry = CropInfo | CropMemberInfo | CropApplyMemberInfo;

/** The id of a corps, or that of a player. */
export const idOf = (entry: CropsEntry): number =>
  'acc_id' in entry ? entry.acc_id : entry.crops_id;
