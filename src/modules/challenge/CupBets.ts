/*
 * Handles the bet on one of the last eight, together with the automatic bet and the countdown for
 * betting. The window calls init once, show on each redraw and forget when the stage changes. A
 * tap on a box in the bracket sets the target through an event; onChip checks the conditions and
 * asks the player, and _bet checks again before sending. The server's answers then update the
 * account and the pictures.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import {
  ChallengeChipEnum,
  ChallengeResultEnum,
  ChallengeTypeEnum,
  ChallengeRemainTimeEnum as Clock,
  ChallengeTopTypeEnum as Stage,
} from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ref, Sprite, Toggle } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { BET_PRICE } from '@/rules/challenge';
import { showAsyncImage } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import type { ChallengeTopFightPlayerView } from './ChallengeTopFightPlayerView';
import type { ChallengeView } from './ChallengeView';
import { showTip } from './showTip';

const { WIN, LOSE } = ChallengeResultEnum;
const PICTURES = `${VexaPath.UI}challenge/`;

/** The bet on one of the last eight. */
export class CupBets extends UIItem {
  private _state = ref(Sprite, 'chip_state');
  private _auto = ref(Toggle, 'auto_chip');
  /**
   * The last state the server reported; the toggle is always drawn from this.
   */
  private _isAuto = false;

  private _window: ChallengeView | null = null;
  private _target: ChallengeTopFightPlayerView | null = null;

  override init(window: ChallengeView): void {
    this._window = window;
    this.hear(Protocol.S_2_C_CHIP_MONEY, this._onBet);
    this.hear(Protocol.S_2_C_AUTO_CHIP_MONEY_STATE, ({ state }) => {
      this._isAuto = state > 0;
      this._showAuto();
    });
    this.on(EventEnum.ON_CHALLENGE_CHIP_TARGET_SELECTED, (target) => {
      this._target = target;
    });
  }

  /** A new stage begins without a selection. */
  forget(): void {
    this._target = null;
  }

  show(): void {
    this._showState();
    this._startClock();
  }

  private _showState(): void {
    const { challengeCCType, challengeData } = Account.get().role.challenge;
    // Relies on later stages having higher numbers. A missing field counts as 0, so betting looks
    // closed until the data is there.
    const isOpen = challengeCCType >= Stage.TOP_8 && (challengeData.is_can_chip_in ?? 0) > 0;
    showAsyncImage(this._state, PICTURES + (isOpen ? 'd705' : 'd706'));
  }

  private _startClock(): void {
    // show runs on every redraw, so the old timer is removed first; otherwise they would pile up.
    this.unschedule(this._tick);
    const isNation = this._window?.challengeType === ChallengeTypeEnum.CHALLENGE_NATION;
    if (!isNation && Account.get().role.challenge.challengeCCType === Stage.TOP_8) {
      // Scheduled before the first tick on purpose: if the time is already up, that tick can
      // remove the timer again.
      this.schedule(this._tick, 1);
      this._tick();
    }
  }

  private readonly _tick = (): void => {
    const seconds = CDManager.instance.getCDTime(Clock.CHALLENGE_REMAIN_CHIP_IN_TIME);
    const time = DateTimeUtil.downTime(seconds, undefined, false);
    if (this._window) {
      showTip(this._window.tips, seconds > 0 ? getText('challenge.new.text20', time) : '');
    }
    if (seconds <= 0) {
      this.unschedule(this._tick);
    }
  };

  /**
   * The checks go from the general to the particular, and the first that fails gives the message:
   * stage too early, too late, bet already placed, nobody chosen, too little money. Exactly
   * BET_PRICE is enough.
   */
  onChip(): void {
    const { challenge, money } = Account.get().role;
    const target = this._target;
    if (challenge.challengeCCType < Stage.TOP_8) {
      warn('dialog.challenge.text16');
    } else if (challenge.challengeCCType > Stage.TOP_8) {
      warn('dialog.challenge.text17');
    } else if (challenge.isChip) {
      inform('dialog.challenge.text37');
    } else if (!target) {
      warn('cup.bet.none');
    } else if (money < BET_PRICE) {
      MessageBox.Show(getText('dialog.challenge.text19', BET_PRICE));
    } else {
      const question = getText('dialog.challenge.text18', target.playerName, BET_PRICE);
      // The question keeps the target it named, so a later choice cannot redirect the bet.
      MessageBox.Show(question, '', () => this._bet(target));
    }
  }

  /** Places a bet, unless the stage has ended during the question. */
  private _bet(target: ChallengeTopFightPlayerView): void {
    const { challenge } = Account.get().role;
    // The question may stay open for a while. If the stage has changed, forget has set _target to
    // null; if another box was tapped, it differs too. In both cases nothing is sent.
    if (target !== this._target || challenge.isChip) {
      warn('cup.bet.gone');
      return;
    }
    ask(
      Protocol.C_2_S_CHIP_MONEY,
      {
        cup_type: this._window?.challengeType ?? ChallengeTypeEnum.CHALLENGE_CUP,
        pos: target.playerPos,
      },
      Protocol.S_2_C_CHIP_MONEY,
    );
  }

  /**
   * The result codes of fights are used here for success and failure of the bet. Any other code
   * leaves the account as it is and only redraws the picture.
   */
  private _onBet({ ret }: Answers['S_2_C_CHIP_MONEY']): void {
    const { challenge } = Account.get().role;
    if (ret === WIN) {
      inform('dialog.challenge.text14');
      challenge.chip = ChallengeChipEnum.YES;
      pop(this._state.node);
    } else if (ret === LOSE) {
      inform('dialog.challenge.text15');
      challenge.chip = ChallengeChipEnum.NO;
    }
    this._showState();
  }

  /** Without an answer the server bets as before. */
  onAutoChipChange(): void {
    // The request does not say which state is wanted, so the server's answer decides. When
    // refused, the toggle has already moved and is set back to the last known state, provided the
    // view still exists.
    ask(Protocol.C_2_S_AUTO_CHIP_MONEY, {}, Protocol.S_2_C_AUTO_CHIP_MONEY_STATE, {
      onRefusal: () => this.isValid && this._showAuto(),
    });
  }

  private _showAuto(): void {
    // Set silently, so that the correction does not count as a tap and send another request.
    this._auto.setSilently(this._isAuto);
  }
}
