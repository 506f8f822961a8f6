/*
 * Fills a table row with one enemy and sends the attack on him. The enemy that init picks from the
 * table's list is kept for onAttack, which first checks the player's life and the attack cooldown.
 * Only when both allow it does the cooldown start, the request go out and the list of enemies
 * hide.
 */
import { Account } from '@/cache/account/Account';
import { nameWithServer } from '@/cache/new_world/nameWithServer';
import { CDManager } from '@/cache/role/CDManager';
import { FighterItem } from '@/core/common/Fighter';
import { TableViewCell } from '@/core/common/TableViewCell';
import { CountryWarCdEnum, CountryWarCdTimeEnum } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import type { NationalWarBattlePlayer } from '@/network/protocol/ProtocolNewWorld';
import { MAX_LIFE } from '@/rules/newWorld';
import { levelText } from '@/utils/levelText';
import { outOf } from '@/utils/outOf';
import { strangersHead } from '@/utils/strangersHead';
import { warn } from '@/utils/warn';

/** Row of an enemy whom the player can attack. */
export class EnemyInfoItem extends TableViewCell {
  private _fighter = ref(FighterItem, 'fighter');
  private _name = ref(Label, 'name');
  private _legion = ref(Label, 'legion');
  private _level = ref(Label, 'level');
  private _power = ref(Label, 'power');
  private _lifeTxt = ref(Label, 'life');

  private _enemy: NationalWarBattlePlayer | null = null;

  override init(index: number, enemies: readonly NationalWarBattlePlayer[]): void {
    const enemy = enemies[index];
    this._enemy = enemy;
    this._fighter.show(strangersHead(enemy.name, enemy.country_id), enemy.country_id);
    this._name.text = nameWithServer(enemy.server_name, enemy.name);
    this._legion.text = enemy.legion_name;
    this._level.text = levelText(enemy.level);
    this._power.text = enemy.power;
    this._lifeTxt.text = outOf(enemy.life, MAX_LIFE);
  }

  /** Attacks the enemy. The lanes show the fight, and the troop has to wait afterwards. */
  onAttack(): void {
    const { newWorld } = Account.get().role;
    if (!this._enemy) {
      return;
    }
    // Life is checked first, so a beaten player gets that message even while the cooldown runs.
    if (newWorld.curlife <= 0) {
      warn('newWorld.war.beaten');
    } else if (CDManager.instance.getCDTime(CountryWarCdEnum.ATTACK_CD) > 0) {
      warn('newWorld.war.rests');
    } else {
      // The cooldown starts locally without waiting for an answer, so another attack during it
      // ends in the warning above.
      CDManager.instance.updateCD(CountryWarCdEnum.ATTACK_CD, CountryWarCdTimeEnum.ATTACK_CD);
      // The request carries the enemy's own index field, not the number of the row.
      newWorld.reqAttack(this._enemy.index);
      UIManager.instance.hide(ViewModule.NEW_WORLD_ENEMY_INFO_VIEW);
    }
  }
}
