/*
 * Runs a series of fights against one campaign enemy, asking the server for a single fight at a
 * time and writing a line for each report. Starting a run copies the typed number into a
 * countdown, and the answer to one fight decides whether the next is requested. A win, a spent
 * countdown, a lack of soldiers, a refusal or a lost link all end in the same reset, which frees
 * the controls. That countdown also tells the handlers whether a run is under way, so late
 * messages can be ignored.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { BattlePveEnum, BattleResultEnum, EndCauseEnum } from '@/core/enum/BattleEnum';
import { AttackLogicEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, EditBox, instantiate, Node, prefabRef, RichText, ref, ScrollView } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { SinglePveBattleRes } from '@/network/protocol/ProtocolBattle';
import { ordersForAttack } from '@/rules/campaignFights';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { CommonLogic } from '@/utils/CommonLogic';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { plainText } from '@/utils/plainText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { AttackLogic } from '../AttackLogic';
import { FieldGeneral } from './FieldGeneral';
import { refreshAchievements } from './fightRequests';
import { lookUp } from './moreFights';

const { NORMAL, HARD } = CampaignTypeEnum;
const { WIN, FAIL, EVEN } = BattleResultEnum;
const { SOLDIER_CONSUMED, MILITARY_CONSUMED } = EndCauseEnum;

/**
 * Highest number of fights on offer. In the normal campaign it is also the number of orders below
 * which the orders themselves become the limit.
 */
const MOST = 50;
/** Number of military orders below which they limit the repeated attacks. */
const MANY_ORDERS = 250;
/**
 * Number of fights proposed in the box, unless the limit is lower.
 */
const DEFAULT = 5;
/** Number of visible lines; with more, the list scrolls to the newest. */
const SEEN = 10;
/**
 * Value of _fightNum outside a run. It differs from 0, which the countdown reaches while the last
 * answer is still being handled.
 */
const IDLE = -1;
const RED = INK.loss;
const YELLOW = 0xffff00;

/** The text of each outcome; the numbers of soldiers lost stand only in that of a defeat. */
const OUTCOMES: Partial<Record<number, string>> = {
  [WIN]: 'repeatfight.text3',
  [FAIL]: 'repeatfight.text4',
  [EVEN]: 'repeatfight.text5',
};

/** Attacks one enemy again and again until he is beaten, and tells of each fight. */
export class RepeatFightView extends View {
  _repeatFightItemPrefab = prefabRef();

  private _countEditBox = ref(EditBox, 'panel/count_edit_box');
  private _maxBtn = ref(Button, 'panel/max_btn');
  private _startBtn = ref(Button, 'panel/start_btn');
  private _reportList = ref(ScrollView, 'panel/report_list');
  private _hint = ref(Node, 'panel/hint');
  private _figure = ref(FieldGeneral, 'panel/enemy/view/figure');

  private _campaignType = NORMAL;
  private _instanceId = 0;
  private _npcId = 0;
  /**
   * Stays null until the enemy's own map has been read, and also if that map has no such object;
   * _nameOf then turns to the shared map.
   */
  private _npc: MapObjectRow | null = null;
  private _maxCount = MOST;
  /** Fights that are still to come. */
  private _fightNum = IDLE;
  /** Lines of this run. */
  private _fightCount = 0;

