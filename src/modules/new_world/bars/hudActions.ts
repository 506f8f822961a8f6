/*
 * Maps the node names of buttons to handlers that open views, send requests or change place. The
 * handlers fetch the UI manager, the connection and the account when a button is pressed, and keep
 * none of them between presses.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { showModule } from '@/core/common/showModule';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { BOTTOM_ACTIONS, PLACE_ACTIONS } from '@/modules/main_city/menuActions';
import { goToMap } from '@/modules/new_world/ways';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { inform } from '@/utils/inform';

const ui = () => UIManager.instance;

/** Actions of the buttons along the lower edge, by node name. */
export const HUD_ACTIONS: Readonly<Record<string, () => void>> = {
  ...BOTTOM_ACTIONS,
  // This and the entries below follow the spread, so one that shares its name with a bottom action
  // replaces it.
  btnTask: () => showModule(MOUDLE_TYPE.MOUDLE_MAIN_TASK),
  // Only sends the request; no answer is handled here.
  btnNation: () => Connection.get().send(Protocol.C_2_S_LOAD_MAIN_INFO),
  btnSetting: () => ui().open(ViewModule.SETTING_VIEW),
  descBtn: () => ui().open(ViewModule.NEW_WORLD_HELP_TEXT_VIEW),
  rankBtn: () => ui().open(ViewModule.NEW_WORLD_RANK_VIEW),
  saveBtn: () => {
    const { C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION, S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION } = Protocol;
    ask(C_2_S_NEWWORLD_SAVE_BATTLE_FORMATION, {}, S_2_C_NEWWORLD_SAVE_BATTLE_FORMATION);
  },
  fightBtn: () => {
    // An existing campaign view gets the copy view opened; without one, the role's campaign data
    // starts the entry.
    if (ui().getView(ViewModule.CAMPAIGN_VIEW)) {
      ui().open(ViewModule.COPY_VIEW);
    } else {
      Account.get().role.campaign.enterCurCampagin();
    }
  },
  mainCityBtn: PLACE_ACTIONS.mainCityBtn,
  worldBtn: () => {
    // Within the new world there is nowhere to go, so a tip replaces the trip.
    if (ui().getView(ViewModule.NEW_WORLD_VIEW)) {
      inform('newworld.tip.1');
    } else {
      goToMap();
    }
  },
};
