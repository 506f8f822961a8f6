/*
 * Lists the battles of all areas from the shared `corpBattles`, with one row for each battle. The
 * rows are thrown away and built again when the battle state changes and when the game time is
 * updated, and the hills follow the opening state of that moment. Each row receives this view as
 * its host, whose `onBattleSelected` opens the battle or warns.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Node, prefabRef, ref } from '@/engine';
import type { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';
import { CORP_OPEN_STATE } from '@/rules/corpsBattle';
import { warn } from '@/utils/warn';
import { CorpCityItemView } from './CorpCityItemView';
import { openStateNow } from './openStateNow';

/** List of the corps' battles. */
export class CorpBattleCityView extends UIView {
  _item = prefabRef();

  private _content = ref(Node, 'list/view/content');
  private _hills = ref(Node, 'hills');
  private _nothing = ref(Node, 'nothing');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CORP_BATTLE_STATE_UPDATE, this._showBattles);
    this.on(EventEnum.UPDATE_GAMETIME, this._showBattles);
    this._showBattles();
  }

  private _showBattles(): void {
    const { corpBattles } = Account.get().role.corpBattle;
    // Turns the lists by area into flat pairs. An area with two battles gives two pairs and one
    // with an empty list gives none, so the length counts battles, not areas.
    const battles = [...corpBattles].flatMap(([areaId, list]) =>
      list.map((battle) => [areaId, battle] as const),
    );
    this._content.destroyChildren();
    for (const [areaId, battle] of battles) {
      addCopy(this._content, this._item, CorpCityItemView).init(areaId, battle, this);
    }
    this._hills.active = openStateNow() === CORP_OPEN_STATE.FIGHTING;
    this._nothing.active = battles.length === 0;
  }

  onBattleSelected({ battle_id }: ProtocolCorpBattle, worldAreaId: number): void {
    // Without a positive id there is no battle to open, so the player gets a warning instead.
    if (battle_id > 0) {
      Account.get().role.corpBattle.openView(battle_id, worldAreaId);
    } else {
      warn('dialog.pvp.text5');
    }
  }

  onSign(): void {
    UIManager.instance.open(ViewModule.CORP_BATTLE_SIGN_VIEW);
  }
}
