import { enterScene } from '@test/enterScene';
import { load } from '@test/load';
import { furnish } from '@test/samplePlayer';
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, JsonAsset } from '@/engine';
import { PreLoadedJson } from '@/static_data/PreLoadedJson';
import { StaticData } from '@/static_data/StaticData';
import { game } from './game';
import widgets from './widgets/widgets';

/**
 * Shows a screen of the game without a server:
 *
 *     dev.html?view=RES_WAY_VIEW&with=1      each `with` is one parameter of the screen, in its order
 *     dev.html?page=widgets                  every widget at work
 *
 * The console reaches the managers through `game`.
 */
export async function openStage(wishes: URLSearchParams): Promise<void> {
  await enterScene();
  await fillTables();
  furnish(Account.get().role);
  Object.assign(globalThis, { game });

  if (wishes.get('page') === 'widgets') {
    UIManager.instance.ui.addChild(instantiate(widgets));
  }
  const name = wishes.get('view');
  if (name && name in ViewModule) {
    const view = ViewModule[name as keyof typeof ViewModule];
    const params = wishes.getAll('with').map(readParameter);
    UIManager.instance.showByLoadingInfo(new LoadingInfo(view, null, null, params));
  }
}

async function fillTables(): Promise<void> {
  const boot = await load(VexaPath.STATIC_DATA + PreLoadedJson.FILE_NAME, JsonAsset);
  StaticData.instance.initPreLoaded(boot);
  StaticData.instance.init(
    await Promise.all(StaticData.JSON_ARY.map((file) => load(file, JsonAsset))),
  );
}

/** Numbers, lists and records as JSON; everything else is a text. */
function readParameter(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
