/*
 * Draws the duel held in the shared `challengeData`, and stays invisible while there is none or
 * its round is 0. Each update event redraws both sides through `_show`, while a one-second
 * schedule runs `_tick` for the countdown alone. `onTakeUp` only sends a request and warns if it
 * is refused; the names and pictures change when new duel data is announced by the event.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { Label, Node, Picture, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { INK } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

const FOLDER = 'ui/scenes/corps_battle/champion/';

/** Duel between the armies: a waiting champion, and a free place for his challenger. */
export class CorpBattleChallengeView extends UIItem {
  private _time = ref(Label, 'time_down');
  private _left = ref(Label, 'left/label');
  private _right = ref(Label, 'right/label');
  private _ok = ref(Node, 'ok');
  private _call = ref(Node, 'call');
  private _clash = ref(Node, 'clash');
  private _attacker = ref(Picture, 'attacker');
  private _defender = ref(Picture, 'defender');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CORP_BATTLE_CHALLENGE_UPDATE, this._show);
    this.schedule(this._tick, 1);
    this._show();
  }

  private _show(): void {
    const { challengeData: duel } = Account.get().role.corpBattle;
    const isOpen = duel !== null && duel.fight_round > 0;
    this.node.opacity = isOpen ? 255 : 0;
    // Stays on while at least one of the two names is empty, which means that a place is still
    // free.
    this._ok.active = isOpen && !(duel.atk_name && duel.def_name);
    if (!isOpen) {
      return;
    }
    const isFought = !this._ok.active;
    // Has to be read before `_clash` is switched on below. A further update during the same fight
    // then finds it active and does not repeat the pop.
    const isTaken = isFought && !this._clash.active;
    this._call.active = !isFought;
    this._clash.active = isFought;
    if (isTaken) {
      pop(this._clash);
    }
    this._place(this._left, this._attacker, 'attackers', duel.atk_name, isFought);
    this._place(this._right, this._defender, 'defenders', duel.def_name, isFought);
    this._tick();
  }

  private _place(
    label: Label,
    picture: Picture,
    side: string,
    name: string,
    isFought: boolean,
  ): void {
    label.text = name || getText('chat.no_athletics_general');
    label.node.color = name ? INK.cream : INK.sand;
    // With one name set, that side `waits` and the other is `missing`; with both set, both sides
    // get `strikes`.
    const doing = isFought ? 'strikes' : name ? 'waits' : 'missing';
    picture.path = `${FOLDER}${side}/${doing}`;
  }

  /**
   * An arrow field keeps its `this` when the scheduler calls it.
   */
  private readonly _tick = (): void => {
    const left = CDManager.instance.getCDTime(CDTimeEnum.CORP_BATTLE_CHALLENGE_CD);
    this._time.text = left > 0 ? DateTimeUtil.downTime(left, undefined, false) : '';
  };

  onTakeUp(): void {
    const battle_id = Account.get().role.corpBattle.battleData?.battle_id ?? 0;
    ask(Protocol.C_2_S_TAKEUP_FIGHT_GENERAL, { battle_id }, Protocol.S_2_C_TAKEUP_FIGHT_GENERAL, {
      onAnswer: ({ ret }) => ret !== 0 && warn('corp.battle.duel.refused'),
    });
  }
}
