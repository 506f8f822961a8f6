/*
 * Fills one row for each kind of guard in TYPES: the name once at the start, from the static
 * table, and the count anew from the player's model whenever battle info or the result of a fight
 * arrives. A touch is only sent on as an event with the kind, so whoever shows the map has to
 * listen for it.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EHolyBattleGuardType } from '@/core/enum/EventBattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/**
 * The order ties each kind to the row, name and count label at the same index; DEMON, at index 3,
 * fills the fourth of each.
 */
const TYPES = [
  EHolyBattleGuardType.NORMAL,
  EHolyBattleGuardType.MIDDLE,
  EHolyBattleGuardType.SENIOR,
  EHolyBattleGuardType.DEMON,
  EHolyBattleGuardType.STONE,
];
const NONE_LEFT = 115;

/** The kinds of guards, and how many of each still stand; a touch leads to the first of them. */
export class HolyBattleLeftPanel extends UIItem {
  _rows = refs(Node);
  _names = refs(Label);
  _counts = refs(Label);

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.HOLY_BATTLE_INFO, this._refresh);
    this.on(EventEnum.HOLY_BATTLE_ATTACK_GUARD, this._refresh);
  }

  override start(): void {
    TYPES.forEach((type, index) => {
      this._names[index].text =
        StaticData.instance.holyBattleEnemy.getEnemyByIdent(type)?.name ?? '';
    });
    this._refresh();
  }

  onTouchBar(_event: unknown, type: string): void {
    EventCenter.instance.emit(EventEnum.HOLY_BATTLE_TOUCH_ENEMY_BAR, { type: Number(type) });
  }

  private _refresh(): void {
    TYPES.forEach((type, index) => {
      const count = Account.get().role.holyBattle.getGuardCount(type);
      this._counts[index].text = count;
      this._rows[index].opacity = count > 0 ? 255 : NONE_LEFT;
    });
  }
}
