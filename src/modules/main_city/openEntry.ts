/*
 * Decides what a tap on an entry of a building's panel does: harvest, open a screen, send a
 * request or pass the entry on as an event. The branches run from the special cases to the general
 * ones, and the first that fits wins. The caller learns from the result whether to close the
 * panel.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { BuildEnum, SEA_TRADE, TOWER_MOUDLE_TYPE } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { DialogItemRow, DialogRow } from '@/static_data/MainCityDialogConfig';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { warn } from '@/utils/warn';

/** Stands in the table for the nation, whose screen opens with the server's answer. */
const NATION = 1000;

/** Entries of the trials tower that lead to screens of their own. */
const TOWER_VIEWS: Partial<Record<number, ViewModule>> = {
  2: ViewModule.PATROL_VIEW,
  [TOWER_MOUDLE_TYPE.MOUDLE_WEAPON_SOUL]: ViewModule.TOWER_WEAPON_SOUL_VIEW,
};

/** Does what an entry of a building's panel stands for. Says whether the panel is to close. */
export function openEntry(type: BuildEnum, dialog: DialogRow, entry: DialogItemRow): boolean {
  // For the trials tower, id 2 gives PATROL_VIEW. The same id in another building gives false here
  // and falls through to the later branches.
  const towerView = type === BuildEnum.TRIALS_TOWER && TOWER_VIEWS[entry.id];
  // For the field the entry itself is not looked at; each one harvests.
  if (type === BuildEnum.FIELD) {
    harvest();
  } else if (type === BuildEnum.HAVEN && entry.id === SEA_TRADE.AUTO_SEA_TRADE) {
    UIManager.instance.open(ViewModule.AUTO_SEA_TRADE_VIEW);
  } else if (towerView) {
    UIManager.instance.open(towerView);
  } else if (entry.default === NATION) {
    // This test must come before the general one below, since 1000 is truthy too and would be
    // opened as a module. No screen is opened here.
    Connection.get().send(Protocol.C_2_S_LOAD_MAIN_INFO);
  } else if (entry.default) {
    openModule(entry.default, entry.menusId);
  } else {
    // Entries without a default are left to whoever listens for this event, which carries the
    // whole dialog row and the entry's id.
    EventCenter.instance.emit(EventEnum.ON_COMMON_EVENT, { json: dialog, id: entry.id });
  }
  // The result depends on the building alone, not on which branch ran.
  return type === BuildEnum.HAVEN;
}

function openModule(type: MOUDLE_TYPE, menus = ''): void {
  // The guide is hidden before the screen opens, and for this one module only.
  if (type === MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY) {
    NewGuideMgr.instance.hideGuide(true);
  }
  UIManager.instance.open(ViewModule.COMMON_VIEW, type, menus);
}

function harvest(): void {
  const { farmLandHarvestNum, food } = Account.get().role;
  const growing = CDManager.instance.getCDTime(CDTimeEnum.CITY_FIELD);
  // The checks run in this order and only the first obstacle is told: with no harvests left, a
  // full store or a running countdown is not mentioned.
  if (farmLandHarvestNum <= 0) {
    warn('build.panel.textfree15');
  } else if (Formula.foodUpLimit() === food) {
    warn('build.panel.text9');
  } else if (growing > 0) {
    warn('maincity.dialog.error7', DateTimeUtil.downTime(growing));
  } else {
    // The sound starts before the server has answered, and nothing waits for it.
    void AudioMgr.instance.playSfx('15-Reap');
    ask(Protocol.C_2_S_FRAM_HARVEST, {}, Protocol.S_2_C_FRAM_HARVEST);
  }
}
