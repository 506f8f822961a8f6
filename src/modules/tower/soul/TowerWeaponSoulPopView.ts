/*
 * Runs the altar where five souls are fed, reset and locked. Records of the souls set the true
 * experience and levels, while answers to an injection or a reset start a timed count-up that
 * shows levels rising. The two may arrive in either order of need: _isTold notes that a record has
 * followed the answer, _stop that the count-up is over, and _settle shows the true levels once
 * both hold. Meanwhile the result view opens, at once or after the sparks, and its closing
 * refreshes the weapon souls.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter, type Payload } from '@/cache/EventCenter';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { countTo } from '@/core/common/countTo';
import { shine } from '@/core/common/shine';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, refs, Toggle } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { listSouls, SOUL_MAX_LVL } from '@/rules/souls';
import { StaticData } from '@/static_data/StaticData';
import { inShort } from '@/utils/inShort';
import { warn } from '@/utils/warn';
import { POURING, pourSouls } from './pourSouls';
import { SoulBeast } from './SoulBeast';
import { SoulLock } from './SoulLock';
import { SoulTip } from './SoulTip';
import { bonusText } from './soulTexts';

type SoulInfo = Answers['S_2_C_GENERAL_SOUL_INFO'];
type SoulAnswer = Payload<EventEnum.TOWER_SOUL_RESET_BACK>;

/**
 * The head shows these holdings.
 */
const RESOURCES = [Kind.GOLD, Kind.COIN, Kind.SOULWILL];
const SOULS = [0, 1, 2, 3, 4];
/** Seconds between two steps of the count-up. */
const TICK = 0.1;
/** The experience of a step, and that of a great gain. */
const STEP = 10_000;
const GREAT_STEP = 100_000;
/**
 * A gain must exceed this to be counted by great steps: 500,000 still takes 50 steps of 10,000,
 * about five seconds, while 600,000 takes six of 100,000.
 */
const GREAT_GAIN = 500_000;

/** The altar of the five souls: here they are fed, dealt anew and locked. */
export class TowerWeaponSoulPopView extends View {
  _beasts = refs(SoulBeast);

  private _head = ref(CommonHeadView, 'common_head_ui');
  private _blade = ref(Node, 'rightNode/blade');
  private _sky = ref(Node, 'rightNode/sky');
  private _tipNode = ref(SoulTip, 'tipNode');
  private _desNode = ref(Node, 'desNode');
  private _checkEff = ref(Toggle, 'check_eff');
  private _lock = ref(SoulLock, 'rightNode/lock');
  private _leftUpNode = ref(Node, 'leftUpNode');
  private _soulLb = ref(Label, 'leftDownNode/soulLb');
  private _goldLb = ref(Label, 'leftDownNode/goldLb');
  private _silverLb = ref(Label, 'leftDownNode/silverLb');

  /** Experience and levels of the last record. */
  private _expData: number[] = [];
  /**
   * Keyed by type + 1, whereas the arrays here go by type from 0.
   */
  private readonly _lvlData = new Map<number, number>();
  /**
   * True until the first record arrives, so nothing can be injected or reset before the levels are
   * known.
   */
  private _isFull = true;
  /** The weapon souls that the screen shows. */
  private _shownSouls = 0;

