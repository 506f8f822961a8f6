/*
 * Handles the buttons of the preparation window: formation, strategy, saving and exchange.
 * Formation, strategy and exchange open another view, while saving checks the state of the
 * competition and sends its request only from the message box's callback. Closing emits an event
 * before the view disposes of itself.
 */
import { Competition } from '@/cache/competition/Competition';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

const { COMPETITION_POINT_EXCHANGE, COMPETITION_INTEGRAL_EXCHANGE } = MOUDLE_TYPE;

/** Preparations for the competition. */
export class ToolView extends UIView {
  /**
   * A getter, so the kind of exchange follows isLocal at the moment of the tap: points for a local
   * competition, integral otherwise.
   */
  private get _exchangeType(): MOUDLE_TYPE {
    return Competition.instance.isLocal
      ? COMPETITION_POINT_EXCHANGE
      : COMPETITION_INTEGRAL_EXCHANGE;
  }

  onClose(): void {
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_TOOL_CLOSE);
    this.disposeSelf();
  }

  onGeneral(): void {
    UIManager.instance.open(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION);
  }

  onStrategy(): void {
    const type = MOUDLE_TYPE.MOUDLE_MASTER_ATTACK;
    const group = StaticData.instance.mainCityDialogConfig.getMenuGroup(type);
    // Without a menu group the view is opened with an empty menu id.
    UIManager.instance.open(ViewModule.COMMON_VIEW, type, group?.menusId ?? '');
  }

  onSave(): void {
    const model = Competition.instance;
    // Runs before the checks, so that they see the state it leaves behind.
    model.cal();
    // The first reason that applies is the one told: a player who has not signed up hears that
    // even during a battle. The question comes up only when none of the three applies.
    if (!model.hasSignedup) {
      warn('competition.save.unsigned');
    } else if (model.status === CompetitionStatus.Close) {
      inform('dialog.competition.text119');
    } else if (model.roundStage === RoundStage.BATTLE) {
      inform('dialog.competition.text171');
    } else {
      MessageBox.Show(getText('dialog.competition.text68'), '', () => {
        model.msg.saveReq();
      });
    }
  }

  onExchange(): void {
    UIManager.instance.open(ViewModule.COMMON_VIEW, this._exchangeType);
  }
}
