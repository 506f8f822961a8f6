import { BASE_LOOK } from '@/rules/heroLooks';
import type { GeneralData } from '@/static_data/GeneralData';
import type { GeneralSkinData } from '@/static_data/GeneralSkinData';

/** Whether a general wears this skin; without another one he wears his own. */
export function isWorn({ ident, skinType }: GeneralSkinData, general: GeneralData): boolean {
  const worn = general.general_skin_id;
  return worn === ident || (worn === 0 && skinType === BASE_LOOK);
}
