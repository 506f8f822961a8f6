import { Account } from '@/cache/Account';
import { VexaPath } from '@/config/VexaPath';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Init } from '@/core/manager/Init';
import { UIManager } from '@/core/manager/UIManager';
import { UIPoolMgr } from '@/core/manager/UIPoolMgr';
import { type Asset, type AssetType, assets, JsonAsset, Prefab, screen } from '@/engine';
import { PreLoadedJson } from '@/static_data/PreLoadedJson';
import { StaticData } from '@/static_data/StaticData';
import { AdjustNum } from '@/utils/AdjustNum';
import { MessageBox } from '@/utils/MessageBox';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { furnish } from './samplePlayer';

/**
 * Shows a screen of the game without a server:
 *
 *     dev.html?view=RES_WAY_VIEW&with=1      each `with` is one parameter of the screen, in its order
 *
 * The console reaches the managers through `game`.
 */
export async function openStage(wishes: URLSearchParams): Promise<void> {
  await enterScene();
  await fillTables();
  furnish(Account.get().role);
  Object.assign(globalThis, {
    game: { UIManager, Account, StaticData, MessageBox, AdjustNum, StaticDataUtil, ViewModule },
  });

  const name = wishes.get('view');
  if (name && name in ViewModule) {
    const view = ViewModule[name as keyof typeof ViewModule];
    const params = wishes.getAll('with').map(readParameter);
    UIManager.instance.show(view, ViewShowType.PUSH, null, ...params);
  }
}

/** The game's own scene, without the start-up that leads to the login. */
async function enterScene(): Promise<void> {
  const scene = (await load('prefabs/scenes/Main', Prefab)).instantiate();
  scene.find('SingletonComponent')?.getComponent(Init)?.destroy();
  screen.enterScene(scene);
  const root = screen.root.find('Canvas/UIRoot');
  if (root) {
    UIManager.instance.init(root);
    UIManager.instance.adapterGameSize();
  }
  UIPoolMgr.instance.initPool();
}

async function fillTables(): Promise<void> {
  const boot = await load(VexaPath.STATIC_DATA + PreLoadedJson.FILE_NAME, JsonAsset);
  StaticData.instance.initPreLoaded(boot);
  StaticData.instance.init(
    await Promise.all(StaticData.JSON_ARY.map((file) => load(file, JsonAsset))),
  );
}

function load<T extends Asset>(path: string, type: AssetType<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    assets.load(path, type, (error, asset) => (error ? reject(error) : resolve(asset)));
  });
}

/** Numbers, lists and records as JSON; everything else is a text. */
function readParameter(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
