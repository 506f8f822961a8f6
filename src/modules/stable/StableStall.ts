/*
 * Draws the selected horse together with the figures of the stable that matter to it. Once
 * _horseData is set, _updateData reads the horse and the cache afresh and hands them to one method
 * for each part of the view. While an inspiration lasts, a countdown redraws its line each second
 * and ends in a full redraw. _seen and _expAddVal remember what has changed since the last
 * drawing, so that light and effects follow a gain and not a mere redraw.
 */
import { Account } from '@/cache/account/Account';
import type { Stable } from '@/cache/stable/Stable';
import { VexaPath } from '@/config/VexaPath';
import { countTo } from '@/core/common/countTo';
import { LiveView } from '@/core/common/LiveView';
import { shine } from '@/core/common/shine';
import { writeText } from '@/core/common/writeText';
import {
  Animator,
  Button,
  ease,
  Label,
  Node,
  ProgressBar,
  RichText,
  ref,
  Sprite,
  tween,
  withCommas,
} from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { HorseData } from '@/static_data/HorseData';
import { INK, QUALITY_INK } from '@/theme';
import { playAsyncAni, showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { effectAmount, effectName } from './horseEffects';
import { LivingHorse } from './LivingHorse';
import { LoopedEffect } from './LoopedEffect';

/** The board of a name: its height without letters, and that of each. */
const BOARD = { rim: 30, letter: 56 };
/**
 * Gap between the lower end of the board and the step ground beneath it.
 */
const BELOW_BOARD = 22;

/** A horse in its stall, and all that is told of it. */
export abstract class StableStall extends LiveView {
  protected readonly _question = Protocol.C_2_S_HORSE_INFO;
  protected readonly _news = Protocol.S_2_C_HORSE_INFO;
  protected readonly _refusal = 'horse.changed';

  /** Pictures of the levels. */
  _stepFrames: readonly string[] = [];

  protected _living = ref(LivingHorse, 'stall/horseAni');
  protected _maxLvAni = ref(Animator, 'expBar/maxLvAni');
  protected _interactBtn = ref(Button, 'expBar/interactBtn');
  private _effectAni = ref(LoopedEffect, 'stall/effectAni');
  private _board = ref(Node, 'nameBoard');
  private _boardName = ref(Label, 'nameBoard/name');
  private _stepVal = ref(Sprite, 'nameBoard/stepVal');
  private _stepBg = ref(Node, 'stepBg');
  private _trainStateLb = ref(Label, 'stepBg/trainStateLb');
  private _stepAdd = ref(Node, 'stepAdd');
  private _bloodName = ref(Label, 'rightBar/bloodName');
  private _curLayout = ref(Node, 'rightBar/curLayout');
  private _nextLayout = ref(Node, 'rightBar/nextLayout');
  private _progressBar = ref(ProgressBar, 'expBar/progressBar');
  private _expLb = ref(Label, 'expBar/progressBar/expLb');
  private _starSlots = ref(Node, 'expBar/starBar/layout');
  private _maxLvIcon = ref(Node, 'expBar/maxLvIcon');
  private _rushesLeft = ref(Label, 'expBar/horsePosLb');
  private _price = ref(Label, 'expBar/interactBtn/price/label');
  private _interactBuffBtn = ref(Node, 'expBar/interactBuffBtn');
  private _buffAni = ref(LoopedEffect, 'expBar/interactBuffBtn/ani');
  private _btnEat = ref(Button, 'expBar/btnEat');
  private _lockNode = ref(Node, 'lockNode');
  private _lockDesc = ref(Label, 'lockNode/midLayout/desc');
  private _oneKeyBtn = ref(Button, 'bottomBar/oneKeyInteractBtn');
  private _horsePosLb = ref(Label, 'horsePosLb');
  private _posAddBtn = ref(Node, 'posAddBtn');
  private _expHourLb = ref(RichText, 'trainExpNode/expHourLb');
  private _achieveLb = ref(Label, 'trainExpNode/achieveLb');
  private _buffLb = ref(Label, 'trainExpNode/buffLb');
  private _trainBtn = ref(Button, 'trainBtn');
  private _trainStopBtn = ref(Node, 'trainStopBtn');
  private _upStepBtn = ref(Node, 'upStepBtn');
  private _upStepAni = ref(LoopedEffect, 'upStepBtn/ani');

  /** The selected horse. */
  protected _horseData: HorseData | null = null;
  /** Experience of the last rush, until the bar has been drawn. */
  protected _expAddVal = 0;
  /** The horse whose stars are seen, and how many: one more comes with light. */
  private _seen = { ident: 0, stars: 0 };
  /**
   * Children of stepAdd with "state" in their name, gathered once on load; their order decides
   * which effect each line shows.
   */
  private _leftStateNodes: Node[] = [];

  override onLoad(): void {
    super.onLoad();
    this._leftStateNodes = this._stepAdd.children.filter(({ name }) => name.includes('state'));
    this.hideWhenPlayed(this._maxLvAni);
  }

  /** An effect that is seen once. */
  protected hideWhenPlayed({ node }: Animator): void {
    // Since the node is hidden again at the end of a play, StableRushes can take an active node as
    // an effect still running.
    node.active = false;
    node.on('animation-finished', () => {
      node.active = false;
    });
  }

  protected get _stableCache(): Stable {
    return Account.get().role.stable;
  }

  /**
   * Without a horse nothing is redrawn, not even the figures of the stable as a whole. A rush has
   * to store its gain in _expAddVal before calling this, because _setExp uses it up.
   */
  protected _updateData(): void {
    const horse = this._horseData;
    if (!horse) {
      return;
    }
    this._updateRushes();
    this._updatePositions();
    this._updateTraining(horse);
    this._updateLevel(horse);
    this._updateAttributes(horse);
    this._updateStars(horse);
    this._setExp(horse.exp);
    this._updateLock(horse);
    this._updateEatVal();
    this._updateControls(horse);
    this._resetBuff();
    this._updateHorseEffAni();
  }

  /** Shows how much hay there is. */
  protected abstract _updateEatVal(): void;

  private _updateRushes(): void {
    const { lashRushNum, isRushUnlimited } = this._stableCache;
    const left = isRushUnlimited ? getText('horse.info.text59') : lashRushNum;
    this._rushesLeft.text = markedText('horse.onekey.text02', left);
    this._price.text = this._stableCache.getCurPaymentVal();
  }

  private _updatePositions(): void {
    const { curTrainNum, horsePosNum } = this._stableCache;
    this._posAddBtn.active = this._stableCache.isPosCanBuy();
    this._horsePosLb.text = markedText('horse.info.text46', curTrainNum, horsePosNum);
  }

  private _updateTraining(horse: HorseData): void {
    const stable = this._stableCache;
    // Both flags are needed: a horse that is not got is shown as resting whatever isTrain says.
    const isTraining = horse.isGot && horse.isTrain;
    this._trainStateLb.text = getText(isTraining ? 'horse.info.text02' : 'horse.info.text03');
    this._trainStateLb.node.color = isTraining ? INK.gain : INK.sand;
    this._expHourLb.text = markedText(
      'horse.info.text04',
      stable.getCommonHourExp(),
      stable.getSpecialHourExp(),
    );
    this._achieveLb.text = markedText('horse.info.text53', stable.getAchievementExp());
    // Exactly one of the two buttons is seen. Whether this one can be pressed is settled later, in
    // _updateControls.
    this._trainBtn.node.active = !isTraining;
    this._trainStopBtn.active = isTraining;
  }

  private _updateLevel(horse: HorseData): void {
    showAsyncImage(this._stepVal, this._stepFrames[horse.level] ?? '');
    this._showName(horse);
    this._stepAdd.active = !horse.isShowLock();
    // The lines under a hidden block keep their old text, which is rewritten before an unlocked
    // horse is shown.
    if (!this._stepAdd.active) {
      return;
    }
    const effects = [...horse.attrMap];
    // Effects and lines are matched by position: with 2 effects and 3 lines the third line is
    // hidden, while effects beyond the last line are not shown.
    for (const [index, line] of this._leftStateNodes.entries()) {
      const effect = effects[index];
      line.active = effect !== undefined;
      if (effect) {
        const [type, value] = effect;
        writeText(line, 'name', effectName(type));
        writeText(line, 'val', `+${effectAmount(type, value)}`);
      }
    }
  }

  /** Upright, on a board as long as it needs. */
  private _showName(horse: HorseData): void {
    const blood = this._stableCache.getBloodData(horse.blood);
    // Spreading splits by code point, so a character stored as a surrogate pair stays whole and
    // counts as one letter in the height.
    const letters = [...horse.name];
    this._boardName.text = letters.join('\n');
    this._boardName.node.color = QUALITY_INK[blood?.qualityType ?? 0];
    // Three letters need 30 + 56 * 3 = 198.
    this._board.height = BOARD.rim + BOARD.letter * letters.length;
    this._boardName.node.y = -this._board.height / 2 - 4;
    // Has to follow the new height: with the board at y 0 and 198 high, the step ground goes to
    // -220.
    this._stepBg.y = this._board.y - this._board.height - BELOW_BOARD;
    this._bloodName.text = blood?.name ?? '';
    this._bloodName.node.color = this._boardName.node.color;
  }

  private _updateAttributes(horse: HorseData): void {
    const { starLv, star } = horse;
    const next = horse.getAttrListByStar(starLv + 1);
    for (const [index, value] of horse.getAttrListByStar(starLv).entries()) {
      // Values and children are matched by position, so both layouts need at least as many
      // children as the list has values.
      const label = this._curLayout.children[index].find('val')?.getComponent(Label);
      if (label) {
        countTo(label, value, (shown) => `+${withCommas(shown)}`);
      }
      // At the last star there is no further one to gain from, so a text takes the place of the
      // figure.
      const gain = starLv === star ? getText('horse.hint.text2') : `+${withCommas(next[index])}`;
      writeText(this._nextLayout.children[index], 'val', gain);
    }
  }

  private _updateStars({ ident, star, starLv }: HorseData): void {
    // Only the same horse with more stars than before counts, so switching to another horse brings
    // no light.
    const isMore = ident === this._seen.ident && starLv > this._seen.stars;
    for (const [index, slot] of this._starSlots.children.entries()) {
      const mark = slot.find('star');
      slot.active = star >= index + 1;
      if (mark) {
        mark.active = starLv >= index + 1;
        // Going from 2 stars to 4, this holds for indexes 2 and 3, so just the two new marks pop
        // and shine.
        if (isMore && mark.active && index >= this._seen.stars) {
          mark.scale = 1.6;
          tween(mark).to(0.25, { scale: 1 }, ease.backOut).start();
          shine(mark);
        }
      }
    }
    // Stored before the request below: the redraw that its answer brings then finds no new star
    // and does not ask again.
    this._seen = { ident, stars: starLv };
    if (isMore) {
      // It adds to the experience of every hour.
      this._ask();
    }
  }

  /** Shows the progress towards the next star. */
  protected _setExp(exp: number): void {
    const { star, starExp, hasNext } = this._horseData ?? { star: 0, starExp: 0, hasNext: false };
    // Experience is counted over all stars together, so with 5 stars of 100 each the horse is full
    // at 500.
    const isFull = exp >= star * starExp;
    // With 100 for each star, 230 leaves 30 towards the next. A full horse gets the whole 100, as
    // the remainder of 500 would be 0 and empty the bar.
    const part = isFull ? starExp : exp % starExp;
    // The check keeps a starExp of 0 from being a divisor.
    this._progressBar.progress = starExp > 0 ? part / starExp : 0;
    this._expLb.text = isFull ? getText('horse.info.text52') : outOf(part, starExp);
    this._maxLvIcon.active = isFull && !hasNext;
    // The effect needs a gain from a rush; merely selecting a finished horse shows the icon alone.
    if (this._maxLvIcon.active && this._expAddVal > 0) {
      playAsyncAni(this._maxLvAni, `${VexaPath.HORSE_UI}QT173_1`);
    }
    // Cleared so that the next redraw does not play the effect a second time.
    this._expAddVal = 0;
  }

  private _updateLock(horse: HorseData): void {
    const isLocked = horse.isShowLock();
    this._lockNode.active = isLocked;
    this._lockDesc.text = horse.unlockDesc;
    this._oneKeyBtn.node.active = !isLocked;
    this._btnEat.interactable = !isLocked;
  }

  private _updateControls(horse: HorseData): void {
    const { isTrain, isMaxStar, hasNext, star, starLv } = horse;
    const canRush = isTrain && !isMaxStar;
    this._interactBtn.node.active = !isMaxStar;
    this._interactBtn.interactable = canRush;
    this._oneKeyBtn.interactable = canRush;
    this._trainBtn.interactable = !horse.isShowLock() && (isTrain || !isMaxStar);
    // Among horses at full stars hasNext parts the two buttons: this one needs it and the buff
    // button needs its absence, so they are never seen together.
    this._upStepBtn.active = isMaxStar && hasNext && star <= starLv;
    // An empty name ends the effect. LoopedEffect ignores a name it already has, so frequent
    // redraws do not restart the loop.
    this._upStepAni.show(this._upStepBtn.active ? 'QT162' : '');
    this._interactBuffBtn.active = isMaxStar && !hasNext;
    this._buffAni.show(this._interactBuffBtn.active ? 'QT178' : '');
  }

  // Inspiration

  private _resetBuff(): void {
    const { buffId, buffLeftTime } = this._stableCache;
    // Every full redraw comes through here as well, so a waiting countdown is dropped first and no
    // more than one is pending.
    this.unschedule(this._countDown);
    this._buffLb.node.active = this._isInspired;
    if (this._isInspired) {
      // A parameter of 1500 is told as 15 percent.
      const percent = this._stableCache.getBuffParamById(buffId) / 100;
      const time = DateTimeUtil.downTime(Math.floor(buffLeftTime));
      this._buffLb.text = markedText('horse.info.text92', percent, time);
      // Schedules one step only; the chain goes on because _countDown calls this method again.
      this.scheduleOnce(this._countDown, 1);
    }
  }

  /** The end of an inspiration changes more than its line. */
  private readonly _countDown = (): void => {
    if (this._isInspired) {
      this._resetBuff();
    } else {
      // The full redraw also runs _resetBuff, which now hides the line and schedules nothing, so
      // the countdown stops here.
      this._updateData();
    }
  };

  private get _isInspired(): boolean {
    const { buffId, buffLeftTime } = this._stableCache;
    // Rounded down like the time that is shown, so 0.8 seconds left already count as over. A buff
    // whose parameter is 0 is no inspiration either.
    return Math.floor(buffLeftTime) > 0 && this._stableCache.getBuffParamById(buffId) > 0;
  }

  protected _updateHorseEffAni(): void {
    const horse = this._horseData;
    // buffId is compared with the blood of the horse, so the effect of an inspiration is seen on
    // that line alone; other horses show the one for training, or none.
    if (this._isInspired && this._stableCache.buffId === horse?.blood) {
      this._showHorseEffAni('QT176');
    } else {
      this._showHorseEffAni(horse?.isTrain ? 'QT168' : '');
    }
  }

  private _showHorseEffAni(name: string): void {
    this._effectAni.show(name);
  }
}
