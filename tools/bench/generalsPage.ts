// Runs on the stage for single screens: a player with many generals opens their window and scrolls
// through the heads.
import { Account } from '@/cache/account/Account';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';

declare global {
  interface Window {
    readyGenerals: (count: number) => void;
    /** Opens the window until the first general is shown. */
    openGenerals: () => Promise<void>;
    /** Waits until all heads are loaded. */
    fillGenerals: () => Promise<void>;
    closeGenerals: () => void;
    scrollGenerals: (frames: number) => Promise<void>;
  }
}

/**
 * Rows of the table whose type is this or higher are left out.
 */
const ENEMY = 9;
/** Distance that a quick finger moves in one frame. */
const STEP = 60;

// Takes the first `count` suitable rows of the static table, so a table with fewer of them gives
// fewer generals. All are equal in level and soldiers.
window.readyGenerals = (count) => {
  const { general } = Account.get().role;
  const rows = Object.values(StaticData.instance.general.json).filter(({ type }) => type < ENEMY);
  for (const { ident: id, qualityType: quality_type, skillId: skill_id } of rows.slice(0, count)) {
    const soldiers = { soldier_id_1: 1, soldier_id_2: 3, battle_soldier_id: 1, max_soldiers: 100 };
    general._addGeneral(
      Object.assign(new GeneralInfo(), { id, level: 50, quality_type, skill_id, ...soldiers }),
    );
  }
  // One sort after the loop covers all generals added above.
  general._sortList();
};

// The wait ends once the list holds at least six children. As long as the view or its list is
// missing, the count is 0 and the polling goes on.
window.openGenerals = async () => {
  UIManager.instance.open(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
  await until(() => (list()?.content?.children.length ?? 0) > 5);
};

// The list is looked up only once, and a missing one never counts as finished, so the window has
// to be open before this call.
window.fillGenerals = async () => {
  const strip = list();
  await until(() => strip?.isLoadingFinished ?? false);
};

window.closeGenerals = () =>
  UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);

// Offsets are absolute and start again at one STEP in each call: 120 frames end at 7200, wherever
// the list stood before. Waiting after each step gives every offset a frame of its own.
window.scrollGenerals = async (frames) => {
  const view = list();
  for (let frame = 1; frame <= frames; frame++) {
    view?.scrollToOffset({ y: frame * STEP });
    await new Promise(requestAnimationFrame);
  }
};

function list(): SuperScrollView | undefined {
  const window = UIManager.instance.getView(ViewModule.COMMON_VIEW)?.node;
  return window?.getComponentsInChildren(SuperScrollView)[0];
}

/**
 * Checks before it waits, so a condition that already holds costs no frame. There is no time
 * limit.
 */
async function until(isDone: () => boolean): Promise<void> {
  while (!isDone()) {
    await new Promise(requestAnimationFrame);
  }
}
