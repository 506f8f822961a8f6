/*
 * Shows a senior seal's level, its effects now and one level on, and the costs of that step, and
 * sends the request to raise it. A call of show stores the seal and redraws everything, while
 * CHARACTER_RES_UPDATE redraws the costs alone. onIntensify goes through its checks in a fixed
 * order before it asks the server. onDemotion opens the view for the way back and passes on the
 * end of the cooldown that startCooldown has stored.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ProgressBar, RichText, ref, Sprite, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  amuletsFrom,
  canRise,
  isWorn,
  LUCKY_STEP,
  levelsToBonus,
  MEDAL_MAX_LEVEL,
} from '@/rules/seals';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { levelText } from '@/utils/levelText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { costText, insigniaFrom, insigniaText } from './costText';
import { levelOfSenior, type SeniorSeal } from './GeneralSealLeftBigItem';
import { effectsOf, nameOf, valueTextOf } from './sealTexts';

const EFFECTS = [0, 1, 2, 3];

/** Raises a senior seal level by level, and leads to its way back. */
export class SealIntensifyPanel extends UIItem {
  private _picture = ref(Sprite, 'sp');
  private _name = ref(Label, 'name');
  private _attrs = ref(Node, 'nodeAttrs');
  private _bonus = ref(ProgressBar, 'progressNode');
  private _bonusText = ref(Label, 'bonusLb');
  private _insignia = ref(RichText, 'layout/tipBg0/lbVal');
  private _intensifyCostTigerAmuletNode = ref(Node, 'layout/tipBg1');
  private _amulets = ref(RichText, 'layout/tipBg1/lbVal');
  private _needLevelTips = ref(Node, 'needLevelTips');
  private _withGold = ref(Toggle, 'tog');
  private _demotionLabel = ref(Label, 'btnDemotion/lb');

  private _seal: SeniorSeal | null = null;
  private _needCost = 0;
  /**
   * End of the cooldown on the scale of serverUTCTime; 0 until startCooldown is called, which
   * counts as no cooldown.
   */
  private _demotionCDEndTime = 0;

