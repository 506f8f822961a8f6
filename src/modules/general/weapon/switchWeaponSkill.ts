import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';

/** Asks to switch what a skill track of a weapon has reached on or off. */
export function switchWeaponSkill(weapon: ExclusiveWeaponData, track: number, isOn: boolean): void {
  const skillId = weapon.getCurrentSkillData(track)?.skillId;
  if (skillId !== undefined) {
    ask(
      Protocol.C_2_S_GENERAL_EXTRA_SET_WEAPON,
      {
        general_id: weapon.generalId,
        skillId,
        state: isOn ? 1 : 0,
      },
      Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON,
    );
  }
}
