import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { GeneralSkinRow } from '@/static_data/GeneralSkinData';
import { rowsOf } from '../../tables';
import { people } from './bonds';
import { worthOf } from './worth';

const looks = rowsOf<GeneralSkinRow>('GeneralSkin', 'General');

export const allLooks: readonly GeneralSkinRow[] = Object.values(looks);

/** Row of the skin that a general wears; undefined for his own looks. */
export const wornLook = ({ general_skin_id }: Pick<GeneralInfo, 'general_skin_id'>) =>
  looks[general_skin_id];

/** Id of the skill with which a general fights, and which he learns: a skin can bring one of its own. */
export const skillOf = (general: Pick<GeneralInfo, 'general_skin_id' | 'skill_id'>): number =>
  wornLook(general)?.skillID || general.skill_id;

/** Whether a skin belongs to a general's hero. */
export const isLookOf = (look: GeneralSkinRow, generalId: number): boolean =>
  look.generalId === people.get(generalId);

/** Bonuses of all collected skins of a hero, worn or not, by `EFFECT_TYPE`. */
export function gainsOfLooks(owned: ReadonlySet<number>, generalId: number): Map<number, number> {
  const gains = new Map<number, number>();
  for (const look of allLooks) {
    if (!owned.has(look.ident) || !isLookOf(look, generalId)) continue;
    for (const { ident, value } of Object.values(look.Effect ?? {})) {
      gains.set(ident, (gains.get(ident) ?? 0) + value);
    }
  }
  return gains;
}

export const powerOfLooks = (owned: ReadonlySet<number>, generalId: number): number =>
  worthOf(gainsOfLooks(owned, generalId));
