/*
 * Shows a waiting member of the team. The figure is set up once at load, while show overwrites
 * name, colour and level each time, so an item can be used again for another member.
 */
import { Account } from '@/cache/account/Account';
import { BaseUnit } from '@/core/common/BaseUnit';
import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import type { NpcMutiBattlePlayerInfo } from '@/network/protocol/ProtocolKnightTower';
import { INK, KitSprite } from '@/theme';
import type { KitPath } from '@/theme/kit';
import { showKnight } from './showKnight';

/** A knight who waits for the fight, with his name and level. */
export class KnightTowerMemberItem extends UIItem {
  private _knight = ref(BaseUnit, 'knight');
  private _ground = ref(KitSprite, 'ground');
  private _name = ref(Label, 'member_name_txt');
  private _level = ref(Label, 'member_lv_txt');

  /**
   * Left to the owner of the item, as show does not touch the ground.
   */
  set ground(part: KitPath) {
    this._ground.part = part;
  }

  override onLoad(): void {
    super.onLoad();
    showKnight(this._knight);
  }

  show({ name, player_level, server_id }: NpcMutiBattlePlayerInfo): void {
    // The player is recognised by server id and name together.
    const isOwn = Account.get().role.knightTower.isSelf(server_id, name);
    this._name.text = name;
    this._name.node.color = isOwn ? INK.gold : INK.cream;
    this._level.text = `Lv${player_level}`;
  }
}
