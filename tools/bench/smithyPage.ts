// Runs on the stage for single screens: a player with many items opens the tabs that work on them.
import { Account } from '@/cache/account/Account';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets, screen } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/**
 * Each name must be a key of MOUDLE_TYPE, since typeOf looks the number up there; `as const` lets
 * the compiler check it.
 */
const TABS = [
  'MOUDLE_EQUIP_INTENSIFY',
  'MOUDLE_EQUIP_REBUILD',
  'MOUDLE_STONE_INJECT',
  'MODULE_EQUIP_CAST',
  'MODULE_EQUIP_REFINE',
  'MOUDLE_ETCH_INLAY',
  'MOUDLE_EQUIP_WAR_FLAG',
  'MOUDLE_SOLO_WEAPON',
  'MOUDLE_EQUIP_WAREHOUSE',
  'MOUDLE_GENERAL_EQUIPMENT',
] as const;

declare global {
  interface Window {
    tabs: readonly string[];
    readyItems: (count: number) => void;
    /** Opens a tab, until it is shown with its pictures. */
    openTab: (tab: string) => Promise<void>;
    closeTab: (tab: string) => Promise<void>;
  }
}

/**
 * Items are numbered upwards from here, so a second call of readyItems would hand out the same ids
 * again.
 */
const FIRST_ID = 100_000;
const LAST_TYPE = 11;

window.tabs = TABS;

window.readyItems = (count) => {
  const { equipment } = Account.get().role;
  const rows = Object.values(StaticData.instance.equipment.json).filter(
    ({ type }) => type <= LAST_TYPE,
  );
  // Rows and levels go round: index 89 gets level 90, and index 90 starts at level 1 again.
  for (let index = 0; index < count; index++) {
    equipment.addItem({
      ep_db_id: FIRST_ID + index,
      ep_id: rows[index % rows.length]!.ident,
      ep_fighter_id: 0,
      ep_expire_time: -1,
      ep_level: 1 + (index % 90),
    });
  }
};

window.openTab = async (tab) => {
  const type = typeOf(tab);
  UIManager.instance.open(ViewModule.COMMON_VIEW, type);
  // A frame passes before the first check, so that the opening can begin before loading is asked
  // about.
  do {
    await new Promise(requestAnimationFrame);
  } while (!panelOf(type) || assets.isLoading || !screen.isComplete);
  // One more frame, since the last check may have come true only just before drawing.
  await new Promise(requestAnimationFrame);
};

window.closeTab = async (tab) => {
  UIManager.instance.hide(ViewModule.COMMON_VIEW, typeOf(tab));
  await new Promise(requestAnimationFrame);
};

const typeOf = (tab: string) => MOUDLE_TYPE[tab as (typeof TABS)[number]];

/**
 * Gives nothing as long as the view or its panel is missing, which keeps openTab waiting.
 */
const panelOf = (type: MOUDLE_TYPE) =>
  UIManager.instance.getView(ViewModule.COMMON_VIEW, type)?.node.find(`container/${type}`);
