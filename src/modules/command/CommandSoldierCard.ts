/*
 * Draws one force on a card and remembers it, so that the window holding the cards can get from a
 * tapped toggle back to the force.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import { SoldierFigure } from '@/modules/general/arm/SoldierFigure';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { StaticData } from '@/static_data/StaticData';

/** An elite force to be chosen, and who commands it. */
export class CommandSoldierCard extends UIItem {
  private _figure = ref(SoldierFigure, 'soldier');
  private _name = ref(Label, 'name');
  private _commander = ref(Node, 'commander');
  private _commanderName = ref(Label, 'commander/name');

  /**
   * Null until initItem has run, which readers of the getter must allow for.
   */
  private _force: CommandSoldierData | null = null;

  get force(): CommandSoldierData | null {
    return this._force;
  }

  initItem(force: CommandSoldierData): void {
    this._force = force;
    this._name.text = force.name;
    this._figure.show(StaticData.instance.soldier.getSoldierById(force.soliderId));
    // If none of the player's generals has this generalId, the commander's node is hidden and the
    // name emptied.
    const commander = Account.get().role.general.getGeneralById(force.generalId);
    this._commander.active = commander !== undefined;
    this._commanderName.text = commander?.name ?? '';
  }
}
