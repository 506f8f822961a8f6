import { vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { Node } from '@/engine';
import { NewWorldView } from '@/modules/new_world/map/NewWorldView';
import { openView } from './testStage';

const { getView } = UIManager.prototype;

/** Opens the bars of the new world as they are over one of its places; the place itself is not there. */
export async function openOver(place: ViewModule): Promise<Node> {
  const stage = new NewWorldView();
  vi.spyOn(stage, 'window', 'get').mockReturnValue({ x: 0, y: 0, width: 2000, height: 1125 });
  vi.spyOn(UIManager.instance, 'getView').mockImplementation((view, id) =>
    view === place ? stage : getView.call(UIManager.instance, view, id),
  );
  return (await openView(ViewModule.NEW_WORLD_MENU_VIEW)).node;
}
