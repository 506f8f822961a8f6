/*
 * Lists the enemies held in the account and shows the player's life as text and as a bar. The life
 * given to init is only stored; onLoad subscribes to the events and then draws through onRaised,
 * the same path a later raise takes. Moving to another city closes the view.
 */
import { Account } from '@/cache/account/Account';
import { PopView } from '@/core/common/PopView';
import { TableView } from '@/core/common/TableView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ProgressBar, ref } from '@/engine';
import { MAX_LIFE } from '@/rules/newWorld';
import { outOf } from '@/utils/outOf';

/** Enemies in the city, of whom the player chooses one to attack. */
export class EnemyInfoView extends PopView {
  private _list = ref(TableView, 'board/scroll_view');
  private _lifeTxt = ref(Label, 'board/life/label');
  private _lifeBar = ref(ProgressBar, 'board/life');

  private _life = 0;

  override init(life: number): void {
    this._life = life;
  }

  override onLoad(): void {
    super.onLoad();
    // A change of life redraws only the life; the rows stay as they were until the view is raised
    // again.
    this.on(EventEnum.NEW_WORLD_FIGHT_HP_UPDATE, ({ hp }) => this._showLife(hp));
    this.on(EventEnum.NEW_WORLD_MOVE_CITY_UPDATE, this.disposeSelf);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._onWarStatus);
    this.onRaised(this._life);
  }

  /** Shows the enemies by the latest list. */
  override onRaised(life: number): void {
    const { battlePlayerAry } = Account.get().role.newWorld;
    this._list.init(battlePlayerAry.length, battlePlayerAry);
    this._showLife(life);
  }

  private _onWarStatus(): void {
    // A status event closes the view only if the war is no longer being fought.
    if (!Account.get().role.newWorld.isWarFighting) {
      this.disposeSelf();
    }
  }

  private _showLife(life: number): void {
    this._life = life;
    this._lifeTxt.text = outOf(life, MAX_LIFE);
    this._lifeBar.progress = life / MAX_LIFE;
  }
}
