/*
 * Shows the rival held by AncientCity and sends the player's answer to the challenge. Refusing
 * closes the view at once, while accepting leaves it open for the result, which MeetOpponent hands
 * to `_afterFight` when the report is over. The jade lost in a defeat is announced by an event of
 * its own, and its name is kept until then.
 */
import { AncientBattleType, AncientCity } from '@/cache/ancient_city/AncientCity';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref } from '@/engine';
import { figureOf } from '@/modules/competition/figures';
import type { Answers } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { MeetOpponent } from './MeetOpponent';

/**
 * The two answers that `challengeReq` takes.
 */
const ACCEPTED = 1;
const REFUSED = 0;
/** The portrait of a general of his own. */
const GENERAL = 0;

/** Encounter with another player, who can be fought for a piece of jade. */
export class MeetPlayer extends MeetOpponent {
  private _figure = ref(GeneralFigure, 'rival');
  private _name = ref(Label, 'plate/name');
  private _level = ref(Label, 'plate/level');
  private _power = ref(Label, 'plate/power');

  protected readonly _battleType = AncientBattleType.PLAYER;
  /** The jade that the player has lost. */
  private _loss = '';

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ANCIENT_LOSE_JADE, this._onLoseJade);
    // A reset of the city ends the encounter whatever its state.
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
  }

  override start(): void {
    super.start();
    const { player } = AncientCity.instance;
    // Without a rival in the cache, the labels and the figure are left untouched.
    if (player) {
      this._name.text = player.name;
      this._level.text = levelText(player.level);
      const power = inShort(player.power, 1);
      this._power.text = getText('ancientCity.player.power', power);
      this._figure.show(figureOf({ imgType: GENERAL, imgID: player.general_id }));
    }
  }

  /**
   * Only sends the answer; closing here would lose the result of the fight.
   */
  onFight(): void {
    AncientCity.instance.msg.challengeReq(ACCEPTED);
  }

  onRefuse(): void {
    AncientCity.instance.msg.challengeReq(REFUSED);
    this.disposeSelf();
  }

  /**
   * Notes the name and says nothing yet, so the loss is not told before the report has been seen.
   * It has to arrive before `_afterFight`, which builds the warning from it.
   */
  private _onLoseJade({ cost_type }: Answers['S_2_C_ANCIENT_CITY_GET_LOSE_JADE']): void {
    this._loss = getCostInfo(cost_type, 1).name;
  }

  protected _afterFight(hasWon: boolean): void {
    if (hasWon) {
      inform('ancientCity.player.won');
    } else if (this._loss) {
      warn('dialog.ancientCity.text64', this._loss, 1);
    }
    // Won or lost, the encounter is over; unlike a troop, a rival offers no second try.
    this.disposeSelf();
  }
}