  // The count-up after an answer
  private _lastData: number[] = [];
  /**
   * Experience from which the count-up starts, one value for each soul.
   */
  private _tempExpData: number[] = [];
  /** The last level of each soul that has been celebrated. */
  private _effLv: number[] = [];
  private _num = 0;
  /**
   * True while no count-up runs. Within a tick it is set first and withdrawn by any soul that
   * still gains.
   */
  private _stop = true;
  /** Whether a record has come since the answer: only that one has the true levels. */
  private _isTold = true;

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    for (const [type, beast] of this._beasts.entries()) {
      beast.node.on('touch-start', ({ location }) => this._showTip(type, location));
      beast.node.on('touch-end', this._tipNode.hide, this._tipNode);
      beast.node.on('touch-cancel', this._tipNode.hide, this._tipNode);
    }
    this.on(EventEnum.GENERAL_SOUL_UPDATE, this._updateAttrsInfo);
    // This view emits the same event in _onAnswer, which is how its own count-up gets started.
    this.on(EventEnum.TOWER_SOUL_RESET_BACK, this._resetBack);
    this.on(EventEnum.TOWER_UPDATE_BENEFIT_EVENT, this._updateCostCount);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showMoney);
    this.onStale(askForSouls);
    this.hear(Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP, this._onAnswer);
    this.hear(Protocol.S_2_C_GENERAL_SOUL_RESET, this._onAnswer);
    this._updateCostCount();
    const { soulInfo } = Account.get().role.general;
    // A record already held is shown at once; otherwise the souls stay blank until
    // GENERAL_SOUL_UPDATE brings one.
    if (soulInfo) {
      this._updateAttrsInfo(soulInfo);
    } else {
      askForSouls();
    }
  }

  // State of the souls

  private _updateAttrsInfo(info: SoulInfo | null): void {
    if (!info) {
      return;
    }
    this._expData = listSouls(info);
    for (const type of SOULS) {
      this._showSoul(type);
    }
    this._isFull = [...this._lvlData.values()].every((level) => level === SOUL_MAX_LVL);
    // On the first record the present levels count as celebrated, so opening the altar plays no
    // level-up. The map was filled in the order of SOULS, so its values line up with the types.
    if (this._effLv.length === 0) {
      this._effLv = [...this._lvlData.values()];
    }
    this._isTold = true;
    // During a count-up the beasts are left alone; its last tick settles them with this record.
    if (this._stop) {
      this._settle();
    }
    this._lock.show(info.astrology);
  }

  private _showSoul(type: number): void {
    const row = StaticData.instance.souls.getItemById(type + 1);
    const level = levelOf(type, this._expData[type]);
    const value = StaticData.instance.souls.getLevel(type + 1, level)?.value ?? 0;
    this._lvlData.set(type + 1, level);
    writeText(this._leftUpNode, `lvlLb${type}`, `LV${level}:`);
    writeText(this._leftUpNode, `tipLb${type}`, row?.desc ?? '');
    writeText(this._leftUpNode, `attrLb${type}`, bonusText(type, value));
    this._beasts[type].title = row?.name ?? '';
  }

  private _updateCostCount(): void {
    const { weaponSoul } = Account.get().role;
    // The weapon souls are not refreshed on CHARACTER_RES_UPDATE, unlike gold and silver. The
    // number kept here thus stays at the amount before the price until TOWER_UPDATE_BENEFIT_EVENT
    // comes.
    this._shownSouls = weaponSoul;
    countTo(this._soulLb, weaponSoul, write);
    this._showMoney();
  }

  private _showMoney(): void {
    const { gold, money } = Account.get().role;
    countTo(this._goldLb, gold, write);
    countTo(this._silverLb, money, write);
  }

  private _showTip(type: number, touched: { x: number; y: number }): void {
    this._tipNode.show(type, this._lvlData.get(type + 1) ?? 0, this._expData[type] ?? 0, touched);
  }

  // Actions of the player

  onInject(): void {
    if (this._isFull) {
      warn('generalsoul.text22');
    } else {
      UIManager.instance.open(ViewModule.TOWER_INJECT_SOUL_VIEW);
    }
  }

  onReset(): void {
    if (this._isFull) {
      warn('generalsoul.text22');
    } else {
      UIManager.instance.open(ViewModule.TOWER_RESET_SOUL_VIEW, this._lvlData);
    }
  }

  /** Shows the rules, or hides them. */
  onDesc(): void {
    this._desNode.active = !this._desNode.active;
  }

  // Results

  /** The result waits until all that has flowed into the souls is seen. */
  private _onAnswer(answer: SoulAnswer): void {
    // Taken before the event goes out. The result view compares it with the role's souls to tell
    // whether the price has been paid.
    const held = this._shownSouls;
    EventCenter.instance.emit(EventEnum.TOWER_SOUL_RESET_BACK, answer);
    const tell = () => UIManager.instance.open(ViewModule.TOWER_RESULT_SOUL_VIEW, answer, held);
    // With the toggle on, the result opens without blade, sparks or waiting.
    if (this._checkEff.isChecked) {
      tell();
    } else {
      shine(this._blade, '20-Reincarnation');
      pourSouls(this._sky, listSouls(answer));
      this.scheduleOnce(tell, POURING);
    }
  }

  private _resetBack(answer: SoulAnswer): void {
    const isInjected = 'extraExp' in answer;
    this._num = 0;
    this._stop = false;
    this._isTold = false;
    this._lastData = listSouls(answer);
    // An injection's answer holds gains, which are added to the last known experience; a reset's
    // holds whole values, counted from 0. A later record replaces _expData with another array, so
    // the start kept here does not shift under the count-up.
    this._tempExpData = isInjected ? this._expData : SOULS.map(() => 0);
    if (!isInjected) {
      // Levels gained again after a reset are celebrated once more.
      this._effLv = SOULS.map(() => 0);
    }
    // A second answer during a count-up restarts it in place of running two timers.
    this.unschedule(this._timeEnter);
    this.schedule(this._timeEnter, TICK);
  }

  /** Counts all souls up by one more step. */
  private readonly _timeEnter = (): void => {
    // Assumes the end until _countUp finds a soul with something left. If the toggle is on, no
    // soul is asked, so the count-up ends on this tick, even halfway.
    this._stop = true;
    if (!this._checkEff.isChecked) {
      for (const type of SOULS) {
        this._countUp(type);
      }
      this._num++;
    }
    if (this._stop) {
      this._num = 0;
      this.unschedule(this._timeEnter);
      // If no record has followed yet, this just ends the flow; _updateAttrsInfo settles the
      // levels when one comes.
      this._settle();
    }
  };

  private _countUp(type: number): void {
    const gained = this._lastData[type];
    // A gain of 35,000 shows 0, 10,000, 20,000 and 30,000 on top of the start, then stops as
    // 40,000 is beyond it. The last 5,000 are left to _settle.
    const step = this._num * (gained > GREAT_GAIN ? GREAT_STEP : STEP);
    const isGaining = gained > step;
    this._beasts[type].isGaining = isGaining;
    if (isGaining) {
      this._stop = false;
      this._reach(type, levelOf(type, this._tempExpData[type] + step));
    }
  }

  /** The count-up ends below the true levels: the record has them. */
  private _settle(): void {
    for (const type of SOULS) {
      this._beasts[type].isGaining = false;
      // Before the record comes, _lvlData still has the levels from before the answer and would
      // throw the beasts back.
      if (this._isTold) {
        this._reach(type, this._lvlData.get(type + 1) ?? 0);
      }
    }
  }

  private _reach(type: number, level: number): void {
    const beast = this._beasts[type];
    beast.level = level;
    // Several ticks may report the same level; this lets it be celebrated once.
    if (level > this._effLv[type]) {
      // Noted even when the effects are off, so that turning them on later does not replay old
      // levels.
      this._effLv[type] = level;
      if (!this._checkEff.isChecked) {
        beast.levelUp();
      }
    }
  }
}

const write = (amount: number) => inShort(amount);
const askForSouls = () => Connection.get().send(Protocol.C_2_S_GENERAL_SOUL_INFO);

/** Level of a soul by its experience. */
function levelOf(type: number, exp: number): number {
  const { souls } = StaticData.instance;
  // The table tells levels apart by the row's costType, not by the soul's id; a missing row passes
  // 0.
  return souls.getSoulLevel(souls.getItemById(type + 1)?.costType ?? 0, exp);
}
