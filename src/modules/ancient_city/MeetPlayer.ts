import { Account } from '@/cache/account/Account';
import { AncientBattleType, AncientCity } from '@/cache/ancient_city/AncientCity';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import { figureOf } from '@/modules/competition/figures';
import { GeneralFigure } from '@/modules/general/com/GeneralFigure';
import type { Answers } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { warnOf } from '@/utils/warn';

const ACCEPTED = 1;
const REFUSED = 0;
/** The portrait of a general of his own. */
const GENERAL = 0;

/** Another player is on his way through the city, and offers a fight for a piece of jade. */
export class MeetPlayer extends View {
  private _figure = ref(GeneralFigure, 'rival');
  private _name = ref(Label, 'plate/name');
  private _level = ref(Label, 'plate/level');
  private _power = ref(Label, 'plate/power');

  private _result: boolean | null = null;
  /** The jade that the player has lost. */
  private _loss = '';

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ANCIENT_BATTLE_RES, this.onBattleRes);
    this.on(EventEnum.ON_ANCIENT_LOSE_JADE, this._onLoseJade);
    this.on(EventEnum.BATTLE_SINGLE_EXIT, this.onBattleExit);
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
  }

  override start(): void {
    super.start();
    const { player } = AncientCity.instance;
    if (player) {
      this._name.text = player.name;
      this._level.text = getText('ancientCity.player.level', player.level);
      const power = StringUtil.toLocalNumeric(player.power, 1);
      this._power.text = getText('ancientCity.player.power', power);
      this._figure.show(figureOf({ imgType: GENERAL, imgID: player.general_id }));
    }
  }

  onFight(): void {
    AncientCity.instance.msg.challengeReq(ACCEPTED);
  }

  onRefuse(): void {
    AncientCity.instance.msg.challengeReq(REFUSED);
    this.disposeSelf();
  }

  onBattleRes({ battle_type, res }: Answers['S_2_C_ANCIENT_CITY_BATTLE_RES']): void {
    if (battle_type === AncientBattleType.PLAYER) {
      this._result = res !== 0;
    }
  }

  private _onLoseJade({ cost_type }: Answers['S_2_C_ANCIENT_CITY_GET_LOSE_JADE']): void {
    this._loss = getCostInfo(cost_type, 1).name;
  }

  /** A fight that nobody plays to him has been seen as well. */
  override update(seconds: number): void {
    super.update(seconds);
    if (this._result !== null && !Account.get().role.battle.isAwaited) {
      this.onBattleExit();
    }
  }

  /** He has seen how it ended. */
  onBattleExit(): void {
    if (this._result === null) {
      return;
    }
    if (this._result) {
      UIManager.instance.showHyperText(getText('ancientCity.player.won'));
    } else if (this._loss) {
      warnOf(getText('dialog.ancientCity.text64', this._loss, 1));
    }
    this.disposeSelf();
  }
}
