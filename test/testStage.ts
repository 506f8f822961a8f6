import { afterEach, beforeEach, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import type { Role } from '@/cache/role/Role';
import { ViewModule } from '@/core/enum/ViewModule';
import type { ParamsOf, ScreenOf } from '@/core/manager/Screens';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock } from '@/engine';
import { fillStaticData } from '@/static_data/fillStaticData';
import { enterScene } from './enterScene';
import { GameServer } from './gameServer';
import { furnish } from './samplePlayer';

/** Tools for a test of screens. */
export interface TestStage {
  readonly role: Role;
  readonly server: GameServer;
  /** The texts of all toasts, the newest last; a test may empty the list. */
  readonly toasts: string[];
}

/**
 * The stage for tests of screens: the game's scene, its tables, and a player with some goods on a game server. A file
 * opens it at its head. Each test begins without requests and toasts, and its screens close when it ends.
 */
export async function openTestStage(): Promise<TestStage> {
  const stage = await setStage();
  beforeEach(() => {
    stage.server.requests.length = 0;
    stage.toasts.length = 0;
  });
  afterEach(() => UIManager.instance.hideAll());
  return stage;
}

/** The same for what runs within a test or a hook. */
export async function setStage(): Promise<TestStage> {
  fillStaticData();
  const server = new GameServer();
  await enterScene();
  const { role } = Account.get();
  furnish(role);
  return { role, server, toasts: collectToasts() };
}

function collectToasts(): string[] {
  const toasts: string[] = [];
  vi.spyOn(UIManager.instance['_hyperTexts'], 'show').mockImplementation((text) => {
    toasts.push(String(text));
  });
  return toasts;
}

/** Opens a screen and gives it back after its first frames. */
export async function openView<V extends ViewModule>(
  viewModule: V,
  ...params: ParamsOf<V>
): Promise<ScreenOf<V>> {
  UIManager.instance.open(viewModule, ...params);
  await settle();
  const view = UIManager.instance.getView(viewModule);
  if (!view) {
    throw new Error(`"${viewModule}" has not opened`);
  }
  return view;
}

/** What the player is asked before a deed, or null. */
export function question(): ScreenOf<ViewModule.MESSAGE_BOX_VIEW> | null {
  return UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW);
}

/** Lets everything arrive that has been asked for. */
export async function settle(): Promise<void> {
  for (let round = 0; round < 3; round++) {
    await assets.whenIdle();
    clock.tick();
  }
}
