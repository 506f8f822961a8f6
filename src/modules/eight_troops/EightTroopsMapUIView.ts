/*
 * Each handler answers a button by opening another screen or, for the reset, by asking the server.
 * The class holds no state: the screens go through UIManager or showModule, and the difficulty
 * comes from the EightTroops cache. Only the reset needs a confirmation before it does anything.
 */
import { EightTroops } from '@/cache/EightTroops';
import { ask } from '@/core/common/ask';
import { showModule } from '@/core/common/showModule';
import { View } from '@/core/common/View';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';

/** The controls over the map of the eight troops, in the place of the menu. */
export class EightTroopsMapUIView extends View {
  onChat(): void {
    UIManager.instance.open(ViewModule.CHAT_VIEW);
  }

  onQuit(): void {
    UIManager.instance.show(ViewModule.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
  }

  onExplain(): void {
    UIManager.instance.open(ViewModule.EIGHTTROOPS_EXPLAIN_VIEW);
  }

  onNotice(): void {
    UIManager.instance.open(ViewModule.EIGHTTROOPS_STRATEGY_VIEW);
  }

  onRank(): void {
    UIManager.instance.open(ViewModule.EIGHTTROOPS_RANK_VIEW);
  }

  onGeneral(): void {
    showModule(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  }

  onStrategy(): void {
    showModule(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
  }

  onReward(): void {
    UIManager.instance.open(ViewModule.EIGHTTROOPS_REWARD_VIEW);
  }

  onReset(): void {
    // The request sits in the callback, so nothing is sent until the player confirms. The
    // difficulty is read at that moment too, not when the box opens.
    MessageBox.Show(getText('eightTroops.reset.tips'), '', () => {
      const request = { level: EightTroops.instance.mode };
      ask(Protocol.C_2_S_EIGHT_TROOS_RESET, request, Protocol.S_2_C_EIGHT_TROOS_RESET);
    });
  }
}
