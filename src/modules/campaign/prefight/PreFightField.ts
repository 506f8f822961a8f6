/*
 * Fills the slots on both sides of the field from plain data. The loops run over the slots and not
 * over the data, so slots left over are hidden and surplus generals or troops are not shown.
 */
import { UIItem } from '@/core/common/UIItem';
import { refs } from '@/engine';
import { FormationArmy } from '@/modules/pre_fight/FormationArmy';
import type { GeneralData } from '@/static_data/GeneralData';
import type { MapTroopRow } from '@/static_data/InstanceMap';
import { Formula } from '@/utils/Formula';
import { FieldGeneral } from './FieldGeneral';

/** Field before a fight: the player's best generals with their soldiers, and the enemy's armies. */
export class PreFightField extends UIItem {
  /** Generals, the best first. */
  _heroes = refs(FieldGeneral);
  _ours = refs(FormationArmy);
  _theirs = refs(FormationArmy);

  showOwn(generals: readonly GeneralData[]): void {
    // Power is computed once for each general before sorting. The mapped array is a new one, so
    // the list of the caller keeps its order.
    const best = generals
      .map((general) => ({ general, power: Formula.computeGeneralPower(general.id) }))
      .sort((one, other) => other.power - one.power);
    for (const [index, army] of this._ours.entries()) {
      const general = best[index]?.general;
      const hero = this._heroes[index];
      // With three generals, the slots from index 3 on are switched off, and the portrait beside
      // each army follows it.
      army.node.active = general !== undefined;
      if (hero) {
        hero.node.active = army.node.active;
      }
      if (general) {
        army.updatGeneralSoliers(general.id);
        hero?.show(general.generalIconFile);
      }
    }
  }

  showEnemy({ Army }: MapTroopRow): void {
    for (const [index, army] of this._theirs.entries()) {
      // Troops are taken by their index in the list, not by their location in the formation.
      const troop = Army[index];
      army.node.active = troop !== undefined;
      if (troop) {
        army.updateEnemySoliers(troop.generalId, troop.soldierId);
      }
    }
  }
}
