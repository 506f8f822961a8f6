/*
 * Requests the player's fights and shows those of one tab, attack or defence. The list arrives in
 * parts that gather in _arriving; the end message moves them to _fights and redraws, so a
 * half-received list is not shown. Switching tabs only filters _fights again and sends nothing. A
 * cooldown limits how often the button can request the list.
 */
import { CDManager } from '@/cache/role/CDManager';
import { PopView } from '@/core/common/PopView';
import { TableView } from '@/core/common/TableView';
import { EventEnum } from '@/core/enum/EventEnum';
import { TroopsStateEnum } from '@/core/enum/NewWorldEnum';
import { Button, Node, ref, type Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { NationalWarBattleHistory } from '@/network/protocol/ProtocolNewWorld';
import { KitTab } from '@/theme/KitTab';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';

const { ATTACK, DEFENSE } = TroopsStateEnum;
/**
 * The keys are the names of the toggle nodes in the scene, by which onTab finds the state, so both
 * have to be renamed together.
 */
const TABS = { atk_tab: ATTACK, def_tab: DEFENSE } as const;

/** Seconds until the list can be requested again, and the countdown for them. */
const REFRESH_COOLDOWN = 5;
const REST_KEY = 'new_world_fight_history';

/** Fights of the player in the war, as attacker and as defender. */
export class FightHistoryView extends PopView {
  private _list = ref(TableView, 'board/scroll_view');
  private _empty = ref(Node, 'board/empty');
  private _refreshBtn = ref(Button, 'board/refresh_btn');
  private _tabs = ref(Node, 'board/tabs');

  private _state = ATTACK;
  private _fights: readonly NationalWarBattleHistory[] = [];
  /** Parts of a list whose end has not come yet. */
  private _arriving: NationalWarBattleHistory[] = [];

  /** @param state Tab that is shown first. */
  override init(state: TroopsStateEnum): void {
    // Any state other than defence opens the attack tab.
    this._state = state === DEFENSE ? DEFENSE : ATTACK;
  }

  override onLoad(): void {
    super.onLoad();
    const tab = this._tabs.find(this._state === ATTACK ? 'atk_tab' : 'def_tab');
    tab?.getComponent(KitTab)?.setSilently(true);
    // The note for an empty list stays hidden until a list has arrived in full or a tab is chosen.
    this._empty.active = false;
    this.hear(Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN, ({ history_ary }) => {
      this._arriving.push(...history_ary);
    });
    this.hear(Protocol.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END, this._onEnd);
    this.on(EventEnum.CD_TIME_UPDATE, this._showRest);
    // A lost link has taken the rest of a list.
    this.on(EventEnum.ROLE_LOAD, () => {
      this._arriving = [];
    });
    // The first request comes after the listeners are in place, so that no part of the answer is
    // missed.
    this.onRefresh();
  }

  onRefresh(): void {
    // Parts of an unfinished list are dropped, or they would be mixed with those of the new one.
    this._arriving = [];
    this.watch(Protocol.C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD);
    CDManager.instance.updateCD(REST_KEY, REFRESH_COOLDOWN);
    this._showRest();
  }

  onTab({ node }: Toggle): void {
    this._state = TABS[node.name as keyof typeof TABS];
    this._showFights();
  }

  private _onEnd(): void {
    this._fights = this._arriving;
    // A new array is needed here, since _fights now holds the old one and emptying that would
    // clear the shown list.
    this._arriving = [];
    this._showFights();
  }

  private _showFights(): void {
    // The comparison with 0 is evaluated first, and its result must match the tab: a fight with
    // is_atk 0 gives false, which equals false on the defence tab, so it is kept there.
    const fights = this._fights.filter(({ is_atk }) => is_atk > 0 === (this._state === ATTACK));
    this._list.init(fights.length, fights);
    this._empty.active = fights.length === 0;
  }

  private _showRest(): void {
    const left = CDManager.instance.getCDTime(REST_KEY);
    const text = getText('newWorld.war.refresh');
    // While the cooldown runs, the seconds left follow the label in brackets, as in "(5)", and the
    // button is disabled.
    CCUtil.btnName(this._refreshBtn, left > 0 ? `${text}(${left})` : text);
    this._refreshBtn.interactable = left <= 0;
  }
}
