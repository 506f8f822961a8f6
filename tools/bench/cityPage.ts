// Runs on the stage for single screens: opens the main city as the loading screen does, and plays
// it for a while.
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { type AssetType, Prefab, SpriteFrame } from '@/engine';
import { buildingPictures } from '@/modules/main_city/buildingPictures';
import { StaticData } from '@/static_data/StaticData';

declare global {
  interface Window {
    /** Loads the files of the loading bar. */
    loadCity: () => Promise<void>;
    /** Milliseconds until the city reacts to taps. */
    enterCity: () => Promise<number>;
    /** Plays a number of frames, and returns their milliseconds. */
    live: (frames: number) => Promise<number>;
  }
}

const TILES = [1, 2, 3, 4, 5, 6].map(
  (tile) => `${VexaPath.MODULES_UI}main_city/spring/nc_2_${tile}`,
);
const SCREENS = [ViewModule.MAIN_CITY_VIEW, ViewModule.MENU_VIEW, ViewModule.RIGHT_TOP_BAR_VIEW];

window.loadCity = async () => {
  for (const path of SCREENS) {
    await load(path, Prefab);
  }
  for (const path of [...TILES, ...buildings()]) {
    await load(path, SpriteFrame);
  }
  await window.live(3);
};

window.enterCity = async () => {
  const start = performance.now();
  UIManager.instance.show(ViewModule.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
  while (!UIManager.instance.getView(ViewModule.MENU_VIEW)) {
    await window.live(1);
  }
  await window.live(2);
  return performance.now() - start;
};

window.live = async (frames) => {
  const start = performance.now();
  for (let frame = 0; frame < frames; frame++) {
    await new Promise(requestAnimationFrame);
  }
  return performance.now() - start;
};

function buildings(): string[] {
  return [...Account.get().role.mainCity.buildMap.keys()].flatMap((id) => {
    const row = StaticData.instance.castleMap.getBuildById(id);
    const pictures = row && buildingPictures(row);
    return pictures ? [pictures.standing, pictures.shadow] : [];
  });
}

function load(path: string, type: AssetType): Promise<void> {
  return new Promise((resolve) => {
    ResManager.instance.loadAsset(path, type, null, () => resolve());
  });
}