  /**
   * Has to run before start, which already needs the campaign type for the limit and the two ids
   * for the enemy's picture.
   */
  override init(campaignType: CampaignTypeEnum, instanceId: number, npcId: number): void {
    this._campaignType = campaignType;
    this._instanceId = instanceId;
    this._npcId = npcId;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._onUpdateRes);
    this.on(EventEnum.RELOGIN_SUCCESS, this._onRelogin);
    this.hear(Protocol.S_2_C_REPEATED_PVE_BATTLE_RES, this._onRepeatedPveBattleRes);
    this.hear(Protocol.S_2_C_BATTLE_FAILED, this._onBattleFailed);
    this._onUpdateRes();
    // Not awaited, so the player can start a run while the map is still loading.
    void this._showEnemy();
  }

  /** Other features use the shared map too, so the enemy is looked up once in his own. */
  private async _showEnemy(): Promise<void> {
    const file = StaticData.instance.campaign.getById(this._instanceId)?.map.file;
    const map = await StaticData.instance.readInstanceMap(`instance/${file}`);
    this._npc = map?.getObjectById(this._npcId) ?? null;
    // The view may have been closed during the wait for the map, and then there is no figure left
    // to show.
    if (this._npc && this.isValid) {
      this._figure.show(withoutExtension(this._npc.headIcon));
    }
  }

  // Number of fights

  private get _orders(): number {
    return Account.get().role.charInfo?.military_order ?? 0;
  }

  /** Lowers the limit; it never rises while the screen is open. */
  private _updateMax(): void {
    // Below the threshold one order counts as one fight here, so 30 orders give a limit of 30.
    // When neither branch applies, _maxCount keeps the value it had.
    if (this._campaignType === NORMAL && this._orders < MOST) {
      this._maxCount = this._orders;
    } else if (this._campaignType === HARD && this._orders < MANY_ORDERS) {
      // Rounded down, because a remainder of orders does not pay for another fight.
      this._maxCount = Math.floor(this._orders / ordersForAttack(HARD));
    }
  }

  private _setDefaultCount(): void {
    // With 3 orders in the normal campaign the limit is 3, so the box shows 3 instead of 5. With
    // no orders it shows 0, which _attack turns down.
    const count = Math.min(DEFAULT, this._maxCount);
    const isEnough = this._orders >= count;
    this._countEditBox.text = isEnough ? count : '';
    this._maxBtn.interactable = isEnough;
  }

  private _onUpdateRes(): void {
    // The limit must be worked out first, since the proposed count is cut to it.
    this._updateMax();
    this._setDefaultCount();
  }

  _onMaxBtn(): void {
    this._updateMax();
    this._countEditBox.text = this._maxCount;
  }

  _onCountEditBox(): void {
    // Text that is no number parses to NaN, and NaN is greater than nothing, so an empty box stays
    // empty while the player types.
    if (this._typedCount > this._maxCount) {
      this._countEditBox.text = this._maxCount;
    }
  }

  private get _typedCount(): number {
    return Number.parseInt(this._countEditBox.text, 10);
  }

  // The run

  _onStartBtn(): void {
    // Handed over as a callback, so it checks again that the view still exists when it is finally
    // called.
    const attack = () => this.isValid && this._attack();
    AttackLogic.instance.attacklogic(AttackLogicEnum.CD, this._campaignType, attack);
  }

  private _attack(): void {
    const count = this._typedCount;
    // Written as a negation so that NaN from an empty box is turned down together with zero and
    // negative numbers; "count <= 0" would let NaN through.
    if (!(count > 0)) {
      warn('bug.other28');
      return;
    }
    // From here on the run depends on this copy alone. Resource updates rewrite the box during a
    // run without changing how many fights are left.
    this._fightNum = count;
    this._setRunning(true);
    this._repeatAttack();
  }

  /**
   * Sends one request and returns; the loop is closed by _onRepeatedPveBattleRes, which calls this
   * again. The soldiers are therefore checked before every fight, and missing character data
   * counts as none.
   */
  private _repeatAttack(): void {
    if ((Account.get().role.charInfo?.soldier_num ?? 0) <= 0) {
      inform('bug.other13');
      this._reset();
      return;
    }
    ask(
      Protocol.C_2_S_REPEATED_BATTLE_PVE,
      {
        battle_type:
          this._campaignType === NORMAL ? BattlePveEnum.PVE_NORMAL : BattlePveEnum.PVE_HARD,
        instance_id: this._instanceId,
        npc_id: this._npcId,
        fight_num: 1,
      },
      [Protocol.S_2_C_REPEATED_PVE_BATTLE_RES, Protocol.S_2_C_BATTLE_FAILED],
      { onRefusal: () => this.isValid && this._giveUp('repeatfight.silent') },
    );
  }

  private _onRepeatedPveBattleRes(answer: Answers['S_2_C_REPEATED_PVE_BATTLE_RES']): void {
    const { end_cause, battle_count, battle_reports } = answer;
    // No fight took place, so the answer holds nothing but the cause, and the run ends here.
    if (battle_count === 0) {
      this._explainEnd(end_cause);
      this._reset();
      return;
    }
    this._hint.active = false;
    // _reset leaves the old lines standing, so the player can read them until the first report of
    // the next run clears them.
    if (this._fightCount === 0) {
      this._reportList.content?.destroyChildren();
    }
    // Takes exactly battle_count entries. If the server sent fewer reports, the gaps become
    // undefined and stop the run in the loop below, with the lines before them already added.
    const reports = Array.from({ length: battle_count }, (_, index) => battle_reports[index]);
    for (const report of reports) {
      if (!report?.npc_id) {
        this._reset();
        return;
      }
      this._addLine(report);
    }
    const isWon = reports.some(({ state }) => state === WIN);
    if (isWon) {
      EventCenter.instance.emit(EventEnum.REPEAT_FIGHT_WIN);
      refreshAchievements();
    }
    if ((this._reportList.content?.children.length ?? 0) > SEEN) {
      this._reportList.scrollToBottom();
    }
    // A run of 3 without a victory goes to 2, 1 and 0, and at 0 it is reset. A victory ends it at
    // once, whatever is left.
    this._fightNum -= battle_count;
    if (!isWon && this._fightNum > 0) {
      this._repeatAttack();
    } else {
      this._reset();
    }
  }

  private _addLine({ report_id, npc_id, lost_soldiers, state }: SinglePveBattleRes): void {
    // Raised before use, so the first line of a run bears the number 1.
    this._fightCount++;
    const line = instantiate(this._repeatFightItemPrefab);
    const text = line.getComponentInChildren(RichText);
    const outcome = OUTCOMES[state];
    // A state without an entry in OUTCOMES still gets its line and its number, but the text of the
    // prefab is left as it is.
    if (text && outcome) {
      const name = plainText(this._nameOf(npc_id));
      const parts = [this._fightCount, name, lost_soldiers].map((part) =>
        StringUtil.rich(part, RED),
      );
      const replay = StringUtil.rich(`  ${getText('repeatfight.text6')}`, YELLOW);
      text.text = StringUtil.format(getText(outcome), ...parts) + replay;
    }
    // The whole line reacts to the touch, not just the yellow words at its end.
    line.on('touch-end', () => Account.get().role.battle.showBattle(report_id));
    this._reportList.content?.addChild(line);
  }

  /**
   * The enemy of this screen is taken from his own map, as the shared one may hold a different
   * instance. Any other id, or a map not yet read, falls back to the shared map, and an unknown id
   * gives an empty name.
   */
  private _nameOf(npcId: number): string {
    const npc = npcId === this._npcId ? this._npc : null;
    return (npc ?? StaticData.instance.instanceMap.getObjectById(npcId))?.name ?? '';
  }

  /** Explains why the next fight is impossible, and where the missing goods can be found. */
  private _explainEnd(cause: EndCauseEnum): void {
    if (cause === SOLDIER_CONSUMED) {
      warn('bug.other8');
    } else if (cause !== MILITARY_CONSUMED) {
      warn('resource.occupyNoTimes');
    } else if (CommonLogic.instance.checkOrder()) {
      CommonLogic.instance.buyOrder();
    }
  }

  /** The reason of a refusal is told with every battle. */
  private _onBattleFailed(): void {
    if (this._fightNum !== IDLE) {
      this._reset();
    }
  }

  /** The answer that the run has waited for is lost with the link. */
  private _onRelogin(): void {
    this._giveUp('prefight.link.lost');
  }

  /**
   * Does nothing outside a run. As _reset sets the countdown to IDLE, a refusal and a new login
   * that both hit the same run give one warning, not two.
   */
  private _giveUp(reason: string): void {
    if (this._fightNum !== IDLE) {
      warn(reason);
      this._reset();
    }
  }

  private _reset(): void {
    this._fightNum = IDLE;
    this._fightCount = 0;
    this._setRunning(false);
    // Puts the proposed count back into the box in place of the number just played.
    this._onUpdateRes();
    // The screen below shows how often he can still be fought.
    lookUp({ instance_id: this._instanceId, npc_id: this._npcId });
  }

  private _setRunning(isRunning: boolean): void {
    this._startBtn.interactable = !isRunning;
    this._countEditBox.enabled = !isRunning;
  }
}
