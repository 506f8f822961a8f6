import { Init } from '@/core/manager/Init';
import { UIManager } from '@/core/manager/UIManager';
import { UIPoolMgr } from '@/core/manager/UIPoolMgr';
import { Prefab, screen } from '@/engine';
import { load } from './load';

/** Enters the game's own scene, without the start-up that leads to the login. */
export async function enterScene(): Promise<void> {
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