  override start(): void {
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showCosts);
  }

  show(seal: SeniorSeal, hasRisen = false): void {
    this._seal = seal;
    showAsyncImage(this._picture, picturePath(seal.icon));
    // Puts each character on a line of its own, so that the name runs downwards. Spreading the
    // string keeps surrogate pairs whole, which split('') would not.
    this._name.text = [...seal.name].join('\n');
    this._updateIntensifyUI();
    if (hasRisen) {
      shine(this._picture.node);
    }
  }

  private get _level(): number {
    return this._seal ? levelOfSenior(this._seal) : 1;
  }

  private _updateIntensifyUI(): void {
    const level = this._level;
    const isHighest = level >= MEDAL_MAX_LEVEL;
    writeText(this._attrs, 'lbCurLvl', levelText(level));
    writeText(this._attrs, 'lbNextLvl', isHighest ? 'MAX' : levelText(level + 1));
    const { ident = 0 } = this._seal ?? {};
    const [now, next] = [level, level + 1].map((step) => effectsOf(ident, step));
    for (const index of EFFECTS) {
      const [effect, better] = [now[index], next[index]];
      this._attrs.find(`step${index}`)!.active = effect !== undefined;
      writeText(this._attrs, `lbName${index}`, effect ? nameOf(effect) : '');
      writeText(this._attrs, `lbCur${index}`, effect ? valueTextOf(effect) : '');
      // At the highest level this column stays empty, whatever the data gives for the level after
      // it.
      writeText(this._attrs, `lbNext${index}`, better && !isHighest ? valueTextOf(better) : '');
    }
    const missing = levelsToBonus(level);
    // Measures the way to the next bonus: if levelsToBonus(0) were 10 and 3 levels were missing,
    // the bar would stand at 1 - 3 / 10 = 0.7.
    this._bonus.progress = 1 - missing / levelsToBonus(0);
    this._bonusText.text = isHighest ? 'MAX' : getText('seal.intensify.bonus', missing);
    // At the highest level a higher lord's level would not help, so the tip stays hidden.
    this._needLevelTips.active = !isHighest && !canRise(level, Account.get().role.level);
    this._showCosts();
  }

  private _showCosts(): void {
    const insignia = insigniaFrom(this._level);
    const amulets = amuletsFrom(this._level);
    // Without a price the cost is 0, which lets _findObstacle get past its insignia check.
    this._needCost = insignia ?? 0;
    this._insignia.text = insigniaText(insignia);
    this._intensifyCostTigerAmuletNode.active = amulets > 0;
    this._amulets.text = costText(tigerAmulets(), amulets);
  }

  // Up

  onIntensify(): void {
    const { role } = Account.get();
    const seal = this._seal?.data;
    const level = this._level;
    if (!seal) {
      warn('secondMedal.label.tips3');
      return;
    }
    // The tip beside the button says why.
    if (level < MEDAL_MAX_LEVEL && !canRise(level, role.level)) {
      return;
    }
    // A seal at the highest level gets this far on purpose, since _findObstacle has a text of its
    // own for it.
    const obstacle = this._findObstacle(level);
    if (obstacle) {
      warn(obstacle);
      return;
    }
    // A worn seal that adds MILITARY_STRENGTH has to come off first. Confirming sends only that
    // request, so the lord must tap again to raise the seal.
    if (isWorn(seal) && this._addsSoldiers) {
      MessageBox.Show(getText('secondMedal.label.tips5'), '', () => takeOff(seal.medalId));
      return;
    }
    const with_golden = this._withGold.isChecked ? 1 : 0;
    // Gold matters only with the toggle on; otherwise with_golden is 0 and the check is skipped.
    if (with_golden && role.gold < LUCKY_STEP.gold) {
      warn('goldNotEnough');
      return;
    }
    const request = () => intensify(seal.medalId, with_golden);
    // A step that costs amulets is confirmed first, others are sent at once. The text names the
    // level to be reached, so at level 9 it says 10.
    if (amuletsFrom(level) > 0) {
      MessageBox.Show(getText('general.seal.intensify.tip.5', level + 1), '', request);
    } else {
      request();
    }
  }

  /**
   * Gives the text key of the first obstacle, or null if there is none. It reads _needCost, so
   * _showCosts must have run for the same level before.
   */
  private _findObstacle(level: number): string | null {
    if (Account.get().role.insigniaNum < this._needCost) {
      return 'secondMedal.label.tips4';
    }
    if (tigerAmulets() < amuletsFrom(level)) {
      return 'general.seal.intensify.tip.1';
    }
    return level >= MEDAL_MAX_LEVEL ? 'secondMedal.label.tips6' : null;
  }

  private get _addsSoldiers(): boolean {
    const { ident = 0 } = this._seal ?? {};
    return effectsOf(ident, this._level).some(
      ({ effectType }) => effectType === EFFECT_TYPE.MILITARY_STRENGTH,
    );
  }

  // Back

  onDemotion(): void {
    if (!this._seal?.data) {
      warn('secondMedal.label.tips3');
    } else if (this._level <= 1) {
      warn('seal.demotion.tip3');
    } else {
      const { _seal: seal, _demotionCDEndTime: end } = this;
      UIManager.instance.open(ViewModule.GENERAL_SEAL_DEMOTION_VIEW, seal, end);
    }
  }

  private get _secondsLeft(): number {
    // Cuts off the fraction, so 0.9 seconds left already count as 0.
    return Math.trunc(this._demotionCDEndTime - KeepAlive.instance.serverUTCTime);
  }

  /** Counts down on the button until seals can be taken back again, then asks whether it is so. */
  startCooldown(end: number): void {
    this._demotionCDEndTime = end;
    // This may be called while a countdown is running; removing the old timer first keeps two from
    // ticking side by side.
    this.unschedule(this._countDown);
    if (this._secondsLeft <= 0) {
      this._demotionLabel.text = getText('seal.intensify.demotion');
    } else {
      this._countDown();
      this.schedule(this._countDown, 1);
    }
  }

  /**
   * An arrow field binds this and stays the same function, which unschedule needs in order to find
   * what schedule was given.
   */
  private readonly _countDown = (): void => {
    this._demotionLabel.text = DateTimeUtil.downTime(this._secondsLeft);
    if (this._secondsLeft <= 0) {
      // The button does not get its usual text back here, but through startCooldown.
      this.watch(Protocol.C_2_S_MEDAL_INFO);
    }
  };
}

const tigerAmulets = (): number => Account.get().role.resourcesInfo?.tigerAmulet ?? 0;

function intensify(medal_id: number, with_golden: number): void {
  ask(
    Protocol.C_2_S_MEDAL_INTENSIFY,
    { medal_id, with_golden, up_level: 1 },
    Protocol.S_2_C_MEDAL_INTENSIFY,
  );
}

/**
 * Place 0 means no slot, as real slots count from 1, so the same request that puts a seal on also
 * takes it off.
 */
function takeOff(medalId: number): void {
  ask(Protocol.C_2_S_MEDAL_HANDLE, { medalId, pos: 0 }, Protocol.S_2_C_MEDAL_HANDLE);
}
