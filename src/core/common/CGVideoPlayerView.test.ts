/*
 * Checks which nodes of the canvas are visible while the opening film plays and after it ends or
 * is skipped. Each test builds a small canvas by hand, with the siblings that the film view looks
 * up by name under its parent.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Asset, clock, Node, screen } from '@/engine';
import { StorageMgr } from '@/login/StorageMgr';
import { ResManager } from '../manager/ResManager';
import { UpdateManager } from '../manager/UpdateManager';
import { CGVideoPlayerView } from './CGVideoPlayerView';

vi.mock('@/static_data/StaticData', () => ({ StaticData: { instance: {} } }));
vi.mock('@/core/manager/UIManager', () => ({}));
vi.mock('@/utils/StringUtil', () => ({ StringUtil: { convertLanguage: () => {} } }));

// The spies sit on singletons that both tests share, so a replaced loadAsset must not outlive its
// test.
afterEach(() => vi.restoreAllMocks());

test.each([
  ['its end', (_canvas: Node) => clock.run(3)],
  ['the skip button', (canvas: Node) => canvas.find('skip')?.emit('click', undefined as never)],
])('the opening film takes the place of the start screen until %s', async (_, end) => {
  const store = vi.spyOn(StorageMgr.instance, 'set');
  const canvas = new Node('Canvas');
  for (const name of ['mainBg', 'cg_ui', 'skip', 'UIRoot']) {
    canvas.addChild(new Node(name));
  }
  screen.root.addComponent(UpdateManager);
  canvas.find('cg_ui')?.addComponent(CGVideoPlayerView);
  screen.root.addChild(canvas);
  // The film loads asynchronously, and UIRoot is hidden only when it has arrived.
  await vi.waitFor(() => expect(canvas.find('UIRoot')?.active).toBe(false));
  const shown = () => canvas.children.filter((child) => child.active).map((child) => child.name);
  expect(shown()).toEqual(['cg_ui', 'skip']);
  end(canvas);
  expect(shown()).toEqual(['mainBg', 'UIRoot']);
  expect(store).toHaveBeenCalledWith('first_login', '1');
});

test('a film that arrives after it was skipped does not begin', () => {
  let arrive = (): void => {};
  vi.spyOn(ResManager.instance, 'loadAsset').mockImplementation(
    (_path, _kind, _progress, onLoaded) => {
      // Keeps the callback instead of calling it, so that the test can deliver the film after the
      // skip.
      arrive = () => onLoaded?.(null, new Asset('film', '') as never);
    },
  );
  const canvas = new Node('Canvas');
  for (const name of ['mainBg', 'cg_ui', 'skip', 'UIRoot']) {
    canvas.addChild(new Node(name));
  }
  canvas.find('cg_ui')?.addComponent(CGVideoPlayerView);
  screen.root.addChild(canvas);
  canvas.find('skip')?.emit('click', undefined as never);
  arrive();
  // Skipping drops the pending load; otherwise the late film would hide UIRoot again.
  expect(canvas.find('UIRoot')?.active).toBe(true);
});
